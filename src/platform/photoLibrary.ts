import { files } from "@/platform/files";
import { toPath } from "@/platform/fileUris";
import { random } from "@/platform/random";
import { section } from "@/platform/simulated/phone";
import { records } from "@/platform/simulated/records";
import type { PhotoLibrary } from "@/platform/types";

export interface Photo {
  readonly uri: string;
  readonly name: string;
  readonly album?: string;
}
/** The oldest first. */
export const photos = section<ReadonlyArray<Photo>>("photos", []);
/** The phone takes no more. */
export const isGalleryClosed = section("isGalleryClosed", false);

const pictures = records<string>("photos");
/** As Base64. */
export const readPhoto = (uri: string) => pictures.get(uri);

export const photoLibrary: PhotoLibrary = {
  save: async (uri, album) => {
    const path = toPath(uri);
    const picture = await files.readBase64(path);
    if (isGalleryClosed.get()) {
      throw new Error("The photos may not be changed");
    }
    const photo = { uri: `photo://${random.uuid()}`, name: path.split("/").at(-1) ?? "", album };
    await pictures.put(photo.uri, picture);
    photos.update(earlier => [...earlier, photo]);
    return photo.uri;
  }
};
