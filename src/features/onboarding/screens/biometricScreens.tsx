/** Unlocking by fingerprint or face: offered, or how the phone would be prepared for it. */
import { ROUTES } from "@/app/store/routes";
import { Banner } from "@/design/Banner";
import { VSpacer } from "@/design/Spacers";
import { Body } from "@/design/Text";
import {
  trackBiometricActivationAccepted,
  trackBiometricActivationDeclined,
  trackBiometricActivationEducationalScreen,
  trackBiometricConfigurationEducationalScreen,
  trackPinEducationalScreen
} from "@/features/onboarding/analytics";
import { findBiometricScreen } from "@/features/onboarding/biometricScreen";
import { useOnboardingAbortAlert } from "@/features/onboarding/components/abortAlert";
import { useFlow } from "@/features/onboarding/hooks/useFlow";
import { useStepHeader } from "@/features/onboarding/hooks/useStepHeader";
import { preferenceFingerprintIsEnabledSaveSuccess } from "@/features/profile/store/persistedPreferencesActions";
import { isSettingsVisibleAndHideProfileSelector } from "@/features/profile/store/profileSettings";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { os } from "@/platform/os";
import { mayUserActivateBiometric } from "@/session/biometrics";
import { progressSelector } from "@/session/store/identification";
import { codeRequest } from "@/session/store/identificationActions";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useContentWithFF } from "@/ui/hooks/useContentWithFF";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { PageTitle } from "@/ui/PageTitle";
import { ZelvoScrollViewWithListItems } from "@/ui/screenLayouts";
import { ZelvoScrollView } from "@/ui/ZelvoScrollView";

const useBiometricHeader = () => {
  const hasSettings = useZelvoSelector(isSettingsVisibleAndHideProfileSelector);
  const { showAlert } = useOnboardingAbortAlert();
  useStepHeader({
    back: showAlert,
    faqCategories: ["onboarding_fingerprint"],
    contextualHelpMarkdown: {
      title: "onboarding.contextualHelpTitle",
      body: hasSettings
        ? "onboarding.contextualHelpContent"
        : "onboarding.legacyContextualHelpContent"
    }
  });
};

const useChoice = () => {
  const dispatch = useZelvoDispatch();
  return (isFingerprintEnabled: boolean) =>
    dispatch(preferenceFingerprintIsEnabledSaveSuccess({ isFingerprintEnabled }));
};

export const FingerprintScreen = () => {
  const flow = useFlow();
  const choose = useChoice();
  const dispatch = useZelvoDispatch();
  const navigation = useZelvoNavigation();
  const progress = useZelvoSelector(progressSelector);
  // a login asks for no code that the phone has kept since the last one
  const isCodeGiven = progress.kind === "identified" && !progress.isBiometric;
  useOnFirstRender(() => trackBiometricActivationEducationalScreen(flow));
  useBiometricHeader();
  const decline = () => {
    trackBiometricActivationDeclined(flow);
    choose(false);
  };
  const activate = () =>
    mayUserActivateBiometric().then(
      () => {
        trackBiometricActivationAccepted(flow);
        choose(true);
      },
      async (reason: unknown) => {
        // the phone may know nobody any more, since its settings can change meanwhile
        const screen = reason === "PERMISSION_DENIED" ? undefined : await findBiometricScreen();
        if (!screen) {
          decline();
        } else if (screen !== ROUTES.ONBOARDING_FINGERPRINT && navigation.isFocused()) {
          navigation.navigate(ROUTES.ONBOARDING, { screen });
        }
      }
    );
  return (
    <ZelvoScrollView
      actions={{
        type: "TwoButtons",
        primary: {
          label: I18n.t("global.buttons.activate2"),
          onPress: () =>
            isCodeGiven ? void activate() : dispatch(codeRequest(() => void activate()))
        },
        secondary: { label: I18n.t("global.buttons.notNow"), onPress: decline }
      }}
    >
      <PageTitle>{I18n.t("onboarding.biometric.available.title")}</PageTitle>
      <VSpacer size={8} />
      <Body>{I18n.t("onboarding.biometric.available.body.text")}</Body>
      <VSpacer size={24} />
      <Banner
        size="small"
        color="neutral"
        pictogramName="settings"
        content={useContentWithFF("onboarding.biometric.available.settings")}
      />
    </ZelvoScrollView>
  );
};

const useContinueWithout = () => {
  const choose = useChoice();
  return {
    type: "SingleButton" as const,
    primary: { label: I18n.t("global.buttons.continue"), onPress: () => choose(false) }
  };
};

export const MissingDeviceBiometricScreen = () => {
  const flow = useFlow();
  useOnFirstRender(() => trackBiometricConfigurationEducationalScreen(flow));
  useBiometricHeader();
  return (
    <ZelvoScrollViewWithListItems
      title={I18n.t("onboarding.biometric.available.title")}
      subtitle={`${I18n.t("onboarding.biometric.available.body.text")}\n\n${I18n.t("onboarding.biometric.available.body.notEnrolled.text")}`}
      listItemHeaderLabel={I18n.t("onboarding.biometric.available.body.notEnrolled.label")}
      renderItems={[
        {
          label: I18n.t("onboarding.biometric.available.body.notEnrolled.step1.label"),
          value: I18n.t("onboarding.biometric.available.body.notEnrolled.step1.value"),
          icon: "systemSettingsAndroid"
        },
        {
          label: I18n.t("onboarding.biometric.available.body.notEnrolled.step2.label"),
          value: I18n.t("onboarding.biometric.available.body.notEnrolled.step2.value"),
          icon: "systemBiometricRecognitionOS"
        },
        {
          label: I18n.t("onboarding.biometric.available.body.notEnrolled.step3.label"),
          value: useContentWithFF("onboarding.biometric.available.body.notEnrolled.step3.value"),
          icon: "systemToggleInstructions"
        }
      ]}
      actions={useContinueWithout()}
    />
  );
};

export const MissingDevicePinScreen = () => {
  const flow = useFlow();
  useOnFirstRender(() => trackPinEducationalScreen(flow));
  useBiometricHeader();
  return (
    <ZelvoScrollViewWithListItems
      title={I18n.t("onboarding.biometric.unavailable.title")}
      subtitle={I18n.t("onboarding.biometric.unavailable.subtitle")}
      listItemHeaderLabel={I18n.t("onboarding.biometric.unavailable.body.label")}
      renderItems={[
        {
          label: I18n.t("onboarding.biometric.unavailable.body.step1.label"),
          value: I18n.t("onboarding.biometric.unavailable.body.step1.value"),
          icon: "systemSettingsAndroid"
        },
        {
          label: I18n.t("onboarding.biometric.unavailable.body.step2.label"),
          value: I18n.t("onboarding.biometric.unavailable.body.step2.value"),
          icon: os.isIos ? "systemPasswordiOS" : "systemPasswordAndroid"
        }
      ]}
      actions={useContinueWithout()}
    />
  );
};
