import { useLayoutEffect } from "react";
import { HeaderSecondLevel } from "@/design/headers/HeaderSecondLevel";
import {
  trackSystemNotificationPermissionScreenOutcome,
  trackSystemNotificationPermissionScreenShown
} from "@/features/notifications/analytics";
import { setEngagementScreenShown } from "@/features/notifications/store/notificationsActions";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { os } from "@/platform/os";
import { push } from "@/platform/push";
import { useZelvoDispatch } from "@/ui/hooks/store";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { ZelvoScrollViewCentredContent } from "@/ui/screenLayouts";

export const SystemNotificationPermissionsScreen = () => {
  const navigation = useZelvoNavigation();
  const dispatch = useZelvoDispatch();
  useOnFirstRender(() => {
    trackSystemNotificationPermissionScreenShown();
    dispatch(setEngagementScreenShown());
  });
  useLayoutEffect(() => {
    navigation.setOptions({
      header: () => (
        <HeaderSecondLevel
          title=""
          ignoreSafeAreaMargin={os.isIos}
          type="singleAction"
          firstAction={{
            icon: "closeMedium",
            accessibilityLabel: I18n.t("global.buttons.close"),
            onPress: () => dismiss(navigation.goBack)
          }}
        />
      )
    });
  }, [navigation]);
  return (
    <ZelvoScrollViewCentredContent
      pictogram="reactivate"
      title={I18n.t("notifications.modal.title")}
      description={I18n.t("notifications.modal.content")}
      actions={{
        type: "TwoButtons",
        primary: {
          label: I18n.t("notifications.modal.primaryButton"),
          onPress: () => {
            trackSystemNotificationPermissionScreenOutcome("activate");
            push.openSettings();
            navigation.goBack();
          }
        },
        secondary: {
          label: I18n.t("notifications.modal.secondaryButton"),
          onPress: () => dismiss(navigation.goBack)
        }
      }}
    />
  );
};

const dismiss = (goBack: () => void) => {
  trackSystemNotificationPermissionScreenOutcome("dismiss");
  goBack();
};
