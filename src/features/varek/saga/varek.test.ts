import { isDeepStrictEqual } from "node:util";
import type { Action } from "@reduxjs/toolkit";
import { mariaRossi } from "@/../backends/data/citizens";
import type { Fault } from "@/../backends/state";
import { holdAnswer, untilAnswered } from "@/../tests/answers";
import { type LaunchedApp, logIn, switchOn } from "@/../tests/launchedApp";
import { applicationChangeState } from "@/app/store/applicationActions";
import { ROUTES } from "@/app/store/routes";
import { type Source, sourceHidden, sourceShown } from "@/app/store/sources";
import { StartupStatusEnum } from "@/app/store/startupActions";
import { readPot } from "@/core/keyedPots";
import * as pot from "@/core/pot";
import {
  preferencesVarekTestSetEnabled,
  preferredLanguageSaveSuccess
} from "@/features/profile/store/persistedPreferencesActions";
import { profileLoadRequest } from "@/features/profile/store/profileActions";
import { varekBarcodeByInitiativeIdSelector } from "@/features/varek/store/barcode";
import {
  isVarekCodeFailureSelector,
  isVarekCodeSeenSelector,
  varekCodeSelector
} from "@/features/varek/store/code";
import {
  initiativeInstruments,
  varekInitiativeInstrumentsStatusSelector
} from "@/features/varek/store/configuration";
import { varekInitiativeInstrumentDelete } from "@/features/varek/store/configurationActions";
import {
  initiativeDetails,
  latestOperations,
  varekInitiativeDetailsSelector,
  varekInitiativeIdSelector,
  varekTimelineDetailsSelector
} from "@/features/varek/store/initiative";
import {
  varekBeneficiaryDetailsGet,
  varekInitiativeGet,
  varekOnboardingStatusGet,
  varekTimelineDetailsGet,
  varekTimelinePageGet,
  varekUnsubscribeAction
} from "@/features/varek/store/initiativeActions";
import {
  varekCodeCieBannerClose,
  varekEnrollCode,
  varekGenerateBarcode,
  varekGenerateCode,
  varekResetCode
} from "@/features/varek/store/spendingActions";
import type { VarekState } from "@/features/varek/store/varek";
import { initiatives } from "@/features/varek/store/wallet";
import {
  varekInitiativesFromInstrumentGet,
  varekInitiativesFromInstrumentRefreshStart,
  varekInitiativesFromInstrumentRefreshStop,
  varekInitiativesInstrumentDelete,
  varekInitiativesInstrumentEnroll,
  varekWalletGet
} from "@/features/varek/store/walletActions";
import {
  varekInitiativeFromInstrumentPotSelector,
  varekInitiativesFromInstrumentSelector,
  varekWalletInitiativeListSelector,
  varekWalletSubscribedInitiativeListSelector
} from "@/features/varek/store/walletSelectors";
import { selectWalletCards } from "@/features/wallet/store/wallet";
import { hasTwoMinutesElapsedSinceLastActivitySelector } from "@/session/store/fastLogin";
import { setFastLoginOptIn } from "@/session/store/fastLoginActions";
import { identificationSuccess } from "@/session/store/identificationActions";
import {
  askUserToRefreshSessionToken,
  refreshSessionToken
} from "@/session/store/tokenRefreshActions";

const glasses = "bonus-occhiali";
const bicycle = "bonus-bicicletta";
const annaColombo = "CLMNNA68E61L219N";
const links = "/varek/wallet/*/instruments/*";
const leaving = "/varek/wallet/*/unsubscribe";
const ofMethod = "/varek/wallet/instrument/*/initiatives";

let phone: Awaited<ReturnType<typeof switchOn>>;
let app: LaunchedApp;
let unused: VarekState;

const state = () => app.store.getState();
const held = (id = glasses) =>
  phone.backend.varek.state.participations
    .get(mariaRossi)
    ?.find(({ initiative }) => initiative.id === id);
const toasts = () => {
  const { shownToasts }: typeof import("@/design/toasts") = require("@/design/toasts");
  return shownToasts.get().map(({ variant, message }) => `${variant ?? "plain"}: ${message}`);
};

