/** The logo of a public body or service. */
import { type ReactNode, useState } from "react";
import { Image, type ImageSourcePropType, type ImageURISource, View } from "react-native";
import { hexToRgba, ZelvoColors } from "./colors";
import { ZelvoVisualCostants } from "./constants";
import { useZelvoTheme } from "./contexts";
import { Icon } from "./Icon";
import { addCacheTimestampToUri, isImageUri } from "./imageSource";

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

const candidatesOf = (logoUri: AvatarProps["logoUri"]): ReadonlyArray<number | ImageURISource> =>
  (logoUri === undefined ? [] : Array.isArray(logoUri) ? logoUri : [logoUri])
    .filter(source => !isImageUri(source) || source.uri)
    .map(addCacheTimestampToUri);

const Logo = ({
  size,
  candidates
}: {
  size: Size;
  candidates: ReadonlyArray<number | ImageURISource>;
}) => {
  const theme = useZelvoTheme();
  const [position, setPosition] = useState(0);
  const source = candidates[position];
  return (
    <Frame size={size} isEmpty={!source}>
      {source ? (
        <Image
          accessibilityIgnoresInvertColors
          source={source}
          resizeMode="contain"
          style={fill}
          onError={() => setPosition(position + 1)}
        />
      ) : (
        <Icon name="institution" size="100%" color={theme["icon-decorative"]} />
      )}
    </Frame>
  );
};

/** Starts again at the first logo when other addresses come, not when the same ones come in a new list. */
export const Avatar = ({ size, logoUri }: AvatarProps) => {
  const candidates = candidatesOf(logoUri);
  return <Logo key={JSON.stringify(candidates)} size={size} candidates={candidates} />;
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
