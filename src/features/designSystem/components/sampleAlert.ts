import { alert } from "@/platform/alert";

/** What a press on a sample does, unless its page has something better. */
export const showSampleAlert = () => alert.show("Alert", "Action triggered");
