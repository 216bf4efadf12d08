import { holdAnswer } from "@/../tests/answers";
import {
  answered,
  app,
  authorise,
  creations,
  outlast,
  phone,
  prepare,
  restart,
  startEachTime
} from "@/../tests/checkout";
import { applicationChangeState } from "@/app/store/applicationActions";
import type { WalletPaymentOutcome } from "@/features/payments/api/checkout/outcomes";
import {
  goToBankAction,
  outcomeAwaitedAction,
  outcomeToldAction,
  type PaymentAtBank,
  paymentAtBankSelector,
  paymentStandsAction,
  selectPaymentsAtBank
} from "@/features/payments/store/atBank";
import { PaymentsCheckoutRoutes } from "@/features/payments/store/routes";
import type { PhoneSettings } from "@/platform/simulated/phone";
import {
  identificationRequest,
  identificationSuccess
} from "@/session/store/identificationActions";

startEachTime();

/** Brings a payment to the bank's page, as a screen of the app would. */
const goToBank = async (amount: number) => {
  const request = await prepare(amount);
  app.dispatch(authorise(request));
  await answered();
  const { transactionId, rptId } = request;
  const transaction = phone.backend.payments.state.transactions.get(transactionId)!;
  const atBank = () => paymentAtBankSelector(app.store.getState(), transactionId);
  const reach = (...phases: ReadonlyArray<PaymentAtBank["phase"]>) =>
    app.until(() => {
      const payment = atBank();
      return payment && phases.includes(payment.phase) && payment;
    });
  app.dispatch(applicationChangeState("active"));
  const shown = pageShown();
  app.dispatch(goToBankAction(transactionId));
  await shown;
  return { transactionId, rptId, transaction, atBank, reach };
};
const kept = () => selectPaymentsAtBank(app.store.getState()).map(({ rptId }) => rptId);
const toasts = () => {
  const { shownToasts }: typeof import("@/design/toasts") = require("@/design/toasts");
  return shownToasts.get().map(({ variant, message }) => [variant, message]);
};
const browser = (): typeof import("@/platform/loginSession") => require("@/platform/loginSession");
const pageShown = () =>
  new Promise<void>(resolve => {
    const { browserSession } = browser();
    const end = browserSession.subscribe(() => {
      end();
      resolve();
    });
  });
const linkWith = (outcome: string) => {
  const { returnFromBrowser, loginSession } = browser();
  returnFromBrowser(`zelvowallet://localhost/wallets/outcomes?outcome=${outcome}`);
  loginSession.endPage();
};
/** between two looks at how the payment stands */
const rests = () => app.waits.filter(ms => ms === 10_000).length;
const change = (settings: Partial<PhoneSettings>) => {
  const { changeSettings }: typeof import("@/platform/simulated/phone") =
    require("@/platform/simulated/phone");
  changeSettings(settings);
};

it.each([
  ["android", "waiting"],
  // on iOS the link is surely the bank's
  ["ios", "unclear"]
] as const)(
  "a link after which nobody has confirmed anything leaves the payment on %s %s",
  async (os, phase) => {
    change({ os });
    const { transactionId, atBank, reach } = await goToBank(1250);
    app.dispatch(outcomeAwaitedAction({ transactionId, isAwaited: true }));
    linkWith("0");
    expect(await reach("unclear")).toMatchObject({ outcome: "17" });
    app.dispatch(outcomeToldAction({ payment: atBank()!, outcome: "17" }));
    await app.until(() => atBank()?.phase === "waiting" || rests() === 7);
    expect(atBank()?.phase).toBe(phase);
  }
);

