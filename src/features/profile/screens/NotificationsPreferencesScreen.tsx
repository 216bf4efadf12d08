import { useState } from "react";
import { getFlowType } from "@/analytics/properties";
import { PushNotificationsContentTypeEnum, ReminderStatusEnum } from "@/api/backend/profile";
import { ContentWrapper } from "@/design/Stack";
import { ZelvoToast } from "@/design/toasts";
import {
  trackNotificationScreen,
  trackNotificationsPreferencesPreviewStatus,
  trackNotificationsPreferencesReminderStatus
} from "@/features/onboarding/analytics";
import { ProfileNotificationSettings } from "@/features/onboarding/components/ProfileNotificationSettings";
import { useProfileUpdate } from "@/features/profile/hooks/useProfileUpdate";
import {
  profileSource,
  pushNotificationPreviewEnabledSelector,
  pushNotificationRemindersEnabledSelector
} from "@/features/profile/store/profile";
import { I18n } from "@/i18n/engine";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { useSource } from "@/ui/hooks/useSource";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { ZelvoScrollViewWithLargeHeader } from "@/ui/largeHeaderScreens";

const flow = getFlowType(false, false);

export const NotificationsPreferencesScreen = () => {
  const hasPreview = useZelvoSelector(pushNotificationPreviewEnabledSelector);
  const hasReminders = useZelvoSelector(pushNotificationRemindersEnabledSelector);
  const [changed, setChanged] = useState<"preview" | "reminders">();
  useSource(profileSource);
  const { update, isUpdating } = useProfileUpdate({
    onFailure: () => ZelvoToast.error(I18n.t("profile.preferences.notifications.error"))
  });
  // a switch that is disabled while it saves would lose the keyboard and the reader
  const isUpdatingPreview = isUpdating && changed === "preview";
  const isUpdatingReminders = isUpdating && changed === "reminders";
  useOnFirstRender(() => trackNotificationScreen(flow));

  const onPreviewChange = (isOn: boolean) => {
    trackNotificationsPreferencesPreviewStatus(isOn, flow);
    setChanged("preview");
    update({
      push_notifications_content_type: isOn
        ? PushNotificationsContentTypeEnum.FULL
        : PushNotificationsContentTypeEnum.ANONYMOUS
    });
  };
  const onRemindersChange = (isOn: boolean) => {
    trackNotificationsPreferencesReminderStatus(isOn, flow);
    setChanged("reminders");
    update({ reminder_status: isOn ? ReminderStatusEnum.ENABLED : ReminderStatusEnum.DISABLED });
  };
  return (
    <ZelvoScrollViewWithLargeHeader
      title={{ label: I18n.t("profile.preferences.notifications.title") }}
      description={I18n.t("profile.preferences.notifications.subtitle")}
      headerActionsProp={{ showHelp: true }}
      contextualHelp={emptyContextualHelp}
    >
      <ContentWrapper>
        <ProfileNotificationSettings
          previewSwitchValue={hasPreview}
          remindersSwitchValue={hasReminders}
          disablePreviewSetting={isUpdating && !isUpdatingPreview}
          disableRemindersSetting={isUpdating && !isUpdatingReminders}
          isUpdatingPreviewSetting={isUpdatingPreview}
          isUpdatingRemindersSetting={isUpdatingReminders}
          onPreviewValueChanged={onPreviewChange}
          onReminderValueChanged={onRemindersChange}
        />
      </ContentWrapper>
    </ZelvoScrollViewWithLargeHeader>
  );
};
