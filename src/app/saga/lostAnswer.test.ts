import { runSaga } from "redux-saga";
import { call } from "typed-redux-saga";
import { askUntilClear, askWhatHolds } from "@/app/saga/lostAnswer";
import { NoNetworkError } from "@/core/http/fetch";
import { changeSettings } from "@/platform/simulated/phone";

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => {
  changeSettings({ isOnline: true });
  jest.useRealTimers();
});

const wait = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);

interface Case {
  /** in seconds */
  readonly offlineFor?: number;
  /** of the questions that find a network */
  readonly failures?: number;
  readonly lost?: Error;
}

it.each<[string, Case, string | undefined, number]>([
  ["is told at once", {}, "done", 1],
  ["is asked for again while the network is weak", { failures: 2 }, "done", 3],
  ["stays unknown when nobody tells", { failures: 9 }, undefined, 3],
  ["is told once the network is back", { offlineFor: 50 }, "done", 1],
  ["is asked for as often then", { offlineFor: 50, failures: 2 }, "done", 3],
  ["isn't waited for longer than a minute", { offlineFor: 61 }, undefined, 0],
  [
    "isn't waited for by who had no network before",
    { offlineFor: 1, lost: new NoNetworkError() },
    undefined,
    0
  ]
])("what holds %s", async (_, { offlineFor = 0, failures = 0, lost }, expected, heard) => {
  let isOnline = offlineFor === 0;
  changeSettings({ isOnline });
  let questions = 0;
  const ask = async () => {
    if (!isOnline || ++questions <= failures) {
      throw new Error("No answer");
    }
    return "done";
  };
  const onEnd = jest.fn();
  const task = runSaga({}, askWhatHolds<string>, () => call(ask), lost);
  void task.toPromise().then(onEnd);
  await wait(offlineFor);
  isOnline = true;
  changeSettings({ isOnline });
  await wait(8);
  expect(onEnd.mock.calls).toEqual([[expected]]);
  expect(questions).toBe(heard);
});

it.each([
  ["is given some time", false, 3, "done", 3],
  ["is given no more than that", false, 9, "open", 5],
  ["has ended its work with an answer", true, 3, "open", 1]
])("a backend that may be at work %s", async (_, isAnswered, doneAt, expected, heard) => {
  let questions = 0;
  const ask = async () => (++questions < doneAt ? "open" : "done");
  const isOpen = (answer: string) => answer === "open";
  const task = runSaga({}, askUntilClear<string>, () => call(ask), isOpen, new Error(), isAnswered);
  await wait(10);
  expect(await task.toPromise()).toBe(expected);
  expect(questions).toBe(heard);
});
