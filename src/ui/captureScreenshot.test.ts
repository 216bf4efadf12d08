/*
 * Runs captureScreenshot against the simulated phone and checks the order of the callbacks, the
 * photos in the gallery and that the pictures folder is gone. The helper resolves on one of the
 * three outcome callbacks instead of awaiting captureScreenshot, because that promise can settle
 * while the move to the gallery is still going on.
 */
import { files } from "@/platform/files";
import { isGalleryClosed, photos } from "@/platform/photoLibrary";
import { picturesDirectory } from "@/platform/pictures";
import { resetPhone } from "@/platform/simulated/phone";
import { captureScreenshot } from "./captureScreenshot";

const options = { width: 390, filename: "Codice sconto", album: "Zelvo" };

beforeEach(resetPhone);

/** What was told, in its order. */
const capture = () =>
  new Promise<ReadonlyArray<string>>(resolve => {
    const told: Array<string> = [];
    // Takes a copy of what was told up to now, so an onEnd that came after the outcome would be
    // missing from the list.
    const outcome = (name: string) => () => resolve([...told, name]);
    void captureScreenshot({ current: {} }, options, {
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
  const photo = { name: "Codice sconto.png", album: "Zelvo" };
  expect(photos.get()).toMatchObject([photo, photo]);
  expect(await files.exists(picturesDirectory)).toBe(false);
});

it("a gallery that refuses leaves no file either, and may take the next one", async () => {
  isGalleryClosed.set(true);
  expect(await capture()).toEqual(["end", "no permissions"]);
  expect(await files.exists(picturesDirectory)).toBe(false);
  isGalleryClosed.set(false);
  expect(await capture()).toEqual(["end", "success"]);
});

it("a file that can't be moved is an error", async () => {
  // Rejects one move only. The gallery is never asked, so the outcome stays onError, and the
  // folder is removed all the same.
  jest.spyOn(files, "move").mockRejectedValueOnce(new Error("The disk is full"));
  expect(await capture()).toEqual(["end", "error"]);
  expect(await files.exists(picturesDirectory)).toBe(false);
});
