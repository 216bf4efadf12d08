/** Fetches what a citizen has to read before a message opens. */
import { call, put, race, select, take } from "typed-redux-saga";
import * as pot from "@/core/pot";
import { trackDisclaimerLoadError } from "@/features/messages/analytics";
import { navigateToMessageRouterAction } from "@/features/messages/navigation";
import { noMessage } from "@/features/messages/store/messagesActions";
import { getPaginatedMessageById } from "@/features/messages/store/paginatedById";
import {
  preconditionsCategoryTagSelector,
  preconditionsMessageIdSelector
} from "@/features/messages/store/preconditions";
import {
  errorPreconditionStatusAction,
  idlePreconditionStatusAction,
  loadingContentPreconditionStatusAction,
  type retrievingDataPreconditionStatusAction,
  toErrorPayload,
  toIdlePayload,
  toLoadingContentPayload,
  WITHDRAWN
} from "@/features/messages/store/preconditionsActions";
import { NavigationService } from "@/navigation/service/NavigationService";
import { outcome } from "@/session/saga/request";
import type { Session } from "@/session/session";
import { askIfWithdrawn } from "./opening";

type Retrieve = ReturnType<typeof retrievingDataPreconditionStatusAction>;

export function* messagePreconditionWorker(session: Session, action: Retrieve) {
  const id = yield* select(preconditionsMessageIdSelector);
  const categoryTag = yield* select(preconditionsCategoryTagSelector);
  const failure = (error: Error) => {
    if (categoryTag) {
      trackDisclaimerLoadError(categoryTag);
    }
    return errorPreconditionStatusAction(toErrorPayload(`${error}`));
  };
  if (!id || !categoryTag) {
    yield* put(failure(new Error("Unable to get `messageId` or `categoryTag`")));
    return;
  }
  let isMissing = false;
  const answer = yield* outcome(
    session,
    () => session.client.getThirdPartyMessagePrecondition()({ id }),
    {
      answers: {
        200: content => loadingContentPreconditionStatusAction(toLoadingContentPayload(content)),
        204: () => {
          // what had to be read once was read; the list doesn't know yet
          NavigationService.dispatchNavigationAction(
            navigateToMessageRouterAction({ messageId: id, fromNotification: false })
          );
          return idlePreconditionStatusAction(toIdlePayload());
        },
        404: () => {
          isMissing = true;
          throw noMessage;
        }
      },
      failure,
      repeat: action
    }
  );
  const message = pot.toUndefined(yield* select(getPaginatedMessageById, id));
  // a 404 may also mean that the sender has nothing to be read
  const isWithdrawn = isMissing && message && (yield* call(askIfWithdrawn, message));
  yield* put(isWithdrawn ? errorPreconditionStatusAction(toErrorPayload(WITHDRAWN)) : answer);
}

/** A closed sheet waits for nothing. */
export function* handleMessagePrecondition(session: Session, action: Retrieve) {
  yield* race({
    done: call(messagePreconditionWorker, session, action),
    closed: take(idlePreconditionStatusAction)
  });
}
