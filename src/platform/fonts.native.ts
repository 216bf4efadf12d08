import { loadAsync } from "expo-font";
import { readAsset } from "@/platform/assets.native";
import type { FontsService } from "@/platform/types";

/** An iPhone finds the cuts of a family by itself, under the name inside their files, once each is loaded. */
export const fonts: FontsService = {
  // a page that is given as text may load none of the phone's files
  address: async file => `data:font/ttf;base64,${await readAsset(file)}`,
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
