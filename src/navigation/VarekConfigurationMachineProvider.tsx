/** Runs the machine that sets up an initiative, for as long as its stack is open. */
import { useActorRef } from "@xstate/react";
import { type ReactNode, useState } from "react";
import { VarekConfigurationMachineContext } from "@/features/varek/configuration";
import {
  createActionsImplementation,
  createActorsImplementation
} from "@/features/varek/machine/configuration";
import { varekConfigurationMachine } from "@/features/varek/machine/configurationMachine";
import { useZelvoStore } from "@/ui/hooks/store";
import { useHeldNavigator } from "./service/hooks";

export const VarekConfigurationMachineProvider = ({ children }: { children: ReactNode }) => {
  const store = useZelvoStore();
  const moves = useHeldNavigator();
  const [machine] = useState(() =>
    varekConfigurationMachine.provide({
      actors: createActorsImplementation(store),
      actions: createActionsImplementation(moves)
    })
  );
  return (
    <VarekConfigurationMachineContext value={useActorRef(machine)}>
      {children}
    </VarekConfigurationMachineContext>
  );
};
