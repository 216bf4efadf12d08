/** The support desk. */
import { combineReducers, createReducer } from "@reduxjs/toolkit";
import type { Zendesk, ZendeskCategory, ZendeskSubCategory } from "@/api/content/zendesk";
import type { GlobalState } from "@/app/root/state";
import { fromConfig } from "@/app/status/store/backendStatus";
import { loadedBy, remoteLoadedBy, withLoaded } from "@/app/store/loaded";
import type { NetworkError } from "@/core/errors";
import * as pot from "@/core/pot";
import { getValue, type RemoteValue, remoteUndefined } from "@/core/remoteValue";
import {
  getZendeskConfig,
  getZendeskToken,
  zendeskRequestTicketNumber,
  zendeskSelectedCategory,
  zendeskSelectedSubcategory,
  zendeskStartPolling,
  zendeskStopPolling,
  zendeskSupportStart
} from "./assistanceToolsActions";

export const ZendeskTokenStatusEnum = {
  REQUEST: "request",
  SUCCESS: "success",
  ERROR: "error"
} as const;
export type ZendeskTokenStatus =
  (typeof ZendeskTokenStatusEnum)[keyof typeof ZendeskTokenStatusEnum] | "401";

export type ZendeskConfig = RemoteValue<Zendesk, NetworkError>;

export interface ZendeskState {
  readonly zendeskConfig: ZendeskConfig;
  readonly selectedCategory?: ZendeskCategory;
  readonly selectedSubcategory?: ZendeskSubCategory;
  readonly ticketNumber: pot.Pot<number, Error>;
  readonly getZendeskTokenStatus?: ZendeskTokenStatus;
  readonly getSessionPollingRunning?: boolean;
}

export interface AssistanceToolsState {
  readonly zendesk: ZendeskState;
}

/** A category given twice keeps its first place and its last content. */
const withEachCategoryOnce = ({ zendeskCategories: topics, ...config }: Zendesk): Zendesk =>
  topics
    ? {
        ...config,
        zendeskCategories: {
          id: topics.id,
          categories: [...new Map(topics.categories.map(one => [one.value, one])).values()]
        }
      }
    : config;

const initialState: ZendeskState = { zendeskConfig: remoteUndefined, ticketNumber: pot.none };

const requestReducer = createReducer(initialState, builder =>
  builder
    .addCase(zendeskSupportStart, state => ({
      ...initialState,
      getZendeskTokenStatus: state.getZendeskTokenStatus,
      getSessionPollingRunning: state.getSessionPollingRunning
    }))
    .addCase(getZendeskToken.request, state => ({
      ...state,
      getZendeskTokenStatus: ZendeskTokenStatusEnum.REQUEST
    }))
    .addCase(getZendeskToken.success, state => ({
      ...state,
      getZendeskTokenStatus: ZendeskTokenStatusEnum.SUCCESS
    }))
    .addCase(getZendeskToken.failure, (state, { payload }) => ({
      ...state,
      getZendeskTokenStatus: payload ?? ZendeskTokenStatusEnum.ERROR
    }))
    .addCase(zendeskStartPolling, state => ({ ...state, getSessionPollingRunning: true }))
    .addCase(zendeskStopPolling, state => ({ ...state, getSessionPollingRunning: false }))
    .addCase(zendeskSelectedCategory, (state, { payload }) => ({
      ...state,
      selectedCategory: payload,
      selectedSubcategory: undefined
    }))
    .addCase(zendeskSelectedSubcategory, (state, { payload }) => ({
      ...state,
      selectedSubcategory: payload
    }))
);

export const zendeskReducer = withLoaded(requestReducer, {
  zendeskConfig: remoteLoadedBy(getZendeskConfig, { read: withEachCategoryOnce }),
  ticketNumber: loadedBy(zendeskRequestTicketNumber)
});

export const supportReducer = combineReducers({ zendesk: zendeskReducer });

const zendeskSelector = (state: GlobalState) => state.assistanceTools.zendesk;

export const zendeskConfigSelector = (state: GlobalState) => zendeskSelector(state).zendeskConfig;
export const zendeskSelectedCategorySelector = (state: GlobalState) =>
  zendeskSelector(state).selectedCategory;
export const zendeskSelectedSubcategorySelector = (state: GlobalState) =>
  zendeskSelector(state).selectedSubcategory;
export const zendeskTicketNumberSelector = (state: GlobalState) =>
  zendeskSelector(state).ticketNumber;
export const getZendeskTokenStatusSelector = (state: GlobalState) =>
  zendeskSelector(state).getZendeskTokenStatus;
export const zendeskGetSessionPollingRunningSelector = (state: GlobalState) =>
  zendeskSelector(state).getSessionPollingRunning ?? false;

export const assistanceToolConfigSelector = (state: GlobalState) =>
  fromConfig(state, ({ assistanceTool }) => assistanceTool.tool);

export const isPanicModeActive = (config: ZendeskConfig): boolean =>
  getValue(config)?.panicMode ?? false;

export const hasSubCategories = ({ zendeskSubCategories }: ZendeskCategory): boolean =>
  (zendeskSubCategories?.subCategories.length ?? 0) > 0;
