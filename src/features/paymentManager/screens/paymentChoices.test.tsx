import { createStackNavigator } from "@react-navigation/stack";
import type { Action } from "@reduxjs/toolkit";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { Image } from "react-native";
import { openScreen } from "@/../tests/openScreen";
import { type PaymentInProgress, ROUTES } from "@/app/store/routes";
import { shownToasts, ZelvoToast } from "@/design/toasts";
import { convertWalletV2toWalletV1 } from "@/features/paymentManager/api/convertWallet";
import type { PatchedWalletV2 } from "@/features/paymentManager/api/methods";
import type { PspData } from "@/features/paymentManager/api/records";
import {
  pspForPaymentV2,
  pspForPaymentV2WithCallbacks
} from "@/features/paymentManager/store/paymentsActions";
import {
  fetchWalletsRequestWithExpBackoff,
  fetchWalletsSuccess,
  paymentUpdateWalletPsp
} from "@/features/paymentManager/store/walletsActions";
import { I18n } from "@/i18n/engine";
import { NavigationService, navigationRef } from "@/navigation/service/NavigationService";
import type { NestedScreen, ScreenList } from "@/navigation/service/screens";
import { PickPaymentMethodScreen } from "./PickPaymentMethodScreen";
import { PickPspScreen } from "./PickPspScreen";

const Stack = createStackNavigator<ScreenList>();
const Page = () => null;
const Wallet = () => (
  <Stack.Navigator screenOptions={{ animation: "none" }}>
    <Stack.Screen name={ROUTES.PAYMENT_PICK_PAYMENT_METHOD} component={PickPaymentMethodScreen} />
    <Stack.Screen name={ROUTES.PAYMENT_PICK_PSP} component={PickPspScreen} />
    <Stack.Screen name={ROUTES.PAYMENT_CONFIRM_PAYMENT_METHOD} component={Page} />
  </Stack.Navigator>
);

const card = convertWalletV2toWalletV1({
  idWallet: 31,
  walletType: "Card",
  info: { blurredNumber: "1234" },
  tallix: true,
  enableableFunctions: ["tallix"]
} as unknown as PatchedWalletV2);
const psp = (id: number, fee: number) =>
  ({ id, idPsp: `P${id}`, codiceAbi: "", ragioneSociale: `Banca ${id}`, fee }) as PspData;
const psps = [psp(1, 150), psp(2, 100), psp(3, 100)];
const payment = { idPayment: "p" } as PaymentInProgress;

let actions: Array<Action>;
const lastOf = <A extends Action>(creator: { match: (action: Action) => action is A }) =>
  actions.filter(creator.match).at(-1);

const open = async (place: NestedScreen) => {
  // no logo can be had
  jest.spyOn(Image, "getSize").mockReturnValue(undefined as never);
  ZelvoToast.hideAll();
  const { store, dispatched } = openScreen(
    { [ROUTES.MAIN]: undefined, [ROUTES.WALLET_NAVIGATOR]: Wallet },
    { earlier: [fetchWalletsSuccess([card])] }
  );
  actions = dispatched;
  await act(async () => NavigationService.navigate(ROUTES.WALLET_NAVIGATOR, place));
  return store;
};
const inFront = () => NavigationService.getCurrentRouteName();
const toasts = () => shownToasts.get().map(({ message }) => message);

const { MAIN, PAYMENT_PICK_PAYMENT_METHOD, PAYMENT_PICK_PSP } = ROUTES;
it.each([
  ["offered", psps, false, PAYMENT_PICK_PSP, []],
  ["offered to who has left", psps, true, MAIN, []],
  ["none", [], false, PAYMENT_PICK_PAYMENT_METHOD, [I18n.t("wallet.payWith.noPspsAvailable")]],
  [
    "not known",
    undefined,
    false,
    PAYMENT_PICK_PAYMENT_METHOD,
    [I18n.t("wallet.payWith.fetchPspFailure")]
  ]
])("once a method is picked, its providers are %s", async (_, offered, isLeft, place, told) => {
  await open({ screen: PAYMENT_PICK_PAYMENT_METHOD, params: payment });
  fireEvent.press(screen.getByTestId("availableMethod-31"));
  const { onSuccess, onFailure } = lastOf(pspForPaymentV2WithCallbacks)?.payload ?? {};
  if (isLeft) {
    await act(async () => navigationRef.goBack());
  }
  await act(async () => (offered ? onSuccess?.(offered) : onFailure?.()));
  expect([inFront(), toasts()]).toEqual([place, told]);
});

it("a provider that couldn't be set can be chosen again", async () => {
  const { dispatch } = await open({
    screen: PAYMENT_PICK_PSP,
    params: { ...payment, wallet: card, psps: [] }
  });
  const list = () => act(async () => dispatch(pspForPaymentV2.success(psps)));
  await list();
  expect(screen.getAllByText(/^Banca/).map(({ props }) => props.children)).toEqual([
    "Banca 2",
    "Banca 3",
    "Banca 1"
  ]);
  fireEvent.press(screen.getByTestId("psp-P3"));
  const error = new Error("no network");
  await act(async () => {
    const request = lastOf(paymentUpdateWalletPsp.request);
    dispatch(paymentUpdateWalletPsp.failure(error));
    request?.payload.onFailure?.({ payload: error });
  });
  expect(toasts()).toEqual([I18n.t("wallet.pickPsp.onUpdateWalletPspFailure")]);

  actions.length = 0;
  await act(async () => fireEvent.press(screen.getByText(I18n.t("global.buttons.retry"))));
  expect(actions).toEqual([
    pspForPaymentV2.request({ idPayment: "p", idWallet: 31 }),
    fetchWalletsRequestWithExpBackoff()
  ]);
  await list();
  await act(async () => dispatch(fetchWalletsSuccess([card])));
  await act(async () => fireEvent.press(screen.getByTestId("psp-P3")));
  const updatedWallet = { idWallet: 31, psp: { id: 3 } } as never;
  await act(async () => {
    const { payload } = lastOf(paymentUpdateWalletPsp.request) ?? {};
    payload?.onSuccess?.({ payload: { wallets: [card], updatedWallet } });
  });
  expect(NavigationService.getCurrentRoute()).toMatchObject({
    name: ROUTES.PAYMENT_CONFIRM_PAYMENT_METHOD,
    params: { ...payment, psps, wallet: { idWallet: 31, psp: { id: 3 } } }
  });
});

it("a method that was removed elsewhere leads to the choice of another", async () => {
  const { dispatch } = await open({
    screen: PAYMENT_PICK_PSP,
    params: { ...payment, wallet: card, psps: [] }
  });
  await act(async () => dispatch(fetchWalletsSuccess([])));
  expect(NavigationService.getCurrentRoute()).toMatchObject({
    name: PAYMENT_PICK_PAYMENT_METHOD,
    params: payment
  });
});
