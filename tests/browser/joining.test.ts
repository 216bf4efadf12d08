import { preferencesVarekTestSetEnabled } from "@/features/profile/store/persistedPreferencesActions";
import { setFastLoginOptIn } from "@/session/store/fastLoginActions";
import { openPhone } from "./phone";

test("joining sends what was ticked and chosen, however often each button is pressed", async () => {
  const phone = await openPhone({
    signedIn: true,
    changes: [
      preferencesVarekTestSetEnabled({ isVarekTestEnabled: true }),
      setFastLoginOptIn({ enabled: true })
    ]
  });
  const { page, backend } = phone;
  /** presses twice, faster than the app can draw */
  const goOn = async () => {
    const button = page.getByRole("button", { name: "Continua" }).last();
    // waits until it can be pressed
    await button.click({ trial: true });
    await button.evaluate((element: HTMLElement) => {
      element.click();
      element.click();
    });
  };
  // nothing is decided for as long as the test lasts
  backend.state.handlingMs = 3_600_000;
  await phone.settled();
  await page.clock.install();
  await phone.gesture(
    "followLink",
    "zelvoit://services/service-detail?serviceId=iniziative-valsole"
  );
  await phone.tap("Chiedi il Bonus Famiglia");
  await page.getByTestId("ScrollDownButton").filter({ visible: true }).click();
  await goOn();
  await phone.sees("Minore o uguale a 25.000,00 €");
  await goOn();
  await (await phone.finds("switch", /un figlio/)).click();
  await (await phone.finds("switch", /altri rimborsi/)).click();
  await goOn();
  await (await phone.finds("radio", "Tre persone")).click();
  await goOn();
  await phone.finds("radio", "Studio");
  // links neither close what was begun, nor begin it anew
  await phone.gesture("followLink", "zelvoit://services/service-detail?serviceId=carta-giovani");
  await phone.tap("Indietro");
  await phone.finds("radio", "Studio");
  await phone.gesture("followLink", "zelvoit://varek/onboarding/iniziative-valsole");
  // the phone's back control leaves one question, not all
  await phone.gesture("goBack");
  await (await phone.finds("radio", "Due persone")).click();
  // so soon after the first, the button takes another press for a hasty finger's
  await page.clock.fastForward(400);
  await goOn();
  await (await phone.finds("radio", "Studio")).click();
  await goOn();
  await (await phone.finds("radio", "Sport")).click();
  backend.control.expireSessions();
  await goOn();
  await phone.tap("Accedi");
  await phone.unlock();
  await phone.sees("La tua richiesta è stata inviata!");
  const [application] = backend.varek.joining.state.applications.values();
  expect(application?.consent).toMatchObject({
    selfDeclarationList: [
      { code: "figli", accepted: true },
      { code: "altri-bonus", accepted: true },
      { code: "nucleo", value: "Due persone" },
      { code: "lavoro", value: "Studio" },
      { code: "spesa", value: "Sport" }
    ]
  });
  await phone.tap("Ho capito!");
  await phone.finds("tab", "Messaggi");
  await phone.close();
});
