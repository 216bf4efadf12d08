import { askAhead } from "./askAhead";

afterEach(() => void jest.useRealTimers());

it.each([
  ["what was asked for before", 59_999, false, ["first", "second"]],
  ["another answer after a minute", 60_000, false, ["second", "third"]],
  ["another answer where the first request has failed", 0, true, ["second", "third"]]
])("gives %s, and then asks anew", async (_, pause, hasFailed, expected) => {
  jest.useFakeTimers();
  const answers = ["first", "second", "third"];
  const read = askAhead(async () => {
    const answer = answers.shift();
    if (hasFailed && answer === "first") {
      throw new Error("The network is lost");
    }
    return answer;
  });
  await jest.advanceTimersByTimeAsync(pause);
  expect([await read(), await read()]).toEqual(expected);
});
