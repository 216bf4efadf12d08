import {
  type Asset,
  addAssetsToAlbumAsync,
  createAlbumAsync,
  createAssetAsync,
  getAlbumAsync,
  requestPermissionsAsync
} from "expo-media-library/legacy";
import { os } from "@/platform/os";
import type { PhotoLibrary } from "@/platform/types";

const addToAlbum = async (photo: Asset, title: string) => {
  const album = await getAlbumAsync(title);
  await (album ? addAssetsToAlbumAsync(photo, album) : createAlbumAsync(title, photo));
};

export const photoLibrary: PhotoLibrary = {
  save: async (uri, album) => {
    if (os.isAndroid) {
      return (await createAssetAsync(uri)).uri;
    }
    const { granted, accessPrivileges } = await requestPermissionsAsync();
    if (!granted) {
      throw new Error("The photos may not be changed");
    }
    const photo = await createAssetAsync(uri);
    // an app that may only see some of the photos has no access to albums
    if (album && accessPrivileges === "all") {
      await addToAlbum(photo, album);
    }
    return photo.uri;
  }
};
