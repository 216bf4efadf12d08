import { sha256 } from "@noble/hashes/sha2";
import { bytesToHex, utf8ToBytes } from "@noble/hashes/utils";
import { createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { setProfileHashedFiscalCode } from "./crossSessionsActions";

export interface CrossSessionsState {
  /** of the last citizen on this phone */
  readonly hashedFiscalCode?: string;
}

const initialState: CrossSessionsState = {};

const digest = (fiscalCode: string) => bytesToHex(sha256(utf8ToBytes(fiscalCode)));

export const crossSessionsReducer = createReducer(initialState, builder =>
  builder.addCase(setProfileHashedFiscalCode, (state, { payload }) => {
    state.hashedFiscalCode = digest(payload);
  })
);

export const hashedProfileFiscalCodeSelector = (state: GlobalState) =>
  state.crossSessions.hashedFiscalCode;

/** Nothing while no citizen was here before. */
export const isDifferentFiscalCodeSelector = (
  state: GlobalState,
  fiscalCode: string
): boolean | undefined => {
  const hashed = hashedProfileFiscalCodeSelector(state);
  return hashed === undefined ? undefined : hashed !== digest(fiscalCode);
};
