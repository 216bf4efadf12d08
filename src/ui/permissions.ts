/** Only Android asks the citizen at run time; on iOS the service that is used asks by itself. */
import { device } from "@/platform/device";
import { os } from "@/platform/os";
import { permissions } from "@/platform/permissions";
import type { PermissionRationale } from "@/platform/types";

const ANDROID_13 = 33;

const WRITE_EXTERNAL_STORAGE = "android.permission.WRITE_EXTERNAL_STORAGE";

/** From Android 13 on an app may add images without asking, and the old permission is never granted. */
export const requestSaveToGalleryPermission = async (
  rationale?: PermissionRationale
): Promise<boolean> =>
  os.isIos ||
  device.apiLevel >= ANDROID_13 ||
  (await permissions.check(WRITE_EXTERNAL_STORAGE)) ||
  (await permissions.request(WRITE_EXTERNAL_STORAGE, rationale)) === "granted";
