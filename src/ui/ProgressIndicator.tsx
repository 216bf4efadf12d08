import { View } from "react-native";
import { useZelvoTheme } from "@/design/contexts";
import { ProgressLoader } from "@/design/ProgressLoader";

/** Goes with a text that says the same: a reader would call a countdown "loading". */
export const ProgressIndicator = ({ progress }: { progress: number }) => (
  <View aria-hidden>
    <ProgressLoader progress={progress} color={useZelvoTheme()["interactiveElem-default"]} />
  </View>
);
