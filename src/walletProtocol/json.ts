import { JsonFromString } from "@/core/codecs/json";
import { decodedOrThrow } from "@/core/codecs/reporters";

/** Unlike the engine's own reader, its failure shows nothing of the text. */
export const parseJson = (text: string) => decodedOrThrow(JsonFromString.decode(text));
