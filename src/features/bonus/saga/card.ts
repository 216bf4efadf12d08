/** Reads the youth card, keeps the wallet in step with it, and withdraws it. */
import type { Action } from "@reduxjs/toolkit";
import * as E from "fp-ts/Either";
import { put, select } from "typed-redux-saga";
import { askWhatHolds } from "@/app/saga/lostAnswer";
import { getNetworkError } from "@/core/errors";
import type { BackendDOD } from "@/features/bonus/api/client";
import { isDodGivenBackSelector, recentCardChangeSelector } from "@/features/bonus/store/dod";
import { dodDetails, dodUnsubscribe, noDodCard } from "@/features/bonus/store/dodActions";
import { walletAddCards, walletRemoveCards } from "@/features/wallet/store/walletActions";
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

export function* dodUnsubscriptionHandler(session: Session, client: BackendDOD) {
  const { success } = dodUnsubscribe;
  const failure = (error: Error) => dodUnsubscribe.failure(getNetworkError(error));
  const answer = yield* outcome(session, () => client.startDodUnsubscription({}), {
    answers: { 201: () => success(), 202: () => success() },
    failure,
    reason: ({ status }) => `Response in status ${status}`,
    // the card may be going all the same, or be gone already
    *ifLost(lost) {
      const ask = () => client.getDodStatus({});
      const held = yield* askWhatHolds(() => withRefreshApiCall(session, ask), lost);
      const card = held && E.isRight(held) ? held.right : undefined;
      const isGoing = card?.status === 200 && card.value.status === "PENDING_DELETE";
      return isGoing || card?.status === 404 ? success() : undefined;
    }
  });
  if (success.match(answer)) {
    yield* put(walletRemoveCards([WALLET_KEY]));
  }
  yield* put(answer);
}
