import type { PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";
import { themeVariables } from "@/ui/classic/theme";

/** From one edge of the screen to the other, inside a page's margins. */
export const DSFullWidthComponent = ({ children }: PropsWithChildren) => (
  <View style={styles.content}>{children}</View>
);

const styles = StyleSheet.create({
  content: { marginHorizontal: -themeVariables.contentPadding }
});
