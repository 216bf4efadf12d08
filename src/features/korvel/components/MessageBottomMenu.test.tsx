import type { NotificationPaymentInfo } from "@/features/korvel/api/notification";
import { generateMessageSectionData } from "./MessageBottomMenu";

const payment = (noticeCode: string) =>
  ({ noticeCode, creditorTaxId: "00000000011" }) as NotificationPaymentInfo;
const one = [payment("302000000000000001")];
const two = [...one, payment("302000000000000002")];

it.each([
  ["one notice to pay", { payments: one }, ["Avviso Tallix"]],
  ["two notices to pay", { payments: two }, ["Avviso Tallix 1", "Avviso Tallix 2"]],
  [
    "a cancelled notification with a paid one",
    { payments: two, isCancelled: true, paidNoticeCodes: ["302000000000000002"] },
    ["Avviso Tallix 1"]
  ],
  ["a cancelled notification with none", { payments: two, isCancelled: true }, []]
])("lists the numbers of %s", (_, notices, titles) => {
  const sections = generateMessageSectionData({
    messageId: "01MAG3EQT1000000000000YGJ4",
    iun: "XKRW-NTPD-HLQY-202601-V-1",
    isCancelled: false,
    ...notices
  });
  expect(sections.map(({ title }) => title)).toEqual(["La notifica", "Messaggio", ...titles]);
});
