/** The machine with its real steps, store and workers against the initiatives' backend; only the screens are missing. */
import { createActor } from "xstate";
import { mariaRossi } from "@/../backends/data/citizens";
import type { Fault } from "@/../backends/state";
import { reaches, unlock } from "@/../tests/documentWallet";
import { type LaunchedApp, logIn, switchOn } from "@/../tests/launchedApp";
import { preferencesVarekTestSetEnabled } from "@/features/profile/store/persistedPreferencesActions";
import {
  getBooleanSelfDeclarationListFromContext,
  getMultiSelfDeclarationListFromContext
} from "@/features/varek/selfDeclarations";
import { setFastLoginOptIn } from "@/session/store/fastLoginActions";
import { askUserToRefreshSessionToken } from "@/session/store/tokenRefreshActions";

const family = "iniziative-valsole";
const psychologist = "iniziative-sanita";
const consentPath = "/varek/onboarding/consent";
const statusPath = "/varek/onboarding/*/status";

let phone: Awaited<ReturnType<typeof switchOn>>;
let app: LaunchedApp;
beforeEach(async () => {
  phone = await switchOn();
  // nothing is decided for as long as a test lasts
  phone.backend.state.handlingMs = 3_600_000;
  app = await phone.launch({ FETCH_TIMEOUT_MS: "2000" });
  app.dispatch(setFastLoginOptIn({ enabled: true }));
  app.dispatch(preferencesVarekTestSetEnabled({ isVarekTestEnabled: true }));
  await logIn(app);
});
afterEach(() => phone.off());

/** What the flow's stack does when it opens. */
const open = () => {
  // the app that was launched last has modules of its own
  const steps: typeof import("./onboarding") = require("./onboarding");
  const { varekOnboardingMachine }: typeof import("./onboardingMachine") =
    require("./onboardingMachine");
  const shown: Array<string> = [];
  const actor = createActor(
    varekOnboardingMachine.provide({
      actors: steps.createActorsImplementation(app.store),
      actions: steps.createActionsImplementation({
        show: screen => shown.push(screen.replace("VAREK_ONBOARDING_", "")),
        close: () => shown.push("closed"),
        replaceBy: ([screen]) => shown.push(screen)
      })
    })
  ).start();
  return { actor, shown };
};
type Flow = ReturnType<typeof open>;

const start = async ({ actor }: Flow, serviceId = family) => {
  actor.send({ type: "start-onboarding", serviceId });
  await reaches(actor, "DisplayingInitiativeInfo");
};

/** Presses every "Continua" twice, as fast as one can. */
const pressNext = ({ actor }: Flow) => {
  actor.send({ type: "next" });
  actor.send({ type: "next" });
};

const statements = { DisplayingSelfDeclarationList: "DisplayingBooleanSelfDeclarationList" };
const questions = {
  DisplayingSelfDeclarationList: {
    DisplayingMultiSelfDeclarationList: "DisplayingMultiSelfDeclarationItem"
  }
};

const answerQuestions = ({ actor }: Flow) => {
  const { context } = actor.getSnapshot();
  const declarations = getMultiSelfDeclarationListFromContext(context);
  for (const { _type, code, value } of declarations.slice(context.selfDeclarationsMultiPage)) {
    const data = { _type, code, value: value[1] ?? "" };
    actor.send({ type: "select-multi-consent", data });
    actor.send({ type: "select-multi-consent", data });
  }
};

const answerAll = (flow: Flow) => {
  const { actor } = flow;
  const { context } = actor.getSnapshot();
  for (const declaration of getBooleanSelfDeclarationListFromContext(context)) {
    pressNext(flow);
    expect(actor.getSnapshot().value).toEqual(statements);
    actor.send({ type: "toggle-bool-criteria", criteria: { ...declaration, value: true } });
  }
  pressNext(flow);
  answerQuestions(flow);
};

const declare = async (flow: Flow) => {
  pressNext(flow);
  await reaches(flow.actor, "DisplayingOmbrinCriteria");
  pressNext(flow);
  answerAll(flow);
};

const technicalError = { code: "ONBOARDING_TECHNICAL_ERROR", message: "" };
const toasts = () => {
  const { shownToasts }: typeof import("@/design/toasts") = require("@/design/toasts");
  return shownToasts.get().map(({ variant, message }) => `${variant}: ${message}`);
};