/** how the payment stands for the platform, what the page led back with, and what the citizen hears */
const ends = [
  ["NOTIFIED_OK", undefined, "ended", "0"],
  ["NOTIFIED_OK", "2", "ended", "0"],
  ["UNAUTHORIZED", undefined, "ended", "2"],
  ["UNAUTHORIZED", "0", "ended", "2"],
  ["UNAUTHORIZED", "10", "ended", "10"],
  ["UNAUTHORIZED", "17", "ended", "2"],
  ["REFUNDED", "0", "ended", "18"],
  ["EXPIRED", undefined, "ended", "24"],
  ["EXPIRED", "4", "ended", "4"],
  ["EXPIRED_NOT_AUTHORIZED", undefined, "ended", "4"],
  ["CANCELLATION_REQUESTED", undefined, "ended", "8"],
  // the platform may be late
  ["AUTHORIZATION_REQUESTED", "0", "unclear", "17"],
  ["AUTHORIZATION_REQUESTED", "1", "unclear", "17"],
  ["AUTHORIZATION_COMPLETED", "0", "unclear", "17"],
  // the bank may have taken the money, whatever its page said, and not have given it back
  ["AUTHORIZATION_COMPLETED", "10", "unclear", "17"],
  ["CLOSED", "17", "unclear", "17"],
  ["CLOSURE_ERROR", "17", "unclear", "17"],
  ["NOTIFIED_KO", "17", "unclear", "17"],
  ["REFUND_ERROR", "17", "unclear", "17"]
] as const;

it.each([
  [
    "android",
    [
      // the page may still be open
      ["AUTHORIZATION_REQUESTED", undefined, "waiting", undefined],
      // any app can send a link
      ["AUTHORIZATION_REQUESTED", "10", "unclear", "17"]
    ]
  ],
  [
    "ios",
    [
      // they may have confirmed it in the bank's own app
      ["AUTHORIZATION_REQUESTED", undefined, "waiting", undefined],
      ["AUTHORIZATION_REQUESTED", "10", "unclear", "10"],
      ["AUTHORIZATION_REQUESTED", "19", "unclear", "19"]
    ]
  ]
] as const)("who comes back from the bank on %s hears what is sure", async (os, own) => {
  change({ os });
  const { transactionId, transaction, reach } = await goToBank(1250);
  browser().closeBrowser();
  app.dispatch(applicationChangeState("active"));
  await reach("waiting");
  app.dispatch(outcomeAwaitedAction({ transactionId, isAwaited: true }));
  const table = [...own, ...ends];
  const heard = [];
  for (const [status, link] of table) {
    transaction.status = "AUTHORIZATION_REQUESTED";
    const shown = pageShown();
    app.dispatch(goToBankAction(transactionId));
    await shown;
    Object.assign(transaction, { status });
    if (link) {
      linkWith(link);
    } else {
      browser().closeBrowser();
    }
    // the return may be told before the link
    app.dispatch(applicationChangeState("active"));
    const { phase, outcome } = await reach("waiting", "unclear", "ended");
    heard.push([status, link, phase, outcome]);
  }
  expect(heard).toEqual(table);
});

it.each([
  ["android", "NOTIFIED_OK", "0"],
  ["ios", "NOTIFIED_OK", "0"],
  ["ios", undefined, "24"]
] as const)(
  "on %s the platform has a minute to hear of a payment whose page was closed: %s",
  async (os, status, outcome) => {
    change({ os });
    const { transactionId, transaction, atBank, reach } = await goToBank(1250);
    app.dispatch(outcomeAwaitedAction({ transactionId, isAwaited: true }));
    browser().closeBrowser();
    app.dispatch(applicationChangeState("active"));
    await reach("waiting");
    await app.until(() => rests() === 3);
    expect(atBank()).toMatchObject({ phase: "waiting", outcome: undefined });
    Object.assign(transaction, status && { status });
    expect(await app.until(() => atBank()?.outcome)).toBe(outcome);
  }
);

it("a link that another app brings to an iPhone closes the page, and the platform tells what it is worth", async () => {
  change({ os: "ios" });
  const { transactionId, atBank, reach } = await goToBank(1250);
  app.dispatch(outcomeAwaitedAction({ transactionId, isAwaited: true }));
  const { deliverLink }: typeof import("@/platform/simulated/incomingLinks") =
    require("@/platform/simulated/incomingLinks");
  deliverLink("zelvowallet://localhost/wallets/outcomes?outcome=10");
  expect(browser().browserSession.get()).toBeUndefined();
  expect(await reach("unclear")).toMatchObject({ outcome: "17" });
  app.dispatch(outcomeToldAction({ payment: atBank()!, outcome: "17" }));
  await reach("waiting");
});

