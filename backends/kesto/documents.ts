/** Writes the documents that citizens are asked to sign, with the fields of their forms. */
import { PDFDocument, type PDFPage, PDFString } from "@cantoo/pdf-lib";
import type { Clause, SignatureField } from "@/features/kesto/api/records";
import { type Block, pdfOfPages } from "../lib/pdf";

/** A place for a signature. */
interface Place {
  clause: Clause;
  /** from 1 */
  page: number;
  x: number;
  y: number;
}

/** A field of the document's own form; `placedFields` are those that the provider will put there. */
type FormField = Place & {
  name: string;
  /** the form and the page each have an object of their own for it */
  isSplit?: boolean;
};

export interface Template {
  /** who asks for the signature, or vouches for it */
  from: string;
  title: string;
  pages: number;
  text: (page: number) => ReadonlyArray<Block>;
  formFields?: ReadonlyArray<FormField>;
  placedFields?: ReadonlyArray<Place>;
  /** whose name stands in the fields of these clauses */
  signature?: { name: string; clauses: ReadonlyArray<Clause> };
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
  const { from, title, pages, text, formFields = [], placedFields = [], signature } = template;
  const on = <T extends Place>(page: number, places: ReadonlyArray<T>) =>
    places.filter(place => place.page === page);
  const document = await PDFDocument.load(
    pdfOfPages(
      Array.from({ length: pages }, (_, index) => ({
        from,
        title,
        content: text(index + 1),
        places: on(index + 1, [...formFields, ...placedFields]).map(({ x, y, clause }) => ({
          x,
          y,
          width: WIDTH,
          height: HEIGHT,
          purpose: clause.title,
          name: signature?.clauses.includes(clause) ? signature.name : undefined
        }))
      }))
    )
  );
  document.setTitle(title);
  for (const [index, page] of document.getPages().entries()) {
    for (const field of on(index + 1, formFields)) {
      addField(document, page, field);
    }
  }
  return new Uint8Array(await document.save());
};
