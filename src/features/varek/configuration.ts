/** How screens reach the machine that sets up an initiative. */
import { createSelector } from "@reduxjs/toolkit";
import { createContext } from "react";
import type { ActorRefFrom, SnapshotFrom } from "xstate";
import * as pot from "@/core/pot";
import { useFlowSelector, useFlowSend } from "./flows";
import { isAnyChanging, statusOf } from "./instrumentStatuses";
import type { varekConfigurationMachine } from "./machine/configurationMachine";

type Machine = typeof varekConfigurationMachine;
type Snapshot = SnapshotFrom<Machine>;

export const VarekConfigurationMachineContext = createContext<ActorRefFrom<Machine> | undefined>(
  undefined
);

export const useConfigurationSend = () => useFlowSend(VarekConfigurationMachineContext);
export const useConfigurationSelector = <T>(select: (snapshot: Snapshot) => T): T =>
  useFlowSelector(VarekConfigurationMachineContext, select);

export const selectInitiativeDetails = ({ context }: Snapshot) => context.initiative;
export const selectIsIbanOnlyMode = ({ context }: Snapshot) => context.mode === "IBAN";
export const selectIsInstrumentsOnlyMode = ({ context }: Snapshot) =>
  context.mode === "INSTRUMENTS";
export const ibanListSelector = ({ context }: Snapshot) => context.ibanList;
export const selectWalletInstruments = ({ context }: Snapshot) => context.walletInstruments;

export const selectEnrolledIban = createSelector(
  selectInitiativeDetails,
  ibanListSelector,
  (initiative, ibanList) => ibanList.find(({ iban }) => iban === initiative?.iban)
);
/** The one that the citizen has pressed, until it is linked or refused; else the linked one. */
export const selectShownIban = (snapshot: Snapshot) => {
  const { chosenIban, ibanList } = snapshot.context;
  return chosenIban
    ? ibanList.find(({ iban }) => iban === chosenIban.iban)
    : selectEnrolledIban(snapshot);
};

export const initiativeInstrumentsByIdWalletSelector = createSelector(
  ({ context }: Snapshot) => context.initiativeInstruments,
  instruments =>
    new Map(
      instruments.flatMap(instrument =>
        instrument.idWallet === undefined ? [] : [[instrument.idWallet, instrument] as const]
      )
    )
);
/** The list that tells of the first card comes a little after it was linked. */
export const hasInstrumentSelector = (snapshot: Snapshot) =>
  initiativeInstrumentsByIdWalletSelector(snapshot).size > 0 ||
  Object.values(snapshot.context.instrumentStatuses).some(
    status => pot.toUndefined(status) !== undefined
  );
/** Who has linked a card before needs no other. */
export const selectAreInstrumentsSkipped = (snapshot: Snapshot) =>
  snapshot.context.areInstrumentsSkipped && !hasInstrumentSelector(snapshot);
export const isUpsertingInstrumentSelector = ({ context }: Snapshot) =>
  isAnyChanging(context.instrumentStatuses);
/** `idWallet`: of the payment card */
export const instrumentStatusByIdWalletSelector =
  (idWallet: number) =>
  ({ context }: Snapshot) =>
    statusOf(context.instrumentStatuses, String(idWallet));
