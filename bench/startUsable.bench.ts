import type { Bench } from "./main";
import { openStarts } from "./pages";

export const bench: Bench = {
  title: "start of a new phone's app, to the login that can be used, to that of an empty one",
  atMost: 8,
  unit: "ms",
  rounds: 9,
  open: () => openStarts(start => start.usable)
};