it.each([
  ["ios", "its page has gone", true],
  ["android", "its page is still there", false]
] as const)(
  "the system ends the app behind the bank's own, on %s: %s",
  async (os, _, isLedToNotice) => {
    change({ os });
    const { transactionId } = await goToBank(1250);
    for (const isLed of [isLedToNotice, false]) {
      await restart();
      await app.until(state => paymentAtBankSelector(state, transactionId)?.phase === "waiting");
      await outlast();
      const { PAYMENT_CHECKOUT_DETAIL } = PaymentsCheckoutRoutes;
      expect(app.events.includes(`screen ${PAYMENT_CHECKOUT_DETAIL}`)).toBe(isLed);
    }
  }
);

it("each payment left at the bank is asked about when the citizen or the network comes back", async () => {
  const first = await goToBank(1250);
  const second = await goToBank(8000);
  const isPaid = (rptId: string) =>
    app.until(({ entities }) => entities.paymentByRptId[rptId]?.kind === "COMPLETED");
  first.transaction.status = "NOTIFIED_OK";
  const reads = () => phone.backend.requests(`${creations}/*`, "GET").length;
  const before = reads();
  for (const state of ["active", "background", "active", "background", "active"] as const) {
    app.dispatch(applicationChangeState(state));
  }
  await isPaid(first.rptId);
  expect(kept()).toEqual([second.rptId]);
  expect(reads()).toBe(before + 2);
  await second.reach("waiting");
  change({ isOnline: false });
  second.transaction.status = "NOTIFIED_OK";
  change({ isOnline: true });
  await isPaid(second.rptId);
  expect(kept()).toEqual([]);
});

it.each([
  ["the network comes back", true, () => [false, true].map(isOnline => change({ isOnline }))],
  ["they come back to the app", true, () => app.dispatch(applicationChangeState("active"))],
  ["nothing happens", true, () => undefined],
  ["they leave the payment", false, () => undefined]
])("who goes to the bank again, while %s, gets there: %s", async (_, isAwaited, happen) => {
  const { transactionId, atBank, reach } = await goToBank(1250);
  browser().closeBrowser();
  app.dispatch(applicationChangeState("active"));
  await reach("waiting");
  const reads = () => phone.backend.requests(`${creations}/*`, "GET").length;
  const before = reads();
  // the platform is asked again, and answers that later
  const answer = holdAnswer(phone.backend, { path: `${creations}/*`, times: 1 });
  app.dispatch(goToBankAction(transactionId));
  app.dispatch(outcomeAwaitedAction({ transactionId, isAwaited }));
  await app.until(() => reads() > before);
  happen();
  answer();
  await reach("waiting");
  expect(atBank()?.phase).toBe(isAwaited ? "open" : "waiting");
});

it("a link leaves a payment to be confirmed if it may be another one's, and counts if there is no other", async () => {
  const first = await goToBank(8000);
  const second = await goToBank(1250);
  linkWith("0");
  await second.reach("waiting");
  first.transaction.status = "EXPIRED";
  app.dispatch(applicationChangeState("active"));
  await app.until(() => kept().length === 1);
  const { transactionId } = second;
  app.dispatch(outcomeAwaitedAction({ transactionId, isAwaited: true }));
  const shown = pageShown();
  app.dispatch(goToBankAction(transactionId));
  await shown;
  linkWith("0");
  await second.reach("unclear");
});

it("a link that may be another payment's leaves the platform a moment to know this one's end", async () => {
  const first = await goToBank(8000);
  const second = await goToBank(1250);
  linkWith("0");
  app.dispatch(applicationChangeState("active"));
  // the first answer is that nothing has happened yet
  await first.reach("waiting");
  second.transaction.status = "NOTIFIED_OK";
  await app.until(() => kept().length === 1);
  expect(toasts()).toEqual([["success", "Hai pagato 13,20 €"]]);
});

