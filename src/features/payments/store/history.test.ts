import type { Action } from "@reduxjs/toolkit";
import { logIn, switchOn } from "@/../tests/launchedApp";
import { StartupStatusEnum } from "@/app/store/startupActions";
import { getTimeoutError } from "@/core/errors";
import * as pot from "@/core/pot";
import type {
  Bundle,
  NewTransactionResponse,
  PaymentRequestsGetResponse,
  RptId
} from "@/features/payments/api/checkout/records";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import { clearCache } from "@/features/profile/store/profileActions";
import { I18n } from "@/i18n/engine";
import {
  initPaymentStateAction,
  paymentsCalculatePaymentFeesAction,
  paymentsCreateTransactionAction,
  paymentsGetPaymentDetailsAction,
  paymentsStartPaymentAuthorizationAction,
  selectPaymentPspAction
} from "./checkoutActions";
import { ARCHIVE_SIZE, historyReducer, type PaymentsHistoryState } from "./history";
import { storeNewPaymentAttemptAction, storePaymentOutcomeToHistory } from "./historyActions";
import { paymentsSetAddMethodsBannerVisible } from "./home";
import { getPaymentsWalletUserMethods, paymentsDeleteMethodAction } from "./methodsActions";
import { paymentsFeatureReducer } from "./payments";
import { walletLatestTransactionsBizEventsListPotSelector } from "./receipts";
import {
  getPaymentsBizEventsTransactionDetailsAction,
  getPaymentsLatestBizEventsTransactionsAction
} from "./receiptsActions";

const rptIdOf = (notice: number) => `777777777773020000000000000${String(notice).padStart(2, "0")}`;

const after = (actions: ReadonlyArray<Action>, state?: PaymentsHistoryState) =>
  actions.reduce<PaymentsHistoryState>(
    historyReducer,
    state ?? historyReducer(undefined, { type: "START" })
  );

const details = { amount: 1250, paName: "Comune" } as PaymentRequestsGetResponse;
const look = (notice: number) => [
  initPaymentStateAction({ startOrigin: "message", lookupId: "l1" }),
  paymentsGetPaymentDetailsAction.request(rptIdOf(notice))
];
const attempt = (notice: number) => [
  ...look(notice),
  paymentsGetPaymentDetailsAction.success(details),
  storeNewPaymentAttemptAction(rptIdOf(notice))
];

const archived = ({ archive }: PaymentsHistoryState) =>
  archive.map(({ rptId, attempt: count }) => [rptId, count]);

const expired = {
  faultCodeCategory: "PAYMENT_EXPIRED",
  faultCodeDetail: "PAA_PAGAMENTO_SCADUTO"
} as const;

const transaction: NewTransactionResponse = {
  transactionId: "t1",
  status: "ACTIVATED",
  payments: [{ rptId: rptIdOf(1) as RptId, amount: 1250, paymentToken: "secret", reason: "TARI" }]
};

it("counts the attempts of each notice, the last fifteen notices", () => {
  const notices = Array.from({ length: ARCHIVE_SIZE }, (_, notice) => notice);
  const full = after(notices.flatMap(attempt));
  expect(archived(full)).toEqual(notices.map(notice => [rptIdOf(notice), 1]));

  const again = after(attempt(3), full);
  expect(again.analyticsData).toMatchObject({ attempt: 1 });
  expect(archived(again)).toEqual([
    ...notices.filter(notice => notice !== 3).map(notice => [rptIdOf(notice), 1]),
    [rptIdOf(3), 2]
  ]);

  const another = after(attempt(99), again);
  expect(archived(another)).toHaveLength(ARCHIVE_SIZE);
  expect(archived(another).slice(0, 1)).toEqual([[rptIdOf(1), 1]]);
});

