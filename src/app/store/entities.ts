import { combineReducers } from "@reduxjs/toolkit";
import { isRecord } from "@/core/collections";
import {
  type CalendarEventsState,
  calendarEventsReducer
} from "@/features/messages/store/calendarEvents";
import { type MessagesState, messagesReducer } from "@/features/messages/store/messages";
import {
  type OrganizationsState,
  organizationsReducer
} from "@/features/messages/store/organizations";
import {
  FormerPaymentsTransform,
  type PaymentByRptIdState,
  paymentByRptIdReducer
} from "@/features/messages/store/paymentByRptId";
import {
  DateISO8601Transform,
  keyValueStorage,
  type PersistConfig,
  PotTransform,
  type StoredRecord
} from "./persistence";

export interface EntitiesState {
  readonly messages: MessagesState;
  readonly organizations: OrganizationsState;
  readonly paymentByRptId: PaymentByRptIdState;
  readonly calendarEvents: CalendarEventsState;
}

export const entitiesReducer = combineReducers({
  messages: messagesReducer,
  organizations: organizationsReducer,
  paymentByRptId: paymentByRptIdReducer,
  calendarEvents: calendarEventsReducer
});

/** Who comes back finds which notices are paid, and which reminders stand in the calendar. */
export const entitiesAfterLogout = (
  { paymentByRptId, calendarEvents }: EntitiesState,
  initial: EntitiesState
): EntitiesState => ({ ...initial, paymentByRptId, calendarEvents });

const without = (record: StoredRecord, ...members: ReadonlyArray<string>): StoredRecord =>
  Object.fromEntries(Object.entries(record).filter(([member]) => !members.includes(member)));

const change = (
  record: StoredRecord,
  member: string,
  by: (value: StoredRecord) => StoredRecord
) => {
  const value = record[member];
  return isRecord(value) ? { ...record, [member]: by(value) } : record;
};

export const entitiesPersistConfig: PersistConfig = {
  path: ["entities"],
  key: "entities",
  storage: keyValueStorage,
  version: 4,
  blacklist: ["messages"],
  transforms: [DateISO8601Transform, PotTransform, FormerPaymentsTransform],
  migrations: {
    0: stored =>
      change(stored, "services", services => without(services, "currentSelectedService")),
    1: stored => stored,
    2: stored =>
      change(stored, "messages", messages => without(messages, "allIds", "idsByServiceId", "byId")),
    3: stored => without(stored, "services"),
    4: stored => without(stored, "messagesStatus")
  }
};
