import type { UIMessage } from "@/features/messages/store/message";
import { accessibilityLabelForMessageItem, badgeOf, convertDateToWordDistance } from "./rowTexts";

const today = new Date(2026, 4, 20);

it.each([
  [new Date(2026, 4, 20, 9, 5), "9:05"],
  [new Date(2026, 4, 19, 23, 59), "ieri"],
  [new Date(2026, 4, 18), "18 mag"],
  [new Date(2023, 2, 5), "05/03/23"],
  [new Date(Number.NaN), "Data non valida."]
])("says %s as %s", (date, words) => {
  expect(convertDateToWordDistance(date, today, "ieri")).toBe(words);
});

it.each([
  [true, false, "Valore legale, Allegati"],
  [false, true, "Pagato"],
  [false, false, ""]
])("reads the signs below a message aloud: legal %s, paid %s", (isLegal, isPaid, signs) => {
  const message = { title: "TARI", createdAt: new Date(2026, 4, 20, 9, 5) } as UIMessage;
  expect(accessibilityLabelForMessageItem(message, today, false, badgeOf(isLegal, isPaid))).toMatch(
    new RegExp(`9:05\\. ${signs}$`)
  );
});
