/** The machine with its real steps, store and workers against the initiatives' backend; only the screens are missing. */
import { createActor, SimulatedClock } from "xstate";
import { mariaRossi } from "@/../backends/data/citizens";
import type { Fault } from "@/../backends/state";
import { holdAnswer } from "@/../tests/answers";
import { reaches, unlock } from "@/../tests/documentWallet";
import { type LaunchedApp, logIn, switchOn } from "@/../tests/launchedApp";
import * as pot from "@/core/pot";
import { preferencesVarekTestSetEnabled } from "@/features/profile/store/persistedPreferencesActions";
import { varekInitiativeGet } from "@/features/varek/store/initiativeActions";
import type { ConfigurationMode } from "@/features/varek/store/routes";
import { setFastLoginOptIn } from "@/session/store/fastLoginActions";
import { askUserToRefreshSessionToken } from "@/session/store/tokenRefreshActions";

const glasses = "bonus-occhiali";
const nursery = "bonus-asilo-nido";
const visa = "31";
const mastercard = "32";
const ibans = "/varek/wallet/*/iban";
const links = "/varek/wallet/*/instruments/*";
const lists = "/varek/wallet/*/instruments";

let phone: Awaited<ReturnType<typeof switchOn>>;
let app: LaunchedApp;
beforeEach(async () => {
  phone = await switchOn();
  app = await phone.launch({ FETCH_TIMEOUT_MS: "2000" });
  app.dispatch(setFastLoginOptIn({ enabled: true }));
  app.dispatch(preferencesVarekTestSetEnabled({ isVarekTestEnabled: true }));
  await logIn(app);
});
afterEach(() => phone.off());

const toasts = () => {
  const { shownToasts }: typeof import("@/design/toasts") = require("@/design/toasts");
  return shownToasts.get().map(({ variant, message }) => `${variant}: ${message}`);
};
const held = (initiativeId: string) =>
  phone.backend.varek.state.participations
    .get(mariaRossi)
    ?.find(({ initiative }) => initiative.id === initiativeId);
const linkedTo = (initiativeId: string) => held(initiativeId)?.instruments[0]?.id ?? "";

/** What the flow's stack and its first screen do when they open. */
const start = (mode: ConfigurationMode, initiativeId = glasses) => {
  // the app that was launched last has modules of its own
  const steps: typeof import("./configuration") = require("./configuration");
  const { varekConfigurationMachine }: typeof import("./configurationMachine") =
    require("./configurationMachine");
  const selectors: typeof import("../configuration") = require("../configuration");
  const shown: Array<string> = [];
  const clock = new SimulatedClock();
  const actor = createActor(
    varekConfigurationMachine.provide({
      actors: steps.createActorsImplementation(app.store),
      actions: steps.createActionsImplementation({
        show: screen => shown.push(screen.replace("VAREK_CONFIGURATION_", "")),
        leave: () => shown.push("left"),
        returnTo: ([screen]) => shown.push(screen)
      })
    }),
    { clock }
  ).start();
  actor.send({ type: "start-configuration", initiativeId, mode });
  const statusOf = (card: string) =>
    selectors.instrumentStatusByIdWalletSelector(Number(card))(actor.getSnapshot());
  return {
    actor,
    shown,
    clock,
    areInstrumentsSkipped: () => selectors.selectAreInstrumentsSkipped(actor.getSnapshot()),
    shownIban: () => selectors.selectShownIban(actor.getSnapshot())?.iban,
    statusOf,
    press: (iban: string) => {
      const account = actor.getSnapshot().context.ibanList.find(each => each.iban === iban);
      if (account) {
        actor.send({ type: "enroll-iban", iban: account });
      }
    },
    settled: (...cards: ReadonlyArray<string>) =>
      new Promise<void>(resolve => {
        const check = () => {
          if (cards.every(card => statusOf(card).kind === "PotSome")) {
            resolve();
          }
        };
        actor.subscribe(check);
        check();
      })
  };
};

const berlin = "DE89370400440532013000";
const family = "IT60X0542811101000000123456";
const house = "IT92K0900101600000004815162";
const ibanList = { ConfiguringIban: "DisplayingIbanList" };
const instrumentList = {
  ConfiguringInstruments: { DisplayingInstruments: "DisplayingInstrument" }
};

