import { useCallback, useEffect, useState } from "react";
import * as pot from "@/core/pot";
import { I18n } from "@/i18n/engine";
import { calendar } from "@/platform/calendar";
import type { DeviceCalendar } from "@/platform/types";

/** The phone's calendars that take reminders; `failure` says why there are none to choose from. */
export const useCalendars = () => {
  const [calendars, setCalendars] = useState<pot.Pot<ReadonlyArray<DeviceCalendar>, unknown>>(
    pot.noneLoading
  );
  const list = useCallback(async () => {
    setCalendars(pot.noneLoading);
    try {
      const all = await calendar.calendars();
      setCalendars(pot.some(all.filter(({ allowsModifications }) => allowsModifications)));
    } catch (error) {
      setCalendars(pot.noneError(error));
    }
  }, []);
  useEffect(() => {
    void list();
  }, [list]);
  const hasNone = pot.isSome(calendars) && calendars.value.length === 0;
  return {
    calendars: pot.getOrElse(calendars, []),
    isLoading: pot.isLoading(calendars),
    failure:
      pot.isError(calendars) || hasNone
        ? {
            title: I18n.t(`messages.cta.errors.${hasNone ? "noCalendar" : "fetchCalendars"}`),
            hint: hasNone ? I18n.t("messages.cta.errors.noCalendarHint") : undefined
          }
        : undefined,
    retry: () => void list()
  };
};
