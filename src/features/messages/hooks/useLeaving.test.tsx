import {
  CommonActions,
  createNavigationContainerRef,
  NavigationContainer,
  type NavigationContainerRefWithCurrent
} from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { act, render } from "@testing-library/react-native";
import { pressBack } from "@/platform/backButton";
import { useLeaving } from "./useLeaving";

type Navigation = NavigationContainerRefWithCurrent<ReactNavigation.RootParamList>;

const tidyUp = jest.fn();
const Home = () => null;
const Message = () => {
  useLeaving(tidyUp);
  return null;
};
const Stack = createStackNavigator();

it.each<[string, (navigation: Navigation) => void]>([
  ["the phone's own key", () => pressBack()],
  [
    "a notification that leads elsewhere",
    navigation => navigation.dispatch(CommonActions.reset({ routes: [{ name: "Home" }] }))
  ]
])("a screen tidies up once when it goes by %s", async (_, leave) => {
  tidyUp.mockClear();
  const navigation: Navigation = createNavigationContainerRef();
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Home" component={Home} />
        <Stack.Screen name="Message" component={Message} />
      </Stack.Navigator>
    </NavigationContainer>
  );
  await act(async () => navigation.dispatch(CommonActions.navigate("Message")));
  await act(async () => leave(navigation));
  expect(tidyUp).toHaveBeenCalledTimes(1);
});
