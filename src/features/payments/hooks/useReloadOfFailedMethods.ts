import { useFocusEffect } from "@react-navigation/native";
import { useCallback } from "react";
import * as pot from "@/core/pot";
import { paymentsWalletUserMethodsSelector } from "@/features/payments/store/methods";
import { getPaymentsWalletUserMethods } from "@/features/payments/store/methodsActions";
import { useZelvoStore } from "@/ui/hooks/store";

/** Asks for the saved methods again when the citizen comes back to where they are missing. */
export const useReloadOfFailedMethods = () => {
  const { dispatch, getState } = useZelvoStore();
  useFocusEffect(
    useCallback(() => {
      if (pot.isError(paymentsWalletUserMethodsSelector(getState()))) {
        dispatch(getPaymentsWalletUserMethods.request());
      }
    }, [dispatch, getState])
  );
};
