/** Shows on a document where a signature will stand. */
import type { PDFDocument, PDFPage } from "@cantoo/pdf-lib";
import { fromBase64, toBase64 } from "@/core/base64";
import { files } from "@/platform/files";
import { embeddedPdf } from "@/platform/pdfDocuments";
import {
  type ExistingFieldAttrs,
  hasUniqueName,
  type PlacedFieldAttrs,
  type SignatureFieldAttrs
} from "./api/records";
import { savePath } from "./files";

const asDataUri = (base64: string) => `data:application/pdf;base64,${base64}`;

/** Only when a field is first shown: the library is large. */
const loadLibrary = () => import("@cantoo/pdf-lib");

/** The document as it was shown. */
export const parsePdfAsBase64 = async (url: string): Promise<string> =>
  asDataUri(await files.readBase64(savePath(url)));

const load = async (document: string) => {
  const { PDFDocument } = await loadLibrary();
  // the password opens what is only protected against changes
  return PDFDocument.load(fromBase64(embeddedPdf(document) ?? ""), {
    password: "",
    updateMetadata: false
  });
};

export const savePdfDocumentoAsBase64 = async (document: PDFDocument): Promise<string> =>
  // the library's own Base64 takes seconds
  asDataUri(toBase64(await document.save()));

interface Area {
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
}

const highlight = async (page: PDFPage, area: Area) => {
  const { rgb } = await loadLibrary();
  page.drawRectangle({ ...area, color: rgb(0, 0.77, 0.79), opacity: 0.5, borderOpacity: 0.75 });
};

interface Drawn {
  readonly drawnBase64: string;
  /** from 0 */
  readonly signaturePage: number;
}

export const drawRectangleOverSignatureFieldById = async (
  source: string,
  { unique_name }: ExistingFieldAttrs
): Promise<Drawn> => {
  const document = await load(source);
  const [widget] = document.getForm().getSignature(unique_name).acroField.getWidgets();
  // the field itself, or an object of its own that the field names
  const reference = widget && document.context.getObjectRef(widget.dict);
  const pages = document.getPages();
  const signaturePage = pages.findIndex(
    ({ node }) => reference && node.Annots()?.asArray().includes(reference)
  );
  const page = pages[signaturePage];
  if (!widget || !page) {
    throw new Error("The signature field lies on no page");
  }
  await highlight(page, widget.getRectangle());
  return { drawnBase64: await savePdfDocumentoAsBase64(document), signaturePage };
};

export const drawRectangleOverSignatureFieldByCoordinates = async (
  source: string,
  { page, bottom_left, top_right }: PlacedFieldAttrs
): Promise<Drawn> => {
  const document = await load(source);
  const { x = 0, y = 0 } = bottom_left;
  await highlight(document.getPage(page), {
    x,
    y,
    width: Math.abs((top_right.x ?? 0) - x),
    height: Math.abs((top_right.y ?? 0) - y)
  });
  return { drawnBase64: await savePdfDocumentoAsBase64(document), signaturePage: page };
};

/** `source`: a data URI */
export const drawSignatureField = (source: string, attrs: SignatureFieldAttrs): Promise<Drawn> =>
  hasUniqueName(attrs)
    ? drawRectangleOverSignatureFieldById(source, attrs)
    : drawRectangleOverSignatureFieldByCoordinates(source, attrs);
