import { useEffectEvent, useLayoutEffect } from "react";
import * as pot from "@/core/pot";
import { serviceByIdPotSelector } from "@/features/services/store/details";
import { loadServiceDetail } from "@/features/services/store/detailsActions";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";

/** A service, which is asked for unless it is there or on its way: once for all who show it at the same time. */
export const useAutoFetchingServiceByIdPot = (serviceId: string) => {
  const { dispatch, getState } = useZelvoStore();
  const fetchIfMissing = useEffectEvent(() => {
    // others may have asked since the rendering
    const service = serviceByIdPotSelector(getState(), serviceId);
    if (pot.isStrictNone(service) || pot.isError(service)) {
      dispatch(loadServiceDetail.request(serviceId));
    }
  });
  // before anything is drawn: a failure may be an old one
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each service
  useLayoutEffect(() => fetchIfMissing(), [serviceId]);
  return useZelvoSelector(state => serviceByIdPotSelector(state, serviceId));
};
