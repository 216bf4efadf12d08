import type { Action } from "@reduxjs/toolkit";
import { getTimeoutError } from "@/core/errors";
import * as pot from "@/core/pot";
import type { Bundle } from "@/features/payments/api/checkout/records";
import { differentProfileLoggedIn } from "@/features/profile/store/crossSessionsActions";
import { clearCache } from "@/features/profile/store/profileActions";
import { checkoutReducer } from "./checkout";
import {
  initPaymentStateAction,
  paymentsCalculatePaymentFeesAction,
  paymentsCreateTransactionAction,
  paymentsGetPaymentDetailsAction,
  paymentsStartPaymentAuthorizationAction,
  selectPaymentMethodAction,
  selectPaymentPspAction,
  WalletPaymentStepEnum,
  walletPaymentSetCurrentStep
} from "./checkoutActions";
import { paymentsFeatureReducer } from "./payments";
import { getPspFlagType, getSortedPspList } from "./pspList";

const fresh = paymentsFeatureReducer(undefined, { type: "START" });
const after = (...actions: ReadonlyArray<Action>) =>
  actions.reduce<ReturnType<typeof checkoutReducer> | undefined>(checkoutReducer, undefined)!;

const fees = (...bundles: ReadonlyArray<Bundle>) =>
  paymentsCalculatePaymentFeesAction.success({
    paymentMethodName: "CARDS",
    paymentMethodDescription: "Cards",
    paymentMethodStatus: "ENABLED",
    asset: "",
    bundles
  });

const cheap: Bundle = { idBundle: "cheap", onUs: false, taxPayerFee: 70, pspBusinessName: "B" };
const dear: Bundle = { idBundle: "dear", onUs: false, taxPayerFee: 150, pspBusinessName: "A" };
const own: Bundle = { idBundle: "own", onUs: true, taxPayerFee: 200, pspBusinessName: "C" };
const unclear: Bundle = { idBundle: "unclear", taxPayerFee: 300 };

it.each([
  [0, 1],
  [3, 3],
  [7, 4]
])("step %i is stored as %i", (wanted, stored) => {
  expect(after(walletPaymentSetCurrentStep(wanted)).currentStep).toBe(stored);
});

const { PICK_PSP, CONFIRM_TRANSACTION } = WalletPaymentStepEnum;

it.each<[string, ReadonlyArray<Action>, number, Bundle | undefined]>([
  ["the only one", [fees(dear)], CONFIRM_TRANSACTION, dear],
  ["the citizen's own bank", [fees(cheap, own)], PICK_PSP, own],
  ["none among strangers", [fees(dear, cheap)], PICK_PSP, undefined],
  ["none behind one that doesn't tell", [fees(own, unclear)], PICK_PSP, undefined],
  [
    "the citizen's choice, at its new price",
    [fees(dear, cheap), selectPaymentPspAction(dear), fees({ ...dear, taxPayerFee: 180 }, cheap)],
    PICK_PSP,
    { ...dear, taxPayerFee: 180 }
  ],
  [
    "anew when the choice is gone",
    [fees(dear, cheap), selectPaymentPspAction(dear), fees(cheap)],
    CONFIRM_TRANSACTION,
    cheap
  ],
  [
    "none for another method",
    [fees(dear), selectPaymentMethodAction({})],
    CONFIRM_TRANSACTION,
    undefined
  ]
])("of the offers, it selects %s", (_, actions, currentStep, selectedPsp) => {
  expect(after(...actions)).toMatchObject({ currentStep, selectedPsp });
});

it("orders offers, and tells how one stands among them", () => {
  const ids = (sortType: Parameters<typeof getSortedPspList>[1]) =>
    getSortedPspList([own, dear, cheap, unclear], sortType).map(({ idBundle }) => idBundle);
  expect(ids("default")).toEqual(["unclear", "own", "cheap", "dear"]);
  expect(ids("amount")).toEqual(["cheap", "dear", "own", "unclear"]);
  expect(ids("name")).toEqual(["dear", "cheap", "own", "unclear"]);

  expect(getPspFlagType(own, undefined)).toBe("none");
  expect(getPspFlagType(own, [own])).toBe("customer");
  expect(getPspFlagType(dear, [dear])).toBe("unique");
  expect(getPspFlagType(cheap, [dear, cheap])).toBe("cheaper");
  expect(getPspFlagType(dear, [dear, cheap])).toBe("none");
});

it.each<[string, Action]>([
  ["payment", initPaymentStateAction({})],
  ["citizen", differentProfileLoggedIn({ isNewInstall: true })],
  ["session", clearCache()]
])("nothing is left to the next %s", (_, next) => {
  const unanswered = { ...getTimeoutError(), transactionId: "t" };
  const used = after(
    initPaymentStateAction({ onSuccess: "showHome" }),
    paymentsGetPaymentDetailsAction.request("00000000001302000000000000001"),
    fees(dear),
    paymentsStartPaymentAuthorizationAction.failure(unanswered)
  );
  expect(used.authorizationUrl).toEqual(pot.noneError(unanswered));
  const { checkout } = paymentsFeatureReducer({ ...fresh, checkout: used }, next);
  expect(checkout).toEqual(fresh.checkout);
});

it("a notice read over another one doesn't find that one's payment; read again, it keeps its own", () => {
  const [first, second] = ["00000000001302000000000000001", "00000000001302000000000000002"];
  const begun = after(
    paymentsGetPaymentDetailsAction.request(first),
    paymentsCreateTransactionAction.success({
      transactionId: "T",
      payments: [],
      status: "ACTIVATED"
    }),
    fees(dear)
  );
  const read = (rptId: string) =>
    checkoutReducer(begun, paymentsGetPaymentDetailsAction.request(rptId));
  expect(pot.isSome(read(first).transaction)).toBe(true);
  expect(read(second)).toEqual({
    ...fresh.checkout,
    rptId: second,
    paymentDetails: pot.noneLoading
  });
});
