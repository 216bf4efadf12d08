import type { Action } from "@reduxjs/toolkit";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import { applicationChangeState } from "@/app/store/applicationActions";
import { ROUTES } from "@/app/store/routes";
import { browserSession, closeBrowser, returnFromBrowser } from "@/platform/loginSession";
import { changeSettings } from "@/platform/simulated/phone";
import type { PaymentMethodResponse } from "./api/catalogue";
import { PaymentsOnboardingNavigator } from "./PaymentsOnboardingStack";
import { selectPaymentOnboardingRptIdToResume } from "./store/methods";
import {
  getPaymentsWalletUserMethods,
  paymentsFindAddedMethodAction,
  paymentsInitOnboardingWithRptIdToResume,
  paymentsOnboardingGetMethodsAction,
  paymentsOnboardingPageLeftAction,
  paymentsStartOnboardingAction
} from "./store/methodsActions";
import { PaymentsCheckoutRoutes, PaymentsOnboardingRoutes } from "./store/routes";

const {
  PAYMENT_ONBOARDING_NAVIGATOR,
  PAYMENT_ONBOARDING_SELECT_METHOD,
  PAYMENT_ONBOARDING_RESULT_FEEDBACK
} = PaymentsOnboardingRoutes;
const { PAYMENT_CHECKOUT_NAVIGATOR } = PaymentsCheckoutRoutes;

const payPal = {
  id: "paypal",
  description: "PayPal",
  status: "ENABLED",
  methodManagement: "ONBOARDABLE"
} as PaymentMethodResponse;
const redirectUrl = "https://pagine.example/1";
const created = paymentsStartOnboardingAction.success({ redirectUrl });

/** The list of methods above the tabs, while a notice waits; no worker answers. */
const open = async () => {
  const { store, navigation, dispatched } = openScreen(
    {
      [PAYMENT_ONBOARDING_NAVIGATOR]: PaymentsOnboardingNavigator,
      [ROUTES.MAIN]: undefined,
      [ROUTES.WORKUNIT_GENERIC_FAILURE]: undefined,
      [PAYMENT_CHECKOUT_NAVIGATOR]: undefined
    },
    {
      over: ROUTES.MAIN,
      params: { screen: PAYMENT_ONBOARDING_SELECT_METHOD },
      earlier: [
        applicationChangeState("active"),
        getPaymentsWalletUserMethods.success({ wallets: [] }),
        paymentsInitOnboardingWithRptIdToResume({ rptId: "1" })
      ]
    }
  );
  const dispatch = (action: Action) => act(async () => store.dispatch(action));
  await dispatch(paymentsOnboardingGetMethodsAction.success({ paymentMethods: [payPal] }));
  return {
    dispatched,
    dispatch,
    /** the platform says whether there is a new method */
    tell: (isAdded?: boolean) =>
      act(async () => {
        const asked = dispatched.find(action => paymentsFindAddedMethodAction.match(action));
        asked?.payload.onEnd(isAdded);
      }),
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
});

const back = "zelvowallet://pagine.example/wallets/outcomes";
it.each([
  ["?outcome=0&walletId=w%201", { outcome: "0", walletId: "w 1" }, PAYMENT_CHECKOUT_NAVIGATOR],
  ["?outcome=0", { outcome: "0" }, ROUTES.MAIN],
  ["?outcome=3", { outcome: "1" }, ROUTES.MAIN],
  ["?walletId=w1", { outcome: "1", walletId: "w1" }, ROUTES.MAIN],
  ["", { outcome: "1" }, ROUTES.MAIN],
  ["closed", { outcome: "8" }, ROUTES.MAIN],
  ["closed too late", { outcome: "0" }, ROUTES.MAIN]
])("a page that ends with %j tells %j, and leads to %s", async (end, params, next) => {
  changeSettings({ os: "ios" });
  const { dispatch, dispatched, tell, route, waitingNotice } = await open();
  await choose();
  await dispatch(created);
  expect(browserSession.get()?.url).toBe(redirectUrl);
  await act(async () =>
    end.startsWith("closed") ? closeBrowser() : returnFromBrowser(back + end)
  );
  await tell(end === "closed too late");
  expect(route()).toMatchObject({ name: PAYMENT_ONBOARDING_RESULT_FEEDBACK, params });
  expect(dispatched).toContainEqual(paymentsOnboardingPageLeftAction());
  expect(waitingNotice()).toBe("1");

  // only a method that is there pays the notice that has waited for it
  await act(async () => fireEvent.press(screen.getAllByRole("button").at(-1)!));
  expect(route()).toMatchObject({
    name: next,
    ...(next === PAYMENT_CHECKOUT_NAVIGATOR && { params: { params: { rptId: "1" } } })
  });
});

it.each([
  [true, { outcome: "0", walletId: "w1" }],
  [false, { outcome: "1" }],
  // it doesn't tell, and most links are true
  [undefined, { outcome: "0", walletId: "w1" }]
])(
  "on Android, where any app may follow the link, a method is added if the platform says so: %s",
  async (isAdded, params) => {
    const { dispatch, tell, route } = await open();
    await choose();
    await dispatch(created);
    await act(async () => returnFromBrowser(`${back}?outcome=0&walletId=w1`));
    expect(route()?.name).toBe(PAYMENT_ONBOARDING_SELECT_METHOD);
    await tell(isAdded);
    expect(route()).toMatchObject({ name: PAYMENT_ONBOARDING_RESULT_FEEDBACK, params });
  }
);

it("who closes the page reads nothing of its end where nobody knows that", async () => {
  changeSettings({ os: "ios" });
  const { dispatch, tell, route } = await open();
  await choose();
  await dispatch(created);
  await act(async () => closeBrowser());
  await tell(undefined);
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
});

it("whoever goes to another screen gives their choice up", async () => {
  const { dispatch, dispatched, navigation } = await open();
  await choose();
  await act(async () => navigation.navigate(ROUTES.WORKUNIT_GENERIC_FAILURE));
  expect(dispatched).toContainEqual(paymentsStartOnboardingAction.cancel());
  await dispatch(created);
  expect(browserSession.get()).toBeUndefined();
});

it("whoever leaves without an outcome leaves the notice too", async () => {
  const { navigation, waitingNotice } = await open();
  await act(async () => navigation.goBack());
  expect(waitingNotice()).toBeUndefined();
});
