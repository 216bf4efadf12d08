/*
 * Checks that animations pause while another screen covers them and run again afterwards. Waiting
 * sits in a navigator of its own inside Flow, so it stays the front screen there while the outer
 * navigator covers it.
 */
import { createNavigationContainerRef, NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { act, render, screen } from "@testing-library/react-native";
import { LoadingSpinner } from "./LoadingSpinner";
import { Skeleton } from "./Skeleton";

interface Screens {
  [name: string]: object | undefined;
  Flow: undefined;
  Waiting: undefined;
  Other: undefined;
}
const Stack = createStackNavigator<Screens>();
const navigation = createNavigationContainerRef<Screens>();

const Waiting = () => (
  <>
    <Skeleton width={100} height={16} radius={8} />
    <LoadingSpinner />
  </>
);
const Flow = () => (
  <Stack.Navigator>
    <Stack.Screen name="Waiting" component={Waiting} />
  </Stack.Navigator>
);

/** A phone draws the covered screens too, and moves what it is told to. */
const moving = () => {
  // Splitting a text gives one piece more than the part occurs, hence the - 1.
  const count = (part: string) => JSON.stringify(screen.toJSON()).split(part).length - 1;
  // Paused animations keep their name in the styles, so they are taken off again.
  return count('"animationName"') - count('"animationPlayState":"paused"');
};

it("what waits below another screen stands still until that goes", () => {
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={{ animation: "none" }}>
        <Stack.Screen name="Flow" component={Flow} />
        <Stack.Screen name="Other" component={LoadingSpinner} />
      </Stack.Navigator>
    </NavigationContainer>
  );
  // The Skeleton and the LoadingSpinner.
  expect(moving()).toBe(2);
  act(() => navigation.navigate("Other"));
  // Both of those are paused; the one left is the spinner of Other.
  expect(moving()).toBe(1);
  act(() => navigation.goBack());
  expect(moving()).toBe(2);
});
