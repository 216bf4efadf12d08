import { createServer, type Server } from "node:http";
import type { AddressInfo } from "node:net";
import { DeferredPromise } from "@/core/deferred";
import { getNetworkError } from "@/core/errors";
import {
  cautiousFetch,
  constantPollingFetch,
  defaultRetryingFetch,
  insistentFetch,
  MaxRetries,
  RetryAborted,
  toFetchTimeout
} from "@/core/http/fetch";
import { withTimeout } from "@/core/timers";
import { changeSettings } from "@/platform/simulated/phone";

const URL = "http://localhost/thing";

type Outcome = number | "timeout" | Error;

/** Answers in turn with a status, never, or with a failure. */
const answering = (...outcomes: ReadonlyArray<Outcome>) => {
  const next = outcomes.values();
  return jest.spyOn(globalThis, "fetch").mockImplementation(async (_, init) => {
    const outcome = next.next().value;
    if (typeof outcome === "number") {
      return new Response(String(outcome), { status: outcome });
    }
    if (outcome instanceof Error) {
      throw outcome;
    }
    return new Promise((_resolve, reject) => {
      init?.signal?.addEventListener("abort", () =>
        reject(Object.assign(new Error("This operation was aborted"), { name: "AbortError" }))
      );
    });
  });
};

describe("with the clock in hand", () => {
  beforeEach(() => {
    jest.useFakeTimers({ doNotFake: ["nextTick", "queueMicrotask", "setImmediate"] });
  });
  afterEach(() => {
    jest.useRealTimers();
    jest.restoreAllMocks();
  });

  const settled = async (request: Promise<Response>) => {
    const outcome = request.then(
      response => response.status,
      (error: unknown) => error
    );
    await jest.advanceTimersByTimeAsync(300_000);
    return outcome;
  };

  const offline = Object.assign(new TypeError("fetch failed"));
  const rejected = new Error("Promise has been rejected");

  it.each<[string, ReadonlyArray<Outcome>, unknown, number]>([
    ["asks again when told to slow down", [429, 429, 200], 200, 3],
    ["gives up after its attempts", [429, 429, 429, 200], MaxRetries, 3],
    ["asks once when the server fails", [500, 200], 500, 1],
    ["asks once when nothing is there", [404, 200], 404, 1],
    ["gives up after three time-outs", ["timeout", "timeout", "timeout"], MaxRetries, 3],
    ["survives a lost connection", [offline, "timeout", 200], 200, 3],
    ["doesn't repeat what can't succeed", [new TypeError("Invalid URL"), 200], rejected, 1]
  ])("%s", async (_, outcomes, expected, requests) => {
    const fetch = answering(...outcomes);
    expect(await settled(defaultRetryingFetch()(URL))).toEqual(expected);
    expect(fetch).toHaveBeenCalledTimes(requests);
  });

  it.each<[string, ReadonlyArray<Outcome>, string, number]>([
    ["repeats it when nothing was done", [429, 200], "200", 2],
    ["knows that nothing was done", [429, 429, 429, 200], "NothingDoneError: max-retries", 3],
    ["doesn't repeat it on a guess after a time-out", ["timeout", 200], "Error: max-retries", 1],
    ["nor after a lost connection", [429, offline, 200], "Error: max-retries", 2]
  ])("%s, when doing it twice would do harm", async (_, outcomes, expected, requests) => {
    const fetch = answering(...outcomes);
    expect(String(await settled(cautiousFetch()(URL)))).toBe(expected);
    expect(fetch).toHaveBeenCalledTimes(requests);
  });

  it.each<[string, ReadonlyArray<Outcome>, unknown, number]>([
    ["once more", [500, 200], 200, 2],
    ["no third time", [502, 504, 200], 504, 2],
    ["not about a refusal", [404, 200], 404, 1]
  ])(
    "a server that fails is asked %s, where more would end",
    async (_, outcomes, end, requests) => {
      const fetch = answering(...outcomes);
      expect(await settled(insistentFetch()(URL))).toEqual(end);
      expect(fetch).toHaveBeenCalledTimes(requests);
    }
  );

  it("tells who had no network to begin with", async () => {
    changeSettings({ isOnline: false });
    const failures = [cautiousFetch(), defaultRetryingFetch()].map(ask => settled(ask(URL)));
    expect((await Promise.all(failures)).map(String)).toEqual(
      Array(2).fill("NoNetworkError: max-retries")
    );
    changeSettings({ isOnline: true });
  });

  it("tells exhausted attempts as a time-out", async () => {
    answering("timeout");
    const failure = await settled(defaultRetryingFetch(100, 0)(URL));
    expect(getNetworkError(failure)).toEqual({ kind: "timeout" });
  });

  it("polls at a constant interval until the thing is there", async () => {
    const fetch = answering(404, 404, 200);
    const { e1: never } = DeferredPromise<boolean>();
    const answer = constantPollingFetch(never, 180, 1000)(URL);
    await jest.advanceTimersByTimeAsync(1999);
    expect(fetch).toHaveBeenCalledTimes(2);
    await jest.advanceTimersByTimeAsync(1);
    expect((await answer).status).toBe(200);
  });

  it("a poll that is aborted while it waits asks no more", async () => {
    const fetch = answering(404, 200);
    const { e1: shouldAbort, e2: abort } = DeferredPromise<boolean>();
    const answer = constantPollingFetch(shouldAbort, 180, 1000)(URL);
    await jest.advanceTimersByTimeAsync(500);
    abort(true);
    expect(await settled(answer)).toBe(RetryAborted);
    expect(fetch).toHaveBeenCalledTimes(1);
  });

  it("limits the time of any promise", async () => {
    const late = new Promise<string>(resolve => {
      setTimeout(() => resolve("late"), 20);
    });
    const results = [withTimeout(late, 10), withTimeout(late, 30)];
    await jest.advanceTimersByTimeAsync(50);
    expect(await Promise.all(results)).toMatchObject([{ left: "timeout" }, { right: "late" }]);
  });
});

