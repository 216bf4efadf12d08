/** Only Android asks the citizen at run time; on iOS the service that is used asks by itself. */
import { device } from "@/platform/device";
import { os } from "@/platform/os";
import { permissions } from "@/platform/permissions";
import type { PermissionRationale } from "@/platform/types";

const ANDROID_13 = 33;

const WRITE_CALENDAR = "android.permission.WRITE_CALENDAR";
const READ_MEDIA_IMAGES = "android.permission.READ_MEDIA_IMAGES";
const READ_EXTERNAL_STORAGE = "android.permission.READ_EXTERNAL_STORAGE";
const WRITE_EXTERNAL_STORAGE = "android.permission.WRITE_EXTERNAL_STORAGE";

export const checkZelvoPermission = (permission: string): Promise<boolean> =>
  permissions.check(permission);

export const requestZelvoPermission = async (
  permission: string,
  rationale?: PermissionRationale
): Promise<boolean> =>
  (await checkZelvoPermission(permission)) ||
  (await permissions.request(permission, rationale)) === "granted";

export const requestWriteCalendarPermission = async (
  rationale?: PermissionRationale
): Promise<boolean> => os.isIos || requestZelvoPermission(WRITE_CALENDAR, rationale);

export const requestMediaPermission = async (): Promise<boolean> =>
  os.isIos ||
  requestZelvoPermission(device.apiLevel >= ANDROID_13 ? READ_MEDIA_IMAGES : READ_EXTERNAL_STORAGE);

/** From Android 13 on an app may add images without asking, and the old permission is never granted. */
export const requestSaveToGalleryPermission = async (
  rationale?: PermissionRationale
): Promise<boolean> =>
  os.isIos ||
  device.apiLevel >= ANDROID_13 ||
  requestZelvoPermission(WRITE_EXTERNAL_STORAGE, rationale);
