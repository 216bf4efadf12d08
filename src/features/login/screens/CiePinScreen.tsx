import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { Keyboard, KeyboardAvoidingView, ScrollView, StyleSheet } from "react-native";
import { pinPukHelpUrl } from "@/app/config";
import { ROUTES } from "@/app/store/routes";
import * as pot from "@/core/pot";
import { withTrailingPoliceCarLightEmojii } from "@/core/text";
import { OTPInput } from "@/design/CodeInput";
import { ZelvoStyles, ZelvoVisualCostants } from "@/design/constants";
import { VSpacer } from "@/design/Spacers";
import { H3, LabelLink } from "@/design/Text";
import { trackLoginCiePinInfo, trackLoginCiePinScreen } from "@/features/login/analytics";
import { cardLogin } from "@/features/login/cardLogin";
import { CieRequestAuthenticationOverlay } from "@/features/login/components/CieRequestAuthenticationOverlay";
import { SessionLengthBanner } from "@/features/login/components/SessionLengthBanner";
import { I18n } from "@/i18n/engine";
import { openWebUrl } from "@/navigation/links/openLink";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { os } from "@/platform/os";
import type { TextInput } from "@/platform/Text";
import { isCieLoginUatEnabledSelector, isNfcEnabledSelector } from "@/session/store/cie";
import { nfcIsEnabled } from "@/session/store/cieActions";
import { setAccessibilityFocus } from "@/ui/accessibility";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/bottomSheet";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { BottomTopAnimation, useLightModal } from "@/ui/LightModal";
import { LegacyMarkdown } from "@/ui/markdown/Markdown";

const CIE_PIN_LENGTH = 8;
const READER_FOCUS_DELAY_MS = 300;

const PinHelp = () => (
  <>
    <LegacyMarkdown avoidTextSelection>{I18n.t("bottomSheets.ciePin.content")}</LegacyMarkdown>
    <VSpacer size={8} />
    <LabelLink onPress={() => openWebUrl(pinPukHelpUrl)}>
      {I18n.t("authentication.cie.pin.bottomSheetCTA")}
    </LabelLink>
  </>
);

export const CiePinScreen = () => {
  const navigation = useZelvoNavigation();
  const { dispatch, getState } = useZelvoStore();
  const { showAnimatedModal, hideModal } = useLightModal();
  const [ciePin, setCiePin] = useState("");
  const [attempt, setAttempt] = useState(1);
  const isFocused = useIsFocused();
  const pinEntry = useRef<TextInput>(null);
  const isUat = useZelvoSelector(isCieLoginUatEnabledSelector);
  const { bottomSheet, present } = useZelvoBottomSheetAutoresizableModal({
    title: I18n.t("bottomSheets.ciePin.title"),
    component: <PinHelp />
  });

  useOnFirstRender(trackLoginCiePinScreen);
  useEffect(() => {
    if (isFocused) {
      // back from the way to the reader: the PIN typed before goes unread
      cardLogin.take();
      setAccessibilityFocus(pinEntry, READER_FOCUS_DELAY_MS);
    }
  }, [isFocused]);
  useHeaderSecondLevel({
    title: withTrailingPoliceCarLightEmojii("", isUat),
    supportRequest: true,
    contextualHelpMarkdown: {
      title: "authentication.cie.pin.contextualHelpTitle",
      body: "authentication.cie.pin.contextualHelpBody"
    }
  });

  const reset = () => {
    setCiePin("");
    hideModal();
  };
  const startOver = () => {
    reset();
    setAttempt(number => number + 1);
  };
  const goOn = (authorizationUri: string) => {
    cardLogin.begin({ ciePin, authorizationUri });
    const isNfcOn = pot.getOrElse(isNfcEnabledSelector(getState()), false);
    reset();
    navigation.navigate(ROUTES.AUTHENTICATION, {
      screen: isNfcOn ? ROUTES.CIE_CARD_READER_SCREEN : ROUTES.CIE_ACTIVATE_NFC_SCREEN
    });
  };
  const requestAuthentication = useEffectEvent(() => {
    dispatch(nfcIsEnabled.request());
    Keyboard.dismiss();
    showAnimatedModal(
      <CieRequestAuthenticationOverlay onClose={startOver} onSuccess={goOn} />,
      BottomTopAnimation
    );
  });
  const isComplete = ciePin.length === CIE_PIN_LENGTH;
  useEffect(() => {
    if (isComplete) {
      requestAuthentication();
    }
  }, [isComplete]);

  return (
    <KeyboardAvoidingView
      style={ZelvoStyles.flex}
      behavior={os.isIos ? "padding" : undefined}
      keyboardVerticalOffset={ZelvoVisualCostants.headerHeight}
    >
      <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        <H3 role="heading">{I18n.t("authentication.cie.pin.pinCardTitle")}</H3>
        <VSpacer size={8} />
        <LabelLink
          onPress={() => {
            trackLoginCiePinInfo();
            present();
          }}
        >
          {I18n.t("authentication.cie.pin.subtitleCTA")}
        </LabelLink>
        <VSpacer size={24} />
        <OTPInput
          // the cursor comes back with the screen, and for another attempt
          key={`${isFocused} ${attempt}`}
          ref={pinEntry}
          secret
          autoFocus={isFocused}
          value={ciePin}
          length={CIE_PIN_LENGTH}
          onValueChange={setCiePin}
          accessibilityLabel={I18n.t("authentication.cie.pin.accessibility.label")}
          accessibilityHint={I18n.t("authentication.cie.pin.accessibility.hint")}
          deleteButtonAccessibilityLabel={I18n.t(
            "authentication.cie.pin.accessibility.deleteLabel",
            {
              number: ciePin.at(-1) ?? ""
            }
          )}
          testID="cie-pin"
        />
        <VSpacer size={24} />
        <SessionLengthBanner />
      </ScrollView>
      {bottomSheet}
    </KeyboardAvoidingView>
  );
};

const styles = StyleSheet.create({
  content: { paddingHorizontal: ZelvoVisualCostants.appMarginDefault, paddingVertical: 16 }
});
