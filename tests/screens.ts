/** How long tests of screens wait, and stand-ins for native views that measure or listen. */
import "react-native-gesture-handler/jestSetup";
import { act, configure } from "@testing-library/react-native/pure";
import { createElement } from "react";
import { create, type ReactTestInstance, type ReactTestRenderer } from "react-test-renderer";
import { PATIENCE_MS } from "./patience";

configure({ asyncUtilTimeout: PATIENCE_MS });

jest.mock(
  "react-native-safe-area-context",
  () => jest.requireActual("react-native-safe-area-context/jest/mock").default
);

/**
 * An expectation that fails writes down what it got. Of an element that would be all that React knows of it
 * and of the screen around it: seconds at each try, in which nothing else can happen.
 */
const describeElement = (drawing: ReactTestRenderer) =>
  Object.assign(Object.getPrototypeOf(drawing.root), {
    toJSON(this: ReactTestInstance) {
      const { type, props } = this;
      const text = typeof props.children === "string" ? props.children : "…";
      return `<${typeof type === "string" ? type : type.name}>${text}`;
    }
  });
let drawing: ReactTestRenderer | undefined;
act(() => {
  drawing = create(createElement("View"));
});
act(() => {
  if (drawing) {
    describeElement(drawing);
    drawing.unmount();
  }
});
