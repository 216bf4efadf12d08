import { configureStore, Tuple } from "@reduxjs/toolkit";
import { act, renderHook } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { rootReducer } from "@/app/root/reducer";
import { screenReader } from "@/platform/screenReader";
import {
  identificationRequest,
  identificationSuccess
} from "@/session/store/identificationActions";
import { useSpokenNotice } from "./useSpokenNotice";

it("says a notice once, when nothing covers it any more, and again when it has come back", () => {
  const announce = jest.spyOn(screenReader, "announce");
  const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple() });
  const cover = () => act(() => void store.dispatch(identificationRequest()));
  const uncover = () =>
    act(() => void store.dispatch(identificationSuccess({ isBiometric: false })));
  const { rerender } = renderHook(useSpokenNotice, {
    initialProps: undefined as string | undefined,
    wrapper: ({ children }: { children: React.ReactNode }) => (
      <Provider store={store}>{children}</Provider>
    )
  });
  cover();
  rerender("I pagamenti sono sospesi");
  expect(announce).not.toHaveBeenCalled();
  uncover();
  cover();
  uncover();
  expect(announce.mock.calls).toEqual([["I pagamenti sono sospesi", { queue: true }]]);
  rerender(undefined);
  rerender("I pagamenti sono sospesi");
  expect(announce).toHaveBeenCalledTimes(2);
});
