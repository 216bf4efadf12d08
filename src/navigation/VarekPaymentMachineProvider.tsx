/** Runs the machine that pays at a merchant's, for as long as its stack is open. */
import { useActorRef } from "@xstate/react";
import { type ReactNode, useState } from "react";
import { ZelvoToast } from "@/design/toasts";
import {
  createActionsImplementation,
  createActorsImplementation
} from "@/features/varek/machine/payment";
import { varekPaymentMachine } from "@/features/varek/machine/paymentMachine";
import { VarekPaymentMachineContext } from "@/features/varek/payment";
import { useZelvoStore } from "@/ui/hooks/store";
import { useHeldNavigator } from "./service/hooks";

export const VarekPaymentMachineProvider = ({ children }: { children: ReactNode }) => {
  const store = useZelvoStore();
  const moves = useHeldNavigator();
  const [machine] = useState(() =>
    varekPaymentMachine.provide({
      actors: createActorsImplementation(store, ZelvoToast),
      actions: createActionsImplementation(moves, ZelvoToast)
    })
  );
  return (
    <VarekPaymentMachineContext value={useActorRef(machine)}>{children}</VarekPaymentMachineContext>
  );
};
