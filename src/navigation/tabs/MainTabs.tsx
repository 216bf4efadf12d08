/** The app's sections, side by side. Which there are follows the backends' switches while the app runs. */
import {
  type BottomTabNavigationOptions,
  createBottomTabNavigator
} from "@react-navigation/bottom-tabs";
import { type ComponentType, memo } from "react";
import { View } from "react-native";
import Animated, { LayoutAnimationConfig, ZoomIn } from "react-native-reanimated";
import { ROUTES } from "@/app/store/routes";
import { followsLoginSelector } from "@/app/store/startup";
import { ZelvoColors } from "@/design/colors";
import { ZelvoStyles } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { makeFontStyleObject } from "@/design/fonts";
import { HeaderSecondLevel } from "@/design/headers/HeaderSecondLevel";
import { AnimatedIcon, type ZelvoIcon } from "@/design/Icon";
import { useFreeOfToasts } from "@/design/toastPlace";
import { MessagesHomeScreen } from "@/features/messages/screens/MessagesHomeScreen";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { WalletHomeScreen as FormerWalletHomeScreen } from "@/features/paymentManager/screens/WalletHomeScreen";
import { PaymentsHomeScreen } from "@/features/payments/screens/PaymentsHomeScreen";
import { isNewPaymentSectionEnabledSelector } from "@/features/payments/store/payments";
import { ProfileMainScreen } from "@/features/profile/screens/ProfileMainScreen";
import { isDesignSystemEnabledSelector } from "@/features/profile/store/persistedPreferences";
import { profileNameSelector } from "@/features/profile/store/profile";
import { isSettingsVisibleAndHideProfileSelector } from "@/features/profile/store/profileSettings";
import { ServicesHomeScreen } from "@/features/services/screens/ServicesHomeScreen";
import { SERVICES_ROUTES } from "@/features/services/store/routes";
import { WalletHomeScreen } from "@/features/wallet/screens/WalletHomeScreen";
import { I18n } from "@/i18n/engine";
import type { PlainTextKey } from "@/i18n/keys";
import { guardedScreen } from "@/navigation/FallenScreen";
import type { Screen, ScreenList } from "@/navigation/service/screens";
import { useIsVeiled } from "@/navigation/useIsVeiled";
import { os } from "@/platform/os";
import { tokenRefreshSelector } from "@/session/store/tokenRefresh";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useBottomTabNavigatorStyle } from "@/ui/hooks/useBottomTabNavigatorStyle";
import { HELD_MS, useHasLasted } from "@/ui/hooks/useHasLasted";
import { useIsInFront } from "@/ui/hooks/useIsInFront";
import { LoadingScreenContent } from "@/ui/LoadingScreenContent";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";
import { Overlay } from "@/ui/Overlay";
import { HeaderFirstLevelHandler } from "./HeaderFirstLevelHandler";

interface MainTab {
  readonly name: Screen;
  readonly getComponent: () => ComponentType;
  readonly label: PlainTextKey;
  readonly iconName: ZelvoIcon;
  readonly iconNameFocused: ZelvoIcon;
}

const EmptyComponent = () => null;

const messages: MainTab = {
  name: MESSAGES_ROUTES.MESSAGES_HOME,
  getComponent: () => MessagesHomeScreen,
  label: "global.navigator.messages",
  iconName: "navMessages",
  iconNameFocused: "navMessagesFocused"
};
const wallet: MainTab = {
  name: ROUTES.WALLET_HOME,
  getComponent: () => WalletHomeScreen,
  label: "global.navigator.wallet",
  iconName: "navWallet",
  iconNameFocused: "navWalletFocused"
};
const formerWallet: MainTab = {
  ...wallet,
  getComponent: () => FormerWalletHomeScreen
};
const scan: MainTab = {
  name: ROUTES.BARCODE_SCAN,
  getComponent: () => EmptyComponent,
  label: "global.navigator.scan",
  iconName: "navScan",
  iconNameFocused: "navScan"
};
const payments: MainTab = {
  name: ROUTES.PAYMENTS_HOME,
  getComponent: () => PaymentsHomeScreen,
  label: "global.navigator.payments",
  iconName: "navPsp",
  iconNameFocused: "navPsp"
};
const services: MainTab = {
  name: SERVICES_ROUTES.SERVICES_HOME,
  getComponent: () => ServicesHomeScreen,
  label: "global.navigator.services",
  iconName: "navServices",
  iconNameFocused: "navServicesFocused"
};
const profile: MainTab = {
  name: ROUTES.PROFILE_MAIN,
  getComponent: () => ProfileMainScreen,
  label: "global.navigator.profile",
  iconName: "navProfile",
  iconNameFocused: "navProfileFocused"
};

