import type { ZelvoPictogram } from "@/design/Pictogram";
import {
  selectIsUnclear,
  selectOnboardingFailure,
  useOnboardingSelector,
  useOnboardingSend
} from "@/features/varek/onboarding";
import { OnboardingFailureEnum } from "@/features/varek/onboardingFailures";
import { I18n } from "@/i18n/engine";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

type Name = Exclude<keyof typeof OnboardingFailureEnum, "SESSION_EXPIRED">;

const pictograms: Readonly<Record<Name, ZelvoPictogram>> = {
  GENERIC: "umbrellaNew",
  INITIATIVE_NOT_FOUND: "attention",
  UNSATISFIED_REQUIREMENTS: "accessDenied",
  USER_NOT_IN_WHITELIST: "accessDenied",
  INITIATIVE_NOT_STARTED: "eventClose",
  INITIATIVE_ENDED: "ended",
  BUDGET_EXHAUSTED: "fatalError",
  USER_UNSUBSCRIBED: "accessDenied",
  USER_ONBOARDED: "success",
  NOT_ELIGIBLE: "ended",
  ON_EVALUATION: "pending"
};
const names = Object.keys(pictograms) as ReadonlyArray<Name>;

/** Why the citizen can't join, or needn't. */
export const FailureScreen = () => {
  const send = useOnboardingSend();
  const failure = useOnboardingSelector(selectOnboardingFailure);
  const name = names.find(each => OnboardingFailureEnum[each] === failure) ?? "GENERIC";
  const close = {
    label: I18n.t("global.buttons.close"),
    onPress: () => send({ type: "close" })
  };
  const goToInitiative = {
    label: I18n.t("varek.onboarding.failure.button.goToInitiative"),
    onPress: () => send({ type: "next" })
  };
  if (useOnboardingSelector(selectIsUnclear)) {
    return (
      <OperationResultScreenContent
        pictogram="time"
        title={I18n.t("startup.slowdowns_results_screen.title")}
        subtitle={I18n.t("startup.slowdowns_results_screen.subtitle")}
        action={close}
      />
    );
  }
  return (
    <OperationResultScreenContent
      pictogram={pictograms[name]}
      title={I18n.t(`varek.onboarding.failure.message.${name}.title`)}
      subtitle={
        name === "USER_ONBOARDED"
          ? undefined
          : I18n.t(`varek.onboarding.failure.message.${name}.subtitle`)
      }
      action={name === "USER_ONBOARDED" ? goToInitiative : close}
      secondaryAction={name === "USER_UNSUBSCRIBED" ? goToInitiative : undefined}
    />
  );
};
