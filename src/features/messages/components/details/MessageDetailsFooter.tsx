/** Whom to ask about a message, and by which numbers. */
import { Fragment, type ReactNode } from "react";
import { Divider } from "@/design/Divider";
import type { ZelvoIcon } from "@/design/Icon";
import { ListItemAction } from "@/design/listItems/ListItemAction";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { ListItemInfoCopy } from "@/design/listItems/ListItemInfoCopy";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { Body } from "@/design/Text";
import { ZelvoToast } from "@/design/toasts";
import { formatPaymentNoticeNumber } from "@/features/payments/notices";
import { serviceMetadataByIdSelector } from "@/features/services/store/details";
import { I18n } from "@/i18n/engine";
import { clipboardSetStringWithFeedback, handleItemOnPress } from "@/navigation/links/openLink";
import { contactAddress } from "@/navigation/links/urls";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";

const EXTRA_HEIGHT = 100;

export interface ShowMoreSection {
  readonly title: string;
  readonly items: ReadonlyArray<{
    readonly accessibilityLabel: string;
    readonly icon: ZelvoIcon;
    readonly label: string;
    readonly value: string;
    readonly valueToCopy?: string;
  }>;
}

/** Many tablets have no app for it: then the citizen learns the number or the address. */
const reach = (scheme: "tel" | "mailto", contact: string) =>
  handleItemOnPress(contactAddress(scheme, contact), "LINK", undefined, () => {
    const text = scheme === "tel" ? "call" : "email";
    ZelvoToast.warning(I18n.t(`messageDetails.contactsBottomSheet.notOpened.${text}`, { contact }));
  });

/** A row whose press tells more on a sheet. */
const SheetListItem = ({
  icon,
  label,
  title,
  children
}: {
  icon: ZelvoIcon;
  label: string;
  title: string;
  children: ReactNode;
}) => {
  const { bottomSheet, present } = useZelvoBottomSheetAutoresizableModal(
    { title, component: children },
    EXTRA_HEIGHT
  );
  return (
    <>
      <ListItemAction variant="primary" icon={icon} label={label} onPress={present} />
      {bottomSheet}
    </>
  );
};

/** Place it below everything else: it shows only once the service is loaded. */
export const ContactsListItem = ({ serviceId }: { serviceId: string }) => {
  const { email, phone } =
    useZelvoSelector(state => serviceMetadataByIdSelector(state, serviceId)) ?? {};
  return (
    (email || phone) && (
      <SheetListItem
        icon="message"
        label={I18n.t("messageDetails.footer.contacts")}
        title={I18n.t("messageDetails.contactsBottomSheet.title")}
      >
        <Body>{I18n.t("messageDetails.contactsBottomSheet.body")}</Body>
        <VSpacer size={8} />
        {email && (
          <ListItemAction
            variant="primary"
            icon="email"
            label={I18n.t("messageDetails.contactsBottomSheet.actions.email")}
            onPress={reach("mailto", email)}
          />
        )}
        {phone && (
          <ListItemAction
            variant="primary"
            icon="phone"
            label={I18n.t("messageDetails.contactsBottomSheet.actions.call")}
            onPress={reach("tel", phone)}
          />
        )}
      </SheetListItem>
    )
  );
};

export const ShowMoreListItem = ({ sections }: { sections: ReadonlyArray<ShowMoreSection> }) => (
  <SheetListItem
    icon="terms"
    label={I18n.t("messageDetails.footer.showMoreData")}
    title={I18n.t("messageDetails.showMoreDataBottomSheet.title")}
  >
    {sections.map(({ title, items }) => (
      <Fragment key={title}>
        <ListItemHeader label={title} />
        {items.map(({ value, valueToCopy = value, accessibilityLabel, ...item }, index) => (
          <Fragment key={item.label}>
            {index > 0 && <Divider />}
            <ListItemInfoCopy
              {...item}
              value={value}
              accessibilityLabel={`${accessibilityLabel}; ${value}`}
              onPress={() => clipboardSetStringWithFeedback(valueToCopy)}
            />
          </Fragment>
        ))}
      </Fragment>
    ))}
  </SheetListItem>
);

interface MessageDetailsFooterProps {
  messageId: string;
  serviceId: string;
  noticeNumber?: string;
  payeeFiscalCode?: string;
}

const generateMessageSectionData = ({
  messageId,
  noticeNumber,
  payeeFiscalCode
}: Omit<MessageDetailsFooterProps, "serviceId">): ReadonlyArray<ShowMoreSection> => {
  const notice: Array<ShowMoreSection["items"][number]> = [];
  if (noticeNumber) {
    notice.push({
      accessibilityLabel: I18n.t("messageDetails.showMoreDataBottomSheet.noticeCodeAccessibility"),
      icon: "docPaymentCode",
      label: I18n.t("messageDetails.showMoreDataBottomSheet.noticeCode"),
      value: formatPaymentNoticeNumber(noticeNumber),
      valueToCopy: noticeNumber
    });
  }
  if (payeeFiscalCode) {
    notice.push({
      accessibilityLabel: I18n.t(
        "messageDetails.showMoreDataBottomSheet.entityFiscalCodeAccessibility"
      ),
      icon: "entityCode",
      label: I18n.t("messageDetails.showMoreDataBottomSheet.entityFiscalCode"),
      value: payeeFiscalCode
    });
  }
  return [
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
    ...(notice.length > 0
      ? [{ title: I18n.t("messageDetails.showMoreDataBottomSheet.tallixHeader"), items: notice }]
      : [])
  ];
};

export const MessageDetailsFooter = ({ serviceId, ...message }: MessageDetailsFooterProps) => (
  <ContentWrapper>
    <VSpacer size={16} />
    <ShowMoreListItem sections={generateMessageSectionData(message)} />
    <ContactsListItem serviceId={serviceId} />
  </ContentWrapper>
);
