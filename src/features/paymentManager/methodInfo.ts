/** How a payment names the method that it is to be paid with. */
import { getTranslatedShortNumericMonthYear } from "@/i18n/dates";
import { I18n } from "@/i18n/engine";
import type { MethodIcon, PaymentMethod } from "./store/paymentMethods";

interface MethodInfo {
  readonly icon?: MethodIcon;
  readonly caption: string;
  readonly subject: string;
  readonly accessibilityLabel: string;
}

interface Switches {
  readonly isPaypalEnabled: boolean;
  readonly isBPayPaymentEnabled: boolean;
}

/** Empty for a method that can't pay, or isn't known any more. */
export const getPaymentMethodInfo = (
  method: PaymentMethod | undefined,
  { isPaypalEnabled, isBPayPaymentEnabled }: Switches
): MethodInfo => {
  if (method?.kind === "CreditCard") {
    const { holder = "", expireYear, expireMonth, brand = "", blurredNumber = "" } = method.info;
    const expiry = getTranslatedShortNumericMonthYear(expireYear, expireMonth) ?? [];
    const card = I18n.t("wallet.accessibility.folded.creditCard", { brand, blurredNumber });
    return {
      icon: method.icon,
      caption: method.caption,
      subject: [holder].concat(expiry).join(" · "),
      accessibilityLabel: [card, holder].concat(expiry).join(", ")
    };
  }
  if (method?.kind === "PayPal" && isPaypalEnabled) {
    const caption = I18n.t("wallet.onboarding.paypal.name");
    return {
      icon: method.icon,
      caption,
      subject: method.caption,
      accessibilityLabel: `${caption}, ${method.caption}`
    };
  }
  if (method?.kind === "BPay" && isBPayPaymentEnabled) {
    return {
      icon: method.icon,
      caption: method.info.numberObfuscated ?? "",
      subject: method.caption,
      accessibilityLabel: I18n.t("wallet.methods.bancomatPay.name")
    };
  }
  return { caption: "", subject: "", accessibilityLabel: "" };
};
