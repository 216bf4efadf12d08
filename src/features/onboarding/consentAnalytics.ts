import { mixpanelTrack } from "@/analytics/client";
import { updateMixpanelProfileProperties } from "@/analytics/profileProperties";
import { buildEventProperties, type FlowType } from "@/analytics/properties";
import type { GlobalState } from "@/app/root/state";

/** what a citizen wanted to know before deciding */
export enum TrackingInfo {
  WHY = "finalità",
  FIND_OUT_MORE = "sicurezza",
  SUPPLIERS = "fornitori",
  TOS = "ToS"
}

export const trackMixPanelTrackingInfo = (flow: FlowType, info: TrackingInfo) =>
  mixpanelTrack("TRACKING_INFO", buildEventProperties("UX", "action", { info }, flow));

export const trackMixpanelDeclined = (flow: FlowType) =>
  mixpanelTrack(
    "PREFERENCE_MIXPANEL_DECLINED",
    buildEventProperties("UX", "action", undefined, flow)
  );

export const trackMixpanelSetEnabled = async (
  value: boolean,
  flow: FlowType,
  state: GlobalState
) => {
  await updateMixpanelProfileProperties(state, {
    property: "TRACKING",
    value: value ? "accepted" : "declined"
  });
  mixpanelTrack("MIXPANEL_SET_ENABLED", buildEventProperties("UX", "action", { value }, flow));
};

export const trackToSWebViewError = (flow: FlowType) =>
  mixpanelTrack("TOS_LOAD_FAILURE", buildEventProperties("KO", undefined, { flow }));
export const trackToSWebViewErrorRetry = (flow: FlowType) =>
  mixpanelTrack("TOS_LOAD_RETRY", buildEventProperties("UX", "action", undefined, flow));
export const trackTosUserExit = (flow: FlowType) =>
  mixpanelTrack("TOS_USER_EXIT", buildEventProperties("UX", "exit", undefined, flow));
