/** How a notification stands, whom to ask about it, and by which numbers. */
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import type { KorvelMessage, NotificationPaymentInfo } from "@/features/korvel/api/notification";
import {
  ContactsListItem,
  ShowMoreListItem,
  type ShowMoreSection
} from "@/features/messages/components/details/MessageDetailsFooter";
import { formatPaymentNoticeNumber } from "@/features/payments/notices";
import { I18n } from "@/i18n/engine";
import { TimelineListItem } from "./Timeline";

interface Numbers {
  messageId: string;
  iun: string;
  isCancelled: boolean;
  /** of a cancelled notification */
  paidNoticeCodes?: ReadonlyArray<string>;
  payments?: ReadonlyArray<NotificationPaymentInfo>;
}

const noticeCodeItem = (noticeCode: string): ShowMoreSection["items"][number] => ({
  accessibilityLabel: I18n.t("messageDetails.showMoreDataBottomSheet.noticeCodeAccessibility"),
  icon: "docPaymentCode",
  label: I18n.t("messageDetails.showMoreDataBottomSheet.noticeCode"),
  value: formatPaymentNoticeNumber(noticeCode),
  valueToCopy: noticeCode
});

export const generateMessageSectionData = ({
  messageId,
  iun,
  isCancelled,
  paidNoticeCodes = [],
  payments = []
}: Numbers): ReadonlyArray<ShowMoreSection> => {
  const notice = I18n.t("messageDetails.showMoreDataBottomSheet.tallixHeader");
  return [
    {
      title: I18n.t("features.korvel.details.infoSection.iunSectionTitle"),
      items: [
        {
          accessibilityLabel: I18n.t("features.korvel.details.infoSection.iunAccessibility"),
          icon: "docPaymentTitle",
          label: I18n.t("features.korvel.details.infoSection.iun"),
          value: iun
        }
      ]
    },
    {
      title: I18n.t("messageDetails.headerTitle"),
      items: [
        {
          accessibilityLabel: I18n.t(
            "messageDetails.showMoreDataBottomSheet.messageIdAccessibility"
          ),
          icon: "docPaymentTitle",
          label: I18n.t("messageDetails.showMoreDataBottomSheet.messageId"),
          value: messageId
        }
      ]
    },
    ...(isCancelled
      ? paidNoticeCodes.map((noticeCode, index) => ({
          title: `${notice} ${index + 1}`,
          items: [noticeCodeItem(noticeCode)]
        }))
      : payments.map(({ noticeCode, creditorTaxId }, index) => ({
          title: payments.length > 1 ? `${notice} ${index + 1}` : notice,
          items: [
            noticeCodeItem(noticeCode),
            {
              accessibilityLabel: I18n.t(
                "messageDetails.showMoreDataBottomSheet.entityFiscalCodeAccessibility"
              ),
              icon: "entityCode" as const,
              label: I18n.t("messageDetails.showMoreDataBottomSheet.entityFiscalCode"),
              value: creditorTaxId
            }
          ]
        })))
  ];
};

interface MessageBottomMenuProps extends Numbers {
  history: KorvelMessage["notificationStatusHistory"];
  serviceId: string;
}

export const MessageBottomMenu = ({ history, serviceId, ...numbers }: MessageBottomMenuProps) => (
  <ContentWrapper>
    <VSpacer size={16} />
    <TimelineListItem history={history} />
    <ShowMoreListItem sections={generateMessageSectionData(numbers)} />
    <ContactsListItem serviceId={serviceId} />
  </ContentWrapper>
);
