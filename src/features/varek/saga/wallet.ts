/** The citizen's initiatives, and those of one saved payment method, which can be linked and unlinked. */
import { put } from "typed-redux-saga";
import type { ResponseOf } from "@/api/backend/responses";
import { takeEvery, takeLatest } from "@/app/saga/watch";
import { failed, getNetworkError } from "@/core/errors";
import { ZelvoToast } from "@/design/toasts";
import type { VarekClient } from "@/features/varek/api/client";
import type { enrollInstrumentDefaultResponses } from "@/features/varek/api/responses";
import type { InitiativeDTO } from "@/features/varek/api/wallet";
import { varekInitiativeGet } from "@/features/varek/store/initiativeActions";
import { varekGenerateBarcode } from "@/features/varek/store/spendingActions";
import {
  type Linked,
  varekInitiativesFromInstrumentGet,
  varekInitiativesFromInstrumentRefreshStart,
  varekInitiativesFromInstrumentRefreshStop,
  varekInitiativesInstrumentDelete,
  varekInitiativesInstrumentEnroll,
  varekWalletGet
} from "@/features/varek/store/walletActions";
import { varekInitiativesFromInstrumentSelector } from "@/features/varek/store/walletSelectors";
import { replaceCards } from "@/features/wallet/saga/cards";
import type { VarekWalletCard } from "@/features/wallet/store/walletActions";
import { I18n } from "@/i18n/engine";
import { isLinkedNow } from "./instruments";
import { readSettled, refreshList, takeWhileShown } from "./refresh";
import { type IsDone, type VarekAsk, varekChange, varekOutcome } from "./request";

const PERIOD_MS = 5000;

export const cardOf = ({
  initiativeId,
  initiativeName = "",
  amountCents = 0,
  status,
  logoURL,
  endDate
}: InitiativeDTO): VarekWalletCard => ({
  type: "varek",
  category: "bonus",
  key: `varek_${initiativeId}`,
  initiativeId,
  name: initiativeName,
  amount: amountCents,
  isRemoved: status === "UNSUBSCRIBED",
  isPaused: status === "SUSPENDED",
  avatarSource: { uri: logoURL },
  expireDate: endDate
});

export function* handleGetVarekWallet(client: VarekClient) {
  const { success, failure } = varekWalletGet;
  const read = () =>
    varekOutcome(client.getWallet, { answers: { 200: success }, failure: failed(failure) });
  // asks again if a bar code was made or one initiative was read meanwhile: the list would be older than that
  const outcome = yield* readSettled(read, [varekGenerateBarcode, varekInitiativeGet]);
  if (success.match(outcome)) {
    yield* replaceCards("varek", outcome.payload.initiativeList.map(cardOf));
  }
  yield* put(outcome);
}

// of one saved payment method

const readInitiatives = (client: VarekClient, idWallet: string) => {
  const { success, failure } = varekInitiativesFromInstrumentGet;
  return varekOutcome(citizen => client.getInitiativesWithInstrument({ ...citizen, idWallet }), {
    answers: { 200: success },
    failure: failed(failure),
    reason: status => `Error: ${status}`
  });
};

export function* handleGetVarekInitiativesFromInstrument(
  client: VarekClient,
  { payload: { idWallet } }: ReturnType<typeof varekInitiativesFromInstrumentGet.request>
) {
  const outcome = yield* readSettled(
    () => readInitiatives(client, idWallet),
    [varekInitiativesInstrumentEnroll, varekInitiativesInstrumentDelete]
  );
  yield* put(outcome);
}

/** The initiative's own list may know the method by another id. */
const isMethodLinked = (client: VarekClient, link: Linked) =>
  function* askForInitiatives() {
    const outcome = yield* readInitiatives(client, link.idWallet);
    return varekInitiativesFromInstrumentGet.success.match(outcome)
      ? outcome.payload.initiativeList.some(
          ({ initiativeId, status }) =>
            initiativeId === link.initiativeId &&
            (status === "ACTIVE" || status === "PENDING_ENROLLMENT_REQUEST")
        )
      : undefined;
  };

type Linking = ResponseOf<typeof enrollInstrumentDefaultResponses>;

/** The next list tells where the switch stands afterwards. */
function* changeLink(
  {
    success,
    failure
  }: typeof varekInitiativesInstrumentEnroll | typeof varekInitiativesInstrumentDelete,
  link: Linked,
  ask: VarekAsk<Linking>,
  isDone: IsDone,
  failureText: string
) {
  const done = success(link);
  let isAnswered = false;
  const outcome = yield* varekChange(
    ask,
    {
      answers: { 200: () => done },
      failure: error => failure({ ...link, error: getNetworkError(error) }),
      reason: status => {
        isAnswered = true;
        return `res status:${status}`;
      }
    },
    done,
    isDone
  );
  if (failure.match(outcome)) {
    (isAnswered ? ZelvoToast.show : ZelvoToast.error)(failureText);
  }
  yield* put(outcome);
}

export function* handleInitiativeInstrumentEnrollment(
  client: VarekClient,
  {
    payload: { initiativeId, idWallet }
  }: ReturnType<typeof varekInitiativesInstrumentEnroll.request>
) {
  yield* changeLink(
    varekInitiativesInstrumentEnroll,
    { initiativeId, idWallet },
    citizen => client.enrollInstrument({ ...citizen, initiativeId, idWallet }),
    isMethodLinked(client, { initiativeId, idWallet }),
    I18n.t("varek.wallet.initiativePairing.errorToasts.enrollment")
  );
}

export function* handleInitiativeInstrumentDelete(
  client: VarekClient,
  {
    payload: { initiativeId, idWallet, instrumentId }
  }: ReturnType<typeof varekInitiativesInstrumentDelete.request>
) {
  yield* changeLink(
    varekInitiativesInstrumentDelete,
    { initiativeId, idWallet },
    citizen => client.deleteInstrument({ ...citizen, initiativeId, instrumentId }),
    isLinkedNow(client, initiativeId, each => each.instrumentId === instrumentId, false),
    I18n.t("varek.wallet.initiativePairing.errorToasts.removal")
  );
}

export function* watchVarekWalletSaga(client: VarekClient) {
  yield* takeLatest(varekWalletGet.request, handleGetVarekWallet, client);
  yield* takeLatest(
    varekInitiativesFromInstrumentGet.request,
    handleGetVarekInitiativesFromInstrument,
    client
  );
  yield* takeEvery(
    varekInitiativesInstrumentEnroll.request,
    handleInitiativeInstrumentEnrollment,
    client
  );
  yield* takeEvery(
    varekInitiativesInstrumentDelete.request,
    handleInitiativeInstrumentDelete,
    client
  );
  yield* takeWhileShown(
    varekInitiativesFromInstrumentRefreshStart,
    varekInitiativesFromInstrumentRefreshStop,
    ({ idWallet }) =>
      refreshList(
        varekInitiativesFromInstrumentGet,
        { idWallet, isRefreshing: true },
        varekInitiativesFromInstrumentSelector,
        PERIOD_MS
      )
  );
}
