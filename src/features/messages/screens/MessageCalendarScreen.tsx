/** In which of the phone's calendars reminders go. */
import { ScrollView, StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import * as pot from "@/core/pot";
import { FooterWithButtons } from "@/design/BlockButtons";
import { ModalBSHeader } from "@/design/headers/ModalBSHeader";
import { RadioGroup } from "@/design/RadioGroup";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { useMessageCalendar } from "@/features/messages/hooks/useMessageReminder";
import { messageDetailsByIdSelector } from "@/features/messages/store/details";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { convertLocalCalendarName } from "@/features/profile/calendar";
import { useCalendars } from "@/features/profile/hooks/useCalendars";
import { preferredCalendarSelector } from "@/features/profile/store/persistedPreferences";
import { I18n } from "@/i18n/engine";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { os } from "@/platform/os";
import type { DeviceCalendar } from "@/platform/types";
import { useZelvoSelector } from "@/ui/hooks/store";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

export const MessageCalendarScreen = () => {
  const { messageId } = useScreenParams(MESSAGES_ROUTES.MESSAGE_DETAIL_CALENDAR);
  const navigation = useZelvoNavigation();
  const details = pot.toUndefined(
    useZelvoSelector(state => messageDetailsByIdSelector(state, messageId))
  );
  const { addEventToCalendar, setPreferredCalendar } = useMessageCalendar(messageId);
  const { calendars, isLoading, failure, retry } = useCalendars();

  const onCalendarSelected = (chosen: DeviceCalendar) => {
    if (details?.dueDate) {
      void addEventToCalendar(details.dueDate, details.subject, chosen);
      setPreferredCalendar(chosen);
      navigation.goBack();
    }
  };
  return (
    <SafeAreaView edges={os.isIos ? [] : ["top"]} style={styles.screen}>
      <ModalBSHeader
        title={I18n.t("messages.cta.reminderCalendarSelect")}
        onClose={navigation.goBack}
        closeAccessibilityLabel={I18n.t("global.buttons.close")}
      />
      {failure ? (
        <OperationResultScreenContent
          pictogram="umbrellaNew"
          title={failure.title}
          subtitle={failure.hint}
          action={{ label: I18n.t("global.buttons.retry"), onPress: retry }}
        />
      ) : (
        <>
          <ScrollView style={styles.list}>
            <VSpacer size={16} />
            <CalendarList
              calendars={calendars}
              isLoading={isLoading}
              onCalendarSelected={onCalendarSelected}
            />
          </ScrollView>
          <View>
            <FooterWithButtons
              type="SingleButton"
              primary={{
                type: "Outline",
                buttonProps: {
                  label: I18n.t("global.buttons.cancel"),
                  onPress: navigation.goBack
                }
              }}
            />
          </View>
        </>
      )}
    </SafeAreaView>
  );
};

const loadingRows = ["0", "1", "2", "3", "4"].map(id => ({
  id,
  value: "",
  disabled: true,
  loadingProps: { state: true, skeletonDescription: true }
}));

const CalendarList = ({
  calendars,
  isLoading,
  onCalendarSelected
}: {
  calendars: ReadonlyArray<DeviceCalendar>;
  isLoading: boolean;
  onCalendarSelected: (chosen: DeviceCalendar) => void;
}) => {
  const preferred = useZelvoSelector(preferredCalendarSelector);
  return (
    <ContentWrapper>
      <RadioGroup<string>
        type="radioListItem"
        selectedItem={preferred?.id}
        items={
          isLoading
            ? loadingRows
            : calendars.map(({ id, title, source }) => ({
                id,
                value: convertLocalCalendarName(title),
                description: source
              }))
        }
        onPress={id => {
          const chosen = calendars.find(candidate => candidate.id === id);
          if (chosen) {
            onCalendarSelected(chosen);
          }
        }}
      />
    </ContentWrapper>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  list: { flex: 1 }
});
