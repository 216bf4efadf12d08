import { DarkTheme, DefaultTheme, type Theme } from "@react-navigation/native";
import { ZelvoColors } from "@/design/colors";
import { type ZelvoTheme, ZelvoThemeDark, ZelvoThemeLight } from "@/design/themes";

const withBackground = (framework: Theme, theme: ZelvoTheme): Theme => {
  const background = ZelvoColors[theme["appBackground-primary"]];
  return { ...framework, colors: { ...framework.colors, background, card: background } };
};

export const ZelvoNavigationLightTheme = withBackground(DefaultTheme, ZelvoThemeLight);
export const ZelvoNavigationDarkTheme = withBackground(DarkTheme, ZelvoThemeDark);
