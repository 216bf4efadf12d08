import type { PaymentInProgress } from "@/app/store/routes";
import { ROUTES } from "@/app/store/routes";
import { NavigationService } from "@/navigation/service/NavigationService";
import type { LegacyWallet } from "./api/convertWallet";
import type { PspData } from "./api/records";
import { dispatchPickPspOrConfirm } from "./confirmation";
import { pspForPaymentV2WithCallbacks } from "./store/paymentsActions";

const psp = (idPsp: string, defaultPsp: boolean) => ({ idPsp, defaultPsp }) as PspData;
const [own, other] = [psp("own", true), psp("other", false)];
const payment = { idPayment: "p" } as PaymentInProgress;
const account = { idWallet: 36, paymentMethod: { kind: "PayPal" } } as LegacyWallet;
const card = { idWallet: 31, psp: { idPsp: "other" } } as unknown as LegacyWallet;

const { PAYMENT_CONFIRM_PAYMENT_METHOD, PAYMENT_PICK_PSP } = ROUTES;
const { PAYMENT_PICK_PAYMENT_METHOD, WALLET_ADD_PAYMENT_METHOD } = ROUTES;

it.each<[string, LegacyWallet, ReadonlyArray<PspData>, string | undefined, ReadonlyArray<PspData>]>(
  [
    [
      "an account, by its own provider",
      account,
      [other, own],
      PAYMENT_CONFIRM_PAYMENT_METHOD,
      [own]
    ],
    ["an account without its provider, not at all", account, [other], undefined, []],
    ["a card, by its favourite", card, [own, other], PAYMENT_CONFIRM_PAYMENT_METHOD, [own, other]],
    [
      "a card, by another once it is chosen",
      card,
      [psp("new", false)],
      PAYMENT_PICK_PSP,
      [psp("new", false)]
    ]
  ]
)("pays with %s", (_, wallet, offered, screen, psps) => {
  const navigate = jest.spyOn(NavigationService, "dispatchNavigationAction").mockReturnValue();
  const dispatch = jest.fn();
  const onFailure = jest.fn();
  dispatchPickPspOrConfirm(dispatch)({ payment, wallet, onFailure });
  const [request] = dispatch.mock.lastCall ?? [];
  expect(request.type).toBe(pspForPaymentV2WithCallbacks.type);
  request.payload.onSuccess(offered);
  const place = { screen, params: { ...payment, wallet, psps } };
  expect(navigate.mock.calls).toMatchObject(screen ? [[{ payload: { params: place } }]] : []);
  expect(onFailure.mock.calls).toEqual(screen ? [] : [["NO_PSPS_AVAILABLE"]]);
  jest.restoreAllMocks();
});

it.each([
  [true, PAYMENT_PICK_PAYMENT_METHOD],
  [false, WALLET_ADD_PAYMENT_METHOD]
])(
  "without a method, leads to the choice of one if any can pay: %p",
  (hasPayableMethods, screen) => {
    const navigate = jest.spyOn(NavigationService, "dispatchNavigationAction").mockReturnValue();
    dispatchPickPspOrConfirm(jest.fn())({ payment, hasPayableMethods, onFailure: jest.fn() });
    expect(navigate.mock.calls).toMatchObject([[{ payload: { params: { screen } } }]]);
    jest.restoreAllMocks();
  }
);
