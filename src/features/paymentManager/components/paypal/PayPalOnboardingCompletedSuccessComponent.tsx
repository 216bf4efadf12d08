import { useState } from "react";
import { ScrollView } from "react-native";
import { FooterWithButtons } from "@/design/BlockButtons";
import { Pictogram } from "@/design/Pictogram";
import { paypalOnboardingCompletedSelector } from "@/features/paymentManager/store/paypal";
import { walletAddPaypalCompleted } from "@/features/paymentManager/store/paypalActions";
import { I18n } from "@/i18n/engine";
import { InfoScreenComponent } from "@/ui/classic/InfoScreenComponent";
import { useZelvoStore } from "@/ui/hooks/store";

export const PayPalOnboardingCompletedSuccessComponent = () => {
  const { dispatch, getState } = useZelvoStore();
  // the end of the flow forgets it while this still slides away
  const [onCompleted] = useState(() => paypalOnboardingCompletedSelector(getState()));
  const texts =
    onCompleted === "payment_method_details"
      ? "wallet.onboarding.paypal.onBoardingCompleted"
      : "wallet.onboarding.paypal.onBoardingCompletedWhilePayment";
  const label = I18n.t(`${texts}.primaryButton`);
  return (
    <>
      <ScrollView contentContainerStyle={{ flexGrow: 1 }}>
        <InfoScreenComponent
          image={<Pictogram name="completed" size={120} />}
          title={I18n.t(`${texts}.title`)}
          body={I18n.t(`${texts}.body`)}
        />
      </ScrollView>
      <FooterWithButtons
        type="SingleButton"
        primary={{
          type: "Solid",
          buttonProps: {
            label,
            accessibilityLabel: label,
            onPress: () => dispatch(walletAddPaypalCompleted())
          }
        }}
      />
    </>
  );
};
