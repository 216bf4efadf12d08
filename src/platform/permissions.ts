import { section } from "@/platform/simulated/phone";
import type { PermissionStatus, Permissions } from "@/platform/types";

/** `answer` is what the citizen says when asked; a final answer is not asked for again. */
export const permissionState = section<{
  readonly answer: PermissionStatus;
  readonly given: Readonly<Record<string, PermissionStatus>>;
}>("permissions", { answer: "granted", given: {} });

const PHOTOS = ["android.permission.READ_MEDIA_IMAGES", "android.permission.READ_EXTERNAL_STORAGE"];

/** As the phone's settings show it: open until the citizen closes them. */
export const arePhotosOpen = () =>
  PHOTOS.every(name => permissionState.get().given[name] !== "never_ask_again");
export const openPhotos = (isOpen: boolean) =>
  permissionState.update(({ given, ...state }) => ({
    ...state,
    given: {
      ...given,
      ...Object.fromEntries(PHOTOS.map(name => [name, isOpen ? "granted" : "never_ask_again"]))
    }
  }));

export const permissions: Permissions = {
  check: async name => permissionState.get().given[name] === "granted",
  request: async name => {
    const { answer, given } = permissionState.get();
    const known = given[name];
    if (known === "granted" || known === "never_ask_again") {
      return known;
    }
    permissionState.set({ answer, given: { ...given, [name]: answer } });
    return answer;
  }
};
