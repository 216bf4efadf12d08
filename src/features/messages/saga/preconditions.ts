/** Fetches what a citizen has to read before a message opens. */
import { call, put, race, select, take } from "typed-redux-saga";
import { decodedOrThrow } from "@/core/codecs/reporters";
import { convertUnknownToError } from "@/core/errors";
import { trackDisclaimerLoadError } from "@/features/messages/analytics";
import { navigateToMessageRouterAction } from "@/features/messages/navigation";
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
  toLoadingContentPayload
} from "@/features/messages/store/preconditionsActions";
import { NavigationService } from "@/navigation/service/NavigationService";
import { withRefreshApiCall } from "@/session/saga/refreshApiCall";
import type { Session } from "@/session/session";

type Retrieve = ReturnType<typeof retrievingDataPreconditionStatusAction>;

export function* messagePreconditionWorker(session: Session, action: Retrieve) {
  const id = yield* select(preconditionsMessageIdSelector);
  const categoryTag = yield* select(preconditionsCategoryTagSelector);
  try {
    if (!id || !categoryTag) {
      throw new Error("Unable to get `messageId` or `categoryTag`");
    }
    const response = decodedOrThrow(
      yield* withRefreshApiCall(
        session,
        () => session.client.getThirdPartyMessagePrecondition()({ id }),
        action
      )
    );
    if (response.status === 401) {
      // asked again once the session is renewed
      return;
    }
    if (response.status === 204) {
      // what had to be read once was read; the list doesn't know yet
      yield* call(
        NavigationService.dispatchNavigationAction,
        navigateToMessageRouterAction({ messageId: id, fromNotification: false })
      );
      yield* put(idlePreconditionStatusAction(toIdlePayload()));
      return;
    }
    if (response.status !== 200) {
      throw new Error(`response status ${response.status}`);
    }
    yield* put(loadingContentPreconditionStatusAction(toLoadingContentPayload(response.value)));
  } catch (error) {
    if (categoryTag) {
      trackDisclaimerLoadError(categoryTag);
    }
    yield* put(errorPreconditionStatusAction(toErrorPayload(`${convertUnknownToError(error)}`)));
  }
}

/** A closed sheet waits for nothing. */
export function* handleMessagePrecondition(session: Session, action: Retrieve) {
  yield* race({
    done: call(messagePreconditionWorker, session, action),
    closed: take(idlePreconditionStatusAction)
  });
}
