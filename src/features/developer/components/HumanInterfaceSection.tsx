import { ROUTES } from "@/app/store/routes";
import { useZelvoExperimentalDesign, useZelvoThemeContext } from "@/design/contexts";
import { ListItemNav } from "@/design/listItems/ListItemNav";
import { ListItemSwitch } from "@/design/listItems/ListItemSwitch";
import { DS_PERSISTENCE_KEY } from "@/features/developer/useStoredExperimentalDesign";
import { isDesignSystemEnabledSelector } from "@/features/profile/store/persistedPreferences";
import { preferencesDesignSystemSetEnabled } from "@/features/profile/store/persistedPreferencesActions";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { keyValueStore } from "@/platform/keyValueStore";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { SectionRows } from "./SectionRows";

/** The new look, now and after the next start. */
export const DSEnableSwitch = () => {
  const dispatch = useZelvoDispatch();
  const isPreferred = useZelvoSelector(isDesignSystemEnabledSelector);
  const { isExperimental, setExperimental } = useZelvoExperimentalDesign();
  const change = async (isDesignSystemEnabled: boolean) => {
    await keyValueStore
      .setItem(DS_PERSISTENCE_KEY, JSON.stringify(isDesignSystemEnabled))
      // if it can't be stored, it holds until the next start
      .catch(() => undefined);
    dispatch(preferencesDesignSystemSetEnabled({ isDesignSystemEnabled }));
    setExperimental(isDesignSystemEnabled);
  };
  return (
    <ListItemSwitch
      label={I18n.t("profile.main.designSystemEnvironment")}
      value={isPreferred && isExperimental}
      onSwitchValueChange={change}
    />
  );
};

const DarkThemeSwitch = () => {
  const { themeType, setTheme } = useZelvoThemeContext();
  const isDark = themeType === "dark";
  return (
    <ListItemSwitch
      label="Abilita Dark Mode"
      value={isDark}
      onSwitchValueChange={() => setTheme(isDark ? "light" : "dark")}
    />
  );
};

/** How the app looks. */
export const HumanInterfaceSection = () => {
  const navigation = useZelvoNavigation();
  const showcase = I18n.t("profile.main.designSystem");
  return (
    <SectionRows title="Human Interface">
      <ListItemNav
        value={showcase}
        accessibilityLabel={showcase}
        onPress={() =>
          navigation.navigate(ROUTES.PROFILE_NAVIGATOR, { screen: ROUTES.DESIGN_SYSTEM })
        }
      />
      <DSEnableSwitch />
      <DarkThemeSwitch />
    </SectionRows>
  );
};
