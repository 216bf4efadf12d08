import { useCallback } from "react";
import { SearchBankScreen } from "@/features/paymentManager/components/SearchBankScreen";
import { navigateToOnboardingBPaySearchAvailableUserAccount } from "@/features/paymentManager/navigation";
import { searchUserBPay } from "@/features/paymentManager/store/bPayActions";
import { useZelvoDispatch } from "@/ui/hooks/store";

export const BPaySearchBankScreen = () => {
  const dispatch = useZelvoDispatch();
  return (
    <SearchBankScreen
      methodType="bancomatPay"
      onItemPress={useCallback(
        (abi: string) => {
          dispatch(searchUserBPay.request(abi));
          navigateToOnboardingBPaySearchAvailableUserAccount();
        },
        [dispatch]
      )}
    />
  );
};
