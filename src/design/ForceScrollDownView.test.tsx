import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { FooterActions } from "./FooterActions";
import { ForceScrollDownView } from "./ForceScrollDownView";

it.each([
  [700, false],
  // too little is out of sight for the scroll button
  [701, true],
  [800, true],
  [801, false]
])(
  "of %d points in a view of 700, the actions stay in sight over the content: %s",
  (height, isFixed) => {
    const actions = {
      type: "SingleButton",
      primary: { label: "Continue", onPress: jest.fn() }
    } as const;
    render(<ForceScrollDownView actions={actions} />);
    const view = screen.getByTestId("ScrollView");
    const footer = () => screen.UNSAFE_getByType(FooterActions).props;
    fireEvent(view, "layout", { nativeEvent: { layout: { height: 700 } } });
    act(() => footer().onMeasure({ actionBlockHeight: 40, safeBottomAreaHeight: 112 }));
    fireEvent(view, "contentSizeChange", 390, height);
    expect(footer().fixed).toBe(isFixed);
  }
);

it("the scroll button goes at the end, though Android keeps back what follows an event too soon", () => {
  render(<ForceScrollDownView />);
  const view = screen.getByTestId("ScrollView");
  fireEvent(view, "layout", { nativeEvent: { layout: { height: 700 } } });
  fireEvent(view, "contentSizeChange", 390, 1200);
  const tell = (event: "scroll" | "momentumScrollEnd", y: number) =>
    fireEvent(view, event, {
      nativeEvent: {
        layoutMeasurement: { height: 700 },
        contentOffset: { y },
        contentSize: { height: 1200 }
      }
    });
  tell("scroll", 10);
  expect(screen.getByTestId("ScrollDownButton")).toBeTruthy();
  tell("momentumScrollEnd", 500);
  expect(screen.queryByTestId("ScrollDownButton")).toBeNull();
});
