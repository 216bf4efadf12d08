/*
 * Draws the button that starts the youth card or gives it back, depending on whether `inbox` is on
 * in the service's stored preference. A press on an active card goes through a confirmation to
 * `withdraw`; the hook then waits until the withdrawal held in the store has settled, shows a
 * toast and, on success, reads the preference again. A press on an inactive one asks for the
 * available bonuses and then dispatches the activation start, with no outcome awaited here.
 */
import { useState } from "react";
import { isError, isLoading, isReady } from "@/core/remoteValue";
import { ButtonSolid } from "@/design/Button";
import { ZelvoToast } from "@/design/toasts";
import { loadAvailableBonuses } from "@/features/bonus/store/bonusActions";
import { dodUnsubscribeSelector } from "@/features/bonus/store/dod";
import { dodActivationStart, dodUnsubscribe } from "@/features/bonus/store/dodActions";
import { confirmDodWithdrawal } from "@/features/bonus/withdrawal";
import {
  trackServicesDodStartRequest,
  trackSpecialServiceStatusChanged
} from "@/features/services/analytics";
import {
  isReadingServicePreferenceSelector,
  servicePreferenceResponseSuccessSelector
} from "@/features/services/store/details";
import { loadServicePreference } from "@/features/services/store/detailsActions";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";

/** Withdraws the youth card, and tells how that ended; another page may do so too, and tells then. */
const useWithdrawal = (serviceId: string) => {
  const dispatch = useZelvoDispatch();
  const withdrawal = useZelvoSelector(dodUnsubscribeSelector);
  // The store's withdrawal can also be settled by another page, so its value alone doesn't tell
  // that this button asked; the flag does.
  const [isAwaited, setIsAwaited] = useState(false);
  useWhenInFront(isAwaited && !isLoading(withdrawal), () => {
    // Lowered before the outcome is told, so that one withdrawal gives one toast and a later
    // change of the store's value gives none.
    setIsAwaited(false);
    if (isReady(withdrawal)) {
      ZelvoToast.success(I18n.t("bonus.dod.activation.deactivate.toast"));
      dispatch(loadServicePreference.request(serviceId));
    } else if (isError(withdrawal)) {
      ZelvoToast.error(I18n.t("global.genericError"));
    }
  });
  return {
    isRunning: isLoading(withdrawal),
    withdraw: () => {
      dispatch(dodUnsubscribe.request());
      // Follows the request, so the flag isn't raised while the store may still hold the outcome
      // of an earlier withdrawal.
      setIsAwaited(true);
    }
  };
};

/** Asks for the youth card, or gives it back. */
export const DodServiceCta = ({ serviceId }: { serviceId: string }) => {
  const dispatch = useZelvoDispatch();
  const preference = useZelvoSelector(state =>
    servicePreferenceResponseSuccessSelector(state, serviceId)
  );
  const isReading = useZelvoSelector(state => isReadingServicePreferenceSelector(state, serviceId));
  const { isRunning, withdraw } = useWithdrawal(serviceId);
  // Until the preference is known, neither the label nor the effect of a press can be chosen, so
  // there is no button.
  if (!preference) {
    return null;
  }
  const isActive = preference.value.inbox;
  return (
    <ButtonSolid
      fullWidth
      color={isActive ? "danger" : "primary"}
      label={
        isActive ? I18n.t("bonus.dod.cta.deactivateBonus") : I18n.t("bonus.dod.cta.activeBonus")
      }
      loading={isReading || isRunning}
      onPress={() => {
        if (isActive) {
          confirmDodWithdrawal(() => {
            // Inside the confirmation's callback, so a citizen who backs out is neither counted
            // nor withdrawn.
            trackSpecialServiceStatusChanged({ is_active: false, service_id: serviceId });
            withdraw();
          });
        } else {
          trackServicesDodStartRequest(serviceId);
          dispatch(loadAvailableBonuses.request());
          dispatch(dodActivationStart());
        }
      }}
    />
  );
};
