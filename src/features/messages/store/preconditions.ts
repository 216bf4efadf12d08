/** Where the citizen is on the way through a message's precondition, and what its sheet shows. */
import type { Action } from "@reduxjs/toolkit";
import type { ThirdPartyMessagePrecondition } from "@/api/backend/messages";
import type { GlobalState } from "@/app/root/state";
import { isKorvelAppVersionSupportedSelector } from "@/features/korvel/store/korvel";
import {
  errorPreconditionStatusAction,
  idlePreconditionStatusAction,
  loadingContentPreconditionStatusAction,
  retrievingDataPreconditionStatusAction,
  scheduledPreconditionStatusAction,
  shownPreconditionStatusAction,
  updateRequiredPreconditionStatusAction,
  WITHDRAWN
} from "./preconditionsActions";

interface OfMessage {
  readonly messageId: string;
  readonly categoryTag: string;
}
interface WithContent extends OfMessage {
  readonly content: ThirdPartyMessagePrecondition;
}

type IdleMPS = { readonly state: "idle" };
type ScheduledMPS = OfMessage & { readonly state: "scheduled" };
type RetrievingDataMPS = OfMessage & { readonly state: "retrievingData" };
type LoadingContentMPS = WithContent & { readonly state: "loadingContent" };
type ShownMPS = WithContent & { readonly state: "shown" };
type UpdateRequiredMPS = { readonly state: "updateRequired" };
type ErrorMPS = OfMessage & { readonly state: "error"; readonly reason: string };

export type MessagePreconditionStatus =
  | IdleMPS
  | ScheduledMPS
  | RetrievingDataMPS
  | LoadingContentMPS
  | ShownMPS
  | UpdateRequiredMPS
  | ErrorMPS;

export const toIdleMPS = (): IdleMPS => ({ state: "idle" });
export const toScheduledMPS = (messageId: string, categoryTag: string): ScheduledMPS => ({
  state: "scheduled",
  messageId,
  categoryTag
});
export const toRetrievingDataMPS = (messageId: string, categoryTag: string): RetrievingDataMPS => ({
  state: "retrievingData",
  messageId,
  categoryTag
});
export const toLoadingContentMPS = (
  messageId: string,
  categoryTag: string,
  content: ThirdPartyMessagePrecondition
): LoadingContentMPS => ({ state: "loadingContent", messageId, categoryTag, content });
export const toShownMPS = (
  messageId: string,
  categoryTag: string,
  content: ThirdPartyMessagePrecondition
): ShownMPS => ({ state: "shown", messageId, categoryTag, content });
export const toUpdateRequiredMPS = (): UpdateRequiredMPS => ({ state: "updateRequired" });
export const toErrorMPS = (messageId: string, categoryTag: string, reason: string): ErrorMPS => ({
  state: "error",
  messageId,
  categoryTag,
  reason
});

const initialState: MessagePreconditionStatus = toIdleMPS();

/** An event that the current state doesn't expect changes nothing. */
export const preconditionReducer = (
  status: MessagePreconditionStatus = initialState,
  action: Action
): MessagePreconditionStatus => {
  if (idlePreconditionStatusAction.match(action)) {
    return status.state === "idle" || status.state === "scheduled" ? status : toIdleMPS();
  }
  const isLoading = status.state === "retrievingData" || status.state === "loadingContent";
  if (errorPreconditionStatusAction.match(action) && isLoading) {
    return toErrorMPS(status.messageId, status.categoryTag, action.payload.reason);
  }
  switch (status.state) {
    case "idle":
      return scheduledPreconditionStatusAction.match(action)
        ? toScheduledMPS(action.payload.messageId, action.payload.categoryTag)
        : status;
    case "scheduled":
      if (updateRequiredPreconditionStatusAction.match(action)) {
        return toUpdateRequiredMPS();
      }
      return retrievingDataPreconditionStatusAction.match(action)
        ? toRetrievingDataMPS(status.messageId, status.categoryTag)
        : status;
    case "error":
      return retrievingDataPreconditionStatusAction.match(action)
        ? toRetrievingDataMPS(status.messageId, status.categoryTag)
        : status;
    case "retrievingData":
      return loadingContentPreconditionStatusAction.match(action)
        ? toLoadingContentMPS(status.messageId, status.categoryTag, action.payload.content)
        : status;
    case "loadingContent":
      return shownPreconditionStatusAction.match(action)
        ? toShownMPS(status.messageId, status.categoryTag, status.content)
        : status;
    default:
      return status;
  }
};

type StateName = MessagePreconditionStatus["state"];

const precondition = ({ entities }: GlobalState) => entities.messages.precondition;

const byState =
  <R extends string>(values: Partial<Record<StateName, R>>) =>
  (state: GlobalState): R | undefined =>
    values[precondition(state).state];

export const shouldPresentPreconditionsBottomSheetSelector = (state: GlobalState) =>
  precondition(state).state === "scheduled";

/** A legal notification may need a newer app. */
export const preconditionsRequireAppUpdateSelector = (state: GlobalState) => {
  const status = precondition(state);
  return (
    status.state === "updateRequired" ||
    (status.state === "scheduled" &&
      status.categoryTag === "KORVEL" &&
      !isKorvelAppVersionSupportedSelector(state))
  );
};

export const preconditionsTitleContentSelector = byState<"loading" | "header" | "empty">({
  retrievingData: "loading",
  loadingContent: "header",
  shown: "header",
  updateRequired: "empty",
  error: "empty"
});

export const preconditionsContentSelector = byState<"loading" | "content" | "update" | "error">({
  retrievingData: "loading",
  loadingContent: "content",
  shown: "content",
  updateRequired: "update",
  error: "error"
});

export const preconditionsFooterSelector = byState<"view" | "content" | "update" | "error">({
  retrievingData: "view",
  loadingContent: "view",
  shown: "content",
  updateRequired: "update",
  error: "error"
});

/** There is nothing to try again. */
export const isPreconditionOfWithdrawnSelector = (state: GlobalState) => {
  const status = precondition(state);
  return status.state === "error" && status.reason === WITHDRAWN;
};

const content = (state: GlobalState) => {
  const status = precondition(state);
  return "content" in status ? status.content : undefined;
};
export const preconditionsTitleSelector = (state: GlobalState) => content(state)?.title;
export const preconditionsContentMarkdownSelector = (state: GlobalState) =>
  content(state)?.markdown;

export const isPreconditionOverSelector = (state: GlobalState) =>
  precondition(state).state === "idle";

const message = (state: GlobalState) => {
  const status = precondition(state);
  return "messageId" in status ? status : undefined;
};
export const preconditionsCategoryTagSelector = (state: GlobalState) => message(state)?.categoryTag;
export const preconditionsMessageIdSelector = (state: GlobalState) => message(state)?.messageId;