beforeEach(async () => {
  phone = await switchOn();
  phone.backend.varek.state.linkingMs = 50;
  app = await phone.launch({ FETCH_TIMEOUT_MS: "2000" });
  unused = state().features.varek;
  app.dispatch(setFastLoginOptIn({ enabled: true }));
  app.dispatch(preferencesVarekTestSetEnabled({ isVarekTestEnabled: true }));
  await logIn(app);
  app.dispatch(applicationChangeState("active"));
});
afterEach(() => phone.off());

it("puts the citizen's initiatives into the wallet, and asks once for the payment code", async () => {
  app.dispatch(varekWalletGet.request());
  const initiatives = await app.until(() =>
    pot.toUndefined(varekWalletInitiativeListSelector(state()))
  );
  expect(initiatives).toHaveLength(7);
  expect(selectWalletCards(state()).map(({ key }) => key)).toEqual(
    initiatives.map(({ initiativeId }) => `varek_${initiativeId}`)
  );
  const removed = selectWalletCards(state()).filter(
    card => card.type === "varek" && card.isRemoved
  );
  expect(removed).toMatchObject([{ initiativeId: "bonus-sport" }]);
  await app.until(() => app.events.includes("VAREK_GET_CODE_STATUS_SUCCESS"));
  expect(phone.backend.requests("/varek/wallet/code/status")).toHaveLength(1);
});

it("reads all of an initiative in the citizen's language", async () => {
  app.dispatch(preferredLanguageSaveSuccess({ preferredLanguage: "de" }));
  const initiativeId = "bonus-trasporti";
  app.dispatch(varekInitiativeGet.request({ initiativeId }));
  app.dispatch(varekBeneficiaryDetailsGet.request({ initiativeId }));
  app.dispatch(varekOnboardingStatusGet.request({ initiativeId }));
  app.dispatch(varekTimelinePageGet.request({ initiativeId, page: 1, pageSize: 10 }));
  const [operation] = await app.until(() => {
    const { timeline, latest, ...others } = state().features.varek.initiative;
    return (
      Object.values(others).every(({ kind }) => kind === "PotSome") &&
      pot.toUndefined(timeline)?.[1]?.operationList
    );
  });
  const { operationId = "" } = operation ?? {};
  app.dispatch(varekTimelineDetailsGet.request({ initiativeId, operationId }));
  const details = await app.until(() => pot.toUndefined(varekTimelineDetailsSelector(state())));
  expect(details.operationId).toBe(operationId);
  expect(varekInitiativeIdSelector(state())).toBe(initiativeId);
  const languages = phone.backend
    .requests(`/varek/*${initiativeId}*`)
    .map(({ headers }) => headers["accept-language"]);
  expect(languages).toEqual(Array(5).fill("de_DE"));
});

it.each<[string, (id: string) => Source, (varek: VarekState) => pot.Pot<unknown, unknown>]>([
  ["is left in it", initiativeDetails, ({ initiative }) => initiative.details],
  ["happened last", latestOperations, ({ initiative }) => initiative.latest],
  ["pays for it", initiativeInstruments, ({ configuration }) => configuration.instruments]
])("what %s is asked for at once, whatever became of another initiative", async (_, of, heldOf) => {
  const visit = (initiativeId: string) => {
    app.dispatch(sourceShown(of(initiativeId)));
    app.dispatch(sourceHidden(of(initiativeId)));
  };
  const asked = () =>
    app.actions.flatMap(action =>
      [glasses, bicycle].filter(id => isDeepStrictEqual(of(id).request(), action))
    );
  // left before the answer comes
  for (const initiativeId of [glasses, bicycle, glasses]) {
    visit(initiativeId);
  }
  expect(asked()).toEqual([glasses, bicycle, glasses]);
  await app.until(() => pot.isStrictSome(heldOf(state().features.varek)));
  phone.backend.addFault({ path: `/varek/*${bicycle}*`, kind: "status", status: 500 });
  visit(bicycle);
  await app.until(() => pot.isError(heldOf(state().features.varek)));
  visit(glasses);
  expect(asked()).toEqual([glasses, bicycle, glasses, bicycle, glasses]);
});

