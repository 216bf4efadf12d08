import { siteAddress } from "./routes/sites";
import { type RunningBackend, startBackend } from "./testing";

let backend: RunningBackend;
beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend.close());
beforeEach(() => backend.reset());

const ask = async (path: string, init: RequestInit = {}, token?: string) =>
  fetch(backend.url + path, {
    ...init,
    headers: { authorization: `Bearer ${token ?? (await backend.signIn())}` }
  });

describe("ordered faults", () => {
  test("meet the paths and the number of requests that they name", async () => {
    backend.addFault({ path: "/api/v1/prof*", kind: "status", status: 503, times: 2 });
    const statuses = [];
    for (const path of ["profile", "session", "profile", "profile"]) {
      statuses.push((await ask(`/api/v1/${path}`)).status);
    }
    expect(statuses).toEqual([503, 200, 503, 200]);
  });

  test("cut the connection, or answer what nobody can read", async () => {
    backend.addFault({ path: "/api/v1/profile", kind: "offline", times: 1 });
    await expect(ask("/api/v1/profile")).rejects.toThrow();
    backend.addFault({ path: "/api/v1/profile", kind: "malformed", times: 1 });
    await expect((await ask("/api/v1/profile")).json()).rejects.toThrow();
  });

  test("carry headers, and end with a reset", async () => {
    const headers = { "retry-after": "2" };
    backend.addFault({ path: "*", kind: "status", status: 503, headers });
    expect((await ask("/api/v1/profile")).headers.get("retry-after")).toBe("2");
    backend.reset();
    expect((await ask("/api/v1/profile")).status).toBe(200);
  });

  test("can be ordered over HTTP", async () => {
    const order = (fault: unknown) =>
      ask("/__control/faults", { method: "POST", body: JSON.stringify(fault) });
    expect((await order({ path: "/x", kind: "none" })).status).toBe(400);
    await order({ path: "/api/v1/profile", kind: "status", status: 418 });
    expect((await ask("/api/v1/profile")).status).toBe(418);
  });
});

test("a busy port gives the next free one", async () => {
  const port = Number(new URL(backend.url).port);
  const other = await startBackend({ port });
  expect(Number(new URL(other.url).port)).toBeGreaterThan(port);
  await other.close();
});

test("pages of the mailbox lead through all of it, newest first", async () => {
  const token = await backend.signIn();
  const seen: string[] = [];
  let cursor = "";
  do {
    const page = await (
      await ask(`/api/v1/messages?page_size=12&archived=false${cursor}`, {}, token)
    ).json();
    seen.push(...page.items.map(({ id }: { id: string }) => id));
    cursor = page.next === undefined ? "" : `&maximum_id=${page.next}`;
  } while (cursor !== "");
  expect(seen).toHaveLength(40);
  expect(seen).toEqual([...new Set(seen)].sort().reverse());

  const { id } = backend.deliver();
  const newer = await (await ask(`/api/v1/messages?minimum_id=${seen[0]}`, {}, token)).json();
  expect(newer).toMatchObject({ items: [{ id }], prev: id });
});

test.each([
  ["an older version", { version: 3 }, 409, undefined],
  ["another citizen's address", { email: "MARIA.ROSSI@posta.example" }, 412, undefined],
  ["a new address", { email: "anna@lavoro.example" }, 200, { is_email_validated: false }],
  ["no mode", { service_preferences_settings: {} }, 400, undefined]
])("a profile with %s", async (_, changes, status, expected) => {
  const token = await backend.signIn("CLMNNA68E61L219N");
  const profile = await (await ask("/api/v1/profile", {}, token)).json();
  const body = JSON.stringify({ ...profile, ...changes });
  const answer = await ask("/api/v1/profile", { method: "POST", body }, token);
  expect(answer.status).toBe(status);
  expect(await answer.json()).toMatchObject(expected ?? { status });
});

test("an address is confirmed some readings after its mail went out", async () => {
  const token = await backend.signIn("FRRGLI92C47D612Z");
  const isValidated = async () =>
    (await (await ask("/api/v1/profile", {}, token)).json()).is_email_validated;
  expect(await isValidated()).toBe(false);
  const mail = await ask("/api/v1/email-validation-process", { method: "POST" }, token);
  expect(mail.status).toBe(202);
  expect([await isValidated(), await isValidated(), await isValidated()]).toEqual([
    false,
    false,
    true
  ]);
});

test("collects analytics and crash reports", async () => {
  const data = JSON.stringify([{ event: "APP_OPEN", properties: { flow: "x" } }]);
  await ask("/track/?ip=0", { method: "POST", body: new URLSearchParams({ data }) });
  const envelope = '{"event_id":"1"}\n{"type":"event"}\n{"message":"broken"}\n';
  await ask("/api/1/envelope/", { method: "POST", body: envelope });
  expect(await (await ask("/__control/log")).json()).toMatchObject({
    events: [{ event: "APP_OPEN", properties: { flow: "x" } }],
    crashes: [[{ event_id: "1" }, { type: "event" }, { message: "broken" }]]
  });
});

test("the sites that the app links to are here", async () => {
  const address = "https://www.zelvo.example/app-content/tos_privacy.html";
  const terms = await fetch(siteAddress(address, backend.url));
  expect(await terms.text()).toContain("condizioni d'uso");
  expect(siteAddress("https://www.w3.org/x", backend.url)).toBe("https://www.w3.org/x");
});
