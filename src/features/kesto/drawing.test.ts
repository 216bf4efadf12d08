import { decodePDFRawStream, PDFArray, PDFDocument, PDFRawStream } from "@cantoo/pdf-lib";
import { fieldsOf, type Template, writeDocument } from "@/../backends/kesto/documents";
import { toBase64 } from "@/core/base64";
import type { SignatureFieldAttrs } from "./api/records";
import { drawSignatureField } from "./drawing";

const clause = { type: "REQUIRED", title: "" } as const;
const template: Template = {
  from: "Comune",
  title: "Contract",
  pages: 3,
  text: () => [],
  formFields: [
    { clause, name: "plain", page: 1, x: 10, y: 20 },
    { clause, name: "split", isSplit: true, page: 3, x: 30, y: 40 }
  ],
  placedFields: [{ clause, page: 2, x: 50, y: 60 }]
};
const size = { width: 180, height: 45 };
const [plain, split, placed] = fieldsOf(template).map(({ attrs }) => attrs);

const numbersOf = (pattern: RegExp, text: string) => pattern.exec(text)?.slice(1).map(Number) ?? [];

/** The coloured areas, with their pages from 0. */
const highlightsOf = async (document: string) => {
  const pages = (await PDFDocument.load(document)).getPages();
  return pages.flatMap(({ node }, page) => {
    const contents = node.Contents();
    const streams = contents instanceof PDFArray ? contents.asArray() : [];
    return streams.flatMap(reference => {
      const stream = node.context.lookup(reference);
      const bytes = stream instanceof PDFRawStream && decodePDFRawStream(stream).decode();
      const text = bytes ? Buffer.from(bytes).toString("latin1") : "";
      const [x = 0, top = 0] = numbersOf(/1 0 0 1 (\S+) (\S+) cm/, text);
      const [width, height = 0] = numbersOf(/ 0 l\n(\S+) (\S+) l/, text);
      return text.includes("0 0.77 0.79 rg") ? [{ page, x, y: top - height, width, height }] : [];
    });
  });
};

const source = async () => `data:application/pdf;base64,${toBase64(await writeDocument(template))}`;

it.each<readonly [string, SignatureFieldAttrs | undefined, object]>([
  ["of the form", plain, { page: 0, x: 10, y: 20, ...size }],
  ["whose page names an object of its own", split, { page: 2, x: 30, y: 40, ...size }],
  ["with a place", placed, { page: 1, x: 50, y: 60, ...size }],
  [
    "whose corners are the other two",
    { page: 1, bottom_left: { x: 90, y: 80 }, top_right: { x: 50 } },
    { page: 1, x: 90, y: 80, width: 40, height: 80 }
  ]
])("highlights a field %s", async (_, attrs, area) => {
  const { drawnBase64, signaturePage } = await drawSignatureField(await source(), attrs!);
  expect(await highlightsOf(drawnBase64)).toEqual([area]);
  expect(area).toMatchObject({ page: signaturePage });
});

it("fails on a field that the document doesn't have", async () => {
  await expect(drawSignatureField(await source(), { unique_name: "other" })).rejects.toThrow();
});
