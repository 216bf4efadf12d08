/** One of the cards that were found. */
import { ScrollView, View } from "react-native";
import { FooterWithButtons } from "@/design/BlockButtons";
import { HSpacer, VSpacer } from "@/design/Spacers";
import type { PaymentInstrument } from "@/features/paymentManager/api/instruments";
import { knownBanksSelector } from "@/features/paymentManager/store/banks";
import { isCoBadgeBlocked } from "@/features/paymentManager/store/paymentMethods";
import { I18n } from "@/i18n/engine";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { InfoBox } from "@/ui/classic/infoBlocks";
import { Body, H1, H4, Label } from "@/ui/classic/Text";
import { themeVariables, useGroundColors } from "@/ui/classic/theme";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useAvoidHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { PreviewCoBadgeCard } from "./PreviewCoBadgeCard";

/**
 * The component keeps no position of its own: both callbacks leave it to the parent to bring the
 * next card.
 */
interface AddCobadgeProps {
  card: PaymentInstrument;
  /** counted from 0 */
  index: number;
  /**
   * Number of cards found, shown next to the position.
   */
  length: number;
  onAdd: () => void;
  /**
   * Also behind the continue button of a blocked card, which is passed over in the same way.
   */
  onSkip: () => void;
}

/**
 * Props for a footer button whose spoken label equals its visible one. The key's type admits just
 * the three texts used below, so a mistyped one fails at compile time.
 */
const labelled = (key: `global.buttons.${"skip" | "add" | "continue"}`, onPress: () => void) => {
  const label = I18n.t(key);
  return { label, accessibilityLabel: label, onPress };
};

/**
 * Offers one found card to be added or skipped. The position is counted from 1 for the reader:
 * index 0 with length 3 is passed to the text as current 1 of 3.
 */
export const AddCobadgeComponent = ({ card, index, length, onAdd, onSkip }: AddCobadgeProps) => {
  // The lookup yields undefined for a bank that isn't among the known ones. PreviewCoBadgeCard
  // takes that as an absent bank and shows its general icon.
  const bank = useZelvoSelector(knownBanksSelector)[card.abiCode ?? ""];
  const onGround = useGroundColors();
  // Goes together with the spacer given as customGoBack, which fills the place of the header's
  // back control. With both ways back closed, a card is left through the footer, so each one is
  // either added or skipped.
  useAvoidHardwareBackButton();
  // Decides two places that have to agree: the box with the explanation and the footer. A blocked
  // card gets the red notice and a single continue button bound to onSkip, so onAdd can't be
  // reached for it; any other card gets the warning with skip and add.
  const isBlocked = isCoBadgeBlocked(card);
  return (
    <BaseScreenComponent
      customGoBack={<HSpacer size={16} />}
      headerTitle={I18n.t("wallet.onboarding.coBadge.headerTitle")}
      contextualHelp={emptyContextualHelp}
    >
      <ScrollView contentContainerStyle={{ padding: themeVariables.contentPadding }}>
        <H1 role="heading">{I18n.t("wallet.onboarding.coBadge.add.screenTitle")}</H1>
        <VSpacer size={16} />
        <H4 weight="Regular">
          {I18n.t("wallet.onboarding.coBadge.add.label", { current: index + 1, length })}
        </H4>
        <VSpacer size={16} />
        <View style={{ alignItems: "center" }}>
          <PreviewCoBadgeCard card={card} bank={bank} />
        </View>
        <VSpacer size={24} />
        {isBlocked ? (
          <InfoBox iconName="errorFilled" iconColor="red">
            <Body>{I18n.t("wallet.onboarding.coBadge.add.blocked")}</Body>
          </InfoBox>
        ) : (
          <InfoBox>
            <Body>
              {I18n.t("wallet.onboarding.coBadge.add.warning1")}
              <Label color={onGround("bluegrey")}>
                {I18n.t("wallet.onboarding.coBadge.add.warning2")}
              </Label>
            </Body>
          </InfoBox>
        )}
      </ScrollView>
      {isBlocked ? (
        <FooterWithButtons
          type="SingleButton"
          primary={{ type: "Solid", buttonProps: labelled("global.buttons.continue", onSkip) }}
        />
      ) : (
        <FooterWithButtons
          type="TwoButtonsInlineThird"
          primary={{ type: "Outline", buttonProps: labelled("global.buttons.skip", onSkip) }}
          secondary={{ type: "Solid", buttonProps: labelled("global.buttons.add", onAdd) }}
        />
      )}
    </BaseScreenComponent>
  );
};
