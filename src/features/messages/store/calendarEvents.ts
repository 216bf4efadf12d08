/** Which event of the phone's calendar reminds of which message. It outlives the session. */
import { combineReducers, createAction, createReducer } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";

export interface CalendarEvent {
  readonly messageId: string;
  /** the calendar's own identifier */
  readonly eventId: string;
}
type EventsByMessageId = Readonly<Record<string, CalendarEvent>>;

export interface CalendarEventsState {
  readonly byMessageId: EventsByMessageId;
}

export const addCalendarEvent = createAction<CalendarEvent>("CALENDAR_EVENT_ADD");
export const removeCalendarEvent =
  createAction<Pick<CalendarEvent, "messageId">>("CALENDAR_EVENT_REMOVE");

const noEvents: EventsByMessageId = {};

const byMessageId = createReducer(noEvents, builder =>
  builder
    .addCase(addCalendarEvent, (events, { payload }) => ({
      ...events,
      [payload.messageId]: payload
    }))
    .addCase(removeCalendarEvent, (events, { payload: { messageId } }) => {
      const { [messageId]: removed, ...others } = events;
      return removed ? others : events;
    })
);

export const calendarEventsReducer = combineReducers({ byMessageId });

export const calendarEventByMessageIdSelector = (
  { entities }: GlobalState,
  messageId: string
): CalendarEvent | undefined => entities.calendarEvents.byMessageId[messageId];
