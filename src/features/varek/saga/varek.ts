/** All that the welfare initiatives ask for, from the citizen's login to the end of the session. */
import { fork } from "typed-redux-saga";
import { watchVarekConfigurationSaga } from "./configuration";
import { currentVarekClient, watchVarekFlowsSaga } from "./flows";
import { watchVarekInitiativeSaga } from "./initiative";
import { watchVarekSpendingSaga } from "./spending";
import { watchVarekWalletSaga } from "./wallet";

export function* watchVarekSaga() {
  const client = yield* currentVarekClient();

  yield* fork(watchVarekWalletSaga, client);
  yield* fork(watchVarekInitiativeSaga, client);
  yield* fork(watchVarekConfigurationSaga, client);
  yield* fork(watchVarekSpendingSaga, client);
  yield* fork(watchVarekFlowsSaga);
}
