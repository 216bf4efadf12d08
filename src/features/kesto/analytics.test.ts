/*
 * Runs four actions through `trackKestoAction` with a stub client and compares the whole list of
 * calls, which pins the events left out as well as those sent.
 */
import type { AnalyticsClient } from "@/analytics/service";
import { getGenericError, getTimeoutError } from "@/core/errors";
import { trackKestoAction } from "./analytics";
import {
  kestoEndRequest,
  kestoSignatureRequestFromId,
  kestoSigningRequest,
  kestoStartRequest
} from "./store/kestoActions";

it("tells the steps of a signing with their backend, and why one failed", () => {
  const track = jest.fn();
  const client = { track } as unknown as AnalyticsClient; // nothing else is called
  // `detail` holds personal data, while the expected reason stops at "403 Forbidden": letting more
  // of the problem through breaks the test.
  const problem = { status: 403, title: "Forbidden", detail: "Maria Rossi, RSSMRA80A41H501X" };
  const dispatched = [
    kestoStartRequest(),
    kestoSignatureRequestFromId.failure(getGenericError(new Error(JSON.stringify(problem)))),
    kestoSigningRequest.failure(getTimeoutError()),
    kestoEndRequest()
  ];
  for (const action of dispatched) {
    trackKestoAction("prod")(client, action);
  }
  // Four actions give three calls, because `kestoEndRequest` has no entry among the tracked steps.
  expect(track.mock.calls).toEqual([
    ["KESTO_START_REQUEST", { event_category: "TECH", environment: "prod" }],
    [
      "KESTO_SIGNATURE_DETAIL_FAILURE",
      { event_category: "KO", reason: "403 Forbidden", environment: "prod" }
    ],
    ["KESTO_SIGNING_FAILURE", { event_category: "KO", reason: "timeout", environment: "prod" }]
  ]);
});
