/*
 * Shows tags and badges on one design system screen. The tags are written out one by one, whereas
 * the coloured badges come from two lists that a shared component draws twice, plain and outlined.
 * Both halves use the same wrapping row for items that stand side by side.
 */
import type { PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";
import { Badge, type BadgeProps } from "@/design/Badge";
import { ZelvoColors } from "@/design/colors";
import { ZelvoTagRadius } from "@/design/constants";
import { HStack, VStack } from "@/design/Stack";
import { Tag } from "@/design/Tag";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import { SampleSection } from "@/features/designSystem/components/sections";
import { DSComponentViewerBox } from "@/features/designSystem/components/viewerBoxes";

/**
 * The row gap of 8 in the styles equals the space of 8 between neighbours, so wrapped items keep
 * the same distance in both directions.
 */
const Row = ({ children }: PropsWithChildren) => (
  <HStack space={8} style={styles.row}>
    {children}
  </HStack>
);

/**
 * The last sample puts a long text in a box 40% wide, to show what a tag does when space runs out.
 */
const renderTag = () => (
  <>
    <DSComponentViewerBox name="Tag · Different variants">
      <VStack space={8}>
        <Tag variant="warning" text="Entro il 30 mag" />
        <Tag variant="success" text="Completato" />
        <Tag variant="error" text="Scaduto" />
        <Row>
          <Tag variant="qrCode" text="Certificato" />
          <Tag variant="legalMessage" text="Valore legale" />
        </Row>
      </VStack>
    </DSComponentViewerBox>
    <DSComponentViewerBox name="Tag · With icon, no text">
      <Tag variant="attachment" iconAccessibilityLabel="Allegati" />
    </DSComponentViewerBox>
    <DSComponentViewerBox name="Tag · Without icon">
      <Tag variant="noIcon" text="No icon" />
    </DSComponentViewerBox>
    <DSComponentViewerBox name="Tag · Custom icon (with custom color)">
      <Tag
        variant="customIcon"
        text="Custom icon"
        customIconProps={{ iconName: "categTravel", iconColor: "grey-700" }}
      />
    </DSComponentViewerBox>
    <DSComponentViewerBox name="Tag · Stress test">
      <View style={styles.narrow}>
        <Tag variant="error" text="Loooooooooooong string" />
      </View>
    </DSComponentViewerBox>
  </>
);

/**
 * First row of BadgeRows. The variant is also the React key, so it may occur once in this list.
 */
const statuses: ReadonlyArray<BadgeProps> = [
  { text: "Info", variant: "info" },
  { text: "Warning", variant: "warning" },
  { text: "Error", variant: "error" },
  { text: "Success", variant: "success" }
];
/**
 * Second row, mapped apart from the statuses, so its keys need to be unique only among themselves.
 */
const colors: ReadonlyArray<BadgeProps> = [
  { text: "Purple", variant: "purple" },
  { text: "Light blue", variant: "lightBlue" },
  { text: "Blue", variant: "blue" },
  { text: "Turquoise", variant: "turquoise" }
];

/**
 * outline comes after the spread, so it decides for all eight badges. When the caller leaves it
 * out, it is passed on as undefined.
 */
const BadgeRows = ({ outline }: Pick<BadgeProps, "outline">) => (
  <VStack space={16}>
    <Row>
      {statuses.map(badge => (
        <Badge key={badge.variant} {...badge} outline={outline} />
      ))}
    </Row>
    <Row>
      {colors.map(badge => (
        <Badge key={badge.variant} {...badge} outline={outline} />
      ))}
    </Row>
  </VStack>
);

/**
 * The default and contrast variants are not in the two lists, so they are written out here. The
 * contrast badge stands on a dark box beside a default one for comparison.
 */
const renderBadge = () => (
  <>
    <DSComponentViewerBox name="Badge · Default variant">
      <Row>
        <Badge variant="default" text="Default" />
        <Badge outline variant="default" text="Default" />
      </Row>
    </DSComponentViewerBox>
    <DSComponentViewerBox name="Badge · Different variants">
      <BadgeRows />
    </DSComponentViewerBox>
    <DSComponentViewerBox name="Badge · Outline variants">
      <BadgeRows outline />
    </DSComponentViewerBox>
    <DSComponentViewerBox name="Badge · Contrast variant">
      <View style={styles.dark}>
        <Row>
          <Badge variant="default" text="Default" />
          <Badge variant="contrast" text="Contrast" />
        </Row>
      </View>
    </DSComponentViewerBox>
  </>
);

export const DSBadges = () => (
  <DesignSystemScreen>
    <VStack space={40}>
      <SampleSection title="Tag" space={24}>
        {renderTag()}
      </SampleSection>
      <SampleSection title="Badge" space={24}>
        {renderBadge()}
      </SampleSection>
    </VStack>
  </DesignSystemScreen>
);

/**
 * The narrow box adds its padding of 8 to the tag radius so that the outer and inner corners run
 * parallel: a tag radius of 6 would give 14. Change the padding and the added 8 together.
 */
const styles = StyleSheet.create({
  row: { flexWrap: "wrap", rowGap: 8 },
  narrow: {
    width: "40%",
    padding: 8,
    borderRadius: ZelvoTagRadius + 8,
    borderCurve: "continuous",
    backgroundColor: ZelvoColors["error-100"]
  },
  dark: {
    padding: 16,
    borderRadius: 24,
    borderCurve: "continuous",
    backgroundColor: ZelvoColors.bluegrey
  }
});
