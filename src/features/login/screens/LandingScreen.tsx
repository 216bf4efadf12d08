/** The first screen: what the app is for, and the ways in. */
import { useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { isSectionVisibleSelector } from "@/app/status/store/sections";
import { ROUTES } from "@/app/store/routes";
import { Banner } from "@/design/Banner";
import { ButtonLink, ButtonSolid } from "@/design/Button";
import { ZelvoVisualCostants } from "@/design/constants";
import { useLowerEdge } from "@/design/footerMeasurements";
import { useReadFrom } from "@/design/headers/parts";
import { ModuleNavigation } from "@/design/modules/ModuleNavigation";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { trackMethodInfo } from "@/features/login/analytics";
import {
  Carousel,
  type LandingCard,
  LandingCardComponent
} from "@/features/login/components/LandingCarousel";
import { useNavigateToLoginMethod } from "@/features/login/hooks/useNavigateToLoginMethod";
import { tosConfigSelector } from "@/features/profile/store/tos";
import { I18n } from "@/i18n/engine";
import { openWebUrl } from "@/navigation/links/openLink";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import type { PlainScreen } from "@/navigation/service/screens";
import { alert } from "@/platform/alert";
import { os } from "@/platform/os";
import { isSessionExpiredSelector } from "@/session/store/authentication";
import { resetAuthenticationState } from "@/session/store/authenticationActions";
import { isCieIDFFEnabledSelector, isCieLoginUatEnabledSelector } from "@/session/store/cie";
import { isFastLoginEnabledSelector } from "@/session/store/fastLogin";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { SectionStatusComponent } from "@/ui/SectionStatus";
import { useZelvoBottomSheetModal } from "@/ui/sheets/bottomSheet";

const carouselCards = (): ReadonlyArray<LandingCard> => {
  const card = (
    id: number,
    pictogramName: LandingCard["pictogramName"],
    title: string,
    content: string
  ): LandingCard => ({
    id,
    pictogramName,
    title,
    content,
    accessibilityLabel: `${title}. ${content}`
  });
  const welcome = card(
    0,
    "hello",
    I18n.t("authentication.landing.card5-title"),
    I18n.t("authentication.landing.card5-content")
  );
  return [
    {
      ...welcome,
      accessibilityLabel: [
        I18n.t("authentication.landing.accessibility.carousel.label"),
        welcome.title,
        I18n.t("authentication.landing.card5-content-accessibility")
      ].join(". "),
      accessibilityHint: I18n.t("authentication.landing.accessibility.carousel.hint")
    },
    card(
      1,
      "star",
      I18n.t("authentication.landing.card1-title"),
      I18n.t("authentication.landing.card1-content")
    ),
    card(
      2,
      "cardFavourite",
      I18n.t("authentication.landing.card2-title"),
      I18n.t("authentication.landing.card2-content")
    ),
    card(
      3,
      "doc",
      I18n.t("authentication.landing.card3-title"),
      I18n.t("authentication.landing.card3-content")
    )
  ];
};

const expiredCard = (isFastLogin: boolean): LandingCard => {
  const title = I18n.t("authentication.landing.session_expired.title");
  const content = I18n.t("authentication.landing.session_expired.body", {
    days: isFastLogin ? "365" : "30"
  });
  return {
    id: 0,
    pictogramName: "time",
    title,
    content,
    accessibilityLabel: `${title} ${content}`
  };
};

const useCieSheet = (
  toCard: () => void,
  toCieId: (spidLevel: string) => void,
  toHelp: () => void
) =>
  useZelvoBottomSheetModal({
    title: I18n.t("authentication.landing.cie_bottom_sheet.title"),
    snapPoint: [400],
    component: (
      <>
        <ModuleNavigation
          icon="fiscalCodeIndividual"
          title={I18n.t("authentication.landing.cie_bottom_sheet.module_cie_pin.title")}
          subtitle={I18n.t("authentication.landing.cie_bottom_sheet.module_cie_pin.subtitle")}
          onPress={toCard}
        />
        <VSpacer size={8} />
        <ModuleNavigation
          icon="device"
          title={I18n.t("authentication.landing.cie_bottom_sheet.module_cie_id.title")}
          subtitle={I18n.t("authentication.landing.cie_bottom_sheet.module_cie_id.subtitle")}
          onPress={() => toCieId("SpidL2")}
        />
        <VSpacer size={24} />
        <Banner
          size="small"
          color="turquoise"
          pictogramName="help"
          title={I18n.t("authentication.landing.cie_bottom_sheet.help_banner.title")}
          action={I18n.t("authentication.landing.cie_bottom_sheet.help_banner.action")}
          onPress={toHelp}
        />
        <VSpacer size={24} />
      </>
    )
  });

export const LandingScreen = () => {
  const navigation = useZelvoNavigation();
  const { dispatch, getState } = useZelvoStore();
  const lowerEdge = useLowerEdge();
  const {
    isCieSupported,
    navigateToCieIdLoginScreen,
    navigateToCiePinInsertion,
    navigateToIdpSelection
  } = useNavigateToLoginMethod();
  const hasCieId = useZelvoSelector(isCieIDFFEnabledSelector);
  const isCieUat = useZelvoSelector(isCieLoginUatEnabledSelector);
  const isFastLogin = useZelvoSelector(isFastLoginEnabledSelector);
  const hasAlert = useZelvoSelector(state => isSectionVisibleSelector(state, "login"));
  const { tos_url } = useZelvoSelector(tosConfigSelector);
  // what the screen found when it opened: the state forgets it at once
  const [hasSessionExpired] = useState(() => isSessionExpiredSelector(getState()));
  const topCard = useRef<View>(null);
  const open = (screen: PlainScreen) => navigation.navigate(ROUTES.AUTHENTICATION, { screen });

  const { bottomSheet, present } = useCieSheet(
    navigateToCiePinInsertion,
    navigateToCieIdLoginScreen,
    () => open(ROUTES.AUTHENTICATION_CIE_ID_WIZARD)
  );
  useEffect(() => {
    if (hasSessionExpired) {
      dispatch(resetAuthenticationState());
    }
  }, [hasSessionExpired, dispatch]);
  useOnFirstRender(
    () =>
      alert.show(
        "",
        I18n.t("tablet.message"),
        [{ text: I18n.t("global.buttons.continue"), style: "cancel" }],
        { cancelable: true }
      ),
    () => os.isTablet
  );
  useReadFrom(topCard, true);
  useHeaderSecondLevel({
    title: "",
    canGoBack: false,
    supportRequest: true,
    faqCategories: ["landing_SPID", "landing_CIE"],
    contextualHelpMarkdown: {
      title: "authentication.landing.contextualHelpTitle",
      body: "authentication.landing.contextualHelpContent"
    }
  });

  const onCiePress = () => {
    if (!hasCieId) {
      return isCieSupported ? navigateToCiePinInsertion() : open(ROUTES.CIE_NOT_SUPPORTED);
    }
    return isCieSupported ? present() : navigateToCieIdLoginScreen("SpidL2");
  };
  const cieButton = (
    <ButtonSolid
      key="cie"
      fullWidth
      icon="cie"
      color={isCieUat ? "danger" : "primary"}
      label={I18n.t("authentication.landing.loginCie")}
      onPress={onCiePress}
      testID="landing-button-login-cie"
    />
  );
  const spidButton = (
    <ButtonSolid
      key="spid"
      fullWidth
      icon="spid"
      label={I18n.t("authentication.landing.loginSpid")}
      onPress={navigateToIdpSelection}
      testID="landing-button-login-spid"
    />
  );
  const [first, second] =
    hasCieId || isCieSupported ? [cieButton, spidButton] : [spidButton, cieButton];
  return (
    <View style={styles.screen}>
      {hasSessionExpired ? (
        <View style={styles.expired}>
          <LandingCardComponent {...expiredCard(isFastLogin)} ref={topCard} />
        </View>
      ) : (
        <Carousel
          ref={topCard}
          carouselCards={carouselCards()}
          dotEasterEggCallback={() => isCieSupported && open(ROUTES.CIE_LOGIN_CONFIG_SCREEN)}
        />
      )}
      <SectionStatusComponent sectionKey="login" />
      {hasAlert && <VSpacer size={16} />}
      <ContentWrapper>
        {first}
        <VSpacer size={8} />
        {second}
        <VSpacer size={16} />
        <View style={styles.link}>
          <ButtonLink
            label={I18n.t("authentication.landing.privacyLink")}
            onPress={() => {
              trackMethodInfo();
              openWebUrl(tos_url);
            }}
          />
        </View>
        <View style={{ height: lowerEdge > 0 ? Math.max(32, lowerEdge) : 16 }} />
      </ContentWrapper>
      {bottomSheet}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: {
    flex: 1,
    paddingTop: ZelvoVisualCostants.appMarginDefault / 2
  },
  expired: { flex: 1, justifyContent: "center" },
  link: { alignSelf: "center" }
});
