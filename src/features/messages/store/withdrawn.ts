/** The messages that were found withdrawn, though the lists have lost them since. */
import { createReducer, isAnyOf } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { clearCache } from "@/features/profile/store/profileActions";
import { loadNextPageMessages, messageWithdrawn, reloadAllMessages } from "./messagesActions";

export const withdrawnReducer = createReducer<ReadonlyArray<string>>([], builder =>
  builder
    .addCase(messageWithdrawn, (ids, { payload }) => [...ids, payload.id])
    .addCase(clearCache, () => [])
    .addMatcher(
      isAnyOf(reloadAllMessages.success, loadNextPageMessages.success),
      // what is listed again may be there after all
      (ids, { payload }) =>
        ids.length > 0 ? ids.filter(id => payload.messages.every(listed => listed.id !== id)) : ids
    )
);

export const withdrawnMessagesSelector = ({ entities }: GlobalState) => entities.messages.withdrawn;
