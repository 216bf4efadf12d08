import { decodedOrThrow } from "@/core/codecs/reporters";
import { type ApiClient, NonceDetailView } from "./client";

export const getNonce = async (client: ApiClient): Promise<string> =>
  decodedOrThrow(NonceDetailView.decode(await client.get("/nonce"))).nonce;
