import * as O from "fp-ts/Option";
import { ListItemSwitch } from "@/design/listItems/ListItemSwitch";
import { ContentWrapper } from "@/design/Stack";
import { ZelvoToast } from "@/design/toasts";
import { useProfileUpdate } from "@/features/profile/hooks/useProfileUpdate";
import { customEmailChannelSetEnabled } from "@/features/profile/store/persistedPreferencesActions";
import {
  isEmailEnabledSelector,
  profileEmailSelector,
  profileSource
} from "@/features/profile/store/profile";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useSource } from "@/ui/hooks/useSource";
import { ZelvoScrollViewWithLargeHeader } from "@/ui/largeHeaderScreens";

export const EmailForwardingScreen = () => {
  const dispatch = useZelvoDispatch();
  const isEmailEnabled = useZelvoSelector(isEmailEnabledSelector);
  const email = useZelvoSelector(profileEmailSelector);
  useSource(profileSource);
  const { update, isUpdating } = useProfileUpdate({
    onSuccess: () => {
      ZelvoToast.hideAll();
      ZelvoToast.success(I18n.t("profile.preferences.genericToastTitle"));
      // what holds for all services leaves none a choice of its own
      dispatch(customEmailChannelSetEnabled(false));
    },
    onFailure: () => ZelvoToast.error(I18n.t("global.genericError"))
  });
  return (
    <ZelvoScrollViewWithLargeHeader
      title={{ label: I18n.t("send_email_messages.title") }}
      description={[
        { text: `${I18n.t("send_email_messages.subtitle")} ` },
        {
          text: O.getOrElse(() => I18n.t("global.remoteStates.notAvailable"))(email),
          weight: "Semibold"
        },
        { text: I18n.t("global.symbols.question") }
      ]}
      headerActionsProp={{ showHelp: true }}
      contextualHelpMarkdown={{
        title: "profile.preferences.email.forward.contextualHelpTitle",
        body: "profile.preferences.email.forward.contextualHelpContent"
      }}
    >
      <ContentWrapper>
        <ListItemSwitch
          label={I18n.t("send_email_messages.switch.title")}
          description={I18n.t("send_email_messages.switch.subtitle")}
          value={isEmailEnabled}
          isLoading={isUpdating}
          onSwitchValueChange={isOn =>
            update(
              isOn
                ? { is_email_enabled: true, blocked_inbox_or_channels: {} }
                : { is_email_enabled: false }
            )
          }
        />
      </ContentWrapper>
    </ZelvoScrollViewWithLargeHeader>
  );
};
