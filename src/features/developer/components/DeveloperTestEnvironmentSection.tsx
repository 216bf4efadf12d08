import { ListItemSwitch } from "@/design/listItems/ListItemSwitch";
import {
  isKorvelTestEnabledSelector,
  isTallixTestEnabledSelector,
  isVarekTestEnabledSelector
} from "@/features/profile/store/persistedPreferences";
import {
  preferencesKorvelTestEnvironmentSetEnabled,
  preferencesTallixTestEnvironmentSetEnabled,
  preferencesVarekTestSetEnabled
} from "@/features/profile/store/persistedPreferencesActions";
import { I18n } from "@/i18n/engine";
import { alert } from "@/platform/alert";
import { isCieIDLocalFeatureEnabledSelector } from "@/session/store/cie";
import { cieIDFeatureSetEnabled } from "@/session/store/cieLoginActions";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { SectionRows } from "./SectionRows";

/** Which backends the features ask. Some changes count only from the app's next start. */
export const DeveloperTestEnvironmentSection = ({
  onRestartNeeded
}: {
  onRestartNeeded: () => void;
}) => {
  const dispatch = useZelvoDispatch();
  const changeTallix = (isTallixTestEnabled: boolean) => {
    dispatch(preferencesTallixTestEnvironmentSetEnabled({ isTallixTestEnabled }));
    onRestartNeeded();
  };
  const confirmTallix = () =>
    alert.show(
      I18n.t("profile.main.tallixEnvironment.alertConfirmTitle"),
      I18n.t("profile.main.tallixEnvironment.alertConfirmMessage"),
      [
        { text: I18n.t("global.buttons.cancel"), style: "cancel" },
        {
          text: I18n.t("global.buttons.confirm"),
          style: "destructive",
          onPress: () => changeTallix(true)
        }
      ],
      { cancelable: false }
    );
  return (
    <SectionRows title={I18n.t("profile.main.testEnvironmentSectionHeader")}>
      <ListItemSwitch
        label={I18n.t("profile.main.tallixEnvironment.tallixEnv")}
        description={I18n.t("profile.main.tallixEnvironment.tallixEnvAlert")}
        value={useZelvoSelector(isTallixTestEnabledSelector)}
        onSwitchValueChange={isOn => (isOn ? confirmTallix() : changeTallix(false))}
      />
      <ListItemSwitch
        label={I18n.t("profile.main.korvelEnvironment.korvelEnv")}
        value={useZelvoSelector(isKorvelTestEnabledSelector)}
        onSwitchValueChange={isKorvelTestEnabled =>
          dispatch(preferencesKorvelTestEnvironmentSetEnabled({ isKorvelTestEnabled }))
        }
      />
      <ListItemSwitch
        label={I18n.t("profile.main.varek.varekTest")}
        description={I18n.t("profile.main.varek.varekTestAlert")}
        value={useZelvoSelector(isVarekTestEnabledSelector)}
        onSwitchValueChange={isVarekTestEnabled => {
          dispatch(preferencesVarekTestSetEnabled({ isVarekTestEnabled }));
          onRestartNeeded();
        }}
      />
      <ListItemSwitch
        label={I18n.t("profile.main.cieID.cieIdTest.title")}
        value={useZelvoSelector(isCieIDLocalFeatureEnabledSelector)}
        onSwitchValueChange={isCieIDFeatureEnabled =>
          dispatch(cieIDFeatureSetEnabled({ isCieIDFeatureEnabled }))
        }
      />
    </SectionRows>
  );
};
