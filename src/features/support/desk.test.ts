import { supportDesk } from "@/platform/supportDesk";
import { addTicketCustomField, assistanceData } from "./assistanceData";
import { anonymousAssistanceAddressWithSubject, getZendeskConfig, openSupportTicket } from "./desk";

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
