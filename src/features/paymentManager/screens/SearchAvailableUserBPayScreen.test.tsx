import type { Action } from "@reduxjs/toolkit";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import type { RawPaymentMethod } from "@/features/paymentManager/api/methodKinds";
import {
  addBPayToWalletAction,
  searchUserBPay,
  walletAddBPayCancel,
  walletAddBPayCompleted
} from "@/features/paymentManager/store/bPayActions";
import { WALLET_ONBOARDING_BPAY_ROUTES } from "@/features/paymentManager/store/onboardingRoutes";
import { I18n } from "@/i18n/engine";
import { pressBack } from "@/platform/backButton";
import { SearchAvailableUserBPayScreen } from "./SearchAvailableUserBPayScreen";

let dispatched: Array<Action>;
const open = (...uidHashes: ReadonlyArray<string>) => {
  const opened = openScreen(
    {
      [WALLET_ONBOARDING_BPAY_ROUTES.SEARCH_AVAILABLE_USER_ACCOUNT]: SearchAvailableUserBPayScreen
    },
    { earlier: [searchUserBPay.success(uidHashes.map(uidHash => ({ uidHash })))] }
  );
  dispatched = opened.dispatched;
  return opened.dispatch;
};

const count = ({ type }: { readonly type: string }) =>
  dispatched.filter(action => action.type === type).length;
/** once the haste of the last press is over */
const press = (name: string) => {
  act(() => jest.advanceTimersByTime(1000));
  fireEvent.press(screen.getByRole("button", { name }));
};
const add = I18n.t("global.buttons.add");
const skip = I18n.t("global.buttons.skip");
const added = addBPayToWalletAction.success({} as RawPaymentMethod<"BPay">);
const failed = addBPayToWalletAction.failure({ kind: "timeout" });

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it("ends with the answer to the last addition, not to an earlier one", async () => {
  const answer = open("a", "b", "c");
  press(add);
  await answer(added);
  fireEvent.press(screen.getByRole("button", { name: add })); // the second press of a hasty finger
  expect(count(addBPayToWalletAction.request)).toBe(1);
  press(skip);
  press(add);
  expect(count(walletAddBPayCompleted)).toBe(0);
  await answer(failed);
  press(I18n.t("global.buttons.retry"));
  expect(count(walletAddBPayCompleted)).toBe(0);
  await answer(added);
  const accounts = dispatched.filter(addBPayToWalletAction.request.match);
  expect(accounts.map(({ payload }) => payload.uidHash)).toEqual(["a", "c", "c"]);
  expect(count(walletAddBPayCompleted)).toBe(1);
});

it("is over when all are skipped; the phone's own key gives up only what has failed", async () => {
  const answer = open("a", "b");
  press(add);
  pressBack();
  expect(count(walletAddBPayCancel)).toBe(0);
  await answer(failed);
  pressBack();
  expect(count(walletAddBPayCancel)).toBe(1);
  await answer(searchUserBPay.request());
  await answer(searchUserBPay.success([{}, {}]));
  press(skip);
  pressBack();
  expect(count(walletAddBPayCompleted)).toBe(0);
  press(skip);
  expect([count(walletAddBPayCancel), count(walletAddBPayCompleted)]).toEqual([1, 1]);
});

it("what became of an account says nothing of those that another search has found", async () => {
  const answer = open("a");
  press(add);
  await answer(searchUserBPay.request());
  await answer(searchUserBPay.success([{ uidHash: "b" }]));
  await answer(failed);
  press(add);
  expect(dispatched.findLast(addBPayToWalletAction.request.match)?.payload.uidHash).toBe("b");
});
