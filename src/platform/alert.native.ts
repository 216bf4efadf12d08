import { Alert } from "react-native";
import { holdable } from "@/platform/heldAlerts";

export const alert = holdable((title, message, buttons = [], options) =>
  Alert.alert(title, message, [...buttons], options)
);
