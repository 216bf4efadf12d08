import { readAsset } from "@/platform/assets.native";
import { decoderNamed } from "./decoders";

export const loadDecoder = (filename: string): Promise<string> => readAsset(decoderNamed(filename));
