import { CommonActions } from "@react-navigation/native";
import type { Action } from "@reduxjs/toolkit";
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import { applicationChangeState } from "@/app/store/applicationActions";
import { ROUTES } from "@/app/store/routes";
import { getNetworkError } from "@/core/errors";
import { shownToasts, ZelvoToast } from "@/design/toasts";
import { KESTO_ROUTES } from "@/features/kesto/store/routes";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { NavigationService, navigationRef } from "@/navigation/service/NavigationService";
import { openOnTopAction } from "@/navigation/service/screens";
import { pressBack } from "@/platform/backButton";
import {
  browserSession,
  browserState,
  closeBrowser,
  returnFromBrowser
} from "@/platform/loginSession";
import { deliverLink } from "@/platform/simulated/incomingLinks";
import { changeSettings, wake } from "@/platform/simulated/phone";
import type { PaymentMethodResponse } from "./api/catalogue";
import { PaymentsOnboardingNavigator } from "./PaymentsOnboardingStack";
import {
  initPaymentStateAction,
  paymentsStartPaymentAuthorizationAction
} from "./store/checkoutActions";
import { selectPaymentOnboardingRptIdToResume } from "./store/methods";
import {
  getPaymentsWalletUserMethods,
  paymentsFindAddedMethodAction,
  paymentsInitOnboardingWithRptIdToResume,
  paymentsOnboardingGetMethodsAction,
  paymentsOnboardingPageEndedAction,
  paymentsOnboardingPageLeftAction,
  paymentsStartOnboardingAction
} from "./store/methodsActions";
import {
  PaymentsCheckoutRoutes,
  PaymentsMethodDetailsRoutes,
  PaymentsOnboardingRoutes
} from "./store/routes";

const {
  PAYMENT_ONBOARDING_NAVIGATOR,
  PAYMENT_ONBOARDING_SELECT_METHOD,
  PAYMENT_ONBOARDING_RESULT_FEEDBACK
} = PaymentsOnboardingRoutes;
const { PAYMENT_CHECKOUT_NAVIGATOR } = PaymentsCheckoutRoutes;
const { PAYMENT_METHOD_DETAILS_NAVIGATOR } = PaymentsMethodDetailsRoutes;

const payPal = {
  id: "paypal",
  description: "PayPal",
  status: "ENABLED",
  methodManagement: "ONBOARDABLE"
} as PaymentMethodResponse;
const redirectUrl = "https://pagine.example/1";
const created = paymentsStartOnboardingAction.success({ redirectUrl });

/** The list of methods above the tabs, while a notice waits; no worker answers. */
const open = async (...before: ReadonlyArray<Action>) => {
  const { store, navigation, dispatched } = openScreen(
    {
      [PAYMENT_ONBOARDING_NAVIGATOR]: PaymentsOnboardingNavigator,
      [ROUTES.MAIN]: undefined,
      [ROUTES.WORKUNIT_GENERIC_FAILURE]: undefined,
      [KESTO_ROUTES.MAIN]: undefined,
      [MESSAGES_ROUTES.MESSAGES_NAVIGATOR]: undefined,
      [PAYMENT_CHECKOUT_NAVIGATOR]: undefined,
      [PAYMENT_METHOD_DETAILS_NAVIGATOR]: undefined
    },
    {
      over: ROUTES.MAIN,
      params: { screen: PAYMENT_ONBOARDING_SELECT_METHOD },
      earlier: [
        applicationChangeState("active"),
        getPaymentsWalletUserMethods.success({ wallets: [] }),
        paymentsInitOnboardingWithRptIdToResume({ rptId: "1" }),
        ...before
      ]
    }
  );
  const dispatch = (action: Action) => act(async () => store.dispatch(action));
  await dispatch(paymentsOnboardingGetMethodsAction.success({ paymentMethods: [payPal] }));
  return {
    dispatched,
    dispatch,
    /** the platform says which method is new, if it says anything */
    tell: (found?: { readonly walletId?: string }) =>
      act(async () => dispatched.find(paymentsFindAddedMethodAction.match)?.payload.onEnd(found)),
    navigation,
    route: () => navigation.getCurrentRoute(),
    waitingNotice: () => selectPaymentOnboardingRptIdToResume(store.getState())
  };
};

