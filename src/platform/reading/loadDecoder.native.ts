import { Asset } from "expo-asset";
import { File } from "expo-file-system";
import { decoderNamed } from "./decoders";

export const loadDecoder = async (filename: string): Promise<string> => {
  const { localUri, uri } = await Asset.fromModule(decoderNamed(filename)).downloadAsync();
  return new File(localUri ?? uri).base64();
};
