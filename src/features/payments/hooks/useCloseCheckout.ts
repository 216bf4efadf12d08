import { useState } from "react";
import { ROUTES } from "@/app/store/routes";
import type { UnpaidNotice } from "@/features/payments/store/checkoutActions";
import { walletPaymentOnSuccessActionSelector } from "@/features/payments/store/checkoutSelectors";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoSelector } from "@/ui/hooks/store";

/** What closes a checkout's last page. `unpaid`: the notice to which that leads back */
export const useCloseCheckout = (unpaid: UnpaidNotice | undefined) => {
  const navigation = useZelvoNavigation();
  // another payment may begin over it
  const [onSuccess] = useState(useZelvoSelector(walletPaymentOnSuccessActionSelector));
  return () => {
    if (onSuccess && !unpaid) {
      // going back would open the scanner, from which a typed notice begins
      navigation.navigate(ROUTES.MAIN, { screen: ROUTES.PAYMENTS_HOME });
    } else {
      navigation.goBack();
    }
  };
};
