import { localeIT } from "@/i18n/texts/it";
import type { Bench } from "./main";
import { workOfPress } from "./presses";
import { openSignedIn } from "./signedIn";

const subject = "I certificati che hai chiesto";

export const bench: Bench = {
  title: "work until a message that is opened again shows, to that of changing to another tab",
  atMost: 2.6,
  unit: "ms",
  rounds: 7,
  open: async () => {
    const { page, start, unlock, close } = await openSignedIn();
    await start();
    await unlock();
    const tab = (name: string) => page.getByRole("tab", { name, exact: true });
    const back = page.getByRole("button", { name: localeIT.global.buttons.back }).last();
    return {
      app: async () => {
        const work = await workOfPress(page.getByRole("button", { name: subject }), subject);
        await page.getByText("Certificato di residenza.pdf").waitFor();
        await back.click();
        return work;
      },
      reference: async () => {
        const { messages, services } = localeIT.global.navigator;
        const work = await workOfPress(tab(services), services);
        await tab(messages).click();
        return work;
      },
      close
    };
  }
};
