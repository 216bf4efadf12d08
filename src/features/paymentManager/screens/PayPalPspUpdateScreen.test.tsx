import { act, fireEvent, screen } from "@testing-library/react-native";
import { Image } from "react-native";
import { openScreen } from "@/../tests/openScreen";
import { ROUTES } from "@/app/store/routes";
import { getGenericError } from "@/core/errors";
import type { PspData } from "@/features/paymentManager/api/records";
import { pspSelectedV2ListSelector } from "@/features/paymentManager/store/payment";
import { pspForPaymentV2 } from "@/features/paymentManager/store/paymentsActions";
import { I18n } from "@/i18n/engine";
import { navigationRef } from "@/navigation/service/NavigationService";
import { PayPalPspUpdateScreen } from "./PayPalPspUpdateScreen";

const psp = (id: number, ragioneSociale: string, fee: number): PspData => ({
  id,
  idPsp: `PSP${id}`,
  codiceAbi: `9000${id}`,
  ragioneSociale,
  fee: fee as PspData["fee"], // an integer
  defaultPsp: id === 1,
  onboard: false
});
const psps = [psp(1, "Banca di Valsole", 100), psp(2, "Cassa Rurale", 150)];

it.each([
  ["the provider that was pressed", "Cassa Rurale, 1,50", psps[1]],
  ["none after all", I18n.t("global.buttons.cancel"), undefined]
])("%s is to make the payment", async (_, pressed, expected) => {
  // no logo can be had
  jest.spyOn(Image, "getSize").mockReturnValue(undefined as never);
  const params = { idPayment: "p", idWallet: 36 };
  const { store, dispatched } = openScreen(
    { [ROUTES.WALLET_PAYPAL_UPDATE_PAYMENT_PSP]: PayPalPspUpdateScreen, [ROUTES.MAIN]: undefined },
    { params, over: ROUTES.MAIN }
  );
  await act(async () =>
    store.dispatch(pspForPaymentV2.failure(getGenericError(new Error("no network"))))
  );
  fireEvent.press(screen.getByText(I18n.t("global.buttons.retry")));
  const request = pspForPaymentV2.request(params);
  expect(dispatched.filter(({ type }) => type === request.type)).toEqual([request, request]);
  await act(async () => store.dispatch(pspForPaymentV2.success(psps)));
  await act(async () => fireEvent.press(screen.getByLabelText(pressed)));
  expect(pspSelectedV2ListSelector(store.getState())).toBe(expected);
  expect(navigationRef.getCurrentRoute()?.name).toBe(ROUTES.MAIN);
});
