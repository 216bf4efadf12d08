/** An initiative's amounts as its card counts them. */
import type { InitiativeDTO } from "@/features/varek/api/wallet";
import { formatNumberCentsToAmount } from "@/i18n/amounts";
import { I18n } from "@/i18n/engine";
import type { BonusCardCounterProps } from "@/ui/bonusCard/BonusCardCounter";

const amount = (cents = 0) => formatNumberCentsToAmount(cents, true, "right");

/** How much of all that the citizen has got is still there; full while that isn't known. */
const availablePart = ({ amountCents, accruedCents, refundedCents }: InitiativeDTO) => {
  if (amountCents === undefined || accruedCents === undefined || refundedCents === undefined) {
    return 1;
  }
  const total = amountCents + accruedCents + refundedCents;
  return total === 0 ? 1 : amountCents / total;
};

export const getInitiativeCounters = (
  initiative: InitiativeDTO,
  hasEnded = false
): ReadonlyArray<BonusCardCounterProps> => {
  const available: BonusCardCounterProps = {
    type: "ValueWithProgress",
    label: I18n.t("varek.initiative.details.initiativeCard.availableAmount"),
    value: amount(initiative.amountCents),
    progress: availablePart(initiative)
  };
  const toRefund: BonusCardCounterProps = {
    type: "Value",
    label: I18n.t("varek.initiative.details.initiativeCard.toRefund"),
    value: amount(initiative.accruedCents)
  };
  return [
    // who has left it can't spend anything, nor can anybody after its end, but all get what is due
    ...(initiative.status === "UNSUBSCRIBED" || hasEnded ? [] : [available]),
    ...(initiative.initiativeRewardType === "DISCOUNT" ? [] : [toRefund])
  ];
};
