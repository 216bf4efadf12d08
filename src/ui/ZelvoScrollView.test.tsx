import { NavigationContainer } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { LinearGradient } from "expo-linear-gradient";
import { getAnimatedStyle } from "react-native-reanimated";
import { Text } from "@/platform/Text";
import { ZelvoScrollView } from "./ZelvoScrollView";

it("fades the ground of its actions away as the end comes near", () => {
  jest.useFakeTimers();
  render(
    <NavigationContainer>
      <ZelvoScrollView
        testID="page"
        actions={{ type: "SingleButton", primary: { label: "Continua", onPress: jest.fn() } }}
      >
        <Text>Testo</Text>
      </ZelvoScrollView>
    </NavigationContainer>
  );
  const opacityAt = (part: number) => {
    fireEvent.scroll(screen.getByTestId("page"), {
      nativeEvent: {
        contentOffset: { x: 0, y: part * 1000 },
        contentSize: { width: 390, height: 1600 },
        layoutMeasurement: { width: 390, height: 600 }
      }
    });
    act(() => jest.advanceTimersByTime(100));
    const fade = screen.UNSAFE_getByType(LinearGradient).parent?.parent;
    return getAnimatedStyle(fade as never).opacity;
  };
  expect([0, 0.85, 0.925, 1].map(opacityAt)).toEqual([1, 1, expect.closeTo(0.5), 0]);
  jest.useRealTimers();
});

const Page = () => (
  <ZelvoScrollView
    testID="page"
    headerConfig={{ type: "base", title: "Sconto", transparent: true }}
    snapOffset={200}
  >
    <Text>Testo</Text>
  </ZelvoScrollView>
);

it.each([
  ["comes to its end before the header's trigger", 700, 100],
  ["goes on after it", 1600, 200]
])("hides content that %s behind a solid header", (_, height, offset) => {
  jest.useFakeTimers();
  const { Navigator, Screen } = createStackNavigator();
  render(
    <NavigationContainer>
      <Navigator>
        <Screen name="page" component={Page} />
      </Navigator>
    </NavigationContainer>
  );
  const page = screen.getByTestId("page");
  fireEvent(page, "layout", { nativeEvent: { layout: { height: 600 } } });
  fireEvent(page, "contentSizeChange", 390, height);
  const titleOpacityAt = (y: number) => {
    fireEvent.scroll(page, {
      nativeEvent: {
        contentOffset: { x: 0, y },
        contentSize: { width: 390, height },
        layoutMeasurement: { width: 390, height: 600 }
      }
    });
    act(() => jest.advanceTimersByTime(100));
    return getAnimatedStyle(screen.getByText("Sconto") as never).opacity;
  };
  expect([0, offset / 2, offset].map(titleOpacityAt)).toEqual([0, 0.5, 1]);
  jest.useRealTimers();
});
