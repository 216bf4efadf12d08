import { random } from "@/platform/random";
import { section } from "@/platform/simulated/phone";
import type { CalendarEvent, CalendarService, DeviceCalendar } from "@/platform/types";

interface SavedEvent extends CalendarEvent {
  readonly calendarId: string;
  readonly allDay: boolean;
}

export const calendarState = section<{
  readonly permission: "authorized" | "denied" | "undetermined";
  readonly willAllow: boolean;
  readonly calendars: ReadonlyArray<DeviceCalendar>;
  readonly events: ReadonlyArray<SavedEvent>;
}>("calendar", {
  permission: "undetermined",
  willAllow: true,
  calendars: [
    { id: "personal", title: "Personale", source: "Telefono", allowsModifications: true },
    { id: "family", title: "Famiglia", source: "account@esempio.it", allowsModifications: true },
    { id: "holidays", title: "Festività", source: "Telefono", allowsModifications: false }
  ],
  events: []
});

const add = (event: SavedEvent) =>
  calendarState.update(state => ({ ...state, events: [...state.events, event] }));

export const calendar: CalendarService = {
  checkPermission: async () => calendarState.get().permission,
  requestPermission: async () => {
    calendarState.update(state =>
      state.permission === "undetermined"
        ? { ...state, permission: state.willAllow ? "authorized" : "denied" }
        : state
    );
    return calendarState.get().permission;
  },
  calendars: async () => calendarState.get().calendars,
  findEvent: async id => calendarState.get().events.find(event => event.id === id),
  eventsBetween: async (start, end, calendarIds) =>
    calendarState
      .get()
      .events.filter(
        event =>
          new Date(event.startDate) <= end &&
          new Date(event.endDate) >= start &&
          (!calendarIds || calendarIds.includes(event.calendarId))
      ),
  saveEvent: async (title, { calendarId, startDate, endDate, allDay }) => {
    const { permission, calendars } = calendarState.get();
    if (permission !== "authorized") {
      throw new Error("The calendar may not be used");
    }
    if (
      !calendars.some(({ id, allowsModifications }) => id === calendarId && allowsModifications)
    ) {
      throw new Error("The calendar takes no events");
    }
    const id = random.uuid();
    add({
      id,
      title,
      calendarId,
      allDay,
      startDate: startDate.toISOString(),
      endDate: endDate.toISOString()
    });
    return id;
  },
  removeEvent: async id => {
    const { events } = calendarState.get();
    calendarState.update(state => ({ ...state, events: events.filter(event => event.id !== id) }));
    return events.some(event => event.id === id);
  }
};
