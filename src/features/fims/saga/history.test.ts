import { type RunningBackend, startBackend } from "@/../backends/testing";
import { holdAnswer, untilAsked } from "@/../tests/answers";
import { type SignedIn, signedIn } from "@/../tests/signedIn";
import { mixpanelTrack } from "@/analytics/client";
import * as config from "@/app/config";
import * as pot from "@/core/pot";
import { isUndefined } from "@/core/remoteValue";
import {
  fimsHistoryExport,
  fimsHistoryGet,
  resetFimsHistoryExportState,
  resetFimsHistoryState
} from "@/features/fims/store/fimsActions";
import {
  fimsHistoryExportStateSelector,
  fimsHistoryPotSelector
} from "@/features/fims/store/history";
import { watchFimsHistorySaga } from "./history";

jest.mock("@/analytics/client", () => ({ mixpanelTrack: jest.fn() }));

let backend: RunningBackend;
let session: SignedIn;
beforeEach(async () => {
  backend = await startBackend();
  Object.assign(config, { apiUrlPrefix: backend.url });
  session = await signedIn(backend, watchFimsHistorySaga);
});
afterEach(async () => {
  session.end();
  await backend.close();
});

it.each([
  [
    "/api/v1/fims/consents",
    { kind: "status", status: 502 },
    fimsHistoryGet.request({ shouldReloadFromScratch: true }),
    "SETTINGS_3P_ACCESS_LOG_ERROR"
  ],
  [
    "/api/v1/fims/exports",
    { kind: "slow" },
    fimsHistoryExport.request(),
    "SETTINGS_3P_ACCESS_LOG_REQUEST_SUCCESS"
  ]
] as const)(
  "the answer of %s counts after the citizen has left, and nothing of it is kept",
  async (path, fault, request, event) => {
    const answer = holdAnswer(backend, { path, ...fault });
    const told = new Promise<string>(resolve =>
      jest.mocked(mixpanelTrack).mockImplementation(resolve)
    );
    session.store.dispatch(request);
    await untilAsked(backend, path);
    session.store.dispatch(resetFimsHistoryState());
    session.store.dispatch(resetFimsHistoryExportState());
    answer();
    expect(await told).toBe(event);
    // the worker's next step, if there is one, follows at once
    await new Promise(setImmediate);
    const state = session.store.getState();
    expect(pot.isStrictNone(fimsHistoryPotSelector(state))).toBe(true);
    expect(isUndefined(fimsHistoryExportStateSelector(state))).toBe(true);
  }
);
