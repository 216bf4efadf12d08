import { createNavigationContainerRef, NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { pressBack } from "@/platform/backButton";
import { Text } from "@/platform/Text";
import { GoBackButton } from "./BaseHeader";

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
  fireEvent.press(screen.getByRole("button"));
  act(pressBack);
  expect(cancel).toHaveBeenCalledTimes(2);

  act(() => navigation.navigate("Details"));
  act(pressBack);
  expect(cancel).toHaveBeenCalledTimes(2);
});
