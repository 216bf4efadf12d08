/** Profile and settings, where the citizen has them as a tab or behind the headers' gear. */
import { mariaRossi } from "@/../backends/data/citizens";
import { localeEN } from "@/i18n/texts/en";
import { localeIT } from "@/i18n/texts/it";
import { holdAnswer } from "../answers";
import { violations } from "./axe";
import { type OpenPhone, openPhone } from "./phone";

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone({ signedIn: true });
});
afterEach(() => phone.close());

const { main, logout, preferences } = localeIT.profile;
const { back, confirm } = localeIT.global.buttons;
const { calendarPermDenied } = localeIT.messages.cta;
const path = "/api/v1/profile";

it.each([
  ["Profilo", false],
  ["Impostazioni", true]
])("%s: every row opens and leads back", async (name, hasSettings) => {
  phone.backend.control.changeContent({ hasSettings });
  await phone.settled();
  await phone.tap(name);
  const menu = phone.page.getByTestId("logoutButton").filter({ visible: true });
  const ways = [
    () => phone.tap(back),
    () => phone.gesture("goBack"),
    () => phone.page.keyboard.press("Escape")
  ];
  for (const [index, { title }] of [
    main.data,
    main.preferences,
    main.security,
    main.privacy,
    main.appInfo
  ].entries()) {
    await phone.tap(new RegExp(`^${title};`));
    await menu.waitFor({ state: "hidden" });
    await phone.finds("button", back);
    expect({ title, violations: await violations(phone.page) }).toEqual({ title, violations: [] });
    await ways[index % ways.length]?.();
    await menu.waitFor();
  }

  await phone.gesture("followLink", "zelvoit://profile/privacy");
  await menu.waitFor({ state: "hidden" });
  await phone.gesture("followLink", "zelvoit://main/profile");
  await menu.click();
  const question = await phone.finds("alertdialog", logout.alertTitle);
  await question.getByRole("button", { name: logout.exit }).click();
  await phone.sees("Entra con SPID");
});

it("a calendar that is refused for good can still be allowed, in the phone's settings", async () => {
  await phone.settled();
  await phone.gesture("followLink", "zelvoit://profile/preferences");
  const row = new RegExp(`^${preferences.list.preferred_calendar.title}`);
  const refuse = (answer: "denied" | "never_ask_again") =>
    phone.page.evaluate(
      given => window.simulatedPhone!.permissionState.set({ answer: given, given: {} }),
      answer
    );
  // Android asks a second time
  await refuse("denied");
  await phone.tap(row);
  await refuse("never_ask_again");
  const openSettings = async () => {
    await phone.tap(row);
    const question = await phone.finds("alertdialog", calendarPermDenied.title);
    await question.getByRole("button", { name: calendarPermDenied.ok }).click();
    return phone.finds("checkbox", "Consenti calendario");
  };
  await openSettings();
  await phone.gesture("goBack");
  // now it isn't asked any more
  await (await openSettings()).check();
  await phone.gesture("goBack");
  await phone.tap(row);
  await phone.finds("radio", "Famiglia");
});

it("two settings changed at once are both kept, though answers are slow", async () => {
  const { control, state } = phone.backend;
  const held = () => state.citizens.get(mariaRossi)?.profile;
  await phone.settled();
  await phone.gesture("followLink", "zelvoit://profile/preferences");
  const answer = holdAnswer(control, { path });
  await phone.tap(new RegExp(`^${preferences.list.notifications.title} `));
  const previews = await phone.finds("switch", preferences.notifications.preview.title);
  expect(await violations(phone.page)).toEqual([]);
  await previews.click();
  await phone.gesture("goBack");
  await phone.tap(new RegExp(`^${preferences.list.send_email_messages.title} `));
  await (await phone.finds("switch")).click();
  answer();
  await phone.sees(preferences.genericToastTitle);
  expect(held()).toMatchObject({
    push_notifications_content_type: "ANONYMOUS",
    is_email_enabled: false
  });
});

it("another language holds when it is saved, and not before", async () => {
  await phone.settled();
  await phone.gesture("followLink", "zelvoit://profile/preferences");
  await phone.tap(new RegExp(`^${preferences.list.language.title} `));
  const choose = async () => {
    await phone.tap(localeIT.locales.en);
    await (await phone.finds("alertdialog")).getByRole("button", { name: confirm }).click();
  };
  expect(await violations(phone.page)).toEqual([]);
  await phone.expireSessionAt("**/api/v1/profile");
  await choose();
  await phone.tap("Accedi");
  await phone.unlock();
  await phone.sees(localeIT.errors.profileUpdateError);
  await phone.heading(preferences.list.preferred_language.title);

  await choose();
  await phone.sees(localeEN.profile.main.tallixEnvironment.alertMessage);
  await phone.gesture("goBack");
  await phone.sees(localeEN.profile.main.tallixEnvironment.alertMessage);
  await phone.sees(localeEN.profile.preferences.list.preferred_language.subtitle);
  await phone.gesture("restartApp");
  await phone.heading("Hi Maria!");
});

it("five quick presses on the version switch the developer mode on, four don't", async () => {
  await phone.settled();
  await phone.tap("Impostazioni");
  const version = await phone.finds("button", new RegExp(`^${main.appVersion} `));
  await version.click({ clickCount: 4 });
  expect(await phone.page.getByText(main.developerModeOn).count()).toBe(0);
  // on a busy machine the fifth press may come too late for the first four
  await version.click({ clickCount: 5 });
  await phone.sees(main.developerModeOn);
});

it("who is asked about the address may come back to the question, or keep the address after all", async () => {
  const { profile } = phone.backend.state.citizens.get(mariaRossi)!;
  Object.assign(profile, { is_email_validated: false });
  await phone.gesture("changeSettings", { os: "ios" });
  await phone.page.reload();
  await phone.unlock();
  await phone.heading("È questa la tua email?");
  await phone.tap("No, modifica");
  await phone.heading("Modifica la tua email");
  await phone.tap("Indietro");
  await phone.heading("È questa la tua email?");
  await phone.tap("No, modifica");
  await phone.type("Indirizzo email personale", profile.email!);
  await phone.tap(/^Continua$/);
  await phone.sees("Fatto! Controlla la tua casella di posta.");
});
