import type { Action } from "@reduxjs/toolkit";
import { mariaRossi } from "@/../backends/data/citizens";
import { createReceipt } from "@/../backends/payments/receiptList";
import type { Fault } from "@/../backends/state";
import { holdAnswer, untilAsked } from "@/../tests/answers";
import { type LaunchedApp, logIn, switchOn } from "@/../tests/launchedApp";
import { type Source, sourceHidden, sourceShown } from "@/app/store/sources";
import { StartupStatusEnum } from "@/app/store/startupActions";
import { getGenericError, getTimeoutError } from "@/core/errors";
import * as pot from "@/core/pot";
import {
  paymentCompletedSuccess,
  paymentsGetPaymentDetailsAction,
  paymentsStartPaymentAuthorizationAction
} from "@/features/payments/store/checkoutActions";
import { storePaymentOutcomeToHistory } from "@/features/payments/store/historyActions";
import {
  continuationTokenSelector,
  latestReceipts,
  walletLatestTransactionsBizEventsListPotSelector,
  walletTransactionBizEventsDetailsPotSelector,
  walletTransactionBizEventsListPotSelector,
  walletTransactionsBizEventsReceiptPotSelector
} from "@/features/payments/store/receipts";
import {
  getPaymentsBizEventsReceiptAction,
  getPaymentsBizEventsTransactionDetailsAction,
  getPaymentsBizEventsTransactionsAction,
  getPaymentsLatestBizEventsTransactionsAction
} from "@/features/payments/store/receiptsActions";
import { profileLoadRequest } from "@/features/profile/store/profileActions";

const annaColombo = "CLMNNA68E61L219N";
const paids = "/wallet/bizevents/notices-service-jwt/v1/paids";
const documents = `${paids}/*/pdf`;

let phone: Awaited<ReturnType<typeof switchOn>>;
let app: LaunchedApp;
/** of the launched app's own phone */
let files: typeof import("@/platform/files").files;
let folder: string;

beforeEach(async () => {
  phone = await switchOn();
  app = await phone.launch({ FETCH_TIMEOUT_MS: "2000" });
  ({ files } = require("@/platform/files"));
  folder = require("@/features/payments/receiptDocument").ReceiptsDirectoryPath;
  await logIn(app);
});
afterEach(async () => {
  jest.useRealTimers();
  await phone.off();
});

const state = () => app.store.getState();
const receipts = () => phone.backend.payments.state.receipts.get(mariaRossi) ?? [];
const ids = (count = receipts().length) =>
  receipts()
    .slice(0, count)
    .map(({ id }) => id);
const failing = (fault: Partial<Fault>) =>
  phone.backend.addFault({ path: paids, kind: "status", times: 1, ...fault });

/** Gives the ids in the list, and what asks for the next page. */
const loadPage = async (continuationToken?: string) => {
  app.dispatch(
    getPaymentsBizEventsTransactionsAction.request({
      firstLoad: continuationToken === undefined,
      continuationToken
    })
  );
  const list = await app.until(() => {
    const found = walletTransactionBizEventsListPotSelector(state());
    return !pot.isLoadingOrUpdating(found) && found;
  });
  return {
    list,
    shown: pot.toUndefined(list)?.map(({ eventId }) => eventId),
    next: continuationTokenSelector(state())
  };
};

it("loads page after page to the end, and begins anew", async () => {
  const first = await loadPage();
  expect(first.shown).toEqual(ids(10));
  const second = await loadPage(first.next);
  expect(second.shown).toEqual(ids(20));

  failing({ status: 500 });
  const failed = await loadPage(second.next);
  expect([pot.isError(failed.list), failed.shown]).toEqual([true, ids(20)]);
  failing({ status: 404 });
  const last = await loadPage(second.next);
  // the very same: whoever watches the list needn't ask again
  expect(pot.toUndefined(last.list)).toBe(pot.toUndefined(failed.list));
  expect(last.next).toBeUndefined();

  expect(await loadPage(second.next)).toMatchObject({ shown: ids(23), next: undefined });
});

it("the next page comes though the first one is renewed meanwhile", async () => {
  const { next } = await loadPage();
  const answer = holdAnswer(phone.backend, { path: paids, times: 1 });
  const { request } = getPaymentsBizEventsTransactionsAction;
  app.dispatch(request({ continuationToken: next }));
  await untilAsked(phone.backend, paids, 2);
  app.dispatch(request({ firstLoad: true }));
  await app.until(() => phone.backend.requests(paids)[2]?.status === 200);
  answer();
  const shown = await app.until(() => {
    const list = walletTransactionBizEventsListPotSelector(state());
    return !pot.isLoadingOrUpdating(list) && pot.toUndefined(list);
  });
  expect(shown.map(({ eventId }) => eventId)).toEqual(ids(20));
});

