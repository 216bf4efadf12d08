import type { Action } from "@reduxjs/toolkit";
import type { PaymentRequestsGetResponse } from "@/api/backend/paymentRequests";
import { rootReducer } from "@/app/root/reducer";
import type { GlobalState } from "@/app/root/state";
import { type RptId, RptIdFromString } from "@/core/codecs/paymentNotice";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import { clearCache } from "@/features/profile/store/profileActions";
import { sessionExpired, sessionInvalid } from "@/session/store/authenticationActions";
import { HISTORY_SIZE } from "./history";
import { getLookUpId, newLookUpId, resetLookUpId } from "./lookUp";
import {
  addCreditCardOutcomeCode,
  paymentOutcomeCode,
  resetLastPaymentOutcomeCode
} from "./outcomeCodes";
import { deletablePaymentIdSelector, isPayableSelector } from "./payment";
import {
  paymentAttiva,
  paymentCompletedSuccess,
  paymentDeletePayment,
  paymentExecuteStart,
  paymentFoundClosed,
  paymentIdPolling,
  paymentInitializeEntrypointRoute,
  paymentInitializeState,
  paymentsLastDeletedSet,
  paymentVerifica,
  paymentWebViewEnd
} from "./paymentsActions";
import { fetchWalletsSuccess, refreshPMTokenWhileAddCreditCard } from "./walletsActions";

const initial = rootReducer(undefined, { type: "start" });
const after = (...actions: ReadonlyArray<Action>) =>
  actions.reduce<GlobalState>(rootReducer, initial);

const notice = (index: number) => {
  const rptId = RptIdFromString.decode(`90000000019302${String(index).padStart(15, "0")}`);
  return (rptId as { readonly right: RptId }).right;
};
const verify = (index: number) =>
  paymentVerifica.request({ rptId: notice(index), startOrigin: "message", lookUpId: `l${index}` });
const verified = { importoSingoloVersamento: 100 } as PaymentRequestsGetResponse;
const start = paymentExecuteStart.request({ idWallet: 1, idPayment: "p", language: "it" });
const webViewEnd = paymentWebViewEnd({ reason: "EXIT_PATH", paymentMethodType: "PayPal" });
const outcome = (code?: string) =>
  paymentOutcomeCode({ outcome: code, paymentMethodType: "CreditCard" });

it.each<[string, ReadonlyArray<Action>, object | undefined, string]>([
  ["opens with its token", [start, paymentExecuteStart.success("t")], start.payload, "ready"],
  [
    "closes with its end",
    [start, paymentExecuteStart.success("t"), webViewEnd],
    undefined,
    "undefined"
  ],
  [
    "is forgotten when it can't open",
    [start, paymentExecuteStart.failure(new Error())],
    undefined,
    "error"
  ],
  [
    "gives way to that of a new card, whose token stays its own",
    [
      start,
      refreshPMTokenWhileAddCreditCard.request({ idWallet: 2 }),
      paymentExecuteStart.success("late")
    ],
    undefined,
    "loading"
  ],
  [
    "doesn't open with the token of a new card",
    [
      refreshPMTokenWhileAddCreditCard.request({ idWallet: 2 }),
      start,
      refreshPMTokenWhileAddCreditCard.success("late")
    ],
    start.payload,
    "loading"
  ]
])("the bank's page %s", (_, actions, payload, token) => {
  const { paymentStartPayload, pmSessionToken } = after(...actions).wallet.payment;
  expect([paymentStartPayload, pmSessionToken.kind]).toEqual([payload, token]);
});

it("what becomes of one payment leaves the others as they are", () => {
  const begun = [
    verify(1),
    paymentIdPolling.success("p1"),
    verify(2),
    paymentIdPolling.success("p2")
  ];
  const payable = (...actions: ReadonlyArray<Action>) => {
    const state = after(...begun, ...actions);
    return ["p1", "p2"].filter(id => isPayableSelector(state, id));
  };
  const giveUp = (paymentId: string) => paymentDeletePayment.request({ paymentId });
  expect(payable(giveUp("p1"))).toEqual(["p2"]);
  expect(payable(giveUp("p2"))).toEqual([]);
  expect(payable(paymentInitializeState())).toEqual([]);
  // who has left it may still give it up
  const left = after(...begun, paymentInitializeState());
  expect(deletablePaymentIdSelector(left)).toBe("p2");

  const open = (...actions: ReadonlyArray<Action>) =>
    after(...begun, ...actions).payments.open.map(({ idPayment }) => idPayment);
  expect(open()).toEqual(["p1", "p2"]);
  expect(open(paymentFoundClosed("p1"))).toEqual(["p2"]);
  expect(open(paymentCompletedSuccess({ rptId: notice(1), kind: "DUPLICATED" }))).toEqual(["p2"]);
  const { current } = after(
    verify(2),
    paymentIdPolling.success("p2"),
    paymentFoundClosed("p1")
  ).payments;
  expect(current.kind).toBe("ACTIVATED");
});

