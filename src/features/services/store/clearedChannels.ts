/** What the citizen had chosen for services that may no longer write to the inbox: the backend forgets it. */
import { createAction, createReducer, isAnyOf } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { keyValueStorage, type PersistConfig } from "@/app/store/persistence";
import {
  loadServicePreference,
  type ServicePreferenceValue,
  upsertServicePreference
} from "./detailsActions";

/** with the version in which they held */
export type Channels = Omit<ServicePreferenceValue, "inbox">;

/** by service */
export type ClearedChannelsState = Readonly<Record<string, Channels>>;

export const channelsCleared = createAction<{ readonly id: string; readonly channels: Channels }>(
  "SERVICE_CHANNELS_CLEARED"
);

const initialState: ClearedChannelsState = {};

export const clearedChannelsReducer = createReducer(initialState, builder =>
  builder
    .addCase(channelsCleared, (state, { payload: { id, channels } }) => ({
      ...state,
      [id]: channels
    }))
    .addMatcher(
      isAnyOf(loadServicePreference.success, upsertServicePreference.success),
      (state, { payload }) => {
        // a read may still tell of before the switch
        const former = state[payload.id]?.settings_version ?? -1;
        if (
          payload.kind === "success" &&
          payload.value.inbox &&
          payload.value.settings_version > former
        ) {
          delete state[payload.id];
        }
      }
    )
);

export const clearedChannelsPersistConfig: PersistConfig = {
  path: ["features", "services", "clearedChannels"],
  key: "clearedChannels",
  storage: keyValueStorage
};

export const clearedChannelsSelector = (state: GlobalState, id: string): Channels | undefined =>
  state.features.services.clearedChannels[id];
