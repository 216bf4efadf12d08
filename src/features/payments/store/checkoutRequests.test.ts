import type { Action } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import * as pot from "@/core/pot";
import type { PaymentMethodResponse } from "@/features/payments/api/catalogue";
import type {
  UserLastPaymentMethodResponse,
  WalletInfo
} from "@/features/payments/api/checkout/methods";
import type {
  NewTransactionResponse,
  PaymentRequestsGetResponse
} from "@/features/payments/api/checkout/records";
import { checkoutReducer } from "./checkout";
import {
  paymentsCalculatePaymentFeesAction,
  paymentsCreateTransactionAction,
  paymentsGetPaymentDetailsAction,
  paymentsGetPaymentMethodsAction,
  paymentsGetPaymentUserMethodsAction,
  paymentsGetRecentPaymentMethodUsedAction,
  selectPaymentMethodAction
} from "./checkoutActions";
import {
  authorizationRequestSelector,
  feesRequestSelector,
  newTransactionRequestSelector,
  totalAmountSelector
} from "./checkoutRequests";
import {
  notHasValidPaymentMethodsSelector,
  walletPaymentAllMethodsSelector,
  walletPaymentEnabledUserWalletsSelector,
  walletRecentPaymentMethodSelector
} from "./checkoutSelectors";

const rptId = "00000000001302000000000000001";
const now = new Date();

const saved = (walletId: string, details: object, status = "ENABLED") =>
  ({
    walletId,
    paymentMethodId: "cards",
    applications: [{ name: "TALLIX", status }],
    details
  }) as unknown as WalletInfo; // nothing else is read
const card = saved("card", { expiryDate: "209912" });
const account = saved("account", { pspId: "own" });
const expired = saved("expired", { expiryDate: "202001" });
const off = saved("off", { expiryDate: "209912" }, "DISABLED");

const kind = (id: string, methodManagement: string, status = "ENABLED") =>
  ({ id, methodManagement, status }) as PaymentMethodResponse;
const redirected = kind("bank", "REDIRECT");

const transfers = ["77777777777", "90000000035"].map(paFiscalCode => ({ paFiscalCode }));
const after = (...actions: ReadonlyArray<Action>) => {
  const begun = [
    paymentsGetPaymentDetailsAction.request(rptId),
    paymentsGetPaymentDetailsAction.success({ amount: 1250 } as PaymentRequestsGetResponse),
    paymentsGetPaymentUserMethodsAction.success({ wallets: [expired, card, off, account] }),
    paymentsCreateTransactionAction.success({
      transactionId: "t",
      status: "ACTIVATED",
      payments: [{ rptId, paymentToken: "token", isAllCCP: true, transferList: transfers }]
    } as unknown as NewTransactionResponse)
  ];
  const checkout = [...begun, ...actions].reduce<ReturnType<typeof checkoutReducer> | undefined>(
    checkoutReducer,
    undefined
  );
  return { features: { payments: { checkout } } } as GlobalState; // the selectors read this branch only
};

it.each([
  ["a saved card", { userWallet: card }, { paymentMethodId: "cards", walletId: "card" }, undefined],
  // it pays through its own provider alone
  ["an account", { userWallet: account }, { paymentMethodId: "cards", walletId: "account" }, "own"],
  ["their bank's page", { paymentMethod: redirected }, { paymentMethodId: "bank" }, undefined]
])(
  "who pays with %s is asked for the notice's amount, and the fee that was shown",
  (_, way, method, idPsp) => {
    const state = after(
      selectPaymentMethodAction(way),
      paymentsCalculatePaymentFeesAction.success({
        paymentMethodName: "",
        paymentMethodDescription: "",
        paymentMethodStatus: "ENABLED",
        asset: "",
        bundles: [{ idBundle: "b", idPsp: "psp", taxPayerFee: 70 }]
      })
    );
    expect(newTransactionRequestSelector(state)).toEqual({
      paymentNotices: [{ rptId, amount: 1250 }]
    });
    expect(feesRequestSelector(state)).toEqual({
      ...method,
      idPsp,
      paymentToken: "token",
      paymentAmount: 1250,
      transferList: transfers,
      isAllCCP: true,
      primaryCreditorInstitution: "77777777777"
    });
    expect(authorizationRequestSelector(state)).toEqual({
      ...method,
      rptId,
      paymentAmount: 1250,
      paymentFees: 70,
      pspId: "psp",
      isAllCCP: true,
      transactionId: "t",
      paymentMethodManagement: "paymentMethod" in way ? "REDIRECT" : undefined
    });
    expect(totalAmountSelector(state)).toBe(1320);
  }
);

it("offers what can pay now: no expired card, none that the citizen has switched off, nothing that only serves to be saved", () => {
  const state = after(
    paymentsGetPaymentMethodsAction.success({
      paymentMethods: [
        redirected,
        kind("saved only", "ONBOARDABLE_ONLY"),
        kind("soon", "REDIRECT", "INCOMING")
      ]
    })
  );
  expect(pot.toUndefined(walletPaymentEnabledUserWalletsSelector(state, now))).toEqual([
    card,
    account
  ]);
  expect(pot.toUndefined(walletPaymentAllMethodsSelector(state))).toEqual([redirected]);
  expect(notHasValidPaymentMethodsSelector(state, now)).toBe(false);
  const without = after(paymentsGetPaymentUserMethodsAction.success({ wallets: [expired, off] }));
  expect(notHasValidPaymentMethodsSelector(without, now)).toBe(true);
});

it.each([
  ["the account itself", { walletId: "account" }, account],
  ["not a card that has expired", { walletId: "expired" }, undefined],
  ["the bank's page", { paymentMethodId: "bank" }, redirected]
])("offers what was used last: %s", (_, last, offered) => {
  const state = after(
    paymentsGetPaymentMethodsAction.success({ paymentMethods: [redirected] }),
    // nothing else is read
    paymentsGetRecentPaymentMethodUsedAction.success(last as UserLastPaymentMethodResponse)
  );
  expect(walletRecentPaymentMethodSelector(state, now)).toBe(offered);
});
