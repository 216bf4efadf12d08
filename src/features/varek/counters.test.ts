import type { InitiativeDTO } from "@/features/varek/api/wallet";
import { getInitiativeCounters } from "./counters";

const initiative: InitiativeDTO = {
  initiativeId: "I",
  status: "REFUNDABLE",
  endDate: new Date("2027-01-31"),
  nInstr: 1
};

it.each<readonly [Partial<InitiativeDTO>, ReadonlyArray<string>, progress: number]>([
  [
    { amountCents: 250_000, accruedCents: 150_000, refundedCents: 100_000 },
    ["2.500,00 €", "1.500,00 €"],
    0.5
  ],
  [
    { initiativeRewardType: "DISCOUNT", amountCents: 100, accruedCents: 300, refundedCents: 0 },
    ["1,00 €"],
    0.25
  ],
  [{ amountCents: 250, accruedCents: 150 }, ["2,50 €", "1,50 €"], 1],
  [{ amountCents: 0, accruedCents: 0, refundedCents: 0 }, ["0,00 €", "0,00 €"], 1],
  [{}, ["0,00 €", "0,00 €"], 1]
])("%j counts as %j", (amounts, values, progress) => {
  const counters = getInitiativeCounters({ ...initiative, ...amounts });
  expect(counters).toMatchObject(values.map(value => ({ value })));
  expect(counters[0]).toMatchObject({ type: "ValueWithProgress", progress });
});