it("a refusal has its reason from a link that may be another payment's, once the platform has refused this one", async () => {
  await goToBank(8000);
  const { transaction, transactionId, atBank } = await goToBank(1250);
  app.dispatch(outcomeAwaitedAction({ transactionId, isAwaited: true }));
  transaction.status = "UNAUTHORIZED";
  linkWith("10");
  app.dispatch(applicationChangeState("active"));
  await app.until(() => atBank()?.phase === "ended");
  expect(atBank()?.outcome).toBe("10");
});

it("who hears elsewhere how a payment has ended hears what became of the money", async () => {
  const request = await prepare(1250);
  const { transactionId, rptId } = request;
  app.dispatch(applicationChangeState("active"));
  const end = async (outcome: WalletPaymentOutcome) => {
    const { ZelvoToast }: typeof import("@/design/toasts") = require("@/design/toasts");
    ZelvoToast.hideAll();
    app.dispatch(authorise(request));
    await answered();
    app.dispatch(paymentStandsAction({ transactionId, phase: "ended", outcome }));
    return toasts();
  };
  const isPaid = () => app.store.getState().entities.paymentByRptId[rptId]?.kind;
  const nothingCharged = "Non è stato addebitato alcun importo.";
  expect(await end("2")).toEqual([["error", `Autorizzazione negata: 13,20 €. ${nothingCharged}`]]);
  expect(await end("18")).toEqual([["error", "Il pagamento non è andato a buon fine: 13,20 €"]]);
  expect(isPaid()).toBeUndefined();
  expect(await end("9")).toMatchObject([["error", expect.any(String)]]);
  expect(isPaid()).toBe("DUPLICATED");
  expect(await end("0")).toEqual([["success", "Hai pagato 13,20 €"]]);
  expect(isPaid()).toBe("COMPLETED");
  expect(kept()).toEqual([]);
});

it("an outcome that a screen awaits is told elsewhere only if that goes before", async () => {
  const { transactionId, transaction, reach } = await goToBank(1250);
  const await_ = (isAwaited: boolean) =>
    app.dispatch(outcomeAwaitedAction({ transactionId, isAwaited }));
  await_(true);
  // the next screen comes before the last one has gone
  await_(true);
  await_(false);
  transaction.status = "NOTIFIED_OK";
  linkWith("0");
  await reach("ended");
  expect(toasts()).toEqual([]);
  app.dispatch(identificationRequest());
  await_(false);
  expect(toasts()).toEqual([]);
  await app.until(({ identification }) => identification.progress.kind === "started");
  app.dispatch(identificationSuccess({ isBiometric: false }));
  expect(toasts()).toEqual([["success", "Hai pagato 13,20 €"]]);
  expect(kept()).toEqual([]);
});

it.each([
  ["who was only told to wait hears of it", "17", false, ["Hai interrotto il pagamento: 13,20 €"]],
  ["who was told that they have interrupted it knows", "24", false, []],
  ["who pays anew hears only of that", "17", true, []]
] as const)("a payment at the bank runs out: %s", async (_, outcome, isPaidAnew, expected) => {
  const { atBank, reach } = await goToBank(1250);
  browser().closeBrowser();
  app.dispatch(outcomeToldAction({ payment: atBank()!, outcome }));
  app.dispatch(applicationChangeState("active"));
  await reach("waiting");
  phone.backend.payments.expireTransactions();
  if (isPaidAnew) {
    await prepare(1250);
  }
  app.dispatch(applicationChangeState("active"));
  await app.until(() => kept().length === 0);
  expect(toasts().map(([, message]) => message)).toEqual(expected);
});

it.each([
  ["the platform agrees", "UNAUTHORIZED", []],
  ["it was paid after all", "NOTIFIED_OK", [["success", "Hai pagato 13,20 €"]]]
] as const)(
  "an iPhone's refusal is told before the platform knows, and once: %s",
  async (_, status, expected) => {
    change({ os: "ios" });
    const { transactionId, transaction, atBank, reach } = await goToBank(1250);
    app.dispatch(outcomeAwaitedAction({ transactionId, isAwaited: true }));
    linkWith("10");
    expect(await reach("unclear")).toMatchObject({ outcome: "10" });
    app.dispatch(outcomeToldAction({ payment: atBank()!, outcome: "10" }));
    app.dispatch(outcomeAwaitedAction({ transactionId, isAwaited: false }));
    transaction.status = status;
    // without a return or a press
    await app.until(() => kept().length === 0);
    expect(toasts()).toEqual(expected);
  }
);

