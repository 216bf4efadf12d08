import { Appearance } from "react-native";
import type { ColorSchemeService } from "./colorScheme";

export const colorScheme: ColorSchemeService = {
  current: () => {
    const scheme = Appearance.getColorScheme();
    return scheme === "light" || scheme === "dark" ? scheme : undefined;
  }
};