const applicationTo = (initiativeId: string) =>
  phone.backend.varek.joining.state.applications.get(`${mariaRossi} ${initiativeId}`);

it("a consent holds what was ticked and chosen, also when the session expires as it is sent", async () => {
  const flow = open();
  await start(flow);
  phone.backend.addFault({ path: consentPath, kind: "slow", delayMs: 50, times: 1 });
  await declare(flow);
  phone.backend.expireSessions();
  await app.until(() => app.events.includes(askUserToRefreshSessionToken.request.type));
  app.dispatch(askUserToRefreshSessionToken.success("yes"));
  await unlock(app);
  await reaches(flow.actor, "OnboardingCompleted");
  expect(applicationTo("bonus-famiglia")?.consent).toEqual({
    initiativeId: "bonus-famiglia",
    ombrinAccept: true,
    selfDeclarationList: [
      { _type: "boolean", code: "figli", accepted: true },
      { _type: "boolean", code: "altri-bonus", accepted: true },
      { _type: "multi", code: "nucleo", value: "Tre persone" },
      { _type: "multi", code: "lavoro", value: "Lavoro a tempo parziale" },
      { _type: "multi", code: "spesa", value: "Corsi e lingue" }
    ]
  });
  const answers = phone.backend.requests(consentPath).map(({ status }) => status);
  expect(answers.filter(status => status !== 401)).toEqual([202]);
});

it.each<[string, Partial<Fault>, string, object]>([
  [
    "whose answer is lost",
    { afterWork: true },
    "OnboardingCompleted",
    { failure: undefined, isUnclear: false }
  ],
  [
    "that is refused",
    { kind: "status", status: 403, body: technicalError },
    "OnboardingFailure",
    { failure: "GENERIC", isUnclear: false }
  ],
  [
    "refused for good",
    { kind: "status", status: 401 },
    "OnboardingFailure",
    { failure: "SESSION_EXPIRED", isUnclear: false }
  ]
])("a consent %s is sent once, and told as it ended", async (...row) => {
  const [, fault, state, told] = row;
  const flow = open();
  await start(flow);
  phone.backend.addFault({ path: consentPath, kind: "offline", ...fault });
  await declare(flow);
  await reaches(flow.actor, state);
  expect(flow.actor.getSnapshot().context).toMatchObject(told);
  expect(phone.backend.requests(consentPath)).toHaveLength(1);
  expect(app.events.includes("VAREK_JOINED")).toBe(state === "OnboardingCompleted");
});

const untold = "warning: Sembra che le cose vadano un po' a rilento";
const failed = "error: Si è verificato un errore imprevisto";

it.each<[string, ReadonlyArray<Fault>, string, number]>([
  [
    "that was taken, as nobody can tell,",
    [
      { path: consentPath, kind: "offline", afterWork: true },
      { path: statusPath, kind: "offline" }
    ],
    untold,
    1
  ],
  ["that never arrives", [{ path: consentPath, kind: "offline" }], untold, 2],
  [
    "that fails",
    [{ path: consentPath, kind: "status", status: 500, body: technicalError }],
    failed,
    2
  ]
])("a consent %s costs no answer, and goes out again only if it has to", async (...row) => {
  const [, faults, told, requests] = row;
  const flow = open();
  const { backend } = phone;
  await start(flow);
  backend.addFault(...faults);
  await declare(flow);
  await reaches(flow.actor, questions);
  expect([flow.shown.at(-1), toasts()]).toEqual(["MULTI_SELF_DECLARATIONS", [told]]);

  backend.clearFaults();
  backend.addFault({ path: statusPath, kind: "status", status: 500, body: technicalError });
  answerQuestions(flow);
  await reaches(flow.actor, questions);
  expect(backend.requests(consentPath)).toHaveLength(1);

  backend.clearFaults();
  answerQuestions(flow);
  await reaches(flow.actor, "OnboardingCompleted");
  expect(backend.requests(consentPath)).toHaveLength(requests);
  expect(applicationTo("bonus-famiglia")?.consent).toHaveProperty("selfDeclarationList.length", 5);
});

