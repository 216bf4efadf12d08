/** How the citizen is notified: two switches, and a sample of what they make of a notification. */
import { StyleSheet, View } from "react-native";
import { Banner } from "@/design/Banner";
import { ZelvoColors } from "@/design/colors";
import { useZelvoTheme, ZelvoThemeContextProvider } from "@/design/contexts";
import { Divider } from "@/design/Divider";
import { Icon } from "@/design/Icon";
import { ListItemSwitch } from "@/design/listItems/ListItemSwitch";
import { HSpacer, VSpacer } from "@/design/Spacers";
import { Body, LabelSmall } from "@/design/Text";
import { I18n } from "@/i18n/engine";
import type { PlainTextKey } from "@/i18n/keys";
import { useContentWithFF } from "@/ui/hooks/useContentWithFF";
import { useZelvoBottomSheetModal } from "@/ui/sheets/bottomSheet";

interface NotificationSample {
  previewEnabled: boolean;
  remindersEnabled: boolean;
}

const computeTitleAndMessageKeys = ({
  previewEnabled,
  remindersEnabled
}: NotificationSample): readonly [title: PlainTextKey, message: PlainTextKey] => {
  if (remindersEnabled) {
    return previewEnabled
      ? [
          "onboarding.notifications.preview.reminderOnPreviewOnTitle",
          "onboarding.notifications.preview.reminderOnPreviewOnMessage"
        ]
      : [
          "onboarding.notifications.preview.reminderOnPreviewOffTitle",
          "onboarding.notifications.preview.reminderOnPreviewOffMessage"
        ];
  }
  return previewEnabled
    ? [
        "onboarding.notifications.preview.reminderOffPreviewOnTitle",
        "onboarding.notifications.preview.reminderOffPreviewOnMessage"
      ]
    : [
        "onboarding.notifications.preview.reminderOffPreviewOffTitle",
        "onboarding.notifications.preview.reminderOffPreviewOffMessage"
      ];
};

export const NotificationPreviewSample = (sample: NotificationSample) => {
  const theme = useZelvoTheme();
  const [title, message] = computeTitleAndMessageKeys(sample);
  return (
    <View
      accessible
      style={[styles.card, { backgroundColor: ZelvoColors[theme["appBackground-primary"]] }]}
    >
      <Icon name="productZelvoApp" size={32} color="blueZelvo-450" />
      <HSpacer size={16} />
      <View style={styles.texts}>
        <Body weight="Semibold">{I18n.t(title)}</Body>
        <LabelSmall weight="Regular" color="bluegrey">
          {I18n.t(message)}
        </LabelSmall>
      </View>
    </View>
  );
};

/** A picture, so it has the same colours in every theme. */
export const NotificationsPreferencesPreview = (sample: NotificationSample) => (
  <ZelvoThemeContextProvider theme="light">
    <View style={styles.preview}>
      <NotificationPreviewSample {...sample} />
    </View>
  </ZelvoThemeContextProvider>
);

export const usePreviewMoreInfo = () =>
  useZelvoBottomSheetModal({
    title: I18n.t("profile.preferences.notifications.preview.bottomSheet.title"),
    snapPoint: [340],
    component: (
      <Body>{I18n.t("profile.preferences.notifications.preview.bottomSheet.content")}</Body>
    )
  });

interface ProfileNotificationSettingsProps {
  previewSwitchValue: boolean;
  remindersSwitchValue: boolean;
  onPreviewValueChanged: (isOn: boolean) => void;
  onReminderValueChanged: (isOn: boolean) => void;
  disablePreviewSetting?: boolean;
  disableRemindersSetting?: boolean;
  isUpdatingPreviewSetting?: boolean;
  isUpdatingRemindersSetting?: boolean;
  /** says where the choice can be changed later */
  showSettingsPath?: boolean;
}

export const ProfileNotificationSettings = ({
  previewSwitchValue,
  remindersSwitchValue,
  onPreviewValueChanged,
  onReminderValueChanged,
  disablePreviewSetting,
  disableRemindersSetting,
  isUpdatingPreviewSetting,
  isUpdatingRemindersSetting,
  showSettingsPath = false
}: ProfileNotificationSettingsProps) => {
  const { present, bottomSheet } = usePreviewMoreInfo();
  const settingsPath = useContentWithFF("services.optIn.preferences.banner");
  return (
    <>
      <NotificationsPreferencesPreview
        previewEnabled={previewSwitchValue}
        remindersEnabled={remindersSwitchValue}
      />
      <ListItemSwitch
        label={I18n.t("profile.preferences.notifications.preview.title")}
        description={I18n.t("profile.preferences.notifications.preview.description")}
        action={{
          label: I18n.t("profile.preferences.notifications.preview.link"),
          onPress: present
        }}
        value={previewSwitchValue}
        disabled={disablePreviewSetting}
        isLoading={isUpdatingPreviewSetting}
        onSwitchValueChange={onPreviewValueChanged}
        switchTestID="preview-switch"
      />
      <Divider />
      <ListItemSwitch
        label={I18n.t("profile.preferences.notifications.reminders.title")}
        description={I18n.t("profile.preferences.notifications.reminders.description")}
        value={remindersSwitchValue}
        disabled={disableRemindersSetting}
        isLoading={isUpdatingRemindersSetting}
        onSwitchValueChange={onReminderValueChanged}
        switchTestID="reminders-switch"
      />
      {showSettingsPath && (
        <>
          <VSpacer size={16} />
          <Banner size="small" color="neutral" pictogramName="settings" content={settingsPath} />
        </>
      )}
      {bottomSheet}
    </>
  );
};

const styles = StyleSheet.create({
  preview: {
    minHeight: 200,
    justifyContent: "center",
    paddingHorizontal: 16,
    marginVertical: 16,
    borderRadius: 16,
    backgroundColor: ZelvoColors["blueZelvo-50"]
  },
  card: {
    minHeight: 90,
    flexDirection: "row",
    alignItems: "center",
    padding: 16,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: ZelvoColors["grey-100"]
  },
  texts: { flex: 1 }
});
