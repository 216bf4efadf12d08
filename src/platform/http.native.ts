import { requestFailure } from "@/platform/requestFailure";
import type { HttpFetch } from "@/platform/types";

/** Android keeps answers unencrypted, unless the request forbids it. */
export const UNSTORED = ["Cache-Control", "no-store"] as const;

export const httpFetch: HttpFetch = async (input, init) => {
  const headers = new Headers(init?.headers);
  headers.set(...UNSTORED);
  try {
    return await globalThis.fetch(input, { ...init, headers });
  } catch (error) {
    throw requestFailure(error, init?.signal);
  }
};
