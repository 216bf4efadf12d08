import { toBase64 } from "@/core/base64";
import { decoderNamed } from "./decoders";

export const loadDecoder = async (filename: string): Promise<string> => {
  const response = await fetch(decoderNamed(filename));
  if (!response.ok) {
    throw new Error(`${filename} can't be loaded`);
  }
  return toBase64(new Uint8Array(await response.arrayBuffer()));
};
