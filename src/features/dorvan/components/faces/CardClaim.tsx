/** One datum, printed at its place on a document's face. */
import * as E from "fp-ts/Either";
import type { PropsWithChildren, ReactNode } from "react";
import { Image, StyleSheet, type TextStyle, useWindowDimensions, View } from "react-native";
import { makeFontStyleObject, type ZelvoFontWeight } from "@/design/fonts";
import {
  ClaimValue,
  DrivingPrivilegesClaim,
  EvidenceClaim,
  ImageClaim,
  PlaceOfBirthClaim
} from "@/features/dorvan/api/claims";
import type { ParsedCredential } from "@/features/dorvan/api/credential";
import { localeDateFormat } from "@/i18n/locale";
import { Text } from "@/platform/Text";

type Claim = ParsedCredential[string];
type Percent = `${number}%`;

/** Distances from the face's edges. With both sides, what is too long is cut there. */
export interface ClaimPosition {
  readonly left?: Percent;
  readonly right?: Percent;
  readonly top?: Percent;
  readonly bottom?: Percent;
}

export interface ClaimDimensions {
  readonly width?: Percent;
  readonly aspectRatio?: number;
}

interface ClaimLabelProps extends Pick<TextStyle, "textTransform" | "textAlign"> {
  fontSize?: number;
  fontWeight?: ZelvoFontWeight;
}

/** between the card and each side of the window */
export const CARD_MARGIN = 16;
/** in the window for which texts are measured */
const DESIGN_WIDTH = 360 - 2 * CARD_MARGIN;

/** Grows with the card, never with the phone's texts: its field doesn't either. */
export const ClaimLabel = ({
  fontSize = 11,
  fontWeight = "Semibold",
  textTransform = "none",
  textAlign,
  children
}: PropsWithChildren<ClaimLabelProps>) => {
  const size = (fontSize * (useWindowDimensions().width - 2 * CARD_MARGIN)) / DESIGN_WIDTH;
  return (
    <Text
      aria-hidden
      allowFontScaling={false}
      numberOfLines={1}
      ellipsizeMode="head"
      style={[
        makeFontStyleObject(fontWeight),
        styles.label,
        { fontSize: size, lineHeight: size * 1.25, textTransform, textAlign }
      ]}
    >
      {children}
    </Text>
  );
};

interface CardClaimContainerProps {
  position: ClaimPosition;
  dimensions?: ClaimDimensions;
}

export const CardClaimContainer = ({
  position,
  dimensions,
  children
}: PropsWithChildren<CardClaimContainerProps>) => (
  <View style={[styles.container, position, dimensions]}>{children}</View>
);

interface CardClaimRendererProps<Value> {
  claim?: Claim;
  is: (value: unknown) => value is Value;
  component: (value: Value) => ReactNode;
}

/** Nothing unless there is a claim of this kind. */
export const CardClaimRenderer = <Value,>({
  claim,
  is,
  component
}: CardClaimRendererProps<Value>) => {
  const value = claim && ClaimValue.decode(claim.value);
  return value && E.isRight(value) && is(value.right) ? component(value.right) : null;
};

const textOf = (value: ClaimValue, dateFormat: string): string => {
  if (value instanceof Date) {
    return localeDateFormat(value, dateFormat);
  }
  if (EvidenceClaim.is(value)) {
    return JSON.stringify(value);
  }
  if (PlaceOfBirthClaim.is(value)) {
    return value.locality;
  }
  if (DrivingPrivilegesClaim.is(value)) {
    return value.map(({ driving_privilege }) => driving_privilege).join(" ");
  }
  return String(value);
};

interface CardClaimProps extends CardClaimContainerProps, ClaimLabelProps {
  claim?: Claim;
  /** "%d/%m/%y" has two digits for the year */
  dateFormat?: string;
}

export const CardClaim = ({
  claim,
  position,
  dimensions,
  dateFormat = "%d/%m/%Y",
  ...label
}: CardClaimProps) => (
  <CardClaimRenderer
    claim={claim}
    is={ClaimValue.is}
    component={value => (
      <CardClaimContainer position={position} dimensions={dimensions}>
        {ImageClaim.is(value) ? (
          <Image source={{ uri: value }} resizeMode="contain" style={styles.picture} />
        ) : (
          <ClaimLabel {...label}>{textOf(value, dateFormat)}</ClaimLabel>
        )}
      </CardClaimContainer>
    )}
  />
);

const styles = StyleSheet.create({
  container: { position: "absolute" },
  picture: { width: "100%", height: "100%" },
  label: { color: "black" }
});
