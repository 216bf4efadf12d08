/** The checkout's state is that of the payment begun last, which may lie over the one that a screen belongs to. */
import { StackActions, useFocusEffect, useNavigation, useRoute } from "@react-navigation/native";
import { useCallback, useEffect, useState } from "react";
import {
  initPaymentStateAction,
  paymentsGetPaymentDetailsAction
} from "@/features/payments/store/checkoutActions";
import { checkoutBeginningSelector } from "@/features/payments/store/checkoutSelectors";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";

/**
 * Closes a step as soon as another payment begins over it: who comes back finds the notice. Gives whether the step may
 * still act.
 */
export const useStepOfCheckout = (isStep = true): boolean => {
  const navigation = useNavigation();
  const { key: source } = useRoute();
  const beginning = useZelvoSelector(checkoutBeginningSelector);
  const [own] = useState(beginning);
  const isOwn = beginning === own;
  useEffect(() => {
    if (isStep && !isOwn) {
      // removes this screen only, whatever is in front
      navigation.dispatch(({ key: target }) => ({ ...StackActions.pop(), source, target }));
    }
  }, [navigation, source, isStep, isOwn]);
  return isOwn;
};

/**
 * For a screen that goes on after another payment: once it is in front again, the checkout begins anew with the options
 * that it had, which are returned. `rptId`: the notice to read again, unless the screen does so itself
 */
export const useOwnCheckout = (isNeeded = true, rptId?: string) => {
  const { dispatch, getState } = useZelvoStore();
  const [own] = useState(useZelvoSelector(checkoutBeginningSelector));
  useFocusEffect(
    useCallback(() => {
      if (isNeeded && checkoutBeginningSelector(getState()) !== own) {
        dispatch(initPaymentStateAction(own));
        if (rptId !== undefined) {
          dispatch(paymentsGetPaymentDetailsAction.request(rptId));
        }
      }
    }, [dispatch, getState, isNeeded, own, rptId])
  );
  return own;
};