const staysLinked = "Errore nella rimozione dell'iniziativa, riprova.";
const agreeToRenewal = async () => {
  await app.until(() => app.events.includes("ASK_USER_TO_REFRESH_SESSION_TOKEN_REQUEST"));
  app.dispatch(askUserToRefreshSessionToken.success("yes"));
  await unlock();
};
const unlock = async () => {
  await app.until(({ identification }) => identification.progress.kind === "started");
  app.dispatch(identificationSuccess({ isBiometric: false }));
};

describe("a payment method's initiatives", () => {
  let idWallet: string;
  let switched: () => pot.Pot<boolean, never>;
  const statusShown = () =>
    pot
      .toUndefined(varekInitiativesFromInstrumentSelector(state()))
      ?.initiativeList.find(({ initiativeId }) => initiativeId === glasses)?.status;
  const open = () => {
    app.dispatch(varekInitiativesFromInstrumentGet.request({ idWallet }));
    app.dispatch(varekInitiativesFromInstrumentRefreshStart({ idWallet }));
    return app.until(statusShown);
  };
  const press = () =>
    app.dispatch(varekInitiativesInstrumentEnroll.request({ initiativeId: glasses, idWallet }));
  /** Where the switch stands once it can be pressed again. */
  const settled = async () =>
    pot.toUndefined(
      await app.until(() => {
        const value = switched();
        return !pot.isLoading(value) && !statusShown()?.startsWith("PENDING") && value;
      })
    );
  const isLinked = () => held()?.instruments.some(({ card }) => card?.walletId === idWallet);

  beforeEach(() => {
    const { methods } = phone.backend.payments.state;
    idWallet = methods.get(mariaRossi)?.find(({ details }) => details.type === "CARDS")?.id ?? "";
    const selector = varekInitiativeFromInstrumentPotSelector({ initiativeId: glasses, idWallet });
    switched = () => selector(state());
  });

  it("come and settle when an answer takes longer than the pause between two requests", async () => {
    phone.backend.addFault({ path: "/varek/*", kind: "slow", delayMs: 300 });
    expect(await open()).toBe("INACTIVE");
    press();
    expect(await settled()).toBe(true);
    expect(isLinked()).toBe(true);
  });

  const failure = "Errore nel collegamento dell'iniziativa, riprova.";
  it.each<[string, Fault, boolean, ReadonlyArray<string>]>([
    ["refused", { path: links, kind: "status", status: 401 }, false, [`plain: ${failure}`]],
    ["that never arrives", { path: links, kind: "offline" }, false, [`error: ${failure}`]],
    ["whose answer is lost", { path: links, kind: "offline", afterWork: true }, true, []]
  ])("a link %s shows what the backend holds", async (_, fault, isOn, told) => {
    await open();
    phone.backend.addFault({ ...fault, method: "PUT", times: 1 });
    press();
    expect(await settled()).toBe(isOn);
    expect(isLinked()).toBe(isOn);
    expect(toasts()).toEqual(told);
    expect(phone.backend.requests(links, "PUT")).toHaveLength(1);
  });

  it.each<[string, Partial<Fault>, boolean, ReadonlyArray<string>]>([
    ["answered", { kind: "slow", delayMs: 10 }, false, []],
    ["refused", { kind: "status", status: 401 }, true, [`plain: ${staysLinked}`]],
    ["that never arrives", { kind: "offline" }, true, [`error: ${staysLinked}`]],
    ["whose answer is lost", { kind: "offline", afterWork: true }, false, []]
  ])("the end of a link %s shows what the backend holds", async (_, fault, isOn, told) => {
    await open();
    press();
    expect(await settled()).toBe(true);
    const instrumentId = held()?.instruments.find(({ card }) => card?.walletId === idWallet)?.id;
    phone.backend.addFault({ path: links, method: "DELETE", kind: "slow", times: 1, ...fault });
    const link = { initiativeId: glasses, idWallet, instrumentId: instrumentId ?? "" };
    app.dispatch(varekInitiativesInstrumentDelete.request(link));
    expect(await settled()).toBe(isOn);
    expect(isLinked()).toBe(isOn);
    expect(toasts()).toEqual(told);
  });

  it("a link waits for the renewal of an expired session", async () => {
    await open();
    phone.backend.expireSessions();
    press();
    await agreeToRenewal();
    expect(await settled()).toBe(true);
    expect(isLinked()).toBe(true);
    expect(toasts()).toEqual([]);
  });

  it.each([
    ["40 s", 40_000],
    ["three minutes, after which the session is renewed,", 180_000]
  ])("a switch pressed %s before an unlock shows what the backend holds", async (_, away) => {
    await open();
    const answer = holdAnswer(phone.backend, { path: links, afterWork: true });
    press();
    const now = Date.now();
    const clock = jest.spyOn(Date, "now").mockReturnValue(now);
    app.dispatch(applicationChangeState("background"));
    clock.mockReturnValue(now + away);
    app.dispatch(applicationChangeState("active"));
    clock.mockRestore();
    await unlock();
    if (hasTwoMinutesElapsedSinceLastActivitySelector(state())) {
      // as the screen of the code does
      app.dispatch(
        refreshSessionToken.request({
          withUserInteraction: false,
          showIdentificationModalAtStartup: false,
          showLoader: true
        })
      );
      await app.until(() => app.events.includes("REFRESH_SESSION_TOKEN_SUCCESS"));
    }
    answer();
    expect(await settled()).toBe(true);
    expect(isLinked()).toBe(true);
  });

  it("aren't told by a list that was read before the link", async () => {
    await open();
    const answer = holdAnswer(phone.backend, { path: ofMethod, afterWork: true, times: 1 });
    const reads = phone.backend.requests(ofMethod).length;
    await app.until(() => phone.backend.requests(ofMethod).length > reads);
    press();
    await untilAnswered(phone.backend, links);
    answer();
    expect(await settled()).toBe(true);
  });

  it("are asked for while the newest screen shows them", async () => {
    const asked = () => phone.backend.requests(ofMethod).map(({ path }) => path.split("/")[4]);
    const [start, stop] = [
      varekInitiativesFromInstrumentRefreshStart,
      varekInitiativesFromInstrumentRefreshStop
    ];
    // of a screen that nothing refreshed
    app.dispatch(stop());
    app.dispatch(start({ idWallet: "former" }));
    app.dispatch(start({ idWallet }));
    app.dispatch(stop());
    await app.until(() => asked().length === 3);
    expect(asked()).toEqual([idWallet, idWallet, idWallet]);
    phone.backend.addFault({ path: "/varek/wallet/", kind: "slow", delayMs: 150 });
    const expectSilence = async () => {
      const count = asked().length;
      app.dispatch(varekWalletGet.request());
      await app.until(() => pot.isStrictSome(varekWalletInitiativeListSelector(state())));
      expect(asked()).toHaveLength(count);
    };
    app.dispatch(applicationChangeState("background"));
    await expectSilence();
    app.dispatch(applicationChangeState("active"));
    await app.until(() => asked().length === 4);
    app.dispatch(stop());
    await expectSilence();
  });
});

