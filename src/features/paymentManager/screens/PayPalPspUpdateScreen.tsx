/** Through whom PayPal is to make the payment under way. */
import { useEffect } from "react";
import { ScrollView } from "react-native";
import { ROUTES } from "@/app/store/routes";
import { getValue, isError } from "@/core/remoteValue";
import { FooterWithButtons } from "@/design/BlockButtons";
import { VSpacer } from "@/design/Spacers";
import { PspComponent } from "@/features/paymentManager/components/PspComponent";
import { PspListHeader } from "@/features/paymentManager/components/paypal/PspListHeader";
import { pspV2ListSelector } from "@/features/paymentManager/store/payment";
import {
  pspForPaymentV2,
  pspSelectedForPaymentV2
} from "@/features/paymentManager/store/paymentsActions";
import { I18n } from "@/i18n/engine";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { LoadingErrorComponent } from "@/ui/classic/LoadingErrorComponent";
import { Body, H1 } from "@/ui/classic/Text";
import { themeVariables } from "@/ui/classic/theme";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";

export const PayPalPspUpdateScreen = () => {
  const dispatch = useZelvoDispatch();
  const { goBack } = useZelvoNavigation();
  const { idPayment, idWallet } = useScreenParams(ROUTES.WALLET_PAYPAL_UPDATE_PAYMENT_PSP);
  const found = useZelvoSelector(pspV2ListSelector);
  const psps = getValue(found);
  const request = pspForPaymentV2.request({ idPayment, idWallet });
  useEffect(() => {
    dispatch(pspForPaymentV2.request({ idPayment, idWallet }));
  }, [dispatch, idPayment, idWallet]);
  const cancel = I18n.t("global.buttons.cancel");
  return (
    <BaseScreenComponent
      goBack
      headerTitle={I18n.t("wallet.onboarding.paypal.updatePsp.headerTitle")}
      contextualHelp={emptyContextualHelp}
    >
      {psps ? (
        <>
          <ScrollView contentContainerStyle={{ padding: themeVariables.contentPadding }}>
            <H1 role="heading">{I18n.t("wallet.onboarding.paypal.updatePsp.title")}</H1>
            <VSpacer size={8} />
            <Body>{I18n.t("wallet.onboarding.paypal.updatePsp.body")}</Body>
            <VSpacer size={24} />
            <PspListHeader
              left={I18n.t("wallet.onboarding.paypal.updatePsp.leftColumnTitle")}
              right={I18n.t("wallet.onboarding.paypal.updatePsp.rightColumnTitle")}
            />
            {psps.map(psp => (
              <PspComponent
                key={psp.idPsp}
                psp={psp}
                onPress={() => {
                  dispatch(pspSelectedForPaymentV2(psp));
                  goBack();
                }}
              />
            ))}
          </ScrollView>
          <FooterWithButtons
            type="SingleButton"
            primary={{
              type: "Outline",
              buttonProps: { label: cancel, accessibilityLabel: cancel, onPress: goBack }
            }}
          />
        </>
      ) : (
        <LoadingErrorComponent
          isLoading={!isError(found)}
          loadingCaption={I18n.t("global.remoteStates.loading")}
          onRetry={() => dispatch(request)}
        />
      )}
    </BaseScreenComponent>
  );
};
