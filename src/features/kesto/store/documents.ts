/** The documents as the citizen sees them, and the fields chosen on them. */
import { createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import * as pot from "@/core/pot";
import type { DocumentSelection } from "@/features/kesto/api/records";
import {
  kestoClearStateRequest,
  kestoDocumentSignatureFields,
  kestoDownloadPreview,
  kestoUpdateDocumentSignaturesRequest
} from "./kestoActions";
import { loadedAnewBy, loadedBy } from "./loaded";

export const documentPreviewReducer = loadedAnewBy(kestoDownloadPreview, [
  kestoClearStateRequest,
  kestoDownloadPreview.cancel
]);

/**
 * A drawing stays when the signing is over: it says which document it shows. Once a file comes anew, another
 * text may stand at the same address.
 */
export const signatureFieldDrawingReducer = loadedBy(kestoDocumentSignatureFields, [
  kestoDownloadPreview.success
]);

interface Selection {
  readonly documents: ReadonlyArray<DocumentSelection>;
}
const nothingChosen: Selection = { documents: [] };

export const documentSignaturesReducer = createReducer(nothingChosen, builder => {
  builder
    .addCase(kestoUpdateDocumentSignaturesRequest, ({ documents }, { payload }) => {
      const isSame = ({ document_id }: DocumentSelection) => document_id === payload.document_id;
      return {
        documents: documents.some(isSame)
          ? documents.map(entry => (isSame(entry) ? payload : entry))
          : [...documents, payload]
      };
    })
    .addCase(kestoClearStateRequest, () => nothingChosen);
});

export const kestoDownloadPreviewSelector = ({ features }: GlobalState) =>
  features.kesto.documentPreview;
/** empty without a file */
export const kestoDownloadPathSelector = (state: GlobalState) =>
  pot.toUndefined(kestoDownloadPreviewSelector(state))?.path ?? "";

export const kestoSignatureFieldDrawingSelector = ({ features }: GlobalState) =>
  features.kesto.signatureFieldDrawing;

export const kestoDocumentSignaturesSelector = ({ features }: GlobalState) =>
  features.kesto.documentSignatures.documents;
