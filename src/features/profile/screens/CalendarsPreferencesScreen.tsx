/** Which of the phone's calendars takes the reminders of messages. */
import { ButtonLink } from "@/design/Button";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { RadioGroup } from "@/design/RadioGroup";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { Body } from "@/design/Text";
import { ZelvoToast } from "@/design/toasts";
import { convertLocalCalendarName } from "@/features/profile/calendar";
import { useCalendars } from "@/features/profile/hooks/useCalendars";
import { preferredCalendarSelector } from "@/features/profile/store/persistedPreferences";
import {
  preferredCalendarRemoveSuccess,
  preferredCalendarSaveSuccess
} from "@/features/profile/store/persistedPreferencesActions";
import { I18n } from "@/i18n/engine";
import type { DeviceCalendar } from "@/platform/types";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";
import { ZelvoScrollViewWithLargeHeader } from "@/ui/largeHeaderScreens";
import { tellOnceStored } from "@/ui/storing";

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
  const { calendars, isLoading, failure, retry } = useCalendars();
  return (
    <LoadingSpinnerOverlay isLoading={isLoading}>
      <ZelvoScrollViewWithLargeHeader
        title={{ label: I18n.t("profile.preferences.list.preferred_calendar.title") }}
        description={I18n.t("messages.cta.reminderCalendarSelect")}
        headerActionsProp={{ showHelp: true }}
        contextualHelpMarkdown={{
          title: "profile.preferences.calendar.contextualHelpTitle",
          body: "profile.preferences.calendar.contextualHelpContent"
        }}
      >
        {failure ? (
          <ContentWrapper>
            <Body>{failure.title}</Body>
            {failure.hint && (
              <>
                <VSpacer size={8} />
                <Body>{failure.hint}</Body>
              </>
            )}
            <VSpacer size={16} />
            <ButtonLink label={I18n.t("global.buttons.retry")} onPress={retry} />
          </ContentWrapper>
        ) : (
          <CalendarsListContainer calendars={calendars} />
        )}
      </ZelvoScrollViewWithLargeHeader>
    </LoadingSpinnerOverlay>
  );
};
