import { Pictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { BaseEuCovidCertificateLayout } from "@/features/certificates/components/BaseEuCovidCertificateLayout";
import { I18n } from "@/i18n/engine";
import { InfoScreenComponent } from "@/ui/classic/InfoScreenComponent";

export const EuCovidCertTemporarilyNotAvailableKoScreen = () => (
  <BaseEuCovidCertificateLayout
    content={
      <>
        <VSpacer size={40} />
        <VSpacer size={40} />
        <InfoScreenComponent
          image={<Pictogram name="timing" size={104} aria-hidden />}
          title={I18n.t("features.euCovidCertificate.ko.temporarilyNotAvailable.title")}
          body={I18n.t("features.euCovidCertificate.ko.temporarilyNotAvailable.subtitle")}
        />
      </>
    }
  />
);
