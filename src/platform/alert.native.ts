import { Alert } from "react-native";
import { appState } from "@/platform/appState";
import { expectUnseenPress } from "@/platform/hastyPresses";
import { holdable } from "@/platform/heldAlerts";
import { os } from "@/platform/os";

/** Android forgets a dialog that is opened while the app isn't in front. */
const onceInFront = (open: () => void) => {
  if (os.isIos || appState.current() === "active") {
    open();
    return;
  }
  const stop = appState.onChange(state => {
    if (state === "active") {
      stop();
      open();
    }
  });
};

export const alert = holdable((title, message, buttons = [], options) => {
  if (os.isAndroid) {
    // its dialogs go at once, those of iOS keep other presses off until they are out of sight
    expectUnseenPress();
  }
  Alert.alert(title, message, [...buttons], options);
}, onceInFront);
