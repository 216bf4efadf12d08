import { useEffect, useEffectEvent } from "react";
import { askToCancelPayment } from "@/features/paymentManager/alerts";
import { deletablePaymentIdSelector } from "@/features/paymentManager/store/payment";
import {
  abortRunningPayment,
  paymentInitializeState,
  runDeleteActivePaymentSaga
} from "@/features/paymentManager/store/paymentsActions";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { isWayBack } from "@/navigation/service/screens";
import { useZelvoStore } from "@/ui/hooks/store";

/**
 * For the screen on which all others of a payment lie: with it the payment goes. The citizen is asked first, once
 * the payment manager knows the payment.
 */
export const useLeavingPayment = () => {
  const navigation = useZelvoNavigation();
  const { dispatch, getState } = useZelvoStore();
  const openId = () => deletablePaymentIdSelector(getState());
  const leave = useEffectEvent((askFirst: (() => void) | undefined) => {
    const id = openId();
    if (id !== undefined && askFirst) {
      askFirst();
      askToCancelPayment(() => {
        // another one may have begun under the question
        if (openId() === id) {
          dispatch(abortRunningPayment({ isOutcomeTold: true }));
        }
      });
      return;
    }
    if (id !== undefined) {
      dispatch(runDeleteActivePaymentSaga());
    }
    dispatch(paymentInitializeState());
  });
  useEffect(
    () =>
      navigation.addListener("beforeRemove", event =>
        leave(isWayBack(event.data.action) ? () => event.preventDefault() : undefined)
      ),
    [navigation]
  );
};
