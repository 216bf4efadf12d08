import { View } from "react-native";
import { ButtonLink } from "@/design/Button";
import { ZelvoStyles } from "@/design/constants";
import { I18n } from "@/i18n/engine";
import { openWebUrl } from "@/navigation/links/openLink";
import { euCovidCertificateUrl } from "@/ui/webPages";

export const EuCovidCertLearnMoreLink = () => (
  <View style={ZelvoStyles.selfCenter}>
    <ButtonLink
      label={I18n.t("features.euCovidCertificate.common.learnMore")}
      accessibilityHint={I18n.t("global.accessibility.linkHint")}
      onPress={() => openWebUrl(euCovidCertificateUrl)}
    />
  </View>
);
