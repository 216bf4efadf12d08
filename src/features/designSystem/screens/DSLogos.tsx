/*
 * Renders a catalogue page of avatars and payment logos. The logo tiles are generated from the
 * keys of the design system's own logo maps, so an entry added to a map shows up here with no
 * further change. The avatar rows run one shared list of organizations through a render function
 * that each row supplies, which lets the same logos be compared across sizes and components. Bank
 * logos are written out by hand, with and without an ABI code. The page holds no state; its lists
 * are built once, when the module loads.
 */
import type { ReactElement } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Avatar, AvatarSearch } from "@/design/Avatar";
import { hexToRgba, ZelvoColors } from "@/design/colors";
import { ZelvoVisualCostants } from "@/design/constants";
import {
  ZelvoPaymentCardLogos,
  ZelvoPaymentExtLogos,
  ZelvoPaymentLogos
} from "@/design/logos/marks";
import {
  LogoPayment,
  LogoPaymentCard,
  LogoPaymentExt,
  type ZelvoPaymentCardLogo,
  type ZelvoPaymentExtLogo,
  type ZelvoPaymentLogo
} from "@/design/PaymentLogo";
import { HSpacer } from "@/design/Spacers";
import { HStack, VStack } from "@/design/Stack";
import {
  DSLogoPaymentViewerBox,
  logoItemGutter,
  TileGrid
} from "@/features/designSystem/components/assetBoxes";
import { DesignSystemScreen } from "@/features/designSystem/components/DesignSystemScreen";
import { SampleSection } from "@/features/designSystem/components/sections";
import { DSComponentViewerBox } from "@/features/designSystem/components/viewerBoxes";
import { logoOfBody, sampleBodies } from "@/features/designSystem/sampleBodies";
import type { ImageUri } from "@/features/services/api/logos";
import { LogoPaymentExtended } from "@/features/wallet/components/payment/PaymentLogos";

/**
 * Object.keys is typed as string[], so the cast restores the key union that the logo components
 * take as name. It is sound as long as the maps hold nothing but logos. Tiles follow the order in
 * which the map lists its entries.
 */
const compact = Object.keys(ZelvoPaymentLogos) as ReadonlyArray<ZelvoPaymentLogo>;
/**
 * A separate list, because each logo component has its own map and its own name type; a name from
 * one need not exist in another.
 */
const extended = Object.keys(ZelvoPaymentExtLogos) as ReadonlyArray<ZelvoPaymentExtLogo>;
/**
 * Shown one below the other at full size, not in a grid like the other two lists.
 */
const cards = Object.keys(ZelvoPaymentCardLogos) as ReadonlyArray<ZelvoPaymentCardLogo>;

/**
 * Covers three cases: no logo at all, the sample bodies, and a made-up fiscal code sent through
 * the same logoOfBody as the others. Names double as React keys in the rows, so they have to stay
 * unique, the two literal ones included.
 */
const organizations: ReadonlyArray<{ name: string; logo?: ImageUri }> = [
  { name: "Placeholder" },
  ...sampleBodies.map(body => ({ name: body.name, logo: logoOfBody(body) })),
  { name: "Wrong URI", logo: logoOfBody({ name: "Wrong URI", fiscalCode: "wrongUri" }) }
];

interface AvatarRowProps {
  name: string;
  /**
   * Called once per organization, with undefined for the entry that has no logo, so an
   * implementation must cope with that. AvatarSearch, for one, gets an empty array as its source
   * instead.
   */
  avatarOf: (logo?: ImageUri) => ReactElement;
}

/**
 * The avatars scroll sideways inside the vertical page. The spacer after the last one adds room at
 * the end of the row, on top of the 8 that the stack puts between items.
 */
const AvatarRow = ({ name, avatarOf }: AvatarRowProps) => (
  <DSComponentViewerBox name={name}>
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.scroller}
      contentContainerStyle={styles.scrolled}
    >
      <HStack space={8}>
        {organizations.map(organization => (
          <View key={organization.name}>{avatarOf(organization.logo)}</View>
        ))}
        <HSpacer size={32} />
      </HStack>
    </ScrollView>
  </DSComponentViewerBox>
);

/**
 * Shared by the bank samples, so that logos with a known code and the one without are laid out in
 * the same 150 × 33 space.
 */
const bankLogo = { height: 33, width: 150 };

export const DSLogos = () => (
  <DesignSystemScreen>
    <VStack space={40}>
      <SampleSection title="Avatar" space={24}>
        <AvatarRow
          name="Avatar, small size"
          avatarOf={logo => <Avatar size="small" logoUri={logo} />}
        />
        <AvatarRow
          name="Avatar, medium size"
          avatarOf={logo => <Avatar size="medium" logoUri={logo} />}
        />
        <AvatarRow name="AvatarSearch" avatarOf={logo => <AvatarSearch source={logo ?? []} />} />
      </SampleSection>
      <SampleSection title="Payment Networks (Small)">
        <TileGrid gutter={logoItemGutter}>
          {compact.map(name => (
            <DSLogoPaymentViewerBox
              key={name}
              name={name}
              size="medium"
              image={<LogoPayment name={name} size="100%" />}
            />
          ))}
        </TileGrid>
      </SampleSection>
      <SampleSection title="Payment Networks (Big)">
        <TileGrid gutter={logoItemGutter}>
          {extended.map(name => (
            <DSLogoPaymentViewerBox
              key={name}
              name={name}
              size="large"
              image={<LogoPaymentExt name={name} size="100%" />}
            />
          ))}
        </TileGrid>
      </SampleSection>
      <SampleSection title="Banks (Extended)" space={24}>
        <DSComponentViewerBox name="LogoPaymentExtended · ABI code defined">
          <VStack space={16}>
            <LogoPaymentExtended abiCode="03124" dimensions={bankLogo} />
            <LogoPaymentExtended abiCode="08509" dimensions={bankLogo} />
          </VStack>
        </DSComponentViewerBox>
        <DSComponentViewerBox name="LogoPaymentExtended · ABI code undefined">
          <LogoPaymentExtended dimensions={bankLogo} />
        </DSComponentViewerBox>
      </SampleSection>
      <SampleSection title="Payment Networks (Card)" space={24}>
        {cards.map(name => (
          <DSLogoPaymentViewerBox
            key={name}
            name={name}
            size="full"
            image={<LogoPaymentCard name={name} align="start" height={32} />}
          />
        ))}
        <DSComponentViewerBox fullWidth name="Debug mode enabled, possible align values">
          <View style={styles.aligned}>
            <LogoPaymentCard debugMode name="payPal" align="start" height={32} />
            <LogoPaymentCard debugMode name="payPal" align="center" height={32} />
            <LogoPaymentCard debugMode name="payPal" align="end" height={32} />
          </View>
        </DSComponentViewerBox>
      </SampleSection>
    </VStack>
  </DesignSystemScreen>
);

/**
 * The negative margin widens the scroller by the page margin on both sides, and the equal padding
 * moves the content back in. With a margin of 24, the first avatar starts at -24 + 24 = 0, in line
 * with the rest, yet avatars can slide out to the widened edge. Both must use the same constant.
 */
const styles = StyleSheet.create({
  scroller: { marginHorizontal: -ZelvoVisualCostants.appMarginDefault },
  scrolled: { paddingHorizontal: ZelvoVisualCostants.appMarginDefault },
  aligned: {
    rowGap: 8,
    padding: 16,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: hexToRgba(ZelvoColors.black, 0.15),
    backgroundColor: ZelvoColors.white
  }
});
