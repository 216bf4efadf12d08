import { Alert } from "react-native";
import type { AlertService } from "@/platform/types";

export const alert: AlertService = {
  show: (title, message, buttons, options = {}) =>
    Alert.alert(title, message, buttons && [...buttons], { cancelable: false, ...options })
};
