import { I18n } from "@/i18n/engine";
import { alert } from "@/platform/alert";

/** Nobody can tell which of them the citizen means. */
export const tellSeveralCodes = () =>
  alert.show(
    I18n.t("barcodeScan.multipleResultsAlert.title"),
    I18n.t("barcodeScan.multipleResultsAlert.body"),
    [{ text: I18n.t("barcodeScan.multipleResultsAlert.action"), style: "default" }],
    { cancelable: false }
  );
