import { calendar, calendarState } from "@/platform/calendar";
import { permissionState, permissions } from "@/platform/permissions";
import { changeSettings, resetPhone } from "@/platform/simulated/phone";
import {
  checkAndRequestPermission,
  isEventInCalendar,
  requestCalendarPermission,
  saveEventToDeviceCalendar,
  searchEventInCalendar,
  takesEvents
} from "./calendar";

afterEach(() => {
  jest.restoreAllMocks();
  return resetPhone();
});

it.each([
  ["android", "authorized", undefined, { authorized: true, asked: false }],
  ["android", "undetermined", "granted", { authorized: true, asked: true }],
  ["android", "undetermined", "denied", { authorized: false, asked: true }],
  // it may not have asked
  ["android", "undetermined", "never_ask_again", { authorized: false, asked: false }],
  ["android", "denied", undefined, { authorized: false, asked: false }],
  ["ios", "undetermined", "denied", { authorized: false, asked: true }],
  ["ios", "denied", undefined, { authorized: false, asked: false }],
  ["ios", "restricted", undefined, { authorized: false, asked: false }]
] as const)(
  "on %s, a permission that is %s; the answer: %s",
  async (os, status, answer, outcome) => {
    changeSettings({ os });
    if (answer) {
      permissionState.set({ answer, given: {} });
    }
    jest.spyOn(calendar, "checkPermission").mockResolvedValue(status);
    const explain = jest.spyOn(permissions, "request");
    expect(await checkAndRequestPermission()).toEqual(outcome);
    expect(explain).toHaveBeenCalledTimes(os === "android" && answer ? 1 : 0);
  }
);

it("fails as a refusal", async () => {
  jest.spyOn(calendar, "checkPermission").mockRejectedValue(new Error("No calendar"));
  expect(await checkAndRequestPermission()).toEqual({ authorized: false, asked: false });
});

it("a reminder stands on the day of the deadline, and is found there until it is removed", async () => {
  await requestCalendarPermission();
  const deadline = new Date(2026, 2, 31, 12);
  const id = await saveEventToDeviceCalendar("personal", deadline, "TARI");
  const [event] = calendarState.get().events;
  expect([event?.startDate, event?.endDate].map(date => new Date(date ?? 0).getDate())).toEqual([
    31, 31
  ]);
  const isFound = async (day: number, title: string) =>
    (await searchEventInCalendar(new Date(2026, 2, day, 12), title)) === id;
  expect([
    await isFound(31, "TARI"),
    await isFound(31, "IMU"),
    // the days beside it are other deadlines
    await isFound(30, "TARI"),
    await isFound(32, "TARI")
  ]).toEqual([true, false, false, false]);

  expect(await isEventInCalendar(id)).toBe(true);
  await calendar.removeEvent(id);
  expect(await isEventInCalendar(id)).toBe(false);
});

it.each([
  ["personal", true],
  ["holidays", false],
  ["gone", false]
])("the calendar %p takes reminders: %p", async (id, isTaken) => {
  await requestCalendarPermission();
  expect(await takesEvents(id)).toBe(isTaken);
});
