import { Asset } from "expo-asset";
import { File } from "expo-file-system";

/** A file that is delivered with the app, in Base64. */
export const readAsset = async (file: number | string): Promise<string> => {
  const { localUri, uri } = await Asset.fromModule(file).downloadAsync();
  return new File(localUri ?? uri).base64();
};
