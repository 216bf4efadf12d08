import { printedCodes } from "@/features/payments/notices";
import {
  addTicketCustomField,
  appendLog,
  resetCustomFields
} from "@/features/support/assistanceData";
import { assistanceToolConfigSelector } from "@/features/support/store/assistanceTools";
import {
  zendeskSelectedCategory,
  zendeskSupportStart
} from "@/features/support/store/assistanceToolsActions";
import { assistanceToolRemoteConfig } from "@/features/support/store/help";
import {
  zendeskCategoryId,
  zendeskPaymentCategory,
  zendeskPaymentFailure,
  zendeskPaymentNav,
  zendeskPaymentOrgFiscalCode,
  zendeskPaymentStartOrigin
} from "@/features/support/ticketFields";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";

interface TroubledPayment {
  /** the 29 digits of its notice */
  rptId?: string;
  /** as far as they are known */
  failure?: string;
  startOrigin?: string;
  log?: string;
}

/** Asks the support desk about the payment of a notice. */
export const usePaymentSupportRequest = () => {
  const dispatch = useZelvoDispatch();
  const tool = assistanceToolRemoteConfig(useZelvoSelector(assistanceToolConfigSelector));
  return ({ rptId, failure, startOrigin, log }: TroubledPayment) => {
    if (tool !== "zendesk") {
      return;
    }
    const { entityCode, noticeNumber } = printedCodes(rptId);
    const fields = [
      [zendeskCategoryId, zendeskPaymentCategory.value],
      [zendeskPaymentOrgFiscalCode, entityCode],
      [zendeskPaymentFailure, failure],
      [zendeskPaymentStartOrigin, startOrigin],
      [zendeskPaymentNav, noticeNumber]
    ] as const;
    resetCustomFields();
    for (const [field, value] of fields) {
      if (value !== undefined) {
        addTicketCustomField(field, value);
      }
    }
    if (log) {
      appendLog(log);
    }
    dispatch(
      zendeskSupportStart({
        startingRoute: "n/a",
        assistanceForPayment: true,
        assistanceForCard: false,
        assistanceForKesto: false
      })
    );
    dispatch(zendeskSelectedCategory(zendeskPaymentCategory));
  };
};
