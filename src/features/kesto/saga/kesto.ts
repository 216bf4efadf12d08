/** The workers of document signing. What ends a signing ends them too, and nothing of theirs lands afterwards. */
import { call, put } from "typed-redux-saga";
import { apiUrlPrefix } from "@/app/config";
import { forkGuarded, takeLatest, unlessChanged } from "@/app/saga/watch";
import { createKestoClient } from "@/features/kesto/api/client";
import { KestoDownloadPreviewDirectoryPath } from "@/features/kesto/files";
import {
  kestoClearAllFiles,
  kestoClearStateRequest,
  kestoDocumentSignatureFields,
  kestoDownloadPreview,
  kestoDownloadPreviewClear,
  kestoEndRequest,
  kestoLoadQtspClauses,
  kestoLoadQtspFilledDocument,
  kestoMetadataRequest,
  kestoResumeQtspRequest,
  kestoResumeRequest,
  kestoServiceMessages,
  kestoSignatureRequestFromId,
  kestoSignaturesListRequest,
  kestoSigningRequest,
  kestoStartRequest,
  kestoStartSigningRequest
} from "@/features/kesto/store/kestoActions";
import { KESTO_ROUTES } from "@/features/kesto/store/routes";
import { NavigationService } from "@/navigation/service/NavigationService";
import { replaceAction } from "@/navigation/service/screens";
import type { Session } from "@/session/session";
import { identificationPinReset } from "@/session/store/identificationActions";
import { clearAllKestoFiles, clearKestoDownloadPreview, handleDownloadDocument } from "./documents";
import { handleDrawSignatureBox } from "./drawing";
import {
  handleCreateFilledDocument,
  handleGetQtspMetadata,
  resumeQtsp,
  watchKestoQtspClausesSaga
} from "./qtsp";
import {
  checkResumedRequest,
  handleGetMetadata,
  handleGetSignatureRequestById,
  handleGetSignatureRequests
} from "./requests";
import { handleServiceMessages } from "./serviceMessages";
import {
  handleCreateSignature,
  type Sending,
  tellOfUnknownSignature,
  watchKestoSigningRequestSaga
} from "./signature";

function* watchKestoStartSaga() {
  yield* call(NavigationService.dispatchNavigationAction, replaceAction(KESTO_ROUTES.DOCUMENTS));
  yield* put(kestoLoadQtspClauses.request());
  yield* put(kestoMetadataRequest.request());
}

function* watchKestoEndSaga() {
  yield* put(kestoClearStateRequest());
  yield* put(kestoClearAllFiles({ path: KestoDownloadPreviewDirectoryPath }));
  yield* call(NavigationService.close, [KESTO_ROUTES.MAIN]);
}

function* watchIdentificationPinResetSaga() {
  yield* put(kestoClearStateRequest());
}

export function* watchKestoSaga(session: Session) {
  const client = createKestoClient(apiUrlPrefix, session.token);
  const ofSigning = [kestoClearStateRequest];
  const ofAttempt = [kestoClearStateRequest, kestoStartRequest];
  const sending: Sending = { mayBeDone: false };

  yield* takeLatest(
    kestoSignatureRequestFromId.request,
    handleGetSignatureRequestById,
    session,
    client
  );
  yield* takeLatest(
    kestoResumeRequest,
    unlessChanged(
      [...ofAttempt, kestoSignatureRequestFromId.request, kestoSigningRequest.request],
      checkResumedRequest
    ),
    session,
    client
  );
  yield* takeLatest(
    kestoSignaturesListRequest.request,
    unlessChanged(ofSigning, handleGetSignatureRequests),
    session,
    client
  );
  yield* takeLatest(
    kestoMetadataRequest.request,
    unlessChanged(ofSigning, handleGetMetadata),
    session,
    client
  );
  yield* takeLatest(kestoServiceMessages.request, unlessChanged(ofSigning, handleServiceMessages));
  yield* takeLatest(
    kestoDownloadPreview.request,
    unlessChanged([...ofSigning, kestoDownloadPreview.cancel], handleDownloadDocument),
    session,
    client
  );
  yield* takeLatest(
    kestoDocumentSignatureFields.request,
    unlessChanged(ofSigning, handleDrawSignatureBox)
  );
  yield* takeLatest(
    kestoLoadQtspClauses.request,
    unlessChanged(ofAttempt, handleGetQtspMetadata),
    session,
    client
  );
  yield* takeLatest(kestoLoadQtspClauses.success, watchKestoQtspClausesSaga);
  yield* takeLatest(
    kestoLoadQtspFilledDocument.request,
    unlessChanged(ofAttempt, handleCreateFilledDocument),
    session,
    client
  );
  yield* takeLatest(kestoResumeQtspRequest, resumeQtsp);
  yield* takeLatest(
    kestoStartSigningRequest,
    unlessChanged(
      [...ofAttempt, kestoSignatureRequestFromId.request, kestoLoadQtspFilledDocument.request],
      watchKestoSigningRequestSaga
    )
  );
  yield* takeLatest(
    kestoSigningRequest.request,
    unlessChanged(ofAttempt, handleCreateSignature),
    session,
    client,
    sending
  );

  yield* forkGuarded(tellOfUnknownSignature, sending);

  yield* takeLatest(kestoStartRequest, watchKestoStartSaga);
  yield* takeLatest(kestoEndRequest, watchKestoEndSaga);
  yield* takeLatest(kestoDownloadPreviewClear, clearKestoDownloadPreview);
  yield* takeLatest(kestoClearAllFiles, clearAllKestoFiles);
  yield* takeLatest(identificationPinReset, watchIdentificationPinResetSaga);
}
