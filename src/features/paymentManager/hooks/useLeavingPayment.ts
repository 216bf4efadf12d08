import type { EventArg, NavigationAction } from "@react-navigation/native";
import { useEffect, useEffectEvent } from "react";
import { askToCancelPayment } from "@/features/paymentManager/alerts";
import {
  deletablePaymentIdSelector,
  isPayableSelector
} from "@/features/paymentManager/store/payment";
import {
  abortRunningPayment,
  paymentInitializeState,
  runDeleteActivePaymentSaga
} from "@/features/paymentManager/store/paymentsActions";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { isWayBack } from "@/navigation/service/screens";
import { useZelvoStore } from "@/ui/hooks/store";

type LeavingEvent = EventArg<"beforeRemove", true, { readonly action: NavigationAction }>;

/**
 * For a payment's first screen, below all its others: leaving it ends the payment. Once the payment manager knows the
 * payment, the citizen is asked first, whatever leads away: the bank's page may be open above.
 */
export const useLeavingPayment = () => {
  const navigation = useZelvoNavigation();
  const { dispatch, getState } = useZelvoStore();
  const openId = () => deletablePaymentIdSelector(getState());
  const leave = useEffectEvent((event: LeavingEvent) => {
    const id = openId();
    if (id === undefined || !isPayableSelector(getState(), id)) {
      dispatch(paymentInitializeState());
      return;
    }
    event.preventDefault();
    const { action } = event.data;
    askToCancelPayment(() => {
      // another one may have begun under the question
      if (openId() !== id) {
        return;
      }
      if (isWayBack(action)) {
        dispatch(abortRunningPayment({ isOutcomeTold: true }));
      } else {
        dispatch(runDeleteActivePaymentSaga({ isOutcomeTold: true }));
        dispatch(paymentInitializeState());
        navigation.dispatch(action);
      }
    });
  });
  useEffect(() => navigation.addListener("beforeRemove", leave), [navigation]);
};
