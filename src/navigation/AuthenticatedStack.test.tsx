import { BottomSheetModalProvider } from "@gorhom/bottom-sheet";
import { CommonActions, type NavigationAction, StackActions } from "@react-navigation/native";
import { configureStore } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import * as E from "fp-ts/Either";
import type { ComponentType } from "react";
import { PanGestureHandler } from "react-native-gesture-handler";
import { Provider } from "react-redux";
import createSagaMiddleware from "redux-saga";
import { initialContent, statusDocument } from "@/../backends/data/status";
import { BackendStatus } from "@/api/content/backendStatus";
import { rootReducer } from "@/app/root/reducer";
import { backendStatusLoadSuccess } from "@/app/status/store/backendStatusActions";
import { applicationChangeState } from "@/app/store/applicationActions";
import { ROUTES } from "@/app/store/routes";
import { StartupStatusEnum, startupLoadSuccess } from "@/app/store/startupActions";
import { CredentialType, type StoredCredential } from "@/features/dorvan/api/credential";
import { checkDorvanIdentitySaga } from "@/features/dorvan/saga/identityCheck";
import { dorvanCredentialsStore } from "@/features/dorvan/store/dorvanActions";
import { DORVAN_ROUTES } from "@/features/dorvan/store/routes";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { NOTIFICATIONS_ROUTES } from "@/features/notifications/store/routes";
import { PAYPAL_ROUTES } from "@/features/paymentManager/store/onboardingRoutes";
import {
  PaymentsCheckoutRoutes,
  PaymentsTransactionRoutes
} from "@/features/payments/store/routes";
import { preferencesVarekTestSetEnabled } from "@/features/profile/store/persistedPreferencesActions";
import { SERVICES_ROUTES } from "@/features/services/store/routes";
import { deliverLink } from "@/platform/simulated/incomingLinks";
import { AuthenticatedStackNavigator } from "./AuthenticatedStack";
import { InnerNavigationContainer } from "./Container";
import { NotAuthenticatedStackNavigator } from "./NotAuthenticatedStack";
import { navigateToWorkunitGenericFailureScreen } from "./service/actions";
import { NavigationService, navigationRef } from "./service/NavigationService";
import {
  type NavigatorScreen,
  type NestedScreen,
  openOnTopAction,
  replaceAction
} from "./service/screens";

// where there is no back key, a swipe leads back
jest.mock("@/navigation/links/urls", () => ({
  ...jest.requireActual("@/navigation/links/urls"),
  isGestureEnabled: true
}));

const start = async () => {
  const sagas = createSagaMiddleware();
  const store = configureStore({
    reducer: rootReducer,
    middleware: getDefault =>
      getDefault({ serializableCheck: false, immutableCheck: false }).concat(sagas)
  });
  const app = (Stack: ComponentType) => (
    <Provider store={store}>
      <BottomSheetModalProvider>
        <InnerNavigationContainer>
          <Stack />
        </InnerNavigationContainer>
      </BottomSheetModalProvider>
    </Provider>
  );
  render(app(AuthenticatedStackNavigator));
  await act(async () => undefined);
  return {
    store,
    run: sagas.run,
    change: (Stack: ComponentType) => act(async () => screen.rerender(app(Stack)))
  };
};

it("a page that the login has too goes as one takes the other's place", async () => {
  const { change } = await start();
  const places = [];
  for (const Stack of [NotAuthenticatedStackNavigator, AuthenticatedStackNavigator]) {
    await act(async () => navigateToWorkunitGenericFailureScreen());
    await change(Stack);
    places.push(navigationRef.getRootState()?.routes.map(({ name }) => name));
  }
  expect(places).toEqual([[ROUTES.AUTHENTICATION], [ROUTES.MAIN]]);
});

const InAnotherLanguage = () => <AuthenticatedStackNavigator key="another" />;

