import { createAction } from "@reduxjs/toolkit";
import type { Zendesk, ZendeskCategory, ZendeskSubCategory } from "@/api/content/zendesk";
import { asyncAction } from "@/core/actions";
import type { NetworkError } from "@/core/errors";
import type { HelpMaterial } from "./help";

/** What a request for help is about; general questions are about none of these. */
export interface AssistanceMatter {
  readonly assistanceForPayment: boolean;
  readonly assistanceForCard: boolean;
  readonly assistanceForKesto: boolean;
}

export interface SupportRequest extends HelpMaterial, AssistanceMatter {
  /** the screen that asked for help, or "n/a" */
  readonly startingRoute: string;
}

/** Forgets the topic of an earlier request: whoever knows the topic selects it afterwards. */
export const zendeskSupportStart = createAction<SupportRequest>("ZENDESK_SUPPORT_START");
export const zendeskSupportCompleted = createAction("ZENDESK_SUPPORT_COMPLETED");
export const zendeskSupportCancel = createAction("ZENDESK_SUPPORT_CANCEL");
export const zendeskSupportBack = createAction("ZENDESK_SUPPORT_BACK");
/** the payload tells why */
export const zendeskSupportFailure = createAction<string>("ZENDESK_SUPPORT_FAILURE");

export const zendeskStartPolling = createAction("ZENDESK_START_POLLING");
export const zendeskPollingIteration = createAction("ZENDESK_POLLING_ITERATION");
export const zendeskStopPolling = createAction("ZENDESK_STOP_POLLING");

/** "401": the session had to be renewed first */
export const getZendeskToken = asyncAction("GET_ZENDESK_TOKEN")<void, void, "401" | undefined>();
export const getZendeskConfig = asyncAction("ZENDESK_CONFIG")<void, Zendesk, NetworkError>();
export const zendeskRequestTicketNumber = asyncAction("ZENDESK_TICKET_NUMBER")<
  void,
  number,
  Error
>();

export const zendeskSelectedCategory = createAction<ZendeskCategory>("ZENDESK_SELECTED_CATEGORY");
export const zendeskSelectedSubcategory = createAction<ZendeskSubCategory>(
  "ZENDESK_SELECTED_SUBCATEGORY"
);
