import { createStackNavigator } from "@react-navigation/stack";
import type { Action, Store } from "@reduxjs/toolkit";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { useImperativeHandle } from "react";
import { openScreen } from "@/../tests/openScreen";
import { type PaymentInProgress, ROUTES } from "@/app/store/routes";
import { KESTO_ROUTES } from "@/features/kesto/store/routes";
import type { LegacyWallet } from "@/features/paymentManager/api/convertWallet";
import type { CreditCard } from "@/features/paymentManager/api/methods";
import type { PspData } from "@/features/paymentManager/api/records";
import { newCard } from "@/features/paymentManager/newCard";
import {
  paymentExecuteStart,
  pspForPaymentV2,
  pspForPaymentV2WithCallbacks
} from "@/features/paymentManager/store/paymentsActions";
import {
  addWalletCreditCardEnd,
  addWalletCreditCardSuccess,
  fetchWalletsFailure,
  refreshPMTokenWhileAddCreditCard,
  runStartOrResumeAddCreditCardSaga
} from "@/features/paymentManager/store/walletsActions";
import { I18n } from "@/i18n/engine";
import { navigateToPaymentPickPaymentMethodScreen } from "@/navigation/service/actions";
import { NavigationService, navigationRef } from "@/navigation/service/NavigationService";
import type { ScreenList, ScreenParams } from "@/navigation/service/screens";
import { pressBack } from "@/platform/backButton";
import { alerts, pressAlertButton } from "@/platform/simulated/alerts";
import type { WebViewProps } from "@/platform/webViewTypes";
import { identificationStart, identificationSuccess } from "@/session/store/identificationActions";
import { AddCreditCardOutcomeCodeMessage } from "./AddCreditCardOutcomeCodeMessage";
import { ConfirmCardDetailsScreen } from "./ConfirmCardDetailsScreen";

const mockPage = { props: undefined as WebViewProps | undefined, scripts: [] as Array<string> };
const mockHandle = useImperativeHandle;
jest.mock("@/platform/WebView", () => ({
  WebView: (props: WebViewProps) => {
    mockPage.props = props;
    mockHandle(props.ref, () => ({
      reload: () => undefined,
      goBack: () => undefined,
      stopLoading: () => undefined,
      injectJavaScript: script => void mockPage.scripts.push(script),
      postMessage: () => undefined
    }));
    return null;
  }
}));

// where there is no back key, a swipe leads back
jest.mock("@/navigation/links/urls", () => ({
  ...jest.requireActual("@/navigation/links/urls"),
  isGestureEnabled: true
}));

jest.mock("@/app/config", () => ({
  ...jest.requireActual("@/app/config"),
  tallixApiUrlPrefix: "https://pay.example"
}));

const Stack = createStackNavigator<ScreenList>();
const Page = () => null;
const quiet = { animation: "none", headerShown: false } as const;
let isSwiped: boolean | undefined;
const Wallet = () => (
  <Stack.Navigator
    screenOptions={quiet}
    layout={({ descriptors, state, children }) => {
      isSwiped = descriptors[state.routes[state.index]?.key ?? ""]?.options.gestureEnabled;
      return <>{children}</>;
    }}
  >
    <Stack.Screen name={ROUTES.PAYMENT_TRANSACTION_SUMMARY} component={Page} />
    <Stack.Screen name={ROUTES.WALLET_ADD_PAYMENT_METHOD} component={Page} />
    <Stack.Screen name={ROUTES.WALLET_ADD_CARD} component={Page} />
    <Stack.Screen name={ROUTES.WALLET_CONFIRM_CARD_DETAILS} component={ConfirmCardDetailsScreen} />
    <Stack.Screen
      name={ROUTES.ADD_CREDIT_CARD_OUTCOMECODE_MESSAGE}
      component={AddCreditCardOutcomeCodeMessage}
    />
    <Stack.Screen name={ROUTES.CREDIT_CARD_ONBOARDING_ATTEMPTS_SCREEN} component={Page} />
    <Stack.Screen name={ROUTES.PAYMENT_PICK_PAYMENT_METHOD} component={Page} />
    <Stack.Screen name={ROUTES.PAYMENT_PICK_PSP} component={Page} />
  </Stack.Navigator>
);
const card = {
  pan: "5100000000004042",
  holder: "Maria Rossi",
  expireMonth: "04",
  expireYear: "31",
  securityCode: "739"
} as CreditCard; // refined texts

