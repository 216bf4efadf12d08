import { useState } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { dorvanIpzsPrivacyUrl } from "@/app/config";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { trackOpenDorvanTosAccepted } from "@/features/dorvan/analytics";
import { DorvanPrivacyWebViewComponent } from "@/features/dorvan/components/DorvanPrivacyWebViewComponent";
import { useEidIssuance } from "@/features/dorvan/eidIssuance";
import { I18n } from "@/i18n/engine";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";
import { PageTitle } from "@/ui/PageTitle";

/** How the identity's issuer treats the citizen's data. */
export const DorvanIpzsPrivacyScreen = () => {
  const machine = useEidIssuance();
  const [isLoading, setIsLoading] = useState(true);
  useHeaderSecondLevel({ title: "", supportRequest: true });
  return (
    <LoadingSpinnerOverlay isLoading={isLoading}>
      {/* with large texts on a small phone, too little is left for the page */}
      <ScrollView contentContainerStyle={styles.content}>
        <ContentWrapper>
          <PageTitle>{I18n.t("features.dorvan.ipzsPrivacy.title")}</PageTitle>
          <VSpacer size={24} />
        </ContentWrapper>
        <DorvanPrivacyWebViewComponent
          source={dorvanIpzsPrivacyUrl}
          onLoadEnd={() => setIsLoading(false)}
          onError={() => {
            setIsLoading(false);
            machine.send({ type: "error", scope: "ipzs-privacy" });
          }}
          onAcceptTos={() => {
            trackOpenDorvanTosAccepted();
            machine.send({ type: "accept-ipzs-privacy" });
          }}
        />
      </ScrollView>
    </LoadingSpinnerOverlay>
  );
};

const styles = StyleSheet.create({
  content: { flexGrow: 1 }
});
