import { Pictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { BaseEuCovidCertificateLayout } from "@/features/certificates/components/BaseEuCovidCertificateLayout";
import { EuCovidCertHeader } from "@/features/certificates/components/EuCovidCertHeader";
import { EuCovidCertLearnMoreLink } from "@/features/certificates/components/EuCovidCertLearnMoreLink";
import { MarkdownHandleCustomLink } from "@/features/certificates/components/MarkdownHandleCustomLink";
import type { EUCovidCertificateHeaderData } from "@/features/certificates/store/euCovidCertActions";
import { I18n } from "@/i18n/engine";
import { InfoScreenComponent } from "@/ui/classic/InfoScreenComponent";

const EuCovidCertExpiredContentComponent = ({ expiredInfo }: { expiredInfo: string }) => (
  <>
    <VSpacer size={40} />
    <VSpacer size={40} />
    <InfoScreenComponent
      image={<Pictogram name="ended" size={120} />}
      title={I18n.t("features.euCovidCertificate.expired.title")}
      body={<EuCovidCertLearnMoreLink />}
    />
    <VSpacer size={16} />
    {expiredInfo !== "" && (
      <MarkdownHandleCustomLink extraBodyHeight={60}>{expiredInfo}</MarkdownHandleCustomLink>
    )}
  </>
);

export const EuCovidCertExpiredScreen = ({
  expiredInfo,
  headerData
}: {
  expiredInfo: string;
  headerData: EUCovidCertificateHeaderData;
}) => (
  <BaseEuCovidCertificateLayout
    testID="EuCovidCertExpiredScreen"
    header={<EuCovidCertHeader headerData={headerData} />}
    content={<EuCovidCertExpiredContentComponent expiredInfo={expiredInfo} />}
  />
);
