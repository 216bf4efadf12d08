/** Frames of one drawing, and the grids that they stand in. */
import type { PropsWithChildren, ReactElement } from "react";
import {
  Image,
  type ImageRequireSource,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle
} from "react-native";
import { hexToRgba, type ZelvoColor, ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";
import { BaseTypography } from "@/design/Typography";

export const iconItemGutter = 8;
export const assetItemGutter = 16;
export const logoItemGutter = 8;

/** Tiles stand one gutter apart, the outer ones at the content's edges. */
export const TileGrid = ({ gutter, children }: PropsWithChildren<{ gutter: number }>) => (
  <View style={[styles.grid, { marginHorizontal: -gutter / 2 }]}>{children}</View>
);

interface BoxProps {
  name?: string;
  image: ReactElement;
}

const BoxName = ({
  children,
  fontSize,
  color
}: {
  children?: string;
  fontSize: number;
  color: ZelvoColor;
}) => (
  <View style={styles.name}>
    {children && (
      <BaseTypography numberOfLines={1} ellipsizeMode="tail" color={color} fontStyle={{ fontSize }}>
        {children}
      </BaseTypography>
    )}
  </View>
);

const Transparency = ({ style }: { style: StyleProp<ImageStyle> }) => (
  <Image
    accessibilityIgnoresInvertColors
    source={require("@/features/designSystem/images/transparent-background-pattern.png")}
    style={[styles.transparency, style]}
  />
);

const iconSizes = {
  small: { width: `${100 / 6}%`, padding: 12, fontSize: 8 },
  medium: { width: "20%", padding: 16, fontSize: 10 },
  large: { width: "25%", padding: 12, fontSize: 11 },
  natural: { width: undefined, padding: 16, fontSize: 10 }
} as const;

interface DSIconViewerBoxProps extends BoxProps {
  /** none: as wide as the drawing makes it */
  size?: "small" | "medium" | "large";
  withDot?: boolean;
}

export const DSIconViewerBox = ({ name, image, size, withDot = false }: DSIconViewerBoxProps) => {
  const theme = useZelvoTheme();
  const { width, padding, fontSize } = iconSizes[size ?? "natural"];
  return (
    <View style={{ width, paddingHorizontal: iconItemGutter / 2 }}>
      <View
        style={[
          styles.tile,
          styles.square,
          { padding, borderColor: ZelvoColors[theme["cardBorder-default"]] }
        ]}
      >
        {withDot && <View testID="newIconDot" style={styles.dot} />}
        {image}
      </View>
      <BoxName fontSize={fontSize} color={theme["textBody-secondary"]}>
        {name}
      </BoxName>
    </View>
  );
};

const pills = {
  raster: { text: "Png", color: "black", background: "warning-500" },
  hasBleed: { text: "Bleed", color: "white", background: "success-500" },
  vector: undefined,
  bleed: undefined
} as const;

interface DSAssetViewerBoxProps extends BoxProps {
  type?: keyof typeof pills;
  size?: "medium" | "small";
  /** between the drawing and its frame */
  spacing?: "large" | "small";
  colorMode?: "light" | "dark";
}

export const DSAssetViewerBox = ({
  name,
  image,
  type = "vector",
  size = "medium",
  spacing = "large",
  colorMode = "light"
}: DSAssetViewerBoxProps) => {
  const isSmall = size === "small";
  const pill = pills[type];
  const corner = isSmall ? 4 : 8;
  return (
    <View style={[styles.asset, { width: isSmall ? "33%" : "50%" }]}>
      <View
        style={[
          styles.tile,
          styles.square,
          type === "bleed" ? styles.bleed : { padding: spacing === "small" ? 16 : 32 },
          colorMode === "dark" && styles.dark
        ]}
      >
        <Transparency style={styles.doubled} />
        {image}
        {pill && (
          <View
            style={[
              styles.pill,
              { top: corner, right: corner, backgroundColor: ZelvoColors[pill.background] }
            ]}
          >
            <BaseTypography color={pill.color} fontStyle={styles.pillText}>
              {pill.text}
            </BaseTypography>
          </View>
        )}
      </View>
      <BoxName fontSize={12} color={useZelvoTheme()["textBody-tertiary"]}>
        {name}
      </BoxName>
    </View>
  );
};

/** For a tile of type "raster". */
export const renderRasterImage = (source: ImageRequireSource) => (
  <Image
    accessibilityIgnoresInvertColors
    testID="rasterImage"
    source={source}
    resizeMode="contain"
    style={styles.raster}
  />
);

interface DSLogoPaymentViewerBoxProps extends BoxProps {
  size: "medium" | "large" | "full";
}

export const DSLogoPaymentViewerBox = ({ name, image, size }: DSLogoPaymentViewerBoxProps) => {
  const logoSizes = {
    medium: [styles.fifth, styles.square],
    large: [styles.quarter, styles.wide],
    full: [styles.whole, undefined]
  } satisfies Record<typeof size, readonly [ViewStyle, ViewStyle | undefined]>;
  const [column, shape] = logoSizes[size];
  return (
    <View style={[styles.logo, column]}>
      <View style={[styles.tile, styles.logoTile, shape]}>
        <Transparency style={size === "full" ? styles.behindWide : styles.behindSquare} />
        {image}
      </View>
      <BoxName fontSize={10} color={useZelvoTheme()["textBody-tertiary"]}>
        {name}
      </BoxName>
    </View>
  );
};

const styles = StyleSheet.create({
  grid: { flexDirection: "row", flexWrap: "wrap", justifyContent: "flex-start", rowGap: 16 },
  name: { marginTop: 4 },
  tile: {
    // keeps the pattern above the tile's own ground
    zIndex: 0,
    overflow: "hidden",
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 8,
    borderWidth: 1,
    borderColor: hexToRgba(ZelvoColors.black, 0.1)
  },
  square: { aspectRatio: 1 },
  wide: { aspectRatio: 4 / 3 },
  dot: {
    position: "absolute",
    top: 4,
    right: 4,
    width: 4,
    height: 4,
    borderRadius: 2,
    backgroundColor: ZelvoColors["success-500"]
  },
  asset: { paddingHorizontal: assetItemGutter / 2 },
  bleed: {
    justifyContent: "flex-end",
    paddingLeft: 8,
    paddingRight: 0,
    paddingVertical: 4
  },
  dark: { backgroundColor: ZelvoColors.black },
  transparency: { position: "absolute", zIndex: -1, opacity: 0.4 },
  doubled: { width: "200%", height: "200%", top: "-50%", left: "-50%" },
  behindSquare: { width: "275%", height: "275%", top: "-87.5%", left: "-87.5%" },
  behindWide: { width: "150%", height: "150%", top: "-25%", left: "-25%" },
  pill: { position: "absolute", overflow: "hidden", borderRadius: 4, padding: 4 },
  pillText: { fontSize: 8, textTransform: "uppercase" },
  raster: { width: "100%", height: "100%" },
  logo: { paddingHorizontal: logoItemGutter / 2 },
  logoTile: { padding: 16 },
  fifth: { width: "20%" },
  quarter: { width: "25%" },
  whole: { width: "100%" }
});
