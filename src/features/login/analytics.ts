import { mixpanelTrack } from "@/analytics/client";
import { updateMixpanelProfileProperties } from "@/analytics/profileProperties";
import { buildEventProperties, type FlowType } from "@/analytics/properties";
import type { GlobalState } from "@/app/root/state";

export type LoginSession = "365" | "30";

export const trackLoginFlowStarting = () =>
  mixpanelTrack("LOGIN_START_FLOW", buildEventProperties("UX", "screen_view"));
export const trackSpidLoginSelected = () =>
  mixpanelTrack("LOGIN_SPID_SELECTED", buildEventProperties("UX", "action"));
export const trackCieLoginSelected = async (state: GlobalState) => {
  await updateMixpanelProfileProperties(state, { property: "LOGIN_METHOD", value: "cie" });
  mixpanelTrack("LOGIN_CIE_SELECTED", buildEventProperties("UX", "action"));
};
export const trackSpidLoginIdpSelection = () =>
  mixpanelTrack("LOGIN_SPID_IDP_SELECTION", buildEventProperties("UX", "screen_view"));
export const trackMethodInfo = () =>
  mixpanelTrack("LOGIN_METHOD_INFO", buildEventProperties("UX", "exit"));

export const trackSpidLoginSuccess = (login_session: LoginSession, idp: string) =>
  mixpanelTrack(
    "LOGIN_SPID_UX_SUCCESS",
    buildEventProperties("UX", "confirm", { login_session, idp })
  );
export const trackCieLoginSuccess = (login_session: LoginSession) =>
  mixpanelTrack("LOGIN_CIE_UX_SUCCESS", buildEventProperties("UX", "confirm", { login_session }));

export const trackLoginUserExit = () =>
  mixpanelTrack("LOGIN_USER_EXIT", buildEventProperties("UX", "exit"));
export const trackLoginEnded = (
  login_veloce: boolean,
  idp: string,
  flow: FlowType,
  screen_name: string
) =>
  mixpanelTrack(
    "LOGIN_ENDED",
    buildEventProperties("UX", "action", { screen_name, login_veloce, idp }, flow)
  );
