import { answerOf, loadPages, takeIn } from "./mailbox";
import { type Bench, timeOf } from "./main";

/** Whatever else the machine does only adds to the time: the shortest is the work's own. */
const shortest = (work: () => unknown) =>
  Math.min(...Array.from({ length: 10 }, () => timeOf(10, work)));

const takingIn = (page: number) => {
  const before = loadPages(page - 1);
  const answer = answerOf(page);
  return () => shortest(() => takeIn(before, answer));
};

export const bench: Bench = {
  title: "taking in the hundredth page of messages to the second",
  atMost: 1.5,
  unit: "ms",
  rounds: 25,
  open: () => ({ app: takingIn(100), reference: takingIn(2) })
};
