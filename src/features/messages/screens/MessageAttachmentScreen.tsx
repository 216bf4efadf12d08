import { MessageAttachment } from "@/features/messages/components/details/MessageAttachment";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { useScreenParams } from "@/navigation/service/hooks";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";

export const MessageAttachmentScreen = () => {
  useHeaderSecondLevel({
    title: "",
    supportRequest: true,
    contextualHelp: emptyContextualHelp
  });
  return <MessageAttachment {...useScreenParams(MESSAGES_ROUTES.MESSAGE_DETAIL_ATTACHMENT)} />;
};
