/** Where the citizen gives an e-mail address, or another one. */
import * as O from "fp-ts/Option";
import { useEffect, useRef, useState } from "react";
import { Keyboard, ScrollView, View } from "react-native";
import { ROUTES } from "@/app/store/routes";
import { EmailString } from "@/core/codecs/strings";
import * as pot from "@/core/pot";
import { areStringsEqual } from "@/core/text";
import { FooterWithButtons } from "@/design/BlockButtons";
import { useReadFrom } from "@/design/headers/parts";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { Body, H2 } from "@/design/Text";
import { TextInputValidation } from "@/design/TextInput";
import { ZelvoToast } from "@/design/toasts";
import {
  trackEmailDuplicateEditing,
  trackEmailEditing,
  trackEmailEditingError,
  trackSendValidationEmail,
  trackTosUserExit
} from "@/features/onboarding/analytics";
import { showAbortAlert } from "@/features/onboarding/components/abortAlert";
import { useFlow, useIsFirstOnboarding } from "@/features/onboarding/hooks/useFlow";
import { useStepHeader } from "@/features/onboarding/hooks/useStepHeader";
import { emailValidationSelector } from "@/features/onboarding/store/emailValidation";
import { abortOnboarding } from "@/features/onboarding/store/onboardingActions";
import { ProfileError } from "@/features/profile/errors";
import { useProfileUpdate } from "@/features/profile/hooks/useProfileUpdate";
import {
  isProfileEmailAlreadyTakenSelector,
  isProfileEmailValidatedSelector,
  profileEmailSelector,
  profileSelector
} from "@/features/profile/store/profile";
import { I18n } from "@/i18n/engine";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { alert } from "@/platform/alert";
import { useZelvoDispatch, useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";
import { AboveKeyboard } from "@/ui/keyboard";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";

const sameAddressText = (isTaken: boolean, isFirst: boolean, isOnboarding: boolean): string => {
  if (isTaken && isFirst) {
    return I18n.t("email.newinsert.alert.description1");
  }
  if (isOnboarding) {
    return I18n.t("email.newinsert.alert.description2");
  }
  return isFirst
    ? I18n.t("email.newinsert.alert.description1")
    : I18n.t("email.newinsert.alert.description3");
};

/** Saves the address, and leads on to its confirmation. `isForwarded`: it was saved before, and only its e-mail is to be sent. */
const useSavingEmail = (isForwarded: boolean) => {
  const { isOnboarding, isKestoEditEmailFlow, isDetour } = useScreenParams(
    ROUTES.ONBOARDING_INSERT_EMAIL_SCREEN
  );
  const navigation = useZelvoNavigation();
  const store = useZelvoStore();
  const profileEmail = useZelvoSelector(profileEmailSelector);
  const isUpdating = pot.isUpdating(useZelvoSelector(profileSelector));
  const [isWaiting, setIsWaiting] = useState(true);
  // an answer may come while another screen lies over this one: the next then waits until that has gone
  const [validation, setValidation] = useState<{ sendEmailAtFirstRender: boolean }>();
  useWhenInFront(validation, params => {
    setValidation(undefined);
    setIsWaiting(false);
    if (isOnboarding) {
      navigation.navigate(ROUTES.ONBOARDING, {
        screen: ROUTES.ONBOARDING_EMAIL_VERIFICATION_SCREEN,
        params: { isOnboarding, ...params }
      });
    } else {
      navigation.navigate(ROUTES.PROFILE_NAVIGATOR, {
        screen: ROUTES.EMAIL_VERIFICATION_SCREEN,
        params: { isOnboarding, isKestoEditEmailFlow, isDetour, ...params }
      });
    }
  });
  useEffect(() => {
    if (isForwarded) {
      setValidation({ sendEmailAtFirstRender: true });
    }
  }, [isForwarded]);

  const { update } = useProfileUpdate({
    onSuccess: () => {
      const state = store.getState();
      const isSame = areStringsEqual(profileEmailSelector(state), profileEmail, true);
      // one that counts as confirmed at once needs no e-mail: the next screen says so and leads on
      const isUnconfirmed = !isProfileEmailValidatedSelector(state);
      setValidation({ sendEmailAtFirstRender: isUnconfirmed && (isOnboarding || isSame) });
    },
    onFailure: () => {
      const changed = profileSelector(store.getState());
      const isOthers =
        pot.isError(changed) &&
        changed.error instanceof ProfileError &&
        changed.error.type === "PROFILE_EMAIL_IS_NOT_UNIQUE_ERROR";
      if (!isOthers) {
        ZelvoToast.error(I18n.t("email.edit.upsert_ko"));
      } else if (navigation.isFocused()) {
        alert.show(I18n.t("email.insert.alertTitle"), I18n.t("email.insert.alertDescription"), [
          { text: I18n.t("email.insert.alertButton"), style: "cancel" }
        ]);
      } else {
        ZelvoToast.error(I18n.t("email.insert.alertTitle"));
      }
    }
  });
  const save = (email: EmailString) => {
    setIsWaiting(true);
    update({ email });
  };
  return { save, isSaving: isWaiting && isUpdating };
};

export const EmailInsertScreen = () => {
  const { isOnboarding, isEditingPreviouslyInsertedEmailMode } = useScreenParams(
    ROUTES.ONBOARDING_INSERT_EMAIL_SCREEN
  );
  const navigation = useZelvoNavigation();
  const dispatch = useZelvoDispatch();
  const isFirst = useIsFirstOnboarding();
  const flow = useFlow(isOnboarding);
  const profileEmail = useZelvoSelector(profileEmailSelector);
  const current = O.toUndefined(profileEmail) ?? "";
  const isTaken = useZelvoSelector(isProfileEmailAlreadyTakenSelector) === true;
  const { acknowledgeOnEmailValidated, emailCheckAtStartupFailed } =
    useZelvoSelector(emailValidationSelector);
  const isForwarded = acknowledgeOnEmailValidated === false && isOnboarding;
  const { save, isSaving } = useSavingEmail(isForwarded);

  const [email, setEmail] = useState(isFirst && !isTaken ? current : "");
  // as it was typed: the address that was just saved is no repetition
  const [isRepeated, setIsRepeated] = useState(false);
  const [triedEmail, setTriedEmail] = useState<string | undefined>();
  const title = useRef<View>(null);

  // opened by the question whether the address is right
  const isAsked = isOnboarding && emailCheckAtStartupFailed === true;
  // the address just typed may be sent again, and so may the one that the login brought or that was asked about
  const mayRepeat = isEditingPreviouslyInsertedEmailMode || ((isFirst || isAsked) && !isTaken);
  const onChangeText = (typed: string) => {
    // iPhones put a blank behind an address that they fill in
    const text = typed.trim();
    setEmail(text);
    setIsRepeated(!mayRepeat && areStringsEqual(O.some(text), profileEmail, true));
  };
  const hasAddressToEdit = !isFirst && current !== "";
  const isWellFormed = EmailString.is(email);
  const problem = isWellFormed
    ? sameAddressText(isTaken, isFirst, isOnboarding)
    : I18n.t("email.newinsert.alert.invalidemail");
  const isAccepted = isWellFormed && !isRepeated;

  const onBack = () => {
    if (isFirst) {
      showAbortAlert(() => {
        trackTosUserExit("firstOnboarding");
        dispatch(abortOnboarding());
      });
    } else {
      navigation.goBack();
    }
  };
  useStepHeader({
    // the first run can be given up; a later start has nothing below, unless it had asked about the address
    back: isFirst || isAsked || !isOnboarding ? onBack : undefined,
    contextualHelpMarkdown: { title: "email.insert.help.title", body: "email.insert.help.content" }
  });
  useReadFrom(title, true);
  useOnFirstRender(() => {
    if (!isTaken) {
      trackEmailDuplicateEditing(flow);
      return;
    }
    trackEmailEditing(flow);
    if (isFirst) {
      ZelvoToast.info(I18n.t("email.newinsert.alert.title", { email: current }));
    }
  });
  useEffect(() => {
    if (isRepeated) {
      trackEmailEditingError(flow);
    }
  }, [isRepeated, flow]);

  const onContinue = () => {
    Keyboard.dismiss();
    ZelvoToast.hideAll();
    setTriedEmail(email);
    if (isAccepted) {
      save(email);
      if (isFirst) {
        trackSendValidationEmail(flow);
      }
    }
  };
  return (
    <LoadingSpinnerOverlay isLoading={isSaving}>
      <AboveKeyboard hasFooter>
        <ScrollView keyboardShouldPersistTaps="handled">
          <ContentWrapper>
            <View ref={title} accessible role="heading">
              <H2>
                {hasAddressToEdit ? I18n.t("email.edit.title") : I18n.t("email.newinsert.title")}
              </H2>
            </View>
            <VSpacer size={16} />
            {hasAddressToEdit ? (
              <Body>
                {`${I18n.t("email.edit.subtitle")} `}
                <Body weight="Semibold">{current}</Body>
              </Body>
            ) : (
              <Body>{I18n.t("email.newinsert.subtitle")}</Body>
            )}
            <VSpacer size={16} />
            <TextInputValidation
              placeholder={I18n.t("email.newinsert.label")}
              accessibilityLabel={I18n.t("email.newinsert.label")}
              accessibilityHint={isAccepted || email === "" ? "" : problem}
              value={email}
              onChangeText={onChangeText}
              onValidate={() => isAccepted}
              errorMessage={problem}
              isTried={triedEmail === email}
              autoFocus={!isForwarded}
              textInputProps={{
                autoCorrect: false,
                autoCapitalize: "none",
                inputMode: "email",
                autoComplete: "email"
              }}
              testID="email-insert"
            />
          </ContentWrapper>
        </ScrollView>
        <FooterWithButtons
          type="SingleButton"
          primary={{
            type: "Solid",
            buttonProps: { label: I18n.t("global.buttons.continue"), onPress: onContinue }
          }}
        />
      </AboveKeyboard>
    </LoadingSpinnerOverlay>
  );
};
