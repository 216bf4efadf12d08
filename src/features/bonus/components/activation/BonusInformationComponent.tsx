/** What a bonus is, and on which terms the citizen gets it. */
import { useFocusEffect, useNavigation } from "@react-navigation/native";
import { useCallback } from "react";
import { Image, StyleSheet } from "react-native";
import type { BonusAvailable } from "@/api/content/bonuses";
import { isStringNullyOrEmpty } from "@/core/text";
import { ZelvoColors } from "@/design/colors";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { TosBonusComponent } from "@/features/bonus/components/TosBonusComponent";
import { I18n } from "@/i18n/engine";
import { getRemoteLocale } from "@/i18n/locale";
import { Body, Label } from "@/ui/classic/Text";
import { themeVariables, useGroundColors } from "@/ui/classic/theme";
import { headerActions } from "@/ui/hooks/useHeaderSecondLevel";
import { useStartSupportRequest } from "@/ui/hooks/useStartSupportRequest";
import { useLightModal } from "@/ui/LightModal";
import { Markdown } from "@/ui/markdown/Markdown";
import { PageTitle } from "@/ui/PageTitle";
import { ZelvoScrollView } from "@/ui/ZelvoScrollView";

/**
 * Used for the picture's height and for the scroll view's `snapOffset`, which have to stay equal.
 */
const HERO_HEIGHT = 270;

/**
 * Markdown takes its styling as CSS text, so the theme's ink colour and font sizes are written
 * into a style string here. A change of theme gives a new string at the next render.
 */
const PageText = ({ markdown }: { markdown: string }) => {
  const ink = ZelvoColors[useGroundColors()("bluegreyDark")];
  const { fontSizeBase, fontSize2 } = themeVariables;
  return (
    <Markdown
      extraBodyHeight={20}
      cssStyle={`body{font-size:${fontSizeBase}px;color:${ink}}h4{font-size:${fontSize2}px}`}
    >
      {markdown}
    </Markdown>
  );
};

interface TosFooterProps {
  tosUrl: string;
  /**
   * Picks the form of the footer: undefined and an empty string both lead to the plain one.
   */
  regulationLink?: string;
  onOpenTos: () => void;
  ctaText: string;
}

/**
 * With a regulation link, the footer is one translated Markdown text that carries both addresses,
 * and `onOpenTos` isn't used. Without it, there is a fixed advice and a link label that calls
 * `onOpenTos`, and `ctaText` isn't used.
 */
const TosFooter = ({ tosUrl, regulationLink, onOpenTos, ctaText }: TosFooterProps) => {
  const onGround = useGroundColors();
  return regulationLink ? (
    <PageText
      markdown={I18n.t("bonus.termsAndConditionFooter", { ctaText, regulationLink, tosUrl })}
    />
  ) : (
    <>
      <Body color={onGround("bluegreyDark")}>{I18n.t("bonus.bonusVacanze.advice")}</Body>
      <Label weight="Semibold" accessibilityRole="link" onPress={onOpenTos}>
        {I18n.t("bonus.tos.title")}
      </Label>
    </>
  );
};

interface BonusInformationProps {
  bonus: BonusAvailable;
  primaryCtaText: string;
  secondaryCtaText: string;
  onConfirm: () => void;
  onBack: () => void;
}

/**
 * `onBack` belongs to the secondary button only. The header's back arrow uses the navigator's own
 * `goBack`, so the two may lead to different places.
 */
export const BonusInformationComponent = ({
  bonus,
  primaryCtaText,
  secondaryCtaText,
  onConfirm,
  onBack
}: BonusInformationProps) => {
  // Of `urls` just the first entry is used, as the regulation link; a missing or empty list gives
  // undefined and so the plain footer. Subtitle and content are joined by a blank line, which
  // Markdown reads as a paragraph break: "A" and "B" become two paragraphs, not one line.
  const { title, subtitle, content, tos_url, urls } = bonus[getRemoteLocale()];
  const { goBack } = useNavigation();
  // `hideModal` closes the terms from within and is also the clean-up of the focus effect below,
  // run when the screen loses focus or unmounts. `useCallback` matters there: with a new callback
  // at each render, the clean-up would run each time and shut the terms while they are being read.
  const { showModal, hideModal } = useLightModal();
  const startSupportRequest = useStartSupportRequest({ faqCategories: ["bonus_information"] });
  // what lies over the whole app goes with the screen that opened it
  useFocusEffect(useCallback(() => hideModal, [hideModal]));
  // The hero picture and its spacer appear or vanish together, so a bonus without a picture leaves
  // no gap at the top. A missing or empty `tos_url` leaves out the whole footer, the regulation
  // link included.
  return (
    <ZelvoScrollView
      includeContentMargins={false}
      snapOffset={HERO_HEIGHT}
      headerConfig={{
        title,
        isTitleInContent: true,
        goBack,
        backAccessibilityLabel: I18n.t("global.buttons.back"),
        ...headerActions(startSupportRequest)
      }}
      actions={{
        type: "TwoButtons",
        primary: { label: primaryCtaText, onPress: onConfirm },
        secondary: { label: secondaryCtaText, onPress: onBack }
      }}
    >
      {!isStringNullyOrEmpty(bonus.hero_image) && (
        <>
          <Image
            accessibilityIgnoresInvertColors
            source={{ uri: bonus.hero_image }}
            resizeMode="stretch"
            style={styles.hero}
          />
          <VSpacer size={24} />
        </>
      )}
      <ContentWrapper>
        <PageTitle>{title}</PageTitle>
        <VSpacer size={16} />
        <PageText markdown={`${subtitle}\n\n${content}`} />
        <VSpacer size={40} />
        {tos_url && !isStringNullyOrEmpty(tos_url) && (
          <TosFooter
            tosUrl={tos_url}
            regulationLink={urls?.[0]?.url}
            ctaText={primaryCtaText}
            onOpenTos={() => showModal(<TosBonusComponent tos_url={tos_url} onClose={hideModal} />)}
          />
        )}
      </ContentWrapper>
    </ZelvoScrollView>
  );
};

/**
 * The fixed height with `resizeMode="stretch"` fills the box whatever the picture's own
 * proportions are.
 */
const styles = StyleSheet.create({
  hero: { width: "100%", height: HERO_HEIGHT }
});
