/** The youth card, and the shops where it gives a discount. */
import { createStackNavigator } from "@react-navigation/stack";
import { isGestureEnabled } from "@/navigation/links/urls";
import type { ScreenList } from "@/navigation/service/screens";
import { useModalOptions } from "@/ui/hooks/useModalOptions";
import { DodDetailScreen } from "./screens/DodDetailScreen";
import { DodDiscountCodeScreen } from "./screens/DodDiscountCodeScreen";
import { DodDiscountDetailScreen } from "./screens/DodDiscountDetailScreen";
import { DodMerchantDetailScreen } from "./screens/DodMerchantDetailScreen";
import { DodMerchantLandingWebview } from "./screens/DodMerchantLandingWebview";
import { DodMerchantsCategoriesSelectionScreen } from "./screens/DodMerchantsCategoriesSelectionScreen";
import { DodMerchantsListByCategory } from "./screens/DodMerchantsListByCategory";
import { DodMerchantsTabsScreen } from "./screens/DodMerchantsTabsScreen";
import { DOD_ROUTES } from "./store/routes";

const Stack = createStackNavigator<ScreenList>();
/**
 * `DETAILS` occurs twice in the routes: the outer one is a group, the inner one the name of the
 * card's own screen, which sits beside the group of the shops' screens.
 */
const { DETAILS, MERCHANTS } = DOD_ROUTES.DETAILS;

/**
 * `getId` makes the category part of a list's identity: with `health` open, navigating to
 * `learning` adds a second list, while navigating to `health` again reuses the first. It reads
 * `params` without a guard, so that screen must be opened with a category. `useModalOptions` is a
 * hook called while rendering, so it has to stay unconditional and out of callbacks. What it
 * returns is merged over `screenOptions` and wins over `presentation: "card"` where both set the
 * same option. The tabs and the landing page go without the navigator's header.
 */
export const DodDetailsNavigator = () => (
  <Stack.Navigator
    initialRouteName={DETAILS}
    screenOptions={{
      gestureEnabled: isGestureEnabled,
      headerMode: "screen",
      presentation: "card"
    }}
  >
    <Stack.Screen name={DETAILS} component={DodDetailScreen} />
    <Stack.Screen
      name={MERCHANTS.CATEGORIES}
      getComponent={() => DodMerchantsCategoriesSelectionScreen}
    />
    <Stack.Screen
      name={MERCHANTS.LIST_BY_CATEGORY}
      getComponent={() => DodMerchantsListByCategory}
      // a link to another category leaves what is open as it is, for the way back
      getId={({ params }) => params.category}
    />
    <Stack.Screen
      name={MERCHANTS.TABS}
      getComponent={() => DodMerchantsTabsScreen}
      options={{ headerShown: false }}
    />
    <Stack.Screen name={MERCHANTS.DETAIL} getComponent={() => DodMerchantDetailScreen} />
    <Stack.Screen
      name={MERCHANTS.LANDING_WEBVIEW}
      getComponent={() => DodMerchantLandingWebview}
      options={{ headerShown: false }}
    />
    <Stack.Screen name={MERCHANTS.DISCOUNT} getComponent={() => DodDiscountDetailScreen} />
    <Stack.Screen
      name={MERCHANTS.DISCOUNT_CODE}
      getComponent={() => DodDiscountCodeScreen}
      options={useModalOptions()}
    />
  </Stack.Navigator>
);
