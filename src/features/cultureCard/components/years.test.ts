import type { Anno, StatoBeneficiario } from "@/features/cultureCard/api/records";
import { isRequestPending } from "./years";

it.each<readonly [ReadonlyArray<StatoBeneficiario>, boolean]>([
  [["ATTIVO", "VALUTAZIONE", "INATTIVABILE"], true],
  [["ATTIVO", "INATTIVABILE"], false],
  // there is more to ask for
  [["VALUTAZIONE", "ATTIVABILE"], false]
])("of years that are %j, a request is pending: %s", (statuses, isPending) => {
  const years = statuses.map((status, index) => ({ year: `202${index}` as Anno, status }));
  expect(isRequestPending(years)).toBe(isPending);
});
