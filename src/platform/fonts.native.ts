import { Asset } from "expo-asset";
import { loadAsync } from "expo-font";
import type { FontsService } from "@/platform/types";

/** One cut a name: where several share the family's name, the first stands for it. */
export const fonts: FontsService = {
  address: file => Asset.fromModule(file).localUri ?? Asset.fromModule(file).uri,
  load: faces =>
    loadAsync(Object.fromEntries([...faces].reverse().map(({ family, file }) => [family, file])))
};
