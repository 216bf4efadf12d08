/** The kinds of payment method that can be added to the former wallet. */
import { useState } from "react";
import { ScrollView } from "react-native";
import { ROUTES } from "@/app/store/routes";
import * as pot from "@/core/pot";
import { FooterWithButtons } from "@/design/BlockButtons";
import { Icon } from "@/design/Icon";
import { LogoPayment } from "@/design/PaymentLogo";
import { VSpacer } from "@/design/Spacers";
import { PaymentMethodsList } from "@/features/paymentManager/components/PaymentMethodsList";
import { walletAddBPayStart } from "@/features/paymentManager/store/bPayActions";
import { walletAddPaypalStart } from "@/features/paymentManager/store/paypalActions";
import {
  bancomatPayConfigSelector,
  isPaypalEnabledSelector
} from "@/features/paymentManager/store/wallet";
import { getWalletsById, paypalSelector } from "@/features/paymentManager/store/wallets";
import { fetchWalletsRequest } from "@/features/paymentManager/store/walletsActions";
import { I18n } from "@/i18n/engine";
import { navigateToWalletAddCreditCard } from "@/navigation/service/actions";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { alert } from "@/platform/alert";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { PaymentBannerComponent } from "@/ui/classic/infoBlocks";
import { H1 } from "@/ui/classic/Text";
import { themeVariables } from "@/ui/classic/theme";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";

const LOGO_SIZE = 20;

export const AddPaymentMethodScreen = () => {
  const dispatch = useZelvoDispatch();
  const { goBack, isFocused } = useZelvoNavigation();
  const params = useScreenParams(ROUTES.WALLET_ADD_PAYMENT_METHOD);
  const { inPayment } = params;
  const isToPay = inPayment !== undefined || params.isForNotice === true;
  const hasPaypal = useZelvoSelector(isPaypalEnabledSelector);
  const wallets = useZelvoSelector(getWalletsById);
  const paypalAccount = useZelvoSelector(paypalSelector);
  const bancomatPay = useZelvoSelector(bancomatPayConfigSelector);
  const hasBancomatPay = bancomatPay.onboarding && (!isToPay || bancomatPay.payment);
  const startPaypal = () => {
    // a link may have led elsewhere behind the question
    if (isFocused()) {
      dispatch(walletAddPaypalStart(isToPay ? "back" : "payment_method_details"));
    }
  };
  const askToStartPaypal = () =>
    // where nobody can tell, there may be one
    pot.isNone(wallets) || pot.isSome(paypalAccount)
      ? alert.show(
          I18n.t("wallet.onboarding.paypal.paypalAlreadyAdded.alert.title"),
          I18n.t("wallet.onboarding.paypal.paypalAlreadyAdded.alert.message"),
          [
            { text: I18n.t("global.buttons.continue"), style: "default", onPress: startPaypal },
            { text: I18n.t("global.buttons.cancel"), style: "cancel" }
          ]
        )
      : startPaypal();
  const [isPaypalChosen, setPaypalChosen] = useState(false);
  const isReading = isPaypalChosen && pot.isNone(wallets) && pot.isLoading(wallets);
  useWhenInFront(isPaypalChosen && !isReading, () => {
    setPaypalChosen(false);
    askToStartPaypal();
  });
  const choosePaypal = () => {
    if (pot.isNone(wallets)) {
      dispatch(fetchWalletsRequest());
    }
    setPaypalChosen(true);
  };
  const back = I18n.t(inPayment ? "global.buttons.back" : "global.buttons.cancel");
  return (
    <LoadingSpinnerOverlay isLoading={isReading} onCancel={() => setPaypalChosen(false)}>
      <BaseScreenComponent
        goBack
        headerTitle={I18n.t(inPayment ? "wallet.payWith.header" : "wallet.addPaymentMethodTitle")}
        contextualHelpMarkdown={{
          title: "wallet.newPaymentMethod.contextualHelpTitle",
          body: "wallet.newPaymentMethod.contextualHelpContent"
        }}
        faqCategories={["wallet", "wallet_methods"]}
      >
        {inPayment && (
          <PaymentBannerComponent
            paymentReason={inPayment.verifica.causaleVersamento}
            currentAmount={inPayment.verifica.importoSingoloVersamento}
          />
        )}
        <ScrollView contentContainerStyle={{ padding: themeVariables.contentPadding }}>
          {inPayment && (
            <>
              <H1 role="heading">{I18n.t("wallet.payWith.title")}</H1>
              <VSpacer size={16} />
            </>
          )}
          <PaymentMethodsList
            paymentMethods={[
              {
                name: I18n.t("wallet.methods.card.name"),
                description: I18n.t("wallet.methods.card.description"),
                icon: <Icon name="creditCard" size={LOGO_SIZE} color="blue" />,
                section: "credit_card",
                onPress: () => navigateToWalletAddCreditCard(params)
              },
              ...(hasPaypal
                ? [
                    {
                      name: I18n.t("wallet.methods.paypal.name"),
                      description: I18n.t("wallet.methods.paypal.description"),
                      icon: <LogoPayment name="payPal" size={LOGO_SIZE} />,
                      section: "paypal",
                      onPress: choosePaypal
                    } as const
                  ]
                : []),
              ...(hasBancomatPay
                ? [
                    {
                      name: I18n.t("wallet.methods.bancomatPay.name"),
                      description: I18n.t("wallet.methods.bancomatPay.description"),
                      icon: <LogoPayment name="bancomatPay" size={LOGO_SIZE} />,
                      section: "digital_payments",
                      onPress: () => dispatch(walletAddBPayStart())
                    } as const
                  ]
                : [])
            ]}
          />
        </ScrollView>
        <FooterWithButtons
          type="SingleButton"
          primary={{ type: "Outline", buttonProps: { label: back, onPress: goBack } }}
        />
      </BaseScreenComponent>
    </LoadingSpinnerOverlay>
  );
};
