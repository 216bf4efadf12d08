/** Help, and the ways to the support desk. */
import { createStackNavigator } from "@react-navigation/stack";
import { SafeAreaInsetsContext, useSafeAreaInsets } from "react-native-safe-area-context";
import { isGestureEnabled } from "@/navigation/links/urls";
import type { ScreenList } from "@/navigation/service/screens";
import { os } from "@/platform/os";
import { RequestZandeskTokenErrorScreen } from "./screens/RequestZandeskTokenErrorScreen";
import { ZendeskAskPermissions } from "./screens/ZendeskAskPermissions";
import { ZendeskAskSeeReportsPermissions } from "./screens/ZendeskAskSeeReportsPermissions";
import { ZendeskChooseCategory } from "./screens/ZendeskChooseCategory";
import { ZendeskChooseSubCategory } from "./screens/ZendeskChooseSubCategory";
import { ZendeskPanicMode } from "./screens/ZendeskPanicMode";
import { ZendeskSeeReportsRouters } from "./screens/ZendeskSeeReportsRouters";
import { ZendeskSupportHelpCenter } from "./screens/ZendeskSupportHelpCenter";
import { ZENDESK_ROUTES } from "./store/routes";

const Stack = createStackNavigator<ScreenList>();
const hidden = { headerShown: false };

export const ZendeskStackNavigator = () => {
  const insets = useSafeAreaInsets();
  return (
    // an iPhone shows the desk as a card that begins below the status bar
    <SafeAreaInsetsContext.Provider value={os.isIos ? { ...insets, top: 0 } : insets}>
      <Stack.Navigator
        initialRouteName={ZENDESK_ROUTES.HELP_CENTER}
        screenOptions={{ gestureEnabled: isGestureEnabled, headerMode: "screen" }}
      >
        <Stack.Screen name={ZENDESK_ROUTES.HELP_CENTER} component={ZendeskSupportHelpCenter} />
        <Stack.Screen name={ZENDESK_ROUTES.CHOOSE_CATEGORY} component={ZendeskChooseCategory} />
        <Stack.Screen
          name={ZENDESK_ROUTES.CHOOSE_SUB_CATEGORY}
          component={ZendeskChooseSubCategory}
        />
        <Stack.Screen name={ZENDESK_ROUTES.ASK_PERMISSIONS} component={ZendeskAskPermissions} />
        <Stack.Screen
          name={ZENDESK_ROUTES.ASK_SEE_REPORTS_PERMISSIONS}
          component={ZendeskAskSeeReportsPermissions}
        />
        <Stack.Screen
          name={ZENDESK_ROUTES.SEE_REPORTS_ROUTERS}
          component={ZendeskSeeReportsRouters}
          options={hidden}
        />
        <Stack.Screen
          name={ZENDESK_ROUTES.PANIC_MODE}
          component={ZendeskPanicMode}
          options={hidden}
        />
        <Stack.Screen
          name={ZENDESK_ROUTES.ERROR_REQUEST_ZENDESK_TOKEN}
          component={RequestZandeskTokenErrorScreen}
          options={hidden}
        />
      </Stack.Navigator>
    </SafeAreaInsetsContext.Provider>
  );
};
