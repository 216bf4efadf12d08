import { runSaga } from "redux-saga";
import { mixpanelTrack } from "@/analytics/client";
import { waitBackoffError } from "@/app/saga/backoff";
import { backoffErrorInitialState, backoffErrorReducer } from "@/app/store/backoffError";

jest.mock("@/analytics/client", () => ({ mixpanelTrack: jest.fn() }));

const FAILURE = { type: "WALLETS_LOAD_FAILURE" };

afterEach(() => {
  jest.useRealTimers();
});

it("holds back only a request that just failed, and reports the wait", async () => {
  jest.useFakeTimers();
  let backoffError = backoffErrorInitialState;
  const run = () => runSaga({ getState: () => ({ backoffError }) }, waitBackoffError, FAILURE);

  await run().toPromise();
  expect(mixpanelTrack).toHaveBeenLastCalledWith("GET_BACKOFF_TIME", {
    action: FAILURE.type,
    delay: 0
  });

  backoffError = backoffErrorReducer(backoffError, FAILURE);
  const waiting = run();
  await jest.advanceTimersByTimeAsync(1999);
  expect(waiting.isRunning()).toBe(true);
  await jest.advanceTimersByTimeAsync(1);
  expect(waiting.isRunning()).toBe(false);
  expect(mixpanelTrack).toHaveBeenLastCalledWith("GET_BACKOFF_TIME", {
    action: FAILURE.type,
    delay: 2000
  });
});