const useTabs = (): ReadonlyArray<MainTab> => {
  const hasPayments = useZelvoSelector(isNewPaymentSectionEnabledSelector);
  const hasSettings = useZelvoSelector(isSettingsVisibleAndHideProfileSelector);
  return [
    messages,
    hasPayments ? wallet : formerWallet,
    ...(hasSettings ? [scan] : []),
    ...(hasPayments ? [payments] : []),
    services,
    ...(hasSettings ? [] : [profile])
  ];
};

interface TabIconProps {
  focused: boolean;
  iconName: ZelvoIcon;
  iconNameFocused: ZelvoIcon;
  color: string;
}

/** Silent: a screen reader says the tab's label. */
export const TabIconComponent = memo(
  ({ focused, iconName, iconNameFocused, color }: TabIconProps) => {
    const name = focused ? iconNameFocused : iconName;
    return (
      <View accessibilityLabel="">
        <LayoutAnimationConfig skipEntering>
          <Animated.View key={name} entering={ZoomIn.duration(150)}>
            <AnimatedIcon name={name} size={24} color={color} />
          </Animated.View>
        </LayoutAnimationConfig>
      </View>
    );
  }
);

const TabBarGround = () => <View ref={useFreeOfToasts()} style={ZelvoStyles.flex} />;

const useTabOptions = (): BottomTabNavigationOptions => {
  const theme = useZelvoTheme();
  const isDesignSystem = useZelvoSelector(isDesignSystemEnabledSelector);
  const tabBarStyle = useBottomTabNavigatorStyle();
  return {
    header: ({ route }) => <HeaderFirstLevelHandler currentRouteName={route.name} />,
    tabBarLabelStyle: {
      fontSize: isDesignSystem ? 10 : 12,
      ...makeFontStyleObject("Regular", false, isDesignSystem ? "ReadexPro" : "TitilliumSansPro")
    },
    // the bar's own padding is enough: with the button's too, labels are cut, five side by side also at their ends
    tabBarItemStyle: { marginTop: -5, marginHorizontal: -4 },
    tabBarIconStyle: { height: 24 },
    tabBarBackground: () => <TabBarGround />,
    tabBarHideOnKeyboard: true,
    tabBarAllowFontScaling: false,
    tabBarLabelPosition: "below-icon",
    tabBarActiveTintColor: ZelvoColors[theme["interactiveElem-default"]],
    tabBarInactiveTintColor: ZelvoColors[theme["textBody-secondary"]],
    tabBarStyle: tabBarStyle as BottomTabNavigationOptions["tabBarStyle"]
  };
};

const Tab = createBottomTabNavigator<ScreenList>();

/** The same as on the login's last page, which has already read it out. */
const Greeting = ({ name }: { name: string }) => (
  <>
    <HeaderSecondLevel type="base" title="" />
    <OperationResultScreenContent
      isHeaderVisible
      isReadFrom={false}
      pictogram="success"
      title={I18n.t("authentication.idp_login_success.contentTitle", { name })}
    />
  </>
);

/** After a renewal of the session the start goes on: to the citizen, both are one wait. */
const StartingVeil = () => {
  const isRenewed = useZelvoSelector(tokenRefreshSelector).kind === "success";
  const isInFront = useIsInFront();
  const name = useZelvoSelector(profileNameSelector);
  const followsLogin = useZelvoSelector(followsLoginSelector);
  const isGreeting = !useHasLasted(HELD_MS) && followsLogin;
  return (
    <Overlay foreground={isGreeting && name && <Greeting name={name} />}>
      <LoadingScreenContent
        // begins anew in front: the time under another screen was no waiting
        key={String(isInFront)}
        isAnnounced={false}
        contentTitle={I18n.t(
          isRenewed ? "fastLogin.loadingScreen.title" : "global.remoteStates.wait"
        )}
      />
    </Overlay>
  );
};

export const MainTabNavigator = () => {
  const tabs = useTabs();
  return (
    <Overlay foreground={useIsVeiled() && <StartingVeil />}>
      <Tab.Navigator
        // only Android's back control leads to the first section before it leaves the app
        backBehavior={os.isIos ? "none" : "firstRoute"}
        screenOptions={useTabOptions()}
        screenLayout={guardedScreen}
      >
        {tabs.map(({ name, getComponent, label, ...icons }) => (
          <Tab.Screen
            key={name}
            name={name}
            getComponent={getComponent}
            options={{
              // drawn at once: even under other screens it asks whether a tapped message may open
              lazy: name !== MESSAGES_ROUTES.MESSAGES_HOME,
              title: I18n.t(label),
              // an iPhone would add "tab, 1 of 4"
              tabBarAccessibilityLabel: I18n.t(label),
              tabBarIcon: state => <TabIconComponent {...icons} {...state} />
            }}
            listeners={({ navigation }) =>
              name === ROUTES.BARCODE_SCAN
                ? {
                    tabPress: event => {
                      event.preventDefault();
                      navigation.getParent()?.navigate(ROUTES.BARCODE_SCAN);
                    }
                  }
                : {}
            }
          />
        ))}
      </Tab.Navigator>
    </Overlay>
  );
};