it.each<[string, ReadonlyArray<Fault>, "done" | "failed"]>([
  ["answered", [], "done"],
  ["whose answer is lost", [{ path: leaving, kind: "offline", afterWork: true }], "done"],
  ["that never arrives", [{ path: leaving, kind: "offline" }], "failed"],
  [
    "that nobody can tell of",
    [
      { path: leaving, kind: "offline" },
      { path: `/varek/wallet/${glasses}`, kind: "status", status: 500 }
    ],
    "failed"
  ],
  ["refused", [{ path: leaving, kind: "status", status: 401 }], "failed"]
])("a withdrawal %s is told as it ended", async (_, faults, end) => {
  phone.backend.addFault(...faults);
  app.dispatch(varekUnsubscribeAction.request({ initiativeId: glasses }));
  const ended = await app.until(() => {
    const { unsubscription } = state().features.varek;
    return !pot.isLoading(unsubscription) && unsubscription;
  });
  expect(pot.isSome(ended)).toBe(end === "done");
  expect(held()?.standing).toBe(end === "done" ? "UNSUBSCRIBED" : "TAKES_PART");
  expect(phone.backend.requests(leaving)).toHaveLength(1);
});

it("a withdrawal that the backend does after the app has given up counts as done", async () => {
  phone.backend.addFault({ path: leaving, kind: "offline" });
  app.dispatch(varekUnsubscribeAction.request({ initiativeId: glasses }));
  await app.until(() => phone.backend.requests(`/varek/wallet/${glasses}`)[0]?.status);
  Object.assign(held()!, { standing: "UNSUBSCRIBED" });
  const ended = await app.until(() => {
    const { unsubscription } = state().features.varek;
    return !pot.isLoading(unsubscription) && unsubscription;
  });
  expect(pot.isSome(ended)).toBe(true);
});

