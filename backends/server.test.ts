/*
 * Tests a running server over HTTP, from ordered faults to the mailbox, the profile, the
 * collectors and the sites. One server serves the whole run and is reset before each test.
 * Requests with a token go through `ask`, and the tests then look at the answer or at the server's
 * own records, which live in the same process and can be read directly.
 */
import { holdAnswer } from "@/../tests/answers";
import {
  cieIdStoreUrl,
  dorvanIpzsPrivacyUrl,
  dorvanPrivacyUrl,
  dorvanTosUrl,
  pinPukHelpUrl,
  privacyUrl,
  zendeskPrivacyUrl
} from "@/app/config";
import { acceptedPaymentMethodsFaqUrl, zelvoSuppliersUrl } from "@/ui/webPages";
import { mariaRossi } from "./data/citizens";
import type { PanelAnswer, PanelPress } from "./lib/panel";
import { siteAddress } from "./sites/backend";
import { type RunningBackend, startBackend } from "./testing";

let backend: RunningBackend;
beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend.close());
beforeEach(() => backend.reset());

/**
 * Without a token it signs in anew, as the default citizen. The headers are set after `init` is
 * spread, so headers in `init` would be lost.
 */
const ask = async (path: string, init: RequestInit = {}, token?: string) =>
  fetch(backend.url + path, {
    ...init,
    headers: { authorization: `Bearer ${token ?? (await backend.signIn())}` }
  });

