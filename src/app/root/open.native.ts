import { registerRootComponent } from "expo";
import { LogBox } from "react-native";
import { Root } from "./Root";

// warnings about libraries, not about the app; only development builds show any
LogBox.ignoreLogs([
  "componentWillReceiveProps",
  "Function components cannot be given refs",
  "Animated",
  "Virtualized",
  "currentlyFocusedField"
]);

export const openApp = () => registerRootComponent(Root);
