import { View } from "react-native";
import { FooterWithButtons } from "@/design/BlockButtons";
import { ZelvoStyles } from "@/design/constants";
import { Pictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { Body, H4 } from "@/design/Text";
import { BaseEuCovidCertificateLayout } from "@/features/certificates/components/BaseEuCovidCertificateLayout";
import { useEUCovidContext } from "@/features/certificates/components/EUCovidContext";
import { euCovidCertificateGet } from "@/features/certificates/store/euCovidCertActions";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch } from "@/ui/hooks/store";

const EuCovidCertGenericErrorKoComponent = () => (
  <View style={ZelvoStyles.alignCenter}>
    <VSpacer size={40} />
    <VSpacer size={40} />
    <Pictogram name="umbrellaNew" />
    <VSpacer size={16} />
    <H4 role="heading" style={{ textAlign: "center" }}>
      {I18n.t("features.euCovidCertificate.ko.genericError.title")}
    </H4>
    <VSpacer size={8} />
    <Body style={{ textAlign: "center" }}>
      {I18n.t("features.euCovidCertificate.ko.genericError.subtitle")}
    </Body>
  </View>
);

export const EuCovidCertGenericErrorKoScreen = () => {
  const authCode = useEUCovidContext()?.authCode;
  const dispatch = useZelvoDispatch();
  const retry = I18n.t("global.buttons.retry");
  return (
    <BaseEuCovidCertificateLayout
      testID="EuCovidCertGenericErrorKoScreen"
      content={<EuCovidCertGenericErrorKoComponent />}
      footer={
        <FooterWithButtons
          type="SingleButton"
          primary={{
            type: "Solid",
            buttonProps: {
              label: retry,
              accessibilityLabel: retry,
              onPress: () => authCode && dispatch(euCovidCertificateGet.request(authCode))
            }
          }}
        />
      }
    />
  );
};