it.each<[string, string, Action, Action, (varek: VarekState) => unknown]>([
  [
    "withdrawal",
    leaving,
    varekUnsubscribeAction.request({ initiativeId: glasses }),
    varekUnsubscribeAction.cancel(),
    ({ unsubscription }) => unsubscription
  ],
  [
    "payment code",
    "/varek/wallet/code/generate",
    varekGenerateCode.request({}),
    varekResetCode(),
    // it may be made all the same: the former one doesn't count
    ({ code }) => !code.isSeen && code.code
  ],
  [
    "link of the payment code",
    "/varek/wallet/*/code/instruments",
    varekEnrollCode.request({ initiativeId: bicycle }),
    varekResetCode(),
    ({ code }) => readPot(bicycle, code.enrollmentRequest)
  ]
])("a forgotten %s doesn't show for the next initiative", async (_, path, ask, forget, heldOf) => {
  const answer = holdAnswer(phone.backend, { path, afterWork: true });
  app.dispatch(ask);
  await app.until(() => phone.backend.requests(path).length > 0);
  app.dispatch(forget);
  answer();
  await app.until(() => phone.backend.requests(path)[0]?.status);
  app.dispatch(varekWalletGet.request());
  await app.until(() => pot.isSome(varekWalletInitiativeListSelector(state())));
  expect(heldOf(state().features.varek)).toEqual(pot.none);
});

const refusal = { code: "PAYMENT_INSTRUMENT_INVALID_REQUEST", message: "" };
it.each<[string, "counts" | "may be dead", Partial<Fault>]>([
  ["refused", "counts", { status: 403, body: refusal }],
  ["refused without the session", "counts", { status: 401 }],
  ["answered without it", "may be dead", { status: 200, body: {} }],
  ["that a gateway gives up", "may be dead", { status: 504 }],
  ["whose answer is lost", "may be dead", { kind: "offline", afterWork: true }]
])("after a payment code %s the former one %s", async (_, former, fault) => {
  phone.backend.addFault({ path: "/varek/wallet/code/generate", kind: "status", ...fault });
  app.dispatch(varekGenerateCode.request({}));
  await app.until(() => isVarekCodeFailureSelector(state()));
  expect(isVarekCodeSeenSelector(state())).toBe(former === "counts");
});

it.each<[string, Partial<Fault>, string, string]>([
  ["done", {}, "success: L’iniziativa verrà rimossa entro le prossime 48 ore.", "UNSUBSCRIBED"],
  [
    "refused",
    { kind: "status", status: 401 },
    "error: C’è un problema sui nostri sistemi",
    "TAKES_PART"
  ]
])(
  "a withdrawal whose page a link has closed is told when it is %s",
  async (_, fault, told, standing) => {
    const shown = () => pot.toUndefined(varekInitiativeDetailsSelector(state()));
    app.dispatch(varekInitiativeGet.request({ initiativeId: glasses }));
    const before = await app.until(shown);
    phone.backend.addFault({ path: leaving, kind: "slow", delayMs: 100, ...fault });
    app.dispatch(varekUnsubscribeAction.request({ initiativeId: glasses }));
    app.dispatch(varekUnsubscribeAction.cancel());
    await app.until(() => shown() !== before);
    expect([toasts(), held()?.standing]).toEqual([[told], standing]);
  }
);

it.each<[string, () => void]>([
  [
    "on another phone, as soon as its page is read",
    () => {
      Object.assign(held()!, { standing: "UNSUBSCRIBED" });
      app.dispatch(varekInitiativeGet.request({ initiativeId: glasses }));
    }
  ],
  [
    "here, though a link has closed the page",
    () => {
      app.dispatch(varekUnsubscribeAction.request({ initiativeId: glasses }));
      app.dispatch(varekUnsubscribeAction.cancel());
    }
  ]
])("the wallet knows that an initiative was left %s", async (_, leave) => {
  const isRemoved = () =>
    selectWalletCards(state()).flatMap(card =>
      card.type === "varek" && card.initiativeId === glasses ? [card.isRemoved] : []
    )[0];
  app.dispatch(sourceShown(initiatives));
  await app.until(() => isRemoved() === false);
  leave();
  await app.until(isRemoved);
  await app.until(() => {
    const subscribed = pot.getOrElse(varekWalletSubscribedInitiativeListSelector(state()), []);
    return subscribed.every(({ initiativeId }) => initiativeId !== glasses);
  });
});

