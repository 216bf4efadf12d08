import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { navigateAction } from "@/navigation/service/screens";
import type { NotificationPaymentInfo } from "./api/notification";
import { KORVEL_ROUTES } from "./store/routes";

export const generateNavigationToPaidPaymentScreenAction = (
  noticeCode: string,
  payments: ReadonlyArray<NotificationPaymentInfo> | undefined
) => {
  const payment = payments?.find(candidate => candidate.noticeCode === noticeCode);
  return navigateAction(MESSAGES_ROUTES.MESSAGES_NAVIGATOR, {
    screen: KORVEL_ROUTES.MAIN,
    params: {
      screen: KORVEL_ROUTES.CANCELLED_MESSAGE_PAID_PAYMENT,
      params: { noticeCode, creditorTaxId: payment?.creditorTaxId }
    }
  });
};
