import { DeviceType, deviceType } from "expo-device";
import { Platform } from "react-native";
import type { OsService } from "@/platform/types";

const isIos = Platform.OS === "ios";

export const os: OsService = {
  name: isIos ? "ios" : "android",
  isAndroid: !isIos,
  isIos,
  isTablet: deviceType === DeviceType.TABLET
};
