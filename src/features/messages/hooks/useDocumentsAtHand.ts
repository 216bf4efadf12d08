import { useEffect } from "react";
import { hasAttachmentsSelector } from "@/features/messages/store/thirdParty";
import { preparePdfView } from "@/platform/PdfView";
import { useZelvoSelector } from "@/ui/hooks/store";

/** until a message that has appeared is drawn to its end */
const PAUSE_MS = 500;

/** Who reads a message with documents will open one. What draws them is large, and loads meanwhile. */
export const useDocumentsAtHand = (messageId: string, isRead: boolean) => {
  const isDue = useZelvoSelector(state => hasAttachmentsSelector(state, messageId)) && isRead;
  useEffect(() => {
    const timer = isDue ? setTimeout(preparePdfView, PAUSE_MS) : undefined;
    return () => clearTimeout(timer);
  }, [isDue]);
};
