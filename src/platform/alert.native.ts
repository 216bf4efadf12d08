import { Alert } from "react-native";
import type { AlertService } from "@/platform/types";

export const alert: AlertService = {
  show: (title, message, buttons = [], options) =>
    // a list without buttons would leave Android's dialog without a way out
    Alert.alert(title, message, buttons.length > 0 ? [...buttons] : undefined, options)
};
