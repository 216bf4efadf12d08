import { requireNativeModule } from "expo";
import { getCalendars } from "expo-localization";
import type { AppProcess } from "@/platform/types";

/** the app's own native module, `modules/app-process` */
const nativeProcess = requireNativeModule<{ endUnseen(): Promise<void> }>("AppProcess");

export const appProcess: AppProcess = {
  timeZone: () => getCalendars()[0]?.timeZone ?? undefined,
  endUnseen: () => void nativeProcess.endUnseen()
};
