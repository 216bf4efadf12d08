/** The panel beside the phone, and what it asks of the backends. */
import { type OpenPhone, openPhone } from "./phone";

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone();
});
afterEach(() => phone.close());

it("says whose profile decides the app's language, changes it, and sends its citizen a message", async () => {
  const { page, backend } = phone;
  await phone.logIn("Emma Clark");
  await phone.heading("Your data on Zelvo");

  await page.setViewportSize({ width: 900, height: 900 });
  await page.goto(backend.url);
  await phone.sees(/language of the profile, here that of Emma Clark/);
  await page.getByLabel("Language of the profile").selectOption("Italiano");
  const screen = page.frameLocator('iframe[title="Phone"]');
  await screen.getByRole("heading", { name: "I tuoi dati su Zelvo" }).waitFor();
  await phone.tap("Send a message");
  await screen.getByText("Il tuo appuntamento è confermato").waitFor();
});
