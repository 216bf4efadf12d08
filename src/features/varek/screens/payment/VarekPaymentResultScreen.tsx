import { type ComponentProps, useState } from "react";
import type { ZelvoPictogram } from "@/design/Pictogram";
import { useFlowActor } from "@/features/varek/flows";
import {
  failureSelector,
  isCancelledSelector,
  usePaymentSend,
  VarekPaymentMachineContext,
  wasConfirmedSelector
} from "@/features/varek/payment";
import { type PaymentFailure, toldFailure } from "@/features/varek/paymentFailures";
import { I18n } from "@/i18n/engine";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

type Told = ReturnType<typeof toldFailure>;
type Outcome = Pick<
  ComponentProps<typeof OperationResultScreenContent>,
  "pictogram" | "subtitle" | "title"
>;

const pictograms: Readonly<Record<Told, ZelvoPictogram>> = {
  GENERIC: "umbrellaNew",
  TRANSACTION_EXPIRED: "timing",
  USER_SUSPENDED: "attention",
  USER_NOT_ONBOARDED: "accessDenied",
  USER_UNSUBSCRIBED: "accessDenied",
  ALREADY_AUTHORIZED: "success",
  BUDGET_EXHAUSTED: "fatalError",
  ALREADY_ASSIGNED: "fatalError",
  INVALID_DATE: "time"
};

const outcomeOf = (failure: PaymentFailure, wasConfirmed: boolean): Outcome => {
  const told = toldFailure(failure);
  return {
    pictogram: pictograms[told],
    title: I18n.t(`varek.payment.result.failure.${told}.title`),
    subtitle:
      // nobody knows that nothing was paid
      told === "ALREADY_AUTHORIZED" || (told === "GENERIC" && wasConfirmed)
        ? undefined
        : I18n.t(`varek.payment.result.failure.${told}.subtitle`)
  };
};

/** What became of a purchase. It stays, whatever the machine does while the screen goes. */
const useOutcome = (): Outcome => {
  const actor = useFlowActor(VarekPaymentMachineContext);
  const [snapshot] = useState(() => actor.getSnapshot());
  const failure = failureSelector(snapshot);
  if (failure) {
    return outcomeOf(failure, wasConfirmedSelector(snapshot));
  }
  return isCancelledSelector(snapshot)
    ? { pictogram: "trash", title: I18n.t("varek.payment.result.cancelled.title") }
    : {
        pictogram: "success",
        title: I18n.t("varek.payment.result.success.title"),
        subtitle: I18n.t("varek.payment.result.success.body")
      };
};

export const VarekPaymentResultScreen = () => {
  const send = usePaymentSend();
  return (
    <OperationResultScreenContent
      {...useOutcome()}
      action={{ label: I18n.t("global.buttons.close"), onPress: () => send({ type: "close" }) }}
    />
  );
};
