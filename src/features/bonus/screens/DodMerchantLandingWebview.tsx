/** The page on which a shop redeems its discount. */
import { SafeAreaView } from "react-native-safe-area-context";
import { ZelvoStyles } from "@/design/constants";
import { WebviewComponent } from "@/features/bonus/components/merchants/WebviewComponent";
import { DOD_ROUTES } from "@/features/bonus/store/routes";
import { I18n } from "@/i18n/engine";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";

export const DodMerchantLandingWebview = () => {
  const { landingPageUrl, landingPageReferrer } = useScreenParams(
    DOD_ROUTES.DETAILS.MERCHANTS.LANDING_WEBVIEW
  );
  const { goBack } = useZelvoNavigation();
  return (
    <BaseScreenComponent
      customRightIcon={{
        iconName: "closeLarge",
        accessibilityLabel: I18n.t("global.buttons.close"),
        onPress: goBack
      }}
    >
      <SafeAreaView edges={["bottom"]} style={ZelvoStyles.flex}>
        <WebviewComponent
          onLeft={goBack}
          source={{
            uri: landingPageUrl,
            headers: landingPageReferrer
              ? { referer: landingPageReferrer, "X-Tallix-DOD-Referer": landingPageReferrer }
              : undefined
          }}
        />
      </SafeAreaView>
    </BaseScreenComponent>
  );
};
