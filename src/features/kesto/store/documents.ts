/** The documents as the citizen sees them, and the fields chosen on them. */
import { createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { loadedBy, never } from "@/app/store/loaded";
import * as pot from "@/core/pot";
import type { DocumentSelection } from "@/features/kesto/api/records";
import {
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
}
const nothingChosen: Selection = { documents: [] };

export const documentSignaturesReducer = createReducer(nothingChosen, builder =>
  builder.addCase(kestoUpdateDocumentSignaturesRequest, ({ documents }, { payload }) => {
    const isSame = ({ document_id }: DocumentSelection) => document_id === payload.document_id;
    return {
      documents: documents.some(isSame)
        ? documents.map(entry => (isSame(entry) ? payload : entry))
        : [...documents, payload]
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
