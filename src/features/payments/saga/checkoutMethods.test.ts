import { untilAnswered } from "@/../tests/answers";
import {
  app,
  checkout,
  outlast,
  phone,
  platform,
  posts,
  prepare,
  startEachTime
} from "@/../tests/checkout";
import * as pot from "@/core/pot";
import {
  paymentsCalculatePaymentFeesAction,
  paymentsGetPaymentUserMethodsAction,
  selectPaymentMethodAction,
  WalletPaymentStepEnum
} from "@/features/payments/store/checkoutActions";

startEachTime();

it("the fees of a method that is no longer chosen lead nowhere", async () => {
  const { paymentMethodId, paymentAmount } = await prepare(1250);
  const fees = `${platform}/payment-methods/*/fees`;
  const payment = pot.toUndefined(checkout().transaction)?.payments[0];
  const ask = paymentsCalculatePaymentFeesAction.request({
    paymentMethodId,
    paymentAmount,
    paymentToken: payment?.paymentToken,
    transferList: payment?.transferList ?? []
  });
  app.dispatch(ask);
  app.dispatch(selectPaymentMethodAction({}));
  await untilAnswered(phone.backend, fees);
  await outlast();
  expect(posts(fees).map(({ status }) => status)).toEqual([200]);
  expect(checkout()).toMatchObject({ pspList: pot.none, currentStep: WalletPaymentStepEnum.NONE });

  app.dispatch(ask);
  await app.until(() => pot.isStrictSome(checkout().pspList));
  expect(checkout().currentStep).toBe(WalletPaymentStepEnum.PICK_PSP);
});

const anyList = expect.arrayContaining([expect.objectContaining({ walletId: expect.any(String) })]);

it.each<[string, ReadonlyArray<number>, ReadonlyArray<unknown>]>([
  ["a list", [], [anyList]],
  ["a list, also after a failure", [500], [anyList]],
  ["none", [404], []],
  ["two failures", [500, 500], []]
])("whoever asks for the saved methods hears of %s", async (_, statuses, heard) => {
  for (const status of statuses) {
    phone.backend.addFault({ path: `${platform}/wallets`, kind: "status", status, times: 1 });
  }
  const onResponse = jest.fn();
  app.dispatch(paymentsGetPaymentUserMethodsAction.request({ onResponse }));
  await app.until(() => !pot.isLoading(checkout().userWallets));
  expect(onResponse.mock.calls).toEqual([heard]);
});
