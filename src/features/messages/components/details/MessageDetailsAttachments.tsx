import type { ThirdPartyAttachment } from "@/api/backend/messages";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { ModuleAttachment } from "@/design/modules/ModuleAttachment";
import { VSpacer } from "@/design/Spacers";
import { ATTACHMENT_CATEGORY } from "@/features/korvel/api/notification";
import { useAttachmentDownload } from "@/features/messages/hooks/useAttachmentDownload";
import { thirdPartyMessageAttachments } from "@/features/messages/store/thirdParty";
import { I18n } from "@/i18n/engine";
import { useZelvoSelector } from "@/ui/hooks/store";

interface MessageDetailsAttachmentItemProps {
  attachment: ThirdPartyAttachment;
  messageId: string;
  bottomSpacer?: boolean;
  disabled?: boolean;
  isKorvel?: boolean;
  serviceId?: string;
  onPreNavigate?: (open: () => void) => void;
}

export const MessageDetailsAttachmentItem = ({
  attachment,
  messageId,
  bottomSpacer = false,
  disabled = false,
  isKorvel = false,
  serviceId,
  onPreNavigate
}: MessageDetailsAttachmentItemProps) => {
  const { displayName, isFetching, onModuleAttachmentPress } = useAttachmentDownload(
    messageId,
    attachment,
    isKorvel,
    serviceId,
    onPreNavigate
  );
  return (
    <>
      <ModuleAttachment
        title={displayName}
        format="pdf"
        isFetching={isFetching}
        fetchingAccessibilityLabel={I18n.t("features.messages.attachmentDownloadFeedback")}
        disabled={disabled}
        onPress={onModuleAttachmentPress}
      />
      {bottomSpacer && <VSpacer size={8} />}
    </>
  );
};

interface MessageDetailsAttachmentsProps {
  messageId: string;
  disabled?: boolean;
  /** the message is a legal notification: its payment models stand elsewhere */
  isKorvel?: boolean;
}

export const MessageDetailsAttachments = ({
  messageId,
  disabled = false,
  isKorvel = false
}: MessageDetailsAttachmentsProps) => {
  const all = useZelvoSelector(state => thirdPartyMessageAttachments(state, messageId));
  const attachments = isKorvel
    ? all.filter(({ category }) => category !== ATTACHMENT_CATEGORY.F24)
    : all;
  return (
    attachments.length > 0 && (
      <>
        <ListItemHeader label={I18n.t("features.messages.attachments")} iconName="attachment" />
        {attachments.map((attachment, index) => (
          <MessageDetailsAttachmentItem
            key={attachment.id}
            attachment={attachment}
            messageId={messageId}
            disabled={disabled}
            isKorvel={isKorvel}
            bottomSpacer={index < attachments.length - 1}
          />
        ))}
      </>
    )
  );
};
