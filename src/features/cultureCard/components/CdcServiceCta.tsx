import { useState } from "react";
import { foldW, isLoading } from "@/core/remoteValue";
import { ButtonSolid } from "@/design/Button";
import { ZelvoToast } from "@/design/toasts";
import { cdcBonusRequestListSelector, cdcIsToldSelector } from "@/features/cultureCard/store/cdc";
import {
  type CdcBonusRequestItem,
  cdcRequestBonusList
} from "@/features/cultureCard/store/cdcActions";
import { CDC_ROUTES } from "@/features/cultureCard/store/routes";
import { I18n } from "@/i18n/engine";
import { NavigationService } from "@/navigation/service/NavigationService";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";
import { isRequestPending, selectableYears } from "./years";

/** On the page of the culture card's service: the request opens as soon as it is known for which years. */
export const CdcServiceCta = () => {
  const dispatch = useZelvoDispatch();
  const years = useZelvoSelector(cdcBonusRequestListSelector);
  const isTold = useZelvoSelector(cdcIsToldSelector);
  const [isWaiting, setIsWaiting] = useState(false);

  const open = (items: ReadonlyArray<CdcBonusRequestItem>) => {
    if (isRequestPending(items)) {
      ZelvoToast.show(I18n.t("bonus.cdc.serviceCta.pending"));
    } else if (selectableYears(items).length === 0) {
      ZelvoToast.show(I18n.t("bonus.cdc.serviceCta.none"));
    } else {
      // a request whose end was read is over
      const isOver = isTold && NavigationService.isOpen(CDC_ROUTES.BONUS_REQUESTED);
      NavigationService.resume(
        CDC_ROUTES.BONUS_REQUEST_MAIN,
        isOver ? { screen: CDC_ROUTES.INFORMATION_TOS } : undefined
      );
    }
  };
  useWhenInFront(isWaiting && !isLoading(years), () => {
    setIsWaiting(false);
    foldW(
      years,
      () => undefined,
      () => undefined,
      open,
      () => ZelvoToast.error(I18n.t("bonus.cdc.serviceCta.error.status"))
    );
  });
  return (
    <ButtonSolid
      fullWidth
      label={I18n.t("bonus.cdc.serviceCta.activable")}
      loading={isWaiting}
      onPress={() => {
        dispatch(cdcRequestBonusList.request());
        setIsWaiting(true);
      }}
    />
  );
};