it("over a tapped message, going to a screen closes nothing that was begun before", async () => {
  const { change } = await start();
  const { MESSAGES_NAVIGATOR, MESSAGE_ROUTER } = MESSAGES_ROUTES;
  const { MAIN, PROFILE_NAVIGATOR, WORKUNIT_GENERIC_FAILURE } = ROUTES;
  const { PAYMENT_CHECKOUT_NAVIGATOR, PAYMENT_CHECKOUT_DETAIL } = PaymentsCheckoutRoutes;
  const dispatch = (action: NavigationAction) => () =>
    NavigationService.dispatchNavigationAction(action);
  const message = [
    MESSAGES_NAVIGATOR,
    { screen: MESSAGE_ROUTER, params: { messageId: "M1", fromNotification: true } }
  ] as const;
  const toProfile = () => NavigationService.navigate(PROFILE_NAVIGATOR);
  const toNotice = () =>
    NavigationService.navigate(PAYMENT_CHECKOUT_NAVIGATOR, {
      screen: PAYMENT_CHECKOUT_DETAIL,
      params: { rptId: "00000000001002000000000000000" }
    });
  const ways: ReadonlyArray<[to: () => unknown, open: ReadonlyArray<string>]> = [
    [toNotice, [PAYMENT_CHECKOUT_NAVIGATOR]],
    [toProfile, [PAYMENT_CHECKOUT_NAVIGATOR, PROFILE_NAVIGATOR]],
    [
      dispatch(openOnTopAction(...message)),
      [PAYMENT_CHECKOUT_NAVIGATOR, PROFILE_NAVIGATOR, MESSAGES_NAVIGATOR]
    ],
    // a notice is paid in one place
    [toNotice, [PROFILE_NAVIGATOR, MESSAGES_NAVIGATOR, PAYMENT_CHECKOUT_NAVIGATOR]],
    // what has opened since is found
    [() => NavigationService.navigate(...message), [PROFILE_NAVIGATOR, MESSAGES_NAVIGATOR]],
    [() => change(InAnotherLanguage), [PROFILE_NAVIGATOR, MESSAGES_NAVIGATOR]],
    [toProfile, [PROFILE_NAVIGATOR, MESSAGES_NAVIGATOR, PROFILE_NAVIGATOR]],
    [dispatch(CommonActions.goBack()), [PROFILE_NAVIGATOR, MESSAGES_NAVIGATOR]],
    [
      dispatch(replaceAction(WORKUNIT_GENERIC_FAILURE)),
      [PROFILE_NAVIGATOR, WORKUNIT_GENERIC_FAILURE]
    ],
    [dispatch(StackActions.popTo(PROFILE_NAVIGATOR)), [PROFILE_NAVIGATOR, PROFILE_NAVIGATOR]],
    [
      dispatch(openOnTopAction(...message)),
      [PROFILE_NAVIGATOR, PROFILE_NAVIGATOR, MESSAGES_NAVIGATOR]
    ],
    [
      () => NavigationService.resume(PROFILE_NAVIGATOR),
      [PROFILE_NAVIGATOR, MESSAGES_NAVIGATOR, PROFILE_NAVIGATOR]
    ],
    [() => NavigationService.navigate(MAIN), []]
  ];
  for (const [to, open] of ways) {
    await act(async () => void (await to()));
    expect(navigationRef.getRootState()?.routes.map(({ name }) => name)).toEqual([MAIN, ...open]);
  }
});

it("a link closes nothing that was begun, and opens once what is in front already", async () => {
  const { store } = await start();
  const status = BackendStatus.decode(statusDocument("http://localhost", initialContent));
  await act(async () => {
    if (E.isRight(status)) {
      store.dispatch(backendStatusLoadSuccess(status.right));
    }
    store.dispatch(preferencesVarekTestSetEnabled({ isVarekTestEnabled: true }));
    store.dispatch(applicationChangeState("active"));
    store.dispatch(startupLoadSuccess(StartupStatusEnum.AUTHENTICATED));
  });
  const { PROFILE_PRIVACY, INSERT_EMAIL_SCREEN } = ROUTES;
  const { MESSAGES_NAVIGATOR, MESSAGE_ROUTER } = MESSAGES_ROUTES;
  const follow = (path: string) => () => deliverLink(`zelvoit://${path}`);
  const press = (path: string) => () => NavigationService.linkTo(path);
  const typeEmail = () =>
    NavigationService.navigate(ROUTES.PROFILE_NAVIGATOR, {
      screen: INSERT_EMAIL_SCREEN,
      params: { isOnboarding: false }
    });
  const tapMessage = () =>
    NavigationService.dispatchNavigationAction(
      openOnTopAction(MESSAGES_NAVIGATOR, {
        screen: MESSAGE_ROUTER,
        params: { messageId: "M", fromNotification: true }
      })
    );
  const email = [INSERT_EMAIL_SCREEN, PROFILE_PRIVACY];
  const ways: ReadonlyArray<[to: () => void, open: ReadonlyArray<string>]> = [
    [typeEmail, [INSERT_EMAIL_SCREEN]],
    [follow("profile/privacy"), email],
    [follow("profile/privacy"), email],
    [follow("services/service-detail?serviceId=A"), [...email, "A"]],
    [follow("services/service-detail?serviceId=B"), [...email, "A", "B"]],
    [press("services/service-detail?serviceId=B&activate=true"), [...email, "A", "B"]],
    [() => NavigationService.navigate(ROUTES.MAIN), []],
    // initiatives are joined side by side, and each in one place
    [follow("varek/onboarding/A"), ["A"]],
    [follow("varek/onboarding/B"), ["A", "B"]],
    [tapMessage, ["A", "B", MESSAGE_ROUTER]],
    [press("varek/onboarding/C"), ["A", "B", MESSAGE_ROUTER, "C"]],
    [press("varek/onboarding/A"), ["B", MESSAGE_ROUTER, "C", "A"]]
  ];
  for (const [to, open] of ways) {
    await act(async () => {
      to();
      // a link waits for what is being drawn
      await new Promise(resolve => setTimeout(resolve));
    });
    const shown = navigationRef
      .getRootState()
      ?.routes.slice(1)
      .map(({ params, state }) => {
        const subject: object = (params as NestedScreen | undefined)?.params ?? {};
        return "serviceId" in subject ? subject.serviceId : state?.routes.at(-1)?.name;
      });
    expect(shown).toEqual(open);
  }
});

