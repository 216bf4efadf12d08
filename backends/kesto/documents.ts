/** Writes the documents that citizens are asked to sign, with the fields of their forms. */
import { PDFDocument, type PDFPage, PDFString, rgb, StandardFonts } from "@cantoo/pdf-lib";
import type { Clause, SignatureField } from "@/features/kesto/api/records";

/** A place for a signature. */
interface Place {
  clause: Clause;
  /** from 1 */
  page: number;
  x: number;
  y: number;
}

/** What the document's own form has, or what the provider will put there. */
type FormField = Place & {
  name: string;
  /** the form and the page each have an object of their own for it */
  isSplit?: boolean;
};

export interface Template {
  title: string;
  pages: number;
  text: (page: number) => ReadonlyArray<string>;
  formFields?: ReadonlyArray<FormField>;
  placedFields?: ReadonlyArray<Place>;
}

const WIDTH = 180;
const HEIGHT = 45;

export const fieldsOf = ({
  formFields = [],
  placedFields = []
}: Template): ReadonlyArray<SignatureField> => [
  ...formFields.map(({ clause, name }) => ({ clause, attrs: { unique_name: name } })),
  ...placedFields.map(({ clause, page, x, y }) => ({
    clause,
    attrs: {
      page: page - 1,
      bottom_left: { x, y },
      top_right: { x: x + WIDTH, y: y + HEIGHT }
    }
  }))
];

const addField = (document: PDFDocument, page: PDFPage, { name, isSplit, x, y }: FormField) => {
  const { context } = document;
  const { acroForm } = document.getForm();
  const widget = {
    Type: "Annot",
    Subtype: "Widget",
    F: 4,
    Rect: [x, y, x + WIDTH, y + HEIGHT],
    P: page.ref
  };
  const field = { FT: "Sig", T: PDFString.of(name) };
  if (!isSplit) {
    const both = context.register(context.obj({ ...field, ...widget }));
    page.node.addAnnot(both);
    acroForm.addField(both);
    return;
  }
  const parent = context.nextRef();
  const child = context.register(context.obj({ ...widget, Parent: parent }));
  context.assign(parent, context.obj({ ...field, Kids: [child] }));
  page.node.addAnnot(child);
  acroForm.addField(parent);
};

export const writeDocument = async (template: Template): Promise<Uint8Array<ArrayBuffer>> => {
  const { title, pages, text, formFields = [], placedFields = [] } = template;
  const document = await PDFDocument.create();
  document.setTitle(title);
  const regular = await document.embedFont(StandardFonts.Helvetica);
  const bold = await document.embedFont(StandardFonts.HelveticaBold);
  for (let number = 1; number <= pages; number++) {
    const page = document.addPage([595, 842]);
    page.drawText(title, { x: 50, y: 770, size: 17, font: bold });
    page.drawText(`Pagina ${number} di ${pages}`, { x: 50, y: 745, size: 10, font: regular });
    page.drawText(text(number).join("\n"), {
      x: 50,
      y: 705,
      size: 14,
      lineHeight: 21,
      maxWidth: 495,
      font: regular
    });
    for (const { x, y, clause } of [...formFields, ...placedFields].filter(
      place => place.page === number
    )) {
      page.drawRectangle({
        x,
        y,
        width: WIDTH,
        height: HEIGHT,
        borderWidth: 0.75,
        borderColor: rgb(0.4, 0.4, 0.4)
      });
      page.drawText(clause.title, {
        x,
        y: y - 16,
        size: 11,
        font: regular,
        maxWidth: 545 - x,
        lineHeight: 14
      });
    }
    for (const field of formFields.filter(place => place.page === number)) {
      addField(document, page, field);
    }
  }
  return new Uint8Array(await document.save());
};
