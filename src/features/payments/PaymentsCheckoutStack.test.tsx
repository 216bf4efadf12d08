import { CommonActions } from "@react-navigation/native";
import type { Action } from "@reduxjs/toolkit";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import { ROUTES } from "@/app/store/routes";
import { getTimeoutError } from "@/core/errors";
import type { NestedScreen, PlainScreen } from "@/navigation/service/screens";
import { pressBack } from "@/platform/backButton";
import { pressAlertButton } from "@/platform/simulated/alerts";
import type { WalletInfo } from "./api/checkout/methods";
import { WalletPaymentOutcomeEnum } from "./api/checkout/outcomes";
import type { PaymentRequestsGetResponse } from "./api/checkout/records";
import { PaymentsCheckoutNavigator } from "./PaymentsCheckoutStack";
import {
  initPaymentStateAction,
  paymentsCalculatePaymentFeesAction,
  paymentsCreateTransactionAction,
  paymentsDeleteTransactionAction,
  paymentsGetPaymentDetailsAction,
  paymentsGetPaymentUserMethodsAction,
  walletPaymentSetCurrentStep
} from "./store/checkoutActions";
import { selectWalletPaymentCurrentStep } from "./store/checkoutSelectors";
import {
  paymentsInitOnboardingWithRptIdToResume,
  paymentsResetRptIdToResume
} from "./store/methodsActions";
import { PaymentsCheckoutRoutes, PaymentsOnboardingRoutes } from "./store/routes";

const mockEvents: Array<unknown> = [];
jest.mock("@/analytics/client", () => ({
  mixpanelTrack: (event: string, { screen: step }: { screen?: string } = {}) =>
    mockEvents.push(step ? [event, step] : event)
}));
// where there is no back key, a swipe leads back
jest.mock("@/navigation/links/urls", () => ({
  ...jest.requireActual("@/navigation/links/urls"),
  isGestureEnabled: true
}));

const {
  PAYMENT_CHECKOUT_NAVIGATOR,
  PAYMENT_CHECKOUT_DETAIL,
  PAYMENT_CHECKOUT_MAKE,
  PAYMENT_CHECKOUT_OUTCOME
} = PaymentsCheckoutRoutes;
const { PAYMENT_ONBOARDING_NAVIGATOR } = PaymentsOnboardingRoutes;

const rptId = "77777777777302000000000000012";
const notice = { amount: 6140, paName: "Comune" } as PaymentRequestsGetResponse;
const transaction = { transactionId: "t1", status: "ACTIVATED", payments: [] } as const;

/** The checkout at one of its screens, above the tabs; no worker answers. */
const open = async (place: NestedScreen, ...before: ReadonlyArray<Action>) => {
  const { store, navigation, dispatched } = openScreen(
    {
      [PAYMENT_CHECKOUT_NAVIGATOR]: PaymentsCheckoutNavigator,
      [ROUTES.MAIN]: undefined,
      [PAYMENT_ONBOARDING_NAVIGATOR]: undefined,
      [ROUTES.WALLET_NAVIGATOR]: undefined
    },
    {
      over: ROUTES.MAIN,
      params: place,
      earlier: [
        initPaymentStateAction({}),
        paymentsGetPaymentDetailsAction.request(rptId),
        paymentsGetPaymentDetailsAction.success(notice),
        ...before
      ]
    }
  );
  // the notice is read again whenever its screen opens
  await act(async () => void store.dispatch(paymentsGetPaymentDetailsAction.success(notice)));
  dispatched.length = 0;
  mockEvents.length = 0;
  return {
    store,
    dispatched,
    route: () => navigation.getCurrentRoute()?.name,
    params: () => navigation.getCurrentRoute()?.params,
    go: (screen: PlainScreen) =>
      act(async () => navigation.dispatch(CommonActions.navigate(screen))),
    isSwipeable: () =>
      (navigation.getCurrentOptions() as { gestureEnabled?: boolean }).gestureEnabled
  };
};

const back = () => act(async () => pressBack());
const press = (name: string | RegExp) =>
  act(async () => fireEvent.press(screen.getByRole("button", { name })));

const fees = (count: number) =>
  paymentsCalculatePaymentFeesAction.success({
    paymentMethodName: "CARDS",
    paymentMethodDescription: "Cards",
    paymentMethodStatus: "ENABLED",
    asset: "",
    bundles: Array.from({ length: count }, (_, index) => ({ idBundle: String(index) }))
  });

