/** The faces of documents without their data: titles, frames, and the fields' numbers or names. */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Path, Rect, Text, type TextProps } from "react-native-svg";
import { ZelvoColors } from "@/design/colors";
import { makeFontStyleObject } from "@/design/fonts";
import { CredentialType } from "@/features/dorvan/api/credential";
import { DocumentPaper, type Place } from "@/features/dorvan/components/DocumentPaper";
import {
  getCredentialNameFromType,
  getThemeColorByCredentialType
} from "@/features/dorvan/credentialLooks";
import { I18n } from "@/i18n/engine";
import { type CardSide, licenceCategories } from "./CardData";

/** The field on which faces are drawn. */
const WIDTH = 1600;
const HEIGHT = 1009;

const Printed = (text: TextProps) => {
  const { fontFamily, fontWeight } = makeFontStyleObject("Semibold");
  return <Text {...text} fontFamily={fontFamily} fontWeight={fontWeight} />;
};

/** where data stand, lighter than the paper */
const field = { fill: ZelvoColors.white, fillOpacity: 0.5 };

interface InkProps {
  ink: string;
}

/** Number, right end and foot line; a datum begins just behind. */
const licenceFields = [
  ["1", 530, 164],
  ["2", 530, 234],
  ["3", 530, 303],
  ["4a", 530, 373],
  ["4c", 906, 373],
  ["4b", 530, 443],
  ["5", 530, 512],
  ["9", 114, 809]
] as const;

const MdlFront = ({ ink }: InkProps) => (
  <>
    <Printed x={64} y={80} fontSize={52} fill={ink}>
      {getCredentialNameFromType(CredentialType.DRIVING_LICENSE).toUpperCase()}
    </Printed>
    <Rect x={64} y={303} width={360} height={435} {...field} />
    {licenceFields.map(([number, x, y]) => (
      <Printed key={number} x={x} y={y} fontSize={32} textAnchor="end" fill={ink}>
        {number}
      </Printed>
    ))}
  </>
);

const rowHeight = 0.047 * HEIGHT;
const firstRow = 0.068 * HEIGHT + 1;
const columns = [414, 654, 870, 1086, 1552] as const;
/** From a column's line to what stands in it: a date leaves as much room before the next line. */
const COLUMN_INSET = 10;

const columnNumbers = ["9", "10", "11", "12"];

const MdlBack = ({ ink }: InkProps) => (
  <>
    {licenceCategories.map((category, index) => {
      const y = firstRow + rowHeight * index;
      return [
        index % 2 === 0 && (
          <Rect
            key={`${category} field`}
            x={columns[0]}
            y={y}
            width={columns[4] - columns[0]}
            height={rowHeight}
            {...field}
          />
        ),
        <Printed key={category} x={columns[0] + COLUMN_INSET} y={y + 39} fontSize={36} fill={ink}>
          {category}
        </Printed>
      ];
    })}
    <Path
      d={columns
        .map(x => `M${x} ${firstRow}V${firstRow + rowHeight * licenceCategories.length}`)
        .join("")}
      stroke={ink}
      strokeOpacity={0.4}
      strokeWidth={3}
    />
    {columnNumbers.map((number, index) => (
      <Printed
        key={number}
        x={(columns[index] ?? 0) + COLUMN_INSET}
        y={60}
        fontSize={32}
        fill={ink}
      >
        {number}
      </Printed>
    ))}
    <Rect x={64} y={885} width={1488} height={66} {...field} />
    <Printed x={114} y={931} fontSize={32} textAnchor="end" fill={ink}>
      {columnNumbers.at(-1)}
    </Printed>
  </>
);

const DcFront = ({ ink }: InkProps) => {
  const names = [
    I18n.t("features.dorvan.verifiableCredentials.claims.givenName"),
    I18n.t("features.dorvan.verifiableCredentials.claims.familyName"),
    I18n.t("features.dorvan.verifiableCredentials.claims.birthdate"),
    "N.",
    I18n.t("features.dorvan.verifiableCredentials.claims.expirationDate")
  ];
  return (
    <>
      <Printed x={1544} y={110} fontSize={64} textAnchor="end" fill={ink}>
        {getCredentialNameFromType(CredentialType.EUROPEAN_DISABILITY_CARD)}
      </Printed>
      {names.map((name, index) => (
        <Printed
          key={name}
          x={1544}
          y={(0.445 + 0.114 * index) * HEIGHT + 2}
          fontSize={30}
          textAnchor="end"
          fill={ink}
        >
          {name}
        </Printed>
      ))}
    </>
  );
};

const DcBack = ({ ink }: InkProps) => (
  <>
    <Printed x={64} y={140} fontSize={52} fill={ink}>
      {getCredentialNameFromType(CredentialType.EUROPEAN_DISABILITY_CARD)}
    </Printed>
    <Rect x={967} y={71} width={567} height={567} rx={30} fill={ZelvoColors.white} />
  </>
);

interface Face {
  readonly Print: (props: InkProps) => ReactNode;
  readonly emblem: Place;
}

const faces: Readonly<Record<string, Readonly<Record<CardSide, Face>>>> = {
  [CredentialType.DRIVING_LICENSE]: {
    front: { Print: MdlFront, emblem: { x: 1060, y: 480, size: 440 } },
    back: { Print: MdlBack, emblem: { x: 84, y: 300, size: 260 } }
  },
  [CredentialType.EUROPEAN_DISABILITY_CARD]: {
    front: { Print: DcFront, emblem: { x: 80, y: 60, size: 320 } },
    back: { Print: DcBack, emblem: { x: 240, y: 360, size: 480 } }
  }
};

interface CardBackgroundProps {
  credentialType: string;
  side: CardSide;
}

export const CardBackground = ({ credentialType, side }: CardBackgroundProps) => {
  const face = faces[credentialType]?.[side];
  return (
    face && (
      <View style={styles.face}>
        <DocumentPaper
          credentialType={credentialType}
          width={WIDTH}
          height={HEIGHT}
          emblemPlace={face.emblem}
        >
          <face.Print ink={getThemeColorByCredentialType(credentialType).textColor} />
        </DocumentPaper>
      </View>
    )
  );
};

const styles = StyleSheet.create({
  face: { ...StyleSheet.absoluteFill, borderRadius: 8, overflow: "hidden" }
});
