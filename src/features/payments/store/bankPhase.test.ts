import { type BankEvent, type BankPhase, nextPhase } from "./bankPhase";

const phases: ReadonlyArray<BankPhase> = [
  "requested",
  "givenUp",
  "open",
  "asked",
  "waiting",
  "unclear",
  "ended"
];
const anyBut = (...others: ReadonlyArray<BankPhase>) =>
  phases.filter(phase => !others.includes(phase));
const url = "https://bank.example/1";
const isPageMissed = true;

it.each<[from: ReadonlyArray<BankPhase>, by: BankEvent, to: BankPhase, known?: object]>([
  [["requested"], "page", "requested"],
  [["requested"], "page", "waiting", { isPageMissed }],
  [["requested"], "elsewhere", "requested"],
  [["requested"], "elsewhere", "waiting", { url }],
  [["requested"], "refusal", "givenUp"],
  [["requested"], "silence", "unclear"],
  [["requested"], "cancel", "givenUp"],
  [anyBut("ended"), "cancel", "givenUp", { url, isPageMissed }],
  [anyBut("givenUp"), "open", "open", { url }],
  [anyBut(), "asked", "asked"],
  [anyBut(), "waiting", "waiting"],
  [anyBut(), "unclear", "unclear"],
  [anyBut(), "ended", "ended"]
])("from %j by %j to %j", (from, by, to, known = {}) => {
  expect(phases.map(phase => nextPhase({ url: "", ...known, phase }, by))).toEqual(
    phases.map(phase => (from.includes(phase) ? to : undefined))
  );
});
