/** The saved methods, as a payment offers them. */
import { createSelector } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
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
    bancomatPayConfigSelector,
    (_: GlobalState, now: Date) => now
  ],
  (cards, paypal, bancomats, bPay, hasPaypal, bancomatPay, now) => {
    const methods: ReadonlyArray<PaymentMethod> = [
      ...pot.getOrElse(cards, []),
      ...(hasPaypal ? pot.getOrElse(paypal, []) : []),
      ...pot.getOrElse(bancomats, []),
      ...(bancomatPay.payment ? pot.getOrElse(bPay, []) : [])
    ];
    return {
      methodsCanPay: methods.filter(method => isEnabledToPay(method, now)),
      /** the citizen has switched them off */
      methodsCanPayButDisabled: methods.filter(method => isDisabledToPay(method, now)),
      methodsCantPay: methods.filter(method => !isPayable(method, now))
    };
  }
);
