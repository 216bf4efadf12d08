import { registerRootComponent } from "expo";
import { LogBox } from "react-native";
import { Root } from "./Root";

// what libraries do, not the app; only development builds show warnings
LogBox.ignoreLogs([
  "componentWillReceiveProps",
  "Function components cannot be given refs",
  "Animated",
  "Virtualized",
  "currentlyFocusedField"
]);

export const openApp = () => registerRootComponent(Root);
