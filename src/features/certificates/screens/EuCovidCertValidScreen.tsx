import { VSpacer } from "@/design/Spacers";
import { trackSaveQrCode } from "@/features/certificates/analytics";
import { BaseEuCovidCertificateLayout } from "@/features/certificates/components/BaseEuCovidCertificateLayout";
import { useEUCovidContext } from "@/features/certificates/components/EUCovidContext";
import { EuCovidCertHeader } from "@/features/certificates/components/EuCovidCertHeader";
import { EuCovidCertValidComponent } from "@/features/certificates/components/EuCovidCertValidComponent";
import { Paper } from "@/features/certificates/components/Paper";
import { useGalleryPicture } from "@/features/certificates/components/useGalleryPicture";
import { ValidCertificateFooter } from "@/features/certificates/components/ValidCertificateFooter";
import type {
  EUCovidCertificateHeaderData,
  ValidCertificate
} from "@/features/certificates/store/euCovidCertActions";

export const EuCovidCertValidScreen = ({
  validCertificate,
  headerData
}: {
  validCertificate: ValidCertificate;
  headerData: EUCovidCertificateHeaderData;
}) => {
  const messageId = useEUCovidContext()?.messageId;
  const { view, isTaking, take, onLogoEnd, onTextShownChange, flash } = useGalleryPicture();
  return (
    <BaseEuCovidCertificateLayout
      testID="EuCovidCertValidScreen"
      header={<EuCovidCertHeader headerData={headerData} />}
      content={
        <Paper ref={view}>
          {isTaking && (
            <>
              <VSpacer size={24} />
              <EuCovidCertHeader headerData={headerData} onLogoEnd={onLogoEnd} />
              <VSpacer size={24} />
            </>
          )}
          <EuCovidCertValidComponent
            validCertificate={validCertificate}
            messageId={messageId}
            onTextShownChange={onTextShownChange}
          />
          {isTaking && <VSpacer size={24} />}
        </Paper>
      }
      footer={
        <>
          <ValidCertificateFooter
            validCertificate={validCertificate}
            onSave={() => {
              trackSaveQrCode();
              take();
            }}
          />
          {flash}
        </>
      }
    />
  );
};
