/*
 * Lets the citizen choose how services may contact them, saving the choice as soon as it is made
 * and not on confirming. A choice goes into a profile update, the store's new profile comes back
 * through the selectors, and an effect compares it with the previous one to decide on a toast. The
 * manual mode takes a detour through a bottom sheet before it is saved. Confirming then just moves
 * on with the mode already in the profile.
 */
import { useEffect, useEffectEvent, useRef } from "react";
import { getFlowType } from "@/analytics/properties";
import { type ServicesPreferencesMode, ServicesPreferencesModeEnum } from "@/api/backend/profile";
import { ROUTES } from "@/app/store/routes";
import * as pot from "@/core/pot";
import { Banner } from "@/design/Banner";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { ZelvoToast } from "@/design/toasts";
import {
  trackServiceConfiguration,
  trackServiceConfigurationScreen
} from "@/features/onboarding/analytics";
import {
  ServicesContactComponent,
  useManualConfigBottomSheet
} from "@/features/onboarding/components/ServicesContactComponent";
import { useStepBack } from "@/features/onboarding/hooks/useStepHeader";
import { servicesOptinCompleted } from "@/features/onboarding/store/onboardingActions";
import {
  isServicesPreferenceModeSet,
  profileSelector,
  profileServicePreferencesModeSelector
} from "@/features/profile/store/profile";
import { profileUpsert } from "@/features/profile/store/profileActions";
import { I18n } from "@/i18n/engine";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useContentWithFF } from "@/ui/hooks/useContentWithFF";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";
import { ZelvoScrollViewWithLargeHeader } from "@/ui/largeHeaderScreens";

export const OnboardingServicesPreferenceScreen = () => {
  const { isFirstOnboarding } = useScreenParams(ROUTES.ONBOARDING_SERVICES_PREFERENCE);
  const flow = getFlowType(true, isFirstOnboarding);
  const navigation = useZelvoNavigation();
  const { dispatch, getState } = useZelvoStore();
  const profile = useZelvoSelector(profileSelector);
  const profileMode = useZelvoSelector(profileServicePreferencesModeSelector);
  // The last profile and mode seen by the effect. A ref keeps them across renders without causing
  // one.
  const earlier = useRef({ profile, profileMode });

  const update = (chosen: ServicesPreferencesMode) =>
    dispatch(profileUpsert.request({ service_preferences_settings: { mode: chosen } }));
  // The update is handed to the sheet as its callback, so picking the manual mode opens the sheet
  // and sends nothing by itself. Other modes are sent directly.
  const { present, manualConfigBottomSheet } = useManualConfigBottomSheet(() =>
    update(ServicesPreferencesModeEnum.MANUAL)
  );
  useOnFirstRender(() => trackServiceConfigurationScreen(flow));
  useStepBack();

  // As an effect event it reads the current mode without making it a dependency, so it runs when
  // the profile changes and not for the mode alone.
  const onProfileChange = useEffectEvent((changed: typeof profile) => {
    const before = earlier.current;
    // Replaced before the tests below, whatever their outcome, so the next change is compared with
    // this one and not with an older state.
    earlier.current = { profile: changed, profileMode };
    // An error toast appears on entering the error state, not while it lasts. Success needs an
    // update that was running, a value now present and a different mode: going from no mode to
    // AUTO shows the quick message, while saving AUTO over AUTO shows none.
    if (pot.isError(changed) && !pot.isError(before.profile)) {
      ZelvoToast.error(I18n.t("global.genericError"));
    } else if (
      pot.isUpdating(before.profile) &&
      pot.isSome(changed) &&
      profileMode !== before.profileMode
    ) {
      ZelvoToast.hideAll();
      ZelvoToast.success(
        profileMode === ServicesPreferencesModeEnum.MANUAL
          ? I18n.t("services.optIn.preferences.manualConfig.successAlert")
          : I18n.t("services.optIn.preferences.quickConfig.successAlert")
      );
    }
  });
  useEffect(() => onProfileChange(profile), [profile]);

  const onConfirm = () => {
    // The mode comes from the store, so what is tracked is the profile's mode and not a choice
    // still pending in the sheet. The check also rules out an unset mode for the tracking call.
    if (profileMode) {
      void trackServiceConfiguration(profileMode, flow, getState());
    }
    // A first onboarding goes on through the store action alone; otherwise this page itself opens
    // the completion page.
    if (isFirstOnboarding) {
      dispatch(servicesOptinCompleted());
    } else {
      navigation.navigate(ROUTES.ONBOARDING, {
        screen: ROUTES.ONBOARDING_SERVICES_PREFERENCE_COMPLETE
      });
    }
    // Keeps the toast of the last save from lingering over the next page.
    ZelvoToast.hideAll();
  };
  return (
    <LoadingSpinnerOverlay isLoading={pot.isLoadingOrUpdating(profile)}>
      <ZelvoScrollViewWithLargeHeader
        canGoback={false}
        title={{ label: I18n.t("services.optIn.preferences.title") }}
        description={I18n.t("services.optIn.preferences.body")}
        contextualHelp={emptyContextualHelp}
        headerActionsProp={{ showHelp: true }}
        actions={{
          type: "SingleButton",
          primary: {
            label: I18n.t("global.buttons.confirm"),
            disabled: !isServicesPreferenceModeSet(profileMode),
            onPress: onConfirm
          }
        }}
      >
        <ContentWrapper>
          <ServicesContactComponent
            mode={profileMode}
            onSelectMode={chosen =>
              chosen === ServicesPreferencesModeEnum.MANUAL ? present() : update(chosen)
            }
          />
          <VSpacer size={16} />
          <Banner
            size="small"
            color="neutral"
            pictogramName="settings"
            content={useContentWithFF("services.optIn.preferences.banner")}
          />
        </ContentWrapper>
      </ZelvoScrollViewWithLargeHeader>
      {manualConfigBottomSheet}
    </LoadingSpinnerOverlay>
  );
};
