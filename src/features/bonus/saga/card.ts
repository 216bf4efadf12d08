/** Reads the youth card, keeps the wallet in step with it, and withdraws it. */
import type { Action } from "@reduxjs/toolkit";
import * as E from "fp-ts/Either";
import { put, select } from "typed-redux-saga";
import { askWhatHolds } from "@/app/saga/lostAnswer";
import { getNetworkError } from "@/core/errors";
import { ZelvoToast } from "@/design/toasts";
import type { BackendDOD } from "@/features/bonus/api/client";
import { isDodGivenBackSelector, recentCardChangeSelector } from "@/features/bonus/store/dod";
import { dodDetails, dodUnsubscribe, noDodCard } from "@/features/bonus/store/dodActions";
import { DOD_ROUTES } from "@/features/bonus/store/routes";
import { SERVICES_ROUTES } from "@/features/services/store/routes";
import { walletAddCards, walletRemoveCards } from "@/features/wallet/store/walletActions";
import { I18n } from "@/i18n/engine";
import { NavigationService } from "@/navigation/service/NavigationService";
import { withRefreshApiCall } from "@/session/saga/refreshApiCall";
import { outcome } from "@/session/saga/request";
import type { Session } from "@/session/session";

const WALLET_KEY = "dod_card";

const noCard = dodDetails.failure(noDodCard);
const cardOnItsWay = dodDetails.success({ status: "PENDING" });
const readingFailed = (error: Error) => dodDetails.failure(getNetworkError(error));

/** The backend may not know yet what the citizen has just done, and for a while keeps a card that was given back. */
function* whatHolds(read: Action) {
  const card = dodDetails.success.match(read) ? read.payload : undefined;
  if (!card && read !== noCard) {
    return read;
  }
  const lastChange = yield* select(recentCardChangeSelector, Date.now());
  const isLeaving = card?.status === "PENDING_DELETE" && (yield* select(isDodGivenBackSelector));
  if (card && !isLeaving && lastChange !== "givenBack") {
    return read;
  }
  return lastChange === "activated" ? cardOnItsWay : noCard;
}

export function* dodGetInformationSaga(
  session: Session,
  client: BackendDOD,
  action: ReturnType<typeof dodDetails.request>
) {
  const read = yield* outcome(session, () => client.getDodStatus({}), {
    answers: { 200: dodDetails.success, 404: () => noCard },
    failure: readingFailed,
    repeat: action
  });
  const answer = yield* whatHolds(read);
  if (answer === noCard) {
    yield* put(walletRemoveCards([WALLET_KEY]));
  } else if (dodDetails.success.match(answer)) {
    const card = answer.payload;
    const expireDate = card.status === "ACTIVATED" ? card.expiration_date : undefined;
    const isExpired = card.status === "EXPIRED";
    const isRevoked = card.status === "REVOKED";
    yield* put(
      walletAddCards([
        { key: WALLET_KEY, type: "dod", category: "dod", expireDate, isExpired, isRevoked }
      ])
    );
  }
  yield* put(answer);
}

/** The pages on which the card is given back tell how that ended, unless the citizen has left, or logged in anew. */
const tellWithoutPage = (isGone: boolean) => {
  const pages = [DOD_ROUTES.DETAILS.DETAILS, SERVICES_ROUTES.SERVICE_DETAIL];
  if (pages.some(NavigationService.isOpen)) {
    return;
  }
  if (isGone) {
    ZelvoToast.success(I18n.t("bonus.dod.activation.deactivate.toast"));
  } else {
    ZelvoToast.error(I18n.t("global.genericError"));
  }
};

export function* dodUnsubscriptionHandler(
  session: Session,
  client: BackendDOD,
  action: ReturnType<typeof dodUnsubscribe.request>
) {
  const { success } = dodUnsubscribe;
  const failure = (error: Error) => dodUnsubscribe.failure(getNetworkError(error));
  const answer = yield* outcome(session, () => client.startDodUnsubscription({}), {
    answers: { 201: () => success(), 202: () => success() },
    failure,
    reason: ({ status }) => `Response in status ${status}`,
    repeat: action,
    // the card may be going all the same, or be gone already
    *ifLost(lost) {
      const ask = () => client.getDodStatus({});
      const held = yield* askWhatHolds(() => withRefreshApiCall(session, ask), lost);
      const card = held && E.isRight(held) ? held.right : undefined;
      const isGoing = card?.status === 200 && card.value.status === "PENDING_DELETE";
      return isGoing || card?.status === 404 ? success() : undefined;
    }
  });
  const isGone = success.match(answer);
  if (isGone) {
    yield* put(walletRemoveCards([WALLET_KEY]));
  }
  yield* put(answer);
  tellWithoutPage(isGone);
}
