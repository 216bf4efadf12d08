import type { ToolEnum } from "@/api/content/backendStatus";
import { appendLog } from "./assistanceData";

/** Notes a step for the next request for help, when there is a support desk to ask. */
export const handleSendAssistanceLog = (tool: ToolEnum, text: string) => {
  if (tool === "zendesk") {
    appendLog(text);
  }
};
