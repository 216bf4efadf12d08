/*
 * Checks what outlives a session among the things derived from messages and services. Actions run
 * through the whole root reducer and the outcome is read with selectors, so reducers and selectors
 * are tested together. Organizations have to vanish with the session, while calendar reminders
 * remain until they are removed.
 */
import type { Action } from "@reduxjs/toolkit";
import type { ServicePublic } from "@/api/backend/services";
import { rootReducer } from "@/app/root/reducer";
import type { GlobalState } from "@/app/root/state";
import { loadServiceDetail } from "@/features/services/store/detailsActions";
import {
  logoutFailure,
  logoutSuccess,
  sessionExpired
} from "@/session/store/authenticationActions";
import {
  addCalendarEvent,
  calendarEventByMessageIdSelector,
  removeCalendarEvent
} from "./calendarEvents";
import { organizationsAllSelector } from "./organizations";

const service = (name: string) =>
  // the other fields aren't read
  loadServiceDetail.success({
    service_id: name,
    organization_name: name,
    organization_fiscal_code: "00000000001"
  } as ServicePublic);

/**
 * The first state comes from an action that has an empty type, and the given actions are then
 * applied in order.
 */
const reduce = (...actions: ReadonlyArray<Action>) =>
  actions.reduce<GlobalState>(rootReducer, rootReducer(undefined, { type: "" }));

/**
 * Both services share one fiscal code, so loading "Comune" after "Roma" adds no entry and leaves
 * the first name.
 */
const known = [{ name: "Roma", fiscalCode: "00000000001" }];

it.each([
  ["stay while the session lasts", [service("Comune")], known],
  ["end with it", [logoutSuccess()], []],
  ["end when it expires", [sessionExpired()], []],
  ["end with a logout that fails", [logoutFailure({ error: new Error() })], []]
])("the bodies that the citizen looked at %s, reminders stay", (_, actions, expected) => {
  // Two events for one message: the later, "e2", has to replace "e1".
  const events = ["e1", "e2"].map(eventId => addCalendarEvent({ messageId: "m", eventId }));
  const state = reduce(service("Roma"), ...events, ...actions);
  expect(organizationsAllSelector(state)).toEqual(expected);
  expect(calendarEventByMessageIdSelector(state, "m")?.eventId).toBe("e2");
  const removed = rootReducer(state, removeCalendarEvent({ messageId: "m" }));
  expect(calendarEventByMessageIdSelector(removed, "m")).toBeUndefined();
});
