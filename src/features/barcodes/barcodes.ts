/** What the app reads out of codes, whether they come from the camera or from a file. */

import {
  decodePosteDataMatrix,
  decodeTallixQrCode,
  type ScannedNotice
} from "@/core/codecs/paymentNotice";
import { isDeepEqual } from "@/core/equality";
import { escapeStringRegexp, ZELVO_UNIVERSAL_LINK_PREFIX } from "@/navigation/links/urls";

export const ZELVO_BARCODE_ALL_FORMATS = ["DATA_MATRIX", "QR_CODE"] as const;
export type ZelvoBarcodeFormat = (typeof ZELVO_BARCODE_ALL_FORMATS)[number];

interface NoticeBarcode extends ScannedNotice {
  readonly type: "TALLIX";
}
/** a discount at a merchant's, to be authorised */
interface DiscountBarcode {
  readonly type: "VAREK";
  readonly authUrl: string;
  readonly trxCode: string;
}
interface SignatureBarcode {
  readonly type: "KESTO";
  readonly signatureRequestId: string;
}

export type DecodedBarcode = DiscountBarcode | NoticeBarcode | SignatureBarcode;
export type ZelvoBarcodeType = DecodedBarcode["type"];
/** `format`: what was printed, whatever it says */
export type ZelvoBarcode = DecodedBarcode & { readonly format: ZelvoBarcodeFormat };
export type ZelvoBarcodeOf<Type extends ZelvoBarcodeType> = Extract<ZelvoBarcode, { type: Type }>;

export type BarcodeOrigin = "camera" | "file";

export type BarcodeFailure =
  | {
      readonly reason: "UNSUPPORTED_FORMAT" | "BARCODE_NOT_FOUND" | "INVALID_FILE" | "UNEXPECTED";
    }
  | {
      /** it was read, and means nothing here */
      readonly reason: "UNKNOWN_CONTENT";
      readonly format: ZelvoBarcodeFormat;
      readonly content: string;
    };

/** What a scan screen reads; all of it where nothing is given. */
export interface AcceptedBarcodes {
  readonly barcodeFormats?: ReadonlyArray<ZelvoBarcodeFormat>;
  readonly barcodeTypes?: ReadonlyArray<ZelvoBarcodeType>;
}

const linkPattern = (path: string) =>
  new RegExp(`^${escapeStringRegexp(ZELVO_UNIVERSAL_LINK_PREFIX + path)}([A-Za-z0-9]+)$`);
const varekLink = linkPattern("/varek/auth/");
const kestoLink = linkPattern("/kesto/main?signatureRequestId=");

const TRX_CODE_LENGTH = 8;

const decodeVarekBarcode = (text: string): DecodedBarcode | undefined => {
  const trxCode = varekLink.exec(text)?.[1];
  return trxCode?.length === TRX_CODE_LENGTH
    ? { type: "VAREK", authUrl: text, trxCode }
    : undefined;
};

const decodeTallixBarcode = (text: string): DecodedBarcode | undefined => {
  const notice = decodePosteDataMatrix(text) ?? decodeTallixQrCode(text);
  return notice && { type: "TALLIX", ...notice };
};

const decodeKestoBarcode = (text: string): DecodedBarcode | undefined => {
  const signatureRequestId = kestoLink.exec(text)?.[1];
  return signatureRequestId === undefined ? undefined : { type: "KESTO", signatureRequestId };
};

/** asked in this order */
export const ZelvoBarcodeDecoders: Readonly<
  Record<ZelvoBarcodeType, (text: string) => DecodedBarcode | undefined>
> = {
  VAREK: decodeVarekBarcode,
  TALLIX: decodeTallixBarcode,
  KESTO: decodeKestoBarcode
};
export const ZELVO_BARCODE_ALL_TYPES = Object.keys(
  ZelvoBarcodeDecoders
) as ReadonlyArray<ZelvoBarcodeType>;

type DecodingOptions = Pick<AcceptedBarcodes, "barcodeTypes">;

export const decodeZelvoBarcode = (
  text: string | undefined,
  { barcodeTypes = ZELVO_BARCODE_ALL_TYPES }: DecodingOptions = {}
): DecodedBarcode | undefined => {
  const content = text?.trim();
  if (!content) {
    return undefined;
  }
  for (const type of ZELVO_BARCODE_ALL_TYPES) {
    const decoded = barcodeTypes.includes(type) && ZelvoBarcodeDecoders[type](content);
    if (decoded) {
      return decoded;
    }
  }
  return undefined;
};

/** Those that mean something, in the order of the texts. */
export const decodeMultipleZelvoBarcodes = (
  texts: ReadonlyArray<string>,
  options?: DecodingOptions
): ReadonlyArray<DecodedBarcode> => texts.flatMap(text => decodeZelvoBarcode(text, options) ?? []);

export const getZelvoBarcodesByType = (barcodes: ReadonlyArray<ZelvoBarcode>) => {
  const byType: { [Type in ZelvoBarcodeType]?: ReadonlyArray<ZelvoBarcodeOf<Type>> } = {};
  for (const type of ZELVO_BARCODE_ALL_TYPES) {
    const found = barcodes.filter(barcode => barcode.type === type);
    if (found.length > 0) {
      Object.assign(byType, { [type]: found });
    }
  }
  return byType;
};

export const getUniqueBarcodes = (
  barcodes: ReadonlyArray<ZelvoBarcode>
): ReadonlyArray<ZelvoBarcode> =>
  barcodes.filter(
    (barcode, index) => barcodes.findIndex(other => isDeepEqual(other, barcode)) === index
  );
