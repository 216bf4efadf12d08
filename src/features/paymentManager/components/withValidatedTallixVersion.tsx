/** Screens of the former payment system give way to a reminder when it needs a newer app. */
import { type ComponentType, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { isTallixSupportedSelector } from "@/app/status/store/versionInfo";
import { ButtonSolid } from "@/design/Button";
import { Pictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { I18n } from "@/i18n/engine";
import { openAppStoreUrl } from "@/navigation/links/openLink";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { Body, H1, H3 } from "@/ui/classic/Text";
import { themeVariables } from "@/ui/classic/theme";
import { useZelvoSelector } from "@/ui/hooks/store";

const ERROR_SHOWN_MS = 5000;

const RemindUpdateTallixVersionOverlay = () => {
  const [hasError, setHasError] = useState(false);
  useEffect(() => {
    if (!hasError) {
      return undefined;
    }
    const timer = setTimeout(() => setHasError(false), ERROR_SHOWN_MS);
    return () => clearTimeout(timer);
  }, [hasError]);
  const label = I18n.t("wallet.alert.btnUpdateApp");
  return (
    <View style={styles.content}>
      <Pictogram name="updateOS" size={120} />
      <VSpacer size={24} />
      <H1 role="heading" style={styles.text}>
        {I18n.t("wallet.alert.titleTallixUpdateApp")}
      </H1>
      <VSpacer size={16} />
      <Body style={styles.text}>{I18n.t("wallet.alert.messageTallixUpdateApp")}</Body>
      <VSpacer size={24} />
      <ButtonSolid
        fullWidth
        label={label}
        accessibilityLabel={label}
        onPress={() => {
          if (!hasError) {
            openAppStoreUrl(() => setHasError(true));
          }
        }}
      />
      {hasError && (
        <>
          <VSpacer size={16} />
          <H3 role="alert" style={styles.text}>
            {I18n.t("wallet.alert.msgErrorUpdateApp")}
          </H3>
        </>
      )}
    </View>
  );
};

export const withValidatedTallixVersion = <P extends object>(Screen: ComponentType<P>) => {
  const ValidatedTallixVersion = (props: P) =>
    useZelvoSelector(isTallixSupportedSelector) ? (
      <Screen {...props} />
    ) : (
      <BaseScreenComponent appLogo customGoBack={null}>
        <RemindUpdateTallixVersionOverlay />
      </BaseScreenComponent>
    );
  return ValidatedTallixVersion;
};

const styles = StyleSheet.create({
  content: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    padding: themeVariables.contentPadding
  },
  text: { textAlign: "center" }
});
