import { random } from "@/platform/random";
import type { PhotoLibrary } from "@/platform/types";

/** Nobody looks at the simulated phone's photos: saving one only has to succeed. */
export const photoLibrary: PhotoLibrary = { save: async () => `photo://${random.uuid()}` };
