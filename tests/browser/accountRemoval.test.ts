/** Removing the account, and changing one's mind. */
import { mariaRossi } from "@/../backends/data/citizens";
import { I18n } from "@/i18n/engine";
import { holdAnswer } from "../answers";
import { openPhone } from "./phone";

const requests = "/api/v1/user-data-processing";

it("takes the unlock code, stands though its answer got lost, and can be withdrawn", async () => {
  const phone = await openPhone({ signedIn: true });
  const { control, state } = phone.backend;
  const removal = () => state.citizens.get(mariaRossi)?.dataRequests.get("DELETE")?.status;
  await phone.settled();
  await phone.gesture("followLink", "zelvoit://profile/privacy-main");
  await phone.tap("Elimina il profilo");
  await phone.tap("Continua");
  await phone.tap("Elimina il profilo");
  await phone.tap("Annulla");
  await phone.tap("Indietro");
  await phone.heading("Elimina il tuo profilo");
  expect(control.requests(requests, "POST")).toEqual([]);

  await phone.tap("Continua");
  await phone.tap("Nessuno dei precedenti");
  await phone.type("Scrivi qui il motivo", "Cambio telefono");
  control.addFault({ path: requests, kind: "offline", afterWork: true });
  await phone.tap("Elimina il profilo");
  await phone.enterCode();
  await phone.heading("Abbiamo preso in carico la tua richiesta");
  expect(control.requests(requests, "POST")).toHaveLength(1);
  expect(removal()).toBe("PENDING");

  await phone.tap("Esci da Zelvo");
  await phone.logIn("Maria Rossi");
  await phone.tap("Non ora");
  const reminder = await phone.finds("alertdialog", "Eliminazione profilo in corso");
  await reminder.getByRole("button", { name: "Vai alle Impostazioni" }).click();
  const badge = await phone.sees("In elaborazione");

  const withdraw = async () => {
    await phone.tap("Elimina il profilo");
    await phone.tap("Annulla eliminazione");
  };
  const answer = holdAnswer(control, {
    path: `${requests}/DELETE`,
    method: "DELETE",
    kind: "status",
    status: 500
  });
  await withdraw();
  await phone.gesture("goBack");
  await badge.waitFor({ state: "hidden" });
  answer();
  await phone.sees(I18n.t("global.genericError"));
  await phone.gesture("followLink", "zelvoit://profile/privacy-main");
  await badge.waitFor();

  control.clearFaults();
  await withdraw();
  await badge.waitFor({ state: "detached" });
  expect(removal()).toBe("ABORTED");
  await phone.close();
});
