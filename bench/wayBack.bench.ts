import { localeIT } from "@/i18n/texts/it";
import type { Bench } from "./main";
import { workOfPress } from "./presses";
import { openSignedIn } from "./signedIn";

export const bench: Bench = {
  title: "work of a way back to a list, to that of changing to its tab",
  atMost: 2,
  unit: "ms",
  rounds: 7,
  open: async () => {
    const { page, start, unlock, close } = await openSignedIn();
    await start();
    await unlock();
    const { messages, services } = localeIT.global.navigator;
    const tab = (name: string) => page.getByRole("tab", { name, exact: true });
    await tab(services).click();
    const back = page.getByRole("button", { name: localeIT.global.buttons.back }).last();
    return {
      app: async () => {
        await page.getByText("Agenzia Nazionale dei Tributi").first().click();
        return workOfPress(back, services);
      },
      reference: async () => {
        await tab(messages).click();
        return workOfPress(tab(services), services);
      },
      close
    };
  }
};
