/*
 * Centres a pictogram, a title and, if given, a subtitle in the room that the parent leaves.
 */
import { StyleSheet, View } from "react-native";
import { ZelvoVisualCostants } from "@/design/constants";
import { Pictogram, type ZelvoPictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { Body, H6 } from "@/design/Text";

interface EmptyStateProps {
  pictogram: ZelvoPictogram;
  title: string;
  /**
   * When it is left out, the 8-point gap above it goes too, so the title ends the block.
   */
  subtitle?: string;
  testID?: string;
}

/** Why a list has no rows. */
export const EmptyState = ({ pictogram, title, subtitle, testID }: EmptyStateProps) => (
  <View testID={testID} style={styles.content}>
    <Pictogram name={pictogram} size={120} />
    <VSpacer size={24} />
    <H6 style={styles.text}>{title}</H6>
    {subtitle && (
      <>
        <VSpacer size={8} />
        <Body style={styles.text}>{subtitle}</Body>
      </>
    )}
  </View>
);

/**
 * `flex: 1` gives the block the parent's spare height; without it there would be nothing to centre
 * within vertically.
 */
const styles = StyleSheet.create({
  content: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: ZelvoVisualCostants.appMarginDefault
  },
  text: { textAlign: "center" }
});