let store: Store;
let actions: Array<Action>;
const dispatch = (...all: ReadonlyArray<Action>) =>
  act(async () => void all.forEach(store.dispatch));
const types = () => actions.map(({ type }) => type);

beforeEach(async () => {
  mockPage.props = undefined;
  mockPage.scripts = [];
  alerts.set([]);
  ({ store, dispatched: actions } = openScreen({
    [ROUTES.MAIN]: undefined,
    [ROUTES.WALLET_NAVIGATOR]: Wallet,
    [KESTO_ROUTES.MAIN]: undefined
  }));
});

const open = async (params: ScreenParams<typeof ROUTES.WALLET_ADD_CARD> = {}) => {
  newCard.hold(card);
  for (const screen of [
    ROUTES.WALLET_ADD_PAYMENT_METHOD,
    ROUTES.WALLET_ADD_CARD,
    ROUTES.WALLET_CONFIRM_CARD_DETAILS
  ]) {
    await act(async () => NavigationService.navigate(ROUTES.WALLET_NAVIGATOR, { screen, params }));
  }
};

const saved = addWalletCreditCardSuccess({ data: { idWallet: 101 } });
const { success: tokenOf } = refreshPMTokenWhileAddCreditCard;
const loadEnds = () => act(async () => mockPage.props?.onLoadEnd?.({ url: "", title: "" }));

const end = () =>
  act(async () => {
    const url = "https://pay.example/v3/webview/logout/bye?outcome=2";
    mockPage.props?.onShouldStartLoadWithRequest?.({ url, isTopFrame: true });
  });

it("posts the form once, whatever happens around its page", async () => {
  await open();
  await dispatch(saved, tokenOf("first"));
  const { source } = mockPage.props ?? {};
  expect(source).toMatchObject({ html: expect.stringMatching(/739.*first/) });
  await loadEnds();
  expect(mockPage.scripts).toEqual([expect.stringContaining("submit()")]);

  await dispatch(tokenOf("renewed"), identificationStart("890123"));
  // the bank's page loads, then the first page again, which the phone had ended to free memory
  await loadEnds();
  await loadEnds();
  expect(mockPage.props?.source).toBe(source);
  expect(mockPage.scripts).toHaveLength(1);
});

it("an end that comes while the unlock code is asked for waits for it", async () => {
  await open();
  await dispatch(saved, tokenOf("t"));
  await dispatch(identificationStart("890123"));
  await end();
  expect(types()).not.toContain("CREDIT_CARD_PAYMENT_OUTCOME_CODE");
  await dispatch(identificationSuccess({ isBiometric: false }));
  expect(types().slice(-3)).toEqual([
    "CREDITCARD_PAYMENT_NAVIGATION_URLS",
    "CREDIT_CARD_PAYMENT_OUTCOME_CODE",
    "ADD_CREDIT_CARD_WEB_VIEW_END"
  ]);
  expect(screen.getByText(I18n.t("wallet.outcomeMessage.code2.title"))).toBeTruthy();
});

it("the bank is asked once the citizen is there to answer it", async () => {
  await open();
  await dispatch(identificationStart("890123"), saved, tokenOf("t"));
  expect(mockPage.props).toBeUndefined();
  await dispatch(identificationSuccess({ isBiometric: false }));
  expect(mockPage.props).toBeDefined();
});

it("an end waits until the citizen has read the page that lies over it, whose question does nothing", async () => {
  await open();
  await dispatch(saved, tokenOf("t"));
  await act(async () => void pressBack());
  await act(async () =>
    NavigationService.navigate(ROUTES.WALLET_NAVIGATOR, {
      screen: ROUTES.CREDIT_CARD_ONBOARDING_ATTEMPTS_SCREEN
    })
  );
  const place = () => NavigationService.getCurrentRouteName();
  await end();
  await act(async () => pressAlertButton(I18n.t("wallet.abortWebView.confirm")));
  expect(place()).toBe(ROUTES.CREDIT_CARD_ONBOARDING_ATTEMPTS_SCREEN);
  await act(async () => navigationRef.goBack());
  expect(place()).toBe(ROUTES.ADD_CREDIT_CARD_OUTCOMECODE_MESSAGE);
  expect(types()).not.toContain("WALLET_ADD_CREDITCARD_END");
});

