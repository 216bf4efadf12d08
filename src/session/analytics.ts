/** Events of session, device key and unlocking. Tokens and codes never leave. */
import { eventNamed, eventOf, reasonOf, trackerOf } from "@/analytics/actionEvents";
import { mixpanelTrack } from "@/analytics/client";
import { fault, screen, tech } from "@/analytics/events";
import { buildEventProperties } from "@/analytics/properties";
import { withoutQuery } from "@/analytics/urls";
import {
  idpLoginUrlChanged,
  idpSelected,
  loginFailure,
  loginSuccess,
  logoutFailure,
  logoutSuccess,
  sessionExpired,
  sessionInformationLoadFailure,
  sessionInformationLoadSuccess,
  sessionInvalid
} from "@/session/store/authenticationActions";
import { cieAuthenticationError } from "@/session/store/cieActions";
import {
  identificationCancel,
  identificationFailure,
  identificationForceLogout,
  identificationPinReset,
  identificationRequest,
  identificationStart,
  identificationSuccess
} from "@/session/store/identificationActions";

export const trackSessionAction = trackerOf([
  eventNamed("ANALYTICS_AUTHENTICATION_STARTED"),
  eventNamed("ANALYTICS_AUTHENTICATION_COMPLETED"),
  eventOf(idpSelected, idp => ({ SPID_IDP_ID: idp.id, SPID_IDP_NAME: idp.name })),
  eventOf(idpLoginUrlChanged, ({ url }) => ({ SPID_URL: withoutQuery(url) })),
  eventOf(loginSuccess, ({ idp }) => ({ idp })),
  eventOf(loginFailure, ({ idp, error }) => ({ idp, ...reasonOf(error) })),
  eventOf(logoutSuccess),
  eventOf(logoutFailure, ({ error }) => reasonOf(error)),
  eventOf(cieAuthenticationError, payload => ({ ...payload })),
  eventOf(sessionInformationLoadSuccess),
  eventOf(sessionInformationLoadFailure, reasonOf),
  eventOf(sessionExpired),
  eventOf(sessionInvalid),
  eventOf(identificationRequest),
  eventOf(identificationStart),
  eventOf(identificationCancel),
  eventOf(identificationFailure),
  eventOf(identificationPinReset),
  eventOf(identificationForceLogout),
  eventOf(identificationSuccess, ({ isBiometric }) =>
    buildEventProperties("UX", "confirm", { identification_method: isBiometric ? "bio" : "pin" })
  )
]);

/** The session expired before the citizen had set an unlock code. */
export const trackLoginSessionTimeoutPrePin = () => screen("LOGIN_SESSION_TIMEOUT_PRE_PIN");
export const trackLoginSessionTimeoutPostPin = () => screen("LOGIN_SESSION_TIMEOUT_POST_PIN");

/** The session was made for another device key. */
export const trackUnexpectedRequestId = () => fault("LOGIN_UNEXPECTED_REQUEST_ID");

export const trackLollipopIdpLoginFailure = (reason: string) =>
  mixpanelTrack("LOLLIPOP_IDP_LOGIN_FAILURE", { reason });
export const trackLollipopKeyGenerationFailure = (reason: string) =>
  mixpanelTrack("LOLLIPOP_KEY_GENERATION_FAILURE", { reason });
/** `kty`: the new key's type */
export const trackLollipopKeyGenerationSuccess = (kty: string) =>
  mixpanelTrack("LOLLIPOP_KEY_GENERATION_SUCCESS", { kty });
export const trackLollipopIsKeyStrongboxBackedSuccess = (isStrongboxBacked: boolean) =>
  tech("LOLLIPOP_IS_KEY_STRONGBOX_BACKED_SUCCESS", { isStrongboxBacked });
export const trackLollipopIsKeyStrongboxBackedFailure = (reason: string) =>
  fault("LOLLIPOP_IS_KEY_STRONGBOX_BACKED_FAILURE", { reason });

export const trackBiometricError = (error: string) => mixpanelTrack("BIOMETRIC_ERROR", { error });
