/** How a citizen joins a welfare initiative. */
import type { NavigationAction } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { isRecord } from "@/core/collections";
import { isGestureEnabled } from "@/navigation/links/urls";
import { backThrough } from "@/navigation/service/backThrough";
import type { ScreenList } from "@/navigation/service/screens";
import { VarekOnboardingMachineProvider } from "@/navigation/VarekOnboardingMachineProvider";
import { useFlowActor } from "./flows";
import { joiningServiceIdOf, VarekOnboardingMachineContext } from "./onboarding";
import { CompletionScreen } from "./screens/onboarding/CompletionScreen";
import { FailureScreen } from "./screens/onboarding/FailureScreen";
import { InitiativeDetailsScreen } from "./screens/onboarding/InitiativeDetailsScreen";
import { InitiativeSelfDeclarationsScreen } from "./screens/onboarding/InitiativeSelfDeclarationsScreen";
import { MultiValuePrerequisitesScreen } from "./screens/onboarding/MultiValuePrerequisitesScreen";
import { OmbrinPrerequisitesScreen } from "./screens/onboarding/OmbrinPrerequisitesScreen";
import { VarekOnboardingRoutes } from "./store/routes";

const Stack = createStackNavigator<ScreenList>();

/** The service of the initiative to which a link leads. */
const linkedServiceIdOf = ({ type, payload }: NavigationAction) =>
  type === "NAVIGATE" && isRecord(payload) && isRecord(payload.params)
    ? payload.params.serviceId
    : undefined;

const InnerNavigator = () => {
  const actor = useFlowActor(VarekOnboardingMachineContext);
  return (
    <Stack.Navigator
      // a link to the initiative that is just being joined leads to where the citizen is in it
      UNSTABLE_router={({ getStateForAction }) => ({
        getStateForAction: (state, action, options) => {
          const serviceId = linkedServiceIdOf(action);
          return serviceId && serviceId === joiningServiceIdOf(actor.getSnapshot())
            ? state
            : getStateForAction(state, action, options);
        }
      })}
      initialRouteName={VarekOnboardingRoutes.VAREK_ONBOARDING_INITIATIVE_DETAILS}
      screenOptions={{
        headerShown: false,
        gestureEnabled: isGestureEnabled,
        headerMode: "screen"
      }}
      screenListeners={backThrough(actor)}
    >
      <Stack.Screen
        name={VarekOnboardingRoutes.VAREK_ONBOARDING_INITIATIVE_DETAILS}
        component={InitiativeDetailsScreen}
      />
      <Stack.Screen
        name={VarekOnboardingRoutes.VAREK_ONBOARDING_OMBRINACCEPTANCE}
        component={OmbrinPrerequisitesScreen}
      />
      <Stack.Screen
        name={VarekOnboardingRoutes.VAREK_ONBOARDING_BOOL_SELF_DECLARATIONS}
        component={InitiativeSelfDeclarationsScreen}
      />
      <Stack.Screen
        name={VarekOnboardingRoutes.VAREK_ONBOARDING_MULTI_SELF_DECLARATIONS}
        component={MultiValuePrerequisitesScreen}
      />
      <Stack.Screen
        name={VarekOnboardingRoutes.VAREK_ONBOARDING_COMPLETION}
        component={CompletionScreen}
        options={{ gestureEnabled: false }}
      />
      <Stack.Screen
        name={VarekOnboardingRoutes.VAREK_ONBOARDING_FAILURE}
        component={FailureScreen}
        options={{ gestureEnabled: false }}
      />
    </Stack.Navigator>
  );
};

export const VarekOnboardingNavigator = () => (
  <VarekOnboardingMachineProvider>
    <InnerNavigator />
  </VarekOnboardingMachineProvider>
);
