import { StyleSheet, View } from "react-native";
import { ButtonLink } from "@/design/Button";
import { ZelvoVisualCostants } from "@/design/constants";
import { Body } from "@/design/Text";
import { I18n } from "@/i18n/engine";

interface NotLoadedProps {
  /** asks for it again */
  onRetry: () => void;
  testID?: string;
}

/** Stands where nothing is known, since it couldn't be loaded. */
export const NotLoaded = ({ onRetry, testID }: NotLoadedProps) => (
  <View style={styles.line} testID={testID}>
    <Body style={styles.text}>{I18n.t("global.notLoaded")}</Body>
    <ButtonLink label={I18n.t("global.genericRetry")} onPress={onRetry} />
  </View>
);

const styles = StyleSheet.create({
  line: {
    flexDirection: "row",
    // beside a long sentence the link would leave it a narrow column
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: 16,
    rowGap: 4,
    paddingVertical: ZelvoVisualCostants.appMarginDefault / 2
  },
  text: { flexShrink: 1 }
});