describe("back from a step", () => {
  const make = { screen: PAYMENT_CHECKOUT_MAKE } as const;

  it.each([
    ["the fees", [fees(2)], 1, "PICK_PSP"],
    ["the confirmation", [fees(2), walletPaymentSetCurrentStep(3)], 2, "PICK_PSP"],
    ["the confirmation of the only offer", [fees(1)], 1, "CONFIRM_TRANSACTION"],
    ["the confirmation without offers", [walletPaymentSetCurrentStep(3)], 2, "PICK_PSP"]
  ])("%s leads to the one before", async (_, before, step, told) => {
    const { store, route } = await open(make, ...before);
    await back();
    expect(selectWalletPaymentCurrentStep(store.getState())).toBe(step);
    expect(mockEvents).toContainEqual(["PAYMENT_BACK", told]);
    expect(route()).toBe(PAYMENT_CHECKOUT_MAKE);
  });

  const first = walletPaymentSetCurrentStep(1);

  it("the first one leaves the steps as long as nothing was begun", async () => {
    const detail = { screen: PAYMENT_CHECKOUT_DETAIL, params: { rptId } } as const;
    const { route, go, isSwipeable } = await open(detail, first);
    await go(PAYMENT_CHECKOUT_MAKE);
    expect(isSwipeable()).toBe(true);
    await back();
    expect(route()).toBe(PAYMENT_CHECKOUT_DETAIL);
  });

  it("a transaction on its way can't be left", async () => {
    const create = paymentsCreateTransactionAction.request({ data: { paymentNotices: [] } });
    const { route, isSwipeable } = await open(make, first, create);
    expect(isSwipeable()).toBe(false);
    await back();
    expect(route()).toBe(PAYMENT_CHECKOUT_MAKE);
  });

  it("a transaction is given up only if the citizen says so", async () => {
    const { route, params, dispatched, isSwipeable } = await open(
      make,
      first,
      paymentsCreateTransactionAction.success(transaction)
    );
    expect(isSwipeable()).toBe(false);
    await back();
    await act(async () => pressAlertButton("No, torna indietro"));
    expect(dispatched).toEqual([]);
    expect(route()).toBe(PAYMENT_CHECKOUT_MAKE);

    await back();
    await act(async () => pressAlertButton("Sì, interrompi"));
    expect(dispatched).toContainEqual(paymentsDeleteTransactionAction.request("t1"));
    expect(params()).toEqual({ outcome: WalletPaymentOutcomeEnum.CANCELED_BY_USER });
  });
});

describe("from the notice to the payment", () => {
  const detail = { screen: PAYMENT_CHECKOUT_DETAIL, params: { rptId } } as const;
  const ask = async () => {
    const phone = await open(detail);
    await press("Vai al pagamento");
    const request = phone.dispatched.find(paymentsGetPaymentUserMethodsAction.request.match)!;
    return {
      ...phone,
      answer: (wallets?: ReadonlyArray<WalletInfo>) =>
        act(async () => request.payload.onResponse?.(wallets))
    };
  };

  it.each([
    ["saved methods", [{} as WalletInfo], PAYMENT_CHECKOUT_MAKE],
    ["none that could be read", undefined, PAYMENT_CHECKOUT_MAKE],
    ["no saved method", [], PAYMENT_CHECKOUT_OUTCOME]
  ])("%s lead to where the citizen can choose", async (_, wallets, expected) => {
    const { route, answer } = await ask();
    await answer(wallets);
    expect(route()).toBe(expected);
  });

  it("nobody is led there who has gone back", async () => {
    const { route, answer } = await ask();
    await press("Indietro");
    await answer([]);
    expect(route()).toBe(ROUTES.MAIN);
  });

  it("a failed check shows why, and a later one the notice", async () => {
    const { store } = await open(detail);
    act(() => {
      store.dispatch(paymentsGetPaymentDetailsAction.failure(getTimeoutError()));
    });
    screen.getByRole("heading", { name: "Si è verificato un errore imprevisto" });
    act(() => {
      store.dispatch(paymentsGetPaymentDetailsAction.success(notice));
    });
    screen.getByText("61,40 €");
  });
});

describe("the outcome", () => {
  const at = (outcome: (typeof WalletPaymentOutcomeEnum)[keyof typeof WalletPaymentOutcomeEnum]) =>
    ({ screen: PAYMENT_CHECKOUT_OUTCOME, params: { outcome } }) as const;

  it.each([
    ["0", "COMPLETED"],
    ["9", "DUPLICATED"],
    ["17", undefined]
  ] as const)("%s: the notice counts as %s", async (outcome, kind) => {
    const { store } = await open(at(outcome));
    expect(store.getState().entities.paymentByRptId).toEqual(kind ? { [rptId]: { kind } } : {});
  });

  const waiting = paymentsInitOnboardingWithRptIdToResume({ rptId });

  it.each([
    ["going back", () => press("Indietro"), ROUTES.MAIN, true],
    ["adding a card", () => press("Aggiungi carta"), PAYMENT_ONBOARDING_NAVIGATOR, false],
    ["other methods", () => press("Usa altri metodi"), PAYMENT_CHECKOUT_MAKE, false]
  ])("a notice waits for a new card until %s", async (_, leave, expected, isForgotten) => {
    const { route, dispatched, isSwipeable } = await open(at("20"), waiting);
    expect(isSwipeable()).toBe(true);
    await leave();
    expect(route()).toBe(expected);
    expect(dispatched.some(paymentsResetRptIdToResume.match)).toBe(isForgotten);
  });

  it("only its own button leaves any other", async () => {
    const { route, isSwipeable } = await open(at("8"));
    expect(isSwipeable()).toBe(false);
    await back();
    expect(route()).toBe(PAYMENT_CHECKOUT_OUTCOME);
    await press("Chiudi");
    expect(route()).toBe(ROUTES.MAIN);
  });
});

it("typed codes lead to the former payment system while the new one is off", async () => {
  const { route, params } = await open({
    screen: PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_INPUT_NOTICE_NUMBER
  });
  const type = (label: string, text: string) =>
    act(async () => fireEvent.changeText(screen.getByLabelText(label), text));
  await type("Codice avviso", " 3020 0000 0000 0000 12 345");
  await press("Continua");
  await type("Codice fiscale Ente Creditore", "777 777 777 77");
  await press("Continua");
  expect(route()).toBe(ROUTES.WALLET_NAVIGATOR);
  expect(params()).toMatchObject({
    screen: ROUTES.PAYMENT_TRANSACTION_SUMMARY,
    params: {
      initialAmount: "1",
      paymentStartOrigin: "manual_insertion",
      rptId: { organizationFiscalCode: "77777777777", paymentNoticeNumber: { checkDigit: "12" } }
    }
  });
});
