/** How events leave the `analytics.ts` of a feature: by kind, with what they tell and the flow they are part of. */
import { mixpanelTrack } from "./client";
import {
  buildEventProperties,
  type EventCategory,
  type EventType,
  type FlowType
} from "./properties";
import type { AnalyticsProperties } from "./service";

const sender =
  (category: EventCategory, type?: EventType) =>
  (event: string, properties?: AnalyticsProperties, flow?: FlowType): void =>
    mixpanelTrack(event, buildEventProperties(category, type, properties, flow));

// what the citizen sees and does
export const screen = sender("UX", "screen_view");
export const action = sender("UX", "action");
export const confirm = sender("UX", "confirm");
export const exit = sender("UX", "exit");
export const error = sender("UX", "error");
// what the app does by itself
export const tech = sender("TECH");
export const fault = sender("KO");
