import * as pot from "@/core/pot";
import { capitalize } from "@/core/text";
import { ListItemSwitch } from "@/design/listItems/ListItemSwitch";
import type { ZelvoPaymentLogo } from "@/design/PaymentLogo";
import type { LegacyWallet } from "@/features/paymentManager/api/convertWallet";
import { CreditCardType } from "@/features/paymentManager/api/methods";
import type { InstrumentStatusEnum } from "@/features/varek/api/instruments";
import {
  instrumentStatusByIdWalletSelector,
  useConfigurationSelector
} from "@/features/varek/configuration";
import { I18n } from "@/i18n/engine";
import type { TextKey } from "@/i18n/keys";

const cardLogoByBrand: Readonly<Record<CreditCardType, ZelvoPaymentLogo | undefined>> = {
  MASTERCARD: "mastercard",
  VISA: "visa",
  AMEX: "amex",
  DINERS: "diners",
  MAESTRO: "maestro",
  VISAELECTRON: "visa",
  POSTEPAY: "postepay",
  UNIONPAY: "unionPay",
  DISCOVER: "discover",
  JCB: "jcb",
  JCB15: "jcb",
  UNKNOWN: undefined
};

const instrumentStatusLabels = {
  ACTIVE: "varek.configuration.instruments.instrumentStatus.active",
  PENDING_ENROLLMENT_REQUEST: "varek.configuration.instruments.instrumentStatus.pendingActivation",
  PENDING_DEACTIVATION_REQUEST:
    "varek.configuration.instruments.instrumentStatus.pendingDeactivation"
} as const satisfies Readonly<Record<InstrumentStatusEnum, TextKey>>;

/** A card without the mark of a circuit is told by its name too. */
const nameOf = ({ creditCard, privateCard }: LegacyWallet): string => {
  const digits = creditCard?.pan ?? privateCard?.blurredNumber;
  const name = capitalize(privateCard?.brand ?? "");
  return (
    [name, digits && `•••• ${digits}`].filter(Boolean).join(" ") ||
    I18n.t("wallet.methodDetails.cardGeneric")
  );
};

interface SwitchProps {
  wallet: LegacyWallet;
  /** switched on, and still to be confirmed */
  isStaged: boolean;
  /** `value`: what the citizen wants */
  onValueChange: (value: boolean) => void;
}

/** One of the citizen's payment cards. */
export const InstrumentEnrollmentSwitch = ({ wallet, isStaged, onValueChange }: SwitchProps) => {
  const { idWallet, creditCard } = wallet;
  const held = useConfigurationSelector(instrumentStatusByIdWalletSelector(idWallet));
  const status = pot.toUndefined(held);
  const isLoading = pot.isLoading(held);
  const isActive = status === "ACTIVE";
  const brand = creditCard?.brand?.toUpperCase();
  return (
    <ListItemSwitch
      {...(CreditCardType.is(brand)
        ? { paymentLogo: cardLogoByBrand[brand] }
        : { icon: "creditCard" })}
      label={nameOf(wallet)}
      value={isActive || isStaged}
      isLoading={isLoading}
      badge={
        status === undefined || isActive || isLoading
          ? undefined
          : { variant: "blue", text: I18n.t(instrumentStatusLabels[status]) }
      }
      onSwitchValueChange={() => onValueChange(!isActive)}
    />
  );
};