it("a new verification keeps nothing of the payment but where it began, and that it is still to be deleted", () => {
  const entrypointRoute = { name: "MESSAGE_DETAIL", key: "k" };
  const { payment } = after(
    paymentInitializeEntrypointRoute(entrypointRoute),
    verify(1),
    paymentAttiva.failure("PPT_RPT_DUPLICATA"),
    paymentIdPolling.success("p"),
    start,
    verify(1)
  ).wallet;
  expect(payment).toEqual({
    ...initial.wallet.payment,
    entrypointRoute,
    deletableId: "p",
    startOrigin: "message",
    verifica: { kind: "PotNoneLoading" }
  });
});

it.each<[string, ReadonlyArray<Action>, object]>([
  [
    "its verification",
    [verify(1)],
    { kind: "INITIALIZED", initializationData: { rptId: notice(1) } }
  ],
  [
    "its identifier",
    [verify(1), paymentIdPolling.success("p")],
    {
      kind: "ACTIVATED",
      initializationData: { rptId: notice(1) },
      activationData: { idPayment: "p" }
    }
  ],
  ["an identifier that nobody asked for", [paymentIdPolling.success("p")], { kind: "UNSTARTED" }],
  [
    "its end",
    [
      verify(1),
      paymentIdPolling.success("p"),
      paymentCompletedSuccess({ kind: "COMPLETED", rptId: notice(1) })
    ],
    { kind: "UNSTARTED" }
  ]
])("after %s a payment stands where it does", (_, actions, current) => {
  expect(after(...actions).payments.current).toEqual(current);
});

it("the history holds the last payments, each notice once, and what became of them", () => {
  const begun = Array.from({ length: HISTORY_SIZE + 1 }, (_, index) => verify(index));
  const { history } = after(
    webViewEnd,
    ...begun,
    paymentVerifica.failure("PPT_SYSTEM_ERROR"),
    verify(3),
    paymentVerifica.success(verified),
    outcome()
  ).payments;
  expect(history.map(({ lookupId }) => lookupId)).toEqual([
    ...["l1", "l2"],
    ...begun.slice(4).map(({ payload }) => payload.lookUpId),
    "l3"
  ]);
  expect(history.slice(-2)).toEqual([
    expect.objectContaining({ data: notice(HISTORY_SIZE), failure: "PPT_SYSTEM_ERROR" }),
    {
      data: notice(3),
      started_at: expect.stringMatching(/^\d{4}-.*\.\d{3}Z$/),
      lookupId: "l3",
      startOrigin: "message",
      verifiedData: verified,
      outcomeCode: "n/a"
    }
  ]);
});

const completed = (kind: "COMPLETED" | "DUPLICATED") =>
  paymentCompletedSuccess({ kind, rptId: notice(1) });
