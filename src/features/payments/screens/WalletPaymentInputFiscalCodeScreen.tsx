import { useState } from "react";
import { trackPaymentOrganizationDataEntry } from "@/features/payments/analytics";
import { NoticeCodeEntry } from "@/features/payments/components/checkout/NoticeCodeEntry";
import { payNotice } from "@/features/payments/startPayment";
import { PaymentsCheckoutRoutes } from "@/features/payments/store/routes";
import {
  decodeOrganizationFiscalCode,
  validateOrganizationFiscalCode
} from "@/features/payments/typedCodes";
import { useReplaceNavigator, useScreenParams } from "@/navigation/service/hooks";
import { useZelvoStore } from "@/ui/hooks/store";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";

/** The second typed code: who asks for the money. The notice then replaces both screens: back doesn't lead to them. */
export const WalletPaymentInputFiscalCodeScreen = () => {
  const { paymentNoticeNumber } = useScreenParams(
    PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_INPUT_FISCAL_CODE
  );
  const store = useZelvoStore();
  const replaceNavigator = useReplaceNavigator();
  const [text, setText] = useState("");
  useOnFirstRender(trackPaymentOrganizationDataEntry);

  const onContinue = () => {
    const organizationFiscalCode = decodeOrganizationFiscalCode(text);
    if (!organizationFiscalCode) {
      return;
    }
    payNotice(store, replaceNavigator, {
      rptId: { paymentNoticeNumber, organizationFiscalCode },
      // typed codes name no amount
      initialAmount: "1",
      paymentStartOrigin: "manual_insertion",
      onSuccess: "showTransaction"
    });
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
