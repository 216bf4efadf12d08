import {
  createEventAsync,
  deleteEventAsync,
  EntityTypes,
  getCalendarPermissionsAsync,
  getCalendarsAsync,
  getEventAsync,
  getEventsAsync,
  requestCalendarPermissionsAsync
} from "expo-calendar/legacy";
import type { CalendarEvent, CalendarService } from "@/platform/types";

const permissionOf = ({ granted, canAskAgain }: { granted: boolean; canAskAgain: boolean }) =>
  granted ? "authorized" : canAskAgain ? "undetermined" : "denied";

const read = (event: {
  id: string;
  title: string;
  startDate: string | Date;
  endDate: string | Date;
}): CalendarEvent => ({
  id: event.id,
  title: event.title,
  startDate: new Date(event.startDate).toISOString(),
  endDate: new Date(event.endDate).toISOString()
});

export const calendar: CalendarService = {
  checkPermission: async () => permissionOf(await getCalendarPermissionsAsync()),
  requestPermission: async () => permissionOf(await requestCalendarPermissionsAsync()),
  calendars: async () =>
    (await getCalendarsAsync(EntityTypes.EVENT)).map(
      ({ id, title, source, allowsModifications }) => ({
        id,
        title,
        source: source.name,
        allowsModifications
      })
    ),
  findEvent: id => getEventAsync(id).then(read, () => undefined),
  eventsBetween: async (start, end, calendarIds) => {
    const ids = calendarIds ?? (await getCalendarsAsync(EntityTypes.EVENT)).map(({ id }) => id);
    return (await getEventsAsync([...ids], start, end)).map(read);
  },
  saveEvent: (title, { calendarId, description, ...event }) =>
    createEventAsync(calendarId, { title, notes: description, alarms: [], ...event }),
  removeEvent: id =>
    deleteEventAsync(id).then(
      () => true,
      () => false
    )
};
