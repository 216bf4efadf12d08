import { useEffect } from "react";
import type { BonusAvailable } from "@/api/content/bonuses";
import {
  ID_CDC_TYPE,
  ID_DOD_TYPE,
  serviceFromAvailableBonusSelector
} from "@/features/bonus/store/availableBonuses";
import { isCdcEnabledSelector, isDODEnabledSelector } from "@/features/bonus/store/bonus";
import { dodActivationStart } from "@/features/bonus/store/dodActions";
import { loadServiceDetail } from "@/features/services/store/detailsActions";
import { I18n } from "@/i18n/engine";
import { navigateToServiceDetailsScreen } from "@/navigation/service/actions";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";

const serviceOfCdcSelector = serviceFromAvailableBonusSelector(ID_CDC_TYPE);

/**
 * What a press on a bonus does, by its type; none for those that the app can't start now. `tell` says why a press
 * leads nowhere yet.
 */
export const useBonusHandlers = (
  bonuses: ReadonlyArray<BonusAvailable>,
  tell: (message: string) => void
) => {
  const dispatch = useZelvoDispatch();
  const isDodEnabled = useZelvoSelector(isDODEnabledSelector);
  const isCdcEnabled = useZelvoSelector(isCdcEnabledSelector);
  const cdcService = useZelvoSelector(serviceOfCdcSelector);
  const cdcServiceId = isCdcEnabled
    ? bonuses.find(({ id_type }) => id_type === ID_CDC_TYPE)?.service_id
    : undefined;
  useEffect(() => {
    if (cdcServiceId) {
      dispatch(loadServiceDetail.request(cdcServiceId));
    }
  }, [dispatch, cdcServiceId]);

  const handlers = new Map<number, () => void>();
  if (isDodEnabled) {
    handlers.set(ID_DOD_TYPE, () => dispatch(dodActivationStart()));
  }
  if (isCdcEnabled) {
    handlers.set(ID_CDC_TYPE, () => {
      if (cdcService) {
        navigateToServiceDetailsScreen({ serviceId: cdcService.service_id });
        return;
      }
      tell(I18n.t("bonus.cdc.serviceEntryPoint.notAvailable"));
      if (cdcServiceId) {
        // or the service wouldn't be known at the next press either
        dispatch(loadServiceDetail.request(cdcServiceId));
      }
    });
  }
  return handlers;
};