it("a consent that the backend takes after the app has given up counts", async () => {
  const flow = open();
  await start(flow);
  phone.backend.addFault({ path: consentPath, kind: "offline" });
  await declare(flow);
  await app.until(() => phone.backend.requests(statusPath)[1]?.status);
  Object.assign(applicationTo("bonus-famiglia")!, { status: "ON_EVALUATION" });
  await reaches(flow.actor, "OnboardingCompleted");
});

it.each([
  ["counts once it was taken", "ON_EVALUATION", "OnboardingCompleted"],
  ["costs no answer while all fails", "ACCEPTED_TC", "DisplayingOmbrinCriteria"]
])("a failed consent %s, also for who goes back to the beginning", async (...row) => {
  const [, status, state] = row;
  const flow = open();
  const { backend } = phone;
  await start(flow);
  const failing = { kind: "status", status: 500, body: technicalError } as const;
  backend.addFault({ ...failing, path: consentPath });
  await declare(flow);
  await reaches(flow.actor, questions);
  while (flow.actor.getSnapshot().value !== "DisplayingInitiativeInfo") {
    flow.actor.send({ type: "back" });
  }
  Object.assign(applicationTo("bonus-famiglia")!, { status });
  if (status === "ACCEPTED_TC") {
    backend.addFault({ ...failing, path: "/varek/onboarding/*" });
  }
  pressNext(flow);
  await reaches(flow.actor, state);
  const { selfDeclarationsMultiAnwsers } = flow.actor.getSnapshot().context;
  expect(Object.keys(selfDeclarationsMultiAnwsers)).toHaveLength(3);
  const hasJoined = state === "OnboardingCompleted";
  expect([app.events.includes("VAREK_JOINED"), toasts()]).toEqual([
    hasJoined,
    hasJoined ? [] : [failed]
  ]);
});

it("who goes back to the beginning learns there why they can't join, and loses nothing by another failure", async () => {
  const flow = open();
  await start(flow);
  pressNext(flow);
  await reaches(flow.actor, "DisplayingOmbrinCriteria");
  flow.actor.send({ type: "back" });
  phone.backend.addFault({ path: "/varek/onboarding/*", kind: "status", status: 500 });
  pressNext(flow);
  await reaches(flow.actor, "DisplayingOmbrinCriteria");
  phone.backend.clearFaults();
  flow.actor.send({ type: "back" });
  phone.backend.varek.state.refusal = "ONBOARDING_BUDGET_EXHAUSTED";
  pressNext(flow);
  await reaches(flow.actor, "OnboardingFailure");
  expect(flow.actor.getSnapshot().context.failure).toBe("BUDGET_EXHAUSTED");
});

it.each([
  ["accepts the terms", "ONBOARDING_OK", "ONBOARDED"],
  ["sends the answers", "ON_EVALUATION", "ON_EVALUATION"]
] as const)("who %s after they have applied on another phone reads so", async (...row) => {
  const [step, status, failure] = row;
  const flow = open();
  await start(flow);
  if (step === "sends the answers") {
    pressNext(flow);
    await reaches(flow.actor, "DisplayingOmbrinCriteria");
    pressNext(flow);
  }
  const { applications } = phone.backend.varek.joining.state;
  applications.set(`${mariaRossi} bonus-famiglia`, { status, since: Date.now() });
  (step === "sends the answers" ? answerAll : pressNext)(flow);
  await reaches(flow.actor, "OnboardingFailure");
  expect(flow.actor.getSnapshot().context.failure).toBe(failure);
});

it("nothing is sent for a flow that was left while the session was being renewed", async () => {
  const flow = open();
  await start(flow);
  phone.backend.expireSessions();
  flow.actor.send({ type: "next" });
  await app.until(() => app.events.includes(askUserToRefreshSessionToken.request.type));
  flow.actor.stop();
  app.dispatch(askUserToRefreshSessionToken.success("yes"));
  await unlock(app);
  await app.until(() => app.events.includes("REFRESH_SESSION_TOKEN_SUCCESS"));
  const next = open();
  await start(next);
  next.actor.send({ type: "next" });
  await reaches(next.actor, "DisplayingOmbrinCriteria");
  const terms = phone.backend.requests("/varek/onboarding/", "PUT").map(({ status }) => status);
  expect(terms).toEqual([401, 204]);
});

