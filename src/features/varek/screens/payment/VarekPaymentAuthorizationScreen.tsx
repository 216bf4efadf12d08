import { useEffect } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { FooterWithButtons } from "@/design/BlockButtons";
import { ZelvoStyles, ZelvoVisualCostants } from "@/design/constants";
import { VSpacer } from "@/design/Spacers";
import { AuthorizationScreenContent } from "@/features/varek/components/payment/AuthorizationScreenContent";
import { isLoadingSelector, useFlowActor } from "@/features/varek/flows";
import {
  isAuthorizingSelector,
  isCancellingSelector,
  transactionDataSelector,
  usePaymentSelector,
  usePaymentSend,
  VarekPaymentMachineContext
} from "@/features/varek/payment";
import { VarekPaymentRoutes } from "@/features/varek/store/routes";
import { I18n } from "@/i18n/engine";
import { useScreenParams } from "@/navigation/service/hooks";
import { identificationRequest } from "@/session/store/identificationActions";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { H1 } from "@/ui/classic/Text";
import { useZelvoDispatch } from "@/ui/hooks/store";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";

/** A link that is followed while a purchase is shown brings another one. */
const useStart = () => {
  const actor = useFlowActor(VarekPaymentMachineContext);
  const params = useScreenParams(VarekPaymentRoutes.VAREK_PAYMENT_AUTHORIZATION);
  useEffect(() => {
    if (params?.trxCode) {
      actor.send({ type: "authorize-payment", trxCode: params.trxCode });
    }
  }, [actor, params]);
};

/** The citizen shows that it is them, and that counts for this purchase only. */
const useConfirm = () => {
  const dispatch = useZelvoDispatch();
  const actor = useFlowActor(VarekPaymentMachineContext);
  return () => {
    const { trxCode } = actor.getSnapshot().context;
    dispatch(
      identificationRequest({
        canResetPin: false,
        isValidatingTask: true,
        identificationCancelData: {
          label: I18n.t("global.buttons.cancel"),
          onCancel: () => undefined
        },
        identificationSuccessData: { onSuccess: () => actor.send({ type: "next", trxCode }) }
      })
    );
  };
};

export const VarekPaymentAuthorizationScreen = () => {
  useStart();
  const send = usePaymentSend();
  const confirm = useConfirm();
  const transaction = usePaymentSelector(transactionDataSelector);
  const isLoading = usePaymentSelector(isLoadingSelector);
  const isAuthorizing = usePaymentSelector(isAuthorizingSelector);
  const isCancelling = usePaymentSelector(isCancellingSelector);
  const deny = I18n.t("global.buttons.deny");
  return (
    <BaseScreenComponent headerTitle="Autorizza operazione" contextualHelp={emptyContextualHelp}>
      <ScrollView style={ZelvoStyles.flex} contentContainerStyle={styles.content}>
        <H1 role="heading">{I18n.t("varek.payment.authorization.header")}</H1>
        <VSpacer size={24} />
        <AuthorizationScreenContent transaction={transaction} />
      </ScrollView>
      <FooterWithButtons
        type="TwoButtonsInlineHalf"
        primary={{
          type: "Outline",
          buttonProps: {
            label: isCancelling ? "" : deny,
            accessibilityLabel: deny,
            disabled: isLoading,
            onPress: () => send({ type: "close" })
          }
        }}
        secondary={{
          type: "Solid",
          buttonProps: {
            label: I18n.t("global.buttons.confirm"),
            disabled: isLoading,
            loading: isAuthorizing,
            onPress: confirm
          }
        }}
      />
    </BaseScreenComponent>
  );
};

const styles = StyleSheet.create({
  content: { padding: ZelvoVisualCostants.appMarginDefault }
});
