import type { Bench } from "./main";
import { openStarts } from "./pages";

export const bench: Bench = {
  title: "scripts before the first screen, to those of an empty app",
  unit: "KB",
  rounds: 1,
  open: () => openStarts(start => start.scriptBytes / 1024)
};
