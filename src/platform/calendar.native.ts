import { addDays } from "date-fns/addDays";
import { subDays } from "date-fns/subDays";
import {
  createEventAsync,
  deleteEventAsync,
  EntityTypes,
  type Event,
  getCalendarPermissionsAsync,
  getCalendarsAsync,
  getEventAsync,
  getEventsAsync,
  requestCalendarPermissionsAsync
} from "expo-calendar/legacy";
import { withLatinDigits } from "@/core/text";
import { fromAndroidDays, toAndroidDays, touches } from "@/platform/calendarDays";
import { os } from "@/platform/os";
import type { CalendarEvent, CalendarService } from "@/platform/types";

const permissionOf = ({ granted, canAskAgain }: { granted: boolean; canAskAgain: boolean }) =>
  granted ? "authorized" : canAskAgain ? "undetermined" : "denied";

const readDate = (date: string | Date) =>
  new Date(typeof date === "string" ? withLatinDigits(date) : date);

const spanOf = ({ startDate, endDate, allDay }: Event) => {
  const span = { start: readDate(startDate), end: readDate(endDate) };
  return allDay && os.isAndroid ? fromAndroidDays(span) : span;
};

const read = (event: Event): CalendarEvent => {
  const { start, end } = spanOf(event);
  return {
    id: event.id,
    title: event.title,
    startDate: start.toISOString(),
    endDate: end.toISOString()
  };
};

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
  eventsBetween: async (start, end) => {
    const ids = (await getCalendarsAsync(EntityTypes.EVENT)).map(({ id }) => id);
    if (ids.length === 0) {
      return [];
    }
    // whole days may be kept under another time zone's hours, and Android leaves out what ends after the span
    const found = await getEventsAsync(ids, subDays(start, 1), addDays(end, 2));
    return found.filter(event => touches(spanOf(event), { start, end })).map(read);
  },
  saveEvent: (title, { calendarId, startDate, endDate, allDay, description }) => {
    const isAndroidDay = allDay && os.isAndroid;
    const span = { start: startDate, end: endDate };
    const { start, end } = isAndroidDay ? toAndroidDays(span) : span;
    return createEventAsync(calendarId, {
      title,
      notes: description,
      alarms: [],
      allDay,
      startDate: start,
      endDate: end,
      ...(isAndroidDay && { timeZone: "UTC", endTimeZone: "UTC" })
    });
  },
  removeEvent: id =>
    deleteEventAsync(id).then(
      () => true,
      () => false
    )
};
