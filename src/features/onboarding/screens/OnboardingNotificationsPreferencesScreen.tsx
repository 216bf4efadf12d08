/*
 * Lets the citizen choose previews and reminders during onboarding and saves both together. The
 * switches live in local state, and nothing reaches the profile until the button is pressed. The
 * request's progress and failure come back through the profile selectors, which lock the switches,
 * show the button as loading and raise an error toast. Success isn't handled here, so moving on is
 * left to whatever reacts to the updated profile.
 */
import { useEffect, useState } from "react";
import { getFlowType } from "@/analytics/properties";
import { PushNotificationsContentTypeEnum, ReminderStatusEnum } from "@/api/backend/profile";
import { ROUTES } from "@/app/store/routes";
import { VSpacer } from "@/design/Spacers";
import { Body } from "@/design/Text";
import { ZelvoToast } from "@/design/toasts";
import {
  trackNotificationPreferenceConfiguration,
  trackNotificationScreen,
  trackNotificationsPreferencesPreviewStatus,
  trackNotificationsPreferencesReminderStatus
} from "@/features/onboarding/analytics";
import { ProfileNotificationSettings } from "@/features/onboarding/components/ProfileNotificationSettings";
import { useStepHeader } from "@/features/onboarding/hooks/useStepHeader";
import {
  profileHasErrorSelector,
  profileIsUpdatingSelector
} from "@/features/profile/store/profile";
import { profileUpsert } from "@/features/profile/store/profileActions";
import { I18n } from "@/i18n/engine";
import { useScreenParams } from "@/navigation/service/hooks";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { PageTitle } from "@/ui/PageTitle";
import { ZelvoScrollView } from "@/ui/ZelvoScrollView";

export const OnboardingNotificationsPreferencesScreen = () => {
  const { isFirstOnboarding } = useScreenParams(ROUTES.ONBOARDING_NOTIFICATIONS_PREFERENCES);
  const flow = getFlowType(true, isFirstOnboarding);
  const { dispatch, getState } = useZelvoStore();
  const isUpdating = useZelvoSelector(profileIsUpdatingSelector);
  // An error counts once no update is running. On a retry this drops to false and, if that fails
  // too, rises to true again, so the effect below shows a second toast. With the error alone, a
  // flag that stayed true throughout would show none.
  const hasFailed = useZelvoSelector(profileHasErrorSelector) && !isUpdating;
  // Both switches start on, whatever the profile holds, so pressing the button without touching
  // them saves both as enabled.
  const [hasPreview, setHasPreview] = useState(true);
  const [hasReminders, setHasReminders] = useState(true);

  useOnFirstRender(() => trackNotificationScreen(flow));
  useStepHeader({ contextualHelp: emptyContextualHelp });
  // Runs on mounting too, so the starting value is tracked as well as each later flip. The
  // reminders have their own effect, so flipping one switch doesn't track the other.
  useEffect(() => {
    trackNotificationsPreferencesPreviewStatus(hasPreview, flow);
  }, [hasPreview, flow]);
  useEffect(() => {
    trackNotificationsPreferencesReminderStatus(hasReminders, flow);
  }, [hasReminders, flow]);
  useEffect(() => {
    if (hasFailed) {
      ZelvoToast.error(I18n.t("profile.preferences.notifications.error"));
    }
  }, [hasFailed]);

  // Removes the error of an earlier attempt before trying again. The tracking call isn't awaited,
  // so it can't hold up the save. With reminders off and previews on, the request carries DISABLED
  // and FULL.
  const upsertPreferences = () => {
    ZelvoToast.hideAll();
    void trackNotificationPreferenceConfiguration(hasReminders, hasPreview, flow, getState());
    dispatch(
      profileUpsert.request({
        reminder_status: hasReminders ? ReminderStatusEnum.ENABLED : ReminderStatusEnum.DISABLED,
        push_notifications_content_type: hasPreview
          ? PushNotificationsContentTypeEnum.FULL
          : PushNotificationsContentTypeEnum.ANONYMOUS
      })
    );
  };
  return (
    <ZelvoScrollView
      actions={{
        type: "SingleButton",
        primary: {
          label: I18n.t("onboarding.notifications.continue"),
          loading: isUpdating,
          onPress: upsertPreferences
        }
      }}
    >
      <PageTitle>{I18n.t("profile.preferences.notifications.title")}</PageTitle>
      <VSpacer size={8} />
      <Body>{I18n.t("profile.preferences.notifications.subtitle")}</Body>
      <ProfileNotificationSettings
        showSettingsPath
        previewSwitchValue={hasPreview}
        remindersSwitchValue={hasReminders}
        onPreviewValueChanged={setHasPreview}
        onReminderValueChanged={setHasReminders}
        disablePreviewSetting={isUpdating}
        disableRemindersSetting={isUpdating}
        isUpdatingPreviewSetting={isUpdating}
        isUpdatingRemindersSetting={isUpdating}
      />
    </ZelvoScrollView>
  );
};
