import { type Action, configureStore } from "@reduxjs/toolkit";
import { act, fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { Modal } from "react-native";
import { Provider } from "react-redux";
import { rootReducer } from "@/app/root/reducer";
import { preferenceFingerprintIsEnabledSaveSuccess } from "@/features/profile/store/persistedPreferencesActions";
import { pressAlertButton } from "@/platform/simulated/alerts";
import {
  answerBiometricPrompt,
  type BiometricGesture,
  biometricPrompt
} from "@/platform/simulated/biometricPrompt";
import { moveAppTo } from "@/platform/simulated/phone";
import {
  identificationCancel,
  identificationRequest,
  identificationStart
} from "@/session/store/identificationActions";
import { IdentificationModal } from "./IdentificationModal";

const open = (first: Action) => {
  const store = configureStore({
    reducer: rootReducer,
    middleware: getDefault => getDefault({ serializableCheck: false, immutableCheck: false })
  });
  store.dispatch(preferenceFingerprintIsEnabledSaveSuccess({ isFingerprintEnabled: true }));
  store.dispatch(first);
  render(
    <Provider store={store}>
      <IdentificationModal />
    </Provider>
  );
  return store;
};

const start = async () => {
  const store = open(identificationStart("890123"));
  const isAsked = () => waitFor(() => expect(biometricPrompt.get()).toBeDefined());
  await isAsked();
  return {
    isAsked,
    /** as who comes back after a while is, or who confirms a payment */
    askAnew: (isValidatingTask = false) =>
      act(() => void store.dispatch(identificationStart("890123", { isValidatingTask }))),
    cancel: () => act(() => void store.dispatch(identificationCancel())),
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

it("the sensor's prompt goes with a confirmation that ends", async () => {
  const phone = await start();
  phone.cancel();
  expect(biometricPrompt.get()).toBeUndefined();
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
  const type = () => {
    for (const digit of "890123") {
      fireEvent.press(screen.getByRole("button", { name: digit }));
    }
  };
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
