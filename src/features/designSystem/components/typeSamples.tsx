/** Texts of the pages about typography. */
import type { ReactElement } from "react";
import { StyleSheet, View } from "react-native";
import { type ZelvoColor, ZelvoColors } from "@/design/colors";

export const getTitle = (level: string) => `Heading ${level}`;
export const getLongerTitle = (level: string) =>
  `Very loooong looong title set with Heading ${level}`;

export const filler =
  "Lorem ipsum dolor sit amet, consectetur adipiscing elit. Nunc vitae sapien non justo pretium viverra. Etiam sed mauris at velit tincidunt gravida. Donec posuere nibh in congue. Sed ut magna eget massa ornare porta.";

/** none: the style's own */
export type SampleColor = readonly [color?: ZelvoColor, ground?: ZelvoColor];

interface InColorsProps {
  colors: ReadonlyArray<SampleColor>;
  sample: (color?: ZelvoColor) => ReactElement;
}

/** A text in some colours, beside each other as far as the line reaches. */
export const InColors = ({ colors, sample }: InColorsProps) => (
  <View style={styles.line}>
    {colors.map(([color, ground]) => (
      <View key={`${color} ${ground}`} style={ground && { backgroundColor: ZelvoColors[ground] }}>
        {sample(color)}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: "row", flexWrap: "wrap", columnGap: 16, rowGap: 4 }
});
