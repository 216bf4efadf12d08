/** Runs the wallet's issuance machines for as long as its stack is open. */
import { useRoute } from "@react-navigation/native";
import { useActorRef } from "@xstate/react";
import { type ReactNode, useEffect, useMemo, useState } from "react";
import { dorvanBypassIdentityMatch } from "@/app/config";
import { ROUTES } from "@/app/store/routes";
import { useZelvoToast } from "@/design/toasts";
import { DorvanCredentialIssuanceMachineContext } from "@/features/dorvan/credentialIssuance";
import { DorvanEidIssuanceMachineContext } from "@/features/dorvan/eidIssuance";
import type { IssuanceMoves } from "@/features/dorvan/issuanceMoves";
import {
  createCredentialIssuanceActionsImplementation,
  createCredentialIssuanceActorsImplementation,
  createCredentialIssuanceGuardsImplementation
} from "@/features/dorvan/machine/credentialIssuance";
import { dorvanCredentialIssuanceMachine } from "@/features/dorvan/machine/credentialIssuanceMachine";
import {
  createEidIssuanceActionsImplementation,
  createEidIssuanceActorsImplementation,
  createEidIssuanceGuardsImplementation
} from "@/features/dorvan/machine/eidIssuance";
import { dorvanEidIssuanceMachine } from "@/features/dorvan/machine/eidIssuanceMachine";
import { dorvanIssuanceEnded } from "@/features/dorvan/store/dorvanActions";
import { DORVAN_ROUTES } from "@/features/dorvan/store/routes";
import { useZelvoStore } from "@/ui/hooks/store";
import { useHeldNavigator } from "./service/hooks";
import { NavigationService } from "./service/NavigationService";
import { resetAction } from "./service/routesAfter";
import { holdsFlow, type NestedScreen, openAnewAction } from "./service/screens";

const useIssuanceMoves = (): IssuanceMoves => {
  const stack = useHeldNavigator();
  const { key } = useRoute();
  return useMemo(() => {
    const goToTab = (tab: NestedScreen = { screen: ROUTES.WALLET_HOME }) => {
      const state = NavigationService.getNavigator().getRootState();
      const isOther = ({ name }: { name: string }) => name !== DORVAN_ROUTES.MAIN;
      const others = state?.routes.slice(1).filter(isOther) ?? [];
      if (state && (stack.isApart ? others.length > 0 : holdsFlow(others))) {
        // closes stacks of the wallet that lie below, too
        const own = state.routes.findIndex(route => route.key === key);
        const routes = state.routes.filter((route, index) => index > own || isOther(route));
        NavigationService.dispatchNavigationAction(resetAction(state, routes));
      } else {
        stack.returnTo([ROUTES.MAIN, tab]);
      }
    };
    return {
      ...stack,
      goToTab,
      openCatalogue: () => {
        goToTab();
        // this stack has ended by then, and its machines with it
        if (stack.isApart) {
          NavigationService.dispatchNavigationAction(
            openAnewAction(DORVAN_ROUTES.MAIN, [DORVAN_ROUTES.ONBOARDING])
          );
        } else {
          NavigationService.navigate(DORVAN_ROUTES.MAIN, { screen: DORVAN_ROUTES.ONBOARDING });
        }
      }
    };
  }, [stack, key]);
};

export const DorvanIssuanceMachineProvider = ({ children }: { children: ReactNode }) => {
  const store = useZelvoStore();
  const toast = useZelvoToast();
  const moves = useIssuanceMoves();
  const [eidMachine] = useState(() =>
    dorvanEidIssuanceMachine.provide({
      guards: createEidIssuanceGuardsImplementation(store, {
        bypassIdentityMatch: dorvanBypassIdentityMatch
      }),
      actions: createEidIssuanceActionsImplementation(moves, store, toast),
      actors: createEidIssuanceActorsImplementation(store)
    })
  );
  const [credentialMachine] = useState(() =>
    dorvanCredentialIssuanceMachine.provide({
      guards: createCredentialIssuanceGuardsImplementation(store),
      actions: createCredentialIssuanceActionsImplementation(moves, store, toast),
      actors: createCredentialIssuanceActorsImplementation(store)
    })
  );
  const eid = useActorRef(eidMachine);
  const credential = useActorRef(credentialMachine);
  useEffect(
    () => () => {
      store.dispatch(dorvanIssuanceEnded());
    },
    [store]
  );
  return (
    <DorvanEidIssuanceMachineContext value={eid}>
      <DorvanCredentialIssuanceMachineContext value={credential}>
        {children}
      </DorvanCredentialIssuanceMachineContext>
    </DorvanEidIssuanceMachineContext>
  );
};
