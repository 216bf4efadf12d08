/** The fields on which a citizen signs, in the order and the groups in which they are shown. */
import { isDeepEqual } from "@/core/equality";
import { I18n } from "@/i18n/engine";
import {
  type Clause,
  type DocumentDetailView,
  type DocumentSelection,
  type SignatureField,
  TypeEnum
} from "./api/records";

type ClauseType = Clause["type"];
type Fields = ReadonlyArray<SignatureField>;

const sections = {
  UNFAIR: "features.kesto.signatureFields.unfair",
  REQUIRED: "features.kesto.signatureFields.required",
  OPTIONAL: "features.kesto.signatureFields.optional"
} as const satisfies Record<ClauseType, string>;
const order = Object.keys(sections);

export const getClauseLabel = (type: ClauseType): string => I18n.t(sections[type]);

export const clausesByType = (fields: Fields, types: ReadonlyArray<ClauseType>): Fields =>
  fields.filter(({ clause }) => types.includes(clause.type));
/** Those without which nobody can sign. */
export const getRequiredSignatureFields = (fields: Fields): Fields =>
  clausesByType(fields, [TypeEnum.REQUIRED, TypeEnum.UNFAIR]);
export const getOptionalSignatureFields = (fields: Fields): Fields =>
  clausesByType(fields, [TypeEnum.OPTIONAL]);

export const getAllTypes = (fields: Fields): ReadonlyArray<ClauseType> => [
  ...new Set(fields.map(({ clause }) => clause.type))
];

export const getSectionListData = (fields: Fields) =>
  getAllTypes(fields).map(title => ({ title, data: clausesByType(fields, [title]) }));

export const orderSignatureFields = (fields: Fields): Fields =>
  [...fields].sort((a, b) => order.indexOf(a.clause.type) - order.indexOf(b.clause.type));

export const getClausesCountByTypes = (
  selection: ReadonlyArray<DocumentSelection>,
  types: ReadonlyArray<ClauseType>
): number =>
  selection.flatMap(({ signature_fields }) => clausesByType(signature_fields, types)).length;

export const getSignatureFieldsLength = (document: DocumentDetailView | undefined): number =>
  document?.metadata.signature_fields.length ?? 0;

/** A request that is loaded again brings the same fields as other objects. */
export const includesField = (fields: Fields, field: SignatureField): boolean =>
  fields.some(other => isDeepEqual(other, field));

/** What is chosen on a document: always what can't be declined, and what the citizen has ticked before. */
export const selectionOf = (
  { id, metadata }: DocumentDetailView,
  before: ReadonlyArray<DocumentSelection>
): DocumentSelection => {
  const fields = metadata.signature_fields;
  const ticked = before.find(({ document_id }) => document_id === id)?.signature_fields ?? [];
  const kept = ticked.filter(field => includesField(fields, field));
  const missing = clausesByType(fields, [TypeEnum.REQUIRED]).filter(
    field => !includesField(kept, field)
  );
  return { document_id: id, signature_fields: [...kept, ...missing] };
};
