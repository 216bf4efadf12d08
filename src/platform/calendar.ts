import { touches, wholeDays } from "@/platform/calendarDays";
import { os } from "@/platform/os";
import { permissionState } from "@/platform/permissions";
import { random } from "@/platform/random";
import { section } from "@/platform/simulated/phone";
import type { CalendarEvent, CalendarService, DeviceCalendar } from "@/platform/types";

interface SavedEvent extends CalendarEvent {
  readonly calendarId: string;
  readonly allDay: boolean;
}

export const calendarState = section<{
  readonly permission: "authorized" | "denied" | "undetermined";
  readonly calendars: ReadonlyArray<DeviceCalendar>;
  readonly events: ReadonlyArray<SavedEvent>;
}>("calendar", {
  permission: "undetermined",
  calendars: [
    { id: "personal", title: "Personale", source: "Telefono", allowsModifications: true },
    { id: "family", title: "Famiglia", source: "account@esempio.it", allowsModifications: true },
    { id: "holidays", title: "Festività", source: "Telefono", allowsModifications: false }
  ],
  events: []
});

const ask = () => {
  const { answer } = permissionState.get();
  if (answer === "granted") {
    return "authorized";
  }
  // an iPhone asks only once
  return answer === "denied" && os.isAndroid ? "undetermined" : "denied";
};

const mayUse = () => {
  if (calendarState.get().permission !== "authorized") {
    throw new Error("The calendar may not be used");
  }
};

export const calendar: CalendarService = {
  checkPermission: async () => calendarState.get().permission,
  requestPermission: async () => {
    calendarState.update(state =>
      state.permission === "undetermined" ? { ...state, permission: ask() } : state
    );
    return calendarState.get().permission;
  },
  calendars: async () => {
    mayUse();
    return calendarState.get().calendars;
  },
  findEvent: async id => {
    mayUse();
    return calendarState.get().events.find(event => event.id === id);
  },
  eventsBetween: async (start, end) => {
    mayUse();
    return calendarState
      .get()
      .events.filter(({ startDate, endDate }) =>
        touches({ start: new Date(startDate), end: new Date(endDate) }, { start, end })
      );
  },
  saveEvent: async (title, { calendarId, startDate, endDate, allDay }) => {
    mayUse();
    const { calendars } = calendarState.get();
    if (
      !calendars.some(({ id, allowsModifications }) => id === calendarId && allowsModifications)
    ) {
      throw new Error("The calendar takes no events");
    }
    const span = { start: startDate, end: endDate };
    const { start, end } = allDay ? wholeDays(span) : span;
    const event: SavedEvent = {
      id: random.uuid(),
      title,
      calendarId,
      allDay,
      startDate: start.toISOString(),
      endDate: end.toISOString()
    };
    calendarState.update(state => ({ ...state, events: [...state.events, event] }));
    return event.id;
  },
  removeEvent: async id => {
    mayUse();
    const { events } = calendarState.get();
    calendarState.update(state => ({ ...state, events: events.filter(event => event.id !== id) }));
    return events.some(event => event.id === id);
  }
};
