/*
 * Checks over real HTTP what the relay loads, what it refuses and how it tells of failures; one
 * server is shared, and the test about `Host` starts two more of its own.
 */
import { request } from "node:http";
import { RELAY_PATH, type RelayResponse } from "@/platform/simulated/webClient";
import { type RunningBackend, startBackend } from "./testing";

let backend: RunningBackend;
beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend.close());

const relay = (url: string) =>
  fetch(backend.url + RELAY_PATH, { method: "POST", body: JSON.stringify({ url }) });

test("redirects are told, not followed", async () => {
  const answer = await relay(`${backend.url}/login?authLevel=SpidL2&entityID=posteid`);
  const page: RelayResponse = await answer.json();
  expect([page.status, page.headers.location]).toEqual([302, expect.stringContaining("/idp/")]);
});

test("a site that exists only here is found", async () => {
  const page: RelayResponse = await (await relay("https://comune.example/avvisi")).json();
  expect(Buffer.from(page.body, "base64").toString()).toContain("comune.example");
});

// The first four parse but point elsewhere: another host, a port that isn't this server's, another
// protocol, and a name that merely begins with localhost. The last is no address at all, so it
// fails earlier, with 400.
test.each([
  ["https://www.wikipedia.org/", 403],
  ["http://localhost:1/", 403],
  ["file:///etc/passwd", 403],
  ["http://localhost.example.org/", 403],
  ["nonsense", 400]
])("%s is refused with %i", async (url, status) => {
  expect((await relay(url)).status).toBe(status);
});

test("whoever asks can't name another service of this machine", async () => {
  const other = await startBackend();
  const { port } = new URL(other.url);
  // Both servers get the same `Host` and the same wanted page. Only the one started with that port
  // as `frontPort` loads it, so the header alone opens nothing.
  const ask = (asked: RunningBackend) =>
    new Promise<number | undefined>((resolve, reject) => {
      const headers = { host: `localhost:${port}` };
      request(asked.url + RELAY_PATH, { method: "POST", headers }, answer => {
        answer.resume();
        resolve(answer.statusCode);
      })
        .once("error", reject)
        .end(JSON.stringify({ url: `${other.url}/config.js` }));
    });
  const told = await startBackend({ frontPort: Number(port) });
  expect([await ask(backend), await ask(told)]).toEqual([403, 200]);
  await Promise.all([other.close(), told.close()]);
});

test("a page that doesn't answer is told as such", async () => {
  backend.addFault({ path: "/silent", kind: "offline" });
  expect((await relay(`${backend.url}/silent`)).status).toBe(502);
});
