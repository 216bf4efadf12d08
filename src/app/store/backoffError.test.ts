import {
  type BackoffErrorState,
  backOffWaitingTime,
  backoffErrorInitialState,
  backoffErrorReducer
} from "@/app/store/backoffError";

const FAILURE = { type: "WALLETS_LOAD_FAILURE" };
const OTHER = { type: "EUCOVIDCERT_FAILURE" };
const fail = (state: BackoffErrorState) => backoffErrorReducer(state, FAILURE);
const wait = (backoffError: BackoffErrorState) => backOffWaitingTime({ backoffError })(FAILURE);

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  jest.useRealTimers();
});

it("waits longer with each failure, up to a limit", () => {
  let state = backoffErrorInitialState;
  const waits = [wait(state)];
  for (let i = 0; i < 5; i++) {
    state = fail(state);
    waits.push(wait(state));
  }
  expect(waits).toEqual([0, 2000, 4000, 8000, 16_000, 16_000]);
});

it("waits the whole time until it has passed", () => {
  const state = fail(backoffErrorInitialState);
  jest.advanceTimersByTime(1500);
  expect(wait(state)).toBe(2000);
  jest.advanceTimersByTime(1000);
  expect(wait(state)).toBe(0);
});

it("forgets the failures of what succeeds", () => {
  const both = backoffErrorReducer(fail(backoffErrorInitialState), OTHER);
  const state = backoffErrorReducer(both, { type: "WALLETS_LOAD_SUCCESS" });
  expect(Object.keys(state)).toEqual([OTHER.type]);
  expect(backoffErrorReducer(state, { type: "WALLETS_LOAD_SUCCESS" })).toBe(state);
  expect(backoffErrorReducer(state, { type: "PROFILE_LOAD_FAILURE" })).toBe(state);
});
