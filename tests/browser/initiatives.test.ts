import { mariaRossi } from "@/../backends/data/citizens";
import { preferencesVarekTestSetEnabled } from "@/features/profile/store/persistedPreferencesActions";
import { I18n } from "@/i18n/engine";
import { type OpenPhone, openPhone } from "./phone";

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone({
    signedIn: true,
    changes: [preferencesVarekTestSetEnabled({ isVarekTestEnabled: true })]
  });
  await phone.settled();
  await phone.page.getByRole("tab", { name: "Portafoglio" }).click();
});
afterEach(() => phone.close());

test("an initiative's card leads to what is left of it, and to its rules", async () => {
  await (await phone.sees("Bonus Bicicletta")).click();
  await phone.sees("Autorizza un pagamento");
  await phone.sees("201,00 €");
  await phone.tap("info");
  await phone.sees("Speso finora");
  await phone.sees("99,00 €");
  await phone.tap("Leggi le regole");
  await phone.page.frameLocator("iframe").last().getByText("elenco completo").waitFor();
  // the sheet shows them to the last line
  await phone.page
    .frames()
    .at(-1)
    ?.waitForFunction(() => {
      const last = document.body.lastElementChild?.getBoundingClientRect();
      return last !== undefined && last.bottom <= window.innerHeight;
    });
});

test("an initiative's page can be asked for again, follows a purchase elsewhere, and asks for no more", async () => {
  const { control, varek } = phone.backend;
  const asked = () => control.requests("/varek/wallet/bonus-bicicletta").length;
  control.addFault({ path: "/varek/*bonus-bicicletta*", kind: "offline" });
  await (await phone.sees("Bonus Bicicletta")).click();
  await phone.sees(I18n.t("global.notLoaded"));
  control.clearFaults();
  await phone.tap(I18n.t("global.genericRetry"));
  await phone.sees("Autorizza un pagamento");
  const look = async () => {
    await phone.tap("info");
    await phone.sees("Speso finora");
    await phone.gesture("goBack");
    await phone.sees("Autorizza un pagamento");
  };
  await look();
  const before = asked();
  expect(before).toBeGreaterThan(0);
  await look();
  await look();
  expect(asked()).toBe(before);

  const bicycle = varek.state.participations
    .get(mariaRossi)
    ?.find(({ initiative }) => initiative.id === "bonus-bicicletta");
  Object.assign(bicycle!, { operations: [] });
  await phone.sees("201,00 €");
  await phone.gesture("changeSettings", { clockOffset: 60_000 });
  await look();
  await phone.sees("300,00 €");
});

test("initiatives that couldn't be read are there when the citizen asks again", async () => {
  await phone.sees("Bonus Bicicletta");
  await phone.gesture("restartApp");
  phone.backend.control.addFault({ path: "/varek/wallet/", kind: "status", status: 500 });
  await phone.settled();
  await phone.page.getByRole("tab", { name: "Portafoglio" }).click();
  await phone.sees(/1234/);
  await phone.page.getByTestId("walletCard-skeleton").first().waitFor({ state: "detached" });
  expect(await phone.page.getByText("Bonus Bicicletta").count()).toBe(0);
  phone.backend.control.clearFaults();
  await phone.tap(I18n.t("global.genericRetry"));
  await phone.sees("Bonus Bicicletta");
});

test("a saved card is linked to an initiative, though every answer takes longer than the next is due", async () => {
  const card = await phone.sees(/1234/);
  phone.backend.varek.state.linkingMs = 0;
  phone.backend.control.addFault({ path: "*", kind: "slow", delayMs: 6000 });
  await card.click();
  await phone.sees("Iniziative disponibili");
  await (await phone.finds("switch", "Bonus Terme")).click();
  await phone.page.getByRole("switch", { name: "Bonus Terme", checked: true }).waitFor();
});
