import { SupportKoScreen } from "@/features/certificates/components/SupportKoScreen";
import { I18n } from "@/i18n/engine";

export const EuCovidCertNotFoundKoScreen = () => (
  <SupportKoScreen
    pictogram="searchLens"
    title={I18n.t("features.euCovidCertificate.ko.notFound.title")}
    subtitle={I18n.t("features.euCovidCertificate.ko.notFound.subtitle")}
    cta={I18n.t("features.euCovidCertificate.ko.notFound.cta")}
  />
);
