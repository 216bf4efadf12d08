/** How what can be chosen for a payment stands in its lists: the methods, and the providers' offers. */
import { getDateFromExpiryDate } from "@/core/dates";
import { capitalize } from "@/core/text";
import type { RadioItem, RadioItemWithAmount } from "@/design/RadioGroup";
import type { PaymentMethodResponse } from "@/features/payments/api/catalogue";
import type { WalletInfo } from "@/features/payments/api/checkout/methods";
import type { Bundle } from "@/features/payments/api/checkout/records";
import { formatNumberCentsToAmount } from "@/i18n/amounts";
import { format } from "@/i18n/dates";
import { I18n } from "@/i18n/engine";
import { getPaymentLogoFromMethod, getPaymentLogoFromWalletDetails } from "./methods";

const capitalizeFirst = (text: string) =>
  text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

type Details = NonNullable<WalletInfo["details"]>;

const nameInList = (details: Details) => {
  if ("lastFourDigits" in details) {
    return `${capitalizeFirst(details.brand)} ••${details.lastFourDigits}`;
  }
  return "pspBusinessName" in details
    ? I18n.t("wallet.payment.methodType.fastPayPalPayment")
    : "BANCOMAT Pay";
};

/** What tells a method from another of the same name; a card shows it only if there is one. */
const descriptionInList = (details: Details, hasNamesake: boolean) => {
  if ("lastFourDigits" in details) {
    const expiry = hasNamesake ? getDateFromExpiryDate(details.expiryDate) : undefined;
    return expiry && I18n.t("wallet.creditCard.validUntil", { expDate: format(expiry, "MM/YY") });
  }
  if ("pspBusinessName" in details) {
    const { pspBusinessName, maskedEmail } = details;
    return pspBusinessName && maskedEmail
      ? `${pspBusinessName} · ${maskedEmail}`
      : pspBusinessName || undefined;
  }
  return details.bankName;
};

/** Nothing for a method that doesn't say what it is. `all`: every method in the list */
export const mapUserWalletToRadioItem = (
  { walletId, details, paymentMethodAsset }: WalletInfo,
  all: ReadonlyArray<WalletInfo> = []
): RadioItem<string> | undefined => {
  if (!details) {
    return undefined;
  }
  const paymentLogo = getPaymentLogoFromWalletDetails(details);
  const value = nameInList(details);
  const hasNamesake = all.some(
    other => other.walletId !== walletId && other.details && nameInList(other.details) === value
  );
  return {
    id: walletId,
    value,
    description: descriptionInList(details, hasNamesake),
    startImage: paymentLogo ? { paymentLogo } : { uri: paymentMethodAsset }
  };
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
export const getSummaryOfDetails = (details: Details) => {
  if ("lastFourDigits" in details) {
    return { title: `${capitalize(details.brand)} ••${details.lastFourDigits}` };
  }
  return "pspBusinessName" in details
    ? {
        title: details.maskedEmail ?? details.pspBusinessName,
        subtitle: I18n.t("wallet.onboarding.paypal.name")
      }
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
