/** Turns actions into events, from a table that names the actions and what each event tells. */
import type { Action, PayloadAction } from "@reduxjs/toolkit";
import type { AnalyticsClient, AnalyticsProperties } from "@/analytics/service";

export type Tracker = (client: AnalyticsClient, action: Action) => void;

interface Creator<Payload> {
  readonly type: string;
  match(action: unknown): action is PayloadAction<Payload>;
}

interface Rule {
  readonly type: string;
  readonly event: string;
  properties(action: Action): AnalyticsProperties | undefined;
}

/** The event's name is the action's type, unless another is given. */
export const eventOf = <Payload>(
  creator: Creator<Payload>,
  properties?: (payload: Payload) => AnalyticsProperties,
  event = creator.type
): Rule => ({
  type: creator.type,
  event,
  properties: action => (creator.match(action) ? properties?.(action.payload) : undefined)
});

/** For an action that only analytics take note of. */
export const eventNamed = (type: string): Rule => ({
  type,
  event: type,
  properties: () => undefined
});

/** At most one event for an action; none for those that the table doesn't name. */
export const trackerOf = (rules: ReadonlyArray<Rule>): Tracker => {
  const byType = new Map(rules.map(rule => [rule.type, rule]));
  return (client, action) => {
    const rule = byType.get(action.type);
    if (rule) {
      client.track(rule.event, rule.properties(action));
    }
  };
};

/** Takes the place of the tracker of a feature that the build leaves out. */
export const emptyTracking: Tracker = () => undefined;

export const reasonOf = (error: Error) => ({ reason: error.message });
