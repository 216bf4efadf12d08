import { preferencesVarekTestSetEnabled } from "@/features/profile/store/persistedPreferencesActions";
import { openPhone } from "./phone";

test("37 operations, the third page of which fails once, and what their details say", async () => {
  const phone = await openPhone({
    signedIn: true,
    changes: [preferencesVarekTestSetEnabled({ isVarekTestEnabled: true })]
  });
  phone.backend.varek.state.isThirdPageFailing = true;
  await phone.settled();
  await phone.page.getByRole("tab", { name: "Portafoglio" }).click();
  // the card's middle lies under the next one
  await (await phone.sees("Bonus Trasporti")).click();
  await phone.tap("Vedi tutte");
  await phone.heading("Lista operazioni");
  await phone.scrollUntil("operations", phone.sees("Errore nel caricamento, riprova."));

  const goToTop = () =>
    phone.page.getByTestId("operations").evaluate(list => {
      list.scrollTop = 0;
    });
  await goToTop();
  const { mouse } = phone.page;
  await mouse.move(195, 300);
  await mouse.down();
  await mouse.move(195, 600, { steps: 8 });
  await mouse.up();
  await phone.scrollUntil("operations", phone.sees("Recesso dall’iniziativa"));
  const pages = phone.backend.control.requests("/varek/timeline/bonus-trasporti");
  expect(pages.map(({ query, status }) => `${query} ${status}`)).toEqual([
    "?page=0&size=5 200",
    "?page=0&size=10 200",
    "?page=1&size=10 200",
    "?page=2&size=10 500",
    "?page=0&size=10 200",
    "?page=1&size=10 200",
    "?page=2&size=10 200",
    "?page=3&size=10 200"
  ]);

  await goToTop();
  await phone.tap(/Rimborso sul tuo conto.*Fallito/i);
  await phone.heading("Dettaglio del rimborso");
  await phone.sees("Modifica IBAN");
  const day = (await phone.sees("Data rimborso")).locator("..");
  expect(await day.innerText()).toMatch(/\d\d [a-z]{3} \d{4}/);
  await phone.tap("Chiudi");
  await phone.tap(/Velostazione Valsole/);
  const amount = (await phone.sees("Importo transazione Varek")).locator("..");
  expect(await amount.innerText()).toContain("9,00 €");
  await phone.close();
});
