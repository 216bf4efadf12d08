/** The citizen's initiatives, and which of them one saved payment method takes part in. */
import { combineReducers, createReducer } from "@reduxjs/toolkit";
import { loadedBy } from "@/app/store/loaded";
import { createSource } from "@/app/store/sources";
import type { NetworkError } from "@/core/errors";
import * as pot from "@/core/pot";
import type { InitiativesWithInstrumentDTO } from "@/features/varek/api/instruments";
import { initiativeChanges } from "./initiative";
import { varekInitiativeGet } from "./initiativeActions";
import {
  type Linked,
  varekInitiativesFromInstrumentGet,
  varekInitiativesInstrumentDelete,
  varekInitiativesInstrumentEnroll,
  varekWalletGet
} from "./walletActions";

type OfInstrument = pot.Pot<InitiativesWithInstrumentDTO, NetworkError>;

const initiativesWithInstrument = createReducer<OfInstrument>(pot.none, builder =>
  builder
    .addCase(varekInitiativesFromInstrumentGet.request, (state, { payload }) => {
      if (!payload.isRefreshing) {
        return pot.noneLoading;
      }
      if (pot.isSome(state)) {
        return pot.someUpdating(state.value, state.value);
      }
      return pot.isError(state) ? state : pot.noneLoading;
    })
    .addCase(varekInitiativesFromInstrumentGet.success, (_, { payload }) => pot.some(payload))
    .addCase(varekInitiativesFromInstrumentGet.failure, (state, { payload }) =>
      pot.toError(state, payload)
    )
);

export const linkKey = ({ idWallet, initiativeId }: Linked) => `${idWallet} ${initiativeId}`;

/** By link: true while it is being made or removed, then false until a list tells what came of it. */
type Awaiting = Readonly<Record<string, boolean>>;

/** A change that is under way can't be asked for again, whichever list shows it. */
const stillRunning = (state: Awaiting): Awaiting =>
  Object.fromEntries(Object.entries(state).filter(([, isRunning]) => isRunning));

const initiativesAwaitingStatusUpdate = createReducer<Awaiting>({}, builder => {
  builder
    .addCase(varekInitiativesFromInstrumentGet.request, (state, { payload }) =>
      payload.isRefreshing ? state : stillRunning(state)
    )
    .addCase(varekInitiativesFromInstrumentGet.success, stillRunning);
  for (const { request, success, failure } of [
    varekInitiativesInstrumentEnroll,
    varekInitiativesInstrumentDelete
  ]) {
    const mark =
      (isRunning: boolean) =>
      (state: Awaiting, { payload }: { readonly payload: Linked }): Awaiting => ({
        ...state,
        [linkKey(payload)]: isRunning
      });
    builder
      .addCase(request, mark(true))
      .addCase(success, mark(false))
      .addCase(failure, mark(false));
  }
});

export const initiatives = createSource(varekWalletGet, { changedBy: initiativeChanges });

const readWallet = loadedBy(varekWalletGet);
/** What is read of one initiative is newer than the list. */
const initiativesReducer: typeof readWallet = (state, action) => {
  const wallet = readWallet(state, action);
  return varekInitiativeGet.success.match(action)
    ? pot.map(wallet, ({ initiativeList }) => ({
        initiativeList: initiativeList.map(each =>
          each.initiativeId === action.payload.initiativeId ? action.payload : each
        )
      }))
    : wallet;
};

export const walletReducer = combineReducers({
  initiatives: initiativesReducer,
  initiativesWithInstrument,
  initiativesAwaitingStatusUpdate
});
