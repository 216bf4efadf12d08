import { View } from "react-native";
import { useZelvoTheme } from "@/design/contexts";
import { ProgressLoader, type ProgressLoaderProps } from "@/design/ProgressLoader";

/** Goes with a text that says the same: a reader would call a countdown "loading". */
export const ProgressIndicator = (props: ProgressLoaderProps) => (
  <View aria-hidden>
    <ProgressLoader color={useZelvoTheme()["interactiveElem-default"]} {...props} />
  </View>
);
