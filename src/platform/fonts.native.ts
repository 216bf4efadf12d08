import { Asset } from "expo-asset";
import { loadAsync } from "expo-font";
import type { FontsService } from "@/platform/types";

/** An iPhone finds the cuts of a family by itself, under the name inside their files, once each is loaded. */
export const fonts: FontsService = {
  address: file => Asset.fromModule(file).localUri ?? Asset.fromModule(file).uri,
  load: faces =>
    loadAsync(
      Object.fromEntries(
        faces.map(({ family, file, weight, isItalic }) => [
          weight ? `${family} ${weight}${isItalic ? " Italic" : ""}` : family,
          file
        ])
      )
    )
};