const choose = () =>
  act(async () => fireEvent.press(screen.getByRole("button", { name: "PayPal" })));

afterEach(() => {
  changeSettings({ os: "android" });
  browserSession.set(undefined);
  browserState.set({ isInstalled: true });
  ZelvoToast.hideAll();
});

const back = "zelvowallet://pagine.example/wallets/outcomes";
it.each([
  ["?outcome=0&walletId=w%201", { outcome: "0", walletId: "w 1" }],
  ["?outcome=0", { outcome: "0" }],
  ["?outcome=3", { outcome: "1" }],
  ["?walletId=w1", { outcome: "1", walletId: "w1" }],
  ["", { outcome: "1" }],
  ["closed too late", { outcome: "0", walletId: "new" }],
  // it may be another page's
  ["another app's link", { outcome: "8" }]
])("a page that ends with %j tells %j, and leads back to the notice", async (end, params) => {
  changeSettings({ os: "ios" });
  const { dispatch, dispatched, tell, route, waitingNotice } = await open();
  await choose();
  await dispatch(created);
  expect(browserSession.get()?.url).toBe(redirectUrl);
  await act(async () => {
    if (end === "closed too late") {
      closeBrowser();
    } else if (end === "another app's link") {
      deliverLink(`${back}?outcome=2`);
    } else {
      returnFromBrowser(back + end);
    }
  });
  await tell(end === "closed too late" ? { walletId: "new" } : {});
  expect(route()).toMatchObject({ name: PAYMENT_ONBOARDING_RESULT_FEEDBACK, params });
  expect(dispatched).toContainEqual(paymentsOnboardingPageLeftAction());
  expect(waitingNotice()).toBe("1");

  // the notice can also be paid without a saved method
  const next = screen.getAllByRole("button").at(-1)!;
  await act(async () => (end === "" ? pressBack() : fireEvent.press(next)));
  expect(route()).toMatchObject({
    name: PAYMENT_CHECKOUT_NAVIGATOR,
    params: { params: { rptId: "1" } }
  });
});

