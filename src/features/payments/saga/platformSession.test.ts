import {
  app,
  checkout,
  noticeOver,
  phone,
  platform,
  posts,
  startEachTime
} from "@/../tests/checkout";
import * as pot from "@/core/pot";
import {
  paymentsGetPaymentDetailsAction,
  paymentsGetPaymentMethodsAction,
  paymentsGetPaymentTransactionInfoAction,
  paymentsGetPaymentUserMethodsAction,
  paymentsGetRecentPaymentMethodUsedAction
} from "@/features/payments/store/checkoutActions";
import { askUserToRefreshSessionToken } from "@/session/store/tokenRefreshActions";

startEachTime();

const platformSessions = "/wallet/session-wallet/v1/session";

const fiveRequests = () => {
  const { rptId } = noticeOver(1250);
  app.dispatch(paymentsGetPaymentDetailsAction.request(rptId));
  app.dispatch(paymentsGetPaymentMethodsAction.request());
  app.dispatch(paymentsGetPaymentUserMethodsAction.request({}));
  app.dispatch(paymentsGetRecentPaymentMethodUsedAction.request());
  app.dispatch(paymentsGetPaymentTransactionInfoAction.request({ transactionId: "unknown" }));
};
const fiveEnds = () =>
  app.until(() => {
    const { paymentDetails, allPaymentMethods, userWallets, recentUsedPaymentMethod, transaction } =
      checkout();
    const ends: ReadonlyArray<pot.Pot<unknown, unknown>> = [
      paymentDetails,
      allPaymentMethods,
      userWallets,
      recentUsedPaymentMethod,
      transaction
    ];
    return ends.every(end => !pot.isLoading(end)) && ends;
  });

it.each([
  ["ended", "works", 2],
  ["refused for good", "refused", 5]
] as const)("five requests with a token that is %s", async (_, platformSession, failures) => {
  app.dispatch(paymentsGetPaymentMethodsAction.request());
  await app.until(() => pot.isStrictSome(checkout().allPaymentMethods));
  const before = posts(platformSessions).length;
  const since = phone.backend.requests(`${platform}/*`).length;
  phone.backend.payments.expireTokens();
  phone.backend.payments.state.platformSession = platformSession;
  fiveRequests();
  const ends = await fiveEnds();
  // nothing was paid yet, and the transaction is unknown
  expect(ends.filter(end => pot.isError(end))).toHaveLength(failures);
  expect(phone.backend.requests(`${platform}/*`).slice(since)).toHaveLength(10);
  expect(posts(platformSessions)).toHaveLength(before + 1);
});

it("an expired session is renewed, whatever the platform says with its refusal", async () => {
  phone.backend.expireSessions();
  phone.backend.addFault({ path: platformSessions, kind: "status", status: 401, body: "" });
  app.dispatch(paymentsGetPaymentMethodsAction.request());
  const isAsked = () => app.events.includes(askUserToRefreshSessionToken.request.type);
  await app.until(() => isAsked() || pot.isError(checkout().allPaymentMethods));
  expect(isAsked()).toBe(true);
});
