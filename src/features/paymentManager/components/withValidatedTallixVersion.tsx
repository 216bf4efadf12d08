/** Screens of the former payment system give way to a reminder when it needs a newer app. */
import { type ComponentType, memo, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { isTallixSupportedSelector } from "@/app/status/store/versionInfo";
import { ButtonSolid } from "@/design/Button";
import { ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";
import { Pictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { I18n } from "@/i18n/engine";
import { openAppStoreUrl } from "@/navigation/links/openLink";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { Body, H1, H3 } from "@/ui/classic/Text";
import { themeVariables, ZelvoStyles } from "@/ui/classic/theme";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useSpokenNotice } from "@/ui/hooks/useSpokenNotice";
import { useLightModal } from "@/ui/LightModal";
import { staticMembers } from "@/ui/staticMembers";

const ERROR_SHOWN_MS = 5000;

export const RemindUpdateTallixVersionOverlay = () => {
  const [hasError, setHasError] = useState(false);
  useEffect(() => {
    if (!hasError) {
      return undefined;
    }
    const timer = setTimeout(() => setHasError(false), ERROR_SHOWN_MS);
    return () => clearTimeout(timer);
  }, [hasError]);
  const label = I18n.t("wallet.alert.btnUpdateApp");
  const errorText = I18n.t("wallet.alert.msgErrorUpdateApp");
  useSpokenNotice(hasError && errorText);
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
            {errorText}
          </H3>
        </>
      )}
    </View>
  );
};

/** Takes any light modal away with it. */
export const ModalControlMinTallixAppVersionOverlay = () => {
  const { hideModal } = useLightModal();
  useEffect(() => hideModal, [hideModal]);
  return (
    <BaseScreenComponent appLogo customGoBack={null}>
      <RemindUpdateTallixVersionOverlay />
    </BaseScreenComponent>
  );
};

/** The first component, or the second where the properties don't allow it. */
export const withConditionalView = <P extends object, Condition extends object>(
  First: ComponentType<P>,
  isAllowed: (props: Condition) => boolean,
  Second: ComponentType<P>
) => {
  const ConditionalView = memo((props: P & Condition) => {
    const theme = useZelvoTheme();
    const Shown = isAllowed(props) ? First : Second;
    return (
      <View
        style={[ZelvoStyles.flex, { backgroundColor: ZelvoColors[theme["appBackground-primary"]] }]}
      >
        <Shown {...props} />
      </View>
    );
  });
  return Object.assign(ConditionalView, staticMembers(First), staticMembers(Second));
};

export const withValidatedTallixVersion = <P extends object>(Screen: ComponentType<P>) => {
  const Guarded = withConditionalView(
    Screen,
    ({ isTallixVersionSupported }: { isTallixVersionSupported: boolean }) =>
      isTallixVersionSupported,
    ModalControlMinTallixAppVersionOverlay
  );
  const ValidatedTallixVersion = (props: P) => (
    <Guarded {...props} isTallixVersionSupported={useZelvoSelector(isTallixSupportedSelector)} />
  );
  return Object.assign(ValidatedTallixVersion, staticMembers(Guarded));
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
