import {
  createNavigationContainerRef,
  NavigationContainer,
  useNavigation
} from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { useLayoutEffect, useState } from "react";
import { ROUTES } from "@/app/store/routes";
import { backHandlers } from "@/platform/backHandlers";
import { Text } from "@/platform/Text";
import { guardedScreen } from "./FallenScreen";

const mockEvent = jest.fn();
jest.mock("@/analytics/client", () => ({ mixpanelTrack: (name: string) => mockEvent(name) }));

interface Screens {
  [name: string]: object | undefined;
  Begun: undefined;
  Broken: undefined;
  Hiding: undefined;
  Letters: { screen: "Letter"; params: { id: string } };
  Letter: { id: string };
}
const Stack = createStackNavigator<Screens>();
const navigation = createNavigationContainerRef<Screens>();

let broken = "";
const failFor = (id: string) => {
  if (broken === id) {
    throw new Error("broken");
  }
};
const Broken = () => {
  const [, redraw] = useState(0);
  failFor("screen");
  const { setOptions } = useNavigation();
  useLayoutEffect(() => setOptions({ headerShown: true }), [setOptions]);
  return <Text onPress={() => redraw(Date.now())}>mended</Text>;
};
const Hiding = () => {
  const [, redraw] = useState(0);
  failFor("screen");
  const { setOptions } = useNavigation();
  const hideHeader = () => {
    setOptions({ headerShown: false });
    redraw(Date.now());
  };
  return <Text onPress={hideHeader}>hide</Text>;
};
const Begun = () => {
  const [count, setCount] = useState(0);
  return <Text onPress={() => setCount(count + 1)}>{`begun ${count}`}</Text>;
};
const Letter = ({ route }: { route: { params?: object } }) => {
  const [, redraw] = useState(0);
  const id = String(Reflect.get(route.params ?? {}, "id"));
  failFor(id);
  return <Text onPress={() => redraw(Date.now())}>{`letter ${id}`}</Text>;
};
const Letters = () => (
  <Stack.Navigator initialRouteName="Begun">
    <Stack.Screen name="Begun" component={Begun} />
    <Stack.Screen name="Letter" component={Letter} />
  </Stack.Navigator>
);

beforeEach(() => {
  mockEvent.mockClear();
  jest.spyOn(console, "error").mockImplementation(() => undefined);
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenLayout={guardedScreen} screenOptions={{ animation: "none" }}>
        <Stack.Screen name="Begun" component={Begun} />
        <Stack.Screen name="Broken" component={Broken} />
        <Stack.Screen name="Hiding" component={Hiding} />
        <Stack.Screen
          name={ROUTES.ONBOARDING}
          component={Broken}
          options={{ headerShown: false }}
        />
        <Stack.Screen
          name={ROUTES.CHECK_EMAIL}
          component={Broken}
          options={{ headerShown: false }}
        />
        <Stack.Screen name="Letters" component={Letters} options={{ headerShown: false }} />
      </Stack.Navigator>
    </NavigationContainer>
  );
});

it("a screen that can't be drawn is tried again or left; the one beneath it is as it was", () => {
  broken = "screen";
  fireEvent.press(screen.getByText("begun 0"));

  act(() => navigation.navigate("Broken"));
  expect(mockEvent.mock.calls).toEqual([["APPLICATION_ERROR"]]);
  // the header would name it as the code does
  expect(screen.queryByText("Broken")).toBeNull();
  fireEvent.press(screen.getByText("Chiudi"));
  screen.getByText("begun 1");

  act(() => navigation.navigate("Broken"));
  broken = "";
  fireEvent.press(screen.getByText("Riprova"));
  const text = screen.getByText("mended");
  screen.getByText("Broken");

  broken = "screen";
  fireEvent.press(text);
  screen.getByText("Riprova");
  expect(screen.queryByText("Broken")).toBeNull();
});

it("a screen has its header again however often it was tried, even if it had hidden it itself", () => {
  broken = "";
  act(() => navigation.navigate("Hiding"));
  broken = "screen";
  fireEvent.press(screen.getByText("hide"));
  fireEvent.press(screen.getByText("Riprova"));
  broken = "";
  fireEvent.press(screen.getByText("Riprova"));
  screen.getByText("Hiding");
});

it.each([ROUTES.ONBOARDING, ROUTES.CHECK_EMAIL])(
  "%s, whose answer the start waits for, can't be left",
  step => {
    broken = "screen";
    act(() => navigation.navigate(step));
    expect(screen.queryByText("Chiudi")).toBeNull();
    expect(backHandlers.ask()).toBe(true);
    broken = "";
    fireEvent.press(screen.getByText("Riprova"));
    screen.getByText("mended");
    screen.getByText(step);
  }
);

it("a stack that falls opens again where it was opened, and shows what it is led to meanwhile", () => {
  const open = (id: string) =>
    act(() => navigation.navigate("Letters", { screen: "Letter", params: { id } }));
  const fall = (id: string) => {
    broken = id;
    fireEvent.press(screen.getByText(`letter ${id}`));
    expect(screen.queryByText(`letter ${id}`)).toBeNull();
  };
  open("a");
  fall("a");
  broken = "";
  fireEvent.press(screen.getByText("Riprova"));
  fall("a");
  open("b");
  screen.getByText("letter b");
});
