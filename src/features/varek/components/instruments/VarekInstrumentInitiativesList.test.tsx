/*
 * Tests the list of switches against the real root reducer, with the backend played by
 * hand-dispatched success actions. A middleware records what is dispatched, so a test can compare
 * the last action with the one that a press should cause. The first test covers the choice between
 * linking and unlinking, the second how a switch behaves from the press until the list confirms
 * the outcome.
 */
import { configureStore, type Middleware, Tuple } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Provider } from "react-redux";
import type { BackendStatus } from "@/api/content/backendStatus";
import { rootReducer } from "@/app/root/reducer";
import { backendStatusLoadSuccess } from "@/app/status/store/backendStatusActions";
import { preferencesVarekTestSetEnabled } from "@/features/profile/store/persistedPreferencesActions";
import type { InitiativesStatusDTO } from "@/features/varek/api/instruments";
import {
  varekInitiativesFromInstrumentGet,
  varekInitiativesInstrumentDelete,
  varekInitiativesInstrumentEnroll
} from "@/features/varek/store/walletActions";
import { varekEnabledInitiativesFromInstrumentSelector } from "@/features/varek/store/walletSelectors";
import { useZelvoSelector } from "@/ui/hooks/store";
import { VarekInstrumentInitiativesList } from "./VarekInstrumentInitiativesList";

const bike: InitiativesStatusDTO = {
  initiativeId: "BIKE",
  initiativeName: "Bonus bici",
  status: "ACTIVE",
  idInstrument: "M1"
};
const idWallet = "W1";

/**
 * Reads the list from the store as the app does, so that a later answer redraws the rows with
 * their new status.
 */
const Initiatives = () => (
  <VarekInstrumentInitiativesList
    idWallet={idWallet}
    initiatives={useZelvoSelector(varekEnabledInitiativesFromInstrumentSelector)}
  />
);

/**
 * Prepares the store, puts the initiative in it and renders, in that order, so the switch is there
 * as soon as this returns.
 */
const open = (initiative: InitiativesStatusDTO) => {
  const dispatched: Array<unknown> = [];
  // Records before passing on, so the array keeps the order of dispatch, the setup actions
  // included.
  const note: Middleware = () => next => action => {
    dispatched.push(action);
    return next(action);
  };
  const store = configureStore({
    reducer: rootReducer,
    // This replaces the default middleware. Nothing reacts to a request by itself, which leaves it
    // unanswered until the test dispatches a success.
    middleware: () => new Tuple(note)
  });
  const minimum = { min_app_version: { android: "0.0.1", ios: "0.0.1" } };
  store.dispatch(backendStatusLoadSuccess({ config: { varek: minimum } } as BackendStatus));
  store.dispatch(preferencesVarekTestSetEnabled({ isVarekTestEnabled: true }));
  // Plays the backend's answer: a list with this one initiative. Without an argument it repeats
  // the initial status; another status can be given to simulate a change.
  const tell = (status = initiative.status) =>
    store.dispatch(
      varekInitiativesFromInstrumentGet.success({
        idWallet,
        maskedPan: "4242",
        brand: "VISA",
        initiativeList: [{ ...initiative, status }]
      })
    );
  tell();
  render(
    <Provider store={store}>
      <Initiatives />
    </Provider>
  );
  return { store, dispatched, tell };
};

it.each([
  [
    "unlinks",
    bike,
    varekInitiativesInstrumentDelete.request({ instrumentId: "M1", initiativeId: "BIKE", idWallet })
  ],
  [
    "links",
    { ...bike, status: "INACTIVE" },
    varekInitiativesInstrumentEnroll.request({ idWallet, initiativeId: "BIKE" })
  ],
  // nothing tells what to unlink
  [
    "links again",
    { ...bike, idInstrument: undefined },
    varekInitiativesInstrumentEnroll.request({ idWallet, initiativeId: "BIKE" })
  ]
] as const)("a switch %s the method", (_, initiative, action) => {
  // The last case is ACTIVE but has no idInstrument, so a press enrolls although the switch was
  // turned off.
  const { dispatched } = open(initiative);
  fireEvent(screen.getByLabelText("Bonus bici"), "valueChange", initiative.status !== "ACTIVE");
  expect(dispatched.at(-1)).toEqual(action);
});

it("shows what the backend holds, and takes no press until that is known", () => {
  const { store, dispatched, tell } = open(bike);
  // Looks the switch up at each press, since the row may have been drawn anew in between.
  const press = () => fireEvent(screen.getByLabelText("Bonus bici"), "valueChange", false);
  // Reads a busy switch as "unknown" whatever its value. The result is undefined when no element
  // has the label or when the one found has no value.
  const isOn = () => {
    const { on, accessibilityState } = screen.queryByLabelText("Bonus bici")?.props ?? {};
    return accessibilityState?.busy ? "unknown" : on;
  };
  press();
  // Counted after the first press, so the setup actions and the first request are included and
  // only a second request would change the length.
  const requests = dispatched.length;
  press();
  expect(dispatched).toHaveLength(requests);
  expect(isOn()).toBe("unknown");
  // it was asked for before the answer came
  act(() => void tell());
  expect(isOn()).toBe("unknown");
  const link = { initiativeId: "BIKE", idWallet };
  // The success of the request alone does not settle the switch; it stays busy until a list
  // arrives after it.
  act(() => void store.dispatch(varekInitiativesInstrumentDelete.success(link)));
  expect(isOn()).toBe("unknown");
  // The first list after the success ends the wait. It reports a pending request, so the badge
  // appears and no on or off value can be read.
  act(() => void tell("PENDING_DEACTIVATION_REQUEST"));
  screen.getByText("In attesa");
  expect(isOn()).toBeUndefined();
  act(() => void tell("ACTIVE"));
  expect(isOn()).toBe(true);
});
