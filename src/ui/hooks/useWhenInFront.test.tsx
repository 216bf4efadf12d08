import { configureStore, Tuple } from "@reduxjs/toolkit";
import { act, renderHook } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { rootReducer } from "@/app/root/reducer";
import {
  identificationRequest,
  identificationSuccess
} from "@/session/store/identificationActions";
import { useOnceInFront, useWhenInFront } from "./useWhenInFront";

const open = <Result, Props>(hook: (props: Props) => Result, initialProps: Props) => {
  const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple() });
  const cover = () => act(() => void store.dispatch(identificationRequest()));
  const uncover = () =>
    act(() => void store.dispatch(identificationSuccess({ isBiometric: false })));
  const wrapper = ({ children }: { children: React.ReactNode }) => (
    <Provider store={store}>{children}</Provider>
  );
  return { cover, uncover, ...renderHook(hook, { wrapper, initialProps }) };
};

it("acts on what is due once nothing covers it, and again at each return", () => {
  const done: string[] = [];
  const screen = open<void, string | undefined>(
    due => useWhenInFront(due, value => done.push(value)),
    undefined
  );
  screen.cover();
  screen.rerender("first");
  screen.rerender("second");
  expect(done).toEqual([]);
  screen.uncover();
  screen.cover();
  screen.uncover();
  expect(done).toEqual(["second", "second"]);
});

it("does once what an answer leads to: only the newest, unless it was called off or the screen left", () => {
  const done: string[] = [];
  const screen = open(useOnceInFront, undefined);
  const answer = (text?: string) =>
    act(() => screen.result.current(text === undefined ? undefined : () => done.push(text)));
  screen.cover();
  answer("first");
  answer("second");
  screen.uncover();
  screen.cover();
  screen.uncover();
  expect(done).toEqual(["second"]);

  screen.cover();
  answer("called off");
  answer();
  screen.uncover();
  screen.cover();
  answer("left");
  screen.unmount();
  screen.uncover();
  expect(done).toEqual(["second"]);
});
