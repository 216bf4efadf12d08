/** What documents are printed on: a ground that grows darker, fine waves and a large emblem, unless a text needs its place. */
import { type PropsWithChildren, useId } from "react";
import { StyleSheet } from "react-native";
import Svg, { Defs, G, LinearGradient, Path, Rect, Stop } from "react-native-svg";
import { type ZelvoIcon, ZelvoIcons } from "@/design/Icon";
import { CredentialType } from "@/features/dorvan/api/credential";

interface Paper {
  /** of the ground, from the upper left to the lower right */
  readonly from: string;
  readonly to: string;
  readonly ink: string;
}

const identity = {
  paper: { from: "#E9F1FB", to: "#A9C6EA", ink: "#295699" },
  emblem: "fingerprint"
} as const;

const looks: Readonly<Record<string, { readonly paper: Paper; readonly emblem: ZelvoIcon }>> = {
  [CredentialType.DRIVING_LICENSE]: {
    paper: { from: "#FCEFF7", to: "#EBBFD9", ink: "#744C63" },
    emblem: "car"
  },
  [CredentialType.EUROPEAN_DISABILITY_CARD]: {
    paper: { from: "#EEF4F9", to: "#A8C6DC", ink: "#315B76" },
    emblem: "accessibility"
  },
  [CredentialType.EUROPEAN_HEALTH_INSURANCE_CARD]: {
    paper: { from: "#EDF8FF", to: "#86C4EA", ink: "#17659A" },
    emblem: "healthCard"
  }
};

const inactivePaper: Paper = { from: "#F4F5F8", to: "#D2D6E3", ink: "#99A3C1" };

const WAVES = 14;

const waves = (width: number, height: number) =>
  Array.from({ length: WAVES }, (_, wave) => {
    const y = (height * (wave + 0.5)) / WAVES;
    const swing = height / 4;
    return `M0 ${y}C${width / 3} ${y - swing} ${width / 2} ${y + swing} ${width} ${y - swing / 2}`;
  }).join("");

export interface Place {
  readonly x: number;
  readonly y: number;
  readonly size: number;
}

interface DocumentPaperProps {
  credentialType: string;
  /** in grey */
  isInactive?: boolean;
  /** of the field on which `children` are drawn */
  width: number;
  height: number;
  /** on the field; without one there is no emblem */
  emblemPlace?: Place;
}

export const DocumentPaper = ({
  credentialType,
  isInactive = false,
  width,
  height,
  emblemPlace,
  children
}: PropsWithChildren<DocumentPaperProps>) => {
  // a browser looks an id up in the whole page
  const id = useId();
  const { paper, emblem } = looks[credentialType] ?? identity;
  const { from, to, ink } = isInactive ? inactivePaper : paper;
  const { solid, lines }: { solid?: string; lines?: string } = ZelvoIcons[emblem];
  return (
    <Svg
      aria-hidden
      width="100%"
      height="100%"
      viewBox={`0 0 ${width} ${height}`}
      preserveAspectRatio="xMidYMid slice"
      style={StyleSheet.absoluteFill}
    >
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="1" y2="1">
          <Stop offset="0.2" stopColor={from} />
          <Stop offset="1" stopColor={to} />
        </LinearGradient>
      </Defs>
      <Rect width={width} height={height} fill={`url(#${id})`} />
      <Path
        d={waves(width, height)}
        fill="none"
        stroke={ink}
        strokeOpacity={0.12}
        strokeWidth={width / 400}
      />
      {emblemPlace && (
        <G
          transform={`translate(${emblemPlace.x} ${emblemPlace.y}) scale(${emblemPlace.size / 256})`}
          opacity={0.18}
        >
          {solid && <Path d={solid} fill={ink} />}
          {lines && <Path d={lines} fill="none" stroke={ink} strokeWidth={16} />}
        </G>
      )}
      {children}
    </Svg>
  );
};
