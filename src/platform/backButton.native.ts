import { BackHandler, DeviceEventEmitter } from "react-native";
import { backHandlers } from "@/platform/backHandlers";
import { os } from "@/platform/os";
import type { BackButton } from "@/platform/types";

export const backButton: BackButton = {
  onPress: handler => {
    if (os.isIos) {
      return backHandlers.add(handler);
    }
    const subscription = BackHandler.addEventListener("hardwareBackPress", handler);
    return () => subscription.remove();
  },
  press: () => (os.isIos ? backHandlers.ask() : DeviceEventEmitter.emit("hardwareBackPress"))
};
