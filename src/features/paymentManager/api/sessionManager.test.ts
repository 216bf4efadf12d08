import * as E from "fp-ts/Either";
import { createSessionManager } from "./sessionManager";

const refresh = jest.fn<Promise<string | undefined>, []>();
const answer = (status: number) => E.right({ status, value: undefined, headers: new Headers() });
const statusFor = (valid: string) => async (token: string) => answer(token === valid ? 200 : 401);

beforeEach(() => {
  jest.useFakeTimers();
  refresh.mockReset();
  for (const token of ["first", "second", "third"]) {
    refresh.mockResolvedValueOnce(token);
  }
});
afterEach(() => jest.useRealTimers());

it("a request that starts while another one has a token fetched fails at once", async () => {
  const { withRefresh, get, getNewToken } = createSessionManager(refresh);
  expect(get()).toBeUndefined();
  const request = withRefresh(statusFor("first"));
  const [first, second] = await Promise.allSettled([request(), request()]);
  expect(first).toMatchObject({ value: answer(200) });
  expect(second).toMatchObject({ reason: { message: "max-retries" } });
  expect(await request()).toEqual(answer(200));
  expect(refresh).toHaveBeenCalledTimes(1);
  // while a newer token is fetched, a request waits
  const renewed = getNewToken();
  expect(await withRefresh(statusFor("second"))()).toEqual(answer(200));
  expect(await renewed).toBe("second");
});

it.each([
  ["waits for a token that another one has fetched", ["first"], 0],
  ["goes out again after a refusal", ["expired", "first"], 0],
  ["tries once more for a token", [undefined, undefined, "first"], 8000]
])("a request that insists %s", async (_, tokens, pause) => {
  refresh.mockReset();
  for (const token of tokens) {
    refresh.mockResolvedValueOnce(token);
  }
  const { withRefresh } = createSessionManager(refresh);
  const other = withRefresh(statusFor("first"))().catch(() => undefined);
  const insisting = withRefresh(statusFor("first"), true)();
  await jest.advanceTimersByTimeAsync(pause);
  expect(await insisting).toEqual(answer(200));
  await other;
});

it("requests whose token has expired go out once more, with one new token for all", async () => {
  const { withRefresh, get, getNewToken } = createSessionManager(refresh);
  await getNewToken();
  const ask = jest.fn(statusFor("second"));
  const request = withRefresh(ask);
  expect(await Promise.all([request(), request()])).toEqual([answer(200), answer(200)]);
  expect(ask.mock.calls).toEqual([["first"], ["first"], ["second"], ["second"]]);
  // any other answer is the caller's
  expect(await withRefresh(async () => answer(500))()).toEqual(answer(500));
  expect(refresh).toHaveBeenCalledTimes(2);

  const refused = jest.fn(statusFor("none"));
  await expect(withRefresh(refused)()).rejects.toThrow("max-retries");
  expect(refused.mock.calls).toEqual([["second"], ["third"]]);
  expect(get()).toBeUndefined();

  // there is no other token
  refresh.mockResolvedValueOnce("fourth");
  await expect(withRefresh(refused)()).rejects.toThrow("max-retries");
  expect(refused).toHaveBeenCalledTimes(3);
});

it.each([
  ["has come", (renewal: Promise<unknown>) => renewal],
  ["is on its way", () => undefined]
])("after a late refusal the request goes out with the newer token that %s", async (_, until) => {
  const { withRefresh, get, getNewToken } = createSessionManager(refresh);
  const tried: Array<string> = [];
  const request = withRefresh(async token => {
    tried.push(token);
    if (token === "first") {
      await until(getNewToken());
    }
    return statusFor("second")(token);
  });
  expect(await request()).toEqual(answer(200));
  expect(tried).toEqual(["first", "second"]);
  expect(get()).toBe("second");
});

it.each([
  ["nothing", () => Promise.resolve(undefined)],
  ["a failure", () => Promise.reject(new Error("offline"))],
  [
    "a failure at once",
    () => {
      throw new Error("no address");
    }
  ]
])("without a token (%s) no request is made, and another try waits", async (_, give) => {
  refresh.mockReset().mockImplementation(give);
  const { withRefresh, getNewToken } = createSessionManager(refresh, 1);
  const ask = jest.fn();
  const asked = expect(withRefresh(ask)()).rejects.toThrow("max-retries");
  await jest.advanceTimersByTimeAsync(15_999);
  expect(refresh).toHaveBeenCalledTimes(2);
  await jest.advanceTimersByTimeAsync(1);
  await asked;
  expect(ask).not.toHaveBeenCalled();
  // after the last try there is nothing to wait for
  const renewed = getNewToken();
  await jest.advanceTimersByTimeAsync(8000);
  expect(await renewed).toBeUndefined();
});

it("without a session nothing is asked, until there is one again", async () => {
  const { withRefresh, setSessionEnabled, get } = createSessionManager(refresh);
  const request = withRefresh(async token => answer(token.length));
  await request();
  await setSessionEnabled(false);
  expect(get()).toBeUndefined();
  await expect(request()).rejects.toThrow("the session is not enabled");
  await setSessionEnabled(true);
  expect(await request()).toEqual(answer("second".length));
});

it("a token that arrives after the session was switched off is neither used nor kept", async () => {
  let arrive: (token: string) => void = () => undefined;
  refresh.mockReset().mockReturnValueOnce(
    new Promise(resolve => {
      arrive = resolve;
    })
  );
  const { withRefresh, setSessionEnabled, get } = createSessionManager(refresh);
  const ask = jest.fn();
  const asked = expect(withRefresh(ask)()).rejects.toThrow("the session is not enabled");
  const switched = setSessionEnabled(false);
  arrive("late");
  await Promise.all([asked, switched]);
  expect(ask).not.toHaveBeenCalled();
  expect(get()).toBeUndefined();
});

it("a refused request doesn't go out again once the session is switched off", async () => {
  const { withRefresh, setSessionEnabled, getNewToken } = createSessionManager(refresh);
  const ask = jest.fn(async () => {
    await setSessionEnabled(false);
    await getNewToken();
    return { _tag: "Right", right: { status: 401, value: undefined } } as never;
  });
  await expect(withRefresh(ask)()).rejects.toThrow("the session is not enabled");
  expect(ask).toHaveBeenCalledTimes(1);
});
