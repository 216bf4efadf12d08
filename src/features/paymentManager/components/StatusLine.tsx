/*
 * Sets a badge in the given colour beside a text, centred on one line; the caller picks both,
 * since no status is interpreted here.
 */
import { StyleSheet, View } from "react-native";
import { HSpacer } from "@/design/Spacers";
import { BadgeComponent } from "@/ui/classic/badges";
import { H5 } from "@/ui/classic/Text";

/** How something went, with a dot of its colour. */
export const StatusLine = ({ color, text }: { color: string; text: string }) => (
  <View style={styles.line}>
    <BadgeComponent color={color} />
    <HSpacer size={8} />
    <H5>{text}</H5>
  </View>
);

const styles = StyleSheet.create({ line: { flexDirection: "row", alignItems: "center" } });
