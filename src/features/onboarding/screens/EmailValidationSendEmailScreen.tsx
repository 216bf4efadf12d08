/** Waits until the citizen has confirmed the address by the link in the e-mail. */
import { StackActions, useIsFocused } from "@react-navigation/native";
import * as O from "fp-ts/Option";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { ROUTES } from "@/app/store/routes";
import * as pot from "@/core/pot";
import { ButtonLink, ButtonOutline, ButtonSolid } from "@/design/Button";
import { ZelvoStyles, ZelvoVisualCostants } from "@/design/constants";
import { useReadFrom } from "@/design/headers/parts";
import { Pictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { Body, H3 } from "@/design/Text";
import { ZelvoToast } from "@/design/toasts";
import {
  trackEmailValidation,
  trackEmailValidationSuccess,
  trackEmailValidationSuccessConfirmed,
  trackResendValidationEmail
} from "@/features/onboarding/analytics";
import { useFlow, useIsFirstOnboarding } from "@/features/onboarding/hooks/useFlow";
import { emailValidationSelector } from "@/features/onboarding/store/emailValidation";
import { emailAcknowledged } from "@/features/onboarding/store/onboardingActions";
import { isEmailValidatedSelector, profileEmailSelector } from "@/features/profile/store/profile";
import {
  acknowledgeOnEmailValidation,
  emailValidationPollingStart,
  emailValidationPollingStop,
  startEmailValidation
} from "@/features/profile/store/profileActions";
import { I18n } from "@/i18n/engine";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { CountdownProvider, useCountdown } from "@/ui/Countdown";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useBackGesture } from "@/ui/hooks/useBackGesture";
import { useHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { ProgressIndicator } from "@/ui/ProgressIndicator";
import { SectionStatusComponent } from "@/ui/SectionStatus";

/**
 * Seconds before the mail can be asked for again. It is both the timer's length and the divisor of
 * the progress bar, so the two must stay equal: with 45 s left the bar stands at 45 / 60 * 100 =
 * 75.
 */
const COUNTDOWN_S = 60;

/**
 * Must be rendered inside a CountdownProvider, whose timer it starts on mounting. It reports the
 * end through the callback when the count reaches 0; the parent then unmounts it, and a later
 * mount begins a fresh count.
 */
export const Countdown = ({ onContdownCompleted }: { onContdownCompleted: () => void }) => {
  const { timerCount, startTimer } = useCountdown();
  // The parent passes a new arrow function on every render. Wrapping it keeps it out of the
  // effect's dependencies, so a re-render while the count is 0 doesn't report the end twice.
  const complete = useEffectEvent(onContdownCompleted);
  useEffect(() => startTimer?.(), [startTimer]);
  useEffect(() => {
    if (timerCount === 0) {
      complete();
    }
  }, [timerCount]);
  return (
    <View style={styles.wide}>
      <ProgressIndicator progress={(timerCount / COUNTDOWN_S) * 100} />
      <VSpacer size={8} />
      <Body style={styles.text}>
        {`${I18n.t("email.newvalidate.countdowntext")} `}
        <Body weight="Semibold">{`${timerCount}s`}</Body>
      </Body>
    </View>
  );
};

/** How far the validation is. Each standing is a new element, from which a screen reader reads on. */
const Standing = (texts: { title: string; subtitle: string; email: string }) => {
  // The screen keys this component by the confirmed and counting flags. When the countdown ends
  // the key goes from "false true" to "false false", so React mounts a new view and the hook below
  // runs for it afresh.
  const element = useRef<View>(null);
  useReadFrom(element, true);
  return (
    <View ref={element} accessible role="heading" style={styles.wide}>
      <H3 style={styles.text}>{texts.title}</H3>
      <VSpacer size={8} />
      <Body style={styles.text}>
        {texts.subtitle}
        <Body weight="Semibold">{texts.email}</Body>
      </Body>
    </View>
  );
};

/**
 * Serves onboarding, the profile and signing alike; the route parameters tell them apart. The
 * confirmed flag of the stored profile drives the page: while it is false the page polls and
 * offers to edit the address or resend the mail, and once it turns true the polling stops and
 * "Continue" takes their place.
 */
export const EmailValidationSendEmailScreen = () => {
  const {
    isOnboarding = false,
    sendEmailAtFirstRender,
    isKestoEditEmailFlow,
    isDetour = false
  } = useScreenParams(ROUTES.ONBOARDING_EMAIL_VERIFICATION_SCREEN);
  const navigation = useZelvoNavigation();
  const dispatch = useZelvoDispatch();
  // During onboarding the header is hidden, the back gesture is off and the hardware back handler
  // returns true, which marks the press as handled. The page is then left through its own buttons.
  // Elsewhere, going back works as usual.
  useHeaderSecondLevel({ title: "", headerShown: !isOnboarding });
  useBackGesture(!isOnboarding);
  useHardwareBackButton(() => isOnboarding);
  const isFirst = useIsFirstOnboarding();
  const flow = useFlow(isOnboarding);
  const email = O.toUndefined(useZelvoSelector(profileEmailSelector)) ?? "";
  const isValidated = useZelvoSelector(isEmailValidatedSelector);
  const { sendEmailValidationRequest } = useZelvoSelector(emailValidationSelector);
  // Counting starts at once, even if this page sent no mail itself, so the resend button first
  // shows after 60 seconds or after a failed request. The next flag likewise starts true and turns
  // false on a failure.
  const [isCounting, setIsCounting] = useState(true);
  const [hasGoneOut, setHasGoneOut] = useState(true);

  useOnFirstRender(() => {
    if (sendEmailAtFirstRender && !isValidated) {
      dispatch(startEmailValidation.request());
    }
  });
  // a payment may open another such page over this one, which ends the polling as it goes
  const isAwaited = useIsFocused() && !isValidated;
  // The cleanup runs on loss of focus, on confirmation and on unmounting, so each start is paired
  // with a stop. Depending on focus is what restarts the polling when a page above has gone; an
  // effect run just on mounting would leave it stopped.
  useEffect(() => {
    if (!isAwaited) {
      return undefined;
    }
    dispatch(emailValidationPollingStart());
    return () => void dispatch(emailValidationPollingStop());
  }, [isAwaited, dispatch]);
  // Runs on mounting and again when the flag changes, so a visit that starts unconfirmed and ends
  // confirmed is tracked once as each.
  useEffect(() => {
    const track = isValidated ? trackEmailValidationSuccess : trackEmailValidation;
    track(flow);
  }, [isValidated, flow]);

  // The store may still hold the outcome of an earlier request. Remembering whether the last state
  // was loading lets the effect react to a request that has just ended, instead of showing a toast
  // for an old result on mounting. A ref is enough, since nothing drawn depends on it.
  const wasSending = useRef(false);
  useEffect(() => {
    const isSending = pot.isLoading(sendEmailValidationRequest);
    if (wasSending.current && !isSending) {
      // The error is tested first, so a state that holds both a value and an error counts as a
      // failure. The countdown is then dropped, and the resend button is available without
      // waiting.
      if (pot.isError(sendEmailValidationRequest)) {
        ZelvoToast.error(I18n.t("global.actions.retry"));
        setIsCounting(false);
        setHasGoneOut(false);
      } else if (pot.isSome(sendEmailValidationRequest)) {
        ZelvoToast.success(I18n.t("email.newvalidate.toast"));
        // After a resend this goes from false to true, which mounts a new provider with a full 60
        // seconds. For a mail sent on the first render it is already true, and the running count
        // carries on.
        setIsCounting(true);
        setHasGoneOut(true);
      }
    }
    wasSending.current = isSending;
  }, [sendEmailValidationRequest]);

  // The flow flags travel along to the address page, so that it still knows whether it was reached
  // from onboarding, a signing or a detour. Both targets are nested screens, so the navigator is
  // named first and the screen within it second.
  const onEdit = () => {
    dispatch(acknowledgeOnEmailValidation(undefined));
    const params = {
      isOnboarding,
      isKestoEditEmailFlow,
      isDetour,
      isEditingPreviouslyInsertedEmailMode: true
    };
    navigation.navigate(
      isOnboarding ? ROUTES.ONBOARDING : ROUTES.PROFILE_NAVIGATOR,
      isOnboarding
        ? { screen: ROUTES.ONBOARDING_INSERT_EMAIL_SCREEN, params }
        : { screen: ROUTES.INSERT_EMAIL_SCREEN, params }
    );
  };
  // The order of the cases matters: a first onboarding is acknowledged through the store even if a
  // signing or detour flag is set, and no navigation happens here. For the other two flags the
  // parent goes back, which closes the whole nested stack and not just this page. What remains
  // returns to the first page of its stack.
  const onContinue = () => {
    trackEmailValidationSuccessConfirmed(flow);
    if (isOnboarding || isFirst) {
      dispatch(emailAcknowledged());
    } else if (isKestoEditEmailFlow || isDetour) {
      // to what lies below: a signing that was left meanwhile isn't opened again
      navigation.getParent()?.goBack();
    } else {
      navigation.dispatch(StackActions.popToTop());
    }
  };
  // Confirmation outranks the outcome of sending, so a failed resend no longer shows once the
  // address is confirmed. The subtitles end in a space because the bold address follows directly;
  // after a failure the address stands alone.
  const texts = isValidated
    ? {
        title: I18n.t("email.newvalidemail.title"),
        subtitle: `${I18n.t("email.newvalidemail.subtitle")} `
      }
    : hasGoneOut
      ? {
          title: I18n.t("email.newvalidate.title"),
          subtitle: `${I18n.t("email.newvalidate.subtitle")} `
        }
      : { title: I18n.t("email.validate.send_validation_ko"), subtitle: "" };
  return (
    <SafeAreaView style={ZelvoStyles.flex}>
      <SectionStatusComponent sectionKey="email_validation" />
      <ScrollView centerContent contentContainerStyle={styles.content}>
        <Pictogram name={isValidated ? "emailDotCheck" : "emailDotNotif"} size={120} />
        <VSpacer size={24} />
        <Standing key={`${isValidated} ${isCounting}`} {...texts} email={email} />
        <VSpacer size={24} />
        {isValidated ? (
          <View style={styles.centred}>
            <ButtonSolid label={I18n.t("global.buttons.continue")} onPress={onContinue} />
          </View>
        ) : (
          <>
            <View style={styles.centred}>
              <ButtonLink label={I18n.t("email.newvalidate.link")} onPress={onEdit} />
            </View>
            <VSpacer size={24} />
            {isCounting ? (
              <CountdownProvider timerTiming={COUNTDOWN_S} intervalDuration={1000}>
                <Countdown onContdownCompleted={() => setIsCounting(false)} />
              </CountdownProvider>
            ) : (
              <View style={styles.centred}>
                <ButtonOutline
                  label={I18n.t("email.newvalidate.buttonlabelsentagain")}
                  onPress={() => {
                    // Clears the toast of the previous attempt, so that the one shown when this
                    // request ends can't be mistaken for it.
                    ZelvoToast.hideAll();
                    trackResendValidationEmail(flow);
                    dispatch(startEmailValidation.request());
                  }}
                />
              </View>
            )}
          </>
        )}
      </ScrollView>
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    alignItems: "center",
    justifyContent: "center",
    paddingHorizontal: ZelvoVisualCostants.appMarginDefault
  },
  text: { textAlign: "center" },
  centred: { alignSelf: "center" },
  wide: { alignSelf: "stretch" }
});
