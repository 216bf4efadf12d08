import { createNavigationContainerRef, NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { act, render } from "@testing-library/react-native";
import { useBackGesture } from "./useBackGesture";

// where there is no back key, a swipe leads back
jest.mock("@/navigation/links/urls", () => ({ isGestureEnabled: true }));

const Stack = createStackNavigator();
const Open = () => null;
const Locked = () => {
  useBackGesture(false);
  return null;
};
const Inner = () => (
  <Stack.Navigator screenOptions={{ animation: "none" }}>
    <Stack.Screen name="open" component={Open} />
    <Stack.Screen name="first" component={Locked} />
    <Stack.Screen name="second" component={Locked} />
  </Stack.Navigator>
);

it("the navigator around locked screens isn't swiped away until the last of them has gone", async () => {
  const navigation = createNavigationContainerRef<Record<string, object | undefined>>();
  let isSwipedAround: boolean | undefined;
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator
        screenOptions={{ gestureEnabled: true }}
        layout={({ descriptors, state, children }) => {
          isSwipedAround = descriptors[state.routes[0]?.key ?? ""]?.options.gestureEnabled;
          return <>{children}</>;
        }}
      >
        <Stack.Screen name="inner" component={Inner} />
      </Stack.Navigator>
    </NavigationContainer>
  );
  const after = async (step: () => void) => {
    await act(async () => step());
    return isSwipedAround;
  };
  expect([
    await after(() => undefined),
    await after(() => navigation.navigate("first")),
    await after(() => navigation.navigate("second")),
    await after(() => navigation.goBack()),
    await after(() => navigation.goBack())
  ]).toEqual([true, false, false, false, true]);
});
