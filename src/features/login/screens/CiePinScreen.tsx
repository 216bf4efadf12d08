import { useIsFocused } from "@react-navigation/native";
import { useEffect, useEffectEvent, useState } from "react";
import { Keyboard } from "react-native";
import { ROUTES } from "@/app/store/routes";
import * as pot from "@/core/pot";
import { VSpacer } from "@/design/Spacers";
import { trackLoginCiePinInfo, trackLoginCiePinScreen } from "@/features/login/analytics";
import { cardLogin } from "@/features/login/cardLogin";
import { CIE_PIN_LENGTH, CiePinEntry } from "@/features/login/components/CiePinEntry";
import { CieRequestAuthenticationOverlay } from "@/features/login/components/CieRequestAuthenticationOverlay";
import { SessionLengthBanner } from "@/features/login/components/SessionLengthBanner";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { isNfcEnabledSelector } from "@/session/store/cie";
import { nfcIsEnabled } from "@/session/store/cieActions";
import { useZelvoStore } from "@/ui/hooks/store";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { BottomTopAnimation, useLightModal } from "@/ui/LightModal";

export const CiePinScreen = () => {
  const navigation = useZelvoNavigation();
  const { dispatch, getState } = useZelvoStore();
  const { showAnimatedModal, hideModal } = useLightModal();
  const [ciePin, setCiePin] = useState("");
  const [attempt, setAttempt] = useState(1);
  const isFocused = useIsFocused();

  useOnFirstRender(trackLoginCiePinScreen);
  useEffect(() => {
    if (isFocused) {
      // the citizen came back before the card was read: the PIN typed earlier is dropped
      cardLogin.take();
    }
  }, [isFocused]);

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
    <CiePinEntry
      pin={ciePin}
      onPinChange={setCiePin}
      attempt={attempt}
      onHelp={trackLoginCiePinInfo}
    >
      <VSpacer size={24} />
      <SessionLengthBanner />
    </CiePinEntry>
  );
};
