/** Signing documents for a public body. */
import { type Action, combineReducers, isAnyOf } from "@reduxjs/toolkit";
import { kestoEnabled } from "@/app/config";
import type { GlobalState } from "@/app/root/state";
import { fromConfig, supportsAppVersion } from "@/app/status/store/backendStatus";
import { clearCache } from "@/features/profile/store/profileActions";
import { sessionExpired, sessionInvalid } from "@/session/store/authenticationActions";
import {
  documentPreviewReducer,
  documentSignaturesReducer,
  signatureFieldDrawingReducer
} from "./documents";
import { kestoClearStateRequest } from "./kestoActions";
import {
  filledDocumentReducer,
  pollFilledDocumentReducer,
  qtspClausesReducer,
  signatureReducer
} from "./qtsp";
import {
  environmentReducer,
  metadataReducer,
  serviceMessagesReducer,
  signatureRequestReducer,
  signaturesListReducer
} from "./signatureRequest";

const signingReducer = combineReducers({
  signatureRequest: signatureRequestReducer,
  qtspClauses: qtspClausesReducer,
  qstpFilledDocument: filledDocumentReducer,
  signature: signatureReducer,
  documentSignatures: documentSignaturesReducer,
  signatureFieldDrawing: signatureFieldDrawingReducer,
  documentPreview: documentPreviewReducer,
  pollFilledDocument: pollFilledDocumentReducer,
  metadata: metadataReducer,
  serviceMessages: serviceMessagesReducer,
  signaturesList: signaturesListReducer,
  environment: environmentReducer
});
export type KestoState = ReturnType<typeof signingReducer>;

/** Contracts are large, and don't wait for whoever logs in next. */
const endsSigning = isAnyOf(kestoClearStateRequest, sessionExpired, sessionInvalid, clearCache);

export const kestoReducer = (state: KestoState | undefined, action: Action): KestoState =>
  signingReducer(endsSigning(action) ? undefined : state, action);

export const isKestoEnabledSelector = (state: GlobalState) =>
  kestoEnabled &&
  (fromConfig(state, ({ kesto }) => supportsAppVersion(kesto.min_app_version)) ?? false);
