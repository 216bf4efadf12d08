/** What the next request for help will tell the support desk about the citizen's last steps. */
import type { TicketDetails } from "@/platform/types";

const nothing: TicketDetails = { customFields: {}, tags: [], log: [] };

let data = nothing;

export const assistanceData = () => data;

export const addTicketCustomField = (id: string, value: string) => {
  data = { ...data, customFields: { ...data.customFields, [id]: value } };
};
export const removeTicketCustomField = (id: string) => {
  const { [id]: _, ...customFields } = data.customFields;
  data = { ...data, customFields };
};
/** A general request doesn't carry what an earlier one was about. */
export const resetCustomFields = () => {
  data = { ...data, customFields: nothing.customFields };
};
export const addTicketTag = (tag: string) => {
  data = { ...data, tags: [...new Set([...data.tags, tag])] };
};
export const appendLog = (text: string) => {
  data = { ...data, log: [...data.log, text] };
};

/** Nothing of a session goes into the next one's requests. */
export const resetAssistanceData = () => {
  data = nothing;
};
/** What a ticket has told doesn't go into the next one, which may have begun before the desk answered. */
export const forgetSentData = (sent: TicketDetails) => {
  if (data === sent) {
    resetAssistanceData();
  }
};
