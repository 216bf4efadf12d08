import { useEffect, useEffectEvent } from "react";
import { tellFailure } from "@/features/services/failureToast";
import { useIsInFront } from "@/ui/hooks/useIsInFront";

/** Tells of each load that fails, unless the citizen has gone on to something else. */
export const useFailureToast = (hasFailed: boolean) => {
  const isInFront = useIsInFront();
  const onFailure = useEffectEvent(() => {
    if (isInFront) {
      tellFailure();
    }
  });
  useEffect(() => {
    if (hasFailed) {
      onFailure();
    }
  }, [hasFailed]);
};
