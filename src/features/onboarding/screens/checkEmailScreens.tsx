/** A citizen whose e-mail address isn't confirmed, or is someone else's too. */
import * as O from "fp-ts/Option";
import { ROUTES } from "@/app/store/routes";
import {
  trackEmailAlreadyTaken,
  trackEmailDuplicateEditingConfirm,
  trackEmailNotAlreadyConfirmed,
  trackSendValidationEmail
} from "@/features/onboarding/analytics";
import { useFlow } from "@/features/onboarding/hooks/useFlow";
import { useStepHeader } from "@/features/onboarding/hooks/useStepHeader";
import {
  isProfileEmailAlreadyTakenSelector,
  profileEmailSelector
} from "@/features/profile/store/profile";
import { acknowledgeOnEmailValidation } from "@/features/profile/store/profileActions";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

/** `answer`: false if the address is right, and only its e-mail has to be sent; absent if there will be another */
const useAcknowledge = () => {
  const navigation = useZelvoNavigation();
  const dispatch = useZelvoDispatch();
  return (answer?: false) => {
    dispatch(acknowledgeOnEmailValidation(answer));
    navigation.navigate(ROUTES.ONBOARDING, {
      screen: ROUTES.ONBOARDING_INSERT_EMAIL_SCREEN,
      params: { isOnboarding: true }
    });
  };
};

/** As the profile has it now: another may have been given since the screen opened. */
const useEmail = () => ({
  text: ` ${O.toUndefined(useZelvoSelector(profileEmailSelector)) ?? ""} `,
  weight: "Semibold" as const
});

export const ValidateEmailScreen = () => {
  const flow = useFlow();
  const acknowledge = useAcknowledge();
  useOnFirstRender(() => trackEmailNotAlreadyConfirmed(flow));
  useStepHeader({
    contextualHelpMarkdown: {
      title: "email.cduScreens.validateMail.title",
      body: "email.cduScreens.validateMail.help.body"
    }
  });
  return (
    <OperationResultScreenContent
      isHeaderVisible
      pictogram="attention"
      title={I18n.t("email.cduScreens.validateMail.title")}
      subtitle={[{ text: I18n.t("email.cduScreens.validateMail.subtitle") }, useEmail()]}
      action={{
        label: I18n.t("email.cduScreens.validateMail.validateButton"),
        onPress: () => {
          trackSendValidationEmail(flow);
          acknowledge(false);
        }
      }}
      secondaryAction={{
        label: I18n.t("email.cduScreens.validateMail.editButton"),
        onPress: () => acknowledge()
      }}
    />
  );
};

export const EmailAlreadyTakenScreen = () =>
  // the address given instead may be free, and still has to be confirmed
  useZelvoSelector(isProfileEmailAlreadyTakenSelector) ? <TakenEmail /> : <ValidateEmailScreen />;

const TakenEmail = () => {
  const flow = useFlow();
  const acknowledge = useAcknowledge();
  useOnFirstRender(() => trackEmailAlreadyTaken(flow));
  useStepHeader({
    contextualHelpMarkdown: {
      title: "email.cduScreens.emailAlreadyTaken.title",
      body: "email.cduScreens.emailAlreadyTaken.help.body"
    }
  });
  return (
    <OperationResultScreenContent
      isHeaderVisible
      pictogram="accessDenied"
      title={I18n.t("email.cduScreens.emailAlreadyTaken.title")}
      subtitle={[
        { text: I18n.t("email.cduScreens.emailAlreadyTaken.subtitleStart") },
        useEmail(),
        { text: I18n.t("email.cduScreens.emailAlreadyTaken.subtitleEnd") }
      ]}
      action={{
        label: I18n.t("email.cduScreens.emailAlreadyTaken.editButton"),
        onPress: () => {
          trackEmailDuplicateEditingConfirm(flow);
          acknowledge();
        }
      }}
    />
  );
};