const latestShown = () =>
  pot
    .toUndefined(walletLatestTransactionsBizEventsListPotSelector(state()))
    ?.map(({ eventId }) => eventId);
/** a citizen in front of the list, then elsewhere */
const look = (source: Source) => app.dispatch(sourceShown(source));
const leave = (source: Source) => app.dispatch(sourceHidden(source));
const asks = () => phone.backend.requests(paids).length;

it("newer receipts come above the pages, and those removed elsewhere go", async () => {
  const first = await loadPage();
  const second = await loadPage(first.next);
  const [newest, ...others] = receipts();
  phone.backend.payments.state.receipts.set(mariaRossi, [
    createReceipt(mariaRossi, newest?.notices ?? []),
    ...others
  ]);
  expect(await loadPage()).toMatchObject({ shown: ids(20), next: second.next });
  expect(latestShown()).toEqual(ids(5));
  failing({ status: 500 });
  expect((await loadPage()).list).toMatchObject({ kind: "PotSome" });

  receipts().length = 0;
  expect((await loadPage()).shown).toEqual([]);
});

/** The citizen pays once more what the given receipt is of, at their bank's page. */
const pay = (index: number, end: Action) => {
  const [notice] = receipts()[index]!.notices;
  const { payeeFiscalCode, number, amount } = notice!;
  failing({
    path: "/wallet/ecommerce/zelvo/v2/transactions/*/auth-requests",
    status: 200,
    body: { authorizationUrl: "https://bank.example", authorizationRequestId: "1" }
  });
  const rptId = payeeFiscalCode + number;
  app.dispatch(paymentsGetPaymentDetailsAction.request(rptId));
  app.dispatch(
    paymentsStartPaymentAuthorizationAction.request({
      rptId,
      paymentAmount: amount,
      paymentFees: 110,
      pspId: "CassaMontefiorito",
      isAllCCP: false,
      transactionId: String(index),
      paymentMethodId: "cards"
    })
  );
  app.dispatch(paymentsStartPaymentAuthorizationAction.cancel());
  app.dispatch(end);
};
const paid = paymentCompletedSuccess({ rptId: "", kind: "COMPLETED" });
const refused = storePaymentOutcomeToHistory("2");
const neverAsked = paymentsStartPaymentAuthorizationAction.failure({
  ...getGenericError(new Error("offline")),
  transactionId: "0"
});

it.each([
  ["was paid", [paid]],
  ["may be paid, though its page was closed", [storePaymentOutcomeToHistory("24")]],
  [
    "may be paid, though nobody heard of its authorisation",
    [paymentsStartPaymentAuthorizationAction.failure({ ...getTimeoutError(), transactionId: "0" })]
  ],
  ["was paid before the bank refused another", [paid, refused]]
])("the receipt of a notice that %s shows once the platform has it", async (_, ends) => {
  look(latestReceipts);
  await app.until(latestShown);
  leave(latestReceipts);
  look(latestReceipts);
  expect(asks()).toBe(1);
  leave(latestReceipts);

  ends.forEach((end, index) => {
    pay(index, end);
  });
  look(latestReceipts);
  await app.until(() => asks() > 2);
  expect(latestShown()).toEqual(ids(5));
  receipts().unshift(createReceipt(mariaRossi, receipts()[0]?.notices ?? []));
  await app.until(() => latestShown()?.[0] === ids(1)[0]);
  await app.until(() => !pot.isLoading(walletLatestTransactionsBizEventsListPotSelector(state())));
  expect(latestShown()).toEqual(ids(5));
});

it("expects no receipt any longer once it is there, nor one of what was never paid", async () => {
  const timers = ["Date", "nextTick", "setImmediate", "setInterval", "queueMicrotask"] as const;
  jest.useFakeTimers({ doNotFake: [...timers] });
  const expectations = () => app.events.filter(type => type === "PAYMENTS_RECEIPT_EXPECTED").length;
  /** How many there are in the next half hour, which a launched app takes for 18 seconds. */
  const next = async () => {
    const before = expectations();
    await jest.advanceTimersByTimeAsync(18_000);
    return expectations() - before;
  };
  for (const end of [refused, neverAsked]) {
    pay(0, end);
    expect(await next()).toBe(0);
  }
  // nobody has looked at the list before
  pay(0, paid);
  receipts().unshift(createReceipt(mariaRossi, receipts()[0]!.notices));
  look(latestReceipts);
  await app.until(latestShown);
  expect(await next()).toBe(0);
});

