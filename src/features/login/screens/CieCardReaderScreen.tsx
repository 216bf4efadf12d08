/** The identity card is held to the phone, which reads it. */
import { CommonActions } from "@react-navigation/native";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { cieTestIdpUrl } from "@/app/config";
import { isDevEnv } from "@/app/config/environment";
import { ROUTES } from "@/app/store/routes";
import { ButtonLink, ButtonSolid } from "@/design/Button";
import { ZelvoColors } from "@/design/colors";
import { ZelvoVisualCostants } from "@/design/constants";
import { useInteractiveColor } from "@/design/contexts";
import type { ZelvoPictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { Body, H3 } from "@/design/Text";
import { cardLogin } from "@/features/login/cardLogin";
import {
  trackLoginCieCardReaderScreen,
  trackLoginCieCardReadingError,
  trackLoginCieCardReadingSuccess
} from "@/features/login/cieAnalytics";
import {
  CieCardReadingAnimation,
  ReadingState
} from "@/features/login/components/CieCardReadingAnimation";
import { useAssistanceLog } from "@/features/support/hooks";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { cardReader } from "@/platform/cardReader";
import { haptics } from "@/platform/haptics";
import { os } from "@/platform/os";
import { screenReader } from "@/platform/screenReader";
import type { CardReaderEvent } from "@/platform/types";
import { isCieLoginUatEnabledSelector } from "@/session/store/cie";
import { cieAuthenticationError } from "@/session/store/cieActions";
import { useScreenReaderEnabled } from "@/ui/accessibility";
import { useZelvoStore } from "@/ui/hooks/store";

const VIBRATION_MS = 100;

/** The identity provider that the card reader talks to; null: the card issuer's own. */
export const getCieUatEndpoint = (): string | null => cieTestIdpUrl ?? null;

const iosTexts = () => ({
  readingInstructions: I18n.t("authentication.cie.card.iosAlert.readingInstructions"),
  moreTags: I18n.t("authentication.cie.card.iosAlert.moreTags"),
  readingInProgress: I18n.t("authentication.cie.card.iosAlert.readingInProgress"),
  readingSuccess: I18n.t("authentication.cie.card.iosAlert.readingSuccess"),
  invalidCard: I18n.t("authentication.cie.card.iosAlert.invalidCard"),
  tagLost: I18n.t("authentication.cie.card.iosAlert.tagLost"),
  cardLocked: I18n.t("authentication.cie.card.iosAlert.cardLocked"),
  wrongPin1AttemptLeft: I18n.t("authentication.cie.card.iosAlert.wrongPin1AttemptLeft"),
  wrongPin2AttemptLeft: I18n.t("authentication.cie.card.iosAlert.wrongPin2AttemptLeft"),
  genericError: I18n.t("authentication.cie.card.iosAlert.genericError")
});

interface Failure {
  readonly description: "onTagLost" | "unknownCardContent" | "generic" | "tryAgain" | "apdu" | "";
  /** explains it; without one the citizen tries again here */
  readonly screen?: string;
}

const wrongCard = ROUTES.CIE_WRONG_CARD_SCREEN;
const wrongPin = ROUTES.CIE_WRONG_PIN_SCREEN;
const failures: Partial<Record<CardReaderEvent, Failure>> = {
  "Function not supported": { description: "", screen: wrongCard },
  TAG_ERROR_NFC_NOT_SUPPORTED: { description: "unknownCardContent", screen: wrongCard },
  ON_TAG_DISCOVERED_NOT_CIE: { description: "unknownCardContent", screen: wrongCard },
  AUTHENTICATION_ERROR: { description: "generic", screen: ROUTES.CIE_UNEXPECTED_ERROR },
  ON_NO_INTERNET_CONNECTION: { description: "tryAgain", screen: ROUTES.CIE_UNEXPECTED_ERROR },
  EXTENDED_APDU_NOT_SUPPORTED: {
    description: "apdu",
    screen: ROUTES.CIE_EXTENDED_APDU_NOT_SUPPORTED_SCREEN
  },
  "Transmission Error": { description: "onTagLost" },
  ON_TAG_LOST: { description: "onTagLost" },
  "PIN Locked": { description: "generic", screen: wrongPin },
  ON_CARD_PIN_LOCKED: { description: "generic", screen: wrongPin },
  ON_PIN_ERROR: { description: "tryAgain", screen: wrongPin },
  CERTIFICATE_EXPIRED: { description: "generic", screen: ROUTES.CIE_EXPIRED_SCREEN },
  CERTIFICATE_REVOKED: { description: "generic", screen: ROUTES.CIE_EXPIRED_SCREEN }
};

const describe = (description: Failure["description"]): string => {
  switch (description) {
    case "":
      return "";
    case "apdu":
      return I18n.t("authentication.cie.nfc.apduNotSupported");
    default:
      return I18n.t(`authentication.cie.card.error.${description}`);
  }
};

interface Texts {
  readonly title: string;
  readonly subtitle?: string;
  /** only said */
  readonly content?: string;
}

const getTextForState = (state: ReadingState, errorMessage: string): Texts => {
  switch (state) {
    case ReadingState.reading:
      return {
        title: I18n.t("authentication.cie.card.readerCardTitle"),
        content: I18n.t("authentication.cie.card.readerCardFooter")
      };
    case ReadingState.completed: {
      const done = I18n.t("authentication.cie.card.cieCardValid");
      return { title: done, content: done };
    }
    case ReadingState.error: {
      const title = I18n.t("authentication.cie.card.error.readerCardLostTitle");
      return os.isIos
        ? { title }
        : {
            title,
            subtitle: I18n.t("authentication.cie.card.error.onTagLost"),
            content: errorMessage
          };
    }
    default:
      return os.isIos
        ? {
            title: I18n.t("authentication.cie.card.titleiOS"),
            subtitle: I18n.t("authentication.cie.card.layCardMessageHeaderiOS")
          }
        : {
            title: I18n.t("authentication.cie.card.title"),
            subtitle: I18n.t("authentication.cie.card.layCardMessageHeader"),
            content: I18n.t("authentication.cie.card.layCardMessageFooter")
          };
  }
};

const getPictogramName = (state: ReadingState): ZelvoPictogram => {
  switch (state) {
    case ReadingState.completed:
      return "success";
    case ReadingState.error:
      return "empty";
    default:
      return os.isIos ? "nfcScaniOS" : "nfcScanAndroid";
  }
};

/** How long "Done!" stays, so that it can be seen or heard. */
const doneShownMs = (isReaderOn: boolean) => {
  if (isReaderOn) {
    return 5000;
  }
  return os.isIos ? 0 : 1700;
};

/** A card that stays at the phone would be read again, with the same PIN, and lose its last tries. */
const stopReading = () => {
  cardReader.removeAllListeners();
  void cardReader.stopListeningNFC().catch(() => undefined);
};

export const CieCardReaderScreenWrapper = () => {
  const navigation = useZelvoNavigation();
  const { dispatch, getState } = useZelvoStore();
  const log = useAssistanceLog();
  const isScreenReaderOn = useScreenReaderEnabled();
  const color = ZelvoColors[useInteractiveColor()];
  const [shown, setShown] = useState({ state: ReadingState.waiting_card, errorMessage: "" });
  // events follow each other faster than the screen is drawn
  const readingState = useRef(ReadingState.waiting_card);
  const done = useRef<ReturnType<typeof setTimeout> | undefined>(undefined);

  const show = (state: ReadingState, errorMessage = "") => {
    readingState.current = state;
    setShown({ state, errorMessage });
  };
  const setError = (reason: string, description: string) => {
    dispatch(cieAuthenticationError({ reason, cieDescription: description }));
    trackLoginCieCardReadingError();
    show(ReadingState.error, description);
    haptics.vibrate(VIBRATION_MS);
  };

  const handleCieEvent = ({
    event,
    attemptsLeft
  }: {
    event: CardReaderEvent;
    attemptsLeft: number;
  }) => {
    log(event);
    if (event === "ON_TAG_DISCOVERED") {
      if (readingState.current !== ReadingState.reading) {
        show(ReadingState.reading);
        haptics.vibrate(VIBRATION_MS);
      }
      return;
    }
    const failure = failures[event];
    if (!failure) {
      return;
    }
    setError(event, describe(failure.description));
    if (failure.screen) {
      stopReading();
      navigation.replace(
        failure.screen,
        failure.screen === wrongPin
          ? { remainingCount: event === "ON_CARD_PIN_LOCKED" ? 0 : attemptsLeft }
          : undefined
      );
    }
  };
  const handleCieError = (error: Error) => {
    log(error.message);
    setError("GENERIC", error.message);
  };
  const handleCieSuccess = (cieConsentUri: string) => {
    if (readingState.current === ReadingState.completed) {
      return;
    }
    log("authentication SUCCESS");
    show(ReadingState.completed);
    done.current = setTimeout(() => {
      trackLoginCieCardReadingSuccess();
      navigation.replace(ROUTES.CIE_CONSENT_DATA_USAGE, { cieConsentUri });
    }, doneShownMs(isScreenReaderOn));
  };

  const startReading = async () => {
    const login = cardLogin.current();
    if (!login) {
      navigation.goBack();
      return;
    }
    try {
      cardReader.removeAllListeners();
      cardReader.onEvent(event => onEvent(event));
      cardReader.onError(error => onError(error));
      cardReader.onSuccess(url => onSuccess(url));
      cardReader.enableLog(isDevEnv);
      cardReader.setCustomIdpUrl(
        isCieLoginUatEnabledSelector(getState()) ? getCieUatEndpoint() : null
      );
      await cardReader.setPin(login.ciePin);
      cardReader.setAuthenticationUrl(login.authorizationUri);
      await cardReader.start(os.isIos ? iosTexts() : undefined);
      await cardReader.startListeningNFC();
      if (!isOpen.current) {
        stopReading();
        return;
      }
      show(ReadingState.waiting_card);
    } catch {
      show(ReadingState.error);
    }
  };
  const isOpen = useRef(true);
  const onEvent = useEffectEvent(handleCieEvent);
  const onError = useEffectEvent(handleCieError);
  const onSuccess = useEffectEvent(handleCieSuccess);
  const start = useEffectEvent(startReading);
  useEffect(() => {
    isOpen.current = true;
    trackLoginCieCardReaderScreen();
    void start();
    return () => {
      isOpen.current = false;
      clearTimeout(done.current);
      stopReading();
      cardLogin.forget();
    };
  }, []);

  const { title, subtitle, content } = getTextForState(shown.state, shown.errorMessage);
  useEffect(() => {
    if (content) {
      screenReader.announce(content);
    }
  }, [content]);

  const handleCancel = () =>
    navigation.dispatch(
      CommonActions.reset({ index: 0, routes: [{ name: ROUTES.AUTHENTICATION_LANDING }] })
    );
  return (
    <SafeAreaView style={styles.screen}>
      <ScrollView centerContent contentContainerStyle={styles.content}>
        <CieCardReadingAnimation
          readingState={shown.state}
          circleColor={color}
          pictogramName={getPictogramName(shown.state)}
        />
        <VSpacer size={32} />
        <H3
          role="heading"
          accessibilityLabel={subtitle ? `${title}. ${subtitle}` : title}
          style={styles.text}
        >
          {title}
        </H3>
        {subtitle && (
          <>
            <VSpacer size={8} />
            <Body style={styles.text}>{subtitle}</Body>
          </>
        )}
        {shown.state !== ReadingState.completed && (
          <View style={styles.footer}>
            <VSpacer size={24} />
            {os.isIos && (
              <>
                <ButtonSolid
                  label={I18n.t("authentication.cie.nfc.retry")}
                  onPress={() => void startReading()}
                />
                <VSpacer size={24} />
              </>
            )}
            <View style={styles.link}>
              <ButtonLink label={I18n.t("global.buttons.close")} onPress={handleCancel} />
            </View>
          </View>
        )}
      </ScrollView>
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: ZelvoColors.white },
  content: {
    flexGrow: 1,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: ZelvoVisualCostants.appMarginDefault
  },
  text: { textAlign: "center" },
  footer: { alignItems: "center" },
  link: { alignSelf: "center" }
});
