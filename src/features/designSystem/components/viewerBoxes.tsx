/** Frames of one sample. */
import type { PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import type { ZelvoSpacer } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { HSpacer, VSpacer } from "@/design/Spacers";
import { VStack } from "@/design/Stack";
import { BaseTypography } from "@/design/Typography";

/**
 * With no options set, the caption stands below the sample in the theme's tertiary text colour.
 */
interface DSComponentViewerBoxProps {
  /** none: no caption */
  name?: string;
  /** the ground that the caller has drawn behind the sample */
  colorMode?: "light" | "dark";
  /** takes the free space along its parent's main axis */
  fullWidth?: boolean;
  /** the caption stands above */
  reverse?: boolean;
}

/** A component and what its sample is called. */
export const DSComponentViewerBox = ({
  name,
  colorMode = "light",
  fullWidth = false,
  reverse = false,
  children
}: PropsWithChildren<DSComponentViewerBoxProps>) => {
  const theme = useZelvoTheme();
  // Built once and placed in one of two slots, above or below, so both positions look the same. On
  // a dark ground the colour is fixed, because that ground is the caller's and need not match the
  // app's theme. A missing name leaves both slots empty.
  const caption = name ? (
    <BaseTypography
      numberOfLines={1}
      ellipsizeMode="tail"
      color={colorMode === "dark" ? "greyLight" : theme["textBody-tertiary"]}
      fontStyle={styles.caption}
    >
      {name}
    </BaseTypography>
  ) : undefined;
  return (
    <VStack space={12} style={fullWidth && styles.grown}>
      {reverse && caption}
      <View>{children}</View>
      {!reverse && caption}
    </VStack>
  );
};

/**
 * Prints the bare number, in a smaller size than the captions of the samples.
 */
const DSSpacerLabel = ({ size }: { size: number }) => (
  <BaseTypography
    numberOfLines={1}
    ellipsizeMode="tail"
    color={useZelvoTheme()["textBody-tertiary"]}
    fontStyle={styles.size}
  >
    {size}
  </BaseTypography>
);

interface DSSpacerViewerBoxProps {
  size: ZelvoSpacer;
  orientation?: "vertical" | "horizontal";
}

/** An empty space, made visible. */
export const DSSpacerViewerBox = ({ size, orientation = "vertical" }: DSSpacerViewerBoxProps) => {
  // Two lookups: the theme gives the name of a palette colour, and the palette gives the value
  // that a plain View needs.
  const backgroundColor = ZelvoColors[useZelvoTheme()["appBackground-tertiary"]];
  // The tinted View wraps the spacer and so takes on its size. A vertical space has its label
  // underneath; a horizontal one has it alongside, and gets a fixed height of 75 so that the strip
  // can be seen.
  return orientation === "vertical" ? (
    <VStack space={4}>
      <View style={{ backgroundColor }}>
        <VSpacer size={size} />
      </View>
      <DSSpacerLabel size={size} />
    </VStack>
  ) : (
    <View style={styles.row}>
      <View style={[styles.horizontal, { backgroundColor }]}>
        <HSpacer size={size} />
      </View>
      <DSSpacerLabel size={size} />
    </View>
  );
};

const styles = StyleSheet.create({
  grown: { flexGrow: 1 },
  caption: { fontSize: 10 },
  size: { fontSize: 9 },
  row: { flexDirection: "row", columnGap: 4 },
  horizontal: { height: 75 }
});
