import { I18n } from "@/i18n/engine";
import { alert } from "@/platform/alert";

/** Asks before an issuance is given up. */
export const useDorvanDismissalDialog = (
  onConfirm: () => void = () => undefined,
  onCancel?: () => void
) => ({
  show: () =>
    alert.show(
      I18n.t("features.dorvan.generic.alert.title"),
      I18n.t("features.dorvan.generic.alert.body"),
      [
        {
          text: I18n.t("features.dorvan.generic.alert.confirm"),
          style: "destructive",
          onPress: onConfirm
        },
        {
          text: I18n.t("features.dorvan.generic.alert.cancel"),
          style: "cancel",
          onPress: onCancel
        }
      ],
      { cancelable: onCancel === undefined }
    )
});
