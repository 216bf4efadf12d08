import { type Action, configureStore } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { Modal } from "react-native";
import { Provider } from "react-redux";
import { rootReducer } from "@/app/root/reducer";
import { preferenceFingerprintIsEnabledSaveSuccess } from "@/features/profile/store/persistedPreferencesActions";
import { I18n } from "@/i18n/engine";
import { screenReader } from "@/platform/screenReader";
import { alerts, pressAlertButton } from "@/platform/simulated/alerts";
import {
  answerBiometricPrompt,
  type BiometricGesture,
  biometricPrompt,
  enrol
} from "@/platform/simulated/biometricPrompt";
import { moveAppTo, resetPhone } from "@/platform/simulated/phone";
import { mayUserActivateBiometric } from "@/session/biometrics";
import { areTwoMinElapsedFromLastActivity } from "@/session/store/fastLoginActions";
import {
  identificationFailure,
  identificationForceLogout,
  identificationHideLockModal,
  identificationRequest,
  identificationStart
} from "@/session/store/identificationActions";
import { refreshSessionToken } from "@/session/store/tokenRefreshActions";
import { IdentificationModal } from "./IdentificationModal";

let mockIsSessionLong = false;
jest.mock("@/session/store/fastLogin", () => ({
  ...jest.requireActual("@/session/store/fastLogin"),
  isFastLoginEnabledSelector: () => mockIsSessionLong
}));

const open = (...before: ReadonlyArray<Action>) => {
  const store = configureStore({
    reducer: rootReducer,
    middleware: getDefault => getDefault({ serializableCheck: false, immutableCheck: false })
  });
  store.dispatch(preferenceFingerprintIsEnabledSaveSuccess({ isFingerprintEnabled: true }));
  before.forEach(store.dispatch);
  jest.spyOn(store, "dispatch");
  render(
    <Provider store={store}>
      <IdentificationModal />
    </Provider>
  );
  return store;
};

const isAsked = () => waitFor(() => expect(biometricPrompt.get()).toBeDefined());

const permit = async () => {
  const permission = mayUserActivateBiometric();
  answerBiometricPrompt("match");
  await permission;
};

const type = () => {
  for (const digit of "890123") {
    fireEvent.press(screen.getByRole("button", { name: digit }));
  }
};

const start = async () => {
  await permit();
  const store = open(identificationStart("890123"));
  await isAsked();
  return {
    isAsked,
    /** as who comes back after a while is, or who confirms a payment */
    askAnew: (isValidatingTask = false) =>
      act(() => void store.dispatch(identificationStart("890123", { isValidatingTask }))),
    moveTo: (state: "active" | "background") => act(async () => moveAppTo(state)),
    answer: (gesture: BiometricGesture) => act(async () => void answerBiometricPrompt(gesture)),
    progress: () => store.getState().identification.progress.kind
  };
};

it("covers the app before the code has been read, and goes on in the same window", async () => {
  const store = open(identificationRequest());
  const cover = screen.UNSAFE_getByType(Modal);
  expect(cover.props.visible).not.toBe(false);
  await act(async () => void store.dispatch(identificationStart("890123")));
  expect(screen.UNSAFE_getByType(Modal)).toBe(cover);
  expect(screen.getByRole("button", { name: "8" })).toBeTruthy();
});

it("the finger counts for who comes back after a cancelled prompt", async () => {
  const phone = await start();
  await phone.answer("cancel");
  await phone.moveTo("background");
  await phone.moveTo("active");
  await phone.isAsked();
  phone.askAnew();
  await phone.answer("match");
  expect(phone.progress()).toBe("identified");
});

it("who left an open prompt finds one on return", async () => {
  const phone = await start();
  await phone.moveTo("background");
  expect(biometricPrompt.get()).toBeUndefined();
  await phone.moveTo("active");
  await phone.isAsked();
  await phone.answer("match");
  expect(phone.progress()).toBe("identified");
});

it("the finger waits while the citizen is asked whether they have forgotten the code", async () => {
  const phone = await start();
  await phone.answer("cancel");
  fireEvent.press(screen.getByRole("button", { name: /dimenticato/ }));
  await phone.moveTo("background");
  await phone.moveTo("active");
  expect(biometricPrompt.get()).toBeUndefined();
  await act(async () => pressAlertButton("Annulla"));
  await phone.isAsked();
});

it("a finger that was to unlock the app confirms nothing else", async () => {
  const phone = await start();
  phone.askAnew(true);
  await phone.answer("match");
  expect(phone.progress()).toBe("started");
});

it("a code typed just before the citizen left opens nothing on return", async () => {
  const phone = await start();
  await phone.answer("cancel");
  jest.useFakeTimers();
  type();
  await phone.moveTo("background");
  await phone.moveTo("active");
  act(() => jest.advanceTimersByTime(1000));
  expect(phone.progress()).toBe("started");
  type();
  act(() => jest.advanceTimersByTime(1000));
  expect(phone.progress()).toBe("identified");
  jest.useRealTimers();
});

const keyOfSensor = () => screen.queryByRole("button", { name: /impronta/i });

