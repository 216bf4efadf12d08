import { View } from "react-native";

interface SpacerProps {
  /** points; one of `ZelvoSpacer` */
  size?: number;
}

/** Empty height. */
export const VSpacer = ({ size = 16 }: SpacerProps) => <View style={{ height: size }} />;

/** Empty width. */
export const HSpacer = ({ size = 16 }: SpacerProps) => <View style={{ width: size }} />;
