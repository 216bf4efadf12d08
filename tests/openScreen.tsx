/** A screen as a citizen has it in front of them: with the app's real state, but nothing that answers. */
import { BottomSheetModalProvider } from "@gorhom/bottom-sheet";
import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { type Action, configureStore, type Middleware, Tuple } from "@reduxjs/toolkit";
import { act, render } from "@testing-library/react-native";
import type { ComponentType } from "react";
import { Provider } from "react-redux";
import createSagaMiddleware from "redux-saga";
import { rootReducer } from "@/app/root/reducer";
import { watchSources } from "@/app/saga/sources";
import {
  emailConfirmationAwaited,
  emailConfirmationLookedUp
} from "@/features/payments/store/emailConfirmationActions";
import { routerFrom } from "@/navigation/outermostRouter";
import { navigationRef, setNavigationReady } from "@/navigation/service/NavigationService";
import type { ScreenList } from "@/navigation/service/screens";
import { LightModalProvider, LightModalRoot } from "@/ui/LightModal";

type Name = keyof ScreenList;

interface Opening {
  params?: object;
  /** the screen beneath it */
  over?: Name;
  /** what has happened before */
  earlier?: ReadonlyArray<Action>;
  /** what answers after all */
  backend?: Middleware;
}

/** The citizen hasn't confirmed their e-mail address when the app looks once more. */
export const emailStaysUnconfirmed: Middleware = () => next => action => {
  next(action);
  if (emailConfirmationAwaited.match(action)) {
    next(emailConfirmationLookedUp());
    action.payload();
  }
};

const Stack = createStackNavigator<ScreenList>();
const Nothing = () => null;

/**
 * Opens the first of these screens. The others, of which those without a component show nothing, are where it
 * can lead.
 *
 *     const { dispatch, count } = openScreen({ [ROUTES.WALLET_HOME]: WalletHomeScreen });
 */
export const openScreen = (
  screens: { readonly [Screen in Name]?: ComponentType | undefined },
  { params, over, earlier = [], backend = () => next => next }: Opening = {}
) => {
  const dispatched: Array<Action> = [];
  const note: Middleware = () => next => action => {
    dispatched.push(action as Action);
    return next(action);
  };
  const workers = createSagaMiddleware();
  const store = configureStore({
    reducer: rootReducer,
    middleware: () => new Tuple(note, backend, workers)
  });
  earlier.forEach(store.dispatch);
  dispatched.length = 0;
  workers.run(watchSources);

  const names = Object.keys(screens) as Array<Name>;
  const router = routerFrom(over ?? names[0]!);
  const routes = [...(over ? [{ name: over }] : []), { name: names[0]!, params }];
  render(
    <Provider store={store}>
      <BottomSheetModalProvider>
        <LightModalProvider>
          <NavigationContainer
            ref={navigationRef}
            initialState={{ routes }}
            onReady={setNavigationReady}
          >
            <Stack.Navigator
              UNSTABLE_router={router}
              screenOptions={{ animation: "none", headerShown: false }}
            >
              {names.map(name => (
                <Stack.Screen key={name} name={name} component={screens[name] ?? Nothing} />
              ))}
            </Stack.Navigator>
          </NavigationContainer>
          <LightModalRoot />
        </LightModalProvider>
      </BottomSheetModalProvider>
    </Provider>
  );
  return {
    store,
    navigation: navigationRef,
    /** all since it was opened, in their order */
    dispatched,
    count: ({ match }: { match: (action: Action) => boolean }) => dispatched.filter(match).length,
    dispatch: (...actions: ReadonlyArray<Action>) =>
      act(async () => actions.forEach(store.dispatch))
  };
};
