import { configureStore, Tuple } from "@reduxjs/toolkit";
import { fireEvent, render, screen } from "@testing-library/react-native";
import Svg from "react-native-svg";
import { Provider } from "react-redux";
import { rootReducer } from "@/app/root/reducer";
import { BonusCard } from "./BonusCard";

const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple() });
const card = (isLoading: boolean) => (
  <Provider store={store}>
    <BonusCard isLoading={isLoading} hideLogo name="Bonus" />
  </Provider>
);

it("Android's reader doesn't go on calling a loaded card busy: no view keeps that word", () => {
  const { rerender } = render(card(true));
  const busy = screen.root;
  rerender(card(false));
  expect(screen.root === busy).toBe(false);
});

it("its ticket is drawn anew with each further size, since phones keep the parts of the former", () => {
  let last: unknown;
  const isDrawnAnew = () => {
    const former = last;
    last = screen.UNSAFE_getByType(Svg).instance;
    return last !== former;
  };
  const measure = (height: number) =>
    fireEvent(screen.UNSAFE_getByType(Svg), "layout", {
      nativeEvent: { layout: { x: 0, y: 0, width: 359, height } }
    });
  const { rerender } = render(card(true));
  const drawn = [isDrawnAnew()];
  for (const change of [
    () => measure(420),
    () => rerender(card(false)),
    () => measure(380),
    () => measure(400)
  ]) {
    change();
    drawn.push(isDrawnAnew());
  }
  expect(drawn).toEqual([true, false, true, false, true]);
});
