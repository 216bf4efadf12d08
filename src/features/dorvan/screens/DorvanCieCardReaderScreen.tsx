/** The identity card is held to the phone; then its provider's pages ask for the citizen's consent. */
import { useFocusEffect } from "@react-navigation/native";
import * as O from "fp-ts/Option";
import { useEffect, useEffectEvent, useState } from "react";
import { StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { dorvanIdpHintTest } from "@/app/config";
import { ZelvoColors } from "@/design/colors";
import { ZelvoStyles } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import {
  trackDorvanCieCardReading,
  trackDorvanCieCardReadingFailure,
  trackDorvanCieCardReadingSuccess,
  trackDorvanErrorCardReading
} from "@/features/dorvan/analytics";
import {
  selectCieAuthUrlOption,
  selectCiePin,
  selectIsReadingCieCard,
  useEidIssuance,
  useEidIssuanceSelector
} from "@/features/dorvan/eidIssuance";
import { ciePinRedirectUri } from "@/features/dorvan/identityProviders";
import { DORVAN_ROUTES } from "@/features/dorvan/store/routes";
import { doneShownMs, getTextForState, ReadingState } from "@/features/login/cardReading";
import { CieCardReadingContent } from "@/features/login/components/CieCardReadingContent";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { outOfReach, useScreenReaderEnabled } from "@/ui/accessibility";
import { useIsInFront } from "@/ui/hooks/useIsInFront";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";
import { LoadingScreenContent } from "@/ui/LoadingScreenContent";
import { CieError, CieErrorType } from "@/walletProtocol/cie/CieError";
import { WebViewComponent } from "@/walletProtocol/cie/WebViewComponent";

const { WRONG_PIN, WRONG_CARD, CIE_EXPIRED_SCREEN, UNEXPECTED_ERROR } =
  DORVAN_ROUTES.IDENTIFICATION.CIE;

/** What became of one authorisation; the next one begins anew. */
interface Reading {
  readonly authUrl: string;
  readonly state?: ReadingState;
  readonly isConsentShown?: boolean;
  /** the address that the provider's pages ended at, or why they didn't */
  readonly end?: string | Error;
}

export const DorvanCieCardReaderScreen = () => {
  const machine = useEidIssuance();
  const { navigate } = useZelvoNavigation();
  const isInFront = useIsInFront();
  const isScreenReaderOn = useScreenReaderEnabled();
  const backgroundColor = ZelvoColors[useZelvoTheme()["appBackground-primary"]];
  const pin = useEidIssuanceSelector(selectCiePin);
  const isWaitedFor = useEidIssuanceSelector(selectIsReadingCieCard);
  const authUrl = O.toUndefined(useEidIssuanceSelector(selectCieAuthUrlOption));
  const [reading, setReading] = useState<Reading>();
  const { state, isConsentShown = false, end } = reading ?? {};
  useFocusEffect(trackDorvanCieCardReading);

  // a screen that is just being left doesn't take the next PIN's authorisation
  if (isWaitedFor && isInFront && authUrl !== undefined && authUrl !== reading?.authUrl) {
    setReading({ authUrl });
  }
  const change = (changes: Partial<Reading>) => setReading(now => now && { ...now, ...changes });
  const finish = (how: string | Error) => setReading(now => now && { ...now, end: now.end ?? how });

  const isRead = state === ReadingState.completed;
  const showConsentLater = useEffectEvent(() =>
    setTimeout(() => change({ isConsentShown: true }), doneShownMs(isScreenReaderOn))
  );
  useEffect(() => {
    if (!isRead) {
      return undefined;
    }
    trackDorvanCieCardReadingSuccess();
    const timer = showConsentLater();
    return () => clearTimeout(timer);
  }, [isRead]);

  const onError = (error: Error) => {
    if (!(error instanceof CieError) || error.type !== CieErrorType.NFC_ERROR) {
      finish(error);
      return;
    }
    if (error.message === "APDU not supported") {
      trackDorvanCieCardReadingFailure({ reason: error.message });
    }
    trackDorvanErrorCardReading();
    change({ state: ReadingState.error });
  };
  const showFailure = (error: Error) => {
    const { type, attemptsLeft = 0 } = error instanceof CieError ? error : new CieError(error);
    switch (type) {
      case CieErrorType.PIN_ERROR:
      case CieErrorType.PIN_LOCKED:
        navigate(WRONG_PIN, { remainingCount: attemptsLeft });
        break;
      case CieErrorType.TAG_NOT_VALID:
        trackDorvanCieCardReadingFailure({ reason: "unknown card" });
        navigate(WRONG_CARD);
        break;
      case CieErrorType.CERTIFICATE_ERROR:
        navigate(CIE_EXPIRED_SCREEN);
        break;
      default:
        trackDorvanCieCardReadingFailure({ reason: "KO" });
        navigate(UNEXPECTED_ERROR);
    }
  };
  useWhenInFront(end, how => {
    if (typeof how === "string") {
      machine.send({ type: "cie-identification-completed", url: how });
    } else {
      showFailure(how);
    }
  });

  return (
    <View style={[ZelvoStyles.flex, { backgroundColor }]}>
      <View
        style={isConsentShown ? ZelvoStyles.flex : styles.unseen}
        {...(!isConsentShown && outOfReach)}
      >
        <SafeAreaView style={ZelvoStyles.flex}>
          {isWaitedFor && reading && reading.authUrl === authUrl && end === undefined && (
            <WebViewComponent
              key={reading.authUrl}
              authUrl={reading.authUrl}
              pin={pin}
              useUat={dorvanIdpHintTest}
              redirectUrl={ciePinRedirectUri}
              onEvent={event => change({ state: ReadingState[event] })}
              onSuccess={finish}
              onError={onError}
            />
          )}
        </SafeAreaView>
      </View>
      {!isConsentShown &&
        (state ? (
          <CieCardReadingContent
            readingState={state}
            texts={getTextForState(state, I18n.t("authentication.cie.card.error.onTagLost"))}
            onClose={() => machine.send({ type: "close" })}
          />
        ) : (
          <LoadingScreenContent contentTitle={I18n.t("global.genericWaiting")} />
        ))}
    </View>
  );
};

const styles = StyleSheet.create({
  // the provider's pages run all the same
  unseen: { width: 0, height: 0, overflow: "hidden" }
});
