/** The payment methods of the initiative that is being set up. */
import { put } from "typed-redux-saga";
import { takeEvery, takeLatest } from "@/app/saga/watch";
import { getNetworkError } from "@/core/errors";
import { ZelvoToast } from "@/design/toasts";
import type { VarekClient } from "@/features/varek/api/client";
import { varekInitiativePaymentMethodsSelector } from "@/features/varek/store/configuration";
import {
  varekInitiativeInstrumentDelete,
  varekInitiativeInstrumentsGet,
  varekInitiativeInstrumentsRefreshStart,
  varekInitiativeInstrumentsRefreshStop
} from "@/features/varek/store/configurationActions";
import { I18n } from "@/i18n/engine";
import { isLinkedNow, readInstruments } from "./instruments";
import { readSettled, refreshList, takeWhileShown } from "./refresh";
import { varekChange } from "./request";

const PERIOD_MS = 3000;

export function* handleGetInitiativeInstruments(
  client: VarekClient,
  { payload: { initiativeId } }: ReturnType<typeof varekInitiativeInstrumentsGet.request>
) {
  const read = () => readInstruments(client, initiativeId);
  yield* put(yield* readSettled(read, [varekInitiativeInstrumentDelete]));
}

export function* handleDeleteInitiativeInstruments(
  client: VarekClient,
  {
    payload: { initiativeId, instrumentId }
  }: ReturnType<typeof varekInitiativeInstrumentDelete.request>
) {
  const { success, failure } = varekInitiativeInstrumentDelete;
  const done = success({ initiativeId, instrumentId });
  const outcome = yield* varekChange(
    citizen => client.deleteInstrument({ ...citizen, initiativeId, instrumentId }),
    {
      answers: { 200: () => done },
      failure: error => failure({ instrumentId, error: getNetworkError(error) })
    },
    done,
    isLinkedNow(client, initiativeId, each => each.instrumentId === instrumentId, false)
  );
  if (outcome !== done) {
    ZelvoToast.error(I18n.t("varek.wallet.initiativePairing.errorToasts.removal"));
  }
  yield* put(outcome);
}

export function* watchVarekConfigurationSaga(client: VarekClient) {
  yield* takeLatest(varekInitiativeInstrumentsGet.request, handleGetInitiativeInstruments, client);
  yield* takeEvery(
    varekInitiativeInstrumentDelete.request,
    handleDeleteInitiativeInstruments,
    client
  );
  yield* takeWhileShown(
    varekInitiativeInstrumentsRefreshStart,
    varekInitiativeInstrumentsRefreshStop,
    function* showInstruments({ initiativeId }) {
      yield* put(varekInitiativeInstrumentsGet.request({ initiativeId }));
      yield* refreshList(
        varekInitiativeInstrumentsGet,
        { initiativeId, isRefreshing: true },
        varekInitiativePaymentMethodsSelector,
        PERIOD_MS
      );
    }
  );
}
