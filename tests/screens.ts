/** How long tests of screens wait, and stand-ins for native views that measure or listen. */
import "react-native-gesture-handler/jestSetup";
import { configure } from "@testing-library/react-native/pure";
import { PATIENCE_MS } from "./patience";

configure({ asyncUtilTimeout: PATIENCE_MS });

jest.mock(
  "react-native-safe-area-context",
  () => jest.requireActual("react-native-safe-area-context/jest/mock").default
);
