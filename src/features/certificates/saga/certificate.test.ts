import { mariaRossi } from "@/../backends/data/citizens";
import { type LaunchedApp, logIn, switchOn } from "@/../tests/launchedApp";
import * as pot from "@/core/pot";
import {
  euCovidCertificateFromAuthCodeSelector,
  euCovidCertificateShouldBeLoadedSelector,
  euCovidCertificateWasInterruptedSelector
} from "@/features/certificates/store/euCovidCert";
import { euCovidCertificateGet } from "@/features/certificates/store/euCovidCertActions";
import { clearCache } from "@/features/profile/store/profileActions";

const operation = "/api/v1/eucovidcert/certificate";
const header_info = { title: "Titolo", subtitle: "Sottotitolo", logo_id: "../a b" };
const qr_code = { mime_type: "image/png", content: "iVBORw0KGgo=" };
const qrCode = { mimeType: qr_code.mime_type, content: qr_code.content };

let phone: Awaited<ReturnType<typeof switchOn>>;
let app: LaunchedApp;
beforeAll(async () => {
  phone = await switchOn();
  app = await phone.launch();
  await logIn(app);
});
afterAll(() => phone.off());
beforeEach(() => {
  app.dispatch(clearCache());
  phone.backend.clearFaults();
  phone.backend.state.log.length = 0;
  app.waits.length = 0;
});

const held = (code = "code") => euCovidCertificateFromAuthCodeSelector(app.store.getState(), code);
const shouldBeLoaded = (code = "code") =>
  euCovidCertificateShouldBeLoadedSelector(app.store.getState(), code);
const load = async (code = "code") => {
  app.dispatch(euCovidCertificateGet.request(code));
  await app.until(() => !pot.isLoading(held(code)));
  return held(code);
};
const answerOnce = (status: number, body?: object) =>
  phone.backend.addFault({ path: operation, kind: "status", status, body, times: 1 });
/** After this, no earlier failure delays the next request. */
const forgetFailures = async () => {
  answerOnce(403);
  await load("other");
};

it.each([
  [
    { status: "valid", header_info, qr_code, uvci: "id", info: "info", detail: "detail" },
    {
      kind: "valid",
      id: "id",
      qrCode,
      markdownInfo: "info",
      markdownDetails: "detail"
    }
  ],
  [
    { status: "valid", header_info, qr_code },
    { kind: "valid", qrCode }
  ],
  [
    { status: "revoked", header_info, revoked_on: "2026-12-01T09:30:00.000Z" },
    { kind: "revoked", revokedOn: new Date("2026-12-01T09:30:00.000Z") }
  ],
  [
    { status: "expired", header_info, info: "info" },
    { kind: "expired", markdownInfo: "info" }
  ]
])("a certificate is kept for an hour: %j", async (body, expected) => {
  answerOnce(200, body);
  const certificate = pot.toUndefined(await load());
  const logoUrl = `${phone.backend.url}/content/logos/eucovidcert/..%2Fa%20b.png`;
  expect(certificate).toEqual({
    kind: "success",
    authCode: "code",
    lastUpdate: expect.any(Date),
    value: { ...expected, headerData: { title: "Titolo", subTitle: "Sottotitolo", logoUrl } }
  });
  expect(shouldBeLoaded()).toBe(false);
  const since = certificate?.lastUpdate.getTime() ?? 0;
  const clock = jest.spyOn(Date, "now");
  clock.mockReturnValue(since + 3_599_999);
  expect(shouldBeLoaded()).toBe(false);
  for (const later of [3_600_000, -1]) {
    // a clock that was ahead tells nothing
    clock.mockReturnValue(since + later);
    expect(shouldBeLoaded()).toBe(true);
  }
  clock.mockRestore();
});

it.each([
  [400, "wrongFormat"],
  [403, "notFound"],
  [410, "notOperational"],
  [504, "temporarilyNotAvailable"]
])("a refusal is an answer, but none that lasts: %d is %s", async (status, kind) => {
  answerOnce(status, {});
  expect(pot.toUndefined(await load())).toMatchObject({ kind, authCode: "code" });
  expect(shouldBeLoaded()).toBe(true);
});

it("what only fails doesn't take a certificate that is held from its citizen, a refusal does", async () => {
  const shown = () => pot.toUndefined(held())?.kind;
  answerOnce(200, { status: "valid", header_info, qr_code });
  await load();
  for (const status of [504, 500]) {
    answerOnce(status, {});
    await load();
    expect([shown(), shouldBeLoaded()]).toEqual(["success", true]);
  }
  answerOnce(403, {});
  await load();
  expect(shown()).toBe("notFound");
});

it.each([
  [401, {}, "response status code 401"],
  [500, {}, "response status code 500"],
  [503, {}, "some value at [root] is not a known property"],
  [200, { status: "expired", header_info }, /some value at \[root.*info\] is not a valid/],
  [
    200,
    { status: "valid", header_info, qr_code: { ...qr_code, mime_type: "image/svg+xml" } },
    /mime_type/
  ]
])("what can't be used is a failure that shows no data: %d %j", async (status, body, message) => {
  answerOnce(status, body);
  const certificate = await load();
  expect(pot.isError(certificate) && certificate.error.message).toMatch(message);
  expect(shouldBeLoaded()).toBe(true);
  expect(app.events).not.toContain("REFRESH_SESSION_TOKEN_REQUEST");
  await forgetFailures();
});

it("a failure delays the next request, whatever its code, until one succeeds", async () => {
  for (const code of ["one", "two"]) {
    answerOnce(500);
    await load(code);
  }
  answerOnce(403);
  await load("three");
  answerOnce(403);
  await load("four");
  expect(app.waits.filter(wait => [2000, 4000, 8000].includes(wait))).toEqual([2000, 4000]);
});

it("a newer request takes the place of the one under way, which can be asked again", async () => {
  phone.backend.addFault({ path: operation, kind: "silent", times: 1 });
  const wasInterrupted = () =>
    euCovidCertificateWasInterruptedSelector(app.store.getState(), "first");
  app.dispatch(euCovidCertificateGet.request("first"));
  expect(wasInterrupted()).toBe(false);
  await load("second");
  expect(wasInterrupted()).toBe(true);
  expect(shouldBeLoaded("first")).toBe(true);
  expect(pot.toUndefined(await load("first"))).toMatchObject({ kind: "notFound" });
  expect(wasInterrupted()).toBe(false);
});

it("asks in the languages of the profile", async () => {
  await load();
  const profile = phone.backend.state.citizens.get(mariaRossi)?.profile;
  const [request] = phone.backend.requests(operation, "POST");
  expect(JSON.parse(request?.body ?? "")).toEqual({
    accessData: {
      auth_code: "code",
      preferred_languages: profile?.preferred_languages ?? ["it_IT"]
    }
  });
});

it("nothing of it is left to who comes after an expired session", async () => {
  answerOnce(200, { status: "valid", header_info, qr_code });
  await load();
  app.dispatch(clearCache());
  expect(held()).toEqual(pot.none);
});
