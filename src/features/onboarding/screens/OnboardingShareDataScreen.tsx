import { getFlowType } from "@/analytics/properties";
import { setMixpanelEnabled } from "@/analytics/store/mixpanelActions";
import { Banner } from "@/design/Banner";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import {
  trackMixPanelTrackingInfo,
  trackMixpanelDeclined,
  trackMixpanelScreen,
  trackMixpanelSetEnabled
} from "@/features/onboarding/analytics";
import { useOnboardingAbortAlert } from "@/features/onboarding/components/abortAlert";
import {
  ShareDataComponent,
  useConfirmOptOutBottomSheet
} from "@/features/onboarding/components/ShareDataComponent";
import { useFlow, useIsFirstOnboarding } from "@/features/onboarding/hooks/useFlow";
import { useStepBack } from "@/features/onboarding/hooks/useStepHeader";
import { I18n } from "@/i18n/engine";
import { useZelvoStore } from "@/ui/hooks/store";
import { useContentWithFF } from "@/ui/hooks/useContentWithFF";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { ZelvoScrollViewWithLargeHeader } from "@/ui/largeHeaderScreens";

/** The client needs a moment to start before it can record that it may. */
const CLIENT_START_MS = 1000;

export const OnboardingShareDataScreen = () => {
  const { dispatch, getState } = useZelvoStore();
  const flow = useFlow();
  const isFirst = useIsFirstOnboarding();
  const { showAlert } = useOnboardingAbortAlert();
  useOnFirstRender(() => trackMixpanelScreen(flow));
  useStepBack(showAlert);
  const accept = () => {
    dispatch(setMixpanelEnabled(true));
    // also after this step is gone
    setTimeout(
      () => void trackMixpanelSetEnabled(true, getFlowType(false, isFirst), getState()),
      CLIENT_START_MS
    );
  };
  const decline = async () => {
    trackMixpanelDeclined(flow);
    await trackMixpanelSetEnabled(false, flow, getState()).catch(() => undefined);
    dispatch(setMixpanelEnabled(false));
  };
  const { present, bottomSheet } = useConfirmOptOutBottomSheet(() => void decline());
  const settingsPath = useContentWithFF("profile.main.privacy.shareData.screen.profileSettings");
  return (
    <>
      <ZelvoScrollViewWithLargeHeader
        title={{ label: I18n.t("profile.main.privacy.shareData.screen.title") }}
        description={I18n.t("profile.main.privacy.shareData.screen.description")}
        goBack={showAlert}
        actions={{
          type: "TwoButtons",
          primary: {
            label: I18n.t("profile.main.privacy.shareData.screen.cta.shareData"),
            onPress: accept
          },
          secondary: {
            label: I18n.t("profile.main.privacy.shareData.screen.cta.dontShare"),
            onPress: present
          }
        }}
      >
        <ShareDataComponent trackAction={info => trackMixPanelTrackingInfo(flow, info)} />
        <VSpacer size={32} />
        <ContentWrapper>
          <Banner
            size="small"
            color="neutral"
            pictogramName="settings"
            content={settingsPath}
            accessibilityLabel={settingsPath}
          />
        </ContentWrapper>
        <VSpacer size={16} />
      </ZelvoScrollViewWithLargeHeader>
      {bottomSheet}
    </>
  );
};
