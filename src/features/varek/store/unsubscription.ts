/** How the withdrawal from an initiative ended. */
import { createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import * as pot from "@/core/pot";
import type { InitiativeDTO } from "@/features/varek/api/wallet";
import { varekLeft } from "./initiativeActions";

const unsubscriptionSelector = ({ features }: GlobalState) => features.varek.unsubscription;

export const isUnsubscriptionSuccessSelector = (state: GlobalState) =>
  pot.isSome(unsubscriptionSelector(state));
export const isLoadingSelector = (state: GlobalState) =>
  pot.isLoading(unsubscriptionSelector(state));
export const isFailureSelector = (state: GlobalState) => pot.isError(unsubscriptionSelector(state));

/** by their ids */
export const leftInitiativesReducer = createReducer<ReadonlyArray<string>>([], builder =>
  builder.addCase(varekLeft, (state, { payload }) => [...state, payload.initiativeId])
);
export const leftInitiativesSelector = ({ features }: GlobalState) => features.varek.left;

/** Nobody can join an initiative again: who has left it is out, whatever is read of it later. */
export const markLeft =
  (left: ReadonlyArray<string>) =>
  (initiative: InitiativeDTO): InitiativeDTO =>
    left.includes(initiative.initiativeId) ? { ...initiative, status: "UNSUBSCRIBED" } : initiative;