describe("ordered faults", () => {
  test("meet the paths and the number of requests that they name", async () => {
    // `prof*` doesn't match the session, so that request passes and uses up nothing. The first and
    // the third request get the 503, and the fourth finds the count of 2 spent.
    backend.addFault({ path: "/api/v1/prof*", kind: "status", status: 503, times: 2 });
    const statuses = [];
    for (const path of ["profile", "session", "profile", "profile"]) {
      statuses.push((await ask(`/api/v1/${path}`)).status);
    }
    expect(statuses).toEqual([503, 200, 503, 200]);
  });

  test("cut the connection, or answer what nobody can read", async () => {
    // `times: 1` lets each fault end with its one request, so the next order meets a healthy
    // server. Offline makes `fetch` itself reject, while malformed gives an answer whose body
    // can't be parsed.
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

describe("the work is done, and its answer", () => {
  // Starts the request but doesn't wait for it, so a test can look at the server while the answer
  // is still out.
  const archive = (signal?: AbortSignal) => {
    const message = backend.deliver();
    const path = `/api/v1/messages/${message.id}/message-status`;
    const body = JSON.stringify({ change_type: "archiving", is_archived: true });
    const answer = ask(path, { method: "PUT", body, signal });
    const isDone = async () => {
      // The delivered message is the very object that the server changes, so its flag shows the
      // work done before any answer. `setImmediate` gives the event loop back each time; a loop
      // without a pause would keep the server, in the same process, from ever getting there.
      while (!message.isArchived) {
        await new Promise(setImmediate);
      }
      return backend.requests(path);
    };
    return { answer, isDone };
  };
  const path = "/api/v1/messages/*";

  test("comes late", async () => {
    const answerNow = holdAnswer(backend, { path, afterWork: true });
    const { answer, isDone } = archive();
    const [request] = await isDone();
    // The request is recorded as soon as it comes in, but its status stays undefined until the
    // answer is let go.
    expect(request?.status).toBeUndefined();
    answerNow();
    expect(await (await answer).json()).toMatchObject({ is_archived: true });
  });

  test("never comes", async () => {
    backend.addFault({ path, kind: "silent", afterWork: true });
    const patience = new AbortController();
    const { answer, isDone } = archive(patience.signal);
    await isDone();
    // an answer would be there before the next one
    const outcome = Promise.race([answer, ask("/api/v1/profile").then(() => "nothing")]);
    expect(await outcome).toBe("nothing");
    // Nothing else would settle this request, so the test ends it itself; the abort makes the
    // promise reject, and that is awaited so that it doesn't go unhandled.
    patience.abort();
    await expect(answer).rejects.toThrow("aborted");
  });

  test("gets lost, or says something else", async () => {
    // With `afterWork` the client sees a failure although the message is archived: a dropped
    // connection first, then a 503. Each `isDone` proves that the work was done nevertheless.
    backend.addFault({ path, kind: "offline", afterWork: true, times: 1 });
    const lost = archive();
    await expect(lost.answer).rejects.toThrow();
    await lost.isDone();
    backend.addFault({ path, kind: "status", status: 503, afterWork: true, times: 1 });
    const refused = archive();
    expect((await refused.answer).status).toBe(503);
    await refused.isDone();
  });
});

test("requests can be counted, and tell whose token they bore", async () => {
  const anna = "CLMNNA68E61L219N";
  const first = await backend.signIn();
  const second = await backend.signIn(anna);
  await ask("/api/v1/profile", {}, first);
  // Ends both sessions, yet the records still name the citizen of an expired token: the second
  // request is answered with 401 and counted as that citizen's. Only a token that was never given
  // out belongs to nobody.
  backend.expireSessions();
  await ask("/api/v1/profile", {}, second);
  await ask("/collectors/track", { method: "POST" }, `wallet-${first}`);
  await ask("/api/v1/profile", {}, "forged");
  expect(backend.requests("/api/v1/profile", "GET")).toMatchObject([
    { citizen: mariaRossi, token: first, status: 200 },
    { citizen: anna, token: second, status: 401 },
    { citizen: undefined, token: "forged", status: 401 }
  ]);
  expect(backend.requests("/collectors/*")).toMatchObject([{ citizen: mariaRossi }]);
  expect(backend.requests("*", "PUT")).toEqual([]);
});

describe("the panel", () => {
  // Plain `fetch` signs nobody in, unlike `ask` without a token, so the panel keeps showing the
  // citizen that the test itself logged in.
  const press = async (title: string, label: string, value?: string) => {
    const body = JSON.stringify({ title, label, value } satisfies PanelPress);
    const answer = await fetch(`${backend.url}/__control/panel`, { method: "POST", body });
    return { status: answer.status, shown: (await answer.json()) as PanelAnswer };
  };

  test("lets faults meet every backend, or one", async () => {
    const statuses = async () => [
      (await ask("/content/status/versionInfo.json")).status,
      (await ask("/api/v1/profile")).status
    ];
    const { shown } = await press("Faults", "Error 500");
    expect(await statuses()).toEqual([500, 500]);
    const [where] = shown.sections[0]?.controls ?? [];
    expect(where).toMatchObject({ options: { "/varek/*": "Initiatives" } });
    await press("Faults", "Where", "/content/*");
    expect(await statuses()).toEqual([500, 200]);
    await press("Faults", "Healthy");
    expect(await statuses()).toEqual([200, 200]);
  });

  test("says what the profile of who logged in decides, and changes it", async () => {
    const token = await backend.signIn("CLRMME90P61Z114T");
    const language = async () =>
      (await (await ask("/api/v1/profile", {}, token)).json()).preferred_languages;
    expect(await language()).toEqual(["en_GB"]);
    const { shown } = await press("Profile", "Language of the profile", "de_DE");
    expect(shown).toMatchObject({
      restart: true,
      sections: expect.arrayContaining([
        expect.objectContaining({
          note: expect.stringContaining("Emma Clark"),
          controls: expect.arrayContaining([expect.objectContaining({ value: "de_DE" })])
        })
      ])
    });
    expect(await language()).toEqual(["de_DE"]);
  });

  test("refuses what it doesn't show", async () => {
    // Every plain object inherits `constructor` and `toString`, so a bare lookup by name would
    // find them. Such a label gives 404, and such an option leaves the path at `*`.
    expect((await press("Profile", "constructor")).status).toBe(404);
    await press("Faults", "Where", "toString");
    await press("Faults", "Error 500");
    expect(backend.state.faults).toMatchObject([{ path: "*" }]);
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
    // `next` is the id from which the following page continues, and a page without it ends the
    // loop.
    cursor = page.next === undefined ? "" : `&maximum_id=${page.next}`;
  } while (cursor !== "");
  const { messages = [] } = backend.state.citizens.get("RSSMRA85D52H501P") ?? {};
  expect(seen).toHaveLength(messages.filter(({ isArchived }) => !isArchived).length);
  // One comparison for two rules: the set removes doubles and the sort puts the highest id first,
  // so a repeated or misplaced id makes the lists differ. It relies on ids whose order as text is
  // their order in time.
  expect(seen).toEqual([...new Set(seen)].sort().reverse());

  const { id } = backend.deliver();
  const newer = await (await ask(`/api/v1/messages?minimum_id=${seen[0]}`, {}, token)).json();
  expect(newer).toMatchObject({ items: [{ id }], prev: id });
});

test.each([
  ["text", { markdown: "Troppo corto" }],
  ["notice", { pay: { amount: 0, reason: "TARI" } }]
])("a message whose %s the app can't read isn't delivered", (_, draft) => {
  const { messages = [] } = backend.state.citizens.get(mariaRossi) ?? {};
  // Kept as a number, since `messages` is the citizen's own array and would grow along with a
  // delivery.
  const before = messages.length;
  expect(() => backend.deliver(draft)).toThrow("can't read the message");
  expect(messages).toHaveLength(before);
});

test.each([
  ["an older version", { version: 3 }, 409, undefined],
  ["another citizen's address", { email: "MARIA.ROSSI@posta.example" }, 412, undefined],
  ["a new address", { email: "anna@lavoro.example" }, 200, { is_email_validated: false }],
  ["no mode", { service_preferences_settings: {} }, 400, undefined]
])("a profile with %s", async (_, changes, status, expected) => {
  const token = await backend.signIn("CLMNNA68E61L219N");
  const profile = await (await ask("/api/v1/profile", {}, token)).json();
  // Starts from the profile just read, so its version is current and each row changes one thing
  // only. The taken address is written in capitals, which shows that case doesn't matter.
  const body = JSON.stringify({ ...profile, ...changes });
  const answer = await ask("/api/v1/profile", { method: "POST", body }, token);
  expect(answer.status).toBe(status);
  expect(await answer.json()).toMatchObject(expected ?? { status });
});

test.each([
  ["a mail was asked for", "FRRGLI92C47D612Z", "/api/v1/email-validation-process", 202],
  ["it was changed", "RSSMRA85D52H501P", "/api/v1/profile", 200]
])("an address is confirmed some readings after %s", async (_, citizen, path, status) => {
  const token = await backend.signIn(citizen);
  const read = async () => (await ask("/api/v1/profile", {}, token)).json();
  const isValidated = async () => (await read()).is_email_validated;
  // The read for the body comes before the POST, which sets the count to 3, so it doesn't shorten
  // the countdown. The new address matters in the second row alone; the other route ignores the
  // body.
  const body = JSON.stringify({ ...(await read()), email: "nuova@posta.example" });
  expect((await ask(path, { method: "POST", body }, token)).status).toBe(status);
  // The calls run one after another, each taking 1 off the count: 2, 1, then 0, which confirms.
  expect([await isValidated(), await isValidated(), await isValidated()]).toEqual([
    false,
    false,
    true
  ]);
});

test("collects analytics, and of the reports those of errors", async () => {
  const data = JSON.stringify([{ event: "APP_OPEN", properties: { flow: "x" } }]);
  await ask("/collectors/track/?ip=0", { method: "POST", body: new URLSearchParams({ data }) });
  // An envelope has one JSON text per line; the type in the second tells a measurement from an
  // error, and only the error is kept, as a list of its parsed lines.
  const measured = '{"event_id":"1"}\n{"type":"transaction"}\n{"type":"transaction"}\n';
  const broken = '{"event_id":"2"}\n{"type":"event"}\n{"message":"broken"}\n';
  for (const body of [measured, broken]) {
    await ask("/collectors/api/1/envelope/", { method: "POST", body });
  }
  expect(backend.collectors.state).toMatchObject({
    events: [{ event: "APP_OPEN", properties: { flow: "x" } }],
    crashes: [[{ event_id: "2" }, { type: "event" }, { message: "broken" }]]
  });
});

test.each([
  [privacyUrl, "condizioni d'uso"],
  [dorvanIpzsPrivacyUrl, "Chi tratta i tuoi dati"],
  [dorvanPrivacyUrl, "Chi tratta i tuoi dati"],
  [dorvanTosUrl, "Le tue responsabilità"],
  [zendeskPrivacyUrl, "assistenza"],
  [acceptedPaymentMethodsFaqUrl, "Quali metodi di pagamento"],
  [zelvoSuppliersUrl, "I fornitori"],
  [pinPukHelpUrl, "PUK"],
  [cieIdStoreUrl, "CieID"],
  ["https://www.comune-montefiorito.example/servizi/tari-montefiorito", "Ufficio Tributi"],
  ["https://shop-zaffiro.example/giovani", "libri di testo"]
])("%s is here", async (address, text) => {
  // `siteAddress` turns the public address into one of this server, so the text is looked for in
  // the page served here.
  expect(await (await fetch(siteAddress(address, backend.url))).text()).toContain(text);
});

test("other sites keep their addresses", () => {
  expect(siteAddress("https://www.w3.org/x", backend.url)).toBe("https://www.w3.org/x");
});
