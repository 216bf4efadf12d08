import type { BadgeProps } from "@/design/Badge";
import type { ZelvoIcon } from "@/design/Icon";
import { ListItemSwitch } from "@/design/listItems/ListItemSwitch";
import type { InstrumentStatusEnum } from "@/features/varek/api/instruments";
import { I18n } from "@/i18n/engine";

type DiscountInstrument = "VAREKCODE" | "APP_ZELVO_PAYMENT";

interface SwitchProps {
  instrumentType: DiscountInstrument;
  value?: boolean;
  isLoading?: boolean;
  status?: InstrumentStatusEnum;
  /** follows the description */
  hint?: string;
  /** of the link that explains it */
  onPressAction?: () => void;
  onValueChange?: (value: boolean) => void;
}

const texts = "varek.configuration.instruments.paymentMethods";

const icons: Readonly<Record<DiscountInstrument, ZelvoIcon>> = {
  VAREKCODE: "fiscalCodeIndividual",
  APP_ZELVO_PAYMENT: "device"
};

const badgeOf = (type: DiscountInstrument, status?: InstrumentStatusEnum) => {
  const active: BadgeProps = { variant: "info", text: I18n.t(`${texts}.badge.active`) };
  const pending: BadgeProps = { variant: "warning", text: I18n.t(`${texts}.badge.pending`) };
  if (type === "APP_ZELVO_PAYMENT") {
    return active;
  }
  return status === undefined || status === "ACTIVE" ? undefined : pending;
};

/** One of the ways to authorise what a discount pays at a merchant's. */
export const VarekDiscountInstrumentEnrollmentSwitch = ({
  instrumentType,
  value,
  isLoading = false,
  status,
  hint,
  onPressAction,
  onValueChange
}: SwitchProps) => (
  <ListItemSwitch
    icon={icons[instrumentType]}
    label={I18n.t(`${texts}.${instrumentType}.title`)}
    description={[I18n.t(`${texts}.${instrumentType}.description`), hint].filter(Boolean).join(" ")}
    action={
      onPressAction && {
        label: I18n.t(`${texts}.${instrumentType}.actionItem`),
        onPress: onPressAction
      }
    }
    value={value}
    isLoading={isLoading}
    badge={isLoading ? undefined : badgeOf(instrumentType, status)}
    onSwitchValueChange={onValueChange}
  />
);
