import { configureStore } from "@reduxjs/toolkit";
import { act, fireEvent, renderHook, screen, waitFor } from "@testing-library/react-native";
import type { PropsWithChildren } from "react";
import { Provider } from "react-redux";
import { openScreen } from "@/../tests/openScreen";
import { rootReducer } from "@/app/root/reducer";
import { MessageCalendarScreen } from "@/features/messages/screens/MessageCalendarScreen";
import { calendarEventByMessageIdSelector } from "@/features/messages/store/calendarEvents";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { CalendarsPreferencesScreen } from "@/features/profile/screens/CalendarsPreferencesScreen";
import { localeIT } from "@/i18n/texts/it";
import { calendarState } from "@/platform/calendar";
import { alerts, pressAlertButton } from "@/platform/simulated/alerts";
import { moveAppTo } from "@/platform/simulated/phone";
import { useMessageReminder } from "./useMessageReminder";

const { reminderAlertKeep, reminderRemoveRequest } = localeIT.messages.cta;
const dueDate = new Date(2026, 2, 31, 12);

it("a due date has one reminder, whoever asks for it, until it is removed", async () => {
  const store = configureStore({
    reducer: rootReducer,
    middleware: getDefault => getDefault({ serializableCheck: false, immutableCheck: false })
  });
  const onNoCalendar = jest.fn();
  const reminderOf = (messageId: string) => {
    const { result } = renderHook(() => useMessageReminder(messageId, onNoCalendar), {
      wrapper: ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>
    });
    return {
      /** twice, as hasty fingers do */
      press: (calendar?: string) => {
        const press = () =>
          result.current.upsertReminder(dueDate, "TARI", calendar ? { id: calendar } : undefined);
        return act(() => Promise.all([press(), press()]));
      },
      isKept: (isKept: boolean) =>
        waitFor(() => expect(result.current.isEventInDeviceCalendar).toBe(isKept))
    };
  };
  const events = () => calendarState.get().events.map(({ id }) => id);
  const keptFor = (messageId: string) =>
    calendarEventByMessageIdSelector(store.getState(), messageId)?.eventId;

  const first = reminderOf("first");
  await first.press();
  await first.press("holidays");
  expect([onNoCalendar.mock.calls.length, events()]).toEqual([2, []]);
  await first.press("personal");
  await first.isKept(true);
  expect(events()).toEqual([keptFor("first")]);

  // the citizen takes it out of the calendar themselves
  act(() => moveAppTo("background"));
  calendarState.update(state => ({ ...state, events: [] }));
  act(() => moveAppTo("active"));
  await first.isKept(false);
  await first.press("personal");
  await first.isKept(true);
  expect(events()).toEqual([keptFor("first")]);

  // a reminder of the same notice
  const second = reminderOf("second");
  await second.press("personal");
  await act(async () => pressAlertButton(reminderAlertKeep));
  await second.isKept(true);
  expect(events()).toEqual([keptFor("second")]);

  await second.press("personal");
  expect(alerts.get()).toMatchObject([{ title: reminderRemoveRequest.title }]);
  await act(async () => pressAlertButton(reminderRemoveRequest.ok));
  await second.isKept(false);
  expect([events(), keptFor("second")]).toEqual([[], undefined]);
});

it.each([
  ["a reminder", MessageCalendarScreen],
  ["the preferences", CalendarsPreferencesScreen]
])(
  "the page of %s offers only the calendars that take reminders, and says when there is none",
  async (_, page) => {
    const { calendars } = calendarState.get();
    const only = (isOffered: boolean) =>
      calendarState.update(state => ({
        ...state,
        permission: "authorized",
        calendars: calendars.filter(({ allowsModifications }) => isOffered || !allowsModifications)
      }));
    only(false);
    openScreen({ [MESSAGES_ROUTES.MESSAGE_DETAIL_CALENDAR]: page }, { params: { messageId: "m" } });
    await screen.findByText(localeIT.messages.cta.errors.noCalendar);
    only(true);
    await act(async () => fireEvent.press(screen.getByText(localeIT.global.buttons.retry)));
    await screen.findByText("Personale");
    expect(screen.queryByText("Festività")).toBeNull();
  }
);
