import * as E from "fp-ts/Either";
import { device } from "@/platform/device";
import { permissionState } from "@/platform/permissions";
import { photoLibrary } from "@/platform/photoLibrary";
import { shareSheet } from "@/platform/share";
import { changeSettings, resetPhone } from "@/platform/simulated/phone";
import { saveImageToGallery, share } from "@/ui/sharing";

jest.mock("@/platform/photoLibrary", () => ({ photoLibrary: { save: jest.fn() } }));
jest.mock("@/platform/share", () => ({ shareSheet: { open: jest.fn() } }));

beforeEach(() => {
  changeSettings({ os: "android" });
  jest.spyOn(device, "apiLevel", "get").mockReturnValue(30);
});
afterEach(async () => {
  jest.restoreAllMocks();
  await resetPhone();
});

it("saves an image only when it may, and says why it couldn't", async () => {
  const save = jest.mocked(photoLibrary.save).mockResolvedValue("photo://1");
  expect(await saveImageToGallery("file://x", "Album")()).toEqual(E.right("photo://1"));
  expect(save).toHaveBeenCalledWith("file://x", "Album");

  save.mockClear().mockRejectedValue("disk full");
  expect(await saveImageToGallery("file://x")()).toEqual(E.left(new Error("disk full")));

  save.mockClear();
  permissionState.set({ answer: "denied", given: {} });
  expect(await saveImageToGallery("file://x")()).toEqual(E.left(new Error("some error occurred")));
  expect(save).not.toHaveBeenCalled();
});

it("shares a file, and turns a failure into a value", async () => {
  const open = jest.mocked(shareSheet.open).mockRejectedValue(new Error("User did not share"));
  expect(await share("file://x", undefined, true)()).toEqual(
    E.left(new Error("User did not share"))
  );
  expect(open).toHaveBeenCalledWith({ url: "file://x", message: undefined, failOnCancel: true });
});
