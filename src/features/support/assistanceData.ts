/** What the next request for help will tell the support desk about the citizen's last steps. */

interface AssistanceData {
  readonly customFields: Readonly<Record<string, string>>;
  readonly tags: ReadonlyArray<string>;
  readonly log: ReadonlyArray<string>;
}

const nothing: AssistanceData = { customFields: {}, tags: [], log: [] };

let data = nothing;

export const assistanceData = () => data;

export const addTicketCustomField = (id: string, value: string) => {
  data = { ...data, customFields: { ...data.customFields, [id]: value } };
};
/** A general request doesn't carry what an earlier one was about. */
export const resetCustomFields = () => {
  data = { ...data, customFields: nothing.customFields };
};
export const addTicketTag = (tag: string) => {
  data = { ...data, tags: [...data.tags, tag] };
};
export const appendLog = (text: string) => {
  data = { ...data, log: [...data.log, text] };
};

/** Nothing of a session goes into the next one's requests. */
export const resetAssistanceData = () => {
  data = nothing;
};
