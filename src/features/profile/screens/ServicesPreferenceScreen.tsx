/*
 * Lets the citizen choose how services may contact them and saves the choice in the profile. A
 * quick choice is sent at once, while the manual one first opens a bottom sheet and is sent when
 * that is confirmed; both then go through `choose`. The selected mode is read from the store, not
 * from the press, and the spinner covers the screen while the update runs.
 */
import { type ServicesPreferencesMode, ServicesPreferencesModeEnum } from "@/api/backend/profile";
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
import { useProfileUpdate } from "@/features/profile/hooks/useProfileUpdate";
import {
  profileServicePreferencesModeSelector,
  profileSource
} from "@/features/profile/store/profile";
import { I18n } from "@/i18n/engine";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { useSource } from "@/ui/hooks/useSource";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";
import { ZelvoScrollViewWithLargeHeader } from "@/ui/largeHeaderScreens";

const flow = "preferenze";

export const ServicesPreferenceScreen = () => {
  const { getState } = useZelvoStore();
  const mode = useZelvoSelector(profileServicePreferencesModeSelector);
  useSource(profileSource);
  const { update, isUpdating } = useProfileUpdate({
    // The message follows the settings passed to this callback, not the option pressed. `MANUAL`
    // gives the manual text; any other mode, or no settings at all, gives the quick one. Earlier
    // toasts go first, so an old error doesn't stand beside the success.
    onSuccess: ({ service_preferences_settings }) => {
      ZelvoToast.hideAll();
      ZelvoToast.success(
        service_preferences_settings?.mode === ServicesPreferencesModeEnum.MANUAL
          ? I18n.t("services.optIn.preferences.manualConfig.successAlert")
          : I18n.t("services.optIn.preferences.quickConfig.successAlert")
      );
    },
    onFailure: () => ZelvoToast.error(I18n.t("global.genericError"))
  });
  // Tracked before the update starts, so `getState` is called while the store doesn't yet hold the
  // result of this choice. The tracking isn't awaited and doesn't delay the update.
  const choose = (chosen: ServicesPreferencesMode) => {
    void trackServiceConfiguration(chosen, flow, getState());
    update({ service_preferences_settings: { mode: chosen } });
  };
  // Dismissing the sheet without confirming never reaches `choose`, so the mode stays as it was.
  const { present, manualConfigBottomSheet } = useManualConfigBottomSheet(() =>
    choose(ServicesPreferencesModeEnum.MANUAL)
  );
  useOnFirstRender(() => trackServiceConfigurationScreen(flow));
  return (
    <LoadingSpinnerOverlay isLoading={isUpdating}>
      <ZelvoScrollViewWithLargeHeader
        title={{ label: I18n.t("services.optIn.preferences.title") }}
        description={I18n.t("services.optIn.preferences.body")}
        contextualHelp={emptyContextualHelp}
        headerActionsProp={{ showHelp: true }}
      >
        <ContentWrapper>
          <ServicesContactComponent
            mode={mode}
            onSelectMode={chosen =>
              chosen === ServicesPreferencesModeEnum.MANUAL ? present() : choose(chosen)
            }
          />
        </ContentWrapper>
      </ZelvoScrollViewWithLargeHeader>
      {manualConfigBottomSheet}
    </LoadingSpinnerOverlay>
  );
};
