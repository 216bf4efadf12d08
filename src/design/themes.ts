import type { ZelvoColor } from "./colors";

/** From the role of a colour to its key in the palette. */
export const ZelvoThemeLight = {
  "appBackground-primary": "white",
  "appBackground-secondary": "grey-50",
  "appBackground-tertiary": "grey-100",
  "appBackground-accent": "blueZelvo-500",
  "interactiveElem-default": "blueZelvo-500",
  "interactiveElem-pressed": "blueZelvo-600",
  "listItem-pressed": "grey-50",
  "textHeading-default": "black",
  "textBody-default": "black",
  "textBody-secondary": "grey-850",
  "textBody-tertiary": "grey-700",
  "cardBorder-default": "grey-100",
  "icon-default": "grey-650",
  "icon-decorative": "grey-300",
  "divider-default": "grey-200",
  "divider-bottomBar": "grey-200",
  errorIcon: "error-600",
  errorText: "error-600",
  "pictogram-hands": "blueZelvo-500",
  "pictogram-tint-main": "turquoise-150",
  "pictogram-tint-secondary": "turquoise-500",
  "pictogram-tint-tertiary": "blueZelvo-400"
} as const satisfies Record<string, ZelvoColor>;

export type ZelvoTheme = Readonly<Record<keyof typeof ZelvoThemeLight, ZelvoColor>>;
/** @public */
export const ZelvoThemeLightLegacy: ZelvoTheme = {
  ...ZelvoThemeLight,
  "appBackground-accent": "blue",
  "interactiveElem-default": "blue",
  "pictogram-hands": "blue"
};

export const ZelvoThemeDark: ZelvoTheme = {
  ...ZelvoThemeLight,
  "appBackground-primary": "black",
  "appBackground-secondary": "grey-850",
  "appBackground-tertiary": "grey-700",
  "interactiveElem-default": "blueZelvo-450",
  "listItem-pressed": "grey-850",
  "textHeading-default": "grey-200",
  "textBody-default": "white",
  "textBody-secondary": "grey-100",
  "textBody-tertiary": "grey-450",
  "cardBorder-default": "grey-850",
  "icon-default": "grey-450",
  "divider-default": "grey-850",
  "divider-bottomBar": "grey-850",
  errorIcon: "error-400",
  errorText: "error-400",
  "pictogram-hands": "white"
};

export const themeStatusColorsLightMode = {
  errorMain: "error-500",
  errorBackground: "error-100",
  errorGraphics: "error-600",
  errorTypography: "error-850",
  warningMain: "warning-500",
  warningBackground: "warning-100",
  warningGraphics: "warning-700",
  warningTypography: "warning-850",
  successMain: "success-500",
  successBackground: "success-100",
  successGraphics: "success-700",
  successTypography: "success-850",
  infoMain: "info-500",
  infoBackground: "info-100",
  infoGraphics: "info-700",
  infoTypography: "info-850"
} as const satisfies Record<string, ZelvoColor>;

type ThemeStatusColors = Readonly<Record<keyof typeof themeStatusColorsLightMode, ZelvoColor>>;

export const themeStatusColorsDarkMode: ThemeStatusColors = {
  ...themeStatusColorsLightMode,
  errorMain: "error-400",
  warningMain: "warning-400",
  successMain: "success-400",
  infoMain: "info-400"
};
