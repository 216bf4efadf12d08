import { createNavigationContainerRef, NavigationContainer } from "@react-navigation/native";
import { type Action, configureStore, type Middleware, Tuple } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Provider } from "react-redux";
import type { BonusAvailable } from "@/api/content/bonuses";
import { rootReducer } from "@/app/root/reducer";
import { I18n } from "@/i18n/engine";
import type { PlainScreen, ScreenList } from "@/navigation/service/screens";
import { pressBack } from "@/platform/backButton";
import { DodActivationNavigator } from "./DodActivationStack";
import { loadAvailableBonuses } from "./store/bonusActions";
import {
  dodActivationBack,
  dodActivationCancel,
  dodActivationComplete,
  dodActivationStart,
  dodActivationStatus
} from "./store/dodActions";
import { DOD_ROUTES } from "./store/routes";

const { CTA_START_DOD, INFORMATION_TOS, LOADING, ...outcomes } = DOD_ROUTES.ACTIVATION;

/** One of the activation's screens, which no worker answers. */
const open = async (name: PlainScreen, ...earlier: ReadonlyArray<Action>) => {
  const dispatched: Array<Action> = [];
  const note: Middleware = () => next => action => {
    dispatched.push(action as Action);
    return next(action);
  };
  const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple(note) });
  earlier.forEach(store.dispatch);
  dispatched.length = 0;
  const navigation = createNavigationContainerRef<ScreenList>();
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigation} initialState={{ routes: [{ name }] }}>
        <DodActivationNavigator />
      </NavigationContainer>
    </Provider>
  );
  return {
    dispatched,
    navigation,
    answer: (action: Action) => act(async () => store.dispatch(action))
  };
};

it.each<[PlainScreen, Action]>([
  [outcomes.COMPLETED, dodActivationComplete()],
  [outcomes.PENDING, dodActivationCancel()],
  [outcomes.TIMEOUT, dodActivationCancel()],
  [outcomes.INELIGIBLE, dodActivationCancel()],
  [outcomes.EXISTS, dodActivationCancel()],
  // the activation has failed
  [LOADING, dodActivationCancel()]
])("back from %s does what its button does", async (name, end) => {
  const { dispatched } = await open(name, dodActivationStatus.failure(new Error("500")));
  fireEvent.press(screen.getByRole("button"));
  await act(async () => pressBack());
  expect(dispatched).toEqual([end, end]);
});

const retry = () => screen.getByRole("button", { name: I18n.t("global.buttons.retry") });

it("begins before the catalogue is there, and leads back if it doesn't come", async () => {
  const { dispatched, answer } = await open(INFORMATION_TOS);
  screen.getByText(I18n.t("global.remoteStates.loading"));
  await answer(loadAvailableBonuses.failure(new Error("no network")));
  fireEvent.press(retry());
  await answer(loadAvailableBonuses.success([]));
  retry();
  fireEvent.press(screen.getByRole("button", { name: I18n.t("global.buttons.back") }));
  expect(dispatched.filter(loadAvailableBonuses.request.match)).toHaveLength(2);
  expect(dispatched.at(-1)).toEqual(dodActivationBack());
});

it("a link starts it once, and holds nobody who comes back from it", async () => {
  const texts = { name: "", title: "", subtitle: "", content: "" };
  const dod = { id_type: 3, visibility: "visible", it: texts, en: texts } as BonusAvailable;
  const { dispatched, navigation, answer } = await open(CTA_START_DOD);
  await answer(loadAvailableBonuses.success([dod]));
  expect(dispatched.at(-1)).toEqual(dodActivationStart());
  await act(async () => navigation.navigate(LOADING));
  await act(async () => navigation.goBack());
  expect(dispatched.at(-1)).toEqual(dodActivationBack());
  expect(dispatched.filter(dodActivationStart.match)).toHaveLength(1);
});
