import { useEffect, useEffectEvent } from "react";
import { startPaymentFlow } from "@/features/payments/startPayment";
import type { UnpaidNotice } from "@/features/payments/store/checkoutActions";
import { useReplaceNavigator, useZelvoNavigation } from "@/navigation/service/hooks";
import { isWayBack } from "@/navigation/service/screens";
import { useZelvoStore } from "@/ui/hooks/store";

/**
 * Every way back from the screen leads to the notice, if there is one. The checkout begins empty: a failure that it still
 * holds would end the next try at once.
 */
export const useWayBackToNotice = (unpaid: UnpaidNotice | undefined) => {
  const store = useZelvoStore();
  const navigation = useZelvoNavigation();
  const replaceNavigator = useReplaceNavigator();
  const openNotice = useEffectEvent(({ rptId, ...options }: UnpaidNotice) =>
    startPaymentFlow(rptId, store, replaceNavigator, options)
  );
  useEffect(
    () =>
      unpaid &&
      navigation.addListener("beforeRemove", event => {
        if (isWayBack(event.data.action)) {
          event.preventDefault();
          openNotice(unpaid);
        }
      }),
    [navigation, unpaid]
  );
};
