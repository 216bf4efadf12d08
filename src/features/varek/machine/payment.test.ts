/** The machine with its real steps, store and workers against a merchant's till; only the screens are missing. */
import { createActor } from "xstate";
import { mariaRossi } from "@/../backends/data/citizens";
import type { Fault } from "@/../backends/state";
import type { RefusalCode } from "@/../backends/varek/refusals";
import { reaches, unlock } from "@/../tests/documentWallet";
import { type LaunchedApp, logIn, switchOn } from "@/../tests/launchedApp";
import { preferencesVarekTestSetEnabled } from "@/features/profile/store/persistedPreferencesActions";
import { setFastLoginOptIn } from "@/session/store/fastLoginActions";
import { askUserToRefreshSessionToken } from "@/session/store/tokenRefreshActions";
import type { PaymentEvent } from "./paymentMachine";

let phone: Awaited<ReturnType<typeof switchOn>>;
let app: LaunchedApp;
beforeEach(async () => {
  phone = await switchOn();
  app = await phone.launch({ FETCH_TIMEOUT_MS: "1000" });
  app.dispatch(setFastLoginOptIn({ enabled: true }));
  app.dispatch(preferencesVarekTestSetEnabled({ isVarekTestEnabled: true }));
  await logIn(app);
});
afterEach(() => phone.off());

/** What the payment's stack does when it opens. */
const open = () => {
  // the app that was launched last has modules of its own
  const steps: typeof import("./payment") = require("./payment");
  const { varekPaymentMachine }: typeof import("./paymentMachine") = require("./paymentMachine");
  const shown: Array<string> = [];
  const toast = {
    error: (text: string) => shown.push(text),
    success: (text: string) => shown.push(text)
  };
  const actor = createActor(
    varekPaymentMachine.provide({
      actors: steps.createActorsImplementation(app.store, toast),
      actions: steps.createActionsImplementation(
        {
          show: screen => shown.push(screen.replace("VAREK_PAYMENT_", "")),
          leaveWith: () => shown.push("closed")
        },
        toast
      )
    })
  ).start();
  return { actor, shown };
};
type Flow = ReturnType<typeof open>;

const sell = () => phone.backend.varek.till.sell();
const begin = ({ actor }: Flow, trxCode = sell().trxCode) => {
  actor.send({ type: "authorize-payment", trxCode });
  return trxCode;
};
const confirm = ({ actor }: Flow, trxCode: string) => actor.send({ type: "next", trxCode });

/** Of one purchase up to its confirmation. */
const read = async (flow: Flow) => {
  const trxCode = begin(flow);
  await reaches(flow.actor, "AwaitingConfirmation");
  return trxCode;
};

const authorizing = "/varek/payment/qr-code/*/authorize";
const tryAgain = "C’è stato un errore, riprova";

const statuses = () => phone.backend.varek.till.state.purchases.map(({ status }) => status);
/** as the initiative lists them */
const purchases = () =>
  phone.backend.varek.state.participations
    .get(mariaRossi)
    ?.flatMap(({ operations }) => operations)
    .filter(({ listed }) => "amountCents" in listed && listed.amountCents === 8400).length;

it.each<[string, Partial<Fault>, string, string | undefined, number]>([
  [
    "whose answer is lost",
    { kind: "offline", afterWork: true },
    "AuthorizationSuccess",
    undefined,
    1
  ],
  [
    "told as failed",
    {
      kind: "status",
      status: 500,
      body: { code: "PAYMENT_GENERIC_ERROR", message: "" },
      afterWork: true
    },
    "AuthorizationSuccess",
    undefined,
    1
  ],
  ["that never arrives", {}, "AuthorizationFailure", "GENERIC", 0],
  [
    "that nobody can tell of",
    { path: "/varek/payment/*", afterWork: true },
    "AuthorizationFailure",
    "GENERIC",
    1
  ],
  ["that fails", { kind: "status", status: 500 }, "AuthorizationFailure", "GENERIC", 0],
  [
    "that asks for more than is left",
    { kind: "status", status: 403, body: { code: "PAYMENT_BUDGET_EXHAUSTED", message: "" } },
    "AuthorizationFailure",
    "BUDGET_EXHAUSTED",
    0
  ],
  [
    "refused for good",
    { kind: "status", status: 401 },
    "AuthorizationFailure",
    "SESSION_EXPIRED",
    0
  ],
  ["refused for now", { kind: "status", status: 429 }, "AwaitingConfirmation", undefined, 0]
])(
  "a confirmation %s is paid at most once, and told as it ended",
  async (_, fault, state, failure, paid) => {
    const flow = open();
    const trxCode = await read(flow);
    phone.backend.addFault({ path: authorizing, kind: "offline", ...fault });
    confirm(flow, trxCode);
    await reaches(flow.actor, "Authorizing");
    await reaches(flow.actor, state);
    expect(flow.actor.getSnapshot().context.failure).toBe(failure);
    expect(purchases()).toBe(paid);
  }
);

