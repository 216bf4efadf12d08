import { getFlowType } from "@/analytics/properties";
import { Banner } from "@/design/Banner";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { trackMixPanelTrackingInfo, trackMixpanelScreen } from "@/features/onboarding/analytics";
import { useOnboardingAbortAlert } from "@/features/onboarding/components/abortAlert";
import {
  ShareDataComponent,
  useConfirmOptOutBottomSheet
} from "@/features/onboarding/components/ShareDataComponent";
import { useDataSharing } from "@/features/onboarding/hooks/useDataSharing";
import { useFlow, useIsFirstOnboarding } from "@/features/onboarding/hooks/useFlow";
import { useStepBack } from "@/features/onboarding/hooks/useStepHeader";
import { I18n } from "@/i18n/engine";
import { useContentWithFF } from "@/ui/hooks/useContentWithFF";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { ZelvoScrollViewWithLargeHeader } from "@/ui/largeHeaderScreens";

export const OnboardingShareDataScreen = () => {
  const { share, stopSharing } = useDataSharing();
  const flow = useFlow();
  const isFirst = useIsFirstOnboarding();
  const { showAlert } = useOnboardingAbortAlert();
  useOnFirstRender(() => trackMixpanelScreen(flow));
  useStepBack(showAlert);
  const { present, bottomSheet } = useConfirmOptOutBottomSheet(() => void stopSharing(flow));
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
            onPress: () => share(getFlowType(false, isFirst))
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
