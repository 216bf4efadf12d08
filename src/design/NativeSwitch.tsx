import { Switch, type SwitchProps } from "react-native";
import { isPressHeldOff } from "@/platform/hastyPresses";
import { os } from "@/platform/os";
import { ZelvoColors } from "./colors";
import { ZelvoSwitchVisualParams } from "./constants";
import { useZelvoExperimentalDesign } from "./contexts";

/** The phone's own switch in the design's colours. The caller holds its value. */
export const NativeSwitch = ({ onValueChange, ...props }: SwitchProps) => {
  const { isExperimental } = useZelvoExperimentalDesign();
  const off = isExperimental
    ? ZelvoSwitchVisualParams.bgColorOffState
    : os.isAndroid
      ? "grey-300"
      : "greyUltraLight";
  const on = isExperimental ? ZelvoSwitchVisualParams.bgColorOnState : "blue";
  const thumb = ZelvoColors[ZelvoSwitchVisualParams.bgCircle];
  return (
    <Switch
      {...props}
      {...browserThumb}
      onValueChange={value => {
        // if the caller's value stays the same, the switch goes back by itself
        if (!isPressHeldOff()) {
          void onValueChange?.(value);
        }
      }}
      trackColor={{ false: ZelvoColors[off], true: ZelvoColors[on] }}
      thumbColor={thumb}
      ios_backgroundColor={ZelvoColors[off]}
    />
  );
};

/** A browser paints the thumb of a switch that is on in a colour of its own. */
const browserThumb = { activeThumbColor: ZelvoColors[ZelvoSwitchVisualParams.bgCircle] };
