import { anonymousAssistanceAddressWithSubject, getZendeskConfig } from "./desk";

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
