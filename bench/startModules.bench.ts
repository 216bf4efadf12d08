import type { Bench } from "./main";
import { openStarts } from "./pages";

export const bench: Bench = {
  title: "modules that run until the login can be used, to those of an empty app",
  atMost: 8,
  unit: "modules",
  rounds: 1,
  open: () => openStarts(start => start.modules)
};
