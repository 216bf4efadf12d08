/** The phone that the screens are drawn for, and stand-ins for native views that measure or listen. */
import "react-native-gesture-handler/jestSetup";
import { Platform } from "react-native";
import { changeSettings } from "@/platform/simulated/phone";

changeSettings({ os: Platform.OS === "ios" ? "ios" : "android" });

jest.mock(
  "react-native-safe-area-context",
  () => jest.requireActual("react-native-safe-area-context/jest/mock").default
);
