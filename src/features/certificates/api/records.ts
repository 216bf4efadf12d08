/** The certificate that belongs to an authorisation code, as the backend tells of it. */
import * as t from "io-ts";
import { UTCISODateFromString } from "@/core/codecs/dates";
import { record, union } from "@/core/codecs/records";

export const HeaderInfo = record("HeaderInfo", {
  title: t.string,
  subtitle: t.string,
  logo_id: t.string
});
export type HeaderInfo = t.TypeOf<typeof HeaderInfo>;

export const QRCode = record("QRCode", {
  mime_type: t.literal("image/png"),
  /** Base64 */
  content: t.string
});

export const ValidCertificate = record(
  "ValidCertificate",
  { status: t.literal("valid"), header_info: HeaderInfo, qr_code: QRCode },
  { uvci: t.string, info: t.string, detail: t.string }
);

export const RevokedCertificate = record(
  "RevokedCertificate",
  { status: t.literal("revoked"), header_info: HeaderInfo },
  { uvci: t.string, info: t.string, revoked_on: UTCISODateFromString }
);

export const ExpiredCertificate = record(
  "ExpiredCertificate",
  { status: t.literal("expired"), header_info: HeaderInfo, info: t.string },
  { uvci: t.string }
);

export const Certificate = union(
  "Certificate",
  ValidCertificate,
  RevokedCertificate,
  ExpiredCertificate
);
export type Certificate = t.TypeOf<typeof Certificate>;
