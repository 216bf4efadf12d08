/** Events of login, session, unlock and the phone's state. Tokens and codes never leave. */
import { buildEventProperties } from "@/analytics/properties";
import { withoutQuery } from "@/analytics/urls";
import { applicationChangeState } from "@/app/store/applicationActions";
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
import { eventNamed, eventOf, reasonOf } from "./rules";

export const sessionEvents = [
  eventOf(
    applicationChangeState,
    status => ({ APPLICATION_STATE_NAME: status }),
    "APP_STATE_CHANGE"
  ),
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
];
