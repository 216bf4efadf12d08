import { random } from "@/platform/random";
import { section } from "@/platform/simulated/phone";
import type { PhotoLibrary } from "@/platform/types";

export const savedPhotos = section<ReadonlyArray<{ uri: string; album: string }>>("photos", []);

export const photoLibrary: PhotoLibrary = {
  save: async (uri, { album }) => {
    savedPhotos.update(photos => [...photos, { uri, album }]);
    return `photo://${random.uuid()}`;
  }
};
