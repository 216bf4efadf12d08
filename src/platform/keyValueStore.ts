import { records } from "@/platform/simulated/records";
import type { KeyValueStore } from "@/platform/types";

const texts = records<string>("keyValueStore");

export const keyValueStore: KeyValueStore = {
  getItem: async key => (await texts.get(key)) ?? null,
  setItem: (key, value) => texts.put(key, value),
  removeItem: key => texts.delete([key]),
  multiRemove: keys => texts.delete(keys),
  getAllKeys: () => texts.keys(),
  clear: async () => texts.delete(await texts.keys())
};
