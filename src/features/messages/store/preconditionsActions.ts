/** The events of what a citizen has to read, or to update, before a message opens. */
import { createAction } from "@reduxjs/toolkit";
import type { ThirdPartyMessagePrecondition } from "@/api/backend/messages";

export const toScheduledPayload = (messageId: string, categoryTag: string) =>
  ({ nextStatus: "scheduled", messageId, categoryTag }) as const;
export const toRetrievingDataPayload = () => ({ nextStatus: "retrievingData" }) as const;
export const toLoadingContentPayload = (content: ThirdPartyMessagePrecondition) =>
  ({ nextStatus: "loadingContent", content }) as const;
export const toShownPayload = () => ({ nextStatus: "shown" }) as const;
export const toUpdateRequiredPayload = () => ({ nextStatus: "updateRequired" }) as const;
export const toErrorPayload = (reason: string) => ({ nextStatus: "error", reason }) as const;
/** the reason for a message that was withdrawn */
export const WITHDRAWN = "withdrawn";
export const toIdlePayload = () => ({ nextStatus: "idle" }) as const;

export const scheduledPreconditionStatusAction = createAction<
  ReturnType<typeof toScheduledPayload>
>("TO_SCHEDULED_PRECONDITION_STATUS");
export const retrievingDataPreconditionStatusAction = createAction<
  ReturnType<typeof toRetrievingDataPayload>
>("TO_RETRIEVING_DATA_PRECONDITION_STATUS");
export const loadingContentPreconditionStatusAction = createAction<
  ReturnType<typeof toLoadingContentPayload>
>("TO_LOADING_CONTENT_PRECONDITION_STATUS");
export const shownPreconditionStatusAction = createAction<ReturnType<typeof toShownPayload>>(
  "TO_SHOWN_PRECONDITION_STATUS"
);
export const updateRequiredPreconditionStatusAction = createAction<
  ReturnType<typeof toUpdateRequiredPayload>
>("TO_UPDATE_REQUIRED_PRECONDITION_STATUS");
export const errorPreconditionStatusAction = createAction<ReturnType<typeof toErrorPayload>>(
  "TO_ERROR_PRECONDITION_STATUS"
);
export const idlePreconditionStatusAction = createAction<ReturnType<typeof toIdlePayload>>(
  "TO_IDLE_PRECONDITION_STATUS"
);
