/** Sizes that many components share, in points, and the styles made of them. */
import { StyleSheet } from "react-native";
import { os } from "@/platform/os";
import { ZelvoColors } from "./colors";

export const ZelvoSpacer = [4, 8, 12, 16, 24, 32, 40, 48] as const;
export type ZelvoSpacer = (typeof ZelvoSpacer)[number];
export const ZelvoAppMargin = [8, 12, 16, 20, 24] as const;
export type ZelvoAppMargin = (typeof ZelvoAppMargin)[number];
export const ZelvoRadiusScale = [4, 8, 12, 16, 24] as const;
export const ZelvoSpacing = {
  /** below the last element of a screen */
  screenEndMargin: 32
} as const;

export const ZelvoAlertRadius = 8;
export const ZelvoBadgeRadius = 24;
export const ZelvoBadgeHSpacing = 8;
export const ZelvoBadgeVSpacing = 2;
export const ZelvoTagRadius = 24;
export const ZelvoBannerRadius = 8;
export const ZelvoBannerBigSpacing = 16;
export const ZelvoBannerSmallVSpacing = 12;
export const ZelvoBannerSmallHSpacing = 12;
export const ZelvoBottomSheetHeaderRadius = 24;
export const ZelvoListItemLogoMargin = 12;
export const ZelvoModuleIDPRadius = 8;
export const ZelvoModuleIDPVSpacing = 16;
export const ZelvoModuleIDPHSpacing = 16;
export const ZelvoModuleIDPSavedVSpacing = 24;

export const ZelvoVisualCostants = {
  appMarginDefault: 24,
  headerHeight: 56,
  maxFontSizeMultiplier: 1.25,
  avatarSizeSmall: 44,
  avatarSizeMedium: 66,
  avatarRadiusSizeSmall: 8,
  avatarRadiusSizeMedium: 12,
  iconContainedSizeDefault: 44,
  scrollDownButtonRight: 24,
  scrollDownButtonBottom: 24,
  iconMargin: 12
} as const;

export const buttonSolidHeight = 48;
export const buttonSolidLegacyHeight = 40;
export const iconBtnSizeSmall = 24;
export const numberPadBtnSize = 56;

export const ZelvoStyles = StyleSheet.create({
  flex: { flex: 1 },
  selfCenter: { alignSelf: "center" },
  alignCenter: { alignItems: "center" },
  horizontalContentPadding: { paddingHorizontal: ZelvoVisualCostants.appMarginDefault },
  row: { flexDirection: "row" },
  column: { flexDirection: "column" },
  rowSpaceBetween: { flexDirection: "row", justifyContent: "space-between" },
  centerJustified: { justifyContent: "center" },
  footer: {
    backgroundColor: ZelvoColors.white,
    paddingVertical: 16,
    paddingHorizontal: ZelvoVisualCostants.appMarginDefault,
    shadowColor: ZelvoColors.black,
    shadowOffset: { width: 0, height: 50 },
    shadowOpacity: 0.5,
    shadowRadius: 37,
    elevation: 20
  },
  bgWhite: { backgroundColor: ZelvoColors.white },
  topListBorderBelowTabsStyle: { elevation: 0.1, ...(os.isAndroid && { borderTopWidth: 0.1 }) }
});

const centred = { alignItems: "center", justifyContent: "center" } as const;
const centredRow = { flexDirection: "row", ...centred } as const;

export const ZelvoButtonStyles = StyleSheet.create({
  button: {
    ...centredRow,
    borderRadius: 8,
    borderCurve: "continuous",
    paddingHorizontal: 24,
    elevation: 0
  },
  buttonInner: centredRow,
  buttonLink: { ...centredRow, elevation: 0 },
  label: { alignSelf: "center" },
  labelSizeDefault: { fontSize: 16 },
  labelSizeSmall: { fontSize: 16 },
  buttonSizeDefault: { height: buttonSolidHeight },
  buttonSizeSmall: { height: buttonSolidHeight },
  dimensionsDefault: { alignSelf: "flex-start" }
});

export const ZelvoButtonLegacyStyles = StyleSheet.create({
  button: { ...centredRow, borderRadius: 4, paddingHorizontal: 16, elevation: 0 },
  buttonInner: centredRow,
  label: { alignSelf: "center" },
  labelSizeDefault: { fontSize: 16 },
  buttonSizeDefault: { height: buttonSolidLegacyHeight }
});

const round = (size: number) => ({ width: size, height: size, borderRadius: size });

export const ZelvoIconButtonStyles = StyleSheet.create({
  button: { ...centred, elevation: 0 },
  buttonSizeSmall: { width: iconBtnSizeSmall, height: iconBtnSizeSmall },
  buttonSizeDefault: round(48),
  buttonSizeLarge: round(56)
});

export const ZelvoNumberPadButtonStyles = StyleSheet.create({
  button: centred,
  circularShape: { borderRadius: 100 },
  buttonSize: { width: numberPadBtnSize, height: numberPadBtnSize }
});

export const ZelvoListItemVisualParams = {
  paddingVertical: 12,
  paddingHorizontal: ZelvoVisualCostants.appMarginDefault,
  iconMargin: ZelvoVisualCostants.iconMargin,
  actionMargin: 16,
  iconSize: 24,
  chevronSize: 24
} as const;

/** Reaches the screen's edges with its background, not with its content. */
const listItem = {
  paddingVertical: ZelvoListItemVisualParams.paddingVertical,
  paddingHorizontal: ZelvoListItemVisualParams.paddingHorizontal,
  marginHorizontal: -ZelvoListItemVisualParams.paddingHorizontal
};

export const ZelvoListItemStyles = StyleSheet.create({
  listItem,
  listItemInner: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" }
});

export const ZelvoSelectionListItemVisualParams = {
  paddingVertical: 16,
  paddingHorizontal: ZelvoVisualCostants.appMarginDefault,
  iconMargin: ZelvoVisualCostants.iconMargin,
  iconSize: 24,
  actionMargin: 8,
  descriptionMargin: 4
} as const;

export const ZelvoSelectionListItemStyles = StyleSheet.create({
  listItem,
  listItemInner: { flexDirection: "row", alignItems: "flex-start", justifyContent: "space-between" }
});

export const ZelvoModuleStyles = StyleSheet.create({
  button: {
    borderWidth: 1,
    borderColor: ZelvoColors["grey-100"],
    borderRadius: ZelvoModuleIDPRadius,
    borderCurve: "continuous",
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingVertical: ZelvoModuleIDPVSpacing,
    paddingHorizontal: ZelvoModuleIDPHSpacing
  }
});

export const ZelvoSelectionTickVisualParams = {
  size: 24,
  borderWidth: 2,
  borderColorOffState: "grey-650",
  bgColorOnState: "blueZelvo-500",
  tickColor: "white"
} as const;

export const ZelvoSwitchVisualParams = {
  width: 40,
  height: 28,
  bgColorOffState: "grey-700",
  bgColorOnState: "blueZelvo-500",
  tickColor: "blueZelvo-500",
  bgCircle: "white",
  padding: 2
} as const;

export const ZelvoSelectionTickLegacyVisualParams = {
  borderColorOffState: "bluegrey",
  bgColorOnState: "blue"
} as const;
