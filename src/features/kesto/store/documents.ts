/** The documents as the citizen sees them, and the fields chosen on them. */
import { createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { loadedBy, never } from "@/app/store/loaded";
import * as pot from "@/core/pot";
import { type DocumentSelection, TypeEnum } from "@/features/kesto/api/records";
import {
  kestoDocumentRead,
  kestoDocumentSignatureFields,
  kestoDownloadPreview,
  kestoUpdateDocumentSignaturesRequest
} from "./kestoActions";

export const documentPreviewReducer = loadedBy(kestoDownloadPreview, { isKept: never });

export const signatureFieldDrawingReducer = loadedBy(kestoDocumentSignatureFields, {
  // another text may stand at the same address
  emptiedBy: [kestoDownloadPreview.success]
});

interface Selection {
  readonly documents: ReadonlyArray<DocumentSelection>;
  /** of the texts that were read, by `document_id` of `kestoDocumentRead` */
  readonly digests: Readonly<Record<string, string>>;
}
const nothingChosen: Selection = { documents: [], digests: {} };

/** What can't be declined stays. */
const withoutTicks = ({ signature_fields, ...document }: DocumentSelection): DocumentSelection => ({
  ...document,
  signature_fields: signature_fields.filter(({ clause }) => clause.type === TypeEnum.REQUIRED)
});

export const documentSignaturesReducer = createReducer(nothingChosen, builder =>
  builder
    .addCase(kestoUpdateDocumentSignaturesRequest, ({ documents, digests }, { payload }) => {
      const isSame = ({ document_id }: DocumentSelection) => document_id === payload.document_id;
      return {
        documents: documents.some(isSame)
          ? documents.map(entry => (isSame(entry) ? payload : entry))
          : [...documents, payload],
        digests
      };
    })
    .addCase(kestoDocumentRead, ({ documents, digests }, { payload: { document_id, digest } }) => {
      const isReplaced = (digests[document_id] ?? digest) !== digest;
      return {
        documents: documents.map(entry =>
          isReplaced && entry.document_id === document_id ? withoutTicks(entry) : entry
        ),
        digests: { ...digests, [document_id]: digest }
      };
    })
);

export const kestoDownloadPreviewSelector = ({ features }: GlobalState) =>
  features.kesto.documentPreview;
/** empty without a file */
export const kestoDownloadPathSelector = (state: GlobalState) =>
  pot.toUndefined(kestoDownloadPreviewSelector(state))?.path ?? "";

export const kestoSignatureFieldDrawingSelector = ({ features }: GlobalState) =>
  features.kesto.signatureFieldDrawing;

export const kestoDocumentSignaturesSelector = ({ features }: GlobalState) =>
  features.kesto.documentSignatures.documents;
/** What is signed is compared with these. */
export const kestoReadDigestsSelector = ({ features }: GlobalState) =>
  features.kesto.documentSignatures.digests;
