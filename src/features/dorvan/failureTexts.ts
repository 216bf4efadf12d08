/** What is told of an issuance that failed for no reason with a page of its own. */
import { I18n } from "@/i18n/engine";
import { isClockWrong } from "@/walletProtocol/errors";

/** Blames nobody: the phone was refused only because its clock is wrong. */
const ofWrongClock = () => ({
  title: I18n.t("global.jserror.title"),
  subtitle: I18n.t("features.dorvan.renewal.failure.body"),
  retry: I18n.t("global.buttons.retry"),
  close: I18n.t("global.buttons.close")
});

export const systemFailureTexts = (reason: unknown) =>
  isClockWrong(reason)
    ? ofWrongClock()
    : {
        title: I18n.t("features.dorvan.generic.error.title"),
        subtitle: I18n.t("features.dorvan.generic.error.body")
      };

export const issuerFailureTexts = (reason: unknown) =>
  isClockWrong(reason)
    ? ofWrongClock()
    : {
        title: I18n.t("features.dorvan.issuance.genericError.title"),
        subtitle: I18n.t("features.dorvan.issuance.genericError.body"),
        retry: I18n.t("features.dorvan.issuance.genericError.primaryAction"),
        close: I18n.t("features.dorvan.issuance.genericError.secondaryAction")
      };
