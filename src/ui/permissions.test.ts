import { device } from "@/platform/device";
import { permissionState, permissions } from "@/platform/permissions";
import { changeSettings, resetPhone } from "@/platform/simulated/phone";
import type { OS, PermissionStatus } from "@/platform/types";
import {
  requestMediaPermission,
  requestSaveToGalleryPermission,
  requestWriteCalendarPermission
} from "@/ui/permissions";

afterEach(async () => {
  jest.restoreAllMocks();
  await resetPhone();
});

const phone = (os: OS, apiLevel: number, answer: PermissionStatus) => {
  changeSettings({ os });
  jest.spyOn(device, "apiLevel", "get").mockReturnValue(apiLevel);
  permissionState.set({ answer, given: {} });
  return jest.spyOn(permissions, "request");
};

it.each<[string, OS, number, ReadonlyArray<boolean>, ReadonlyArray<string>]>([
  ["iOS", "ios", 0, [true, true, true], []],
  [
    "Android 12",
    "android",
    32,
    [false, false, false],
    ["WRITE_CALENDAR", "READ_EXTERNAL_STORAGE", "WRITE_EXTERNAL_STORAGE"]
  ],
  ["Android 13", "android", 33, [false, false, true], ["WRITE_CALENDAR", "READ_MEDIA_IMAGES"]]
])("%s is asked only for what it grants", async (_, os, apiLevel, answers, asked) => {
  const request = phone(os, apiLevel, "denied");
  expect([
    await requestWriteCalendarPermission(),
    await requestMediaPermission(),
    await requestSaveToGalleryPermission()
  ]).toEqual(answers);
  expect(request.mock.calls.map(([name]) => name)).toEqual(
    asked.map(name => `android.permission.${name}`)
  );
});

it("doesn't ask again for what was granted", async () => {
  const request = phone("android", 30, "granted");
  expect(await requestMediaPermission()).toBe(true);
  expect(await requestMediaPermission()).toBe(true);
  expect(request).toHaveBeenCalledTimes(1);
});
