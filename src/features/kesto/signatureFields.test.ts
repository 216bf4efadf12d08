import * as E from "fp-ts/Either";
import { DocumentDetailView, type SignatureField } from "./api/records";
import { getSectionListData, orderSignatureFields, selectionOf } from "./signatureFields";

const field = (type: SignatureField["clause"]["type"], unique_name: string): SignatureField => ({
  clause: { type, title: "" },
  attrs: { unique_name }
});
/** as an answer brings it: the same fields are other objects each time */
const documentWith = (...signature_fields: ReadonlyArray<SignatureField>) => {
  const document = DocumentDetailView.decode({
    id: "A",
    url: "",
    created_at: "2026-12-01T10:00:00Z",
    updated_at: "2026-12-01T10:00:00Z",
    metadata: { title: "", signature_fields: JSON.parse(JSON.stringify(signature_fields)) }
  });
  if (E.isLeft(document)) {
    throw new Error("The document is refused");
  }
  return document.right;
};

const [required, later, unfair, optional] = [
  field("REQUIRED", "1"),
  field("REQUIRED", "2"),
  field("UNFAIR", "3"),
  field("OPTIONAL", "4")
] as const;

it("shows what the citizen must decide on first", () => {
  expect(getSectionListData(orderSignatureFields([optional, required, unfair, later]))).toEqual([
    { title: "UNFAIR", data: [unfair] },
    { title: "REQUIRED", data: [required, later] },
    { title: "OPTIONAL", data: [optional] }
  ]);
});

it.each<
  readonly [string, ReadonlyArray<SignatureField> | undefined, ReadonlyArray<SignatureField>]
>([
  ["only what can't be declined, at first", undefined, [required]],
  [
    "and keeps the ticks in their order",
    [optional, required, unfair],
    [optional, required, unfair]
  ],
  ["but not on a field that is gone", [required, later], [required]]
])("chooses %s", (_, signature_fields, expected) => {
  const before = signature_fields ? [{ document_id: "A", signature_fields }] : [];
  expect(selectionOf(documentWith(required, unfair, optional), before)).toEqual({
    document_id: "A",
    signature_fields: expected
  });
});
