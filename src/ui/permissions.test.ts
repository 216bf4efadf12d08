import { device } from "@/platform/device";
import { permissionState, permissions } from "@/platform/permissions";
import { changeSettings, resetPhone } from "@/platform/simulated/phone";
import type { OS } from "@/platform/types";
import { requestSaveToGalleryPermission } from "@/ui/permissions";

afterEach(async () => {
  jest.restoreAllMocks();
  await resetPhone();
});

it.each<[OS, number, ReadonlyArray<boolean>, number]>([
  ["ios", 0, [true, true], 0],
  ["android", 32, [false, true], 2],
  ["android", 33, [true, true], 0]
])(
  "%s (%s) is asked only for what it grants, until it has",
  async (os, apiLevel, answers, asked) => {
    changeSettings({ os });
    jest.spyOn(device, "apiLevel", "get").mockReturnValue(apiLevel);
    const request = jest.spyOn(permissions, "request");
    permissionState.set({ answer: "denied", given: {} });
    const given = [await requestSaveToGalleryPermission()];
    permissionState.update(state => ({ ...state, answer: "granted" }));
    given.push(await requestSaveToGalleryPermission());
    expect(given).toEqual(answers);
    expect(await requestSaveToGalleryPermission()).toBe(true);
    expect(request).toHaveBeenCalledTimes(asked);
  }
);
