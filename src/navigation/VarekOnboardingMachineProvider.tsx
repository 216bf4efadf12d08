/** Runs the machine that leads a citizen into an initiative, for as long as its stack is open. */
import { useActorRef } from "@xstate/react";
import { type ReactNode, useState } from "react";
import {
  createActionsImplementation,
  createActorsImplementation
} from "@/features/varek/machine/onboarding";
import { varekOnboardingMachine } from "@/features/varek/machine/onboardingMachine";
import { VarekOnboardingMachineContext } from "@/features/varek/onboarding";
import { useZelvoStore } from "@/ui/hooks/store";
import { useHeldNavigator } from "./service/hooks";

export const VarekOnboardingMachineProvider = ({ children }: { children: ReactNode }) => {
  const store = useZelvoStore();
  const moves = useHeldNavigator();
  const [machine] = useState(() =>
    varekOnboardingMachine.provide({
      actors: createActorsImplementation(store),
      actions: createActionsImplementation(moves)
    })
  );
  return (
    <VarekOnboardingMachineContext value={useActorRef(machine)}>
      {children}
    </VarekOnboardingMachineContext>
  );
};
