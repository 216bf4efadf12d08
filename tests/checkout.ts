/**
 * Maria Rossi pays notices: the app's real workers, told what the checkout's screens would tell them.
 *
 *     startEachTime();
 *     it("…", async () => {
 *       app.dispatch(authorise(await prepare(1250)));
 *     });
 */
import { type LaunchedApp, logIn, switchOn } from "@/../tests/launchedApp";
import { applicationChangeState } from "@/app/store/applicationActions";
import { StartupStatusEnum } from "@/app/store/startupActions";
import * as pot from "@/core/pot";
import { selectCheckout } from "@/features/payments/store/checkout";
import {
  type AuthorizationRequest,
  initPaymentStateAction,
  paymentsCreateTransactionAction,
  paymentsGetPaymentDetailsAction,
  paymentsGetPaymentMethodsAction,
  paymentsStartPaymentAuthorizationAction
} from "@/features/payments/store/checkoutActions";
import { setFastLoginOptIn } from "@/session/store/fastLoginActions";
import { identificationSuccess } from "@/session/store/identificationActions";

export const platform = "/wallet/ecommerce/zelvo/v2";
export const creations = `${platform}/transactions`;
export const authorisations = `${platform}/transactions/*/auth-requests`;

export let phone: Awaited<ReturnType<typeof switchOn>>;
export let app: LaunchedApp;

export const posts = (path: string) => phone.backend.requests(path, "POST");
export const checkout = () => selectCheckout(app.store.getState());

export const noticeOver = (amount: number) => {
  const notice = phone.backend.state.paperNotices.find(candidate => candidate.amount === amount);
  if (!notice) {
    throw new Error(`There is no notice over ${amount} cents`);
  }
  return notice;
};

export const creation = (amount: number, onError?: () => void) =>
  paymentsCreateTransactionAction.request({
    data: { paymentNotices: [{ rptId: noticeOver(amount).rptId, amount }] },
    onError
  });

export const begin = (amount: number) => {
  app.dispatch(initPaymentStateAction({}));
  app.dispatch(paymentsGetPaymentDetailsAction.request(noticeOver(amount).rptId));
};

/** Up to the button that pays. */
export const prepare = async (amount: number): Promise<AuthorizationRequest> => {
  begin(amount);
  app.dispatch(creation(amount));
  const { transactionId } = await app.until(() => {
    const found = pot.toUndefined(checkout().transaction);
    return found?.status === "ACTIVATED" && found;
  });
  return {
    rptId: noticeOver(amount).rptId,
    paymentAmount: amount,
    paymentFees: 70,
    pspId: "CassaMontefiorito",
    isAllCCP: false,
    transactionId,
    paymentMethodId: "cards"
  };
};

export const authorise = paymentsStartPaymentAuthorizationAction.request;

export const answered = () =>
  app.until(() => {
    const { authorizationUrl } = checkout();
    return !pot.isLoading(authorizationUrl) && authorizationUrl;
  });

const launch = async () => {
  app = await phone.launch({ FETCH_TIMEOUT_MS: "2000" });
};

/** Before each test she logs in on a new phone. */
export const startEachTime = () => {
  beforeEach(async () => {
    phone = await switchOn();
    await launch();
    app.dispatch(setFastLoginOptIn({ enabled: true }));
    await logIn(app);
  });
  afterEach(() => phone.off());
};

export const statusOf = (id: string) => phone.backend.payments.state.transactions.get(id)?.status;

/** Waits until what was asked before has been answered. */
export const outlast = async () => {
  const path = `${platform}/payment-methods`;
  phone.backend.addFault({ path, kind: "slow", delayMs: 200, times: 1 });
  app.dispatch(paymentsGetPaymentMethodsAction.request());
  await app.until(() => pot.isStrictSome(checkout().allPaymentMethods));
};

/** The app ends, and the citizen opens it again. */
export const restart = async () => {
  await app.flush();
  await launch();
  await app.until(({ identification }) => identification.progress.kind === "started");
  app.dispatch(identificationSuccess({ isBiometric: false }));
  await app.startup(StartupStatusEnum.AUTHENTICATED);
  app.dispatch(applicationChangeState("active"));
};