describe("the body belongs to the attempt", () => {
  let server: Server;
  let address: string;
  beforeAll(async () => {
    server = createServer((request, response) => {
      response.writeHead(200, { "Content-Type": "application/json" });
      response.write('{"half":');
      if (request.url === "/whole") {
        response.end("true}");
      } else if (request.url === "/broken") {
        response.write(" ", () => response.destroy());
      }
    });
    await new Promise<void>(resolve => {
      server.listen(0, resolve);
    });
    address = `http://localhost:${(server.address() as AddressInfo).port}`;
  });
  afterAll(() => {
    server.closeAllConnections();
    server.close();
  });

  it("cuts one that stalls", async () => {
    await expect(toFetchTimeout(50)(`${address}/stalled`)).rejects.toMatchObject({
      name: "Aborted"
    });
  });

  it("takes one that breaks off for a lost connection", async () => {
    await expect(toFetchTimeout()(`${address}/broken`)).rejects.toMatchObject({
      name: "Network request failed"
    });
  });

  it.each([
    ["JSON", '{"half":', { "content-type": "application/json" }],
    ["a file", "%PDF-1.7", { "content-length": "9000" }]
  ])("also where Android gives the half of %s as if it were whole", async (_, body, headers) => {
    jest.spyOn(globalThis, "fetch").mockResolvedValueOnce(new Response(body, { headers }));
    await expect(toFetchTimeout()(URL)).rejects.toMatchObject({ name: "Network request failed" });
  });

  it.each([
    [401, "Unauthorized"],
    [503, "{"],
    [201, "Created"]
  ])("a whole answer %i keeps its status, whatever it says", async (status, body) => {
    const headers = { "content-type": "application/json" };
    jest.spyOn(globalThis, "fetch").mockResolvedValueOnce(new Response(body, { status, headers }));
    expect((await toFetchTimeout()(URL)).status).toBe(status);
  });

  it("gives one that came, in any form", async () => {
    const response = await toFetchTimeout()(`${address}/whole`);
    expect(await response.json()).toEqual({ half: true });
    expect(Buffer.from(await response.arrayBuffer()).toString()).toBe('{"half":true}');
  });
});
