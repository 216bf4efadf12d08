import type { Action } from "@reduxjs/toolkit";
import { rootReducer } from "@/app/root/reducer";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import { clearCache } from "@/features/profile/store/profileActions";
import { leftPageEndIn } from "./methodPage";
import { bankPageOpenedAction } from "./store/atBank";
import { paymentsStartPaymentAuthorizationAction } from "./store/checkoutActions";
import { paymentsOnboardingPageOpenedAction } from "./store/methodsActions";

const banks = "zelvowallet://pagine.example/wallets/outcomes?outcome=0";
const address = `${banks}&walletId=w2`;

const waitingAtBank = [
  paymentsStartPaymentAuthorizationAction.request({
    rptId: "2",
    transactionId: "t2",
    paymentAmount: 3000,
    paymentFees: 100,
    pspId: "",
    isAllCCP: false,
    paymentMethodId: "cards"
  }),
  paymentsStartPaymentAuthorizationAction.success({
    authorizationUrl: "https://bank.example/2",
    authorizationRequestId: "r",
    transactionId: "t2"
  })
];

afterEach(() => jest.restoreAllMocks());

it.each<[string, ReadonlyArray<Action>, number, boolean, string?]>([
  ["ends with its provider's link", [], 0, true],
  ["ends so after the citizen's session, too", [clearCache()], 0, true],
  ["ends so while a payment waits at its bank", waitingAtBank, 0, true],
  ["doesn't end with that payment's link", waitingAtBank, 0, false, banks],
  ["is told to no other citizen", [differentProfileLoggedIn({ isNewInstall: true })], 0, false],
  ["doesn't end with a bank's, opened since", [bankPageOpenedAction("t")], 0, false],
  ["doesn't end with a link of the next day", [], 24 * 60 * 60_000, false]
])("an addition that outlasts the app %s", (_, since, later, isEnd, link = address) => {
  const opened = [paymentsOnboardingPageOpenedAction({ knownIds: ["w1"] }), ...since];
  const state = opened.reduce(rootReducer, rootReducer(undefined, { type: "START" }));
  jest.spyOn(Date, "now").mockReturnValue(Date.now() + later);
  expect(leftPageEndIn(link, state)).toEqual(isEnd ? { outcome: "0", walletId: "w2" } : undefined);
});
