import { useNavigation } from "@react-navigation/native";
import { useEffect, useLayoutEffect } from "react";
import { WalletPaymentHeader } from "@/features/payments/components/checkout/WalletPaymentHeader";
import { useStepOfCheckout } from "@/features/payments/hooks/useOwnCheckout";
import { paymentStepsLeftAction } from "@/features/payments/store/checkoutActions";
import { selectWalletPaymentCurrentStep } from "@/features/payments/store/checkoutSelectors";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { Pager } from "@/ui/Pager";
import { WalletPaymentConfirmScreen } from "./WalletPaymentConfirmScreen";
import { WalletPaymentPickMethodScreen } from "./WalletPaymentPickMethodScreen";
import { WalletPaymentPickPspScreen } from "./WalletPaymentPickPspScreen";

/** The steps of the payment. All of them are mounted from the start, and only the current one is shown. */
export const WalletPaymentMakeScreen = () => {
  const navigation = useNavigation();
  const currentStep = useZelvoSelector(selectWalletPaymentCurrentStep);
  useLayoutEffect(() => {
    navigation.setOptions({
      header: () => <WalletPaymentHeader currentStep={currentStep} />,
      headerShown: true
    });
  }, [navigation, currentStep]);
  const dispatch = useZelvoDispatch();
  useEffect(() => () => void dispatch(paymentStepsLeftAction()), [dispatch]);
  const isOwn = useStepOfCheckout();
  return (
    isOwn && (
      <Pager page={Math.max(currentStep - 1, 0)}>
        <WalletPaymentPickMethodScreen />
        <WalletPaymentPickPspScreen />
        <WalletPaymentConfirmScreen />
      </Pager>
    )
  );
};
