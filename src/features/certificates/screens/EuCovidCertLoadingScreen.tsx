import { View } from "react-native";
import { ZelvoStyles } from "@/design/constants";
import { LoadingSpinner } from "@/design/LoadingSpinner";
import { VSpacer } from "@/design/Spacers";
import { H4 } from "@/design/Text";
import { BaseEuCovidCertificateLayout } from "@/features/certificates/components/BaseEuCovidCertificateLayout";
import { I18n } from "@/i18n/engine";
import { Body } from "@/ui/classic/Text";

export const EuCovidCertLoadingScreen = () => (
  <BaseEuCovidCertificateLayout
    testID="EuCovidCertLoadingScreen"
    content={
      <View style={ZelvoStyles.alignCenter}>
        <VSpacer size={40} />
        <VSpacer size={40} />
        <VSpacer size={40} />
        <VSpacer size={24} />
        <LoadingSpinner size={48} />
        <VSpacer size={24} />
        <H4 role="heading" style={{ textAlign: "center" }}>
          {I18n.t("features.euCovidCertificate.loading.title")}
        </H4>
        <VSpacer size={8} />
        <Body style={{ textAlign: "center" }}>
          {I18n.t("features.euCovidCertificate.loading.subtitle")}
        </Body>
      </View>
    }
  />
);
