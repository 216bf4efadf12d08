import { useFocusEffect } from "@react-navigation/native";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { ContentWrapper } from "@/design/Stack";
import {
  trackDorvanCieNfcActivation,
  trackDorvanCieNfcGoToSettings
} from "@/features/dorvan/analytics";
import { useEidIssuance } from "@/features/dorvan/eidIssuance";
import { isNfcEnabled, openNFCSettings } from "@/features/dorvan/identityCard";
import { I18n } from "@/i18n/engine";
import { alert } from "@/platform/alert";
import { ZelvoScrollViewWithLargeHeader } from "@/ui/largeHeaderScreens";
import { ItemsList } from "@/ui/screenLayouts";

const openSettings = () => {
  trackDorvanCieNfcGoToSettings();
  void openNFCSettings().catch(() => undefined);
};

/** The phone can read the identity card once its NFC is on. */
export const DorvanActivateNfcScreen = () => {
  const machine = useEidIssuance();
  useFocusEffect(trackDorvanCieNfcActivation);

  const goOn = async () => {
    if (await isNfcEnabled()) {
      machine.send({ type: "nfc-enabled" });
      return;
    }
    alert.show(I18n.t("authentication.cie.nfc.activeNfcAlert"), "", [
      { text: I18n.t("global.buttons.cancel"), style: "cancel" },
      { text: I18n.t("authentication.cie.nfc.activeNFCAlertButton"), onPress: openSettings }
    ]);
  };
  const step = (value: "1" | "2" | "3") => ({
    label: I18n.t("features.dorvan.identification.nfc.steps.label", { value }),
    value: I18n.t(`features.dorvan.identification.nfc.steps.${value}`)
  });
  return (
    <ZelvoScrollViewWithLargeHeader
      title={{ label: I18n.t("features.dorvan.identification.nfc.title") }}
      description={I18n.t("features.dorvan.identification.nfc.description")}
      actions={{
        type: "TwoButtons",
        primary: {
          label: I18n.t("features.dorvan.identification.nfc.primaryAction"),
          onPress: openSettings
        },
        secondary: {
          label: I18n.t("features.dorvan.identification.nfc.secondaryAction"),
          onPress: () => void goOn().catch(() => undefined)
        }
      }}
    >
      <ContentWrapper>
        <ListItemHeader label={I18n.t("features.dorvan.identification.nfc.header")} />
        <ItemsList
          items={[
            { ...step("1"), icon: "systemSettingsAndroid" },
            { ...step("2"), icon: "systemAppsAndroid" },
            { ...step("3"), icon: "systemToggleInstructions" }
          ]}
        />
      </ContentWrapper>
    </ZelvoScrollViewWithLargeHeader>
  );
};
