/** Loads the inbox and the archive, page by page. */
import type { Action } from "@reduxjs/toolkit";
import { call, put, select } from "typed-redux-saga";
import { takeLatest } from "@/app/saga/watch";
import {
  trackLoadNextPageMessagesFailure,
  trackLoadPreviousPageMessagesFailure,
  trackReloadAllMessagesFailure
} from "@/features/messages/analytics";
import { type MessageListCategory, toUIMessage } from "@/features/messages/store/message";
import {
  loadNextPageMessages,
  loadPreviousPageMessages,
  type ReloadMessages,
  reloadAllMessages
} from "@/features/messages/store/messagesActions";
import { cursorBelowMovedSelector, listOfFilter } from "@/features/messages/store/paginated";
import type { Session } from "@/session/session";
import { request } from "./request";

type Reload = ReturnType<typeof reloadAllMessages.request>;
type LoadNext = ReturnType<typeof loadNextPageMessages.request>;
type LoadPrevious = ReturnType<typeof loadPreviousPageMessages.request>;

const common = ({ pageSize, filter }: ReloadMessages) => ({
  enrich_result_data: true,
  page_size: pageSize,
  archived: filter.getArchived
});

export function* handleReloadAllMessages(session: Session, action: Reload) {
  const { filter, fromUserAction } = action.payload;
  yield* request(session, action, () => session.client.getMessages(common(action.payload)), {
    answers: {
      200: ({ items, prev: previous, next }) =>
        reloadAllMessages.success({
          messages: items.map(toUIMessage),
          pagination: { previous, next },
          filter,
          fromUserAction
        })
    },
    failure: error => reloadAllMessages.failure({ error, filter }),
    track: trackReloadAllMessagesFailure,
    endsWithSession: true
  });
}

export function* handleLoadNextPageMessages(session: Session, action: LoadNext) {
  const { cursor, filter, fromUserAction } = action.payload;
  yield* request(
    session,
    action,
    () => session.client.getMessages({ ...common(action.payload), maximum_id: cursor }),
    {
      answers: {
        200: ({ items, next }) =>
          loadNextPageMessages.success({
            messages: items.map(toUIMessage),
            pagination: { next },
            filter,
            fromUserAction
          })
      },
      failure: error => loadNextPageMessages.failure({ error, filter }),
      track: trackLoadNextPageMessagesFailure,
      endsWithSession: true
    }
  );
}

export function* handleLoadPreviousPageMessages(session: Session, action: LoadPrevious) {
  const { cursor, filter, fromUserAction } = action.payload;
  yield* request(
    session,
    action,
    () => session.client.getMessages({ ...common(action.payload), minimum_id: cursor }),
    {
      answers: {
        200: ({ items, prev: previous }) =>
          loadPreviousPageMessages.success({
            messages: items.map(toUIMessage),
            pagination: { previous },
            filter,
            fromUserAction
          })
      },
      failure: error => loadPreviousPageMessages.failure({ error, filter }),
      track: trackLoadPreviousPageMessagesFailure,
      endsWithSession: true
    }
  );
}

type PageLoad = Reload | LoadNext | LoadPrevious;

export const isPageLoadOf =
  (category: MessageListCategory) =>
  (action: Action): action is PageLoad =>
    (reloadAllMessages.request.match(action) ||
      loadNextPageMessages.request.match(action) ||
      loadPreviousPageMessages.request.match(action)) &&
    listOfFilter(action.payload.filter) === category;

function* handlePageLoad(session: Session, action: PageLoad) {
  if (reloadAllMessages.request.match(action)) {
    yield* call(handleReloadAllMessages, session, action);
  } else if (loadNextPageMessages.request.match(action)) {
    yield* call(handleLoadNextPageMessages, session, action);
  } else {
    yield* call(handleLoadPreviousPageMessages, session, action);
  }
  const cursor = yield* select(cursorBelowMovedSelector, listOfFilter(action.payload.filter));
  const isStuck = loadNextPageMessages.request.match(action) && action.payload.cursor === cursor;
  if (cursor !== undefined && !isStuck) {
    yield* put(loadNextPageMessages.request({ ...action.payload, cursor }));
  }
}

/** Each list follows only its latest load, whose end also ends the wait for the loads that it replaced. */
export function* watchPageLoads(session: Session) {
  yield* takeLatest(isPageLoadOf("INBOX"), handlePageLoad, session);
  yield* takeLatest(isPageLoadOf("ARCHIVE"), handlePageLoad, session);
}
