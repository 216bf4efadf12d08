import { render, screen } from "@testing-library/react-native";
import { StyleSheet } from "react-native";
import { SafeAreaInsetsContext } from "react-native-safe-area-context";
import { changeSettings } from "@/platform/simulated/phone";
import { GradientBottomActions, GradientScrollView } from "./GradientScrollView";

test.each([
  // Android's own keys lie there
  ["android", 16],
  ["ios", 0]
] as const)(
  "on %s the content ends clear of both actions and the phone's edge",
  (os, aboveEdge) => {
    changeSettings({ os });
    const action = (label: string) => ({ label, onPress: jest.fn() });
    render(
      <SafeAreaInsetsContext.Provider value={{ top: 47, right: 0, bottom: 34, left: 0 }}>
        <GradientScrollView
          testID="content"
          primaryActionProps={action("Continue")}
          secondaryActionProps={action("Later")}
        />
      </SafeAreaInsetsContext.Provider>
    );
    const { contentContainerStyle } = screen.getByTestId("content").props;
    expect(StyleSheet.flatten(contentContainerStyle).paddingBottom).toBe(166 + aboveEdge);
    expect(screen.UNSAFE_getByType(GradientBottomActions).props.dimensions).toMatchObject({
      gradientAreaHeight: 230 + aboveEdge,
      safeBackgroundHeight: 86 + aboveEdge
    });
  }
);
