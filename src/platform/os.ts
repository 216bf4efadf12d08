import { settings } from "@/platform/simulated/phone";
import type { OsService } from "@/platform/types";

export const os: OsService = {
  get name() {
    return settings.get().os;
  },
  get isAndroid() {
    return settings.get().os === "android";
  },
  get isIos() {
    return settings.get().os === "ios";
  },
  get isTablet() {
    return settings.get().isTablet;
  }
};
