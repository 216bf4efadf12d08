import { useRoute } from "@react-navigation/native";
import { MessageAttachment } from "@/features/messages/components/details/MessageAttachment";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";

interface MessageAttachmentParams {
  readonly messageId: string;
  readonly attachmentId: string;
  readonly serviceId?: string;
}

export const MessageAttachmentScreen = () => {
  useHeaderSecondLevel({
    title: "",
    supportRequest: true,
    contextualHelp: emptyContextualHelp
  });
  return <MessageAttachment {...(useRoute().params as MessageAttachmentParams)} />;
};
