import { StyleSheet, View } from "react-native";
import { ZelvoColors } from "./colors";
import { useZelvoTheme } from "./contexts";

export const Divider = () => (
  <View
    style={{
      height: StyleSheet.hairlineWidth,
      backgroundColor: ZelvoColors[useZelvoTheme()["divider-default"]]
    }}
  />
);
