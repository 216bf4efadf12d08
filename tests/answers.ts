/** Which answer of a local backend comes first is up to the test, however busy the machine is. */
import type { Fault } from "../backends/state";
import type { RunningBackend } from "../backends/testing";

type Log = Pick<RunningBackend, "requests">;

/**
 * What the fault meets has its answer once the test says so:
 *
 *     const answer = holdAnswer(phone.backend, { path: "/api/v1/profile", times: 1 });
 *     app.dispatch(profileLoadRequest());
 *     … what comes before it …
 *     answer();
 */
export const holdAnswer = (
  backend: Pick<RunningBackend, "addFault">,
  fault: Omit<Fault, "kind" | "until"> & Partial<Pick<Fault, "kind">>
) => {
  let answer = () => {};
  const until = new Promise<void>(resolve => {
    answer = resolve;
  });
  backend.addFault({ kind: "slow", ...fault, until });
  return answer;
};

/** Waits for so many requests of this path, which change nothing in the app. */
export const untilAsked = async (backend: Log, path: string, times = 1) => {
  while (backend.requests(path).length < times) {
    await new Promise(setImmediate);
  }
};

/** Waits until the newest request of this path has its answer. */
export const untilAnswered = async (backend: Log, path: string) => {
  while (backend.requests(path).at(-1)?.status === undefined) {
    await new Promise(setImmediate);
  }
};
