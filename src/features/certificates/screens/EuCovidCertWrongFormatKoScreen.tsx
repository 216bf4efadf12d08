import { SupportKoScreen } from "@/features/certificates/components/SupportKoScreen";
import { I18n } from "@/i18n/engine";

export const EuCovidCertWrongFormatKoScreen = () => (
  <SupportKoScreen
    pictogram="doc"
    title={I18n.t("features.euCovidCertificate.ko.wrongFormat.title")}
    subtitle={I18n.t("features.euCovidCertificate.ko.wrongFormat.subtitle")}
    cta={I18n.t("features.euCovidCertificate.ko.wrongFormat.cta")}
  />
);
