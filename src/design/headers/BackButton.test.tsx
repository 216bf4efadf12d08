import {
  createNavigationContainerRef,
  NavigationContainer,
  StackActions,
  useNavigation
} from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { BackButton, BackButtonGround } from "./BackButton";

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const Page = () => <BackButton accessibilityLabel="Indietro" onPress={useNavigation().goBack} />;
const Stack = createStackNavigator();
const navigation = createNavigationContainerRef();

it("leads back by one screen for a hasty double press, and on for a later one", () => {
  render(
    <NavigationContainer ref={navigation}>
      <BackButtonGround>
        <Stack.Navigator screenOptions={{ headerShown: false, animation: "none" }}>
          <Stack.Screen name="Page" component={Page} />
        </Stack.Navigator>
      </BackButtonGround>
    </NavigationContainer>
  );
  const depth = () => navigation.getRootState()?.routes.length;
  const press = () => fireEvent.press(screen.getByRole("button", { name: "Indietro" }));
  act(() => navigation.dispatch(StackActions.push("Page")));
  act(() => navigation.dispatch(StackActions.push("Page")));
  press();
  press();
  expect(depth()).toBe(2);
  act(() => jest.advanceTimersByTime(400));
  press();
  expect(depth()).toBe(1);
});
