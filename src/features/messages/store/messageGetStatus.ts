/** How the opening of a message stands. */
import type { Action } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import {
  cancelGetMessageDataAction,
  getMessageDataAction,
  type MessageGetStatusFailurePhase,
  type MessageGetStatusSuccess,
  type OpenMessage,
  reloadAllMessages,
  resetGetMessageDataAction
} from "./messagesActions";

/**
 * The status decides which other fields exist. The message's id sits in a different place for
 * each: inside data while loading, inside successData after success, at the top after a failure,
 * and nowhere when idle.
 */
export type MessageGetStatus =
  | { readonly status: "idle" }
  | { readonly status: "loading"; readonly data: OpenMessage }
  | {
      readonly status: "blocked" | "error";
      readonly messageId: string;
      readonly failurePhase: MessageGetStatusFailurePhase;
      /**
       * Absent for an ordinary failure, which is why isMessageWithdrawnSelector compares it with
       * true.
       */
      readonly isWithdrawn?: boolean;
    }
  | { readonly status: "success"; readonly successData: MessageGetStatusSuccess };

const initialState: MessageGetStatus = { status: "idle" };

export const messageGetStatusReducer = (
  state: MessageGetStatus = initialState,
  action: Action
): MessageGetStatus => {
  // A new request replaces whatever stood before, a failure or another message's success included.
  if (getMessageDataAction.request.match(action)) {
    const { messageId, fromPushNotification } = action.payload;
    return { status: "loading", data: { messageId, fromPushNotification } };
  }
  if (getMessageDataAction.success.match(action)) {
    return { status: "success", successData: action.payload };
  }
  if (getMessageDataAction.failure.match(action)) {
    const { messageId, phase, blockedFromPushNotificationOpt, isWithdrawn } = action.payload;
    return {
      status: blockedFromPushNotificationOpt ? "blocked" : "error",
      messageId,
      failurePhase: phase,
      isWithdrawn
    };
  }
  // Ends only an opening that is under way; a success, a block or an error outlasts the cancel.
  if (cancelGetMessageDataAction.match(action)) {
    // also dispatched when the router makes way for the message, which is open from then on
    return state.status === "loading" ? initialState : state;
  }
  // Loading, success and blocked all fall back to idle here. For a message that is loading or
  // open, keepOpenMessage in messagesReducer then puts the earlier status back, unless the citizen
  // asked for the reload while it was still loading.
  if (reloadAllMessages.request.match(action)) {
    // a failure stays on its screen
    return state.status === "error" ? state : initialState;
  }
  return resetGetMessageDataAction.match(action) ? initialState : state;
};

/** The message that is on screen, or about to be. */
export const openMessageId = (state: MessageGetStatus): string | undefined => {
  switch (state.status) {
    case "loading":
      return state.data.messageId;
    case "success":
      return state.successData.messageId;
    // Idle, blocked and error: no message counts as open, so a reload keeps nothing for it.
    default:
      return undefined;
  }
};

const messageGetStatus = ({ entities }: GlobalState) => entities.messages.messageGetStatus;

/** The screen of this message waits for nothing: another one has opened over it, and taken its place. */
export const isOpeningReplacedSelector = (state: GlobalState, messageId: string) => {
  const current = messageGetStatus(state);
  // Only blocked and error have the id at the top, so the others go through openMessageId. While
  // "a" loads, the answer is false for "a" and true for "b"; when idle it is true for any id.
  return ("messageId" in current ? current.messageId : openMessageId(current)) !== messageId;
};

export const isMessageLoadingSelector = (state: GlobalState) =>
  messageGetStatus(state).status === "loading";

/**
 * True for each status but error, so idle, blocked and success count too.
 */
export const showSpinnerFromMessageGetStatusSelector = (state: GlobalState) =>
  messageGetStatus(state).status !== "error";

export const thirdPartyMessageDetailsErrorSelector = (state: GlobalState) => {
  const current = messageGetStatus(state);
  // The phase tells this failure from those of the other steps of the opening.
  return current.status === "error" && current.failurePhase === "thirdPartyMessageDetails";
};

export const isMessageWithdrawnSelector = (state: GlobalState) => {
  const current = messageGetStatus(state);
  return current.status === "error" && current.isWithdrawn === true;
};

export const messageSuccessDataSelector = (state: GlobalState) => {
  const current = messageGetStatus(state);
  return current.status === "success" ? current.successData : undefined;
};

export const blockedFromPushNotificationSelector = (state: GlobalState) =>
  messageGetStatus(state).status === "blocked";
