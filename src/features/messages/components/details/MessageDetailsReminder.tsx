/** By when a notice has to be paid, and a reminder of it. */
import { Alert } from "@/design/Alert";
import { Skeleton } from "@/design/Skeleton";
import { VSpacer } from "@/design/Spacers";
import {
  useMessageCalendar,
  useMessageReminder
} from "@/features/messages/hooks/useMessageReminder";
import { paymentExpirationBannerStateSelector } from "@/features/messages/store/payments";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { I18n } from "@/i18n/engine";
import { localeDateFormat } from "@/i18n/locale";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoSelector } from "@/ui/hooks/store";

interface MessageDetailsReminderProps {
  dueDate?: Date;
  messageId: string;
  title: string;
}

const ALERT_HEIGHT = 84;

export const MessageDetailsReminder = ({
  dueDate,
  messageId,
  title
}: MessageDetailsReminderProps) => {
  const banner = useZelvoSelector(state => paymentExpirationBannerStateSelector(state, messageId));
  if (!dueDate || banner === "hidden") {
    return null;
  }
  return (
    <>
      {banner === "visibleExpiring" ? (
        <MessageDetailsReminderExpiring dueDate={dueDate} messageId={messageId} title={title} />
      ) : (
        <MessageDetailsReminderExpired dueDate={dueDate} isLoading={banner === "loading"} />
      )}
      <VSpacer size={8} />
    </>
  );
};

const timeOf = (date: Date) => localeDateFormat(date, I18n.t("global.dateFormats.timeFormat"));

const MessageDetailsReminderExpiring = ({
  dueDate,
  messageId,
  title
}: Required<MessageDetailsReminderProps>) => {
  const navigation = useZelvoNavigation();
  const { preferredCalendar } = useMessageCalendar(messageId);
  const { isEventInDeviceCalendar, upsertReminder } = useMessageReminder(messageId, () =>
    navigation.navigate(MESSAGES_ROUTES.MESSAGES_NAVIGATOR, {
      screen: MESSAGES_ROUTES.MESSAGE_DETAIL_CALENDAR,
      params: { messageId }
    })
  );
  return (
    <Alert
      variant="warning"
      content={I18n.t("features.messages.alert.content", {
        date: localeDateFormat(dueDate, I18n.t("global.dateFormats.shortFormat")),
        time: timeOf(dueDate)
      })}
      action={
        isEventInDeviceCalendar
          ? I18n.t("features.messages.alert.removeReminder")
          : I18n.t("features.messages.alert.addReminder")
      }
      onPress={() => void upsertReminder(dueDate, title, preferredCalendar)}
    />
  );
};

const MessageDetailsReminderExpired = ({
  dueDate,
  isLoading
}: {
  dueDate: Date;
  isLoading: boolean;
}) =>
  isLoading ? (
    <Skeleton width="100%" height={ALERT_HEIGHT} radius={8} />
  ) : (
    <Alert
      variant="warning"
      content={I18n.t("features.messages.badge.dueDate", {
        date: localeDateFormat(dueDate, I18n.t("global.dateFormats.dayMonthWithoutTime")),
        time: timeOf(dueDate)
      })}
    />
  );
