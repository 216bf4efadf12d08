import type { RandomService } from "@/platform/types";

export const random: RandomService = {
  bytes: length => crypto.getRandomValues(new Uint8Array(length)),
  uuid: () => crypto.randomUUID()
};
