import { emptyTracking, eventOf, type Tracker, trackerOf } from "@/analytics/actionEvents";
import { mixpanelTrack } from "@/analytics/client";
import { euCovidCertificateEnabled } from "@/app/config";
import { getNetworkErrorMessage } from "@/core/errors";
import { type EUCovidCertificateResponse, euCovidCertificateGet } from "./store/euCovidCertActions";

const trackEuCovidCertificateGetSuccessResponse = (response: EUCovidCertificateResponse) => {
  const certificate = response.kind === "success" ? response.value : undefined;
  const valid = certificate?.kind === "valid" ? certificate : undefined;
  return {
    containsInfo: Boolean(certificate?.markdownInfo),
    containsDetails: Boolean(valid?.markdownDetails),
    qrCodeLength: valid?.qrCode.content.length
  };
};

export const trackEuCovidCertificateActions: Tracker = euCovidCertificateEnabled
  ? trackerOf([
      eventOf(euCovidCertificateGet.request),
      eventOf(euCovidCertificateGet.success, trackEuCovidCertificateGetSuccessResponse),
      eventOf(euCovidCertificateGet.failure, failure => ({
        reason: getNetworkErrorMessage(failure)
      }))
    ])
  : emptyTracking;

export const trackSaveQrCode = () => mixpanelTrack("EUCOVIDCERT_SAVE_QRCODE");
export const trackSaveMarkdownDetails = () => mixpanelTrack("EUCOVIDCERT_SAVE_MARKDOWN_DETAILS");
export const trackQrCodeImageNotValid = (messageId: string | undefined) =>
  mixpanelTrack("EUCOVIDCERT_QRCODE_IMAGE_NOT_VALID", { messageId });
/** A screen was opened without the certificate that it is about. */
export const trackUnexpectedError = () => mixpanelTrack("EUCOVIDCERT_UNEXPECTED_ERROR");
