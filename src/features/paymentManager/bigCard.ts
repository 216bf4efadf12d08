/** What the large face of a saved method shows. */
import * as O from "fp-ts/Option";
import { dateFromMonthAndYear } from "@/core/dates";
import type { PaymentCardBigProps } from "@/features/wallet/components/payment/PaymentCardBig";
import type { CardInfo } from "./api/methods";
import { getPaypalAccountEmail, isCobadge, type PaymentMethod } from "./store/paymentMethods";

const expiryOf = ({ expireMonth, expireYear }: CardInfo) =>
  O.toUndefined(dateFromMonthAndYear(expireMonth, expireYear));

/** Without what it needs to show, the card is still loading. */
export const bigCardOf = (
  method: PaymentMethod | undefined,
  /** the citizen's */
  ownerName: string | undefined
): PaymentCardBigProps => {
  const loading = { isLoading: true } as const;
  switch (method?.kind) {
    case "CreditCard": {
      const { abiInfo, info } = method;
      const { blurredNumber, brand, holder } = info;
      const expirationDate = expiryOf(info);
      if (!(blurredNumber && brand && holder && expirationDate)) {
        return loading;
      }
      const card = { holderName: holder, cardIcon: brand, expirationDate };
      return isCobadge(method)
        ? { ...card, cardType: "COBADGE", abiCode: info.issuerAbiCode, bankName: abiInfo?.name }
        : { ...card, cardType: "CREDIT", hpan: blurredNumber };
    }
    case "Bancomat": {
      const { abiInfo, info } = method;
      const expirationDate = expiryOf(info);
      return ownerName && expirationDate
        ? {
            cardType: "PAGOBANCOMAT",
            abiCode: info.issuerAbiCode,
            bankName: abiInfo?.name,
            holderName: ownerName,
            expirationDate
          }
        : loading;
    }
    case "BPay": {
      const { numberObfuscated } = method.info;
      return ownerName && numberObfuscated
        ? { cardType: "BANCOMATPAY", phoneNumber: numberObfuscated, holderName: ownerName }
        : loading;
    }
    case "PayPal":
      return { cardType: "PAYPAL", holderEmail: getPaypalAccountEmail(method.info) };
    default:
      return loading;
  }
};
