/** Reminders of a due date in the phone's calendar. */
import { useEffect, useRef, useState } from "react";
import { ZelvoToast } from "@/design/toasts";
import {
  addCalendarEvent,
  type CalendarEvent,
  calendarEventByMessageIdSelector,
  removeCalendarEvent
} from "@/features/messages/store/calendarEvents";
import {
  isEventInCalendar,
  requestCalendarPermission,
  saveEventToDeviceCalendar,
  searchEventInCalendar,
  showCalendarDenied,
  takesEvents
} from "@/features/profile/calendar";
import { preferredCalendarSelector } from "@/features/profile/store/persistedPreferences";
import { preferredCalendarSaveSuccess } from "@/features/profile/store/persistedPreferencesActions";
import { I18n } from "@/i18n/engine";
import { alert } from "@/platform/alert";
import { appState } from "@/platform/appState";
import { calendar as deviceCalendar } from "@/platform/calendar";
import type { DeviceCalendar } from "@/platform/types";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";

type ChosenCalendar = Pick<DeviceCalendar, "id">;

const fixed = { cancelable: false };

export const useMessageCalendar = (messageId: string) => {
  const { dispatch } = useZelvoStore();
  const preferredCalendar = useZelvoSelector(preferredCalendarSelector);

  const save = async (dueDate: Date, title: string, calendar: ChosenCalendar) => {
    try {
      const eventId = await saveEventToDeviceCalendar(calendar.id, dueDate, title);
      ZelvoToast.success(I18n.t("messages.cta.reminderAddSuccess"));
      dispatch(addCalendarEvent({ messageId, eventId }));
    } catch {
      ZelvoToast.error(I18n.t("messages.cta.reminderAddFailure"));
    }
  };

  return {
    preferredCalendar,
    setPreferredCalendar: (calendar: DeviceCalendar) =>
      dispatch(preferredCalendarSaveSuccess({ preferredCalendar: calendar })),
    addEventToCalendar: async (dueDate: Date, title: string, calendar: ChosenCalendar) => {
      const existing = await searchEventInCalendar(dueDate, title);
      if (existing === undefined) {
        await save(dueDate, title, calendar);
        return;
      }
      alert.show(
        I18n.t("messages.cta.reminderAlertTitle"),
        I18n.t("messages.cta.reminderAlertDescription"),
        [
          { text: I18n.t("global.buttons.cancel"), style: "cancel" },
          {
            text: I18n.t("messages.cta.reminderAlertKeep"),
            onPress: () => dispatch(addCalendarEvent({ messageId, eventId: existing }))
          },
          {
            text: I18n.t("messages.cta.reminderAlertAdd"),
            onPress: () => void save(dueDate, title, calendar)
          }
        ],
        fixed
      );
    },
    removeEventFromCalendar: async (event: CalendarEvent | undefined) => {
      const isRemoved =
        event !== undefined && (await deviceCalendar.removeEvent(event.eventId).catch(() => false));
      if (isRemoved) {
        ZelvoToast.success(I18n.t("messages.cta.reminderRemoveSuccess"));
        dispatch(removeCalendarEvent({ messageId }));
      } else {
        ZelvoToast.error(I18n.t("messages.cta.reminderRemoveFailure"));
      }
    }
  };
};

/** `onNoCalendar`: lets the citizen choose one */
export const useMessageReminder = (messageId: string, onNoCalendar: () => void) => {
  const event = useZelvoSelector(state => calendarEventByMessageIdSelector(state, messageId));
  const { addEventToCalendar, removeEventFromCalendar } = useMessageCalendar(messageId);
  // the event that the phone was found to have: an answer about an earlier one says nothing
  const [known, setKnown] = useState<CalendarEvent | undefined>();
  useEffect(() => {
    if (!event) {
      return undefined;
    }
    let isCurrent = true;
    const look = (existence: Promise<boolean>) =>
      existence
        .catch(() => false)
        .then(exists => isCurrent && setKnown(exists ? event : undefined));
    void look(isEventInCalendar(event.eventId));
    // the citizen may have been in the calendar meanwhile; nobody is asked for the permission at each return
    const stop = appState.onChange(state => {
      if (state === "active") {
        void look(deviceCalendar.findEvent(event.eventId).then(found => found !== undefined));
      }
    });
    return () => {
      isCurrent = false;
      stop();
    };
  }, [event]);
  const isEventInDeviceCalendar = event !== undefined && known === event;

  const change = async (
    dueDate: Date,
    title: string,
    preferredCalendar: ChosenCalendar | undefined
  ) => {
    if (!(await requestCalendarPermission().catch(() => false))) {
      showCalendarDenied();
    } else if (isEventInDeviceCalendar) {
      alert.show(
        I18n.t("messages.cta.reminderRemoveRequest.title"),
        "",
        [
          { text: I18n.t("messages.cta.reminderRemoveRequest.cancel"), style: "cancel" },
          {
            text: I18n.t("messages.cta.reminderRemoveRequest.ok"),
            style: "destructive",
            onPress: () => void removeEventFromCalendar(event)
          }
        ],
        fixed
      );
    } else if (preferredCalendar && (await takesEvents(preferredCalendar.id).catch(() => false))) {
      await addEventToCalendar(
        dueDate,
        I18n.t("messages.cta.reminderTitle", { title }),
        preferredCalendar
      );
    } else {
      onNoCalendar();
    }
  };
  const isChanging = useRef(false);
  const upsertReminder = async (...reminder: Parameters<typeof change>) => {
    // a second press would find no event yet, and add another
    if (!isChanging.current) {
      isChanging.current = true;
      await change(...reminder).finally(() => {
        isChanging.current = false;
      });
    }
  };
  return { isEventInDeviceCalendar, upsertReminder };
};
