import type { GlobalState } from "@/app/root/state";
import { searchMessagesUncachedSelector } from "@/features/messages/store/searchMessages";
import { loadPages } from "./mailbox";
import { type Bench, timeOf } from "./main";

const FRAME_MS = 1000 / 60;
const SEARCHED = ["comune di", "certificato numero 7", "anagrafe", "non c'è"];

export const bench: Bench = {
  title: "searching ten thousand messages to a frame",
  atMost: 2,
  unit: "ms",
  rounds: 20,
  open: () => {
    let round = 0;
    return {
      app: () => {
        // new messages each time, as the first search after a start finds them
        const messages = loadPages(100);
        const state = { entities: { messages } } as GlobalState;
        const text = SEARCHED[round++ % SEARCHED.length] ?? "";
        return timeOf(1, () => searchMessagesUncachedSelector(state, text, 3));
      },
      reference: () => FRAME_MS
    };
  }
};
