/** The hand with which other tests press. */
import { openPhone } from "./phone";

/** As the text of a sheet that grows: the press that was meant for the button below goes there. */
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
