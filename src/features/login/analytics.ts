/*
 * Sends the analytics events of the login, from its first screens to its outcome, with SPID or
 * with the identity card. Many functions only hand a fixed name to a helper such as `screen`,
 * `action` or `fault`. Those that record a choice take the state and are asynchronous, because
 * they update the profile before they send their event. Errors that reach trackSpidLoginError go
 * through loginErrorDetails, which brings their different shapes down to a code, a description and
 * a domain.
 */
import { mixpanelTrack } from "@/analytics/client";
import { action, confirm, exit, fault, screen } from "@/analytics/events";
import { updateMixpanelProfileProperties } from "@/analytics/profileProperties";
import { buildEventProperties, type FlowType } from "@/analytics/properties";
import { updateMixpanelSuperProperties } from "@/analytics/superProperties";
import { withoutQuery } from "@/analytics/urls";
import type { GlobalState } from "@/app/root/state";
import { isRecord } from "@/core/collections";

/** days that a session lasts */
export type LoginSession = "365" | "30";

export const trackLoginFlowStarting = () => screen("LOGIN_START_FLOW");
/** `page`: counted from 1 */
export const trackCarouselPage = (page: number) => screen(`LOGIN_CAROUSEL_${page}`);
export const trackMethodInfo = () => exit("LOGIN_METHOD_INFO");
export const trackLoginUserExit = () => exit("LOGIN_USER_EXIT");
export const trackLoginEnded = (
  login_veloce: boolean,
  idp: string,
  flow: FlowType,
  screen_name: string
) => action("LOGIN_ENDED", { screen_name, login_veloce, idp }, flow);
/** `idp`: the identifier of the provider that the citizen logged in with */
export const trackIdpAuthenticationSuccessScreen = (idp: string | undefined) =>
  mixpanelTrack("IDENTIFICATION_CONFIRM_SCREEN", {
    idp,
    ...buildEventProperties("UX", "screen_view")
  });

// the length of the session

export const trackLoginSessionOptIn = () => screen("LOGIN_SESSION_OPTIN_2");
export const trackLoginSessionInfo = () => action("LOGIN_SESSION_OPTIN_INFO");
/**
 * The steps run in turn, and a rejected update ends the function before the event is sent. The
 * value becomes part of the name: "30" gives LOGIN_SESSION_OPTIN_30_SELECTED.
 */
export const trackLoginSessionChoice = async (value: LoginSession, state: GlobalState) => {
  const override = { property: "LOGIN_SESSION", value };
  await updateMixpanelProfileProperties(state, override);
  await updateMixpanelSuperProperties(state, override);
  action(`LOGIN_SESSION_OPTIN_${value}_SELECTED`);
};

// SPID

export const trackSpidLoginSelected = () => action("LOGIN_SPID_SELECTED");
export const trackSpidLoginIdpSelection = () => screen("LOGIN_SPID_IDP_SELECTION");
/**
 * The event waits for the profile, and isn't sent if that update rejects.
 */
export const trackLoginSpidIdpSelected = async (idp: string, state: GlobalState) => {
  await updateMixpanelProfileProperties(state, { property: "LOGIN_METHOD", value: idp });
  action("LOGIN_SPID_IDP_SELECTED", { idp });
};
/**
 * Here `idp` is an object, not the identifier that trackSpidLoginSuccess takes.
 */
export const trackSpidLoginIntent = (idp: object | undefined) =>
  mixpanelTrack("SPID_LOGIN_INTENT", { idp });
export const trackSpidLoginSuccess = (login_session: LoginSession, idp: string) =>
  confirm("LOGIN_SPID_UX_SUCCESS", { login_session, idp });

/**
 * The keys are strings, so "19" is found where the number 19 would not be. A code that isn't
 * listed, such as "24", or no code at all, ends up as the generic error.
 */
const spidErrors: ReadonlyMap<string | undefined, string> = new Map([
  ["19", "LOGIN_SPID_ATTEMPTS_ERROR"],
  ["20", "LOGIN_SPID_SECURITY_LEVEL"],
  ["21", "LOGIN_SPID_TIMEOUT_ERROR"],
  ["22", "LOGIN_SPID_DATA_SHARING_ERROR"],
  ["23", "LOGIN_SPID_IDENTITY_ERROR"],
  ["25", "LOGIN_SPID_CANCEL_ERROR"]
]);
/** The provider refused. */
export const trackLoginSpidError = (errorCode?: string) =>
  fault(spidErrors.get(errorCode) ?? "LOGIN_SPID_GENERIC_ERROR");

/**
 * An address may carry a token in its query, which must not reach the analytics. Anything but a
 * string gives undefined.
 */
const urlOf = (url: unknown) => (typeof url === "string" ? withoutQuery(url) : undefined);

/** What an error of the native login, of a page or of anything else tells. */
const loginErrorDetails = (error: unknown) => {
  // There is nothing to read from such a value, and trackSpidLoginError then sends no event.
  if (!isRecord(error)) {
    return undefined;
  }
  // `code` has to be unpacked before `statusCode`, whose default it is. A refused page gives its
  // status, say 500; a page that never answered has no status and gives its code, say -8.
  const { userInfo, code, statusCode = code, description, url, message } = error;
  // Comes first, because an error with userInfo can have a message too, which tells less.
  if (isRecord(userInfo)) {
    return {
      code: userInfo.statusCode,
      description: userInfo.error,
      domain: urlOf(userInfo.url)
    };
  }
  // Only a missing description is passed over; an empty one still counts.
  if (description !== undefined) {
    return { code: statusCode, description, domain: urlOf(url) };
  }
  // With nothing but a message, all three fields repeat it: new Error("odd") gives "odd" three
  // times. An empty message gives no details.
  return message ? { code: message, description: message, domain: message } : undefined;
};

/** `idp`: the provider's identifier, "cie" for the identity card */
export const trackSpidLoginError = (idp: string | undefined, error: unknown) => {
  const details = loginErrorDetails(error);
  if (details) {
    mixpanelTrack("SPID_ERROR", { idp, ...details });
  }
};
/** The system's browser failed, or was closed. */
export const trackSpidBrowserError = (idp: string | undefined, description: string | undefined) =>
  mixpanelTrack("SPID_ERROR", { idp, description, errorType: "LOADING_ERROR" });

// the identity card

export const trackCieLoginSelected = async (state: GlobalState) => {
  // Writes the same LOGIN_METHOD property as the choice of a SPID provider, and likewise before
  // the event.
  await updateMixpanelProfileProperties(state, { property: "LOGIN_METHOD", value: "cie" });
  action("LOGIN_CIE_SELECTED");
};
export const trackLoginCiePinScreen = () => screen("LOGIN_CIE_PIN");
export const trackLoginCiePinInfo = () => action("LOGIN_CIE_PIN_INFO");
export const trackLoginCieCardReaderScreen = () => screen("LOGIN_CIE_CARD_READER");
export const trackLoginCieCardReadingError = () => fault("LOGIN_CIE_CARD_READING_ERROR");
export const trackLoginCieCardReadingSuccess = () => confirm("LOGIN_CIE_CARD_READING_SUCCESS");
export const trackLoginCieDataSharingError = () => fault("LOGIN_CIE_DATA_SHARING_ERROR");
export const trackCieLoginSuccess = (login_session: LoginSession) =>
  confirm("LOGIN_CIE_UX_SUCCESS", { login_session });
