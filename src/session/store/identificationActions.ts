import { createAction } from "@reduxjs/toolkit";
import { shufflePinPadOnPayment } from "@/app/config";

export interface IdentificationOptions {
  readonly canResetPin: boolean;
  /** confirms a task rather than unlocking the app; the citizen may close it */
  readonly isValidatingTask: boolean;
  /** no finger or face will do: the phone may know others' too */
  readonly isCodeNeeded?: boolean;
  /** names what is confirmed */
  readonly identificationGenericData?: { readonly message: string };
  readonly identificationCancelData?: { readonly label: string; readonly onCancel: () => void };
  readonly identificationSuccessData?: { readonly onSuccess: () => void };
  readonly shufflePad: boolean;
}

const defaults: IdentificationOptions = {
  canResetPin: true,
  isValidatingTask: false,
  shufflePad: false
};

/** The citizen must show that it is them. */
export const identificationRequest = createAction(
  "IDENTIFICATION_REQUEST",
  (options: Partial<IdentificationOptions> = {}) => ({ payload: { ...defaults, ...options } })
);

/** The code itself, before something that a finger known to the phone must not bring about. */
export const codeRequest = (onSuccess: () => void) =>
  identificationRequest({
    isValidatingTask: true,
    isCodeNeeded: true,
    identificationSuccessData: { onSuccess },
    shufflePad: shufflePinPadOnPayment
  });

/**
 * `pin`: the stored code. It stands neither in the action nor in the state, where a log could meet it:
 * they answer for a typed one only.
 */
export const identificationStart = createAction(
  "IDENTIFICATION_START",
  (pin: string, options: Partial<IdentificationOptions> = {}) => ({
    payload: { ...defaults, ...options, isPin: (typed: string): boolean => typed === pin }
  })
);
export type IdentificationStart = ReturnType<typeof identificationStart>["payload"];

export const identificationCancel = createAction("IDENTIFICATION_CANCEL");
export const identificationSuccess = createAction<{ readonly isBiometric: boolean }>(
  "IDENTIFICATION_SUCCESS"
);
/** one wrong code */
export const identificationFailure = createAction("IDENTIFICATION_FAILURE", () => ({
  payload: undefined,
  meta: { at: Date.now() }
}));
/** the citizen gave up a forgotten code */
export const identificationPinReset = createAction("IDENTIFICATION_PIN_RESET");
/** the phone holds no code for who has just logged in: they choose one */
export const identificationPinDue = createAction("IDENTIFICATION_PIN_DUE");
export const identificationReset = createAction("IDENTIFICATION_RESET");
/** the last allowed code was wrong */
export const identificationForceLogout = createAction("IDENTIFICATION_FORCE_LOGOUT");
export const identificationHideLockModal = createAction("IDENTIFICATION_HIDE_LOCK_MODAL");
