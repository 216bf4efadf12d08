import { Appearance } from "react-native";
import type { ColorSchemeService } from "@/platform/types";

export const colorScheme: ColorSchemeService = {
  current: () => {
    const scheme = Appearance.getColorScheme();
    return scheme === "light" || scheme === "dark" ? scheme : undefined;
  }
};
