/** Reads the identity card that is held to the phone, and leads on to what comes of it. */
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { getCieUatEndpoint } from "@/app/config/cieTestIdp";
import { isDevEnv } from "@/app/config/environment";
import { ROUTES } from "@/app/store/routes";
import {
  trackLoginCieCardReaderScreen,
  trackLoginCieCardReadingError,
  trackLoginCieCardReadingSuccess
} from "@/features/login/analytics";
import { type CardLogin, cardLogin } from "@/features/login/cardLogin";
import {
  cardFailures,
  doneShownMs,
  getIosSheetTexts,
  getTextForState,
  ReadingState
} from "@/features/login/cardReading";
import { useAssistanceLog } from "@/features/support/hooks";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { cardReader } from "@/platform/cardReader";
import { haptics } from "@/platform/haptics";
import { os } from "@/platform/os";
import type { CardReaderEvent } from "@/platform/types";
import { isCieLoginUatEnabledSelector } from "@/session/store/cie";
import { cieAuthenticationError } from "@/session/store/cieActions";
import { useScreenReaderEnabled } from "@/ui/accessibility";
import { useZelvoStore } from "@/ui/hooks/store";

const VIBRATION_MS = 100;

/** A card that stays at the phone would be read again, with the same PIN, and lose its last tries. */
const stopReading = () => {
  cardReader.removeAllListeners();
  void cardReader.stopListeningNFC().catch(() => undefined);
};

export const useCardReading = () => {
  const navigation = useZelvoNavigation();
  const { dispatch, getState } = useZelvoStore();
  const log = useAssistanceLog();
  const isScreenReaderOn = useScreenReaderEnabled();
  const [readingState, setReadingState] = useState(ReadingState.waiting_card);
  const [texts, setTexts] = useState(() => getTextForState(ReadingState.waiting_card));
  // events follow each other faster than the screen is drawn
  const newestState = useRef(readingState);
  const login = useRef<CardLogin | undefined>(undefined);
  const isOpen = useRef(false);
  const done = useRef<ReturnType<typeof setTimeout> | undefined>(undefined);

  const enter = (state: ReadingState) => {
    newestState.current = state;
    setReadingState(state);
  };
  const show = (state: ReadingState, errorMessage?: string) => {
    enter(state);
    setTexts(getTextForState(state, errorMessage));
  };
  const report = (reason: string, cieDescription: string) => {
    dispatch(cieAuthenticationError({ reason, cieDescription }));
    trackLoginCieCardReadingError();
    haptics.vibrate(VIBRATION_MS);
  };

  const onEvent = useEffectEvent(
    ({ event, attemptsLeft }: { event: CardReaderEvent; attemptsLeft: number }) => {
      log(event);
      if (event === "ON_TAG_DISCOVERED" && newestState.current !== ReadingState.reading) {
        show(ReadingState.reading);
        haptics.vibrate(VIBRATION_MS);
      }
      const failure = cardFailures[event];
      if (!failure) {
        return;
      }
      const description = failure.description ? I18n.t(failure.description) : "";
      report(event, description);
      show(ReadingState.error, description);
      if (!failure.screen) {
        return;
      }
      stopReading();
      if (failure.screen === ROUTES.CIE_WRONG_PIN_SCREEN) {
        const remainingCount = event === "ON_CARD_PIN_LOCKED" ? 0 : attemptsLeft;
        navigation.replace(failure.screen, { remainingCount });
      } else {
        navigation.replace(failure.screen);
      }
    }
  );
  const onError = useEffectEvent(({ message }: Error) => {
    log(message);
    report("GENERIC", message);
    enter(ReadingState.error);
  });
  const onSuccess = useEffectEvent((cieConsentUri: string) => {
    stopReading();
    log("authentication SUCCESS");
    show(ReadingState.completed);
    done.current = setTimeout(() => {
      trackLoginCieCardReadingSuccess();
      navigation.replace(ROUTES.CIE_CONSENT_DATA_USAGE, { cieConsentUri });
    }, doneShownMs(isScreenReaderOn));
  });

  const start = async ({ ciePin, authorizationUri }: CardLogin) => {
    try {
      cardReader.removeAllListeners();
      cardReader.onEvent(event => onEvent(event));
      cardReader.onError(error => onError(error));
      cardReader.onSuccess(url => onSuccess(url));
      cardReader.enableLog(isDevEnv);
      cardReader.setCustomIdpUrl(
        isCieLoginUatEnabledSelector(getState()) ? getCieUatEndpoint() : null
      );
      await cardReader.setPin(ciePin);
      cardReader.setAuthenticationUrl(authorizationUri);
      await cardReader.start(os.isIos ? getIosSheetTexts() : undefined);
      await cardReader.startListeningNFC();
      if (isOpen.current) {
        show(ReadingState.waiting_card);
      } else {
        stopReading();
      }
    } catch {
      enter(ReadingState.error);
    }
  };
  const open = useEffectEvent(() => {
    trackLoginCieCardReaderScreen();
    login.current ??= cardLogin.take();
    if (login.current) {
      void start(login.current);
    } else {
      navigation.goBack();
    }
  });
  useEffect(() => {
    isOpen.current = true;
    open();
    return () => {
      isOpen.current = false;
      clearTimeout(done.current);
      stopReading();
    };
  }, []);

  return {
    readingState,
    texts,
    restart: () => login.current && void start(login.current)
  };
};
