import type { Bench } from "./main";
import { openStarts } from "./pages";

export const bench: Bench = {
  title: "start of the app, to its first picture, to that of an empty one",
  atMost: 1.5,
  unit: "ms",
  rounds: 15,
  open: () => openStarts(start => start.drawn)
};
