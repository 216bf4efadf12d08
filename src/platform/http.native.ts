import { requestFailure } from "@/platform/requestFailure";
import type { HttpFetch } from "@/platform/types";

export const httpFetch: HttpFetch = async (input, init) => {
  try {
    return await globalThis.fetch(input, init);
  } catch (error) {
    throw requestFailure(error, init?.signal);
  }
};
