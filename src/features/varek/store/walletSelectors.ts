import { createSelector } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import * as pot from "@/core/pot";
import type { InitiativesStatusDTO } from "@/features/varek/api/instruments";
import { leftInitiativesSelector, markLeft } from "./unsubscription";
import { isVarekEnabledSelector } from "./varek";
import { linkKey } from "./wallet";
import type { Linked } from "./walletActions";

const walletSelector = ({ features }: GlobalState) => features.varek.wallet;

export const varekWalletInitiativeListSelector = createSelector(
  (state: GlobalState) => walletSelector(state).initiatives,
  leftInitiativesSelector,
  (initiatives, left) =>
    pot.map(initiatives, ({ initiativeList }) => initiativeList.map(markLeft(left)))
);
export const varekWalletSubscribedInitiativeListSelector = createSelector(
  varekWalletInitiativeListSelector,
  initiatives =>
    pot.map(initiatives, list => list.filter(({ status }) => status !== "UNSUBSCRIBED"))
);

// of one saved payment method

export const varekInitiativesFromInstrumentSelector = createSelector(
  (state: GlobalState) => walletSelector(state).initiativesWithInstrument,
  leftInitiativesSelector,
  (method, left) =>
    pot.map(method, ({ initiativeList, ...rest }) => ({
      ...rest,
      initiativeList: initiativeList.filter(({ initiativeId }) => !left.includes(initiativeId))
    }))
);
export const varekWalletInitiativesListWithInstrumentSelector = createSelector(
  varekInitiativesFromInstrumentSelector,
  initiatives => pot.map(initiatives, ({ initiativeList }) => initiativeList)
);
const noInitiatives: ReadonlyArray<InitiativesStatusDTO> = [];
export const varekEnabledInitiativesFromInstrumentSelector = (state: GlobalState) =>
  isVarekEnabledSelector(state)
    ? pot.getOrElse(varekWalletInitiativesListWithInstrumentSelector(state), noInitiatives)
    : noInitiatives;
export const varekAreInitiativesFromInstrumentLoadingSelector = (state: GlobalState) =>
  isVarekEnabledSelector(state) && pot.isLoading(varekInitiativesFromInstrumentSelector(state));
/** @public */
export const varekAreInitiativesFromInstrumentErrorSelector = (state: GlobalState) =>
  pot.isError(varekInitiativesFromInstrumentSelector(state));
export const varekInitiativesAwaitingUpdateSelector = (state: GlobalState) =>
  walletSelector(state).initiativesAwaitingStatusUpdate;

/** Whether the method takes part in the initiative; loading until that is known again after a change. */
export const varekInitiativeFromInstrumentPotSelector = (link: Linked) =>
  createSelector(
    (state: GlobalState) =>
      varekEnabledInitiativesFromInstrumentSelector(state).some(
        ({ initiativeId, status }) => initiativeId === link.initiativeId && status === "ACTIVE"
      ),
    (state: GlobalState) => linkKey(link) in varekInitiativesAwaitingUpdateSelector(state),
    (isActive, isAwaited): pot.Pot<boolean, never> =>
      isAwaited ? pot.someLoading(isActive) : pot.some(isActive)
  );
