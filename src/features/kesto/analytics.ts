/** The events of a signing. None tells where a document is: its address alone opens it. */
import { eventOf, type Tracker, trackerOf } from "@/analytics/actionEvents";
import { mixpanelTrack } from "@/analytics/client";
import { action, exit, screen } from "@/analytics/events";
import { buildEventProperties } from "@/analytics/properties";
import { getNetworkErrorMessage, type NetworkError } from "@/core/errors";
import { problemOf } from "./problem";
import {
  kestoClearStateRequest,
  kestoLoadQtspClauses,
  kestoLoadQtspFilledDocument,
  kestoPollFilledDocument,
  kestoSignatureRequestFromId,
  kestoSigningRequest,
  kestoStartRequest,
  kestoUpdateDocumentSignaturesRequest
} from "./store/kestoActions";
import type { kestoEnvironmentSelector } from "./store/signatureRequest";

/** which signing backend it is */
type TrackedEnvironment = ReturnType<typeof kestoEnvironmentSelector>;

/**
 * Parameter names double as property keys here and in the trackers below, so renaming one changes
 * the data sent.
 */
export const trackKestoDocOpening = (
  expire_date: Date,
  total_doc_count: number,
  environment: TrackedEnvironment
) => action("KESTO_DOC_OPENING", { expire_date, total_doc_count, environment });

/** `doc_count`: which document it is, from 1 */
export const trackKestoDocOpeningSuccess = (
  doc_count: number,
  sign_count: number,
  optional_sign_count: number,
  environment: TrackedEnvironment
) =>
  mixpanelTrack(
    "KESTO_DOC_OPENING_SUCCESS",
    buildEventProperties("UX", "control", {
      doc_count,
      sign_count,
      optional_sign_count,
      environment
    })
  );

export const trackKestoSigningDoc = (environment: TrackedEnvironment) =>
  action("KESTO_SIGNING_DOC", { environment });
export const trackKestoShowSignatureFields = (environment: TrackedEnvironment) =>
  mixpanelTrack(
    "KESTO_SHOW_SIGNATURE_FIELDS",
    buildEventProperties("UX", "micro_action", { environment })
  );
export const trackKestoStartSignature = (environment: TrackedEnvironment) =>
  action("KESTO_START_SIGNATURE", { environment });
export const trackKestoUserDataConfirmed = (environment: TrackedEnvironment) =>
  action("KESTO_USER_DATA_CONFIRMED", { environment });
export const trackKestoUxConversion = (environment: TrackedEnvironment) =>
  action("KESTO_UX_CONVERSION", { environment });

/**
 * Three numbers stand in a row, and the compiler can't notice two of them swapped: callers must
 * keep the order.
 */
export const trackKestoUxSuccess = (
  doc_signed_count: number,
  signed_count: number,
  optional_signed_count: number,
  environment: TrackedEnvironment
) =>
  screen("KESTO_UX_SUCCESS", {
    doc_signed_count,
    signed_count,
    optional_signed_count,
    environment
  });

/** `cta_id`: where the citizen goes instead, if they don't quit */
export const trackKestoUserExit = (
  screen_name: string | undefined,
  environment: TrackedEnvironment,
  cta_id?: "modifica_email"
) => exit("KESTO_USER_EXIT", { screen_name, cta_id, environment });

/**
 * Takes no argument, so nothing of an action's payload can reach the event.
 */
const technical = () => buildEventProperties("TECH", undefined);
/** A problem's other words may name the signer. */
const reasonOf = (error: NetworkError) => {
  // A backend problem travels as JSON inside the error's message, as the test builds it; other
  // errors, such as a timeout, give no problem and fall back to their own message.
  const problem = problemOf(error);
  // Status 403 with title "Forbidden" gives "403 Forbidden". Without the filter, a problem with no
  // title would give "403 " with a trailing space, since `join` turns undefined into an empty
  // string.
  return problem
    ? [problem.status, problem.title].filter(part => part !== undefined).join(" ")
    : getNetworkErrorMessage(error);
};
const failed = (error: NetworkError) =>
  buildEventProperties("KO", undefined, { reason: reasonOf(error) });

/**
 * Only actions listed here are tracked, and a new step needs its own entry. An entry gives no
 * event name, so that comes from the action: a failed `kestoSignatureRequestFromId` is sent as
 * "KESTO_SIGNATURE_DETAIL_FAILURE". A cancelled poll counts as a technical step, not as a failure
 * with a reason.
 */
const trackSteps = trackerOf([
  eventOf(kestoStartRequest, technical),
  eventOf(kestoSignatureRequestFromId.request, technical),
  eventOf(kestoSignatureRequestFromId.success, technical),
  eventOf(kestoSignatureRequestFromId.failure, failed),
  eventOf(kestoLoadQtspClauses.request, technical),
  eventOf(kestoLoadQtspClauses.success, technical),
  eventOf(kestoLoadQtspClauses.failure, failed),
  eventOf(kestoLoadQtspFilledDocument.request, technical),
  eventOf(kestoLoadQtspFilledDocument.success, technical),
  eventOf(kestoLoadQtspFilledDocument.failure, failed),
  eventOf(kestoPollFilledDocument.request, technical),
  eventOf(kestoPollFilledDocument.success, technical),
  eventOf(kestoPollFilledDocument.cancel, technical),
  eventOf(kestoPollFilledDocument.failure, failed),
  eventOf(kestoSigningRequest.request, technical),
  eventOf(kestoSigningRequest.success, () => buildEventProperties("TECH", "control")),
  eventOf(kestoSigningRequest.failure, failed),
  eventOf(kestoUpdateDocumentSignaturesRequest, technical),
  eventOf(kestoClearStateRequest, technical)
]);

/**
 * The property builders above see at most an error, never the environment, so the client is
 * wrapped to add it to whatever they build. The environment is fixed when the outer function is
 * called; after a change, a new tracker has to be made.
 */
export const trackKestoAction =
  (environment: TrackedEnvironment): Tracker =>
  (client, dispatched) =>
    trackSteps(
      {
        ...client,
        // `environment` is spread last, so it wins over a property of the same name, and it is
        // sent even when an event has no properties.
        track: (event, properties) => client.track(event, { ...properties, environment })
      },
      dispatched
    );
