/*
 * Shows the terms and privacy page in a web view, under a native title and behind a spinner. The
 * address comes from the configuration in the store, and the web view reports back through two
 * callbacks that move the single loading flag.
 */
import { useState } from "react";
import { View } from "react-native";
import { ZelvoStyles } from "@/design/constants";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { trackTosScreen } from "@/features/onboarding/analytics";
import { TosWebviewComponent } from "@/features/onboarding/components/TosWebview";
import { tosConfigSelector } from "@/features/profile/store/tos";
import { I18n } from "@/i18n/engine";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";
import { PageTitle } from "@/ui/PageTitle";

const flow = "preferenze";

export const TosScreen = () => {
  const { tos_url } = useZelvoSelector(tosConfigSelector);
  // Starts as `true`, so the spinner is there before the web view has reported anything. The end
  // of a load takes it away and a reload brings it back: `true`, `false`, then `true` again until
  // the next end.
  const [isPageLoading, setIsPageLoading] = useState(true);
  // Counts one visit per opening; reloading the page isn't tracked here.
  useOnFirstRender(() => trackTosScreen(flow));
  useHeaderSecondLevel({
    title: "",
    supportRequest: true,
    contextualHelpMarkdown: {
      title: "profile.main.privacy.privacyPolicy.contextualHelpTitlePolicy",
      body: "profile.main.privacy.privacyPolicy.contextualHelpContentPolicy"
    },
    faqCategories: ["privacy"]
  });
  return (
    <LoadingSpinnerOverlay isLoading={isPageLoading}>
      <View style={ZelvoStyles.flex}>
        <ContentWrapper>
          <PageTitle>{I18n.t("profile.main.privacy.privacyPolicy.title")}</PageTitle>
          <VSpacer size={16} />
        </ContentWrapper>
        <TosWebviewComponent
          webViewSource={tos_url}
          handleLoadEnd={() => setIsPageLoading(false)}
          handleReload={() => setIsPageLoading(true)}
          flow={flow}
        />
      </View>
    </LoadingSpinnerOverlay>
  );
};
