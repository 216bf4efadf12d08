/*
 * Shows the pictogram tables as groups of tiles, followed by two samples of a forced pictogram
 * style. The tiles are built once, when the module loads, from the keys of the tables, so a new
 * table entry shows up without a change to this code. The screen component hands the finished
 * sections to `TileSections` and adds the samples on a coloured ground as its children.
 */
import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { hexToRgba, ZelvoColors } from "@/design/colors";
import {
  Pictogram,
  PictogramBleed,
  type ZelvoPictogram,
  type ZelvoPictogramBleed
} from "@/design/Pictogram";
import {
  ZelvoPictograms,
  ZelvoPictogramsBleed,
  ZelvoPictogramsLegacy,
  ZelvoPictogramsObject
} from "@/design/pictograms/table";
import { HSpacer } from "@/design/Spacers";
import { assetItemGutter, DSAssetViewerBox } from "@/features/designSystem/components/assetBoxes";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import { SampleSection } from "@/features/designSystem/components/sections";
import { type TileSection, TileSections } from "@/features/designSystem/components/TileSections";
import { DSComponentViewerBox } from "@/features/designSystem/components/viewerBoxes";

/**
 * `Object.keys` returns plain strings, so the cast puts the name type back. Nothing checks it at
 * run time: pass only tables whose keys are all valid `Pictogram` names.
 */
const namesOf = (pictograms: object) => Object.keys(pictograms) as ReadonlyArray<ZelvoPictogram>;

/**
 * Names in the object table get a section of their own below, and leaving them out here avoids
 * showing them twice. No section is built from the legacy table.
 */
const generalPictograms = namesOf(ZelvoPictograms).filter(
  name => !(name in ZelvoPictogramsObject || name in ZelvoPictogramsLegacy)
);

/**
 * These elements are created outside any render, so they can't depend on state or on a hook called
 * here. A general name that is also in the bleed table gets two tiles: one marked "hasBleed" in
 * the untitled group and one drawn by `PictogramBleed` under "Bleed".
 */
const sections: ReadonlyArray<TileSection> = [
  {
    tiles: generalPictograms.map(name => (
      <DSAssetViewerBox
        key={name}
        name={name}
        type={name in ZelvoPictogramsBleed ? "hasBleed" : "vector"}
        spacing="small"
        image={<Pictogram name={name} size="100%" />}
      />
    ))
  },
  {
    title: "Bleed",
    tiles: (Object.keys(ZelvoPictogramsBleed) as ReadonlyArray<ZelvoPictogramBleed>).map(name => (
      <DSAssetViewerBox
        key={name}
        name={name}
        type="bleed"
        size="small"
        image={<PictogramBleed name={name} size="100%" />}
      />
    ))
  },
  {
    title: "Objects",
    tiles: namesOf(ZelvoPictogramsObject).map(name => (
      <DSAssetViewerBox
        key={name}
        name={name}
        size="small"
        spacing="small"
        image={<Pictogram name={name} size="100%" />}
      />
    ))
  }
];

interface OnGroundProps {
  /**
   * `NonNullable` removes the undefined of an optional prop, so a sample has to name its style,
   * which its caption also prints.
   */
  pictogramStyle: NonNullable<ComponentProps<typeof Pictogram>["pictogramStyle"]>;
  /**
   * A pair rather than an array, because the body reads exactly index 0 and index 1.
   */
  names: readonly [ZelvoPictogram, ZelvoPictogram];
}

/**
 * The ground follows from the style: "light-content" gets the accent blue and any other value the
 * bordered white, so a further style would land on white unless this test is extended.
 */
const OnGround = ({ pictogramStyle, names }: OnGroundProps) => (
  <DSComponentViewerBox name={`pictogramStyle = "${pictogramStyle}"`}>
    <View
      style={[styles.ground, pictogramStyle === "light-content" ? styles.accent : styles.white]}
    >
      <Pictogram name={names[0]} pictogramStyle={pictogramStyle} />
      <HSpacer size={24} />
      <Pictogram name={names[1]} pictogramStyle={pictogramStyle} />
    </View>
  </DSComponentViewerBox>
);

export const DSPictograms = () => (
  <DesignSystemScreen>
    <TileSections gutter={assetItemGutter} sections={sections}>
      <SampleSection title="Color mode agnostic" space={24}>
        <OnGround pictogramStyle="light-content" names={["feature", "umbrellaNew"]} />
        <OnGround pictogramStyle="dark-content" names={["feedback", "charity"]} />
      </SampleSection>
    </TileSections>
  </DesignSystemScreen>
);

const styles = StyleSheet.create({
  ground: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    padding: 16,
    borderRadius: 24,
    borderCurve: "continuous"
  },
  accent: { backgroundColor: ZelvoColors["blueZelvo-500"] },
  white: {
    backgroundColor: ZelvoColors.white,
    borderWidth: 1,
    borderColor: hexToRgba(ZelvoColors.black, 0.1)
  }
});
