import { useZelvoTheme } from "@/design/contexts";
import { Icon, type ZelvoIcon, ZelvoIcons } from "@/design/Icon";
import { IconContained } from "@/design/IconContained";
import {
  ZelvoBiometricIcons,
  ZelvoCategoryIcons,
  ZelvoIconsNew,
  ZelvoNavIcons,
  ZelvoProductIcons,
  ZelvoSystemIcons
} from "@/design/icons/families";
import { HStack } from "@/design/Stack";
import {
  DSIconViewerBox,
  iconItemGutter,
  TileGrid
} from "@/features/designSystem/components/assetBoxes";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import { SampleSection } from "@/features/designSystem/components/sections";
import { type TileSection, TileSections } from "@/features/designSystem/components/TileSections";
import { DSComponentViewerBox } from "@/features/designSystem/components/viewerBoxes";

const namesOf = (icons: object) => Object.keys(icons) as ReadonlyArray<ZelvoIcon>;

const families = {
  Navigation: ZelvoNavIcons,
  Biometric: ZelvoBiometricIcons,
  Categories: ZelvoCategoryIcons,
  Product: ZelvoProductIcons,
  System: ZelvoSystemIcons
};
const generalIcons = namesOf(ZelvoIcons).filter(
  name => !Object.values(families).some(family => name in family)
);

const ThemedIcon = ({ name, size }: { name: ZelvoIcon; size: number | "100%" }) => (
  <Icon name={name} size={size} color={useZelvoTheme()["icon-default"]} />
);

const sections: ReadonlyArray<TileSection> = [
  {
    tiles: generalIcons.map(name => (
      <DSIconViewerBox
        key={name}
        name={name}
        size="small"
        withDot={name in ZelvoIconsNew}
        image={<ThemedIcon name={name} size="100%" />}
      />
    ))
  },
  ...Object.entries(families).map(([title, family]) => ({
    title,
    tiles: namesOf(family).map(name => (
      <DSIconViewerBox
        key={name}
        name={name}
        size="medium"
        image={<ThemedIcon name={name} size="100%" />}
      />
    ))
  }))
];

export const DSIcons = () => (
  <DesignSystemScreen>
    <TileSections gutter={iconItemGutter} sections={sections}>
      <SampleSection title="IconContained">
        <DSComponentViewerBox name="IconContained · Tonal variant, neutral color">
          <HStack space={8}>
            <IconContained icon="device" variant="tonal" color="neutral" />
            <IconContained icon="institution" variant="tonal" color="neutral" />
          </HStack>
        </DSComponentViewerBox>
      </SampleSection>
      <SampleSection title="Sizes">
        <TileGrid gutter={iconItemGutter}>
          {[16, 24, 32, 48].map(size => (
            <DSIconViewerBox
              key={size}
              name={`${size}`}
              image={<ThemedIcon name="creditCard" size={size} />}
            />
          ))}
        </TileGrid>
      </SampleSection>
    </TileSections>
  </DesignSystemScreen>
);
