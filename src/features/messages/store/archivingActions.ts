import { createAction } from "@reduxjs/toolkit";

/** How a run over the selected messages ended. */
export interface ArchivingProcessingResult {
  readonly type: "success" | "error";
  /** shown to the citizen */
  readonly reason: string;
}

interface ScheduledMessage {
  readonly messageId: string;
  /** false: from the archive back to the inbox */
  readonly fromInboxToArchive: boolean;
}

export const toggleScheduledMessageArchivingAction = createAction<ScheduledMessage>(
  "TOGGLE_SCHEDULED_MESSAGE_ARCHIVING"
);
export const removeScheduledMessageArchivingAction = createAction<ScheduledMessage>(
  "REMOVE_SCHEDULED_MESSAGE_ARCHIVING"
);
export const resetMessageArchivingAction = createAction<ArchivingProcessingResult | undefined>(
  "RESET_MESSAGE_ARCHIVING_SCHEDULE"
);
export const startProcessingMessageArchivingAction = createAction(
  "START_PROCESSING_MESSAGE_ARCHIVING_ACTION"
);
export const interruptMessageArchivingProcessingAction = createAction<ArchivingProcessingResult>(
  "INTERRUPT_MESSAGE_ARCHIVING_PROCESSING"
);