it("what the worker tells meanwhile waits as well", async () => {
  await open();
  fireEvent.press(screen.getByTestId("saveOrContinueButton"));
  const run = actions.filter(runStartOrResumeAddCreditCardSaga.match).at(-1)?.payload;
  await act(async () =>
    NavigationService.navigate(ROUTES.WALLET_NAVIGATOR, {
      screen: ROUTES.CREDIT_CARD_ONBOARDING_ATTEMPTS_SCREEN
    })
  );
  newCard.forget();
  await act(async () => run?.onSuccess?.(undefined));
  expect(alerts.get()).toEqual([]);
  await act(async () => navigationRef.goBack());
  expect(NavigationService.getCurrentRoute()).toMatchObject({
    name: ROUTES.MAIN,
    params: { screen: ROUTES.WALLET_HOME }
  });
  // the methods that it shows lack the card
  expect(alerts.get()).toMatchObject([{ message: I18n.t("wallet.saveCard.loadWalletsErrorBody") }]);
  await act(async () => pressAlertButton(I18n.t("wallet.refreshWallet")));
  expect(types().at(-1)).toBe("WALLETS_LOAD_BACKOFF_REQUEST");
});

it("a page that doesn't load offers another run, and the way back", async () => {
  await open();
  await dispatch(saved, tokenOf("t"));
  const failure = { description: "", url: "https://bank.example/" };
  // a wrong code, say
  await act(async () => mockPage.props?.onHttpError?.({ ...failure, statusCode: 422 }));
  expect(screen.queryByText(I18n.t("global.buttons.retry"))).toBeNull();
  await act(async () => mockPage.props?.onError?.({ ...failure, code: -1 }));
  fireEvent.press(screen.getByText(I18n.t("global.buttons.cancel")));
  expect(alerts.get()).toHaveLength(1);
  await act(async () => pressAlertButton(I18n.t("wallet.abortWebView.cancel")));
  fireEvent.press(screen.getByText(I18n.t("global.buttons.retry")));
  expect(types().at(-1)).toBe("RUN_ADD_CREDIT_CARD_SAGA");
});

it("a bank's page that can't open is offered again, and the card stays as it was typed", async () => {
  await open();
  await dispatch(saved, refreshPMTokenWhileAddCreditCard.failure(new Error("no token")));
  fireEvent.press(screen.getByText(I18n.t("global.buttons.retry")));
  expect(types().at(-1)).toBe("RUN_ADD_CREDIT_CARD_SAGA");
  expect(newCard.get()).toBe(card);
});

it("who quits the bank's page gives the card up", async () => {
  await open();
  expect(isSwiped).toBe(true);
  await dispatch(saved, tokenOf("t"));
  // a swipe wouldn't ask
  expect(isSwiped).toBe(false);
  await act(async () => void pressBack());
  const [quit] = alerts.get().at(-1)?.buttons ?? [];
  await act(async () => quit?.onPress?.());
  expect(NavigationService.getCurrentRouteName()).toBe(ROUTES.WALLET_ADD_CARD);
  expect(actions.slice(-2)).toMatchObject([
    { type: "ADD_CREDIT_CARD_WEB_VIEW_END", payload: "USER_ABORT" },
    { type: "WALLET_ADD_CREDITCARD_END" }
  ]);
  expect(newCard.get()).toBeUndefined();
});

it("the page of a payment doesn't open here as well", async () => {
  await open();
  await dispatch(
    saved,
    paymentExecuteStart.request({ idWallet: 101, idPayment: "p", language: "it" }),
    paymentExecuteStart.success("payment")
  );
  expect(mockPage.props).toBeUndefined();
});

it("saves as the switch shows it, whatever had failed before", async () => {
  await dispatch(
    paymentExecuteStart.request({ idWallet: 101, idPayment: "p", language: "it" }),
    paymentExecuteStart.failure(new Error("no token")),
    pspForPaymentV2.failure({ kind: "timeout" }),
    fetchWalletsFailure(new Error("no network"))
  );
  await open();
  fireEvent(screen.getByLabelText(I18n.t("wallet.saveCard.infoTitle")), "valueChange", false);
  fireEvent.press(screen.getByTestId("saveOrContinueButton"));
  expect(actions.filter(runStartOrResumeAddCreditCardSaga.match)).toMatchObject([
    { payload: { setAsFavorite: false } }
  ]);
});

