/** The credential wallet: how documents come into it, and what they look like. */
import {
  createStackNavigator,
  type StackNavigationOptions,
  TransitionPresets
} from "@react-navigation/stack";
import type { ComponentType } from "react";
import { DorvanIssuanceMachineProvider } from "@/navigation/DorvanIssuanceMachineProvider";
import { isGestureEnabled } from "@/navigation/links/urls";
import type { Screen, ScreenList } from "@/navigation/service/screens";
import { os } from "@/platform/os";
import { useCredentialIssuance } from "./credentialIssuance";
import { useEidIssuance } from "./eidIssuance";
import { DORVAN_ROUTES } from "./store/routes";

const hidden: StackNavigationOptions = { headerShown: false };
const locked: StackNavigationOptions = { headerShown: false, gestureEnabled: false };
const cardError: StackNavigationOptions = {
  ...locked,
  ...(os.isIos && TransitionPresets.ModalSlideFromBottomIOS)
};

const { DISCOVERY, IDENTIFICATION, ISSUANCE, PRESENTATION } = DORVAN_ROUTES;

const screens: ReadonlyArray<
  readonly [name: Screen, component: ComponentType, options?: StackNavigationOptions]
> = [];

const Stack = createStackNavigator<ScreenList>();

/** The citizen's own way back; the machines' moves pop and push by name. */
const BACK = ["GO_BACK", "POP"];

const Screens = () => {
  const eid = useEidIssuance();
  const credential = useCredentialIssuance();
  return (
    <Stack.Navigator
      initialRouteName={DISCOVERY.INFO}
      screenOptions={{ gestureEnabled: isGestureEnabled, headerMode: "screen" }}
      screenListeners={{
        beforeRemove: ({ data }) => {
          if (BACK.includes(data.action.type)) {
            // the machines may move on once this screen is gone
            queueMicrotask(() => {
              eid.send({ type: "back" });
              credential.send({ type: "back" });
            });
          }
        }
      }}
    >
      {screens.map(([name, component, options]) => (
        <Stack.Screen key={name} name={name} component={component} options={options} />
      ))}
    </Stack.Navigator>
  );
};

export const DorvanStackNavigator = () => (
  <DorvanIssuanceMachineProvider>
    <Screens />
  </DorvanIssuanceMachineProvider>
);
