/** The phone's calendars, as reminders need them. */
import { I18n } from "@/i18n/engine";
import { alert } from "@/platform/alert";
import { calendar } from "@/platform/calendar";
import { links } from "@/platform/links";
import { os } from "@/platform/os";
import { permissions } from "@/platform/permissions";

const names: Readonly<Record<string, () => string>> = {
  calendar_displayname_local: () => I18n.t("profile.preferences.calendar.local_calendar"),
  calendar_displayname_birthday: () => I18n.t("profile.preferences.calendar.birthday_calendar")
};

/** Android gives its own calendars the name of a text. */
export const convertLocalCalendarName = (title: string): string =>
  names[title.trim().toLowerCase()]?.() ?? title;

export const requestCalendarPermission = async (): Promise<boolean> =>
  (await calendar.checkPermission()) === "authorized" ||
  (await calendar.requestPermission()) === "authorized";

/** Whoever refused before is first told what it is for: only Android asks again. */
const askWithReason = async () => {
  const answer = await permissions.request("android.permission.WRITE_CALENDAR", {
    title: I18n.t("permissionRationale.calendar.title"),
    message: I18n.t("permissionRationale.calendar.message"),
    buttonPositive: I18n.t("global.buttons.choose")
  });
  if (answer === "granted") {
    // reading comes with it, without a question
    return calendar.requestPermission();
  }
  return answer === "denied" ? "undetermined" : "denied";
};

/** `asked`: the citizen has just answered the system's question, and may be left alone. */
export const checkAndRequestPermission = async (): Promise<{
  authorized: boolean;
  asked: boolean;
}> => {
  try {
    const status = await calendar.checkPermission();
    if (status !== "undetermined") {
      return { authorized: status === "authorized", asked: false };
    }
    const answer = await (os.isAndroid ? askWithReason() : calendar.requestPermission());
    // Android may refuse for good without asking, and doesn't tell which it was
    return { authorized: answer === "authorized", asked: os.isIos || answer !== "denied" };
  } catch {
    return { authorized: false, asked: false };
  }
};

export const showCalendarDenied = () =>
  alert.show(
    I18n.t("messages.cta.calendarPermDenied.title"),
    I18n.t("messages.cta.calendarPermDenied.description"),
    [
      { text: I18n.t("messages.cta.calendarPermDenied.cancel"), style: "cancel" },
      {
        text: I18n.t("messages.cta.calendarPermDenied.ok"),
        onPress: () => void links.openAppSettings().catch(() => undefined)
      }
    ],
    { cancelable: true }
  );

/** Whether the phone still has the calendar and lets the app write in it. */
export const takesEvents = async (calendarId: string): Promise<boolean> =>
  (await calendar.calendars()).some(
    ({ id, allowsModifications }) => id === calendarId && allowsModifications
  );

/** Rejects when the app may not look. */
export const isEventInCalendar = async (eventId: string): Promise<boolean> => {
  if (!(await requestCalendarPermission())) {
    throw new Error("Permission not granted");
  }
  return (await calendar.findEvent(eventId)) !== undefined;
};

/** An event that already stands for the same thing on the same day. */
export const searchEventInCalendar = async (
  dueDate: Date,
  title: string
): Promise<string | undefined> => {
  const start = new Date(dueDate);
  start.setDate(start.getDate() - 1);
  const events = await calendar.eventsBetween(start, dueDate).catch(() => []);
  return events.find(
    event => event.title === title && new Date(event.endDate).getDay() === dueDate.getDay()
  )?.id;
};

export const saveEventToDeviceCalendar = (
  calendarId: string,
  dueDate: Date,
  title: string
): Promise<string> =>
  calendar.saveEvent(title, { calendarId, startDate: dueDate, endDate: dueDate, allDay: true });
