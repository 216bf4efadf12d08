import * as E from "fp-ts/Either";
import { RptId } from "@/core/codecs/paymentNotice";
import {
  startPaymentFlow,
  startPaymentFlowWithRptIdWorkaround
} from "@/features/payments/startPayment";
import type { PaymentStartOptions } from "@/features/payments/store/checkoutActions";
import { isNewPaymentSectionEnabledSelector } from "@/features/payments/store/payments";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";

interface NoticeData {
  /** 18 digits */
  readonly paymentNoticeNumber: string;
  /** 11 digits */
  readonly organizationFiscalCode: string;
}

/** How a screen starts a payment. What names no notice starts nothing. */
export const useTallixPayment = () => {
  const store = useZelvoStore();
  const { navigate } = useZelvoNavigation();
  const startPaymentFlowWithRptId = (rptId: RptId | undefined, options?: PaymentStartOptions) =>
    startPaymentFlowWithRptIdWorkaround(rptId, store, navigate, options);
  return {
    /** `rptId`: 29 digits */
    startPaymentFlow: (rptId: string, options?: PaymentStartOptions) =>
      startPaymentFlow(rptId, store, navigate, options),
    startPaymentFlowWithRptId,
    startPaymentFlowWithData: (data: NoticeData, options?: PaymentStartOptions) => {
      const rptId = RptId.decode(data);
      if (E.isRight(rptId)) {
        startPaymentFlowWithRptId(rptId.right, options);
      }
    },
    /** else the former payment system serves */
    isNewWalletSectionEnabled: useZelvoSelector(isNewPaymentSectionEnabledSelector)
  };
};