it("an initiative that was left stays so, though later reads fail or tell of before", async () => {
  const read = async () => {
    app.dispatch(varekInitiativeGet.request({ initiativeId: glasses }));
    app.dispatch(varekWalletGet.request());
    await app.until(
      now =>
        !pot.isLoading(varekInitiativeDetailsSelector(now)) &&
        !pot.isLoading(varekWalletInitiativeListSelector(now))
    );
    const initiative = pot.toUndefined(varekInitiativeDetailsSelector(state()));
    const listed = pot.getOrElse(varekWalletSubscribedInitiativeListSelector(state()), []);
    return [initiative?.status, listed.some(({ initiativeId }) => initiativeId === glasses)];
  };
  expect((await read())[1]).toBe(true);
  app.dispatch(varekUnsubscribeAction.request({ initiativeId: glasses }));
  await app.until(() => app.events.includes("VAREK_UNSUBSCRIBE_SUCCESS"));
  phone.backend.addFault({ path: "/varek/wallet*", kind: "status", status: 500 });
  expect(await read()).toEqual(["UNSUBSCRIBED", false]);
  phone.backend.clearFaults();
  Object.assign(held()!, { standing: "TAKES_PART" });
  expect(await read()).toEqual(["UNSUBSCRIBED", false]);
});

it.each<[string, boolean]>([
  ["counts when its answer alone is lost", true],
  ["fails when it never arrives", false]
])("the link of the payment code %s, whatever becomes of another one", async (_, isDone) => {
  const path = "/varek/wallet/*/code/instruments";
  phone.backend.varek.state.codes.set(mariaRossi, "12345");
  phone.backend.addFault({ path, kind: "offline", afterWork: isDone });
  for (const initiativeId of [bicycle, glasses]) {
    app.dispatch(varekEnrollCode.request({ initiativeId }));
  }
  const links = await app.until(() => {
    const all = Object.values(state().features.varek.code.enrollmentRequest);
    return !all.some(pot.isLoading) && all;
  });
  // an initiative that pays back takes no code
  expect(links.map(pot.isError)).toEqual([!isDone, true]);
});

it("a payment code asked for by an expired session is made once, and shown", async () => {
  phone.backend.expireSessions();
  app.dispatch(varekGenerateCode.request({}));
  await agreeToRenewal();
  const code = await app.until(() => varekCodeSelector(state()) || undefined);
  await app.startup(StartupStatusEnum.AUTHENTICATED);
  expect(phone.backend.varek.state.codes.get(mariaRossi)).toBe(code);
  const answers = phone.backend.requests("/varek/wallet/code/generate");
  expect(answers.filter(({ status }) => status === 200)).toHaveLength(1);
});

const spent = { code: "PAYMENT_BUDGET_EXHAUSTED", message: "" };
it.each<[string, Partial<Fault>, object]>([
  ["refused", { status: 403, body: spent }, spent],
  ["without the session", { status: 401 }, { code: "PAYMENT_GENERIC_ERROR", message: "error" }],
  ["that never arrives", { kind: "offline" }, { kind: "timeout" }]
])("a bar code %s says why, and the next one comes", async (_, fault, error) => {
  const path = "/varek/payment/bar-code";
  phone.backend.addFault({ path, kind: "status", times: 1, ...fault });
  const make = () => {
    app.dispatch(varekGenerateBarcode.request({ initiativeId: bicycle }));
    // asked for again before the answer
    app.dispatch(varekGenerateBarcode.request({ initiativeId: bicycle }));
    return app.until(() => {
      const barcode = varekBarcodeByInitiativeIdSelector(state())(bicycle);
      return !pot.isLoading(barcode) && barcode;
    });
  };
  expect(await make()).toMatchObject({ kind: "PotNoneError", error });
  expect(await make()).toMatchObject({ kind: "PotSome", value: { initiativeId: bicycle } });
  expect(phone.backend.requests(path)).toHaveLength(2);
});

