/** Sizes and colours of the screens that are older than the design system. */
import { StyleSheet } from "react-native";
import { type ZelvoColor, ZelvoColors } from "@/design/colors";
import { ZelvoStyles as DesignStyles } from "@/design/constants";
import { useIsDark, useZelvoTheme } from "@/design/contexts";

export const themeVariables = {
  contentPadding: 24,
  contentPaddingLarge: 48,
  spacingBase: 8,
  spacerExtrasmallHeight: 4,
  spacerSmallHeight: 8,
  spacerHeight: 16,
  spacerLargeHeight: 24,
  minTouchableAreaSize: 48,

  fontSizeBase: 16,
  fontSize2: 20,
  lineHeightBase: 24,
  textColor: ZelvoColors.bluegrey,
  textColorDark: ZelvoColors.bluegreyDark,
  textLinkWeight: "600",
  textMessageDetailLinkColor: "#0073E6",

  brandPrimary: ZelvoColors.blue,
  brandDanger: ZelvoColors.red,
  colorHighlight: ZelvoColors.aqua,
  toastColor: ZelvoColors.aquaUltraLight,
  itemSeparator: ZelvoColors.bluegreyLight,
  cardShadow: ZelvoColors.black,
  contentPrimaryBackground: ZelvoColors.blue,
  androidStatusBarColor: ZelvoColors.white,

  inputHeightBase: 50,
  inputFontSize: 16,

  appHeaderHeight: 56,
  appHeaderPaddingHorizontal: 12,

  footerBackground: ZelvoColors.white,
  footerPaddingTop: 16,
  footerPaddingBottom: 16,
  footerPaddingLeft: 24,
  footerPaddingRight: 24,
  footerShadowColor: ZelvoColors.black,
  footerShadowOffsetWidth: 0,
  footerShadowOffsetHeight: 50,
  footerShadowOpacity: 0.5,
  footerShadowRadius: 37,
  footerElevation: 20
} as const;

export const ZelvoStyleVariables = {
  /** below a pictogram that heads a text */
  defaultSpaceBetweenPictogramAndText: 24,
  /** kept free for a switch at the end of a row */
  switchWidth: 51
} as const;

export const ZelvoStyles = StyleSheet.create({
  ...DesignStyles,
  footer: {
    backgroundColor: themeVariables.footerBackground,
    paddingTop: themeVariables.footerPaddingTop,
    paddingBottom: themeVariables.footerPaddingBottom,
    paddingLeft: themeVariables.footerPaddingLeft,
    paddingRight: themeVariables.footerPaddingRight,
    shadowColor: themeVariables.footerShadowColor,
    shadowOffset: {
      width: themeVariables.footerShadowOffsetWidth,
      height: themeVariables.footerShadowOffsetHeight
    },
    shadowOpacity: themeVariables.footerShadowOpacity,
    shadowRadius: themeVariables.footerShadowRadius,
    elevation: themeVariables.footerElevation
  }
});

/** What the older colours become on the dark theme's ground. */
const darkColors: Readonly<Partial<Record<ZelvoColor, ZelvoColor>>> = {
  bluegreyDark: "white",
  bluegrey: "grey-200",
  bluegreyLight: "grey-650",
  greyLight: "grey-850",
  red: "error-400"
};

/** For what stands on the app's own ground, not on a colour of its own. */
export const useGroundColors = () => {
  const isDark = useIsDark();
  return (color: ZelvoColor): ZelvoColor => (isDark && darkColors[color]) || color;
};

export const useInteractiveElementDefaultColor = () => useZelvoTheme()["interactiveElem-default"];