it("who confirms something by a finger reads what", async () => {
  await permit();
  const message = "Firma i documenti";
  const confirmation = { isValidatingTask: true, identificationGenericData: { message } };
  open(identificationStart("890123", confirmation));
  await isAsked();
  expect(biometricPrompt.get()).toEqual({ title: message, cancelLabel: "Annulla" });
  expect(screen.getByText(message)).toBeTruthy();
});

it("what only the code may confirm asks for no finger", async () => {
  await permit();
  open(identificationStart("890123", { isValidatingTask: true, isCodeNeeded: true }));
  // the sensor would be known by then
  await act(async () => undefined);
  expect(keyOfSensor()).toBeNull();
  expect(biometricPrompt.get()).toBeUndefined();
});

it.each([
  ["a finger was enrolled since", enrol],
  // as after an update of the app, which knew no permission before
  ["the phone never heard of it", undefined]
])("the code is asked for when %s, and then whether fingers count again", async (_, change) => {
  if (change) {
    await permit();
    change();
  } else {
    await resetPhone();
  }
  const store = open(identificationStart("890123"));
  await waitFor(() => expect(keyOfSensor()).toBeNull());
  expect(biometricPrompt.get()).toBeUndefined();
  type();
  await waitFor(() => expect(alerts.get()).toHaveLength(1));
  expect(store.getState().identification.progress.kind).toBe("identified");
  // the choice stands until it is made again
  expect(store.getState().persistedPreferences.isFingerprintEnabled).toBe(true);
  await act(async () => pressAlertButton("Abilita"));
  await act(async () => void answerBiometricPrompt("match"));
  act(() => void store.dispatch(identificationStart("890123")));
  await isAsked();
});

it("a hand that is faster than the wrong code's dots loses no digit of the next", async () => {
  const store = open(identificationStart("890123"));
  const press = (name: string) => fireEvent.press(screen.getByRole("button", { name }));
  jest.useFakeTimers();
  for (const digit of "890124890123") {
    press(digit);
  }
  act(() => jest.advanceTimersByTime(1000));
  expect(store.getState().identification.progress.kind).toBe("identified");
  jest.useRealTimers();
});

it("the lock takes the screen reader from the keys, and tells how long it lasts", async () => {
  const focus = jest.spyOn(screenReader, "focus");
  const announce = jest.spyOn(screenReader, "announce");
  open(identificationStart("273645"), ...wrongCodes(4));
  await waitFor(() => expect(focus).toHaveBeenCalledTimes(1));
  type();
  await waitFor(() =>
    expect(announce).toHaveBeenLastCalledWith(expect.stringMatching(/ 30s$/), { queue: true })
  );
  expect(focus).toHaveBeenCalledTimes(2);
});

const wrongCodes = (count: number) => Array.from({ length: count }, () => identificationFailure());

it("the wrong code after which none is left ends the session", async () => {
  const store = open(
    identificationStart("273645"),
    ...wrongCodes(6),
    identificationHideLockModal()
  );
  type();
  await waitFor(() => expect(store.dispatch).toHaveBeenCalledTimes(1));
  expect(store.getState().identification.fail).toMatchObject({ remainingAttempts: 1 });
  act(() => void store.dispatch(identificationHideLockModal()));
  type();
  await waitFor(() => expect(store.dispatch).toHaveBeenLastCalledWith(identificationForceLogout()));
});

it("no finger gets past the wait after wrong codes", async () => {
  await permit();
  open(identificationStart("890123"), ...wrongCodes(5));
  await act(async () => undefined);
  expect(biometricPrompt.get()).toBeUndefined();
});

it.each([
  [false, 0],
  [true, 1]
])("only what confirms a task can be closed: %p", (isValidatingTask, ways) => {
  open(identificationStart("890123", { isValidatingTask }));
  expect(screen.queryAllByRole("button", { name: I18n.t("global.buttons.close") })).toHaveLength(
    ways
  );
});

it("who no longer wants fingers to count is asked for none", async () => {
  await resetPhone();
  const store = open(identificationStart("890123"));
  await waitFor(() => expect(keyOfSensor()).toBeNull());
  type();
  await waitFor(() => expect(alerts.get()).toHaveLength(1));
  await act(async () => pressAlertButton(I18n.t("global.buttons.notNow")));
  expect(store.getState().persistedPreferences.isFingerprintEnabled).toBe(false);
});

it.each([
  ["renews the long session of who was away for a while, once", true, true, 1],
  ["leaves that of who was hardly away", true, false, 0],
  ["renews no other", false, true, 0]
])("the code %s", async (_, isLong, hasTwoMinPassed, times) => {
  mockIsSessionLong = isLong;
  const store = open(
    identificationStart("890123"),
    areTwoMinElapsedFromLastActivity({ hasTwoMinPassed })
  );
  const unlock = async () => {
    type();
    await waitFor(() => expect(store.getState().identification.progress.kind).toBe("identified"));
    return jest.mocked(store.dispatch).mock.calls.flat().filter(refreshSessionToken.request.match);
  };
  expect(await unlock()).toHaveLength(times);
  act(() => void store.dispatch(identificationStart("890123")));
  const renewals = await unlock();
  // nor are they asked whether they want it
  expect(renewals.map(({ payload }) => payload.withUserInteraction)).toEqual(
    Array(times).fill(false)
  );
});
