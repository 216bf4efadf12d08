/*
 * Draws galleries of the legacy pictograms, one vector and two raster. The vector names are read
 * from the pictogram table, while the raster pictures are listed here by caption. Each entry
 * becomes a captioned tile in a grid, and its name doubles as the React key.
 */
import type { PropsWithChildren } from "react";
import type { ImageRequireSource } from "react-native";
import { Pictogram, type ZelvoPictogram } from "@/design/Pictogram";
import { ZelvoPictogramsLegacy } from "@/design/pictograms/table";
import { VStack } from "@/design/Stack";
import {
  assetItemGutter,
  DSAssetViewerBox,
  renderRasterImage,
  TileGrid
} from "@/features/designSystem/components/assetBoxes";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import { SampleSection } from "@/features/designSystem/components/sections";

/**
 * Follows the table, so a pictogram added there shows up here without further changes. The cast is
 * needed because Object.keys returns plain strings, and it isn't checked: the table's keys must be
 * valid ZelvoPictogram names.
 */
const vector = Object.keys(ZelvoPictogramsLegacy) as ReadonlyArray<ZelvoPictogram>;

/**
 * Captions are free text and need not match the file names: "Question" shows doubt.png. Each path
 * is a literal inside require because the React Native bundler resolves images at build time and
 * can't follow a computed path.
 */
const raster: Readonly<Record<string, ImageRequireSource>> = {
  Question: require("@/features/designSystem/images/doubt.png"),
  PiggyBank: require("@/features/designSystem/images/empty-transaction-list-icon.png"),
  ABILogo: require("@/features/designSystem/images/abiLogoFallback.png"),
  Umbrella: require("@/features/designSystem/images/generic-error-icon.png"),
  NotAvailable: require("@/features/designSystem/images/payment-unavailable-icon.png"),
  Unrecognized: require("@/features/designSystem/images/payment-unknown-icon.png"),
  Completed: require("@/features/designSystem/images/payment-completed.png"),
  BrokenLink: require("@/features/designSystem/images/broken-link.png")
};

const certificates: Readonly<Record<string, ImageRequireSource>> = {
  Baloons: require("@/features/designSystem/images/empty-due-date-list-icon.png"),
  "Certificate Expired": require("@/features/designSystem/images/certificate_expired.png"),
  "Certificate not found": require("@/features/designSystem/images/certificate_not_found.png"),
  "Certificate (revoked)": require("@/features/designSystem/images/certificate_revoked.png"),
  "Certificate (wrong format)": require("@/features/designSystem/images/certificate_wrong_format.png")
};

/**
 * Puts the tiles into a grid with the shared gutter, so the three galleries line up alike.
 */
const Section = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <SampleSection title={title}>
    <TileGrid gutter={assetItemGutter}>{children}</TileGrid>
  </SampleSection>
);

/**
 * Turns a map of pictures into tiles in the order of its entries. Object keys are unique, so the
 * names can serve as React keys.
 */
const rasterTiles = (pictures: Readonly<Record<string, ImageRequireSource>>) =>
  Object.entries(pictures).map(([name, source]) => (
    <DSAssetViewerBox key={name} name={name} type="raster" image={renderRasterImage(source)} />
  ));

export const DSLegacyPictograms = () => (
  <DesignSystemScreen>
    <VStack space={40}>
      <Section title="Vector">
        {vector.map(name => (
          <DSAssetViewerBox key={name} name={name} image={<Pictogram name={name} size="100%" />} />
        ))}
      </Section>
      <Section title="Raster">{rasterTiles(raster)}</Section>
      <Section title="EU Covid Certificate">{rasterTiles(certificates)}</Section>
    </VStack>
  </DesignSystemScreen>
);
