import { asyncAction } from "@/core/actions";
import type { NetworkError } from "@/core/errors";

export interface EUCovidCertificateHeaderData {
  readonly title: string;
  readonly subTitle: string;
  readonly logoUrl: string;
}

interface CertificateBase {
  readonly id?: string;
  readonly headerData: EUCovidCertificateHeaderData;
}
export interface ValidCertificate extends CertificateBase {
  readonly kind: "valid";
  /** `content`: Base64 */
  readonly qrCode: { readonly mimeType: "image/png"; readonly content: string };
  readonly markdownInfo?: string;
  readonly markdownDetails?: string;
}
interface RevokedCertificate extends CertificateBase {
  readonly kind: "revoked";
  readonly revokedOn?: Date;
  readonly markdownInfo?: string;
}
interface ExpiredCertificate extends CertificateBase {
  readonly kind: "expired";
  readonly markdownInfo: string;
}
export type EUCovidCertificate = ValidCertificate | RevokedCertificate | ExpiredCertificate;

/** Refusals are answers too. */
export type EUCovidCertificateResponse = { readonly authCode: string } & (
  | { readonly kind: "success"; readonly value: EUCovidCertificate }
  | {
      readonly kind: "notFound" | "notOperational" | "temporarilyNotAvailable" | "wrongFormat";
    }
);
export type EUCovidCertificateFailure = NetworkError & { readonly authCode: string };

/** The request carries the certificate's authorisation code. */
export const euCovidCertificateGet = asyncAction("EUCOVIDCERT")<
  string,
  EUCovidCertificateResponse,
  EUCovidCertificateFailure
>();
