import { KORVEL_ROUTES } from "@/features/korvel/store/routes";
import { MessageAttachment } from "@/features/messages/components/details/MessageAttachment";
import { useScreenParams } from "@/navigation/service/hooks";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";

export const MessageAttachmentScreen = () => {
  useHeaderSecondLevel({ title: "", supportRequest: true, contextualHelp: emptyContextualHelp });
  return <MessageAttachment isKorvel {...useScreenParams(KORVEL_ROUTES.MESSAGE_ATTACHMENT)} />;
};