it("remembers how an attempt went, but not what pays it", () => {
  const paid = after([
    ...attempt(1),
    paymentsCreateTransactionAction.success(transaction),
    storePaymentOutcomeToHistory("0")
  ]);
  expect(paid.archive).toEqual([paid.ongoingPayment]);
  expect(paid.ongoingPayment).toEqual({
    startOrigin: "message",
    startedAt: expect.any(String),
    lookupId: "l1",
    rptId: rptIdOf(1),
    attempt: 1,
    verifiedData: details,
    transaction: {
      ...transaction,
      payments: [{ rptId: rptIdOf(1), amount: 1250, reason: "TARI" }]
    },
    outcome: "0",
    success: true
  });

  const refused = after([...attempt(1), storePaymentOutcomeToHistory("2")]);
  expect(refused.archive).toMatchObject([{ outcome: "2" }]);
  expect(refused.archive[0]).not.toHaveProperty("success");
});

it.each([
  ["another notice's attempt stays as it was", 2, [undefined]],
  ["the notice's own attempt tells it", 1, [expired]]
])("when a notice can't be read, %s", (_, notice, failures) => {
  const before = after(attempt(1));
  const failed = after([...look(notice), paymentsGetPaymentDetailsAction.failure(expired)], before);
  expect(failed.ongoingPayment?.failure).toEqual(expired);
  expect(failed.archive.map(({ failure }) => failure)).toEqual(failures);
  expect(
    after([paymentsGetPaymentDetailsAction.failure(getTimeoutError())], failed).ongoingPayment
      ?.failure
  ).toBeUndefined();
});

const offer = (idBundle: string, taxPayerFee: number): Bundle => ({
  idBundle,
  taxPayerFee,
  pspBusinessName: idBundle
});
const fees = (...bundles: ReadonlyArray<Bundle>) =>
  paymentsCalculatePaymentFeesAction.success({
    paymentMethodName: "CARDS",
    paymentMethodDescription: "Cards",
    paymentMethodStatus: "ENABLED",
    asset: "",
    bundles
  });
const method = {
  walletId: "w1",
  paymentMethodId: "cards",
  paymentMethodAsset: "",
  status: "VALIDATED",
  creationDate: new Date(0),
  updateDate: new Date(0),
  clients: {},
  applications: [{ name: "TALLIX", status: "DISABLED" }]
} as const;
const receipt = {
  eventId: "r1",
  payeeTaxCode: "77777777777",
  amount: "12,50",
  noticeDate: "2026-12-01",
  isCart: false,
  isPayer: true,
  isDebtor: false
};
const open = getPaymentsBizEventsTransactionDetailsAction.request({
  transactionId: "r1",
  isPayer: true
});

it.each<[string, ReadonlyArray<Action>, PaymentsHistoryState["analyticsData"]]>([
  ["the only offer", [fees(offer("A", 70))], { selectedPsp: "A", selectedPspFlag: "unique" }],
  [
    "no offer before one is chosen",
    [fees(offer("A", 70)), fees(offer("A", 70), offer("B", 90))],
    { selectedPsp: undefined, selectedPspFlag: undefined }
  ],
  [
    "the chosen offer",
    [fees(offer("A", 70), offer("B", 90)), selectPaymentPspAction(offer("A", 70))],
    { selectedPsp: "A", selectedPspFlag: "cheaper" }
  ],
  [
    "a tab without methods",
    [
      getPaymentsWalletUserMethods.success({}),
      getPaymentsLatestBizEventsTransactionsAction.success([receipt])
    ],
    { paymentsHomeStatus: "empty method", transactionsHomeLength: 1 }
  ],
  [
    "a tab without receipts",
    [getPaymentsWalletUserMethods.success({ wallets: [method] })],
    { paymentsHomeStatus: "empty receipts", savedPaymentMethodsUnavailable: [method] }
  ],
  [
    "no method that was removed",
    [
      getPaymentsWalletUserMethods.success({ wallets: [method] }),
      paymentsDeleteMethodAction.success(method.walletId)
    ],
    { paymentsHomeStatus: "empty", savedPaymentMethods: [], savedPaymentMethodsUnavailable: [] }
  ],
  ["a new receipt", [open], { receiptFirstTimeOpening: true, receiptUser: "payer" }],
  ["a known receipt", [open, open], { receiptFirstTimeOpening: false }],
  [
    "the amount",
    [paymentsGetPaymentDetailsAction.success({ amount: 123_456 })],
    { formattedAmount: `${I18n.toNumber(1234.56, { precision: 2 })} €` }
  ]
])("the events tell %s", (_, actions, expected) => {
  expect(after(actions).analyticsData).toMatchObject(expected ?? {});
});

