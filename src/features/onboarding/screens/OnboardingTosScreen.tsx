import { useEffect, useState } from "react";
import { View } from "react-native";
import * as pot from "@/core/pot";
import { Alert } from "@/design/Alert";
import { ZelvoStyles } from "@/design/constants";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { ZelvoToast } from "@/design/toasts";
import {
  trackTosAccepted,
  trackTosScreen,
  trackTosUserExit
} from "@/features/onboarding/analytics";
import { TosWebviewComponent } from "@/features/onboarding/components/TosWebview";
import { useFlow, useIsFirstOnboarding } from "@/features/onboarding/hooks/useFlow";
import { useStepHeader } from "@/features/onboarding/hooks/useStepHeader";
import { abortOnboarding, tosAccepted } from "@/features/onboarding/store/onboardingActions";
import { profileSelector, tosVersionSelector } from "@/features/profile/store/profile";
import { tosConfigSelector } from "@/features/profile/store/tos";
import { I18n } from "@/i18n/engine";
import { alert } from "@/platform/alert";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";
import { PageTitle } from "@/ui/PageTitle";

export const OnboardingTosScreen = () => {
  const { dispatch, getState } = useZelvoStore();
  const flow = useFlow();
  const isFirst = useIsFirstOnboarding();
  const profile = useZelvoSelector(profileSelector);
  const accepted = useZelvoSelector(tosVersionSelector);
  const { tos_url, tos_version } = useZelvoSelector(tosConfigSelector);
  const [isPageLoading, setIsPageLoading] = useState(true);
  const hasProfileFailed = pot.isError(profile);
  const isUpdated = !isFirst && accepted !== undefined && accepted < tos_version;

  useOnFirstRender(() => trackTosScreen(flow));
  useEffect(() => {
    if (hasProfileFailed) {
      ZelvoToast.error(I18n.t("global.genericError"));
    }
  }, [hasProfileFailed]);
  useStepHeader({
    faqCategories: ["privacy"],
    contextualHelpMarkdown: {
      title: "profile.main.privacy.privacyPolicy.contextualHelpTitlePolicy",
      body: "profile.main.privacy.privacyPolicy.contextualHelpContentPolicy"
    },
    back: () =>
      alert.show(I18n.t("onboarding.exitAlert.title"), I18n.t("onboarding.exitAlert.description"), [
        { text: I18n.t("global.buttons.cancel"), style: "cancel" },
        {
          text: I18n.t("global.buttons.exit"),
          onPress: () => {
            trackTosUserExit(flow);
            dispatch(abortOnboarding());
          }
        }
      ])
  });
  const onAccept = () => {
    dispatch(tosAccepted(tos_version));
    void trackTosAccepted(tos_version, flow, getState());
  };
  return (
    <LoadingSpinnerOverlay isLoading={isPageLoading || pot.isUpdating(profile)}>
      <View style={ZelvoStyles.flex}>
        <ContentWrapper>
          <PageTitle>{I18n.t("profile.main.privacy.privacyPolicy.title")}</PageTitle>
          <VSpacer size={16} />
          {accepted !== tos_version && (
            <>
              <Alert
                variant="info"
                content={
                  isUpdated
                    ? I18n.t("profile.main.privacy.privacyPolicy.updated")
                    : I18n.t("profile.main.privacy.privacyPolicy.infobox")
                }
              />
              <VSpacer size={16} />
            </>
          )}
        </ContentWrapper>
        <TosWebviewComponent
          webViewSource={tos_url}
          handleLoadEnd={() => setIsPageLoading(false)}
          handleReload={() => setIsPageLoading(true)}
          shouldRenderFooter={!isPageLoading}
          onAcceptTos={onAccept}
          flow={flow}
        />
      </View>
    </LoadingSpinnerOverlay>
  );
};
