import { createStackNavigator } from "@react-navigation/stack";
import type { Action, Store } from "@reduxjs/toolkit";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import type { PaymentRequestsGetResponse } from "@/api/backend/paymentRequests";
import { ROUTES } from "@/app/store/routes";
import type { RptId } from "@/core/codecs/paymentNotice";
import { shownToasts } from "@/design/toasts";
import {
  paymentExecuteStart,
  paymentIdPolling,
  paymentInitializeState,
  paymentVerifica
} from "@/features/paymentManager/store/paymentsActions";
import { I18n } from "@/i18n/engine";
import { NavigationService, navigationRef } from "@/navigation/service/NavigationService";
import { openOnTopAction, type ScreenList, type ScreenParams } from "@/navigation/service/screens";
import { pressBack } from "@/platform/backButton";
import { alerts, pressAlertButton } from "@/platform/simulated/alerts";
import type { WebViewProps } from "@/platform/webViewTypes";
import { identificationStart, identificationSuccess } from "@/session/store/identificationActions";
import { ConfirmPaymentMethodScreen } from "./ConfirmPaymentMethodScreen";
import { PaymentOutcomeCodeMessage } from "./PaymentOutcomeCodeMessage";

let mockPage: WebViewProps | undefined;
jest.mock("@/platform/WebView", () => ({
  WebView: (props: WebViewProps) => {
    mockPage = props;
    return null;
  }
}));
jest.mock("@/app/config", () => ({
  ...jest.requireActual("@/app/config"),
  tallixApiUrlPrefix: "https://pay.example"
}));

const Stack = createStackNavigator<ScreenList>();
const Page = () => null;
const quiet = { animation: "none", headerShown: false } as const;
const Wallet = () => (
  <Stack.Navigator screenOptions={quiet}>
    <Stack.Screen name={ROUTES.PAYMENT_PICK_PAYMENT_METHOD} component={Page} />
    <Stack.Screen name={ROUTES.PAYMENT_PICK_PSP} component={Page} />
    <Stack.Screen
      name={ROUTES.PAYMENT_CONFIRM_PAYMENT_METHOD}
      component={ConfirmPaymentMethodScreen}
    />
    <Stack.Screen name={ROUTES.PAYMENT_OUTCOMECODE_MESSAGE} component={PaymentOutcomeCodeMessage} />
  </Stack.Navigator>
);

// refined texts
const rptId = {
  organizationFiscalCode: "90000000019",
  paymentNoticeNumber: { auxDigit: "1", iuv17: "01000000000000001" }
} as RptId;
const verifica = {
  codiceContestoPagamento: "context",
  importoSingoloVersamento: 10_000
} as PaymentRequestsGetResponse;
const payment = { rptId, verifica, idPayment: "payment", initialAmount: "1" };

type Confirmation = ScreenParams<typeof ROUTES.PAYMENT_CONFIRM_PAYMENT_METHOD>;
const card = (idWallet: number): Confirmation => ({
  ...payment,
  psps: [],
  wallet: {
    idWallet,
    type: "CREDIT_CARD",
    psp: {
      id: 40,
      logoPSP: "",
      businessName: "Banca",
      fixedCost: { amount: 150, currency: "EUR", decimalDigits: 2 }
    }
  }
});

let store: Store;
let actions: Array<Action>;
const dispatch = (...all: ReadonlyArray<Action>) =>
  act(async () => void all.forEach(store.dispatch));
const types = () => actions.map(({ type }) => type);
const open = (params: Confirmation) =>
  act(async () =>
    NavigationService.navigate(ROUTES.WALLET_NAVIGATOR, {
      screen: ROUTES.PAYMENT_CONFIRM_PAYMENT_METHOD,
      params
    })
  );
const press = (name: RegExp) => fireEvent.press(screen.getByRole("button", { name }));
const end = (query: string) =>
  act(async () => {
    const url = `https://pay.example/v3/webview/logout/bye${query}`;
    mockPage?.onShouldStartLoadWithRequest?.({ url, isTopFrame: true });
  });

