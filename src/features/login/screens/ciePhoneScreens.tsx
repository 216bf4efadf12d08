/** What the phone lacks for reading the identity card: NFC switched on, or NFC at all. */
import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { ROUTES } from "@/app/store/routes";
import * as pot from "@/core/pot";
import { Alert } from "@/design/Alert";
import { FeatureInfo } from "@/design/FeatureInfo";
import { GradientScrollView } from "@/design/GradientScrollView";
import { useReadFrom } from "@/design/headers/parts";
import { Pictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { Body, H3 } from "@/design/Text";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { alert } from "@/platform/alert";
import { cardReader } from "@/platform/cardReader";
import { os } from "@/platform/os";
import {
  hasApiLevelSupportSelector,
  hasNFCFeatureSelector,
  isNfcEnabledSelector
} from "@/session/store/cie";
import { useZelvoSelector } from "@/ui/hooks/store";
import { ZelvoScrollViewWithListItems } from "@/ui/screenLayouts";

const openNFCSettings = () => void cardReader.openNFCSettings().catch(() => undefined);

export const ActivateNfcScreen = () => {
  const navigation = useZelvoNavigation();
  const isNfcOn = pot.getOrElse(useZelvoSelector(isNfcEnabledSelector), false);
  const onContinue = () => {
    if (isNfcOn) {
      navigation.replace(ROUTES.CIE_CARD_READER_SCREEN);
      return;
    }
    alert.show(I18n.t("authentication.cie.nfc.activeNfcAlert"), "", [
      { text: I18n.t("global.buttons.cancel"), style: "cancel" },
      { text: I18n.t("authentication.cie.nfc.activeNFCAlertButton"), onPress: openNFCSettings }
    ]);
  };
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
        primary: { label: I18n.t("authentication.cie.nfc.action"), onPress: openNFCSettings },
        secondary: { label: I18n.t("global.buttons.continue"), onPress: onContinue }
      }}
    />
  );
};

export const CieNotSupported = () => {
  const { goBack } = useZelvoNavigation();
  const title = useRef<View>(null);
  const hasApiLevel = pot.getOrElse(useZelvoSelector(hasApiLevelSupportSelector), false);
  const hasNfc = pot.getOrElse(useZelvoSelector(hasNFCFeatureSelector), false);
  useReadFrom(title, true);
  return (
    <GradientScrollView
      primaryActionProps={{
        label: I18n.t("authentication.landing.cie_unsupported.button"),
        onPress: goBack
      }}
    >
      <View style={styles.centred}>
        <Pictogram name="updateOS" size={120} />
        <VSpacer size={24} />
        <View ref={title} accessible role="heading">
          <H3 style={styles.text}>{I18n.t("authentication.landing.cie_unsupported.title")}</H3>
        </View>
        <VSpacer size={8} />
        <Body style={styles.text}>{I18n.t("authentication.landing.cie_unsupported.body")}</Body>
      </View>
      <VSpacer size={24} />
      <FeatureInfo
        iconName="contactless"
        body={I18n.t("authentication.landing.cie_unsupported.nfc_problem")}
      />
      <VSpacer size={24} />
      <FeatureInfo
        iconName="history"
        body={I18n.t("authentication.landing.cie_unsupported.os_problem")}
      />
      <VSpacer size={24} />
      {os.isAndroid && !(hasNfc && hasApiLevel) && (
        <Alert
          variant="warning"
          content={
            hasNfc
              ? I18n.t("authentication.landing.cie_unsupported.os_alert")
              : I18n.t("authentication.landing.cie_unsupported.nfc_alert")
          }
        />
      )}
    </GradientScrollView>
  );
};

const styles = StyleSheet.create({
  centred: { alignItems: "center" },
  text: { textAlign: "center" }
});
