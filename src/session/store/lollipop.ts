/** The device key that signs requests: the state holds its tag and its public half only. */
import { createReducer } from "@reduxjs/toolkit";
import * as O from "fp-ts/Option";
import type { GlobalState } from "@/app/root/state";
import { keyValueStorage, type PersistConfig } from "@/app/store/persistence";
import { isRecord } from "@/core/collections";
import type { PublicKey } from "@/platform/types";
import {
  lollipopKeyTagSave,
  lollipopRemovePublicKey,
  lollipopSetPublicKey,
  lollipopSetSupportedDevice
} from "./lollipopActions";

export interface LollipopState {
  readonly keyTag: O.Option<string>;
  readonly publicKey: O.Option<PublicKey>;
  /** false once the startup found no key */
  readonly supportedDevice: boolean;
}

export const initialLollipopState: LollipopState = {
  keyTag: O.none,
  publicKey: O.none,
  supportedDevice: true
};

export const lollipopReducer = createReducer(initialLollipopState, builder =>
  builder
    .addCase(lollipopKeyTagSave, (state, { payload }) => ({
      ...state,
      keyTag: O.some(payload.keyTag)
    }))
    .addCase(lollipopSetPublicKey, (state, { payload }) => ({
      ...state,
      publicKey: O.some(payload.publicKey)
    }))
    .addCase(lollipopRemovePublicKey, state => ({ ...state, publicKey: O.none }))
    .addCase(lollipopSetSupportedDevice, (state, { payload }) => ({
      ...state,
      supportedDevice: payload
    }))
);

/** The tag leads to the key that the logout deletes next. */
export const lollipopAfterLogout = ({ keyTag }: LollipopState): LollipopState => ({
  ...initialLollipopState,
  keyTag
});

export const lollipopPersistConfig: PersistConfig = {
  path: ["lollipop"],
  key: "lollipop",
  storage: keyValueStorage,
  version: 1,
  whitelist: ["keyTag"],
  migrations: {
    0: ({ keyTag }) => ({ keyTag: typeof keyTag === "string" ? O.some(keyTag) : O.none }),
    // an optional value inside another
    1: stored => {
      const inner = isRecord(stored.keyTag) ? stored.keyTag.value : undefined;
      return isRecord(inner) ? { ...stored, keyTag: inner } : stored;
    }
  }
};
/** @public */
export const lollipopSelector = (state: GlobalState) => state.lollipop;

export const lollipopKeyTagSelector = (state: GlobalState) => state.lollipop.keyTag;
export const lollipopPublicKeySelector = (state: GlobalState) => state.lollipop.publicKey;
export const isDeviceSupportedSelector = (state: GlobalState) => state.lollipop.supportedDevice;
