import { holdAnswer, untilAsked } from "@/../tests/answers";
import {
  answered,
  app,
  authorisations,
  authorise,
  begin,
  checkout,
  creation,
  creations,
  noticeOver,
  phone,
  posts,
  prepare,
  startEachTime
} from "@/../tests/checkout";
import * as pot from "@/core/pot";
import { paymentsGetPaymentMethodsAction } from "@/features/payments/store/checkoutActions";

startEachTime();

const platformSessions = "/wallet/session-wallet/v1/session";

it.each(["held", "missing"])(
  "presses of one button make one transaction, the token %s",
  async token => {
    if (token === "held") {
      app.dispatch(paymentsGetPaymentMethodsAction.request());
      await app.until(() => pot.isStrictSome(checkout().allPaymentMethods));
    }
    begin(1250);
    app.dispatch(creation(1250));
    app.dispatch(creation(1250, () => undefined));
    const made = await app.until(() => {
      const { transaction } = checkout();
      return pot.isStrictSome(transaction) && transaction.value;
    });
    // late, when the first has been answered already
    app.dispatch(creation(1250));
    expect(checkout().transaction).toEqual(pot.some(made));
    expect(posts(creations)).toHaveLength(1);
  }
);

it("a notice left while its transaction is being made isn't the one that is paid", async () => {
  const answer = holdAnswer(phone.backend, { path: creations, afterWork: true, times: 1 });
  begin(8000);
  app.dispatch(creation(8000));
  await app.until(() => pot.isSome(checkout().paymentDetails));
  const request = await prepare(1250);
  answer();
  await app.until(() => posts(creations)[0]?.status !== undefined || undefined);
  app.dispatch(authorise(request));
  expect(pot.isSome(await answered())).toBe(true);
  const [, paid] = [...phone.backend.payments.state.transactions.values()];
  expect(paid?.notices).toEqual([noticeOver(1250)]);
  expect(posts(authorisations).map(({ path }) => path)).toEqual([
    authorisations.replace("*", paid?.id ?? "")
  ]);
});

it("a payment that is left before there is a token begins no transaction", async () => {
  const answer = holdAnswer(phone.backend, { path: platformSessions, times: 1 });
  begin(8000);
  app.dispatch(creation(8000));
  await untilAsked(phone.backend, platformSessions);
  begin(1250);
  answer();
  await prepare(1250);
  expect(posts(creations)).toHaveLength(1);
});

it.each([
  [
    "whose answer got lost is told as a payment under way",
    () =>
      phone.backend.addFault({ path: creations, method: "POST", kind: "offline", afterWork: true }),
    "PPT_PAGAMENTO_IN_CORSO",
    "wallet.errors.ONGOING"
  ],
  [
    "over an amount that has changed says so",
    () => Object.assign(noticeOver(1250), { amount: 1320 }),
    "PAA_ATTIVA_RPT_IMPORTO_NON_VALIDO",
    "features.payments.errors.amountChanged"
  ]
] as const)("a creation %s", async (_, happen, faultCodeDetail, text) => {
  const onError = jest.fn();
  const tracked = jest.spyOn(
    require("@/features/payments/analytics"),
    "trackPaymentMethodVerificaFatalError"
  );
  begin(1250);
  const asked = creation(1250, onError);
  happen();
  app.dispatch(asked);
  await app.until(() => onError.mock.calls.length > 0);
  expect(onError.mock.calls).toMatchObject([[{ faultCodeDetail }]]);
  expect(posts(creations)).toHaveLength(1);
  expect(tracked.mock.calls).toEqual([[expect.objectContaining({ attempt: 0 })]]);
  const { shownToasts }: typeof import("@/design/toasts") = require("@/design/toasts");
  const { I18n }: typeof import("@/i18n/engine") = require("@/i18n/engine");
  expect(shownToasts.get()).toMatchObject([{ message: I18n.t(text) }]);
});
