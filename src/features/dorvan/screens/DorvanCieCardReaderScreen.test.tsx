import { createNavigationContainerRef, NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { configureStore, Tuple } from "@reduxjs/toolkit";
import { act, render, screen } from "@testing-library/react-native";
import type { ComponentProps } from "react";
import { Provider } from "react-redux";
import { createActor, fromPromise } from "xstate";
import { rootReducer } from "@/app/root/reducer";
import { DorvanEidIssuanceMachineContext } from "@/features/dorvan/eidIssuance";
import {
  type CieAuthContext,
  dorvanEidIssuanceMachine
} from "@/features/dorvan/machine/eidIssuanceMachine";
import { DORVAN_ROUTES } from "@/features/dorvan/store/routes";
import type { ScreenList } from "@/navigation/service/screens";
import { pressBack } from "@/platform/backButton";
import { CieError, CieErrorType } from "@/walletProtocol/cie/CieError";
import type { WebViewComponent } from "@/walletProtocol/cie/WebViewComponent";
import { DorvanCieCardReaderScreen } from "./DorvanCieCardReaderScreen";
import { DorvanCieExpiredOrInvalidScreen } from "./DorvanCieExpiredOrInvalidScreen";
import { DorvanCieUnexpectedErrorScreen } from "./DorvanCieUnexpectedErrorScreen";
import { DorvanCieWrongCardScreen } from "./DorvanCieWrongCardScreen";
import { DorvanCieWrongCiePinScreen } from "./DorvanCieWrongCiePinScreen";

/** the running provider's pages; none when they have ended */
let mockPages: ComponentProps<typeof WebViewComponent> | undefined;
jest.mock("@/walletProtocol/cie/WebViewComponent", () => {
  const { useEffect } = jest.requireActual("react");
  return {
    WebViewComponent: (props: typeof mockPages) => {
      useEffect(() => {
        mockPages = props;
        return () => {
          mockPages = undefined;
        };
      });
      return null;
    }
  };
});

const { CIE } = DORVAN_ROUTES.IDENTIFICATION;
const Stack = createStackNavigator<ScreenList>();
const Other = () => null;

/** The machine waits for the card; nothing else moves the screens. */
const open = () => {
  const nothing = () => undefined;
  const machine = dorvanEidIssuanceMachine.provide({
    actions: { navigateToCiePinScreen: nothing, navigateToEidPreviewScreen: nothing },
    actors: { requestEid: fromPromise(() => new Promise(nothing)) }
  });
  const cieAuthContext = { authUrl: "https://idp.example/", callbackUrl: "" } as CieAuthContext;
  const actor = createActor(machine, {
    snapshot: machine.resolveState({
      value: { UserIdentification: { CiePin: "ReadingCieCard" } },
      context: { identification: { mode: "ciePin", pin: "12345678" }, cieAuthContext }
    })
  }).start();
  const navigation = createNavigationContainerRef<ScreenList>();
  render(
    <Provider store={configureStore({ reducer: rootReducer, middleware: () => new Tuple() })}>
      <DorvanEidIssuanceMachineContext value={actor}>
        <NavigationContainer ref={navigation}>
          <Stack.Navigator screenOptions={{ headerShown: false, animation: "none" }}>
            <Stack.Screen name={CIE.CARD_READER_SCREEN} component={DorvanCieCardReaderScreen} />
            <Stack.Screen name={CIE.WRONG_PIN} component={DorvanCieWrongCiePinScreen} />
            <Stack.Screen name={CIE.WRONG_CARD} component={DorvanCieWrongCardScreen} />
            <Stack.Screen name={CIE.UNEXPECTED_ERROR} component={DorvanCieUnexpectedErrorScreen} />
            <Stack.Screen
              name={CIE.CIE_EXPIRED_SCREEN}
              component={DorvanCieExpiredOrInvalidScreen}
            />
            <Stack.Screen name={DORVAN_ROUTES.ONBOARDING} component={Other} />
          </Stack.Navigator>
        </NavigationContainer>
      </DorvanEidIssuanceMachineContext>
    </Provider>
  );
  return { actor, navigation, route: () => navigation.getCurrentRoute()?.name };
};

const fail = (type: CieErrorType, attemptsLeft?: number) =>
  act(async () => mockPages?.onError(new CieError({ message: "", type, attemptsLeft })));

const unread = "Non siamo riusciti a recuperare i dati dalla carta";
test.each([
  ["WEB_VIEW_ERROR", undefined, unread],
  ["AUTHENTICATION_ERROR", undefined, unread],
  ["TAG_NOT_VALID", undefined, unread],
  ["CERTIFICATE_ERROR", undefined, "La verifica della CIE non è andata a buon fine"],
  ["PIN_ERROR", 2, "Il PIN non è corretto"],
  ["PIN_ERROR", 1, "Hai inserito un PIN errato per 2 volte"],
  ["PIN_LOCKED", undefined, "Hai inserito un PIN errato per troppe volte"]
] as const)(
  "%s (%p left) ends the reading, and the phone's back leads to the PIN",
  async (type, left, title) => {
    const { actor } = open();
    await fail(CieErrorType[type], left);
    await screen.findByText(title);
    expect(mockPages).toBeUndefined();
    act(pressBack);
    expect(actor.getSnapshot().value).toEqual({
      UserIdentification: { CiePin: "InsertingCardPin" }
    });
  }
);

test("an error opens nothing over where the citizen is by then", async () => {
  const { navigation, route } = open();
  act(() => navigation.navigate(DORVAN_ROUTES.ONBOARDING));
  await fail(CieErrorType.GENERIC);
  expect(route()).toBe(DORVAN_ROUTES.ONBOARDING);
  act(() => navigation.goBack());
  expect(route()).toBe(CIE.UNEXPECTED_ERROR);
});

test("once the pages have led back to the app, their errors don't matter", async () => {
  const { actor, route } = open();
  await act(async () => {
    const pages = mockPages;
    pages?.onSuccess("https://app.example/?code=1");
    pages?.onError(new CieError({ message: "", type: CieErrorType.WEB_VIEW_ERROR }));
  });
  expect(route()).toBe(CIE.CARD_READER_SCREEN);
  expect(actor.getSnapshot().context.cieAuthContext?.callbackUrl).toBe(
    "https://app.example/?code=1"
  );
});
