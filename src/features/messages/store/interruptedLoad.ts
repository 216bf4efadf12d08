/*
 * Turns a list that is still marked as loading into the action that would load it again. The last
 * request and the cursors of what is already there decide which of the three loads it is.
 */
import * as O from "fp-ts/Option";
import { maximumItemsFromAPI, pageSize } from "@/app/config";
import type { GlobalState } from "@/app/root/state";
import * as pot from "@/core/pot";
import type { MessageListCategory } from "./message";
import {
  loadNextPageMessages,
  loadPreviousPageMessages,
  reloadAllMessages
} from "./messagesActions";
import { messageCollectionSelector } from "./paginated";

/** The request that asks again for what a list is waiting for; nothing when it isn't. */
export const interruptedLoadUncachedSelector = (
  state: GlobalState,
  category: MessageListCategory
) => {
  const { data, lastRequest } = messageCollectionSelector(state, category);
  if (!pot.isLoading(data)) {
    return undefined;
  }
  const filter = { getArchived: category === "ARCHIVE" };
  const common = { pageSize, filter, fromUserAction: false };
  const container = pot.toUndefined(data);
  if (container && O.isSome(lastRequest)) {
    if (lastRequest.value === "next") {
      return loadNextPageMessages.request({ ...common, cursor: container.next });
    }
    if (lastRequest.value === "previous") {
      const cursor = container.previous;
      // The page size must follow the spread to override the common one.
      return loadPreviousPageMessages.request({ ...common, pageSize: maximumItemsFromAPI, cursor });
    }
  }
  // Reached when there is no page to continue from, or when the last request was neither for the
  // next nor for the previous page.
  return reloadAllMessages.request(common);
};
