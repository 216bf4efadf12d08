/** The phone that other tests hold, and the hand with which they press. */
import { I18n } from "@/i18n/engine";
import { openPhone } from "./phone";

/** Covers the button for one press, as the text of a sheet may do while it grows. */
const coverOnce = (button: Element) =>
  button.addEventListener(
    "mousemove",
    () => {
      const page = document.createElement("iframe");
      page.style.cssText = "position: fixed; inset: 0; width: 100%; height: 100%; z-index: 1";
      document.body.append(page);
      page.contentWindow?.addEventListener("mouseup", () => page.remove());
    },
    { once: true }
  );

it("presses again what a passing page has covered", async () => {
  const phone = await openPhone({ signedIn: true });
  await phone.settled();
  await (await phone.finds("button", "Impostazioni")).evaluate(coverOnce);
  await phone.tap("Impostazioni");
  await phone.heading("Impostazioni");
  await phone.close();
});

it("runs its app in one tab at a time, and the session goes on", async () => {
  const phone = await openPhone({ signedIn: true });
  await phone.settled();
  const other = await phone.page.context().newPage();
  await other.goto(phone.page.url());
  // only the phone's own screen is left here, with the app's icon
  await phone.tap(/^Zelvo$/);
  await phone.settled();
  await other.getByRole("button", { name: /^Zelvo$/ }).waitFor();
  await phone.close();
});

/** of the lists that hold more than shows */
const listWidths = () =>
  [...document.querySelectorAll("*")]
    .filter(
      element =>
        element.scrollHeight > element.clientHeight &&
        getComputedStyle(element).overflowY === "auto"
    )
    .map(element => element.clientWidth);

it("has no scrollbars, which would take some of a list's or a web page's width", async () => {
  const phone = await openPhone({ look: { viewport: { width: 390, height: 480 } } });
  await phone.tap("Entra con SPID");
  await phone.tap(I18n.t("authentication.opt_in.button_accept_lv"));
  await phone.finds("button", "Poste ID");
  expect(new Set(await phone.page.evaluate(listWidths))).toEqual(new Set([390]));
  await phone.tap("Poste ID");
  const page = phone.page.frameLocator("iframe").last().locator("html");
  await page.getByText("Maria Rossi").waitFor();
  expect(
    await page.evaluate(
      ({ scrollHeight, clientHeight, clientWidth }) => scrollHeight > clientHeight && clientWidth
    )
  ).toBe(390);
  await phone.close();
});
