import { Alert } from "react-native";
import { expectUnseenPress } from "@/platform/hastyPresses";
import { holdable } from "@/platform/heldAlerts";
import { os } from "@/platform/os";

export const alert = holdable((title, message, buttons = [], options) => {
  if (os.isAndroid) {
    // its dialogs go at once, those of iOS keep other presses off until they are out of sight
    expectUnseenPress();
  }
  Alert.alert(title, message, [...buttons], options);
});
