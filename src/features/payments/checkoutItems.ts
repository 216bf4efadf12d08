/** How what can be chosen for a payment stands in its lists: the methods, and the providers' offers. */
import { capitalize } from "@/core/text";
import type { RadioItem, RadioItemWithAmount } from "@/design/RadioGroup";
import type { PaymentMethodResponse } from "@/features/payments/api/catalogue";
import type { WalletInfo } from "@/features/payments/api/checkout/methods";
import type { Bundle } from "@/features/payments/api/checkout/records";
import { formatNumberCentsToAmount } from "@/i18n/amounts";
import { I18n } from "@/i18n/engine";
import { getPaymentLogoFromMethod, getPaymentLogoFromWalletDetails } from "./methods";

const capitalizeFirst = (text: string) =>
  text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

const textsInList = (details: NonNullable<WalletInfo["details"]>) => {
  if ("lastFourDigits" in details) {
    return { value: `${capitalizeFirst(details.brand)} ••${details.lastFourDigits}` };
  }
  if ("maskedEmail" in details) {
    const { pspBusinessName, maskedEmail } = details;
    return {
      value: I18n.t("wallet.payment.methodType.fastPayPalPayment"),
      description: pspBusinessName ? `${pspBusinessName} · ${maskedEmail}` : undefined
    };
  }
  return { value: "BANCOMAT Pay" };
};

/** Nothing for a method that doesn't say what it is. */
export const mapUserWalletToRadioItem = ({
  walletId,
  details,
  paymentMethodAsset
}: WalletInfo): RadioItem<string> | undefined => {
  const paymentLogo = details && getPaymentLogoFromWalletDetails(details);
  return (
    details && {
      id: walletId,
      ...textsInList(details),
      startImage: paymentLogo ? { paymentLogo } : { uri: paymentMethodAsset }
    }
  );
};

/** The platform tells the most that a method pays in whole euro; without it, the method pays nothing. */
export const mapPaymentMethodToRadioItem = (
  method: PaymentMethodResponse,
  amountInEuro: number
): RadioItem<string> => {
  const { id, description, asset, ranges } = method;
  const paymentLogo = getPaymentLogoFromMethod(method);
  return {
    id,
    value: description,
    startImage: paymentLogo ? { paymentLogo } : asset ? { uri: asset } : { icon: "creditCard" },
    disabled: amountInEuro > (ranges[0]?.max ?? 0)
  };
};

/** What was chosen, as the summary of the payment names it. */
export const getSummaryOfDetails = (details: NonNullable<WalletInfo["details"]>) => {
  if ("lastFourDigits" in details) {
    return { title: `${capitalize(details.brand)} ••${details.lastFourDigits}` };
  }
  return "maskedEmail" in details
    ? { title: details.maskedEmail, subtitle: I18n.t("wallet.onboarding.paypal.name") }
    : { title: details.maskedNumber, subtitle: details.bankName };
};

export const getRadioItemsFromPspList = (
  offers: ReadonlyArray<Bundle>,
  isFeatured: boolean
): ReadonlyArray<RadioItemWithAmount<string>> =>
  offers.map(({ idBundle, pspBusinessName, taxPayerFee = 0, onUs }, index) => ({
    id: idBundle ?? String(index),
    label: pspBusinessName ?? I18n.t("wallet.payment.psp.defaultName"),
    isSuggested: onUs === true && isFeatured,
    suggestReason: I18n.t("wallet.payment.psp.featuredReason"),
    formattedAmountString: formatNumberCentsToAmount(taxPayerFee, true, "right")
  }));
