/** The youth card, from the list of bonuses into the wallet, and out of it again. */
import { mariaRossi } from "@/../backends/data/citizens";
import { I18n } from "@/i18n/engine";
import { openPhone } from "./phone";

const wallet = new RegExp(`^${I18n.t("global.navigator.wallet")}$`);
const activate = I18n.t("bonus.dod.cta.activeBonus");
const useCard = I18n.t("bonus.dod.cta.goToDetail");
const toShops = I18n.t("bonus.dod.detail.cta.buyers");

it("is activated, stands in the wallet, is given back and asked for again", async () => {
  const phone = await openPhone({ signedIn: true });
  const { control } = phone.backend;
  const face = () => phone.sees(I18n.t("bonus.dod.name"));
  control.changeContent({ hasSettings: false });
  await phone.settled();
  await phone.tap(wallet);
  await phone.tap(I18n.t("wallet.accessibility.addElement"));
  await phone.tap(I18n.t("wallet.methods.bonus.name"));
  await phone.tap(I18n.t("bonus.dod.name"));
  await phone.tap(activate);
  await phone.heading(I18n.t("bonus.dod.activation.loading.caption"));
  await phone.tap(useCard);
  await phone.finds("button", toShops);
  // its ground moves, unless the phone's owner doesn't want that
  const ground = phone.page.frameLocator("iframe").locator("svg[viewBox='0 0 300 1000']");
  for (const reducedMotion of ["no-preference", "reduce"] as const) {
    await phone.page.emulateMedia({ reducedMotion });
    await ground.evaluate(
      (svg: SVGSVGElement, isStill) =>
        new Promise<void>(resolve => {
          const look = () =>
            svg.animationsPaused() === isStill ? resolve() : requestAnimationFrame(look);
          look();
        }),
      reducedMotion === "reduce"
    );
  }

  control.changeContent({ hasSettings: true });
  await phone.gesture("restartApp");
  await phone.settled();
  await phone.tap(wallet);
  await (await face()).click();
  control.addFault({ path: "/api/v1/dod/delete", kind: "offline", afterWork: true });
  await phone.tap(I18n.t("bonus.dod.cta.deactivateBonus"));
  await phone.tap(new RegExp(`^${I18n.t("global.buttons.deactivate")}$`));
  await phone.sees(I18n.t("bonus.dod.activation.deactivate.toast"));
  await phone.tap(I18n.t("features.wallet.home.cta"));

  // the card that was given back doesn't stand in the way of a new one
  await phone.tap(I18n.t("features.wallet.onboarding.options.dod"));
  await phone.tap(activate);
  await phone.tap(useCard);
  await phone.finds("button", toShops);
  await phone.gesture("goBack");
  await (await face()).click();
  await phone.finds("button", toShops);

  // on an iPhone a finger from the left edge leads back, whatever is drawn behind the card
  await phone.gesture("changeSettings", { os: "ios" });
  await phone.page.reload();
  await phone.settled();
  await phone.tap(wallet);
  await (await face()).click();
  await phone.finds("button", toShops);
  const { mouse } = phone.page;
  await mouse.move(5, 600);
  await mouse.down();
  await mouse.move(350, 600, { steps: 8 });
  await mouse.up();
  await phone.finds("tab", wallet);
  await phone.close();
});

it("given back, it is gone for the citizen while the backend still has it, and another one can be had", async () => {
  const phone = await openPhone({ signedIn: true });
  const name = I18n.t("bonus.dod.name");
  const addToWallet = I18n.t("features.wallet.home.cta");
  phone.backend.youthCard.give(mariaRossi, "ACTIVATED");
  await phone.settled();
  await phone.tap(wallet);
  await (await phone.sees(name)).click();
  await phone.tap(I18n.t("bonus.dod.cta.deactivateBonus"));
  await phone.tap(new RegExp(`^${I18n.t("global.buttons.deactivate")}$`));
  await phone.sees(I18n.t("bonus.dod.activation.deactivate.toast"));

  const isReadAndGone = async (comeBack: () => Promise<unknown>) => {
    const read = phone.page.waitForResponse("**/dod/status");
    await comeBack();
    expect((await (await read).json()).status).toBe("PENDING_DELETE");
    await phone.page.waitForLoadState("networkidle");
    await phone.sees(addToWallet);
    expect(await phone.page.getByText(name).filter({ visible: true }).count()).toBe(0);
  };
  await isReadAndGone(async () => {
    await phone.tap(/^Messaggi$/);
    await phone.gesture("changeSettings", { clockOffset: 60_000 });
    await phone.tap(wallet);
  });
  await isReadAndGone(async () => {
    await phone.gesture("restartApp");
    await phone.settled();
    await phone.tap(wallet);
  });

  await phone.tap(addToWallet);
  await phone.tap(I18n.t("features.wallet.onboarding.options.dod"));
  await phone.tap(activate);
  await phone.tap(useCard);
  await phone.finds("button", toShops);
  await phone.close();
});
