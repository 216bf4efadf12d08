import { assistanceToolConfigSelector } from "@/features/support/store/assistanceTools";
import { useZelvoStore } from "@/ui/hooks/store";
import { handleSendAssistanceLog } from "./assistanceLog";
import { assistanceToolRemoteConfig } from "./store/help";

/** Writes to the log that goes with a request for help. */
export const useAssistanceLog = () => {
  const { getState } = useZelvoStore();
  return (text: string) =>
    handleSendAssistanceLog(
      assistanceToolRemoteConfig(assistanceToolConfigSelector(getState())),
      text
    );
};
