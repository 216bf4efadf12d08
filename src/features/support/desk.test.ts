import { openedLinks } from "@/platform/links";
import { supportDesk } from "@/platform/supportDesk";
import { addTicketCustomField, assistanceData, resetAssistanceData } from "./assistanceData";
import {
  anonymousAssistanceAddressWithSubject,
  getZendeskConfig,
  openSupportTicket,
  writeMailInsteadOfTicket
} from "./desk";
import { zendeskPaymentCategory, zendeskPaymentFailure, zendeskPaymentNav } from "./ticketFields";

jest.mock("@/app/config", () => ({
  ...jest.requireActual("@/app/config"),
  anonymousAssistanceAddress: "desk@zelvo.test"
}));

it.each([
  ["Metodo di pagamento", undefined, "Metodo di pagamento"],
  ["Bonus & rimborsi #2", "50%", "Bonus %26 rimborsi %232: 50%25"],
  ["Due\nrighe", "", "Due%0Arighe: "]
])("a mail about %j and %j has its whole subject", (subject, detail, expected) => {
  const url = anonymousAssistanceAddressWithSubject(subject, detail);
  expect(url).toBe(`mailto:desk@zelvo.test?subject=${expected}`);
  expect([...new URL(url).searchParams.keys()]).toEqual(["subject"]);
});

it("a mail in place of a ticket says which payment it is about", async () => {
  addTicketCustomField(zendeskPaymentFailure, "PAA_PAGAMENTO_SCADUTO");
  addTicketCustomField(zendeskPaymentNav, "302012345678901234");
  await writeMailInsteadOfTicket(zendeskPaymentCategory);
  resetAssistanceData();
  const { searchParams } = new URL(openedLinks.get().at(-1) ?? "");
  expect(Object.fromEntries(searchParams)).toEqual({
    subject: "Pagamento tallix",
    body: "Codice avviso: 302012345678901234\r\nCodice errore: PAA_PAGAMENTO_SCADUTO"
  });
});

it("an empty support token is one all the same", () => {
  expect(getZendeskConfig("")).toHaveProperty("token", "");
  expect(getZendeskConfig()).not.toHaveProperty("token");
});

it("a ticket that was sent takes its own topic along, not that of a request begun since", () => {
  const openTicket = jest.spyOn(supportDesk, "openTicket").mockReturnValue();
  const ask = (topic: string) => {
    addTicketCustomField("topic", topic);
    openSupportTicket(() => undefined);
    return openTicket.mock.lastCall![1].onSent;
  };
  const firstIsSent = ask("messages");
  const secondIsSent = ask("payments");
  firstIsSent();
  expect(assistanceData().customFields).toEqual({ topic: "payments" });
  secondIsSent();
  expect(assistanceData().customFields).toEqual({});
});
