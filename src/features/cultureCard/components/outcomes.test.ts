import type { CdcRequestOutcome } from "@/features/cultureCard/store/cdcActions";
import { partialSuccessBody } from "./outcomes";

const told = (year: string, outcome: CdcRequestOutcome["outcome"]): CdcRequestOutcome => ({
  year: year as CdcRequestOutcome["year"],
  outcome
});

it("each year is told with what became of it, and nothing that befell none", () => {
  const outcomes = [told("2021", "CIT_REGISTRATO"), told("2022", "OK"), told("2023", "OK")];
  expect(partialSuccessBody(outcomes).trim().split(". ")).toEqual([
    expect.stringContaining("il 2022, 2023 è andata a buon fine"),
    expect.stringMatching(/al 2021, perché hai già inviato/)
  ]);
});
