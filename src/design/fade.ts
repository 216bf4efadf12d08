import type { LinearGradientProps } from "expo-linear-gradient";
import { Easing } from "react-native-reanimated";
import { hexToRgba } from "./colors";

/** An even ramp shows where it begins: this one begins softly. */
const STEPS = 22;
const ease = Easing.bezierFn(0.42, 0, 1, 1);
const locations = Array.from({ length: STEPS }, (_, step) => step / (STEPS - 1));

/** For `LinearGradient`: from nothing to the full colour. */
export const fadeTo = (color: string) =>
  // its type asks for two stops by name
  ({
    locations,
    colors: locations.map(location => hexToRgba(color, ease(location)))
  }) as unknown as Pick<LinearGradientProps, "colors" | "locations">;
