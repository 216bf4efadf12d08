/** The calendars answer as their package does on real phones. */
import { changeSettings, resetPhone } from "@/platform/simulated/phone";
import { calendar } from "./calendar.native";

const mockEvents: Array<Record<string, unknown>> = [];
let mockAskedUntil = new Date(0);
const mockAnswer = { granted: false, canAskAgain: true };
jest.mock("expo-calendar/legacy", () => ({
  EntityTypes: { EVENT: "event" },
  getCalendarPermissionsAsync: async () => mockAnswer,
  getCalendarsAsync: async () => [{ id: "own", title: "Own", source: { name: "Phone" } }],
  createEventAsync: async (calendarId: string, event: object) => {
    mockEvents.push({ id: "due", calendarId, ...event });
    return "due";
  },
  getEventAsync: async () => mockEvents.at(-1),
  getEventsAsync: async (_ids: unknown, _start: Date, end: Date) => {
    mockAskedUntil = end;
    return mockEvents;
  }
}));

beforeEach(async () => {
  mockEvents.splice(0);
  await resetPhone();
});

it.each(["android", "ios"] as const)("a day to pay by stays that day on %s", async os => {
  changeSettings({ os });
  const dueDate = new Date(2026, 2, 29, 10);
  const whole = { calendarId: "own", startDate: dueDate, endDate: dueDate, allDay: true };
  await calendar.saveEvent("Tari", whole);
  // Android counts whole days in UTC, and an iPhone in the citizen's own time
  expect(mockEvents).toMatchObject([
    os === "android"
      ? {
          startDate: new Date(Date.UTC(2026, 2, 29)),
          endDate: new Date(Date.UTC(2026, 2, 30)),
          timeZone: "UTC"
        }
      : { startDate: dueDate, endDate: dueDate }
  ]);
  const { startDate = "", endDate = "" } = (await calendar.findEvent("due")) ?? {};
  expect([startDate, endDate].map(date => new Date(date).getDate())).toEqual([29, 29]);
  const onDay = (day: number) =>
    calendar.eventsBetween(new Date(2026, 2, day), new Date(2026, 2, day, 23, 59));
  expect((await Promise.all([28, 29, 30].map(onDay))).map(found => found.length)).toEqual([
    0, 1, 0
  ]);
});

it("asks for days that end, in UTC, up to 14 hours after the citizen's own", async () => {
  const midnight = new Date(2026, 2, 29);
  await calendar.eventsBetween(midnight, midnight);
  // Android tells of nothing that ends later
  expect(mockAskedUntil.getTime()).toBeGreaterThanOrEqual(new Date(2026, 2, 30, 14).getTime());
});

it("finds a reminder on a phone that writes its dates in other digits", async () => {
  const [startDate, endDate] = ["২০২৬-০৩-৩১T০৮:০০:০০.০০০Z", "٢٠٢٦-٠٣-٣١T٠٩:٠٠:٠٠.٠٠٠Z"];
  mockEvents.push({ id: "due", title: "Tari", startDate, endDate });
  const day = [new Date("2026-03-31T00:00:00Z"), new Date("2026-03-31T23:00:00Z")] as const;
  expect(await calendar.eventsBetween(...day)).toEqual([
    {
      id: "due",
      title: "Tari",
      startDate: "2026-03-31T08:00:00.000Z",
      endDate: "2026-03-31T09:00:00.000Z"
    }
  ]);
});

it.each([
  [true, false, "authorized"],
  [false, true, "undetermined"],
  [false, false, "denied"]
])("granted: %s, may be asked again: %s; %s", async (granted, canAskAgain, permission) => {
  Object.assign(mockAnswer, { granted, canAskAgain });
  expect(await calendar.checkPermission()).toBe(permission);
});
