import type { Bench } from "./main";
import { openStarts } from "./pages";

export const bench: Bench = {
  title: "what the browser loads until the login can be used, to what an empty app needs",
  atMost: 13,
  unit: "KB",
  rounds: 1,
  open: () => openStarts(start => start.bytes / 1024)
};
