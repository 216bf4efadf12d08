import { mariaRossi } from "@/../backends/data/citizens";
import { type RunningBackend, startBackend } from "@/../backends/testing";
import { untilAsked, untilDelivered } from "@/../tests/answers";
import { unlock } from "@/../tests/documentWallet";
import { logIn, switchOn } from "@/../tests/launchedApp";
import { type SignedIn, signedIn } from "@/../tests/signedIn";
import type { Anno } from "@/features/cultureCard/api/records";
import { cdcEnrollUserToBonus, cdcRequestBonusList } from "@/features/cultureCard/store/cdcActions";
import { I18n } from "@/i18n/engine";
import { watchCheckSessionSaga } from "@/session/saga/checkSession";
import {
  idpSelected,
  loginSuccess,
  sessionInformationLoadSuccess
} from "@/session/store/authenticationActions";
import { setFastLoginOptIn } from "@/session/store/fastLoginActions";
import { askUserToRefreshSessionToken } from "@/session/store/tokenRefreshActions";
import { watchBonusCdcSaga } from "./cdc";

jest.mock("@/app/config", () => ({ ...jest.requireActual("@/app/config"), fetchMaxRetries: 1 }));
jest.mock("@redux-saga/delay-p", () => ({
  __esModule: true,
  // the pauses between two looks aren't needed here
  default: (ms: number) =>
    new Promise(resolve => setTimeout(() => resolve(true), ms > 2000 ? ms : 0).unref())
}));

const path = "/bonus/cdc/beneficiario/registrazione";
const yearsPath = "/bonus/cdc/beneficiario/stato";

let backend: RunningBackend;
let session: SignedIn;
beforeEach(async () => {
  backend = await startBackend();
  let token = "";
  session = await signedIn(backend, function* (own) {
    token = own.token();
    yield* watchCheckSessionSaga(own);
    yield* watchBonusCdcSaga(`${backend.url}/bonus`);
  });
  session.store.dispatch(
    idpSelected({ id: "posteid", name: "Poste ID", logo: "", profileUrl: "" })
  );
  session.store.dispatch(loginSuccess({ token, idp: "posteid" }));
  session.store.dispatch(sessionInformationLoadSuccess({ bpdToken: `bpd-${token}` }));
});
afterEach(async () => {
  session.end();
  await backend.close();
});

const living = (years: string, residence: "italy" | "notItaly") =>
  years.split(" ").map(year => ({ year: year as Anno, residence }));

/** How it ended, and how often the registration went out. */
const enrol = async (...selection: ReadonlyArray<ReturnType<typeof living>>) => {
  const { success, failure } = cdcEnrollUserToBonus;
  const answer = await session.ask(
    cdcEnrollUserToBonus.request(selection.flat()),
    (action): action is ReturnType<typeof success> | ReturnType<typeof failure> =>
      success.match(action) || failure.match(action)
  );
  return {
    result: success.match(answer) ? answer.payload : "failed",
    sent: backend.requests(path, "POST").length
  };
};

it("asks which years can be requested, and requests those spent in Italy", async () => {
  const { payload: years } = await session.ask(
    cdcRequestBonusList.request(),
    cdcRequestBonusList.success.match
  );
  expect(years).toContainEqual({ year: "2022", status: "ATTIVABILE" });

  const { result } = await enrol(living("2024", "notItaly"), living("2022 2021", "italy"));
  expect(result).toEqual({
    kind: "partialSuccess",
    value: [
      { year: "2022", outcome: "OK" },
      { year: "2021", outcome: "CIT_REGISTRATO" },
      { year: "2024", outcome: "RESIDENCE_ABROAD" }
    ]
  });
  expect(await enrol(living("2024", "notItaly"))).toEqual({
    result: { kind: "requirementsError" },
    sent: 1
  });
  // none was taken, and no later try would help
  expect((await enrol(living("2022", "italy"))).result).toEqual({
    kind: "partialSuccess",
    value: [{ year: "2022", outcome: "CIT_REGISTRATO" }]
  });
});

it("the rankings bring the cards that were asked for, and a message", async () => {
  backend.state.handlingMs = 0;
  await enrol(living("2022 2024", "italy"));
  const maria = backend.state.citizens.get(mariaRossi)!;
  const { markdown } = await untilDelivered(
    maria,
    `${I18n.t("bonus.cdc.title")}: le graduatorie sono definitive`
  );
  expect(markdown).toContain("2022, 2024");
  expect(backend.cultureCard.yearsFor(mariaRossi).get("2024")).toBe("ATTIVO");
});

it("isn't the whole while a year spent abroad is left out, though every other was taken", async () => {
  const { result } = await enrol(living("2022", "italy"), living("2024", "notItaly"));
  expect(result).toMatchObject({ kind: "partialSuccess" });
});

