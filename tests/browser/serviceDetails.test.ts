/** One service: its switches, and the links that it brings. */
import { mariaRossi } from "@/../backends/data/citizens";
import { type OpenPhone, openPhone } from "./phone";

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone({ signedIn: true });
  await phone.settled();
});
afterEach(() => phone.close());

const TARI = "tari-montefiorito";
const PUSH = "Inviarti notifiche push";
const INBOX = "Contattarti in app";
const PREFERENCES = "/api/v1/services/*/preferences";

const open = (serviceId: string) =>
  phone.gesture("followLink", `zelvoit://services/service-detail?serviceId=${serviceId}`);

const held = (serviceId = TARI) =>
  phone.backend.state.citizens.get(mariaRossi)!.preferences.get(serviceId);

/** waits for the switch to stand so; a spinner takes its place as long as nobody knows */
const stands = (name: string, checked: boolean) =>
  phone.page.getByRole("switch", { name, checked }).waitFor();

const press = (name: string) => phone.page.getByRole("switch", { name }).click();

/** what is shown, not what a reader hears of it */
const errors = () => phone.page.locator("#root").getByText("C'è un problema temporaneo, riprova.");

/** the service's record with other links and buttons */
const tell = (service_id: string, service_metadata: object) =>
  phone.backend.control.addFault({
    path: `/api/v1/services/${service_id}`,
    kind: "status",
    status: 200,
    body: {
      service_id,
      service_name: "Tassa sui rifiuti",
      organization_name: "Comune di Montefiorito",
      department_name: "Tributi",
      organization_fiscal_code: "90000000019",
      version: 1,
      available_notification_channels: ["WEBHOOK"],
      service_metadata: { scope: "LOCAL", ...service_metadata }
    }
  });

it("the switches show what the backend holds, whatever became of the answer", async () => {
  const { control, state } = phone.backend;
  await phone.tap(/TARI/);
  await phone.heading(/^TARI/);
  await phone.tap("Tassa sui rifiuti (TARI)");
  await stands(PUSH, true);

  control.addFault({ path: PREFERENCES, method: "POST", kind: "offline", afterWork: true });
  await press(PUSH);
  await stands(PUSH, false);
  expect([held()?.is_webhook_enabled, await errors().count()]).toEqual([false, 0]);
  control.clearFaults();

  // another device has switched the receipts off
  const { preferences } = state.citizens.get(mariaRossi)!;
  preferences.set(TARI, {
    ...held()!,
    can_access_message_read_status: false,
    settings_version: 9
  });
  await press(PUSH);
  await errors().waitFor();
  await stands("Ricevere conferme di lettura", false);
  await stands(PUSH, false);
  expect(await errors().count()).toBe(1);

  await press(INBOX);
  await stands(INBOX, false);
  expect(await phone.page.getByRole("switch", { name: PUSH }).count()).toBe(0);
  await phone.gesture("goBack");
  await phone.heading(/^TARI/);
  await phone.page.reload();
  await phone.settled();
  await open(TARI);
  await stands(INBOX, false);
});

it("a record opens web pages, and calls and writes to nobody but whom it names", async () => {
  tell(TARI, {
    web_url: "javascript:alert(1)",
    support_url: "tel:899123?x=https://a",
    tos_url: "zelvoit://services/service-detail?serviceId=korvel-notifiche&activate=true",
    privacy_url: "https://www.montefiorito.example/privacy?lang=it#top",
    app_android: "market://details?id=it.montefiorito",
    app_ios: "itms-apps://apps.example/it/app/id1",
    phone: "+39 800#21?x",
    email: "a+b@b.it?bcc=c@d.it&body=%41"
  });
  await open(TARI);
  const opened = () => phone.page.evaluate(() => window.simulatedPhone!.openedLinks.get());
  for (const name of [
    "Vai al sito",
    "Richiedi assistenza",
    "Termini e condizioni",
    "Informativa privacy",
    "Scarica l’app",
    "Chiama l’ente",
    "Invia un’email"
  ]) {
    await phone.tap(name);
    await phone.gesture("openApp");
  }
  expect(await opened()).toEqual([
    "https://www.montefiorito.example/privacy?lang=it#top",
    expect.stringMatching(/^(market|itms-apps):/),
    "tel:+39 800%2321%3Fx",
    "mailto:a+b@b.it%3Fbcc=c@d.it%26body=%2541"
  ]);
  await phone.heading("Tassa sui rifiuti");
});

it("a button leads to another service, whose switches are its own", async () => {
  const link = "zelvoit://services/service-detail?serviceId=biblioteca-montefiorito";
  tell(TARI, {
    description: "La tassa di tutti",
    cta: `---\nit:\n  cta_1:\n    text: "Vai alla biblioteca"\n    action: "${link}"\n---\n`
  });
  await open(TARI);
  await press(INBOX);
  await stands(INBOX, false);
  await phone.tap("Vai alla biblioteca");
  await phone.heading("Biblioteca civica");
  await phone.page
    .frameLocator("iframe")
    .last()
    .getByText(/Prestiti in scadenza/)
    .waitFor();
  await stands(INBOX, true);
  await press("Ricevere conferme di lettura");
  await stands("Ricevere conferme di lettura", false);
  expect([held(), held("biblioteca-montefiorito")]).toMatchObject([
    { is_inbox_enabled: false, settings_version: 1 },
    { is_inbox_enabled: true, can_access_message_read_status: false, settings_version: 1 }
  ]);
  await phone.gesture("goBack");
  await phone.heading("Tassa sui rifiuti");
  await stands(INBOX, false);
});

it("legal notifications are switched off on their service's page, and on by a message's button, once, not by a link from outside", async () => {
  const { control } = phone.backend;
  const service = "korvel-notifiche";
  /** the button once nothing is under way */
  const idle = (name: RegExp) =>
    phone.page
      .locator('[role="button"][aria-busy="false"]')
      .filter({ hasText: name, visible: true });
  await open(service);
  await idle(/Disattiva/).click();
  await idle(/Attiva/).waitFor();
  await stands(INBOX, false);
  expect(held(service)?.is_inbox_enabled).toBe(false);

  const order = `zelvoit://services/service-detail?serviceId=${service}&activate=true`;
  await phone.gesture("followLink", order);
  await idle(/^Attiva/).waitFor();
  const { messages } = phone.backend.state.citizens.get(mariaRossi)!;
  const invitation = messages.find(({ subject }) => /^Attiva le notifiche/.test(subject))!;
  await phone.tapNotification(invitation.id);
  await phone.tap("Attiva le notifiche");
  await idle(/Disattiva/).waitFor();
  await stands(INBOX, true);
  expect(held(service)?.is_inbox_enabled).toBe(true);
  expect(control.requests("/api/v1/korvel/activation", "POST")).toHaveLength(2);

  // no answer at all: one failure is told, though the preferences can't be read again either
  control.addFault({ path: "/api/v1/*", kind: "offline" });
  await idle(/Disattiva/).click();
  await phone.sees(/errore con la tua rich/);
  await idle(/Disattiva/).waitFor();
  expect(await errors().count()).toBe(0);
});

it("the services come when the citizen returns to their tab, though the first load failed", async () => {
  const { control } = phone.backend;
  control.addFault({ path: "/api/v2/institutions", kind: "status", status: 500 });
  await phone.tap("Servizi");
  await phone.sees(/problema temporaneo/);
  control.clearFaults();
  await phone.tap("Messaggi");
  await phone.tap("Servizi");
  await phone.finds("button", "Agenzia Nazionale dei Tributi");
});