it("a session that expires as the IBAN is linked costs no step of the set-up", async () => {
  const { actor, shown, press } = start("COMPLETE");
  await reaches(actor, "DisplayingConfigurationIntro");
  actor.send({ type: "next" });
  await reaches(actor, ibanList);
  phone.backend.expireSessions();
  press(family);
  await app.until(() => app.events.includes(askUserToRefreshSessionToken.request.type));
  app.dispatch(askUserToRefreshSessionToken.success("yes"));
  await unlock(app);
  await reaches(actor, instrumentList);
  expect(actor.getSnapshot().context.walletInstruments.map(({ idWallet }) => idWallet)).toEqual([
    31, 32, 39, 33
  ]);
  expect([held(glasses)?.iban, toasts()]).toEqual([family, []]);
  actor.send({ type: "skip-instruments" });
  await reaches(actor, "DisplayingConfigurationSuccess");
  actor.send({ type: "next" });
  expect(shown).toEqual([
    "INTRO",
    "IBAN_ENROLLMENT",
    "IBAN_ENROLLMENT",
    "INSTRUMENTS_ENROLLMENT",
    "SUCCESS",
    "VAREK_DETAILS_MAIN"
  ]);
});

it("an initiative's page holds nothing of before the set-up", async () => {
  const details = () => app.store.getState().features.varek.initiative.details;
  app.dispatch(varekInitiativeGet.request({ initiativeId: glasses }));
  await app.until(() => pot.isSome(details()));
  const { actor, press } = start("IBAN");
  await reaches(actor, ibanList);
  expect(pot.isSome(details())).toBe(true);
  press(family);
  await app.until(() => held(glasses)?.iban === family);
  expect(pot.isSome(details())).toBe(false);
});

it("who has saved no card reads at the end of the set-up that one is missing", async () => {
  phone.backend.paymentManager.state.methods.set(mariaRossi, []);
  const { actor, press, areInstrumentsSkipped } = start("COMPLETE");
  await reaches(actor, "DisplayingConfigurationIntro");
  actor.send({ type: "next" });
  await reaches(actor, ibanList);
  press(family);
  await reaches(actor, "DisplayingConfigurationSuccess");
  expect(areInstrumentsSkipped()).toBe(true);
});

it.each<[string, ReadonlyArray<Fault>, string | undefined, ReadonlyArray<string>]>([
  ["is refused", [], family, ["error: Errore durante l'aggiunta dell'IBAN: deve essere italiano"]],
  [
    "is lost on its way back",
    [{ path: ibans, kind: "offline", afterWork: true }],
    house,
    ["success: IBAN associato correttamente"]
  ],
  [
    "is lost, like what could tell of it,",
    [{ path: "/varek/wallet/*", kind: "offline" }],
    undefined,
    ["error: C'è stato un problema, riprova"]
  ]
])("when a change %s, the account shown is the one known to get the refunds", async (...row) => {
  const [, faults, known, told] = row;
  const { actor, press, shownIban } = start("IBAN", "bonus-terme");
  await reaches(actor, ibanList);
  expect(shownIban()).toBe(family);
  phone.backend.addFault(...faults);
  press(faults.length > 0 ? house : berlin);
  // while an account is being linked, no other press counts, and back does nothing
  press(family);
  expect(actor.getSnapshot().can({ type: "back" })).toBe(true);
  actor.send({ type: "back" });
  await reaches(actor, ibanList);
  expect([shownIban(), toasts()]).toEqual([known, told]);
});

it.each<[string, ConfigurationMode, Partial<Fault>, object, ReadonlyArray<string>]>([
  ["an account's", "IBAN", {}, { iban: house }, ["success: IBAN associato correttamente"]],
  ["a card's", "INSTRUMENTS", {}, { nInstr: 2 }, []],
  [
    "a card's refused",
    "INSTRUMENTS",
    { kind: "status", status: 403 },
    { nInstr: 1 },
    ["error: Errore durante l'aggiunta del metodo di pagamento"]
  ]
])("%s link is told to who has left meanwhile, and shows in the initiative", async (...row) => {
  const [, mode, fault, shown, told] = row;
  phone.backend.varek.state.linkingMs = 0;
  const { actor, press } = start(mode, nursery);
  await reaches(actor, mode === "IBAN" ? ibanList : instrumentList);
  const answer = holdAnswer(phone.backend, { path: "*", method: "PUT", ...fault });
  press(house);
  actor.send({ type: "enroll-instrument", walletId: visa });
  actor.stop();
  // as the screen behind does
  app.dispatch(varekInitiativeGet.request({ initiativeId: nursery }));
  await app.until(() => phone.backend.requests(`/varek/wallet/${nursery}`).length === 2);
  answer();
  const { details } = await app.until(({ features }) => {
    const { initiative } = features.varek;
    return (
      phone.backend.requests(`/varek/wallet/${nursery}`).length === 3 &&
      !pot.isLoading(initiative.details) &&
      initiative
    );
  });
  expect(pot.toUndefined(details)).toMatchObject(shown);
  expect(toasts()).toEqual(told);
});

