/** The panel beside the phone, and what it asks of the backends. */
import { mariaRossi } from "@/../backends/data/citizens";
import { violations } from "./axe";
import { type OpenPhone, openPhone } from "./phone";

let phone: OpenPhone;
afterEach(() => phone.close());

/** Turns to the page around the phone. */
const openDesk = async () => {
  const { page, backend } = phone;
  await page.setViewportSize({ width: 1280, height: 720 });
  await page.goto(backend.url);
  return page.frameLocator('iframe[title="Phone"]');
};

/** The backends' groups are folded. */
const unfold = (title: string) =>
  phone.page.locator("summary", { hasText: new RegExp(`^${title}$`) }).click();

it("says whose profile decides the app's language, changes it, and sends its citizen a message", async () => {
  phone = await openPhone();
  await phone.logIn("Emma Clark");
  await phone.heading("Your data on Zelvo");

  const screen = await openDesk();
  await unfold("Profile");
  await phone.sees(/language of the profile, here that of Emma Clark/);
  await phone.page.getByLabel("Language of the profile").selectOption("Italiano");
  await screen.getByRole("heading", { name: "I tuoi dati su Zelvo" }).waitFor();
  await phone.tap("Send a message");
  await screen.getByText("Il tuo appuntamento è confermato").waitFor();
});

it("has a message, a payment and the reset in sight, which begins everything anew", async () => {
  phone = await openPhone({ signedIn: true });
  const { page, backend } = phone;
  const { messages } = backend.state.citizens.get(mariaRossi)!;
  const atFirst = messages.length;
  const screen = await openDesk();
  await screen.getByRole("heading", { name: /Maria/ }).waitFor();
  const wanted = ["Send a message", "Deliver a notice to pay", "Factory reset"];
  const ends = wanted.map(async name => {
    const place = await page.getByRole("button", { name }).boundingBox();
    return place && place.y + place.height;
  });
  expect(Math.max(...(await Promise.all(ends)).map(end => end ?? Infinity))).toBeLessThan(720);
  expect(await violations(page)).toEqual([]);

  await phone.tap("Deliver a notice to pay");
  await screen.getByRole("button", { name: /TARI/ }).waitFor();
  expect(messages).toHaveLength(atFirst + 1);
  await unfold("Faults");
  await phone.tap("Offline");
  await phone.tap("Factory reset");
  await phone.tap("Erase everything");
  await screen.getByRole("button", { name: "Entra con SPID" }).waitFor();
  expect(backend.state.citizens.get(mariaRossi)!.messages).toHaveLength(atFirst);
  expect(backend.state.faults).toEqual([]);
});

it("delivers a notice whose message leads on to its payment", async () => {
  phone = await openPhone({ signedIn: true });
  await openDesk();
  await phone.tap("Deliver a notice to pay");
  await phone.sees("Sent to Maria Rossi. Pull the inbox down to see it.");
  await phone.page.goto(`${phone.backend.url}/?phone`);
  await phone.settled();
  await phone.tap(/seconda rata/);
  await phone.tap("Paga");
  await phone.finds("button", "Vai al pagamento");
});