const atBank = [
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
const added = { outcome: "0", walletId: "new" };

it.each([
  // any app may follow the link
  ["outcome=0&walletId=w1", "no payment", "new", added],
  ["outcome=0&walletId=w1", "no payment", "none", { outcome: "1" }],
  // without an answer from the platform, the link is believed
  ["outcome=0&walletId=w1", "no payment", "unknown", { outcome: "0", walletId: "w1" }],
  ["outcome=0&walletId=w1", "a payment", "unknown", { outcome: "0", walletId: "w1" }],
  // a link that names no method may be the payment's
  ["outcome=0", "a payment", "unknown", { outcome: "1" }],
  ["outcome=2", "a payment", "new", added],
  ["outcome=2", "a payment", "none", { outcome: "1" }],
  ["outcome=2", "a payment", "unknown", { outcome: "1" }]
])(
  "on Android a link with %s, while %s is at the bank, and the new method is %s: %j",
  async (query, payment, found, params) => {
    const { dispatch, tell, route } = await open(...(payment === "a payment" ? atBank : []));
    await choose();
    await dispatch(created);
    await act(async () => returnFromBrowser(`${back}?${query}`));
    expect(route()?.name).toBe(PAYMENT_ONBOARDING_SELECT_METHOD);
    await tell(found === "unknown" ? undefined : { walletId: found === "new" ? found : undefined });
    expect(route()).toMatchObject({ name: PAYMENT_ONBOARDING_RESULT_FEEDBACK, params });
  }
);

it.each([
  ["2", "no payment is at the bank", []],
  ["16", "one is, which never ends so", atBank]
])("on Android a refusal with %s is told at once while %s", async (outcome, _, before) => {
  const { dispatch, route } = await open(...before);
  await choose();
  await dispatch(created);
  await act(async () => returnFromBrowser(`${back}?outcome=${outcome}`));
  expect(route()).toMatchObject({ name: PAYMENT_ONBOARDING_RESULT_FEEDBACK, params: { outcome } });
});

it("the end that a worker has kept, since the session was over, is left to it", async () => {
  const { dispatch, dispatched, route } = await open();
  await choose();
  await dispatch(created);
  await dispatch(paymentsOnboardingPageEndedAction({ outcome: "2" }));
  await act(async () => returnFromBrowser(`${back}?outcome=2`));
  expect(dispatched).not.toContainEqual(paymentsOnboardingPageLeftAction());
  expect(route()?.name).toBe(PAYMENT_ONBOARDING_SELECT_METHOD);
});

it("who closes the page is back in the list at once, and reads nothing of it", async () => {
  changeSettings({ os: "ios" });
  const { dispatch, dispatched, tell, route } = await open();
  for (const found of [undefined, {}]) {
    dispatched.length = 0;
    await choose();
    await dispatch(created);
    await act(async () => closeBrowser());
    expect(screen.queryByTestId("refreshIndicator")).toBeNull();
    await tell(found);
    expect(route()?.name).toBe(PAYMENT_ONBOARDING_SELECT_METHOD);
  }
});

it("a phone without a browser says what is missing", async () => {
  const { dispatch, route } = await open();
  browserState.set({ isInstalled: false });
  await choose();
  await dispatch(created);
  expect(shownToasts.get()).toMatchObject([
    { variant: "error", message: expect.stringContaining("serve un browser") }
  ]);
  expect(route()?.name).toBe(PAYMENT_ONBOARDING_SELECT_METHOD);
});

it("the page waits for the methods that are there already: a new one is known by them", async () => {
  const { dispatch } = await open();
  await dispatch(getPaymentsWalletUserMethods.cancel());
  await dispatch(getPaymentsWalletUserMethods.request());
  await choose();
  await dispatch(created);
  expect(browserSession.get()).toBeUndefined();
  await dispatch(getPaymentsWalletUserMethods.success({ wallets: [] }));
  expect(browserSession.get()?.url).toBe(redirectUrl);
});

it("the page opens over no other app, but once the citizen is back", async () => {
  const { dispatch } = await open();
  await choose();
  await dispatch(applicationChangeState("background"));
  await dispatch(created);
  expect(browserSession.get()).toBeUndefined();
  await dispatch(applicationChangeState("active"));
  expect(browserSession.get()?.url).toBe(redirectUrl);
});

it("on Android, which doesn't tell at once that a page was closed, the method can be chosen again", async () => {
  const { dispatch, dispatched } = await open();
  await choose();
  await dispatch(created);
  await act(async () => closeBrowser());
  dispatched.length = 0;
  await choose();
  expect(dispatched).toMatchObject([{ type: paymentsStartOnboardingAction.request.type }]);
  // the news that it was closed leaves the new choice alone
  await act(async () => wake());
  await waitFor(() => expect(dispatched).toContainEqual(paymentsOnboardingPageLeftAction()));
  screen.getByRole("button", { name: "PayPal", busy: true });
});

it("on Android, who finishes on a page after choosing again is told what came of it, and no other page opens", async () => {
  const { dispatch, tell, route } = await open();
  await choose();
  await dispatch(created);
  await choose();
  await dispatch(applicationChangeState("background"));
  await dispatch(
    paymentsStartOnboardingAction.success({ redirectUrl: "https://pagine.example/2" })
  );
  await act(async () => returnFromBrowser(`${back}?outcome=0&walletId=new`));
  await dispatch(applicationChangeState("active"));
  expect(browserSession.get()?.url).toBe(redirectUrl);
  await tell({ walletId: "new" });
  expect(route()).toMatchObject({ name: PAYMENT_ONBOARDING_RESULT_FEEDBACK, params: added });
});

it("each addition that the platform refuses is told, and the method can be chosen again", async () => {
  const { dispatch } = await open();
  for (const _ of "12") {
    ZelvoToast.hideAll();
    await choose();
    await dispatch(paymentsStartOnboardingAction.failure(getNetworkError(new Error("500"))));
    expect(shownToasts.get()).toMatchObject([
      { variant: "error", message: "C'è un problema temporaneo, riprova." }
    ]);
  }
});

it("whoever goes to another screen gives their choice up", async () => {
  const { dispatch, dispatched, navigation } = await open();
  await choose();
  await act(async () => navigation.navigate(ROUTES.WORKUNIT_GENERIC_FAILURE));
  expect(dispatched).toContainEqual(paymentsStartOnboardingAction.cancel());
  await dispatch(created);
  expect(browserSession.get()).toBeUndefined();
});

it("the notice still waits for who looks at another one meanwhile", async () => {
  const { dispatch, navigation, waitingNotice } = await open();
  await act(async () => navigation.navigate(ROUTES.WORKUNIT_GENERIC_FAILURE));
  await dispatch(initPaymentStateAction({}));
  expect(waitingNotice()).toBeUndefined();
  await act(async () => navigation.goBack());
  expect(waitingNotice()).toBe("1");
});

it.each([
  ["back leads to the notice", () => navigationRef.goBack(), PAYMENT_CHECKOUT_NAVIGATOR],
  ["a link leads elsewhere", () => NavigationService.navigate(ROUTES.MAIN), ROUTES.MAIN]
])("without an outcome %s, which no longer waits", async (_, leave, next) => {
  const { route, waitingNotice } = await open();
  await act(async () => leave());
  expect(route()?.name).toBe(next);
  expect(waitingNotice()).toBeUndefined();
});

const late = (outcome: "0" | "2") =>
  openOnTopAction(PAYMENT_ONBOARDING_NAVIGATOR, {
    screen: PAYMENT_ONBOARDING_SELECT_METHOD,
    params: { end: { outcome, walletId: "w1" } }
  });

it("a late link's addition is told where the list is already open", async () => {
  const { route } = await open();
  await act(async () => NavigationService.dispatchNavigationAction(late("2")));
  expect(route()?.name).toBe(PAYMENT_ONBOARDING_RESULT_FEEDBACK);
});

it.each([
  ["Vedi dettagli", "0", undefined, PAYMENT_METHOD_DETAILS_NAVIGATOR],
  ["Chiudi", "2", undefined, undefined],
  ["Continua", "2", "1", PAYMENT_CHECKOUT_NAVIGATOR]
] as const)(
  "%s after an addition that a late link has ended leaves what was begun meanwhile",
  async (button, outcome, rptId, next) => {
    const { dispatch, navigation } = await open();
    const begun = [ROUTES.MAIN, ROUTES.WORKUNIT_GENERIC_FAILURE];
    await act(async () => navigation.reset({ routes: begun.map(name => ({ name })) }));
    if (rptId) {
      await dispatch(paymentsInitOnboardingWithRptIdToResume({ rptId }));
    }
    await act(async () => NavigationService.dispatchNavigationAction(late(outcome)));
    await act(async () => fireEvent.press(screen.getByRole("button", { name: button })));
    expect(navigation.getRootState()?.routes.map(({ name }) => name)).toEqual(
      next ? [...begun, next] : begun
    );
  }
);

it("an addition for a message's notice leaves what was begun before the message", async () => {
  changeSettings({ os: "ios" });
  const { dispatch, navigation } = await open();
  const begun = [ROUTES.MAIN, KESTO_ROUTES.MAIN, MESSAGES_ROUTES.MESSAGES_NAVIGATOR];
  const { key: target, ...root } = navigation.getRootState()!;
  const routes = [...begun.map(name => ({ key: name, name })), ...root.routes.slice(-1)];
  await act(async () =>
    navigation.dispatch({
      ...CommonActions.reset({ ...root, key: target, index: 3, routes }),
      target
    })
  );
  await choose();
  await dispatch(created);
  await act(async () => returnFromBrowser(`${back}?outcome=2`));
  await act(async () => fireEvent.press(screen.getByRole("button", { name: "Continua" })));
  expect(navigation.getRootState()?.routes.map(({ name }) => name)).toEqual([
    ...begun,
    PAYMENT_CHECKOUT_NAVIGATOR
  ]);
});
