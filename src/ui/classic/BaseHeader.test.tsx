/*
 * Checks two promises of the header against real navigation. GoBackButton must answer both a tap
 * and the phone's back control, but only while its own screen is in front. BaseHeader must lead
 * the screen reader to its title and call its callback each time the page is shown, not just on
 * the first render.
 */
import { createNavigationContainerRef, NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { openScreen } from "@/../tests/openScreen";
import { ROUTES } from "@/app/store/routes";
import { pressBack } from "@/platform/backButton";
import { screenReader } from "@/platform/screenReader";
import { Text } from "@/platform/Text";
import { BaseHeader, GoBackButton } from "./BaseHeader";

const cancel = jest.fn();
const Form = () => <GoBackButton onPress={cancel} />;
const Details = () => <Text>Dettagli</Text>;
const Stack = createStackNavigator();
const navigation = createNavigationContainerRef<{ Form: undefined; Details: undefined }>();

it("leads the phone's back control too, while its screen is the one shown", () => {
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={{ headerShown: false, animation: "none" }}>
        <Stack.Screen name="Form" component={Form} />
        <Stack.Screen name="Details" component={Details} />
      </Stack.Navigator>
    </NavigationContainer>
  );
  // The tap gives the first call and the back control the second, which makes 2.
  fireEvent.press(screen.getByRole("button"));
  act(pressBack);
  expect(cancel).toHaveBeenCalledTimes(2);

  // Form stays mounted under Details in the stack, so its handler has to stand aside by focus and
  // not by unmounting; the count remains 2.
  act(() => navigation.navigate("Details"));
  act(pressBack);
  expect(cancel).toHaveBeenCalledTimes(2);
});

const onRead = jest.fn();
const Card = () => <BaseHeader headerTitle="Carta" onAccessibilityNavigationHeaderFocus={onRead} />;

it("is read whenever its page comes to the front, and tells so", () => {
  const lead = jest.spyOn(screenReader, "lead");
  const { navigation } = openScreen({ [ROUTES.MAIN]: Card, [ROUTES.WALLET_HOME]: undefined });
  expect([lead.mock.calls.length, onRead.mock.calls.length]).toEqual([1, 1]);
  // Leaving and coming back is a second arrival, so both counts go from 1 to 2.
  act(() => navigation.navigate(ROUTES.WALLET_HOME));
  act(() => navigation.goBack());
  expect([lead.mock.calls.length, onRead.mock.calls.length]).toEqual([2, 2]);
});
