import { useFocusEffect, useNavigation } from "@react-navigation/native";
import { useCallback, useEffect, useLayoutEffect, useState } from "react";
import { WalletPaymentHeader } from "@/features/payments/components/checkout/WalletPaymentHeader";
import { paymentStepsLeftAction } from "@/features/payments/store/checkoutActions";
import {
  selectWalletPaymentCurrentStep,
  walletPaymentRptIdSelector
} from "@/features/payments/store/checkoutSelectors";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { Pager } from "@/ui/Pager";
import { WalletPaymentConfirmScreen } from "./WalletPaymentConfirmScreen";
import { WalletPaymentPickMethodScreen } from "./WalletPaymentPickMethodScreen";
import { WalletPaymentPickPspScreen } from "./WalletPaymentPickPspScreen";

/** The steps of the payment. All of them live from the start, and only the current one is shown. */
export const WalletPaymentMakeScreen = () => {
  const navigation = useNavigation();
  const currentStep = useZelvoSelector(selectWalletPaymentCurrentStep);
  useLayoutEffect(() => {
    navigation.setOptions({
      header: () => <WalletPaymentHeader currentStep={currentStep} />,
      headerShown: true
    });
  }, [navigation, currentStep]);
  const store = useZelvoStore();
  const [rptId] = useState(() => walletPaymentRptIdSelector(store.getState()));
  useFocusEffect(
    useCallback(() => {
      // another payment was begun over this one
      if (walletPaymentRptIdSelector(store.getState()) !== rptId) {
        navigation.goBack();
      }
    }, [navigation, store, rptId])
  );
  useEffect(() => () => void store.dispatch(paymentStepsLeftAction()), [store]);
  return (
    <Pager page={Math.max(currentStep - 1, 0)}>
      <WalletPaymentPickMethodScreen />
      <WalletPaymentPickPspScreen />
      <WalletPaymentConfirmScreen />
    </Pager>
  );
};
