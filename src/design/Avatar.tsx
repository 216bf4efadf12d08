/** The logo of a public body or service. */
import type { ReactNode } from "react";
import { Image, type ImageSourcePropType, type ImageURISource, View } from "react-native";
import { hexToRgba, ZelvoColors } from "./colors";
import { ZelvoVisualCostants } from "./constants";
import { useZelvoTheme } from "./contexts";
import { Icon } from "./Icon";
import { useLogo } from "./useLogo";

const sizes = {
  small: {
    side: ZelvoVisualCostants.avatarSizeSmall,
    radius: ZelvoVisualCostants.avatarRadiusSizeSmall,
    logoInset: 6,
    iconInset: 12
  },
  medium: {
    side: ZelvoVisualCostants.avatarSizeMedium,
    radius: ZelvoVisualCostants.avatarRadiusSizeMedium,
    logoInset: 9,
    iconInset: 16
  }
} as const;

type Size = keyof typeof sizes;

export interface AvatarProps {
  size: Size;
  /** several are tried one after the other */
  logoUri?: number | ImageURISource | ReadonlyArray<number | ImageURISource>;
}

const borderColor = hexToRgba(ZelvoColors.black, 0.1);

const Frame = ({
  size,
  isEmpty = false,
  children
}: {
  size: Size;
  isEmpty?: boolean;
  children: ReactNode;
}) => {
  const { side, radius, logoInset, iconInset } = sizes[size];
  return (
    <View
      accessibilityIgnoresInvertColors
      style={{
        width: side,
        height: side,
        borderRadius: radius,
        borderCurve: "continuous",
        borderWidth: 1,
        borderColor,
        overflow: "hidden",
        backgroundColor: ZelvoColors[isEmpty ? "grey-50" : "white"],
        padding: isEmpty ? iconInset : logoInset
      }}
    >
      {isEmpty ? (
        children
      ) : (
        <View
          style={{
            flex: 1,
            overflow: "hidden",
            borderRadius: radius - logoInset,
            backgroundColor: ZelvoColors.white
          }}
        >
          {children}
        </View>
      )}
    </View>
  );
};

const fill = { width: "100%", height: "100%" } as const;

export const Avatar = ({ size, logoUri }: AvatarProps) => {
  const theme = useZelvoTheme();
  const { logo, onError } = useLogo(logoUri);
  return (
    <Frame size={size} isEmpty={!logo}>
      {logo ? (
        <Image
          accessibilityIgnoresInvertColors
          source={logo}
          resizeMode="contain"
          style={fill}
          onError={onError}
        />
      ) : (
        <Icon name="institution" size="100%" color={theme["icon-decorative"]} />
      )}
    </Frame>
  );
};

export const AvatarSearch = ({
  source,
  defaultSource
}: {
  source: ImageSourcePropType;
  /** shows while the logo loads */
  defaultSource?: number | ImageURISource;
}) => (
  <Frame size="small">
    <Image
      accessibilityIgnoresInvertColors
      source={source}
      defaultSource={defaultSource ?? require("./images/avatar-placeholder.png")}
      resizeMode="contain"
      style={fill}
    />
  </Frame>
);
