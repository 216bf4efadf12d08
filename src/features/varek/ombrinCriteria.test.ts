import type { OmbrinCriteriaDTO } from "./api/onboarding";
import { getOmbrinCriteriaDescription } from "./ombrinCriteria";

it.each<[Partial<OmbrinCriteriaDTO>, string]>([
  [{ operator: "LE", value: "500" }, "Minore o uguale a 5,00 €"],
  [{ operator: "LE", value: "abc" }, "Minore o uguale a -"],
  [
    { operator: "BTW_CLOSED", value: "100", value2: "2500000" },
    "Compreso tra 1,00 € e 25.000,00 €"
  ],
  [{ code: "RESIDENCE", value: "Valsole" }, "Valsole"],
  [{ code: "BIRTHDATE", operator: "BTW_OPEN", value: "1990" }, "Compreso tra 1990 e -"]
])("%j reads %s", (criterion, text) => {
  expect(
    getOmbrinCriteriaDescription({
      code: "ISEE",
      description: "",
      value: "",
      authority: "INPS",
      ...criterion
    })
  ).toBe(text);
});
