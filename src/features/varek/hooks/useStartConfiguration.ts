import { useEffect } from "react";
import { VarekConfigurationMachineContext } from "@/features/varek/configuration";
import { useFlowActor } from "@/features/varek/flows";
import type { ConfigurationMode } from "@/features/varek/store/routes";

/** For the screens with which a set-up can begin. One that the machine shows is given no initiative. */
export const useStartConfiguration = (initiativeId?: string, mode?: ConfigurationMode) => {
  const actor = useFlowActor(VarekConfigurationMachineContext);
  useEffect(() => {
    if (initiativeId && mode) {
      actor.send({ type: "start-configuration", initiativeId, mode });
    }
  }, [actor, initiativeId, mode]);
};
