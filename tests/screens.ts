/** Stand-ins, made by their own packages, for native views that measure or listen. */
import "react-native-gesture-handler/jestSetup";

jest.mock(
  "react-native-safe-area-context",
  () => jest.requireActual("react-native-safe-area-context/jest/mock").default
);