/** What a finger takes along that comes in from the edge. */
const swiped = () => {
  const around: Array<boolean> = [];
  let place = screen.UNSAFE_getAllByType(PanGestureHandler).at(-1) ?? null;
  while (place) {
    if (place.type === PanGestureHandler) {
      around.push(place.props.enabled);
    }
    place = place.parent;
  }
  return ["page", "stack", "stack around it"][around.indexOf(true)];
};

it("a swipe leads back from the first page of a stack, unless the page can't be left", async () => {
  await start();
  const pages: ReadonlyArray<[NavigatorScreen, NestedScreen, string | undefined]> = [
    [ROUTES.PROFILE_NAVIGATOR, { screen: ROUTES.PROFILE_PREFERENCES_HOME }, "stack"],
    [ROUTES.PROFILE_NAVIGATOR, { screen: ROUTES.PROFILE_LOGOUT }, undefined],
    [
      SERVICES_ROUTES.SERVICES_NAVIGATOR,
      { screen: SERVICES_ROUTES.SERVICE_DETAIL, params: { serviceId: "s1" } },
      "stack"
    ],
    [
      ROUTES.PROFILE_NAVIGATOR,
      { screen: ROUTES.INSERT_EMAIL_SCREEN, params: { isOnboarding: false } },
      undefined
    ],
    [
      PaymentsTransactionRoutes.PAYMENT_TRANSACTION_NAVIGATOR,
      { screen: PaymentsTransactionRoutes.PAYMENT_TRANSACTION_LIST },
      "stack"
    ],
    [
      ROUTES.PROFILE_NAVIGATOR,
      { screen: ROUTES.EMAIL_VERIFICATION_SCREEN, params: { isOnboarding: false } },
      "stack"
    ],
    [ROUTES.PROFILE_NAVIGATOR, { screen: ROUTES.PROFILE_REMOVE_ACCOUNT_SUCCESS }, undefined],
    [DORVAN_ROUTES.MAIN, { screen: DORVAN_ROUTES.IDENTIFICATION.CIE.UNEXPECTED_ERROR }, undefined],
    // says so itself, once it is shown
    [DORVAN_ROUTES.MAIN, { screen: DORVAN_ROUTES.ISSUANCE.EID_RESULT }, undefined],
    [DORVAN_ROUTES.MAIN, { screen: DORVAN_ROUTES.IDENTIFICATION.CIE.PIN_SCREEN }, "stack"]
  ];
  const found = [];
  for (const [stack, page] of pages) {
    await act(async () => NavigationService.navigate(ROUTES.MAIN));
    await act(async () =>
      NavigationService.dispatchNavigationAction(CommonActions.navigate(stack, page))
    );
    found.push([stack, page, swiped()]);
  }
  expect(found).toEqual(pages);

  await act(async () =>
    NavigationService.navigate(ROUTES.PROFILE_NAVIGATOR, { screen: ROUTES.PROFILE_LOGOUT })
  );
  await act(async () =>
    NavigationService.navigate(NOTIFICATIONS_ROUTES.SYSTEM_NOTIFICATION_PERMISSIONS)
  );
  expect(swiped()).toBe("page");
});

it("a page two stacks deep that asks before it is left isn't swiped away with them", async () => {
  await start();
  const { MAIN, START, CHECKOUT } = PAYPAL_ROUTES.ONBOARDING;
  const open = (screen: NestedScreen) =>
    act(async () =>
      NavigationService.dispatchNavigationAction(
        CommonActions.navigate(ROUTES.WALLET_NAVIGATOR, screen)
      )
    );
  await open({ screen: ROUTES.WALLET_ADD_PAYMENT_METHOD, params: {} });
  await open({ screen: MAIN, params: { screen: START } });
  expect(swiped()).toBe("stack");
  await open({ screen: MAIN, params: { screen: CHECKOUT } });
  expect(swiped()).toBeUndefined();
});

it("whose documents these are is asked until it is answered", async () => {
  const { store, run } = await start();
  const others = { credentialType: CredentialType.PID, parsedCredential: {} } as StoredCredential;
  store.dispatch(dorvanCredentialsStore([others]));
  const check = run(checkDorvanIdentitySaga);
  const question = "Tutti i documenti saranno rimossi da Zelvo";
  await screen.findByText(question);
  expect(swiped()).toBeUndefined();

  await act(async () => NavigationService.navigate(ROUTES.MAIN));
  await screen.findByText(question);
  expect(check.isRunning()).toBe(true);

  await act(async () =>
    fireEvent.press(screen.getByRole("button", { name: "Continua con la nuova identità" }))
  );
  expect(check.isRunning()).toBe(false);
  expect(NavigationService.getCurrentRouteName()).toBe(MESSAGES_ROUTES.MESSAGES_HOME);
});