const paidAlready = [paymentVerifica.failure("PPT_PAGAMENTO_DUPLICATO"), completed("DUPLICATED")];
const expired = [paymentVerifica.failure("PAA_PAGAMENTO_SCADUTO")];
const payable = paymentVerifica.success(verified);
const pageOpened = paymentExecuteStart.success("t");
it.each<[string, ReadonlyArray<Action>, ReadonlyArray<Action>, object]>([
  ["has paid", [completed("COMPLETED")], paidAlready, { success: true }],
  [
    "had no outcome",
    [pageOpened, webViewEnd, outcome()],
    paidAlready,
    { isPageOpened: true, webViewCloseReason: "EXIT_PATH", outcomeCode: "n/a", success: true }
  ],
  ["was cut off at the bank", [pageOpened], paidAlready, { isPageOpened: true, success: true }],
  [
    "was cut off at the bank, without a network",
    [pageOpened],
    [paymentVerifica.failure("GENERIC_ERROR")],
    { isPageOpened: true }
  ],
  [
    "was cut off at the bank, and may be why another payment is under way",
    [pageOpened],
    [paymentVerifica.failure("PPT_PAGAMENTO_IN_CORSO")],
    { isPageOpened: true }
  ],
  ["was cut off at the bank of what can be paid", [pageOpened], [payable], { isPageOpened: true }],
  [
    "was cut off at the bank, and is refused there now",
    [pageOpened],
    [payable, pageOpened, outcome("2")],
    { verifiedData: verified, isPageOpened: true, outcomeCode: "2" }
  ],
  [
    "was cut off at the bank of what can't be paid any more",
    [pageOpened],
    expired,
    { isPageOpened: true, failure: "PAA_PAGAMENTO_SCADUTO" }
  ],
  [
    "was cut off at the bank of what was withdrawn since",
    [pageOpened],
    [paymentVerifica.failure("PAA_PAGAMENTO_ANNULLATO")],
    { isPageOpened: true, failure: "PAA_PAGAMENTO_ANNULLATO" }
  ],
  [
    "was cut off at the bank of what had expired before it was known to be paid",
    [pageOpened, verify(1), ...expired],
    paidAlready,
    { isPageOpened: true, success: true }
  ],
  ["has paid what has expired since", [completed("COMPLETED")], expired, { success: true }],
  [
    "has paid what the platform still calls payable, until it has caught up",
    [completed("COMPLETED"), verify(1), payable],
    paidAlready,
    { success: true }
  ],
  [
    "has paid what the bank refuses to take again",
    [completed("COMPLETED")],
    [payable, pageOpened, outcome("2")],
    { success: true }
  ],
  [
    "has paid what is paid again",
    [completed("COMPLETED")],
    [payable, pageOpened, completed("COMPLETED"), outcome("0")],
    { verifiedData: verified, isPageOpened: true, success: true, outcomeCode: "0" }
  ],
  [
    "stopped before the bank, when it proves to be paid as it is reserved",
    [payable],
    [payable, completed("DUPLICATED")],
    { verifiedData: verified, success: true }
  ],
  [
    "was refused",
    [pageOpened, webViewEnd, outcome("2")],
    paidAlready,
    { failure: "PPT_PAGAMENTO_DUPLICATO" }
  ]
])(
  "the history knows what is certain of a notice that is opened again after an attempt that %s",
  (_, end, verification, known) => {
    const { history } = after(verify(1), ...end, verify(2), verify(1), ...verification).payments;
    expect(history.map(({ next: _, ...entry }) => entry)).toEqual([
      expect.objectContaining({ data: notice(2) }),
      {
        data: notice(1),
        started_at: expect.any(String),
        lookupId: "l1",
        startOrigin: "message",
        ...known
      }
    ]);
  }
);

it("what proves to be paid while another notice is open counts as paid, and the other doesn't", () => {
  const { history } = after(verify(1), pageOpened, verify(2), completed("DUPLICATED")).payments;
  expect(history.map(({ success }) => success)).toEqual([true, undefined]);
});

it("a payment keeps its lookup id while a card is added for it", () => {
  const begin = paymentInitializeState();
  const add = newLookUpId();
  const ids = [[begin], [begin, add], [begin, add, resetLookUpId()]].map(actions =>
    getLookUpId(after(...actions))
  );
  expect(ids).toEqual([begin.meta.lookUpId, add.payload, begin.meta.lookUpId]);
});

it.each<[Action, object | undefined]>([
  [outcome("0"), { status: "success" }],
  [outcome(), expect.objectContaining({ icon: "pending" })],
  [outcome(""), expect.objectContaining({ icon: "pending" })],
  [outcome("8"), { status: "errorBlocking", title: expect.anything(), icon: "cardIssue" }],
  [addCreditCardOutcomeCode("2"), expect.objectContaining({ icon: "accessDenied" })],
  [outcome("5"), expect.objectContaining({ icon: "umbrellaNew" })],
  [addCreditCardOutcomeCode(undefined), expect.objectContaining({ icon: "umbrellaNew" })],
  [resetLastPaymentOutcomeCode(), undefined]
])("the last outcome of %j is kept", (action, kept) => {
  expect(after(outcome("3"), action).wallet.lastPaymentOutcomeCode.outcomeCode).toEqual(kept);
});

const used = [
  fetchWalletsSuccess([]),
  paymentInitializeState(),
  verify(1),
  paymentIdPolling.success("p"),
  outcome("2"),
  paymentsLastDeletedSet({ at: 1, rptId: notice(2), idPayment: "d" })
];

it.each([sessionExpired(), sessionInvalid(), clearCache()])(
  "$type leaves nothing of a payment in memory",
  action => {
    expect(after(...used, action).wallet).toEqual(initial.wallet);
  }
);

it.each([true, false])(
  "another citizen finds no payment, the first known one: %s",
  isNewInstall => {
    const { payments } = after(...used, differentProfileLoggedIn({ isNewInstall }));
    expect(payments).toEqual(initial.payments);
  }
);
