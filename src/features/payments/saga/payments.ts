/** All that the payments ask for, from the citizen's login to the end of the session. */
import { fork, select } from "typed-redux-saga";
import { walletApiBaseUrl, walletApiUatBaseUrl } from "@/app/config";
import { createPaymentClient } from "@/features/payments/api/checkout/client";
import { createTallixClient } from "@/features/payments/api/platformSession/client";
import { createTransactionClient } from "@/features/payments/api/receipts/client";
import { createWalletClient } from "@/features/payments/api/wallet/client";
import { isTallixTestEnabledSelector } from "@/features/profile/store/persistedPreferences";
import type { Session } from "@/session/session";
import { watchPaymentAtBankSaga } from "./atBank";
import { watchPaymentsCheckoutSaga } from "./checkout";
import { watchEmailConfirmationSaga } from "./emailConfirmation";
import { watchHeldNoticesSaga } from "./freeing";
import { watchPaymentsMethodsSaga } from "./methods";
import { watchPlatformSessionSaga } from "./platformSession";
import { watchPaymentsReceiptsSaga } from "./receipts";
import { watchPaymentsTransactionSaga } from "./transactionDetails";

export function* watchPaymentsSaga(session: Session) {
  const isTest = yield* select(isTallixTestEnabledSelector);
  const baseUrl = isTest ? walletApiUatBaseUrl : walletApiBaseUrl;

  yield* fork(watchPlatformSessionSaga, createTallixClient(baseUrl));
  const paymentClient = createPaymentClient(baseUrl);
  yield* fork(watchPaymentsCheckoutSaga, paymentClient);
  yield* fork(watchHeldNoticesSaga, paymentClient);
  yield* fork(watchPaymentAtBankSaga, paymentClient);
  yield* fork(watchPaymentsMethodsSaga, createWalletClient(baseUrl));
  yield* fork(watchPaymentsReceiptsSaga, createTransactionClient(baseUrl));
  yield* fork(watchPaymentsTransactionSaga);
  yield* fork(watchEmailConfirmationSaga, session);
}
