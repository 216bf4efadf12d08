/** Which of the phone's calendars takes the reminders of messages. */
import { useCallback, useEffect, useState } from "react";
import * as pot from "@/core/pot";
import { ButtonLink } from "@/design/Button";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { RadioGroup } from "@/design/RadioGroup";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { Body } from "@/design/Text";
import { ZelvoToast } from "@/design/toasts";
import { convertLocalCalendarName } from "@/features/profile/calendar";
import { preferredCalendarSelector } from "@/features/profile/store/persistedPreferences";
import {
  preferredCalendarRemoveSuccess,
  preferredCalendarSaveSuccess
} from "@/features/profile/store/persistedPreferencesActions";
import { I18n } from "@/i18n/engine";
import { calendar } from "@/platform/calendar";
import type { DeviceCalendar } from "@/platform/types";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";
import { ZelvoScrollViewWithLargeHeader } from "@/ui/largeHeaderScreens";
import { tellOnceStored } from "@/ui/storing";

type Calendars = pot.Pot<ReadonlyArray<DeviceCalendar>, unknown>;

const CalendarsListContainer = ({ calendars }: { calendars: ReadonlyArray<DeviceCalendar> }) => {
  const dispatch = useZelvoDispatch();
  const preferred = useZelvoSelector(preferredCalendarSelector);
  const onPress = (id: string) => {
    const chosen = calendars.find(candidate => candidate.id === id);
    if (!chosen) {
      return;
    }
    dispatch(
      preferred?.id === id
        ? preferredCalendarRemoveSuccess()
        : preferredCalendarSaveSuccess({ preferredCalendar: chosen })
    );
    ZelvoToast.hideAll();
    void tellOnceStored(dispatch, ["root"], I18n.t("profile.preferences.genericToastTitle"));
  };
  const sources = [...new Set(calendars.map(({ source }) => source))];
  return sources.map((source, index) => (
    <ContentWrapper key={source}>
      {index > 0 && <VSpacer size={24} />}
      <ListItemHeader label={source} />
      <RadioGroup<string>
        type="radioListItem"
        selectedItem={preferred?.id}
        items={calendars
          .filter(candidate => candidate.source === source)
          .map(({ id, title }) => ({ id, value: convertLocalCalendarName(title) }))}
        onPress={onPress}
      />
    </ContentWrapper>
  ));
};

export const CalendarsPreferencesScreen = () => {
  const [calendars, setCalendars] = useState<Calendars>(pot.noneLoading);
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
  return (
    <LoadingSpinnerOverlay isLoading={pot.isLoading(calendars)}>
      <ZelvoScrollViewWithLargeHeader
        title={{ label: I18n.t("profile.preferences.list.preferred_calendar.title") }}
        description={I18n.t("messages.cta.reminderCalendarSelect")}
        headerActionsProp={{ showHelp: true }}
        contextualHelpMarkdown={{
          title: "profile.preferences.calendar.contextualHelpTitle",
          body: "profile.preferences.calendar.contextualHelpContent"
        }}
      >
        {pot.isError(calendars) || hasNone ? (
          <ContentWrapper>
            <Body>
              {I18n.t(`messages.cta.errors.${hasNone ? "noCalendar" : "fetchCalendars"}`)}
            </Body>
            {hasNone && (
              <>
                <VSpacer size={8} />
                <Body>{I18n.t("messages.cta.errors.noCalendarHint")}</Body>
              </>
            )}
            <VSpacer size={16} />
            <ButtonLink label={I18n.t("global.buttons.retry")} onPress={() => void list()} />
          </ContentWrapper>
        ) : (
          <CalendarsListContainer calendars={pot.getOrElse(calendars, [])} />
        )}
      </ZelvoScrollViewWithLargeHeader>
    </LoadingSpinnerOverlay>
  );
};
