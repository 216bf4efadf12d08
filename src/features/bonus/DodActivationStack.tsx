/** The activation of the youth card, from the terms to its outcome. */
import type { NavigationAction } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { isRecord } from "@/core/collections";
import { isGestureEnabled } from "@/navigation/links/urls";
import type { ScreenList } from "@/navigation/service/screens";
import { DodActivationCompletedScreen } from "./screens/DodActivationCompletedScreen";
import { DodActivationIneligibleScreen } from "./screens/DodActivationIneligibleScreen";
import { DodActivationLoadingScreen } from "./screens/DodActivationLoadingScreen";
import { DodActivationPendingScreen } from "./screens/DodActivationPendingScreen";
import { DodActivationTimeoutScreen } from "./screens/DodActivationTimeoutScreen";
import { DodAlreadyActiveScreen } from "./screens/DodAlreadyActiveScreen";
import { DodCTAStartOnboardingScreen } from "./screens/DodCTAStartOnboardingScreen";
import { DodInformationScreen } from "./screens/DodInformationScreen";
import { DOD_ROUTES } from "./store/routes";

/**
 * `ScreenList` types the names and params, so a screen registered under a name missing from that
 * list fails to compile.
 */
const Stack = createStackNavigator<ScreenList>();
const { ACTIVATION } = DOD_ROUTES;

/**
 * Shared by the steps after the terms; the terms alone keep their header.
 */
const hidden = { headerShown: false } as const;

/**
 * The payload of a navigation action has no fixed shape, so `isRecord` must come before `name` is
 * read. A NAVIGATE without a payload, or to another screen, gives false, and so does a push or a
 * reset.
 */
const isLinkToStart = ({ type, payload }: NavigationAction) =>
  type === "NAVIGATE" && isRecord(payload) && payload.name === ACTIVATION.CTA_START_DOD;

/**
 * The router override replaces `getStateForAction` and nothing else, so the initial state of a
 * newly opened stack is still built by the stack router itself, starting from the terms unless the
 * caller names another screen.
 */
export const DodActivationNavigator = () => (
  <Stack.Navigator
    // a link to the activation leads into the one that is open, as it is
    UNSTABLE_router={({ getStateForAction }) => ({
      // Handing back the same `state` tells React Navigation that the action is handled and
      // nothing changes. With null it would count as unhandled and be offered to other navigators.
      // Other actions need the original function, with `options` passed through, or going forward
      // and back would stop working.
      getStateForAction: (state, action, options) =>
        isLinkToStart(action) ? state : getStateForAction(state, action, options)
    })}
    initialRouteName={ACTIVATION.INFORMATION_TOS}
    screenOptions={{ gestureEnabled: isGestureEnabled, headerMode: "screen" }}
  >
    <Stack.Screen name={ACTIVATION.INFORMATION_TOS} component={DodInformationScreen} />
    <Stack.Screen
      name={ACTIVATION.LOADING}
      component={DodActivationLoadingScreen}
      options={hidden}
    />
    <Stack.Screen
      name={ACTIVATION.PENDING}
      component={DodActivationPendingScreen}
      options={hidden}
    />
    <Stack.Screen name={ACTIVATION.EXISTS} component={DodAlreadyActiveScreen} options={hidden} />
    <Stack.Screen
      name={ACTIVATION.TIMEOUT}
      component={DodActivationTimeoutScreen}
      options={hidden}
    />
    <Stack.Screen
      name={ACTIVATION.INELIGIBLE}
      component={DodActivationIneligibleScreen}
      options={hidden}
    />
    <Stack.Screen
      name={ACTIVATION.COMPLETED}
      component={DodActivationCompletedScreen}
      options={hidden}
    />
    <Stack.Screen
      name={ACTIVATION.CTA_START_DOD}
      component={DodCTAStartOnboardingScreen}
      options={hidden}
    />
  </Stack.Navigator>
);