beforeEach(async () => {
  mockPage = undefined;
  alerts.set([]);
  ({ store, dispatched: actions } = openScreen({
    [ROUTES.MAIN]: undefined,
    [ROUTES.WALLET_NAVIGATOR]: Wallet,
    [ROUTES.WORKUNIT_GENERIC_FAILURE]: undefined
  }));
  await dispatch(
    paymentInitializeState(),
    paymentVerifica.request({ rptId, startOrigin: "message", lookUpId: undefined }),
    paymentVerifica.success(verifica),
    paymentIdPolling.success("payment")
  );
  await act(async () =>
    NavigationService.navigate(ROUTES.WALLET_NAVIGATOR, {
      screen: ROUTES.PAYMENT_PICK_PAYMENT_METHOD,
      params: payment
    })
  );
});

it("an account's payment costs what its own provider takes", async () => {
  const psps = [
    { idPsp: "a", ragioneSociale: "Banca A", fee: 90, defaultPsp: false },
    { idPsp: "b", ragioneSociale: "Banca B", fee: 200, defaultPsp: true }
  ];
  const paymentMethod = { kind: "PayPal", info: { tallix: [] }, caption: "PayPal" };
  const wallet = { ...card(36).wallet, paymentMethod };
  await open({ ...payment, psps, wallet } as unknown as Confirmation); // nothing else is read
  screen.getByRole("button", { name: /^Paga € 102,00$/ });
});

it("the payment goes through the provider whose fee was shown", async () => {
  const psp = { id: 40, idPsp: "a", fee: 150 };
  const params = { ...card(31), psps: [{ ...psp, id: 41 }, psp] } as unknown as Confirmation;
  await open(params);
  press(/^Paga € 101,50$/);
  expect(actions.findLast(paymentExecuteStart.request.match)?.payload).toMatchObject({
    idWallet: 31,
    idPayment: "payment",
    provider: { psp, wallet: params.wallet }
  });
});

it("a payment is given up only if it is still the one that was asked about", async () => {
  const giveUp = async (...meanwhile: ReadonlyArray<Action>) => {
    await act(async () => void pressBack());
    await dispatch(...meanwhile);
    await act(async () => pressAlertButton(I18n.t("wallet.ConfirmPayment.confirmCancelPayment")));
    return types().includes("PAYMENT_ABORT_RUNNING_PAYMENT");
  };
  await open(card(31));
  expect(await giveUp(paymentIdPolling.success("another"))).toBe(false);
  await dispatch(paymentIdPolling.success("payment"));
  expect(await giveUp()).toBe(true);
});

it("who swipes back while the token comes sees no page open, and pays with the next card", async () => {
  await open(card(31));
  press(/^Paga € 101,50$/);
  await act(async () => navigationRef.goBack());
  await open(card(32));
  await dispatch(paymentExecuteStart.success("late"));
  expect(mockPage).toBeUndefined();

  press(/^Paga/);
  await dispatch(paymentExecuteStart.success("token"));
  expect(mockPage?.source).toMatchObject({
    html: expect.stringMatching(
      /value="32".*value="payment".*value="it".*value="token".*Request-Id/
    )
  });
});

it.each([
  ["pays on return, with a new token", [], 2],
  ["doesn't if another payment was begun there", [paymentIdPolling.success("another")], 1]
])("who looks at something else while the token comes %s", async (_, meanwhile, requests) => {
  const count = () => actions.filter(paymentExecuteStart.request.match).length;
  const lookElsewhere = () =>
    act(async () =>
      NavigationService.dispatchNavigationAction(openOnTopAction(ROUTES.WORKUNIT_GENERIC_FAILURE))
    );
  const comeBack = () => act(async () => navigationRef.goBack());
  await open(card(31));
  press(/^Paga € 101,50$/);
  await lookElsewhere();
  await dispatch(paymentExecuteStart.success("late"), ...meanwhile);
  expect([count(), mockPage]).toEqual([1, undefined]);
  await comeBack();
  await lookElsewhere();
  expect(count()).toBe(requests);
});