it("a bar code asked for by an expired session waits for its renewal", async () => {
  phone.backend.expireSessions();
  app.dispatch(varekGenerateBarcode.request({ initiativeId: bicycle }));
  await agreeToRenewal();
  const barcode = await app.until(() => {
    const found = varekBarcodeByInitiativeIdSelector(state())(bicycle);
    return !pot.isLoading(found) && found;
  });
  expect(barcode.kind).toBe("PotSome");
});

it("a bar code isn't belied by a balance that was asked for before it was made", async () => {
  const path = `/varek/wallet/${bicycle}`;
  const answer = holdAnswer(phone.backend, { path, afterWork: true, times: 1 });
  app.dispatch(varekInitiativeGet.request({ initiativeId: bicycle }));
  await app.until(() => phone.backend.requests(path).length > 0);
  held(bicycle)!.operations.shift();
  app.dispatch(varekGenerateBarcode.request({ initiativeId: bicycle }));
  await app.until(() => pot.isSome(varekBarcodeByInitiativeIdSelector(state())(bicycle)));
  answer();
  const { amountCents } = await app.until(() =>
    pot.toUndefined(varekInitiativeDetailsSelector(state()))
  );
  expect(varekBarcodeByInitiativeIdSelector(state())(bicycle)).toMatchObject({
    kind: "PotSome",
    value: { residualBudgetCents: amountCents }
  });
});

it("instruments can be removed side by side", async () => {
  const ids = ["first", "second"];
  phone.backend.addFault({ path: links, kind: "status", status: 200, delayMs: 50 });
  for (const instrumentId of ids) {
    app.dispatch(varekInitiativeInstrumentDelete.request({ initiativeId: glasses, instrumentId }));
  }
  const done = pot.some("PENDING_DEACTIVATION_REQUEST");
  await app.until(() =>
    Object.values(varekInitiativeInstrumentsStatusSelector(state())).every(pot.isStrictSome)
  );
  expect(varekInitiativeInstrumentsStatusSelector(state())).toEqual({ first: done, second: done });
});

it.each<[string, boolean]>([
  ["counts when its answer alone is lost", true],
  ["fails when it never arrives", false]
])("the removal of an initiative's card %s", async (_, isDone) => {
  const initiativeId = "bonus-asilo-nido";
  const { instruments } = held(initiativeId)!;
  const instrumentId = instruments[0]!.id;
  instruments.push({ ...instruments[0]!, id: "another" });
  // it takes days until the card is gone
  phone.backend.varek.state.linkingMs = Number.POSITIVE_INFINITY;
  phone.backend.addFault({ path: links, method: "DELETE", kind: "offline", afterWork: isDone });
  app.dispatch(varekInitiativeInstrumentDelete.request({ initiativeId, instrumentId }));
  const status = await app.until(() => {
    const found = varekInitiativeInstrumentsStatusSelector(state())[instrumentId];
    return found && !pot.isLoading(found) && found;
  });
  expect(pot.isError(status)).toBe(!isDone);
  expect(toasts()).toEqual(isDone ? [] : [`error: ${staysLinked}`]);
});

it("an expired session leaves the next citizen nothing but the closed banners", async () => {
  app.dispatch(varekWalletGet.request());
  app.dispatch(varekGenerateCode.request({}));
  app.dispatch(varekGenerateBarcode.request({ initiativeId: bicycle }));
  app.dispatch(varekCodeCieBannerClose({ initiativeId: glasses }));
  await app.until(() => varekCodeSelector(state()) || undefined);
  await app.until(() => pot.isSome(varekBarcodeByInitiativeIdSelector(state())(bicycle)));
  await app.until(() => pot.isSome(varekWalletInitiativeListSelector(state())));
  phone.backend.revokeSessions();
  app.dispatch(profileLoadRequest());
  await agreeToRenewal();
  await app.signIn(annaColombo);
  await app.shows(ROUTES.ONBOARDING_SHARE_DATA);
  expect(state().features.varek).toEqual({
    ...unused,
    code: { ...unused.code, isVarekInitiativeBannerClosed: { [glasses]: true } }
  });
});
