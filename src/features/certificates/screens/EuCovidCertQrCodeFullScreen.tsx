import { Image, ScrollView, useWindowDimensions, View } from "react-native";
import { FooterWithButtons } from "@/design/BlockButtons";
import { ZelvoStyles } from "@/design/constants";
import { withBase64Uri } from "@/design/imageSource";
import { VSpacer } from "@/design/Spacers";
import { euCovidCertificateQrCodeSelector } from "@/features/certificates/store/euCovidCert";
import { EUCOVIDCERT_ROUTES } from "@/features/certificates/store/routes";
import { I18n } from "@/i18n/engine";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { useMaxBrightness } from "@/ui/hooks/useMaxBrightness";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";

export const EuCovidCertQrCodeFullScreen = () => {
  const { authCode } = useScreenParams(EUCOVIDCERT_ROUTES.QRCODE);
  const qrCode = useZelvoSelector(state => euCovidCertificateQrCodeSelector(state, authCode));
  const { goBack } = useZelvoNavigation();
  const { width } = useWindowDimensions();
  useMaxBrightness();
  useHeaderSecondLevel({
    title: "",
    supportRequest: true,
    contextualHelp: emptyContextualHelp
  });
  return (
    <View style={ZelvoStyles.flex}>
      <ScrollView style={ZelvoStyles.flex}>
        <VSpacer size={40} />
        <VSpacer size={40} />
        {qrCode && (
          <Image
            source={{ uri: withBase64Uri(qrCode) }}
            accessible
            accessibilityRole="image"
            accessibilityLabel={I18n.t("features.euCovidCertificate.valid.accessibility.qrCode")}
            accessibilityIgnoresInvertColors
            style={{ width, height: width }}
            testID="fullScreenQRCode"
          />
        )}
      </ScrollView>
      <FooterWithButtons
        type="SingleButton"
        primary={{
          type: "Outline",
          buttonProps: { label: I18n.t("global.buttons.close"), onPress: goBack }
        }}
      />
    </View>
  );
};
