import { type RunningBackend, startBackend } from "@/../backends/testing";
import { splitCookies } from "@/platform/cookieClient";
import { httpClient } from "@/platform/httpClient";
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

  backend.addFault({ path: "/late", kind: "slow", delayMs: 50 });
  answers("/late", 200, { "set-cookie": "late=1" });
  const late = get("/late");
  httpClient.clearCookies();
  await late;
  expect(await cookieAt("/area/x")).toBeUndefined();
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

test("a failure tells what went wrong", async () => {
  answers("/refused", 401);
  expect(await get("/refused")).toMatchObject({ type: "failure", code: 401 });
  expect(await httpClient.request({ verb: "get", url: "file:///etc/passwd" })).toMatchObject({
    type: "failure",
    message: "Not an address of the web"
  });

  backend.addFault({ path: "/silent", kind: "silent" });
  const url = `${backend.url}/silent`;
  expect(await httpClient.request({ verb: "post", url, timeoutMilliseconds: 20 })).toMatchObject({
    type: "failure",
    code: 0,
    message: "Timeout"
  });
  const cancelled = httpClient.request({ verb: "get", url });
  httpClient.cancelAll();
  expect(await cancelled).toMatchObject({ type: "failure", code: 0, message: "Cancelled" });
});

test("cookies that a phone gives in one line are told apart", () => {
  const cookies = ["a=1; Expires=Wed, 21 Oct 2065 07:28:00 GMT; Path=/", "b=x=y", "c=; Secure"];
  expect(splitCookies(cookies.join(", "))).toEqual(cookies);
  expect(splitCookies("")).toEqual([]);
});
