import type { Action } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { type KeyedPots, readPot, toError, toLoading, toSome } from "@/core/keyedPots";
import * as pot from "@/core/pot";
import { clearCache } from "@/features/profile/store/profileActions";
import type { UIMessageDetails } from "./message";
import { loadMessageDetails, reloadAllMessages } from "./messagesActions";

/** the error is its message */
type DetailsByIdState = KeyedPots<UIMessageDetails, string>;

const initialState: DetailsByIdState = {};

export const detailsByIdReducer = (
  state: DetailsByIdState = initialState,
  action: Action
): DetailsByIdState => {
  if (loadMessageDetails.request.match(action)) {
    return toLoading(action.payload.id, state);
  }
  if (loadMessageDetails.success.match(action)) {
    return toSome(action.payload.id, state, action.payload);
  }
  if (loadMessageDetails.failure.match(action)) {
    const { id, error } = action.payload;
    return toError(id, state, error.message || "UNKNOWN");
  }
  return clearCache.match(action) || reloadAllMessages.request.match(action) ? initialState : state;
};

export const messageDetailsByIdSelector = ({ entities }: GlobalState, id: string) =>
  readPot(id, entities.messages.detailsById);

export const messagePaymentDataSelector = (state: GlobalState, id: string) =>
  pot.toUndefined(messageDetailsByIdSelector(state, id))?.paymentData;
