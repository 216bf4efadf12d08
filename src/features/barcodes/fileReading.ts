/** Reads the codes of a picture, or of all pages of a PDF document; both come as Base64. */
import * as E from "fp-ts/Either";
import { pictureReader } from "@/platform/pictureReader";
import type { PdfPictures, PictureCodes } from "@/platform/types";
import {
  type AcceptedBarcodes,
  type BarcodeFailure,
  decodeMultipleZelvoBarcodes,
  getUniqueBarcodes,
  ZELVO_BARCODE_ALL_FORMATS,
  type ZelvoBarcode
} from "./barcodes";

export type ReadBarcodes = E.Either<BarcodeFailure, ReadonlyArray<ZelvoBarcode>>;

const unexpected = (): BarcodeFailure => ({ reason: "UNEXPECTED" });
const attempt = <T>(work: Promise<T>): Promise<E.Either<BarcodeFailure, T>> =>
  work.then(E.right, () => E.left(unexpected()));

const formats = { QRCode: "QR_CODE", DataMatrix: "DATA_MATRIX" } as const;

const decode = (
  { type, texts }: PictureCodes,
  { barcodeFormats = ZELVO_BARCODE_ALL_FORMATS, barcodeTypes }: AcceptedBarcodes
): ReadBarcodes => {
  const format = formats[type];
  if (!barcodeFormats.includes(format)) {
    return E.left({ reason: "UNSUPPORTED_FORMAT" });
  }
  if (texts.length === 0) {
    return E.left({ reason: "BARCODE_NOT_FOUND" });
  }
  const unique = [...new Set(texts)];
  const decoded = decodeMultipleZelvoBarcodes(unique, { barcodeTypes });
  return decoded.length > 0
    ? E.right(decoded.map(barcode => ({ ...barcode, format })))
    : E.left({ reason: "UNKNOWN_CONTENT", format, content: unique.join() });
};

export const barcodeDetectionTask = (picture: string) =>
  attempt(pictureReader.detectCodes(picture));

export const imageDecodingTask = async (
  picture: string,
  accepted: AcceptedBarcodes
): Promise<ReadBarcodes> => {
  const codes = await barcodeDetectionTask(picture);
  return E.isLeft(codes) ? codes : decode(codes.right, accepted);
};

export const imageGenerationTask = (document: string) => attempt(pictureReader.openPdf(document));

/** Each picture is large: a long document's don't fit in the memory together. */
const PAGES_AT_ONCE = 3;

const decodePage = async (pages: PdfPictures, page: number, accepted: AcceptedBarcodes) => {
  const picture = await attempt(pages.picture(page));
  const barcodes = E.isLeft(picture) ? picture : await imageDecodingTask(picture.right, accepted);
  return E.isLeft(barcodes) ? [] : barcodes.right;
};

/** In the order of the pages; one that can't be read adds nothing. */
export const documentDecodingTask = async (
  document: string,
  accepted: AcceptedBarcodes,
  signal: AbortSignal
): Promise<ReadBarcodes> => {
  const opened = await imageGenerationTask(document);
  if (E.isLeft(opened)) {
    return opened;
  }
  const pages = opened.right;
  const barcodes: Array<ZelvoBarcode> = [];
  for (let first = 1; first <= pages.pageCount && !signal.aborted; first += PAGES_AT_ONCE) {
    const count = Math.min(PAGES_AT_ONCE, pages.pageCount - first + 1);
    const read = Array.from({ length: count }, (_, index) =>
      decodePage(pages, first + index, accepted)
    );
    barcodes.push(...(await Promise.all(read)).flat());
  }
  pages.close();
  return barcodes.length > 0
    ? E.right(getUniqueBarcodes(barcodes))
    : E.left({ reason: "BARCODE_NOT_FOUND" });
};
