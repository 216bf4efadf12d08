import { files } from "@/platform/files";
import { isGalleryClosed, photos } from "@/platform/photoLibrary";
import { picturesDirectory } from "@/platform/pictures";
import { changeSettings, resetPhone } from "@/platform/simulated/phone";
import { captureScreenshot, screenshotOptions } from "./captureScreenshot";

beforeEach(resetPhone);

/** What was told, in its order. */
const capture = () =>
  new Promise<ReadonlyArray<string>>(resolve => {
    const told: Array<string> = [];
    const outcome = (name: string) => () => resolve([...told, name]);
    void captureScreenshot({ current: {} }, screenshotOptions(390), {
      onEnd: () => told.push("end"),
      onSuccess: outcome("success"),
      onNoPermissions: outcome("no permissions"),
      onError: outcome("error")
    });
  });

it("two pictures at a time both reach the gallery, and no file stays", async () => {
  expect(await Promise.all([capture(), capture()])).toEqual([
    ["end", "success"],
    ["end", "success"]
  ]);
  const name = "Certificazione verde COVID-19.png";
  expect(photos.get()).toMatchObject([{ name }, { name }]);
  expect(await files.exists(picturesDirectory)).toBe(false);
});

it.each([
  ["android", undefined],
  ["ios", "Zelvo"]
] as const)("the album on %s: %s", async (os, album) => {
  changeSettings({ os });
  await capture();
  expect(photos.get().map(photo => photo.album)).toEqual([album]);
});

it("a gallery that refuses leaves no file either, and may take the next one", async () => {
  isGalleryClosed.set(true);
  expect(await capture()).toEqual(["end", "no permissions"]);
  expect(await files.exists(picturesDirectory)).toBe(false);
  isGalleryClosed.set(false);
  expect(await capture()).toEqual(["end", "success"]);
});

it("a file that can't be moved is an error", async () => {
  jest.spyOn(files, "move").mockRejectedValueOnce(new Error("The disk is full"));
  expect(await capture()).toEqual(["end", "error"]);
  expect(await files.exists(picturesDirectory)).toBe(false);
});
