import { type ComponentProps, useState } from "react";
import type { ZelvoPictogram } from "@/design/Pictogram";
import { useFlowActor } from "@/features/varek/flows";
import {
  failureSelector,
  isCancelledSelector,
  usePaymentSend,
  VarekPaymentMachineContext
} from "@/features/varek/payment";
import { type PaymentFailure, toldFailure } from "@/features/varek/paymentFailures";
import { confirmedPurchasesSelector } from "@/features/varek/store/payment";
import { I18n } from "@/i18n/engine";
import { useZelvoSelector } from "@/ui/hooks/store";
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

const subtitleOf = (told: Told, wasConfirmed: boolean) => {
  switch (told) {
    case "ALREADY_AUTHORIZED":
      return undefined;
    case "GENERIC":
      return I18n.t(
        wasConfirmed
          ? // nobody knows that nothing was paid: the list tells
            "varek.payment.result.success.body"
          : "varek.payment.result.failure.GENERIC.subtitle"
      );
    default:
      return I18n.t(`varek.payment.result.failure.${told}.subtitle`);
  }
};

const outcomeOf = (failure: PaymentFailure, wasConfirmed: boolean): Outcome => {
  const told = toldFailure(failure);
  return {
    pictogram: pictograms[told],
    title: I18n.t(`varek.payment.result.failure.${told}.title`),
    subtitle: subtitleOf(told, wasConfirmed)
  };
};

/** What became of a purchase. It stays, whatever the machine does while the screen goes. */
const useOutcome = (): Outcome => {
  const actor = useFlowActor(VarekPaymentMachineContext);
  const [snapshot] = useState(() => actor.getSnapshot());
  const confirmed = useZelvoSelector(confirmedPurchasesSelector);
  const failure = failureSelector(snapshot);
  if (failure) {
    return outcomeOf(failure, confirmed.includes(snapshot.context.trxCode));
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
