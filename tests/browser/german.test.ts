/** The app in German: what it says, to the eye and to screen readers, from its first picture on. */
import { mariaRossi } from "@/../backends/data/citizens";
import { I18n, setLocale } from "@/i18n/engine";
import { localeDE } from "@/i18n/texts/de";
import { localeIT } from "@/i18n/texts/it";
import type { Texts } from "@/i18n/translator";
import { type OpenPhone, openPhone } from "./phone";

let phone: OpenPhone;
afterEach(async () => {
  await setLocale("it");
  await phone.close();
});

const flatten = (texts: Texts, path = ""): ReadonlyArray<readonly [key: string, text: string]> =>
  Object.entries(texts).flatMap(([name, found]) =>
    typeof found === "string"
      ? [[path + name, found] as const]
      : typeof found === "object" && found !== null
        ? flatten({ ...found } as Texts, `${path}${name}.`)
        : []
  );

/** what stands between values, marks of formatted text and the ends of lines */
const pieces = (text: string) =>
  text
    .split(/\{\{\w+\}\}|\]\([^)]*\)|<[^>]*>|[*_#[\]\n]+/)
    .map(piece => piece.trim())
    .filter(piece => /\p{L}{2}/u.test(piece));

const isLetter = (character = "") => /[\p{L}\d]/u.test(character);

/** in whole words */
const says = (text: string, piece: string) => {
  for (let at = text.indexOf(piece); at >= 0; at = text.indexOf(piece, at + 1)) {
    if (!isLetter(text[at - 1]) && !isLetter(text[at + piece.length])) {
      return true;
    }
  }
  return false;
};

const italian = flatten(localeIT);
const german = new Map(flatten(localeDE));
// German lacks it, but has the same words under other keys
const { pleaseWait } = localeIT.messageDetails;
const harmless = new Set([...german.values(), pleaseWait].flatMap(pieces));

/** Italian words that nobody should meet in German */
const foreign = italian
  .filter(([key]) => german.has(key))
  .flatMap(([key, text]) => pieces(text).map(piece => ({ key, piece })))
  .filter(({ piece }) => !harmless.has(piece));
const foreignPieces = new Set(foreign.map(({ piece }) => piece));

/** what the app may say: its German texts, and the Italian ones that German lacks, but only as a whole */
const expected = italian
  .flatMap(([key, text]) => pieces(german.get(key) ?? text))
  .filter(piece => !foreignPieces.has(piece));

/** Runs in the page and its frames before anything is drawn. */
const listen = (silent: string) => {
  const spoken = [
    "aria-label",
    "aria-valuetext",
    "aria-description",
    "placeholder",
    "alt",
    "title"
  ];
  const tell = (text: string | null) => {
    if (text?.trim()) {
      void Reflect.get(window, "hear")(text);
    }
  };
  const read = (node: Node) => {
    const element = node instanceof Element ? node : node.parentElement;
    // a page with an address is a site's
    if (!element || document.querySelector("base") || element.closest(silent)) {
      return;
    }
    if (node instanceof Text) {
      tell(node.data);
    }
    if (node instanceof Element) {
      for (const name of spoken) {
        tell(node.getAttribute(name));
      }
      node.childNodes.forEach(read);
    }
  };
  new MutationObserver(changes => {
    for (const { type, target, addedNodes } of changes) {
      if (type === "childList") {
        addedNodes.forEach(read);
      } else {
        read(target);
      }
    }
  }).observe(document, {
    subtree: true,
    childList: true,
    characterData: true,
    attributeFilter: spoken
  });
};

/** All that the app says from its next start on, but for what its backends have told it. */
const listenToApp = async ({ page }: OpenPhone, silent = "style, script, iframe") => {
  const heard = new Set<string>();
  const answers: Array<Promise<Texts>> = [];
  page.on("response", response => {
    if (response.headers()["content-type"]?.includes("json")) {
      answers.push(response.json().catch(() => ({})));
    }
  });
  await page.exposeFunction("hear", (text: string) => heard.add(text));
  await page.addInitScript(listen, silent);
  return async () => {
    const texts = (await Promise.all(answers)).flatMap(answer => flatten({ answer }));
    const told = new Set([...expected, ...texts.flatMap(([, text]) => pieces(text))]);
    const longestFirst = [...told].sort((a, b) => b.length - a.length);
    const otherWords = (text: string) =>
      longestFirst.reduce(
        (rest, piece) => (says(rest, piece) ? rest.replaceAll(piece, "…") : rest),
        text
      );
    const said = [...heard].map(text => ({ text, rest: otherWords(text) }));
    return foreign.flatMap(({ key, piece }) => {
      const found = said.find(({ rest }) => says(rest, piece));
      return found ? [`${key}: ${found.text}`] : [];
    });
  };
};

const openTab = (name: "messages" | "wallet") =>
  phone.page.getByRole("tab", { name: I18n.t(`global.navigator.${name}`) }).click();

const pay = async () => {
  await phone.tap(I18n.t("messages.cta.onlyPay"));
  await phone.tap(I18n.t("wallet.continue"));
  await (await phone.finds("radio", /Visa/)).click();
  await phone.tap(I18n.t("global.buttons.continue"));
  await phone.heading(I18n.t("wallet.payment.psp.title"));
  await phone.tap(I18n.t("wallet.payment.psp.continueButton"));
  await (await phone.finds("button", /62,50/)).click();
  await phone.page.frameLocator("iframe").last().getByRole("link", { name: /62,50/ }).click();
  await phone.heading(/62,50/);
  await phone.tap(I18n.t("wallet.payment.outcome.SUCCESS.button"));
  await phone.sees(I18n.t("global.modules.paymentNotice.badges.paid"));
};

it("a German phone's citizen logs in, reads, pays, looks at the wallet and comes back", async () => {
  const subject = "TARI: seconda rata";
  phone = await openPhone();
  const { control, profile, state } = phone.backend;
  profile.change(state.citizens.get(mariaRossi)!, { preferred_languages: ["de_DE"] });
  control.deliver({ subject, pay: { amount: 6140, reason: subject } });
  await phone.gesture("changeSettings", { languages: ["de-DE"] });
  const italianTexts = await listenToApp(phone);
  await phone.gesture("restartApp");
  await setLocale("de");
  await phone.logIn("Maria Rossi");
  await phone.tap(I18n.t("profile.main.privacy.shareData.screen.cta.shareData"));
  await phone.chooseCode();
  await phone.tap(I18n.t("global.buttons.notNow"));
  await phone.closeAdvice();
  await phone.tap(subject);
  await phone.heading(subject);
  await pay();
  await phone.gesture("goBack");
  await openTab("wallet");
  await phone.sees(/Visa|••••/);

  await phone.gesture("restartApp");
  await phone.settled();
  expect(await phone.page.getAttribute("html", "lang")).toBe("de");
  expect(await italianTexts()).toEqual([]);
});

it("the restart after a citizen has chosen German leads into the app in German", async () => {
  phone = await openPhone({ signedIn: true });
  await phone.settled();
  await phone.gesture("followLink", "zelvoit://profile/preferences");
  await phone.tap(new RegExp(`^${I18n.t("profile.preferences.list.language.title")} `));
  await phone.tap(I18n.t("locales.de"));
  await phone.tap(I18n.t("global.buttons.confirm"));
  await setLocale("de");
  await phone.sees(I18n.t("profile.main.tallixEnvironment.alertMessage"));
  await phone.sees(I18n.t("locales.it"));

  // the phone's own system still speaks Italian
  const italianTexts = await listenToApp(phone, "style, script, iframe, .system");
  await phone.gesture("restartApp");
  await phone.settled();
  expect(await phone.page.getAttribute("html", "lang")).toBe("de");
  expect(await italianTexts()).toEqual([]);
});