it("an end under the open question and the unlock prompt counts, and nothing is paid or deleted after it", async () => {
  await open(card(31));
  press(/^Paga/);
  await dispatch(paymentExecuteStart.success("token"));
  await act(async () => void pressBack());
  await dispatch(identificationStart("890123"));
  await end("?outcome=0");
  expect(screen.queryByText("Hai pagato € 101,50")).toBeNull();
  await act(async () => pressAlertButton(I18n.t("payment.abortWebView.confirm")));
  expect(types()).toContain("PAYMENT_COMPLETED_SUCCESS");
  expect(types()).not.toContain("PAYMENT_ABORT_RUNNING_PAYMENT");

  await dispatch(identificationSuccess({ isBiometric: false }));
  screen.getByText("Hai pagato € 101,50");
  await open(card(32));
  expect(screen.getByRole("button", { name: /^Paga/ })).toBeDisabled();
});

it.each([
  ["?outcome=4", "4"],
  ["?outcome=99", undefined],
  ["", undefined]
])("a page that ends with '%s' is a payment that failed", async (query, outcomeCode) => {
  await open(card(31));
  press(/^Paga/);
  await dispatch(paymentExecuteStart.success("token"));
  actions.length = 0;
  await end(query);
  expect(actions[0]).toMatchObject({
    type: "PAYMENT_COMPLETED_FAILURE",
    payload: { outcomeCode, paymentId: "payment" }
  });
  expect(types().slice(1, 3)).toEqual(["PAYMENT_WEB_VIEW_END", "PAYMENT_OUTCOME_CODE"]);
  screen.getByRole("button", { name: "Scopri di più" });
});

it("a token that doesn't come is told once", async () => {
  await open(card(31));
  press(/^Paga/);
  await dispatch(paymentExecuteStart.failure(new Error("none")));
  expect(shownToasts.get()).toHaveLength(1);
  expect(screen.getByRole("button", { name: /^Paga/ })).toBeEnabled();
});

it("back while the token comes calls the page off, and nothing else", async () => {
  await open(card(31));
  press(/^Paga/);
  await act(async () => void pressBack());
  await dispatch(paymentExecuteStart.success("late"));
  expect([alerts.get(), mockPage]).toEqual([[], undefined]);
  expect(screen.getByRole("button", { name: /^Paga/ })).toBeEnabled();
});

it.each([
  ["doesn't load", () => mockPage?.onError?.({ code: -1, description: "", url: "" })],
  ["the phone has ended", () => mockPage?.onEnded?.()]
])("a page that %s can only be ended, and back asks first", async (_, fail) => {
  await open(card(31));
  press(/^Paga/);
  await dispatch(paymentExecuteStart.success("token"));
  await act(async () => fail());
  actions.length = 0;
  await act(async () => void pressBack());
  expect([types(), alerts.get()]).toEqual([[], [expect.anything()]]);
  await act(async () => pressAlertButton(I18n.t("payment.abortWebView.cancel")));
  press(/^Annulla il pagamento$/);
  expect(alerts.get()).toEqual([]);
  expect(types()).toEqual(["PAYMENT_ABORT_RUNNING_PAYMENT", "PAYMENT_WEB_VIEW_END"]);
});

it.each([
  ["method", /seleziona per modificare$/, ROUTES.PAYMENT_PICK_PAYMENT_METHOD],
  ["provider", /Gestita da/, ROUTES.PAYMENT_PICK_PSP]
] as const)("back from the choice of another %s is the confirmation", async (_, box, choice) => {
  const params = card(31);
  await act(async () =>
    NavigationService.navigate(ROUTES.WALLET_NAVIGATOR, { screen: ROUTES.PAYMENT_PICK_PSP, params })
  );
  await open(params);
  fireEvent.press(screen.getAllByRole("button", { name: box })[0]!);
  expect(NavigationService.getCurrentRouteName()).toBe(choice);
  await act(async () => navigationRef.goBack());
  expect(NavigationService.getCurrentRouteName()).toBe(ROUTES.PAYMENT_CONFIRM_PAYMENT_METHOD);
});