it("cards being linked and unlinked, and a list read again and again, don't overwrite each other", async () => {
  const { actor, clock, statusOf, settled } = start("INSTRUMENTS", nursery);
  await reaches(actor, instrumentList);
  expect([statusOf(visa), statusOf(mastercard)]).toMatchObject([
    { value: undefined },
    { value: "ACTIVE" }
  ]);
  // a list that was read before the changes comes after them
  phone.backend.varek.state.linkingMs = Number.POSITIVE_INFINITY;
  const answer = holdAnswer(phone.backend, { path: lists, afterWork: true, times: 1 });
  clock.increment(3000);
  await app.until(() => phone.backend.requests(lists).length > 1);
  actor.send({ type: "enroll-instrument", walletId: visa });
  actor.send({ type: "enroll-instrument", walletId: visa });
  const instrumentId = linkedTo(nursery);
  actor.send({ type: "delete-instrument", instrumentId, walletId: mastercard });
  expect([statusOf(visa), statusOf(mastercard)]).toMatchObject([
    { kind: "PotSomeLoading" },
    { kind: "PotSomeLoading", value: "ACTIVE" }
  ]);
  await settled(visa, mastercard);
  answer();
  expect(actor.getSnapshot().value).toEqual(instrumentList);
  const pending = [
    { value: "PENDING_ENROLLMENT_REQUEST" },
    { value: "PENDING_DEACTIVATION_REQUEST" }
  ];
  expect([statusOf(visa), statusOf(mastercard)]).toMatchObject(pending);
  expect(phone.backend.requests(links, "PUT")).toHaveLength(1);

  phone.backend.varek.state.linkingMs = 0;
  clock.increment(3000);
  await reaches(actor, instrumentList);
  expect([statusOf(visa), statusOf(mastercard)]).toMatchObject([
    { value: "ACTIVE" },
    { value: undefined }
  ]);
});

it.each<[string, ReadonlyArray<Fault>, ReadonlyArray<string | undefined>, ReadonlyArray<string>]>([
  [
    "refused",
    [{ path: links, kind: "status", status: 403, times: 2 }],
    [undefined, "ACTIVE"],
    [
      "error: Errore durante l'aggiunta del metodo di pagamento",
      "error: Errore durante la rimozione del metodo di pagamento"
    ]
  ],
  [
    "whose answers are lost while the backend is still at work",
    [
      { path: links, kind: "offline", afterWork: true, times: 2 },
      { path: lists, kind: "status", status: 200, body: { instrumentList: [] }, times: 2 }
    ],
    ["PENDING_ENROLLMENT_REQUEST", "PENDING_DEACTIVATION_REQUEST"],
    []
  ]
])("a card's link and the end of another's, %s, show what holds", async (...row) => {
  const [, faults, statuses, told] = row;
  phone.backend.varek.state.linkingMs = Number.POSITIVE_INFINITY;
  const { actor, clock, statusOf, settled } = start("INSTRUMENTS", nursery);
  await reaches(actor, instrumentList);
  phone.backend.addFault(...faults);
  const instrumentId = linkedTo(nursery);
  actor.send({ type: "enroll-instrument", walletId: visa });
  actor.send({ type: "delete-instrument", instrumentId, walletId: mastercard });
  await settled(visa, mastercard);
  // a list that can't be read says nothing new
  phone.backend.addFault({ path: lists, kind: "offline" });
  clock.increment(3000);
  await reaches(actor, instrumentList);
  expect([visa, mastercard].map(statusOf)).toEqual(
    statuses.map(value => ({ kind: "PotSome", value }))
  );
  expect([...toasts()].sort()).toEqual(told);
});

it.each<[ConfigurationMode, string, Partial<Fault>, string]>([
  ["IBAN", "/varek/wallet/*", { kind: "offline" }, "C'è stato un problema, riprova"],
  ["IBAN", "/varek/wallet/*", { status: 401 }, "C'è stato un problema, riprova"],
  ["IBAN", "/varek/wallet/*", { status: 200, body: {} }, "Errore nel caricamento dell'iniziativa"],
  ["IBAN", "/varek/iban/", { kind: "status" }, "Errore nel caricamento della lista IBAN"],
  ["INSTRUMENTS", lists, { kind: "status" }, "Errore nel caricamento della lista strumenti"],
  ["INSTRUMENTS", "/payment-manager/*", { kind: "offline" }, "C'è stato un problema, riprova"]
])("a set-up of mode %s without %s (%j) says so and ends", async (mode, path, fault, text) => {
  phone.backend.addFault({ path, kind: "status", ...fault });
  const { actor, shown } = start(mode);
  await reaches(actor, "ConfigurationFailure");
  expect([toasts(), shown.at(-1)]).toEqual([[`error: ${text}`], "left"]);
});
