/** The saved methods, as a payment offers them. */
import { createSelector } from "@reduxjs/toolkit";
import * as pot from "@/core/pot";
import { isDisabledToPay, isEnabledToPay, isPayable, type PaymentMethod } from "./paymentMethods";
import { bancomatPayConfigSelector, isPaypalEnabledSelector } from "./wallet";
import {
  bancomatListVisibleInWalletSelector,
  bPayListVisibleInWalletSelector,
  creditCardListVisibleInWalletSelector,
  paypalListSelector
} from "./wallets";

/** Cards come first; of each kind, those used last. */
export const methodChoiceSelector = createSelector(
  [
    creditCardListVisibleInWalletSelector,
    paypalListSelector,
    bancomatListVisibleInWalletSelector,
    bPayListVisibleInWalletSelector,
    isPaypalEnabledSelector,
    bancomatPayConfigSelector
  ],
  (cards, paypal, bancomats, bPay, hasPaypal, bancomatPay) => {
    const methods: ReadonlyArray<PaymentMethod> = [
      ...pot.getOrElse(cards, []),
      ...(hasPaypal ? pot.getOrElse(paypal, []) : []),
      ...pot.getOrElse(bancomats, []),
      ...(bancomatPay.payment ? pot.getOrElse(bPay, []) : [])
    ];
    return {
      methodsCanPay: methods.filter(isEnabledToPay),
      /** the citizen has switched them off */
      methodsCanPayButDisabled: methods.filter(isDisabledToPay),
      methodsCantPay: methods.filter(method => !isPayable(method))
    };
  }
);
