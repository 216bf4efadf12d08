/** How screens reach the machine that pays a purchase with an initiative's money. */
import { createContext } from "react";
import type { ActorRefFrom, SnapshotFrom } from "xstate";
import { useFlowSelector, useFlowSend } from "./flows";
import type { varekPaymentMachine } from "./machine/paymentMachine";

type Machine = typeof varekPaymentMachine;
type Snapshot = SnapshotFrom<Machine>;

export const VarekPaymentMachineContext = createContext<ActorRefFrom<Machine> | undefined>(
  undefined
);

export const usePaymentSend = () => useFlowSend(VarekPaymentMachineContext);
export const usePaymentSelector = <T>(select: (snapshot: Snapshot) => T): T =>
  useFlowSelector(VarekPaymentMachineContext, select);

export const isAuthorizingSelector = (snapshot: Snapshot) => snapshot.matches("Authorizing");
export const isCancellingSelector = (snapshot: Snapshot) => snapshot.matches("Cancelling");
export const isCancelledSelector = (snapshot: Snapshot) =>
  snapshot.matches("AuthorizationCancelled");
/** typed, and known to no till, or no longer */
export const wrongCodeSelector = (snapshot: Snapshot) =>
  snapshot.matches("Idle") && snapshot.context.failure ? snapshot.context.trxCode : undefined;
export const failureSelector = ({ context }: Snapshot) => context.failure;
export const transactionDataSelector = ({ context }: Snapshot) => context.transactionData;
