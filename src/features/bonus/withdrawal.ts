import { I18n } from "@/i18n/engine";
import { alert } from "@/platform/alert";

/** The question before a citizen gives the youth card back. */
export const confirmDodWithdrawal = (onConfirm: () => void) =>
  alert.show(
    I18n.t("bonus.dod.activation.deactivate.alert.title"),
    I18n.t("bonus.dod.activation.deactivate.alert.message"),
    [
      { text: I18n.t("global.buttons.cancel"), style: "cancel" },
      { text: I18n.t("global.buttons.deactivate"), onPress: onConfirm }
    ]
  );
