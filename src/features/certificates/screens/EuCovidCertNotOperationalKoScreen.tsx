import { Pictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { BaseEuCovidCertificateLayout } from "@/features/certificates/components/BaseEuCovidCertificateLayout";
import { EuCovidCertLearnMoreLink } from "@/features/certificates/components/EuCovidCertLearnMoreLink";
import { I18n } from "@/i18n/engine";
import { InfoScreenComponent } from "@/ui/classic/InfoScreenComponent";

export const EuCovidCertNotOperationalKoScreen = () => (
  <BaseEuCovidCertificateLayout
    content={
      <>
        <VSpacer size={40} />
        <VSpacer size={40} />
        <InfoScreenComponent
          image={<Pictogram name="charity" size={104} aria-hidden />}
          title={I18n.t("features.euCovidCertificate.ko.notOperational.title")}
          body={<EuCovidCertLearnMoreLink />}
        />
      </>
    }
  />
);
