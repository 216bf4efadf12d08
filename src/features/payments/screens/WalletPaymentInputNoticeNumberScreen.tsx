import { useState } from "react";
import { trackPaymentNoticeDataEntry } from "@/features/payments/analytics";
import { trimAndLimitValue } from "@/features/payments/checkout";
import { NoticeCodeEntry } from "@/features/payments/components/checkout/NoticeCodeEntry";
import { PaymentsCheckoutRoutes } from "@/features/payments/store/routes";
import {
  decodePaymentNoticeNumber,
  validatePaymentNoticeNumber
} from "@/features/payments/typedCodes";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";

const DIGITS = 18;

/** The first typed code, for who can't scan the notice: its number. */
export const WalletPaymentInputNoticeNumberScreen = () => {
  const navigation = useZelvoNavigation();
  const [text, setText] = useState("");
  useOnFirstRender(trackPaymentNoticeDataEntry);
  return (
    <NoticeCodeEntry
      code="noticeNumber"
      icon="docPaymentCode"
      value={text}
      onChangeText={typed => setText(trimAndLimitValue(typed, DIGITS))}
      onValidate={validatePaymentNoticeNumber}
      counterLimit={text.length === DIGITS ? DIGITS : undefined}
      onContinue={() => {
        const paymentNoticeNumber = decodePaymentNoticeNumber(text);
        if (paymentNoticeNumber) {
          navigation.navigate(PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_INPUT_FISCAL_CODE, {
            paymentNoticeNumber
          });
        }
      }}
    />
  );
};
