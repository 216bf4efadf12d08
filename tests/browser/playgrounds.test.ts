/** The screens where developers try how requests are signed and how texts are drawn. */
import { setDebugModeEnabled } from "@/app/store/debugActions";
import {
  DorvanLifecycleState,
  dorvanLifecycleStateUpdated
} from "@/features/dorvan/store/dorvanActions";
import { preferencesVarekTestSetEnabled } from "@/features/profile/store/persistedPreferencesActions";
import { localeIT } from "@/i18n/texts/it";
import { violations } from "./axe";
import { type OpenPhone, openPhone } from "./phone";

let phone: OpenPhone;
beforeEach(async () => {
  phone = await openPhone({
    signedIn: true,
    changes: [
      setDebugModeEnabled(true),
      preferencesVarekTestSetEnabled({ isVarekTestEnabled: true }),
      // a wallet that lacks its key
      dorvanLifecycleStateUpdated(DorvanLifecycleState.DORVAN_LIFECYCLE_OPERATIONAL)
    ]
  });
  await phone.settled();
  await phone.tap("Impostazioni");
});
afterEach(() => phone.close());

/** by its row at the foot of the settings */
const open = async (row: string, title: string) => {
  const opener = phone.page.getByRole("button", { name: row, exact: true });
  await opener.filter({ visible: true }).click();
  await phone.heading(title);
  expect(await violations(phone.page)).toEqual([]);
};

test("the backend accepts what the phone signs, with its body or without", async () => {
  const sign = async (button: string) => {
    await phone.type("Change HTTP request body", "così è –\n🙂");
    await phone.tap(button);
  };
  const isTicked = () => phone.page.getByRole("checkbox", { name: "Sign body" }).isChecked();
  await open("Lollipop", "Lollipop Playground");
  await sign("Sign message with body");
  await phone.sees(/covers 4 headers: content-digest, content-type, /);
  await phone.gesture("goBack");

  await open("Lollipop", "Lollipop Playground");
  await (await phone.finds("checkbox", "Sign body")).click();
  await sign("Sign message");
  const outcome = await phone.sees(/covers 2 headers/);
  expect(await isTicked()).toBe(false);
  await phone.tap("Clear");
  await outcome.waitFor({ state: "detached" });
  expect(await isTicked()).toBe(true);
});

test("markdown is drawn with the buttons that it brings, or while it is typed", async () => {
  await open("Markdown", "Markdown playground");
  const page = phone.page.frameLocator("iframe");
  await phone.type(
    "Markdown content",
    "---\nit:\n  cta_1:\n    text: Vai ai servizi\n    action: zelvoit://SERVICES_HOME\n---\n# Buongiorno"
  );
  expect(await phone.page.getByText("cta found").isVisible()).toBe(false);
  await phone.tap("Invia");
  await phone.sees("1 cta found!");
  await phone.finds("button", "Vai ai servizi");
  await page.getByRole("heading", { name: "Buongiorno" }).waitFor();
  await phone.gesture("goBack");

  await open("Zelvo Markdown", "ZelvoMarkdown Playground");
  await phone.type("Text input field", "uno **due**");
  await phone.sees("due");
  await phone.tap("Components");
  await phone.tap("Banner");
  await phone.sees("Settings");
  await phone.tap("Clear");
  await phone.finds("button", "Banner");
  expect(await phone.page.getByLabel("Text input field").inputValue()).toBe("");
});

test("the wallet is emptied only by who confirms it", async () => {
  const { cancel, confirm } = localeIT.global.buttons;
  const answer = async (button: string) => {
    await phone.tap("Reset Wallet Instance");
    await (await phone.finds("alertdialog")).getByRole("button", { name: button }).click();
  };
  await open("Documenti su Zelvo", "Dorvan Playground");
  await answer(cancel);
  await phone.sees("UNKNOWN");
  await answer(confirm);
  await phone.sees("INSTALLED");
});

test("the field for an initiative's service says what it is for", async () => {
  await open("Varek Onboarding", "Playground");
  await phone.finds("textbox", /Service ID/);
});
