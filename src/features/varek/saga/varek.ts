/** All that the welfare initiatives ask for, from the citizen's login to the end of the session. */
import { fork, select } from "typed-redux-saga";
import { varekApiBaseUrl, varekApiUatBaseUrl } from "@/app/config";
import { isTallixTestEnabledSelector } from "@/features/profile/store/persistedPreferences";
import { createVarekClient } from "@/features/varek/api/client";
import { watchVarekConfigurationSaga } from "./configuration";
import { watchVarekInitiativeSaga } from "./initiative";
import { watchVarekSpendingSaga } from "./spending";
import { watchVarekWalletSaga } from "./wallet";

export function* watchVarekSaga() {
  const isTest = yield* select(isTallixTestEnabledSelector);
  const client = createVarekClient(isTest ? varekApiUatBaseUrl : varekApiBaseUrl);

  yield* fork(watchVarekWalletSaga, client);
  yield* fork(watchVarekInitiativeSaga, client);
  yield* fork(watchVarekConfigurationSaga, client);
  yield* fork(watchVarekSpendingSaga, client);
}
