import { plainAction } from "@/features/designSystem/components/sampleActions";
import { I18n } from "@/i18n/engine";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { ZelvoScrollViewWithListItems } from "@/ui/screenLayouts";

export const DSZelvoScrollViewWithListItems = () => {
  useHeaderSecondLevel({ title: "" });
  return (
    <ZelvoScrollViewWithListItems
      title={I18n.t("authentication.cie.nfc.title")}
      subtitle={I18n.t("authentication.cie.nfc.subtitle")}
      listItemHeaderLabel={I18n.t("authentication.cie.nfc.listItemTitle")}
      renderItems={[
        {
          label: I18n.t("authentication.cie.nfc.listItemLabel1"),
          value: I18n.t("authentication.cie.nfc.listItemValue1"),
          icon: "systemSettingsAndroid"
        },
        {
          label: I18n.t("authentication.cie.nfc.listItemLabel2"),
          value: I18n.t("authentication.cie.nfc.listItemValue2"),
          icon: "systemAppsAndroid"
        },
        {
          label: I18n.t("authentication.cie.nfc.listItemLabel3"),
          value: I18n.t("authentication.cie.nfc.listItemValue3"),
          icon: "systemToggleInstructions"
        }
      ]}
      actions={{
        type: "TwoButtons",
        primary: plainAction(I18n.t("authentication.cie.nfc.action")),
        secondary: plainAction(I18n.t("global.buttons.continue"))
      }}
    />
  );
};