it("the latest are five, or none", async () => {
  const latest = async () => {
    app.dispatch(getPaymentsLatestBizEventsTransactionsAction.request());
    return app.until(() => {
      const found = walletLatestTransactionsBizEventsListPotSelector(state());
      return !pot.isLoading(found) && pot.toUndefined(found)?.map(({ eventId }) => eventId);
    });
  };
  expect(await latest()).toEqual(ids(5));
  failing({ status: 404 });
  expect(await latest()).toEqual([]);
});

const fetchDocument = () =>
  new Promise<ReturnType<typeof walletTransactionsBizEventsReceiptPotSelector>>(resolve => {
    const end = () => resolve(walletTransactionsBizEventsReceiptPotSelector(state()));
    app.dispatch(
      getPaymentsBizEventsReceiptAction.request({
        transactionId: ids()[0] ?? "",
        onSuccess: end,
        onError: end
      })
    );
  });

it.each([
  ['attachment; filename="ricevuta.pdf"', "ricevuta.pdf"],
  ["attachment; filename=ricevuta.pdf; size=9", "ricevuta.pdf"],
  ['attachment; filename="../../altro.pdf"', ".._.._altro.pdf"],
  ['attachment; filename=".."', "...pdf"],
  ["attachment", "Ricevuta Tallix.pdf"]
])(
  "a document that comes with %s is there as %s before anybody hears of it",
  async (disposition, name) => {
    failing({
      path: documents,
      status: 200,
      body: "%PDF-1.7",
      headers: { "content-disposition": disposition }
    });
    const held = await fetchDocument();
    expect(pot.isStrictSome(held)).toBe(true);
    expect(await files.readText(`${folder}/${name}`)).toContain("%PDF-1.7");
  }
);

it("a document that can't be had leaves nothing, nor does one that nobody waits for", async () => {
  for (const fault of [{ status: 422 }, { status: 200, body: "\n<html>Maintenance</html>" }]) {
    failing({ path: documents, ...fault });
    expect(pot.isError(await fetchDocument())).toBe(true);
  }

  const end = jest.fn();
  const write = files.writeBase64;
  const writing = jest.spyOn(files, "writeBase64").mockImplementation(async (...file) => {
    await write(...file);
    // the citizen leaves at this very moment
    app.dispatch(getPaymentsBizEventsReceiptAction.cancel());
  });
  void fetchDocument().then(end);
  await app.until(() => writing.mock.calls.length > 0);
  await loadPage();
  expect(end).not.toHaveBeenCalled();
  expect(walletTransactionsBizEventsReceiptPotSelector(state())).toEqual(pot.none);
  expect(await files.exists(folder)).toBe(false);
});

it("shows nothing of the receipt opened before", async () => {
  const [first = "", second = ""] = ids();
  const details = () => walletTransactionBizEventsDetailsPotSelector(state());
  const open = (transactionId: string) =>
    app.dispatch(getPaymentsBizEventsTransactionDetailsAction.request({ transactionId }));
  open(first);
  const held = await app.until(() => pot.isStrictSome(details()) && details());
  open(first);
  expect(details()).toEqual(pot.toLoading(held));
  open(second);
  expect(details()).toEqual(pot.noneLoading);
  const { infoNotice } = await app.until(() => pot.toUndefined(details()));
  expect(infoNotice?.eventId).toBe(second);
});

it("leaves nothing to the next citizen", async () => {
  const [receipt] = receipts();
  const isKnown = () => JSON.stringify(state().features.payments).includes(receipt?.id ?? "?");
  await loadPage();
  await fetchDocument();
  expect([isKnown(), await files.exists(folder)]).toEqual([true, true]);

  phone.backend.revokeSessions();
  app.dispatch(profileLoadRequest());
  await app.startup(StartupStatusEnum.NOT_AUTHENTICATED);
  // so that nothing is asked of her but a code
  Object.assign(phone.backend.state.citizens.get(annaColombo)?.profile ?? {}, {
    email: "anna.colombo@posta.example",
    is_email_validated: true
  });
  await logIn(app, annaColombo);
  expect([isKnown(), await files.exists(folder)]).toEqual([false, false]);
});
