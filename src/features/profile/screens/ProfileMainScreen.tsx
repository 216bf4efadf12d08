/** The menu of profile and settings: a tab, or the first screen of the settings. */
import { useRef } from "react";
import { ScrollView } from "react-native";
import { isDevEnv } from "@/app/config/environment";
import { isDebugModeEnabledSelector } from "@/app/store/debug";
import { ROUTES } from "@/app/store/routes";
import { ListItemAction } from "@/design/listItems/ListItemAction";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { DeveloperModeSection } from "@/features/developer/components/DeveloperModeSection";
import { AppVersion } from "@/features/profile/components/AppVersion";
import { NavigationRows } from "@/features/profile/components/NavigationRows";
import { ProfileMainScreenTopBanner } from "@/features/profile/components/ProfileMainScreenTopBanner";
import { useDeveloperModeTaps } from "@/features/profile/hooks/useDeveloperModeTaps";
import { isSettingsVisibleAndHideProfileSelector } from "@/features/profile/store/profileSettings";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import type { PlainScreen } from "@/navigation/service/screens";
import { alert } from "@/platform/alert";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useContentWithFF } from "@/ui/hooks/useContentWithFF";
import { useTabItemPressWhenScreenActive } from "@/ui/hooks/useTabItemPressWhenScreenActive";
import { ZelvoScrollViewWithLargeHeader } from "@/ui/largeHeaderScreens";

const menu = [
  { name: "data", screen: ROUTES.PROFILE_DATA },
  { name: "preferences", screen: ROUTES.PROFILE_PREFERENCES_HOME },
  { name: "security", screen: ROUTES.PROFILE_SECURITY },
  { name: "privacy", screen: ROUTES.PROFILE_PRIVACY_MAIN },
  { name: "appInfo", screen: ROUTES.PROFILE_ABOUT_APP }
] as const;

const Content = () => {
  const navigation = useZelvoNavigation();
  const onVersionPress = useDeveloperModeTaps();
  const isDebugging = useZelvoSelector(isDebugModeEnabledSelector);
  const open = (screen: PlainScreen) => navigation.navigate(ROUTES.PROFILE_NAVIGATOR, { screen });
  const confirmLogout = () =>
    alert.show(
      I18n.t("profile.logout.alertTitle"),
      I18n.t("profile.logout.alertMessage"),
      [
        { text: I18n.t("global.buttons.cancel"), style: "cancel" },
        { text: I18n.t("profile.logout.exit"), onPress: () => open(ROUTES.PROFILE_LOGOUT) }
      ],
      { cancelable: true }
    );
  const logout = I18n.t("profile.logout.menulabel");
  return (
    <>
      <ProfileMainScreenTopBanner />
      <VSpacer size={16} />
      <NavigationRows
        rows={menu.map(({ name, screen }) => {
          const title = I18n.t(`profile.main.${name}.title`);
          const description = I18n.t(`profile.main.${name}.description`);
          return {
            title,
            description,
            accessibilityLabel: `${title}; ${description}`,
            onPress: () => open(screen)
          };
        })}
      />
      <VSpacer size={8} />
      <ContentWrapper>
        <ListItemAction
          variant="danger"
          icon="logout"
          label={logout}
          accessibilityLabel={logout}
          testID="logoutButton"
          onPress={confirmLogout}
        />
        <AppVersion onPress={onVersionPress} />
      </ContentWrapper>
      {(isDebugging || isDevEnv) && <DeveloperModeSection />}
    </>
  );
};

const AsSettings = () => (
  <ZelvoScrollViewWithLargeHeader
    title={{ label: I18n.t("global.buttons.settings") }}
    headerActionsProp={{ showHelp: true }}
    contextualHelp={{
      title: useContentWithFF("profile.main.contextualHelpTitle"),
      body: I18n.t("profile.main.contextualHelpContent")
    }}
    faqCategories={["profile"]}
  >
    <Content />
  </ZelvoScrollViewWithLargeHeader>
);

const AsTab = () => {
  const page = useRef<ScrollView>(null);
  useTabItemPressWhenScreenActive(() => page.current?.scrollTo({ y: 0, animated: true }), false);
  return (
    <ScrollView ref={page}>
      <Content />
      <VSpacer size={24} />
    </ScrollView>
  );
};

export const ProfileMainScreen = () =>
  useZelvoSelector(isSettingsVisibleAndHideProfileSelector) ? <AsSettings /> : <AsTab />;
