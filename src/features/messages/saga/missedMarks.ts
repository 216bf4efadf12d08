/**
 * Marks messages as read that the backend didn't mark when they were opened: until then it calls them new, and so
 * does the inbox.
 */
import { channel } from "redux-saga";
import { call, fork, put, select } from "typed-redux-saga";
import { onEachReconnection, takeEvery } from "@/app/saga/watch";
import { applicationChangeState } from "@/app/store/applicationActions";
import * as pot from "@/core/pot";
import { createRetries } from "@/core/retries";
import {
  loadPreviousPageMessages,
  reloadAllMessages,
  type UpsertMessageStatus,
  upsertMessageStatusAttributes
} from "@/features/messages/store/messagesActions";
import { getPaginatedMessageById } from "@/features/messages/store/paginatedById";

export function* watchMissedMarks() {
  const { request, success, failure } = upsertMessageStatusAttributes;
  const missed = new Set<string>();
  const retries = createRetries();
  const due = channel<true>();

  const learn = ({ message, update }: UpsertMessageStatus, isMarked: boolean) => {
    if (update.tag === "reading") {
      missed[isMarked ? "delete" : "add"](message.id);
      retries.tell(missed.size > 0);
    }
  };

  function* markAgain() {
    for (const id of missed) {
      // it may have been archived since
      const message = pot.toUndefined(yield* select(getPaginatedMessageById, id));
      if (message) {
        yield* put(request({ message, update: { tag: "reading" } }));
      }
    }
  }

  function* begin() {
    yield* call(retries.begin, () => due.put(true));
  }

  yield* begin();
  yield* takeEvery(success, ({ payload }) => learn(payload, true));
  yield* takeEvery(failure, ({ payload }) => learn(payload.payload, false));
  yield* takeEvery(due, markAgain);
  yield* takeEvery(
    [applicationChangeState, reloadAllMessages.success, loadPreviousPageMessages.success],
    begin
  );
  yield* fork(onEachReconnection, begin);
}
