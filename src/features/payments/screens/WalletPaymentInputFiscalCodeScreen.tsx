import { useState } from "react";
import { ROUTES } from "@/app/store/routes";
import { paymentInitializeState } from "@/features/paymentManager/store/paymentsActions";
import { trackPaymentOrganizationDataEntry } from "@/features/payments/analytics";
import { NoticeCodeEntry } from "@/features/payments/components/checkout/NoticeCodeEntry";
import { startPaymentFlowWithRptIdWorkaround } from "@/features/payments/startPayment";
import { isNewPaymentSectionEnabledSelector } from "@/features/payments/store/payments";
import { PaymentsCheckoutRoutes } from "@/features/payments/store/routes";
import {
  decodeOrganizationFiscalCode,
  validateOrganizationFiscalCode
} from "@/features/payments/typedCodes";
import { useReplaceNavigator, useScreenParams } from "@/navigation/service/hooks";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";

const startOrigin = "manual_insertion";

/** Then who asks for the money. The notice takes the place of both screens: back doesn't lead to them. */
export const WalletPaymentInputFiscalCodeScreen = () => {
  const { paymentNoticeNumber } = useScreenParams(
    PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_INPUT_FISCAL_CODE
  );
  const store = useZelvoStore();
  const replaceNavigator = useReplaceNavigator();
  const isNewSection = useZelvoSelector(isNewPaymentSectionEnabledSelector);
  const [text, setText] = useState("");
  useOnFirstRender(trackPaymentOrganizationDataEntry);

  const onContinue = () => {
    const organizationFiscalCode = decodeOrganizationFiscalCode(text);
    if (!organizationFiscalCode) {
      return;
    }
    const rptId = { paymentNoticeNumber, organizationFiscalCode };
    if (isNewSection) {
      startPaymentFlowWithRptIdWorkaround(rptId, store, replaceNavigator, {
        onSuccess: "showTransaction",
        startOrigin
      });
    } else {
      store.dispatch(paymentInitializeState());
      replaceNavigator(ROUTES.WALLET_NAVIGATOR, {
        screen: ROUTES.PAYMENT_TRANSACTION_SUMMARY,
        params: { initialAmount: "1", rptId, paymentStartOrigin: startOrigin }
      });
    }
  };
  return (
    <NoticeCodeEntry
      code="fiscalCode"
      icon="fiscalCodeIndividual"
      value={text}
      onChangeText={typed => setText(typed.replace(/\D/g, ""))}
      onValidate={validateOrganizationFiscalCode}
      counterLimit={11}
      onContinue={onContinue}
    />
  );
};
