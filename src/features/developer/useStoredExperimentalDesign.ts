import { useEffect } from "react";
import { useZelvoExperimentalDesign } from "@/design/contexts";
import { keyValueStore } from "@/platform/keyValueStore";

export const DS_PERSISTENCE_KEY = "isDesignSystemEnabled";

/** Whoever has chosen the new look has it again after a restart. */
export const useStoredExperimentalDesign = () => {
  const { setExperimental } = useZelvoExperimentalDesign();
  useEffect(() => {
    void keyValueStore
      .getItem(DS_PERSISTENCE_KEY)
      .then(stored => setExperimental(JSON.parse(stored ?? "false") === true))
      .catch(() => setExperimental(false));
  }, [setExperimental]);
};
