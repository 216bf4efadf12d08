import type { ThirdPartyAttachment } from "@/api/backend/messages";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { ModuleAttachment } from "@/design/modules/ModuleAttachment";
import { VSpacer } from "@/design/Spacers";
import { useAttachmentDownload } from "@/features/messages/hooks/useAttachmentDownload";
import { thirdPartyMessageAttachments } from "@/features/messages/store/thirdParty";
import { I18n } from "@/i18n/engine";
import { useZelvoSelector } from "@/ui/hooks/store";

interface MessageDetailsAttachmentItemProps {
  attachment: ThirdPartyAttachment;
  messageId: string;
  bottomSpacer?: boolean;
  disabled?: boolean;
  serviceId?: string;
  onPreNavigate?: () => void;
}

export const MessageDetailsAttachmentItem = ({
  attachment,
  messageId,
  bottomSpacer = false,
  disabled = false,
  serviceId,
  onPreNavigate
}: MessageDetailsAttachmentItemProps) => {
  const { displayName, isFetching, onModuleAttachmentPress } = useAttachmentDownload(
    messageId,
    attachment,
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

export const MessageDetailsAttachments = ({
  messageId,
  disabled = false
}: {
  messageId: string;
  disabled?: boolean;
}) => {
  const attachments = useZelvoSelector(state => thirdPartyMessageAttachments(state, messageId));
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
            bottomSpacer={index < attachments.length - 1}
          />
        ))}
      </>
    )
  );
};
