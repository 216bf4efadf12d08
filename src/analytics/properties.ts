/** The properties that classify an event: what it is about, what kind of moment, and where the citizen is. */

export type EventCategory = "UX" | "KO" | "TECH";
export type EventType =
  "screen_view" | "action" | "error" | "exit" | "confirm" | "control" | "micro_action";
export type FlowType = "firstOnboarding" | "onBoarding" | "preferenze";

export interface EventProperties {
  readonly event_category: EventCategory;
  readonly event_type: EventType | undefined;
  readonly flow: FlowType | undefined;
  readonly [name: string]: unknown;
}

/** A custom property of the same name replaces a classifying one. */
export const buildEventProperties = (
  category: EventCategory,
  type: EventType | undefined,
  customProperties: Readonly<Record<string, unknown>> = {},
  flow?: FlowType
): EventProperties => ({
  event_category: category,
  event_type: type,
  flow,
  ...customProperties
});

/** `isFirstOnboarding`: the profile was never set up. */
export const getFlowType = (isOnboarding: boolean, isFirstOnboarding?: boolean): FlowType => {
  if (isFirstOnboarding) {
    return "firstOnboarding";
  }
  return isOnboarding ? "onBoarding" : "preferenze";
};

export const booleanToYesNo = (value: boolean) => (value ? "yes" : "no");

export const numberToYesNoOnThreshold = (value: number, threshold = 0) =>
  booleanToYesNo(value > threshold);
