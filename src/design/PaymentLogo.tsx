/** The marks of payment circuits and wallets, by key or by a brand's name. */
import { useId } from "react";
import { View } from "react-native";
import Svg, { Defs, LinearGradient, Path, Stop } from "react-native-svg";
import { findFirstCaseInsensitive } from "@/core/collections";
import { hexToRgba, type ZelvoColor, ZelvoColors } from "./colors";
import { Icon } from "./Icon";
import type { Logo } from "./logos/layers";
import { ZelvoPaymentCardLogos, ZelvoPaymentExtLogos, ZelvoPaymentLogos } from "./logos/marks";

export type ZelvoPaymentLogo = keyof typeof ZelvoPaymentLogos;
export type ZelvoPaymentExtLogo = keyof typeof ZelvoPaymentExtLogos;
export type ZelvoPaymentCardLogo = keyof typeof ZelvoPaymentCardLogos;

type Size = number | `${number}%`;

const Drawing = ({
  logo: { viewBox, layers, gradient },
  width,
  height,
  fit
}: {
  logo: Logo;
  width: Size;
  height: Size;
  fit?: string;
}) => {
  // a browser looks an id up in the whole page
  const id = useId();
  const [boxWidth, boxHeight] = viewBox;
  return (
    <Svg
      aria-hidden
      width={width}
      height={height}
      viewBox={`0 0 ${boxWidth} ${boxHeight}`}
      preserveAspectRatio={fit}
      fill="none"
    >
      {gradient && (
        <Defs>
          <LinearGradient
            id={id}
            gradientUnits="userSpaceOnUse"
            x1={boxWidth / 2}
            y1={0}
            x2={boxWidth / 2}
            y2={boxHeight}
          >
            <Stop offset={0} stopColor={gradient[0]} />
            <Stop offset={1} stopColor={gradient[1]} />
          </LinearGradient>
        </Defs>
      )}
      {layers.map(({ fill, ...layer }) => (
        <Path
          key={`${layer.d}${fill}`}
          {...layer}
          fill={fill === "gradient" ? `url(#${id})` : (fill ?? "none")}
        />
      ))}
    </Svg>
  );
};

const DEFAULT_SIZE = 24;
const EXTENDED_SIZE = 48;

export const LogoPayment = ({
  name,
  size = DEFAULT_SIZE
}: {
  name: ZelvoPaymentLogo;
  size?: Size;
}) => <Drawing logo={ZelvoPaymentLogos[name]} width={size} height={size} />;

export const LogoPaymentExt = ({
  name,
  size = DEFAULT_SIZE
}: {
  name: ZelvoPaymentExtLogo;
  size?: Size;
}) => <Drawing logo={ZelvoPaymentExtLogos[name]} width={size} height={size} />;

const fits = { start: "xMinYMin meet", center: "xMidYMid meet", end: "xMaxYMax meet" } as const;
const debugBackground = { backgroundColor: hexToRgba(ZelvoColors["error-500"], 0.2) };

interface LogoPaymentCardProps {
  name: ZelvoPaymentCardLogo;
  width?: Size;
  height?: Size;
  align?: keyof typeof fits;
  accessibilityLabel?: string;
  testID?: string;
  debugMode?: boolean;
}

export const LogoPaymentCard = ({
  name,
  width = "100%",
  height = 32,
  align = "center",
  accessibilityLabel,
  testID,
  debugMode = false
}: LogoPaymentCardProps) => (
  <View
    accessible={accessibilityLabel !== undefined}
    role={accessibilityLabel === undefined ? undefined : "img"}
    accessibilityLabel={accessibilityLabel}
    testID={testID}
    style={[{ width, height }, debugMode && debugBackground]}
  >
    <Drawing logo={ZelvoPaymentCardLogos[name]} width="100%" height="100%" fit={fits[align]} />
  </View>
);

interface LogoPaymentWithFallbackProps {
  /** as a backend writes it, in any letter case */
  brand?: string;
  isExtended?: boolean;
  size?: Size;
  fallbackIconColor?: ZelvoColor;
}

/** A brand that has no mark here is a card like any other. */
export const LogoPaymentWithFallback = ({
  brand,
  isExtended = false,
  size = isExtended ? EXTENDED_SIZE : DEFAULT_SIZE,
  fallbackIconColor = "grey-700"
}: LogoPaymentWithFallbackProps) => {
  const found =
    brand === undefined
      ? undefined
      : findFirstCaseInsensitive<Logo>(isExtended ? ZelvoPaymentExtLogos : ZelvoPaymentLogos)(
          brand
        );
  return found ? (
    <Drawing logo={found[1]} width={size} height={size} />
  ) : (
    <Icon name="creditCard" size={size} color={fallbackIconColor} />
  );
};
