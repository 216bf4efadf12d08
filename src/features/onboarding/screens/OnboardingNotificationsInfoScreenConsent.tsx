/** The citizen refused notifications to the system: how to allow them after all. */
import { useEffect } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { FooterWithButtons } from "@/design/BlockButtons";
import { ZelvoStyles, ZelvoVisualCostants } from "@/design/constants";
import { Divider } from "@/design/Divider";
import type { ZelvoIcon } from "@/design/Icon";
import { IconButton } from "@/design/IconButton";
import { ListItemInfo } from "@/design/listItems/ListItemInfo";
import { VSpacer } from "@/design/Spacers";
import { Body, H6 } from "@/design/Text";
import {
  trackNotificationsOptInOpenSettings,
  trackNotificationsOptInReminderOnPermissionsOff,
  trackNotificationsOptInSkipSystemPermissions
} from "@/features/notifications/analytics";
import { checkNotificationPermissions } from "@/features/notifications/permissions";
import { notificationsInfoScreenConsent } from "@/features/notifications/store/notificationsActions";
import { useStepBack } from "@/features/onboarding/hooks/useStepHeader";
import {
  pushNotificationPreviewEnabledSelector,
  pushNotificationRemindersEnabledSelector
} from "@/features/profile/store/profile";
import { I18n } from "@/i18n/engine";
import type { PlainTextKey } from "@/i18n/keys";
import { appState } from "@/platform/appState";
import { os } from "@/platform/os";
import { push } from "@/platform/push";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { PageTitle } from "@/ui/PageTitle";

/**
 * Picked once, when the module loads, since the platform can't change while the app runs. The
 * array order is the order of the instructions: the list numbers them by index + 1, so the last
 * Android entry, at index 4, is shown as step 5. The text keys also serve as list keys and must
 * stay unique within a platform.
 */
const steps: ReadonlyArray<readonly [icon: ZelvoIcon, text: PlainTextKey]> = os.isIos
  ? [
      ["systemSettingsiOS", "onboarding.infoConsent.instructions.ios.step1"],
      ["systemNotificationsInstructions", "onboarding.infoConsent.instructions.ios.step2"],
      ["systemToggleInstructions", "onboarding.infoConsent.instructions.ios.step3"]
    ]
  : [
      ["systemSettingsAndroid", "onboarding.infoConsent.instructions.android.step1"],
      ["systemAppsAndroid", "onboarding.infoConsent.instructions.android.step2"],
      ["productZelvoAppBlueBg", "onboarding.infoConsent.instructions.android.step3"],
      ["systemNotificationsInstructions", "onboarding.infoConsent.instructions.android.step4"],
      ["systemToggleInstructions", "onboarding.infoConsent.instructions.android.step5"]
    ];

/**
 * Two paths end this step with the same action: coming back to the app with notifications now
 * allowed, or pressing close. Opening the settings doesn't end it, so a citizen who returns
 * without changing anything finds the page still there.
 */
export const OnboardingNotificationsInfoScreenConsent = () => {
  const { dispatch } = useZelvoStore();
  const hasReminders = useZelvoSelector(pushNotificationRemindersEnabledSelector);
  const hasPreview = useZelvoSelector(pushNotificationPreviewEnabledSelector);
  useStepBack();
  useEffect(() => {
    // Unsubscribing can't cancel a permission check that is already under way. This flag, local to
    // one run of the effect, keeps a check that finishes after unmounting from dispatching the
    // action for a step already left.
    let isOpen = true;
    const stop = appState.onChange(async state => {
      // The permission is asked for just when the app becomes active, which is when a change made
      // in the settings can have taken effect. For a state such as "background" the left side is
      // false and no check starts.
      const isAllowed = state === "active" && (await checkNotificationPermissions());
      if (isAllowed && isOpen) {
        dispatch(notificationsInfoScreenConsent());
      }
    });
    // The flag is lowered for checks still pending, and the listener is removed so that later
    // state changes start no new ones.
    return () => {
      isOpen = false;
      stop();
    };
  }, [dispatch]);

  // Closing goes on without the permission. If reminders or previews are switched on in the
  // profile, a second event records that the preference and the system setting disagree; with both
  // off just the skip is tracked. The action is the same either way.
  const onClose = () => {
    trackNotificationsOptInSkipSystemPermissions();
    if (hasReminders || hasPreview) {
      trackNotificationsOptInReminderOnPermissionsOff();
    }
    dispatch(notificationsInfoScreenConsent());
  };
  return (
    <SafeAreaView edges={os.isIos ? [] : ["top"]} style={ZelvoStyles.flex}>
      <View style={styles.close}>
        <IconButton
          icon="closeLarge"
          color="neutral"
          accessibilityLabel={I18n.t("global.buttons.close")}
          onPress={onClose}
        />
      </View>
      <FlatList
        data={steps}
        keyExtractor={([, text]) => text}
        contentContainerStyle={styles.content}
        ItemSeparatorComponent={Divider}
        ListHeaderComponent={
          <>
            <PageTitle>{I18n.t("onboarding.infoConsent.title")}</PageTitle>
            <VSpacer size={8} />
            <Body>{I18n.t("onboarding.infoConsent.subTitle")}</Body>
            <VSpacer size={24} />
            <H6>{I18n.t("onboarding.infoConsent.instructions.title")}</H6>
            <VSpacer size={8} />
          </>
        }
        renderItem={({ item: [icon, text], index }) => (
          <ListItemInfo
            icon={icon}
            label={`${I18n.t("onboarding.infoConsent.instructions.label")} ${index + 1}`}
            value={I18n.t(text)}
            accessibilityLabel={I18n.t(text)}
          />
        )}
      />
      <FooterWithButtons
        type="SingleButton"
        primary={{
          type: "Solid",
          buttonProps: {
            label: I18n.t("onboarding.infoConsent.openSettings"),
            // Nothing is awaited here: the outcome is picked up by the app state listener above
            // when the citizen comes back.
            onPress: () => {
              trackNotificationsOptInOpenSettings();
              push.openSettings();
            }
          }
        }}
      />
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  close: {
    alignItems: "flex-end",
    paddingVertical: 16,
    paddingHorizontal: ZelvoVisualCostants.appMarginDefault
  },
  content: { paddingHorizontal: ZelvoVisualCostants.appMarginDefault }
});