it("nobody gets to a page that the phone wouldn't remember: an ended app would cancel its payment", async () => {
  const request = await prepare(1250);
  const { secureStorageFaults }: typeof import("@/platform/secureStorage") =
    require("@/platform/secureStorage");
  secureStorageFaults.set({ store: { code: "FULL", message: "No space left on device" } });
  app.dispatch(authorise(request));
  await answered();
  app.dispatch(applicationChangeState("active"));
  app.dispatch(goToBankAction(request.transactionId));
  await app.until(() => toasts().length > 0);
  expect(browser().browserSession.get()).toBeUndefined();

  secureStorageFaults.set({});
  const { transactionId } = request;
  app.dispatch(outcomeAwaitedAction({ transactionId, isAwaited: true }));
  const shown = pageShown();
  app.dispatch(goToBankAction(transactionId));
  await shown;
});

it("a phone without a browser says so, and the payment can be tried again, or is left to who has seen its page", async () => {
  const request = await prepare(1250);
  const { transactionId } = request;
  const { browserState, closeBrowser } = browser();
  const payment = () => paymentAtBankSelector(app.store.getState(), transactionId);
  const findsNoBrowser = async () => {
    const { ZelvoToast }: typeof import("@/design/toasts") = require("@/design/toasts");
    ZelvoToast.hideAll();
    browserState.set({ isInstalled: false });
    app.dispatch(goToBankAction(transactionId));
    await app.until(() => toasts().length > 0);
    expect(toasts()).toEqual([["error", expect.stringContaining("serve un browser")]]);
    browserState.set({ isInstalled: true });
  };
  app.dispatch(applicationChangeState("active"));
  app.dispatch(outcomeAwaitedAction({ transactionId, isAwaited: true }));
  app.dispatch(authorise(request));
  await answered();
  await findsNoBrowser();
  expect(payment()).toMatchObject({ phase: "givenUp", url: "" });

  app.dispatch(authorise(request));
  await answered();
  const shown = pageShown();
  app.dispatch(goToBankAction(transactionId));
  await shown;
  closeBrowser();
  app.dispatch(applicationChangeState("active"));
  await app.until(() => payment()?.phase === "waiting");
  await findsNoBrowser();
  expect(payment()).toMatchObject({ phase: "waiting", url: expect.stringContaining("bank") });
});

it("a payment that never comes to an end is given up after a day, without a word", async () => {
  const { reach } = await goToBank(1250);
  app.dispatch(applicationChangeState("active"));
  await reach("waiting");
  const now = Date.now();
  const clock = jest.spyOn(Date, "now");
  clock.mockReturnValue(now + 23 * 3_600_000);
  app.dispatch(applicationChangeState("active"));
  await reach("asked");
  await reach("waiting");
  clock.mockReturnValue(now + 25 * 3_600_000);
  app.dispatch(applicationChangeState("active"));
  await app.until(() => kept().length === 0);
  clock.mockRestore();
  expect(toasts()).toEqual([]);
});

it("who comes back to a locked app unlocks it before the platform is asked, which may need another session", async () => {
  const { reach } = await goToBank(1250);
  browser().closeBrowser();
  const reads = () => phone.backend.requests(`${creations}/*`, "GET").length;
  const before = reads();
  const now = Date.now();
  const clock = jest.spyOn(Date, "now").mockReturnValue(now);
  app.dispatch(applicationChangeState("background"));
  clock.mockReturnValue(now + 30_000);
  app.dispatch(applicationChangeState("active"));
  clock.mockRestore();
  await app.until(({ identification }) => identification.progress.kind === "started");
  await outlast();
  expect(reads()).toBe(before);
  app.dispatch(identificationSuccess({ isBiometric: false }));
  await reach("waiting");
});
