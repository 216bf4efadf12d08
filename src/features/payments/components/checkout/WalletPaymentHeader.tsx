import { useNavigation } from "@react-navigation/native";
import { View } from "react-native";
import * as pot from "@/core/pot";
import { ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";
import { HeaderSecondLevel } from "@/design/headers/HeaderSecondLevel";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { Stepper } from "@/design/Stepper";
import { trackPaymentBack } from "@/features/payments/analytics";
import { WalletPaymentStepScreenNames } from "@/features/payments/checkout";
import { useWalletPaymentGoBackHandler } from "@/features/payments/hooks/useWalletPaymentGoBackHandler";
import { WALLET_PAYMENT_STEP_MAX } from "@/features/payments/store/checkout";
import {
  WalletPaymentStepEnum,
  walletPaymentSetCurrentStep
} from "@/features/payments/store/checkoutActions";
import { walletPaymentPspListSelector } from "@/features/payments/store/checkoutSelectors";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useBackGesture } from "@/ui/hooks/useBackGesture";
import { useHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { headerActions } from "@/ui/hooks/useHeaderSecondLevel";
import { emptyContextualHelp, useStartSupportRequest } from "@/ui/hooks/useStartSupportRequest";

const { PICK_PAYMENT_METHOD, PICK_PSP, CONFIRM_TRANSACTION } = WalletPaymentStepEnum;

/** Tells how far the payment has come, and leads back step by step. */
export const WalletPaymentHeader = ({ currentStep }: { currentStep: number }) => {
  const navigation = useNavigation();
  const dispatch = useZelvoDispatch();
  const theme = useZelvoTheme();
  const offers = pot.getOrElse(useZelvoSelector(walletPaymentPspListSelector), []);
  const leave = useWalletPaymentGoBackHandler();
  const startSupportRequest = useStartSupportRequest({
    faqCategories: ["payment"],
    contextualHelp: emptyContextualHelp
  });

  const goBack = () => {
    const isChoiceSkipped = currentStep === CONFIRM_TRANSACTION && offers.length === 1;
    if (currentStep === PICK_PAYMENT_METHOD) {
      trackPaymentBack(WalletPaymentStepScreenNames[PICK_PAYMENT_METHOD]);
      (leave ?? navigation.goBack)();
    } else if (isChoiceSkipped) {
      trackPaymentBack(WalletPaymentStepScreenNames[CONFIRM_TRANSACTION]);
      dispatch(walletPaymentSetCurrentStep(PICK_PAYMENT_METHOD));
    } else {
      trackPaymentBack(WalletPaymentStepScreenNames[PICK_PSP]);
      dispatch(walletPaymentSetCurrentStep(currentStep - 1));
    }
  };
  useHardwareBackButton(() => {
    goBack();
    return true;
  });
  useBackGesture(leave === undefined);

  return (
    <View style={{ backgroundColor: ZelvoColors[theme["appBackground-primary"]] }}>
      <HeaderSecondLevel
        title=""
        goBack={goBack}
        backAccessibilityLabel={I18n.t("global.buttons.back")}
        {...headerActions(startSupportRequest)}
      />
      <ContentWrapper>
        <Stepper steps={WALLET_PAYMENT_STEP_MAX} currentStep={currentStep} />
      </ContentWrapper>
      <VSpacer size={16} />
    </View>
  );
};