it.each<[string, Partial<Fault>, string, string]>([
  [
    "taken",
    { kind: "slow", afterWork: true, delayMs: 100 },
    "ON_EVALUATION",
    "success: La tua richiesta è stata inviata!"
  ],
  ["refused", { kind: "status", status: 403, body: technicalError }, "ACCEPTED_TC", failed],
  ["lost", { kind: "offline" }, "ACCEPTED_TC", untold]
])("a link to another service begins anew once a consent was %s", async (...row) => {
  const [, fault, status, told] = row;
  const flow = open();
  await start(flow);
  phone.backend.addFault({ path: consentPath, kind: "offline", ...fault });
  await declare(flow);
  await start(flow, psychologist);
  expect(flow.actor.getSnapshot().context).toMatchObject({
    initiative: { initiativeId: "bonus-psicologo" },
    requiredCriteria: undefined,
    selfDeclarationsBoolAnswers: {}
  });
  expect([applicationTo("bonus-famiglia")?.status, toasts()]).toEqual([status, [told]]);
});

it.each([
  ["that requires nothing is joined once", psychologist, "OnboardingCompleted", 1],
  ["tells again what it requires", family, "DisplayingOmbrinCriteria", 2]
])("an initiative %s, though its first answer is lost", async (...row) => {
  const [, serviceId, state, requests] = row;
  const flow = open();
  await start(flow, serviceId);
  const path = "/varek/onboarding/initiative";
  phone.backend.addFault({ path, kind: "offline", afterWork: true, times: 1 });
  flow.actor.send({ type: "next" });
  await reaches(flow.actor, state);
  expect(phone.backend.requests(path)).toHaveLength(requests);
  expect(app.events.includes("VAREK_JOINED")).toBe(state === "OnboardingCompleted");
});

it("criteria that hold nothing join nobody: the consent does, again for who presses again", async () => {
  const flow = open();
  const { backend } = phone;
  backend.varek.joining.state.mix = "none";
  const body = { ombrinCriteria: [], selfDeclarationList: [] };
  backend.addFault(
    { path: "/varek/onboarding/initiative", kind: "status", status: 200, body },
    { path: consentPath, kind: "status", status: 500, body: technicalError, times: 1 }
  );
  await start(flow);
  pressNext(flow);
  await reaches(flow.actor, "DisplayingInitiativeInfo");
  expect(toasts()).toEqual([failed]);
  pressNext(flow);
  await reaches(flow.actor, "OnboardingCompleted");
  expect(new Set(flow.shown)).toEqual(new Set(["INITIATIVE_DETAILS", "COMPLETION"]));
  expect(applicationTo("bonus-famiglia")).toMatchObject({
    status: "ON_EVALUATION",
    consent: { ombrinAccept: true, selfDeclarationList: [] }
  });
});

it("each way back is one step, which keeps what was declared", async () => {
  const flow = open();
  await start(flow);
  flow.actor.send({ type: "next" });
  await reaches(flow.actor, "DisplayingOmbrinCriteria");
  flow.actor.send({ type: "next" });
  const { context } = flow.actor.getSnapshot();
  for (const declaration of getBooleanSelfDeclarationListFromContext(context)) {
    flow.actor.send({ type: "toggle-bool-criteria", criteria: { ...declaration, value: true } });
  }
  flow.actor.send({ type: "next" });
  const [question] = getMultiSelfDeclarationListFromContext(context);
  flow.actor.send({
    type: "select-multi-consent",
    data: { _type: "multi", code: question?.code ?? "", value: "Due persone" }
  });
  flow.shown.length = 0;
  const pages = [1, 2, 3, 4, 5].map(() => {
    const page = flow.actor.getSnapshot().context.selfDeclarationsMultiPage;
    flow.actor.send({ type: "back" });
    return page;
  });
  expect(pages).toEqual([1, 0, 0, 0, 0]);
  expect(flow.shown).toEqual(["SELF_DECLARATIONS", "OMBRINACCEPTANCE", "INITIATIVE_DETAILS"]);
  expect(flow.actor.getSnapshot().context.selfDeclarationsBoolAnswers).toEqual({
    figli: true,
    "altri-bonus": true
  });
});

