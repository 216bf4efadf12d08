/** Children in a row or a column, with the same gap between any two. */
import type { PropsWithChildren } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import { ZelvoVisualCostants } from "./constants";

type StackProps = PropsWithChildren<{
  space?: number;
  /** wins over the stack's own settings */
  style?: StyleProp<ViewStyle>;
}>;

export const VStack = ({ space, style, children }: StackProps) => (
  <View style={[{ flexDirection: "column", rowGap: space }, style]}>{children}</View>
);

export const HStack = ({ space, style, children }: StackProps) => (
  <View style={[{ flexDirection: "row", columnGap: space }, style]}>{children}</View>
);

/** Keeps content away from the screen's sides. */
export const ContentWrapper = ({
  margin = ZelvoVisualCostants.appMarginDefault,
  children
}: PropsWithChildren<{ margin?: number }>) => (
  <View style={{ paddingHorizontal: margin }}>{children}</View>
);
