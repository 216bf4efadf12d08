import {
  addAssetsToAlbumAsync,
  createAlbumAsync,
  createAssetAsync,
  getAlbumAsync
} from "expo-media-library/legacy";
import type { PhotoLibrary } from "@/platform/types";

export const photoLibrary: PhotoLibrary = {
  save: async (uri, { album }) => {
    const photo = await createAssetAsync(uri);
    const existing = await getAlbumAsync(album);
    if (existing) {
      await addAssetsToAlbumAsync([photo], existing, false);
    } else {
      await createAlbumAsync(album, photo, false);
    }
    return photo.uri;
  }
};
