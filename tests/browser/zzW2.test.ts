import { preferencesVarekTestSetEnabled } from "@/features/profile/store/persistedPreferencesActions";
import { openPhone } from "./phone";

test("look", async () => {
  const phone = await openPhone({
    signedIn: true,
    changes: [preferencesVarekTestSetEnabled({ isVarekTestEnabled: true })]
  });
  let n = 0;
  const shot = async (name: string) => {
    await new Promise(r => setTimeout(r, 700));
    await phone.page.screenshot({ path: `/tmp/w2/${String(++n).padStart(2, "0")}-${name}.png` });
  };
  await phone.settled();
  await phone.page.getByRole("tab", { name: "Portafoglio" }).click();
  await (await phone.sees("Bonus Occhiali da Vista")).click();
  await phone.sees("Come usarla");
  await shot("details");
}, 120000);
