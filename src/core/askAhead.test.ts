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

it("doesn't wait long for a first request that got lost", async () => {
  jest.useFakeTimers();
  const asked = jest.fn(() => new Promise<string>(() => undefined));
  const read = askAhead(asked);
  await jest.advanceTimersByTimeAsync(1500);
  asked.mockResolvedValue("second");
  const answer = read();
  await jest.advanceTimersByTimeAsync(499);
  expect(asked).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(1);
  expect(await answer).toBe("second");
});