it("tells which part of the request was wrong, and sends it once", async () => {
  expect(await enrol(living("22", "italy"))).toEqual({
    result: { kind: "wrongFormat", reason: "FORMATO_ANNI_ERRATO" },
    sent: 1
  });
});

const both = ["2022", "2024"].map(year => ({ year, outcome: "OK" }));

it.each([
  ["taken, but its answer gets lost", { afterWork: true }, { kind: "success", value: both }],
  [
    "taken, but answered 500",
    { kind: "status", status: 500, afterWork: true },
    { kind: "success", value: both }
  ],
  ["never heard", {}, "failed"]
] as const)("a registration that is %s goes out once", async (_, fault, result) => {
  backend.addFault({ path, method: "POST", kind: "offline", ...fault });
  expect(await enrol(living("2022 2024", "italy"))).toEqual({ result, sent: 1 });
});

it.each([
  ["was taken, as nobody could tell, counts", true, 1],
  ["was never heard goes out again", false, 2]
])("a failed registration that %s when it is tried again", async (_, afterWork, sent) => {
  backend.addFault(
    { path, kind: "offline", afterWork },
    { path: yearsPath, kind: "status", status: 403 }
  );
  const years = living("2022 2024", "italy");
  expect(await enrol(years)).toEqual({ result: "failed", sent: 1 });
  // nor can anybody tell now
  expect(await enrol(years)).toEqual({ result: "failed", sent: 1 });
  backend.clearFaults();
  backend.addFault({ path: yearsPath, kind: "status", status: 500, times: 1 });
  expect(await enrol(years)).toEqual({ result: { kind: "success", value: both }, sent });
});

it("a registration that was taken counts, though the years don't tell it in time", async () => {
  const listaStatoPerAnno = both.map(({ year }) => ({
    annoRiferimento: year,
    statoBeneficiario: "ATTIVABILE"
  }));
  backend.addFault(
    { path, kind: "offline", afterWork: true, times: 1 },
    { path: yearsPath, kind: "status", status: 200, body: { listaStatoPerAnno } }
  );
  const years = living("2022 2024", "italy");
  expect(await enrol(years)).toEqual({ result: "failed", sent: 1 });
  expect(await enrol(years)).toEqual({ result: { kind: "success", value: both }, sent: 2 });
});

it("a registration that the backend takes after the app has given up goes out once", async () => {
  backend.addFault({ path, kind: "offline" });
  const enrolled = enrol(living("2022 2024", "italy"));
  await untilAsked(backend, yearsPath, 2);
  backend.cultureCard.yearsFor(mariaRossi).set("2022", "VALUTAZIONE").set("2024", "VALUTAZIONE");
  expect(await enrolled).toEqual({ result: { kind: "success", value: both }, sent: 1 });
});

it.each([
  ["VALUTAZIONE", "ATTIVABILE"],
  ["ATTIVO", "INATTIVABILE"]
] as const)(
  "tells which years were taken (%s) and which not (%s) when the answer gets lost",
  async (taken, other) => {
    backend.addFault({ path, method: "POST", kind: "offline" });
    backend.cultureCard.yearsFor(mariaRossi).set("2022", taken).set("2024", other);
    const { result } = await enrol(living("2022 2024", "italy"));
    const value = [
      { year: "2022", outcome: "OK" },
      { year: "2024", outcome: "NOT_TAKEN" }
    ];
    expect(result).toEqual({ kind: "partialSuccess", value });
  }
);

describe("an expired session", () => {
  it.each([
    ["the years are told", cdcRequestBonusList.request(), cdcRequestBonusList.success, yearsPath],
    [
      "the chosen years are requested once",
      cdcEnrollUserToBonus.request(living("2022 2024", "italy")),
      cdcEnrollUserToBonus.success,
      path
    ]
  ])("is renewed, and %s", async (_, request, { type }, asked) => {
    const phone = await switchOn();
    const app = await phone.launch();
    app.dispatch(setFastLoginOptIn({ enabled: true }));
    await logIn(app);
    phone.backend.expireSessions();
    app.dispatch(request);
    await app.until(() => app.events.includes(askUserToRefreshSessionToken.request.type));
    app.dispatch(askUserToRefreshSessionToken.success("yes"));
    await unlock(app);
    await app.until(() => app.events.includes(type));
    const statuses = phone.backend.requests(asked).map(({ status }) => status);
    expect(statuses.filter(status => status !== 401)).toEqual([200]);
    await phone.off();
  });
});

it("a registration that is refused for its token alone fails, and asks for nothing else", async () => {
  backend.addFault({ path, method: "POST", kind: "status", status: 401 });
  expect(await enrol(living("2022", "italy"))).toEqual({ result: "failed", sent: 1 });
  expect(backend.requests(yearsPath)).toEqual([]);
});
