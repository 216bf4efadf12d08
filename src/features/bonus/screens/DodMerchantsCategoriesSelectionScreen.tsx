/** The shops, by category or by name. */
import { type BottomTabBarProps, createBottomTabNavigator } from "@react-navigation/bottom-tabs";
import { StyleSheet, View } from "react-native";
import { ZelvoStyles, ZelvoVisualCostants } from "@/design/constants";
import { TabItem, TabNavigation } from "@/design/TabNavigation";
import { I18n } from "@/i18n/engine";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { PageTitle } from "@/ui/PageTitle";
import { DodMerchantCategoriesListScreen } from "./DodMerchantCategoriesListScreen";
import { DodMerchantsListScreen } from "./DodMerchantsListScreen";

export const DodMerchantsHomeTabRoutes = {
  DOD_CATEGORIES: "DOD_CATEGORIES",
  DOD_MERCHANTS_ALL: "DOD_MERCHANTS_ALL"
} as const;
type TabRoute = keyof typeof DodMerchantsHomeTabRoutes;

const looks = {
  DOD_CATEGORIES: { icon: "initiatives", label: "bonus.dod.merchantsList.tabs.perInitiative" },
  DOD_MERCHANTS_ALL: { icon: "merchant", label: "bonus.dod.merchantsList.tabs.perMerchant" }
} as const;

const DodTabBar = ({ state, navigation }: BottomTabBarProps) => (
  <View style={styles.bar}>
    <TabNavigation
      tabAlignment="start"
      selectedIndex={state.index}
      onItemPress={index => {
        const route = state.routes[index];
        const event = navigation.emit({
          type: "tabPress",
          target: route?.key,
          canPreventDefault: true
        });
        if (route && index !== state.index && !event.defaultPrevented) {
          navigation.navigate(route.name);
        }
      }}
    >
      {state.routes.map(({ key, name }) => {
        // the navigator below has no others
        const { icon, label } = looks[name as TabRoute];
        return (
          <TabItem key={key} icon={icon} label={I18n.t(label)} accessibilityLabel={I18n.t(label)} />
        );
      })}
    </TabNavigation>
  </View>
);

const Tab = createBottomTabNavigator<Record<TabRoute, undefined>>();

export const DodMerchantsCategoriesSelectionScreen = () => {
  useHeaderSecondLevel({ title: "", supportRequest: true });
  return (
    <>
      <PageTitle style={styles.title}>{I18n.t("bonus.dod.merchantsList.screenTitle")}</PageTitle>
      <View style={ZelvoStyles.flex}>
        <Tab.Navigator
          // the phone's back control leads where the header's does
          backBehavior="none"
          tabBar={props => <DodTabBar {...props} />}
          screenOptions={{ headerShown: false, tabBarPosition: "top" }}
        >
          <Tab.Screen
            name={DodMerchantsHomeTabRoutes.DOD_CATEGORIES}
            component={DodMerchantCategoriesListScreen}
          />
          <Tab.Screen
            name={DodMerchantsHomeTabRoutes.DOD_MERCHANTS_ALL}
            component={DodMerchantsListScreen}
          />
        </Tab.Navigator>
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  title: { paddingHorizontal: ZelvoVisualCostants.appMarginDefault },
  bar: { paddingVertical: 16 }
});
