/** The messages that the citizen has selected to be archived, or taken back from the archive. */
import { type Action, createSelector } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import {
  type ArchivingProcessingResult,
  interruptMessageArchivingProcessingAction,
  removeScheduledMessageArchivingAction,
  resetMessageArchivingAction,
  startProcessingMessageArchivingAction,
  toggleScheduledMessageArchivingAction
} from "./archivingActions";
import type { MessageListCategory } from "./message";
import { duplicateSetAndRemove, duplicateSetAndToggle } from "./sets";

interface ArchivingState {
  /** no selection; a selection; the selected messages are being moved */
  readonly status: "disabled" | "enabled" | "processing";
  readonly fromInboxToArchive: ReadonlySet<string>;
  readonly fromArchiveToInbox: ReadonlySet<string>;
  readonly processingResult?: ArchivingProcessingResult;
}

const initialState: ArchivingState = {
  status: "disabled",
  fromInboxToArchive: new Set(),
  fromArchiveToInbox: new Set()
};

const setOf = (fromInboxToArchive: boolean) =>
  fromInboxToArchive ? "fromInboxToArchive" : "fromArchiveToInbox";

export const archivingReducer = (
  state: ArchivingState = initialState,
  action: Action
): ArchivingState => {
  const isProcessing = state.status === "processing";
  if (toggleScheduledMessageArchivingAction.match(action)) {
    const { messageId, fromInboxToArchive } = action.payload;
    const set = setOf(fromInboxToArchive);
    return isProcessing
      ? state
      : { ...state, status: "enabled", [set]: duplicateSetAndToggle(state[set], messageId) };
  }
  if (removeScheduledMessageArchivingAction.match(action)) {
    const { messageId, fromInboxToArchive } = action.payload;
    const set = setOf(fromInboxToArchive);
    return state[set].has(messageId)
      ? { ...state, [set]: duplicateSetAndRemove(state[set], messageId) }
      : state;
  }
  if (resetMessageArchivingAction.match(action)) {
    return { ...initialState, processingResult: action.payload };
  }
  if (startProcessingMessageArchivingAction.match(action)) {
    return { ...state, status: "processing", processingResult: undefined };
  }
  return interruptMessageArchivingProcessingAction.match(action) && isProcessing
    ? { ...state, status: "enabled", processingResult: action.payload }
    : state;
};

const archiving = ({ entities }: GlobalState) => entities.messages.archiving;

export const isArchivingDisabledSelector = (state: GlobalState) =>
  archiving(state).status === "disabled";
export const isArchivingInSchedulingModeSelector = (state: GlobalState) =>
  archiving(state).status === "enabled";
export const isArchivingInProcessingModeSelector = (state: GlobalState) =>
  archiving(state).status === "processing";

export const isMessageScheduledForArchivingSelector = (state: GlobalState, messageId: string) => {
  const { status, fromInboxToArchive, fromArchiveToInbox } = archiving(state);
  return (
    status !== "disabled" &&
    (fromInboxToArchive.has(messageId) || fromArchiveToInbox.has(messageId))
  );
};

export const areThereEntriesForShownMessageListCategorySelector = (
  state: GlobalState,
  category: MessageListCategory
) => archiving(state)[setOf(category !== "ARCHIVE")].size > 0;

/** The messages that a run moves, in its order. */
export const queuedMessagesSelector = createSelector(
  archiving,
  ({ fromInboxToArchive, fromArchiveToInbox }) => [
    ...[...fromInboxToArchive].map(messageId => ({ messageId, archiving: true })),
    ...[...fromArchiveToInbox].map(messageId => ({ messageId, archiving: false }))
  ]
);
export const nextQueuedMessageDataUncachedSelector = (state: GlobalState) =>
  queuedMessagesSelector(state)[0];

export const processingResultTypeSelector = (state: GlobalState) =>
  archiving(state).processingResult?.type;
export const processingResultReasonSelector = (state: GlobalState) =>
  archiving(state).processingResult?.reason;