it("of the last payment, the next one keeps only what the payments tab shows", () => {
  const { analyticsData } = after([
    getPaymentsWalletUserMethods.success({ wallets: [method] }),
    getPaymentsLatestBizEventsTransactionsAction.success([receipt]),
    fees(offer("A", 70)),
    initPaymentStateAction({ startOrigin: "message", serviceName: "TARI" })
  ]);
  expect(analyticsData).toEqual({
    savedPaymentMethods: [method],
    transactionsHomeLength: 1,
    paymentsHomeStatus: "complete",
    startOrigin: "message",
    serviceName: "TARI"
  });
});

it.each<[string, Action]>([
  ["citizen", differentProfileLoggedIn({ isNewInstall: true })],
  ["session", clearCache()]
])("nothing but a closed banner is left to the next %s, not even by a late outcome", (_, next) => {
  const closed = paymentsFeatureReducer(undefined, paymentsSetAddMethodsBannerVisible(false));
  const used = [...attempt(1), open].reduce(paymentsFeatureReducer, closed);
  expect(used.history).not.toEqual(closed.history);
  const late = storePaymentOutcomeToHistory("0");
  expect([next, late].reduce(paymentsFeatureReducer, used)).toEqual(closed);
});

const authorisation = paymentsStartPaymentAuthorizationAction.request({
  transactionId: "t1",
  rptId: rptIdOf(1),
  paymentAmount: 1250,
  paymentFees: 70,
  pspId: "",
  isAllCCP: false,
  paymentMethodId: "cards"
});

it("a payment at the bank outlasts the session", () => {
  const taken = paymentsFeatureReducer(undefined, authorisation);
  expect(taken.atBank.payments).toMatchObject([{ transactionId: "t1", total: 1320 }]);
  expect(paymentsFeatureReducer(taken, clearCache()).atBank).toEqual(taken.atBank);
});

describe("on a phone", () => {
  let phone: Awaited<ReturnType<typeof switchOn>>;
  beforeEach(async () => {
    phone = await switchOn();
  });
  afterEach(() => phone.off());

  it("a restart forgets the payment under way, but no attempt, opened receipt or closed banner", async () => {
    const first = await phone.launch();
    await first.startup(StartupStatusEnum.NOT_AUTHENTICATED);
    const banner = paymentsSetAddMethodsBannerVisible(false);
    for (const action of [...attempt(1), open, authorisation, banner]) {
      first.dispatch(action);
    }
    await first.flush();
    const second = await phone.launch();
    await second.startup(StartupStatusEnum.NOT_AUTHENTICATED);
    const { history, home, atBank } = second.store.getState().features.payments;
    expect(atBank.payments).toMatchObject([{ transactionId: "t1", total: 1320 }]);
    expect(history).toEqual({
      archive: [expect.objectContaining({ rptId: rptIdOf(1), attempt: 1 })],
      receiptsOpened: ["r1"]
    });
    expect(home).toEqual({ shouldShowAddMethodsBanner: false });
  });

  it("a receipt is told as new once", async () => {
    const app = await phone.launch();
    const tracked = jest.spyOn(
      require("@/features/payments/analytics"),
      "trackPaymentsOpenReceipt"
    );
    await logIn(app);
    app.dispatch(getPaymentsLatestBizEventsTransactionsAction.request());
    const [latest] = await app.until(state =>
      pot.toUndefined(walletLatestTransactionsBizEventsListPotSelector(state))
    );
    for (const isFirst of [true, false]) {
      app.dispatch(
        getPaymentsBizEventsTransactionDetailsAction.request({
          transactionId: latest?.eventId ?? "",
          isPayer: latest?.isPayer
        })
      );
      await app.until(() => tracked.mock.calls.length === (isFirst ? 1 : 2));
      expect(tracked).toHaveBeenLastCalledWith({
        organization_name: latest?.payeeName,
        first_time_opening: isFirst,
        user: latest?.isPayer ? "payer" : "payee"
      });
    }
  });
});