it("a confirmation without a network isn't sent, and can be given again", async () => {
  const flow = open();
  const trxCode = await read(flow);
  const {
    changeSettings
  }: typeof import("@/platform/simulated/phone") = require("@/platform/simulated/phone");
  changeSettings({ isOnline: false });
  confirm(flow, trxCode);
  await reaches(flow.actor, "Authorizing");
  await reaches(flow.actor, "AwaitingConfirmation");
  expect(flow.shown).toEqual(["AUTHORIZATION", tryAgain, "AUTHORIZATION"]);
  changeSettings({ isOnline: true });
  confirm(flow, trxCode);
  await reaches(flow.actor, "AuthorizationSuccess");
  expect(purchases()).toBe(1);
});

it("a confirmation that takes longer than anybody waits is told as paid", async () => {
  const flow = open();
  const trxCode = await read(flow);
  const [purchase] = phone.backend.varek.till.state.purchases;
  phone.backend.addFault({ path: authorizing, kind: "silent" });
  app.waits.length = 0;
  confirm(flow, trxCode);
  // it isn't paid yet when the app first asks
  await app.until(() => app.waits.includes(2000));
  purchase!.status = "AUTHORIZED";
  await reaches(flow.actor, "AuthorizationSuccess");
  expect(flow.shown).toEqual(["AUTHORIZATION", "RESULT"]);
});

it.each([
  ["paid", "Operazione autorizzata con successo!", "AUTHORIZED"],
  ["refused", "Si è verificato un errore imprevisto", "IDENTIFIED"]
])(
  "a purchase whose stack is gone before it is %s is told all the same",
  async (_, told, status) => {
    const flow = open();
    const trxCode = await read(flow);
    if (status === "IDENTIFIED") {
      phone.backend.addFault({ path: authorizing, kind: "status", status: 429 });
    }
    confirm(flow, trxCode);
    flow.actor.stop();
    while (flow.shown.length < 2) {
      await new Promise(setImmediate);
    }
    expect(flow.shown).toEqual(["AUTHORIZATION", told]);
    expect(statuses()).toEqual([status]);
  }
);

it("a confirmation waits for a session that has expired", async () => {
  const flow = open();
  const trxCode = await read(flow);
  phone.backend.expireSessions();
  confirm(flow, trxCode);
  await app.until(() => app.events.includes(askUserToRefreshSessionToken.request.type));
  app.dispatch(askUserToRefreshSessionToken.success("yes"));
  await unlock(app);
  await reaches(flow.actor, "AuthorizationSuccess");
  expect(purchases()).toBe(1);
});

it("a purchase that was left isn't paid with the code that renews the session", async () => {
  const flow = open();
  const trxCode = await read(flow);
  phone.backend.expireSessions();
  confirm(flow, trxCode);
  await app.until(() => app.events.includes(askUserToRefreshSessionToken.request.type));
  flow.actor.stop();
  app.dispatch(askUserToRefreshSessionToken.success("yes"));
  await unlock(app);
  while (flow.shown.length < 2) {
    await new Promise(setImmediate);
  }
  expect(flow.shown.at(-1)).toBe("Si è verificato un errore imprevisto");
  expect(statuses()).toEqual(["IDENTIFIED"]);
});

it("another code brings another purchase, and only that one can be confirmed", async () => {
  const flow = open();
  const former = await read(flow);
  const trxCode = begin(flow);
  await reaches(flow.actor, "AwaitingConfirmation");
  expect(flow.actor.getSnapshot().context.transactionData).toMatchObject({ trxCode });
  // the unlock code was asked for the former purchase
  confirm(flow, former);
  expect(flow.actor.getSnapshot().value).toBe("AwaitingConfirmation");
  confirm(flow, trxCode);
  await reaches(flow.actor, "AuthorizationSuccess");
  expect(statuses()).toEqual(["IDENTIFIED", "AUTHORIZED"]);
});

it.each([
  ["confirmed", "next", "Operazione autorizzata con successo!", "AUTHORIZED"],
  ["refused", "close", "L’operazione è stata annullata", "CANCELLED"],
  ["refused in vain", "close", "Si è verificato un errore imprevisto", "IDENTIFIED"]
] as const)(
  "what became of a purchase that was %s is told before another one begins",
  async (_, type, told, status) => {
    const flow = open();
    const trxCode = await read(flow);
    if (status === "IDENTIFIED") {
      phone.backend.addFault({ path: "*", method: "DELETE", kind: "status", status: 500 });
    }
    flow.actor.send({ type, trxCode });
    const next = begin(flow);
    await reaches(flow.actor, "AwaitingConfirmation");
    expect(flow.actor.getSnapshot().context.transactionData?.trxCode).toBe(next);
    expect(flow.shown).toEqual(["AUTHORIZATION", told, "AUTHORIZATION"]);
    expect(statuses()).toEqual([status, "IDENTIFIED"]);
  }
);

