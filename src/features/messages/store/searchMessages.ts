import { createSelector, lruMemoize } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { searchable } from "@/core/text";
import type { UIMessage } from "./message";
import { mergeInOrder } from "./messageOrder";
import { emptyMessageArray, messageListForCategorySelector } from "./paginated";

/** what a message is found by; lowering the case of thousands again at each keystroke would be felt */
const texts = new WeakMap<UIMessage, string>();

const textOf = (message: UIMessage): string => {
  const known = texts.get(message);
  if (known !== undefined) {
    return known;
  }
  const { title = "", organizationName = "", serviceName = "" } = message;
  const text = searchable(`${title} ${organizationName} ${serviceName}`);
  texts.set(message, text);
  return text;
};

/**
 * The loaded messages of both lists that hold the text, the newest first; none for a text shorter than
 * `minQueryLength`. It goes through every message, so call it for a text, not while drawing.
 */
export const searchMessagesUncachedSelector = createSelector(
  [
    (state: GlobalState) => messageListForCategorySelector(state, "INBOX"),
    (state: GlobalState) => messageListForCategorySelector(state, "ARCHIVE"),
    (_: GlobalState, searchText: string) => searchText,
    (_: GlobalState, __: string, minQueryLength: number) => minQueryLength
  ],
  (inbox = emptyMessageArray, archive = emptyMessageArray, searchText, minQueryLength) => {
    if (searchText.trim().length < minQueryLength) {
      return emptyMessageArray;
    }
    const searched = searchable(searchText);
    const isFound = (message: UIMessage) => textOf(message).includes(searched);
    return mergeInOrder(inbox.filter(isFound), archive.filter(isFound));
  },
  // the results of earlier texts aren't worth their memory
  { memoize: lruMemoize, argsMemoize: lruMemoize }
);
