import { StyleSheet, View } from "react-native";
import { Body } from "@/design/Text";
import { I18n } from "@/i18n/engine";
import { screenReader } from "@/platform/screenReader";
import { useHasLasted } from "./hooks/useHasLasted";
import { useWhenInFront } from "./hooks/useWhenInFront";

const SLOW_MS = 5000;

/** Tells who has been waiting for a while that the work goes on. It takes no room: nothing moves. */
export const SlowNotice = () => {
  const isSlow = useHasLasted(SLOW_MS);
  const text = I18n.t("startup.title2");
  useWhenInFront(isSlow && text, screenReader.announce);
  return <View style={styles.place}>{isSlow && <Body style={styles.text}>{text}</Body>}</View>;
};

const styles = StyleSheet.create({
  place: { height: 0, alignSelf: "stretch" },
  text: { position: "absolute", top: 8, left: 0, right: 0, textAlign: "center" }
});
