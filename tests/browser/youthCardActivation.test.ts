/** The youth card is asked for on the page of its service, and takes a while. */
import { mariaRossi } from "@/../backends/data/citizens";
import { I18n } from "@/i18n/engine";
import { openPhone } from "./phone";

const activate = I18n.t("bonus.dod.cta.activeBonus");

it("its outcome waits for who reads a message meanwhile, and is away for 45 s", async () => {
  const phone = await openPhone({ signedIn: true });
  const { control, youthCard } = phone.backend;
  youthCard.state.cardCourse = "never";
  await phone.settled();
  await phone.gesture("followLink", "zelvoit://services/service-detail?serviceId=carta-giovani");
  await phone.tap(activate);
  await phone.heading(`Attiva la ${I18n.t("bonus.dod.name")}`);
  await phone.tap(activate);
  await phone.heading(I18n.t("bonus.dod.activation.loading.caption"));

  const { id } = control.deliver({ subject: "Un altro avviso" });
  await phone.page.evaluate(message_id => {
    const { deliverNotification, moveAppTo, notices, openNotification, pushState } =
      window.simulatedPhone!;
    pushState.update(state => ({ ...state, isAllowed: true }));
    moveAppTo("background");
    deliverNotification({ title: "Zelvo", message: "Un altro avviso", payload: { message_id } });
    openNotification(notices.get().at(-1)!.id);
  }, id);
  await phone.heading("Un altro avviso");
  await phone.gesture("moveAppTo", "background");
  youthCard.give(mariaRossi, "ACTIVATED", "ACTIVATED");
  await phone.gesture("changeSettings", { clockOffset: 45_000 });
  await phone.gesture("openApp");
  await phone.unlock();
  await phone.heading("Un altro avviso");
  await phone.tap(I18n.t("global.buttons.back"));
  await phone.tap(I18n.t("bonus.dod.cta.goToDetail"));
  await phone.finds("button", I18n.t("bonus.dod.detail.cta.buyers"));
  await phone.gesture("goBack");
  await phone.finds("button", I18n.t("bonus.dod.cta.deactivateBonus"));

  // an account doesn't go without a word about the card
  await phone.gesture("followLink", "zelvoit://profile/privacy-main");
  await phone.tap("Elimina il profilo");
  await phone.tap("Continua");
  await phone.tap("Elimina il profilo");
  await phone.tap(I18n.t("profile.main.privacy.removeAccount.alert.cta.manageBonus"));
  await phone.sees(I18n.t("bonus.dod.name"));
  await phone.close();
});

it("a link to it leads into the activation that is open, and its end closes nothing else", async () => {
  const phone = await openPhone({ signedIn: true });
  const followLink = () => phone.gesture("followLink", "zelvoit://dod-activation/start");
  await phone.settled();
  await followLink();
  await phone.heading(`Attiva la ${I18n.t("bonus.dod.name")}`);
  await phone.gesture("followLink", "zelvoit://kesto/main?signatureRequestId=01J0SIGNATURE");
  await phone.heading("Firma con Zelvo");
  await followLink();
  await phone.tap(activate);
  await phone.heading(I18n.t("bonus.dod.activation.loading.caption"));
  await followLink();
  await phone.tap(I18n.t("bonus.dod.cta.goToDetail"));
  await phone.finds("button", I18n.t("bonus.dod.detail.cta.buyers"));
  await phone.gesture("goBack");
  await phone.heading("Firma con Zelvo");
  await phone.close();
});