const payment = { idPayment: "p" } as PaymentInProgress;

it.each<[string, PaymentInProgress | undefined, string, object]>([
  ["the payment's choice of method", payment, ROUTES.PAYMENT_PICK_PAYMENT_METHOD, payment],
  [
    "the wallet",
    undefined,
    ROUTES.MAIN,
    { screen: ROUTES.WALLET_HOME, params: { newMethodAdded: false, keyFrom: "k" } }
  ]
])("what didn't work leads to %s, once its outcome is read", async (_, inPayment, name, params) => {
  const save = () => {
    fireEvent.press(screen.getByTestId("saveOrContinueButton"));
    return actions.filter(runStartOrResumeAddCreditCardSaga.match).at(-1)?.payload;
  };
  const place = () => NavigationService.getCurrentRoute();
  await open({ inPayment, keyFrom: "k" });
  const refused = save();
  await dispatch(saved, tokenOf("t"));
  await end();
  await act(async () => refused?.onFailure?.());
  expect(place()?.name).toBe(ROUTES.ADD_CREDIT_CARD_OUTCOMECODE_MESSAGE);
  await act(async () =>
    fireEvent.press(screen.getByText(I18n.t("wallet.outcomeMessage.cta.close")))
  );
  expect(place()).toMatchObject({ name, params });
  // what was typed doesn't lie below
  expect(NavigationService.isOpen(ROUTES.WALLET_ADD_CARD)).toBe(false);

  await dispatch(addWalletCreditCardEnd());
  await open({ inPayment, keyFrom: "k" });
  const unread = save();
  await act(async () => unread?.onSuccess?.(undefined));
  expect(place()).toMatchObject({ name, params });
});

it.each([
  ["leads on with the payment that it was added for", ROUTES.PAYMENT_PICK_PSP, false],
  ["doesn't come back for who has left it", ROUTES.PAYMENT_PICK_PAYMENT_METHOD, true]
])("a new card %s", async (_, name, isLeft) => {
  await open({ inPayment: payment });
  fireEvent.press(screen.getByTestId("saveOrContinueButton"));
  const run = actions.filter(runStartOrResumeAddCreditCardSaga.match).at(-1)?.payload;
  await act(async () => run?.onSuccess?.({ idWallet: 101 } as LegacyWallet));
  const { onSuccess } = actions.filter(pspForPaymentV2WithCallbacks.match).at(-1)!.payload;
  if (isLeft) {
    await act(async () => navigateToPaymentPickPaymentMethodScreen(payment));
  }
  await act(async () => onSuccess([{ idPsp: "1" } as PspData]));
  expect(NavigationService.getCurrentRouteName()).toBe(name);
  expect(NavigationService.isOpen(ROUTES.WALLET_ADD_PAYMENT_METHOD)).toBe(false);
});

it("a card that was wanted while something else was begun leads back to that", async () => {
  await act(async () => NavigationService.navigate(KESTO_ROUTES.MAIN));
  await open();
  fireEvent.press(screen.getByTestId("saveOrContinueButton"));
  const { onSuccess } = actions.filter(runStartOrResumeAddCreditCardSaga.match).at(-1)!.payload;
  await act(async () => onSuccess?.({} as LegacyWallet));
  expect(NavigationService.getCurrentRouteName()).toBe(KESTO_ROUTES.MAIN);
});

it("a card that a notice wanted leads back to the notice", async () => {
  const notice = { initialAmount: "1" } as ScreenList[typeof ROUTES.PAYMENT_TRANSACTION_SUMMARY];
  await act(async () =>
    NavigationService.navigate(ROUTES.WALLET_NAVIGATOR, {
      screen: ROUTES.PAYMENT_TRANSACTION_SUMMARY,
      params: notice
    })
  );
  await open({ isForNotice: true });
  fireEvent.press(screen.getByTestId("saveOrContinueButton"));
  const { onSuccess } = actions.filter(runStartOrResumeAddCreditCardSaga.match).at(-1)!.payload;
  await act(async () => onSuccess?.({} as LegacyWallet));
  expect(NavigationService.getCurrentRoute()).toMatchObject({
    name: ROUTES.PAYMENT_TRANSACTION_SUMMARY,
    params: notice
  });
  expect(NavigationService.isOpen(ROUTES.WALLET_ADD_PAYMENT_METHOD)).toBe(false);
});
