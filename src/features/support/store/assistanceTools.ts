/** The support desk. */
import { createReducer } from "@reduxjs/toolkit";
import type { Zendesk } from "@/api/content/zendesk";
import type { GlobalState } from "@/app/root/state";
import { fromConfig } from "@/app/status/store/backendStatus";
import {
  type RemoteValue,
  remoteError,
  remoteLoading,
  remoteReady,
  remoteUndefined
} from "@/core/remoteValue";
import { getZendeskConfig } from "./assistanceToolsActions";

export interface AssistanceToolsState {
  readonly zendesk: { readonly zendeskConfig: RemoteValue<Zendesk, Error> };
}

const initialState: AssistanceToolsState = { zendesk: { zendeskConfig: remoteUndefined } };

export const supportReducer = createReducer(initialState, builder =>
  builder
    .addCase(getZendeskConfig.request, () => ({ zendesk: { zendeskConfig: remoteLoading } }))
    .addCase(getZendeskConfig.success, (_, { payload }) => ({
      zendesk: { zendeskConfig: remoteReady(payload) }
    }))
    .addCase(getZendeskConfig.failure, (_, { payload }) => ({
      zendesk: { zendeskConfig: remoteError(payload) }
    }))
);

export const assistanceToolConfigSelector = (state: GlobalState) =>
  fromConfig(state, ({ assistanceTool }) => assistanceTool.tool);
