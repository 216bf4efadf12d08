import { messagesReducer } from "@/features/messages/store/messages";
import { loadPages, pageLoaded } from "./mailbox";
import { type Bench, timeOf } from "./main";

const mergeOf = (page: number) => {
  const before = loadPages(page - 1);
  const loaded = pageLoaded(page);
  return () => timeOf(1, () => messagesReducer(before, loaded));
};

export const bench: Bench = {
  title: "merging the hundredth page of messages to the second",
  atMost: 1.5,
  unit: "ms",
  rounds: 2000,
  open: () => ({ app: mergeOf(100), reference: mergeOf(2) })
};
