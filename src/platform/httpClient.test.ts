import { type RunningBackend, startBackend } from "@/../backends/testing";
import { createHttpClient, splitCookies } from "@/platform/cookieClient";
import { httpClient } from "@/platform/httpClient";
import type { PageRequest } from "@/platform/redirects";
import { resetPhone } from "@/platform/simulated/phone";

let backend: RunningBackend;
beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend.close());
beforeEach(async () => {
  await resetPhone();
  backend.reset();
});

const get = (path: string, followRedirects = false) =>
  httpClient.request({ verb: "get", url: backend.url + path, followRedirects });
const answers = (path: string, status: number, headers: Readonly<Record<string, string>> = {}) =>
  backend.addFault({ path, kind: "status", status, headers });
const cookieAt = async (path: string, origin = backend.url) => {
  await httpClient.request({ verb: "get", url: origin + path });
  return backend.requests(path).at(-1)?.headers.cookie;
};

test("a cookie goes back to where it belongs until the jar is emptied", async () => {
  answers("/login", 200, { "set-cookie": "visit=1; Path=/area" });
  await get("/login");
  await httpClient.setCookie(backend.url, "/", "token", "t");
  expect(await cookieAt("/area/x")).toBe("visit=1; token=t");
  expect(await cookieAt("/other")).toBe("token=t");
  expect(await cookieAt("/area", backend.url.replace("localhost", "127.0.0.1"))).toBeUndefined();

  const headers = { "set-cookie": "late=1" };
  backend.addFault({ path: "/late", kind: "status", status: 200, headers, delayMs: 50 });
  const late = get("/late");
  httpClient.clearCookies();
  await late;
  expect(await cookieAt("/area/x")).toBeUndefined();
});

test("the app's own cookie goes to its origin alone, and no site can put another in its place", async () => {
  const asked: Array<PageRequest> = [];
  const client = createHttpClient(async request => {
    asked.push(request);
    const cookies = ["token=forged; Domain=zelvo.example", "seen=1; Domain=zelvo.example"];
    return { status: 200, headers: {}, cookies, text: "" };
  });
  const ask = async (url: string) => {
    await client.request({ verb: "get", url });
    return { url: asked.at(-1)?.url, cookie: asked.at(-1)?.headers?.Cookie };
  };
  const owner = "https://accesso.zelvo.example";
  await ask("https://www.zelvo.example");
  await client.setCookie(owner, "/", "token", "t");
  expect(await ask(`${owner}/x`)).toHaveProperty("cookie", "seen=1; token=t");
  expect(await ask(`${owner}:444/x`)).toHaveProperty("cookie", "seen=1");
  // where a phone might read another host than the jar
  expect(await ask(`${owner}\\@evil.test/x`)).toHaveProperty("url", `${owner}/@evil.test/x`);
});

test("a redirect is the answer, unless it is to be followed", async () => {
  answers("/from", 302, { location: "to?a=1", "set-cookie": "seen=1" });
  answers("/to", 200);
  expect(await get("/from")).toMatchObject({ status: 302, headers: { location: "to?a=1" } });
  expect(await get("/from", true)).toMatchObject({ type: "success", status: 200 });
  expect(backend.requests("/to")).toMatchObject([{ query: "?a=1", headers: { cookie: "seen=1" } }]);

  answers("/round", 302, { location: "/round" });
  expect(await get("/round", true)).toMatchObject({ code: 0, message: "Too many redirects" });
});

test.each([
  [302, "GET", undefined],
  [307, "POST", "a=1"],
  [308, "POST", "a=1"]
])("after a %i, a form goes on as a %s", async (status, method, body) => {
  const asked: Array<PageRequest> = [];
  const client = createHttpClient(async request => {
    asked.push(request);
    const headers = { location: "https://other.example" };
    return { status: asked.length > 1 ? 200 : status, headers, cookies: [], text: "" };
  });
  const headers = { authorization: "token" };
  const url = "https://site.example";
  await client.request({ verb: "post", url, headers, body: "a=1", followRedirects: true });
  const [first, { method: next = "GET", ...last } = { url: "" }] = asked;
  expect(first).toMatchObject({ method: "POST", headers });
  expect([next, last.body, last.headers]).toEqual([method, body, {}]);
});

test("a failure tells what went wrong", async () => {
  answers("/refused", 401);
  expect(await get("/refused")).toMatchObject({ type: "failure", code: 401 });
  expect(await httpClient.request({ verb: "get", url: "file:///etc/passwd" })).toMatchObject({
    type: "failure",
    message: "Not an address of the web"
  });
});

test("a request can be ended also on a phone that goes on waiting for the answer", async () => {
  const signals: Array<AbortSignal> = [];
  const { request, cancelAll } = createHttpClient((_, signal) => {
    signals.push(signal);
    return new Promise(() => undefined);
  });
  const url = "https://site.example";
  const late = await request({ verb: "post", url, timeoutMilliseconds: 20 });
  expect(late).toMatchObject({ type: "failure", code: 0, message: "Timeout" });
  const cancelled = request({ verb: "get", url });
  cancelAll();
  expect(await cancelled).toMatchObject({ type: "failure", code: 0, message: "Cancelled" });
  expect(signals.map(({ aborted }) => aborted)).toEqual([true, true]);
});

test("cookies that a phone gives in one line are told apart", () => {
  const cookies = ["a=1; Expires=Wed, 21 Oct 2065 07:28:00 GMT; Path=/", "b=x=y", "c=; Secure"];
  expect(splitCookies(cookies.join(", "))).toEqual(cookies);
  expect(splitCookies("")).toEqual([]);
});