it("the way back refuses the purchase, also before it is shown", async () => {
  const flow = open();
  await read(flow);
  phone.backend.addFault({
    path: "*",
    method: "DELETE",
    kind: "offline",
    afterWork: true,
    times: 1
  });
  flow.actor.send({ type: "back" });
  await reaches(flow.actor, "AuthorizationCancelled");
  flow.actor.send({ type: "back" });
  expect(flow.shown).toEqual(["AUTHORIZATION", "RESULT", "closed"]);

  begin(flow);
  flow.actor.send({ type: "back" });
  await reaches(flow.actor, "AuthorizationCancelled");
  expect(statuses()).toEqual(["CANCELLED", "CANCELLED"]);

  // twice: nobody waits for the outcome
  begin(flow);
  flow.actor.send({ type: "back" });
  flow.actor.send({ type: "back" });
  expect(flow.shown.at(-1)).toBe("closed");
  flow.actor.stop();
  while (statuses().at(-1) !== "CANCELLED") {
    await new Promise(setImmediate);
  }
});

it("who refuses a purchase that is paid already reads that", async () => {
  const flow = open();
  await read(flow);
  const body = { code: "PAYMENT_ALREADY_AUTHORIZED", message: "" };
  phone.backend.addFault({ path: "*", method: "DELETE", kind: "status", status: 403, body });
  flow.actor.send({ type: "close" });
  await reaches(flow.actor, "AuthorizationFailure");
  expect(flow.actor.getSnapshot().context.failure).toBe("ALREADY_AUTHORIZED");
});

it.each<[string, ReadonlyArray<PaymentEvent>]>([
  ["looked up", []],
  ["left before the answer", [{ type: "back" }]]
])("a code that was typed wrong and %s leads back to its field", async (_, events) => {
  const flow = open();
  flow.actor.send({ type: "authorize-payment", trxCode: "A1B2C3D4", isTyped: true });
  for (const event of events) {
    flow.actor.send(event);
  }
  await reaches(flow.actor, "Idle");
  expect(flow.shown).toEqual(["CODE_INPUT"]);
  flow.actor.send({ type: "authorize-payment", trxCode: sell().trxCode, isTyped: true });
  await reaches(flow.actor, "AwaitingConfirmation");
});

it("nobody is held by a purchase that can't be refused", async () => {
  const flow = open();
  await read(flow);
  phone.backend.addFault({ path: "*", method: "DELETE", kind: "status", status: 429 });
  flow.actor.send({ type: "close" });
  await reaches(flow.actor, "Cancelling");
  await reaches(flow.actor, "AwaitingConfirmation");
  expect(flow.shown).toEqual(["AUTHORIZATION", tryAgain, "AUTHORIZATION"]);
  flow.actor.send({ type: "close" });
  await reaches(flow.actor, "AuthorizationFailure");
});

const refusals: ReadonlyArray<[code: RefusalCode, failure: string]> = [
  ["PAYMENT_TRANSACTION_EXPIRED", "TRANSACTION_EXPIRED"],
  ["PAYMENT_NOT_FOUND_OR_EXPIRED", "TRANSACTION_EXPIRED"],
  ["PAYMENT_USER_SUSPENDED", "USER_SUSPENDED"],
  ["PAYMENT_USER_NOT_ONBOARDED", "USER_NOT_ONBOARDED"],
  ["PAYMENT_USER_UNSUBSCRIBED", "USER_UNSUBSCRIBED"],
  ["PAYMENT_ALREADY_AUTHORIZED", "ALREADY_AUTHORIZED"],
  ["PAYMENT_BUDGET_EXHAUSTED", "BUDGET_EXHAUSTED"],
  ["PAYMENT_ALREADY_ASSIGNED", "ALREADY_ASSIGNED"],
  ["PAYMENT_INITIATIVE_INVALID_DATE", "INVALID_DATE"],
  ["PAYMENT_GENERIC_REJECTED", "GENERIC"]
];

it("tells why there is nothing to confirm, and closes", async () => {
  const flow = open();
  for (const [code, failure] of refusals) {
    phone.backend.varek.state.refusal = code;
    begin(flow);
    await reaches(flow.actor, "AuthorizationFailure");
    expect([code, flow.actor.getSnapshot().context.failure]).toEqual([code, failure]);
  }
  phone.backend.varek.state.refusal = "";
  // of a link that no till has made
  for (const trxCode of ["A1B2C3D", "A1B2C3D4E", "A1B2 3D4", "à1B2C3D4"]) {
    begin(flow, trxCode);
    await reaches(flow.actor, "AuthorizationFailure");
  }
  expect(phone.backend.requests("/varek/payment/*")).toHaveLength(refusals.length);
  // the session has ended, and can't be renewed
  phone.backend.addFault({ path: "/varek/payment/*", kind: "status", status: 401 });
  begin(flow);
  await reaches(flow.actor, "AuthorizationFailure");
  expect(flow.actor.getSnapshot().context.failure).toBe("SESSION_EXPIRED");
  flow.actor.send({ type: "close" });
  expect(flow.shown.at(-1)).toBe("closed");
});
