/** Which answer of a local backend comes first is up to the test, however busy the machine is. */
import type { Citizen } from "../backends/data/citizens";
import type { Fault } from "../backends/state";
import type { RunningBackend } from "../backends/testing";
import { PATIENCE_MS } from "./patience";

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

/** Waits for a message that a backend writes in its own time. */
export const untilDelivered = async ({ messages }: Citizen, subject: string) => {
  const end = Date.now() + PATIENCE_MS;
  while (Date.now() < end) {
    const message = messages.find(message => message.subject === subject);
    if (message) {
      return message;
    }
    await new Promise(setImmediate);
  }
  throw new Error(`No message "${subject}" has come`);
};
