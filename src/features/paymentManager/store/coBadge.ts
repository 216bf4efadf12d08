/** The search for cards of other circuits, which of them is being added, and which banks take part. */
import { combineReducers, createReducer, createSelector, isAnyOf } from "@reduxjs/toolkit";
import type { CoBadgeServices, StatusEnum } from "@/api/content/banks";
import type { GlobalState } from "@/app/root/state";
import { loadedBy, remoteLoadedBy } from "@/app/store/loaded";
import * as pot from "@/core/pot";
import { isError } from "@/core/remoteValue";
import { knownBanksSelector } from "./banks";
import {
  addCoBadgeToWallet,
  coBadgeSearchForgotten,
  loadCoBadgeAbiConfiguration,
  searchUserCoBadge,
  walletAddCoBadgeStart
} from "./coBadgeActions";
import { addedReducer, addingReducer } from "./foundMethods";
import { enhanceCreditCard } from "./paymentMethods";

export type CoBadgeStatus = keyof typeof StatusEnum;

/** the bank to search at; null for all */
const abiSelected = createReducer<string | null>(null, builder =>
  builder.addMatcher(
    isAnyOf(walletAddCoBadgeStart, searchUserCoBadge.request),
    (_, { payload }) => payload ?? null
  )
);

const statusByAbi = (services: CoBadgeServices): Readonly<Record<string, CoBadgeStatus>> =>
  Object.fromEntries(
    Object.values(services).flatMap(({ status, issuers }) =>
      issuers.map(({ abi }) => [abi, status])
    )
  );

/** of a search that some bank hasn't answered yet */
const searchCoBadgeRequestId = createReducer<string | null>(null, builder =>
  builder
    .addCase(searchUserCoBadge.success, (_, { payload: { payload } }) => {
      const isPending = payload?.searchRequestMetadata?.some(
        ({ executionStatus }) => executionStatus === "PENDING"
      );
      return (isPending && payload?.searchRequestId) || null;
    })
    .addCase(coBadgeSearchForgotten, () => null)
    .addCase(walletAddCoBadgeStart, () => null)
);

export const coBadgeReducer = combineReducers({
  foundCoBadge: remoteLoadedBy(searchUserCoBadge),
  addingCoBadge: addingReducer(walletAddCoBadgeStart, searchUserCoBadge, addCoBadgeToWallet),
  addedCoBadge: addedReducer(walletAddCoBadgeStart, addCoBadgeToWallet),
  abiSelected,
  abiConfiguration: loadedBy(loadCoBadgeAbiConfiguration, { read: statusByAbi }),
  searchCoBadgeRequestId
});

const branch = ({ wallet }: GlobalState) => wallet.onboarding.coBadge;

export const onboardingCoBadgeFoundSelector = (state: GlobalState) => branch(state).foundCoBadge;
/** @public */
export const onboardingCoBadgeFoundIsError = (state: GlobalState) =>
  isError(onboardingCoBadgeFoundSelector(state));
export const onboardingCobadgeChosenSelector = (state: GlobalState) =>
  branch(state).addingCoBadge.selected;
export const onboardingCobadgeAddingResultSelector = (state: GlobalState) =>
  branch(state).addingCoBadge.addingResult;
/** @public */
export const onboardingCoBadgeAddedSelector = createSelector(
  [(state: GlobalState) => branch(state).addedCoBadge, knownBanksSelector],
  (added, banks) => added.map(card => enhanceCreditCard(card, banks))
);
export const onboardingCoBadgeAbiSelectedSelector = (state: GlobalState) =>
  branch(state).abiSelected ?? undefined;
export const coBadgeAbiConfigurationSelector = (state: GlobalState) =>
  branch(state).abiConfiguration;
export const getCoBadgeAbiConfigurationSelector = createSelector(
  [coBadgeAbiConfigurationSelector, (_: GlobalState, abi: string) => abi],
  (configuration, abi) =>
    pot.map(configuration, (statuses): CoBadgeStatus => statuses[abi] ?? "disabled")
);
export const onboardingCoBadgeSearchRequestId = (state: GlobalState) =>
  branch(state).searchCoBadgeRequestId ?? undefined;
