import { SearchStartScreen } from "@/features/paymentManager/components/SearchStartScreen";
import { useTosPage } from "@/features/paymentManager/components/useTosPage";
import {
  navigateToOnboardingBPayChooseBank,
  navigateToOnboardingBPaySearchAvailableUserAccount
} from "@/features/paymentManager/navigation";
import { searchUserBPay, walletAddBPayCancel } from "@/features/paymentManager/store/bPayActions";
import { useZelvoDispatch } from "@/ui/hooks/store";

export const BPaySearchStartScreen = () => {
  const dispatch = useZelvoDispatch();
  const openTos = useTosPage();
  return (
    <SearchStartScreen
      methodType="bancomatPay"
      onCancel={() => dispatch(walletAddBPayCancel())}
      onSearch={() => {
        dispatch(searchUserBPay.request(undefined));
        navigateToOnboardingBPaySearchAvailableUserAccount();
      }}
      navigateToSearchBank={navigateToOnboardingBPayChooseBank}
      handleTosModal={() => openTos("/app-content/privacy_bpay.html")}
    />
  );
};