it.each([
  ["checks", "DisplayingOmbrinCriteria", 0],
  ["statements", statements, 2],
  ["questions", questions, 3]
] as const)("of an initiative with %s only, the citizen sees nothing else", async (...row) => {
  const [mix, first, declared] = row;
  phone.backend.varek.joining.state.mix = mix;
  const flow = open();
  await start(flow);
  pressNext(flow);
  await reaches(flow.actor, first);
  flow.actor.send({ type: "back" });
  expect(flow.actor.getSnapshot().value).toBe("DisplayingInitiativeInfo");
  pressNext(flow);
  await reaches(flow.actor, first);
  answerAll(flow);
  await reaches(flow.actor, "OnboardingCompleted");
  const { consent } = applicationTo("bonus-famiglia") ?? {};
  expect(consent).toHaveProperty("selfDeclarationList.length", declared);
});

it("each initiative for developers ends as its name says, again and again", async () => {
  const ends = [
    ["checks", "declarations"],
    ["checks", "declarations"],
    [],
    ["checks"],
    ["declarations"],
    "GENERIC",
    "INITIATIVE_NOT_STARTED",
    "INITIATIVE_ENDED",
    "BUDGET_EXHAUSTED",
    "UNSATISFIED_REQUIREMENTS",
    "USER_NOT_IN_WHITELIST",
    "ON_EVALUATION",
    "NOT_ELIGIBLE",
    "ONBOARDED",
    "UNSUBSCRIBED"
  ];
  for (const [index, end] of [...ends.entries(), ...ends.entries()]) {
    const flow = open();
    const serviceId = `TESTSRV${String(index + 1).padStart(2, "0")}`;
    if (typeof end === "string") {
      flow.actor.subscribe(({ value }) => {
        if (value === "DisplayingInitiativeInfo") {
          flow.actor.send({ type: "next" });
        }
      });
      flow.actor.send({ type: "start-onboarding", serviceId });
      await reaches(flow.actor, "OnboardingFailure");
      expect([serviceId, flow.actor.getSnapshot().context.failure]).toEqual([serviceId, end]);
      continue;
    }
    await start(flow, serviceId);
    pressNext(flow);
    if (end.includes("checks")) {
      await reaches(flow.actor, "DisplayingOmbrinCriteria");
      pressNext(flow);
    }
    if (end.includes("declarations")) {
      await reaches(flow.actor, statements);
      answerAll(flow);
    }
    await reaches(flow.actor, "OnboardingCompleted");
  }
});

const refusals: ReadonlyArray<[path: string, status: number, body: object, failure: string]> = [
  ["service/*", 404, {}, "GENERIC"],
  // the session holds, but not for this backend
  ["service/*", 401, {}, "SESSION_EXPIRED"],
  ["*/status", 200, { status: "SUSPENDED" }, "ONBOARDED"],
  ["*/status", 200, { status: "UNSUBSCRIBED" }, "UNSUBSCRIBED"],
  ["", 403, { code: "ONBOARDING_INITIATIVE_NOT_FOUND" }, "NOT_FOUND"],
  ["initiative", 403, { code: "ONBOARDING_BUDGET_EXHAUSTED" }, "BUDGET_EXHAUSTED"],
  ["initiative", 403, { code: "ONBOARDING_TECHNICAL_ERROR" }, "GENERIC"],
  ["initiative", 403, {}, "GENERIC"]
];

it("tells why the citizen can't join, and closes", async () => {
  for (const [path, status, body, failure] of refusals) {
    const { actor, shown } = open();
    phone.backend.addFault({
      path: `/varek/onboarding/${path}`,
      kind: "status",
      status,
      body: { message: "", statusDate: new Date().toISOString(), ...body },
      times: 1
    });
    actor.subscribe(({ value }) => {
      if (value === "DisplayingInitiativeInfo") {
        actor.send({ type: "next" });
      }
    });
    actor.send({ type: "start-onboarding", serviceId: family });
    await reaches(actor, "OnboardingFailure");
    expect([path, body, actor.getSnapshot().context.failure]).toEqual([path, body, failure]);
    actor.send({ type: "next" });
    const isKnown = !path.startsWith("service");
    expect(shown.at(-1)).toBe(isKnown ? "VAREK_DETAILS_MAIN" : "FAILURE");
    actor.send({ type: "back" });
    expect(shown.at(-1)).toBe("closed");
  }
});
