import { writePicture } from "@/platform/pictures";
import type { ViewCapture } from "@/platform/types";

const isInBrowser = typeof document !== "undefined";

/** one white pixel: without a browser nothing is drawn */
const BLANK =
  "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAIAAACQd1PeAAAADElEQVR4nGP4//8/AAX+Av4N70a4AAAAAElFTkSuQmCC";

export const viewCapture: ViewCapture = {
  capture: async (view, width) => {
    if (!isInBrowser) {
      return writePicture(BLANK);
    }
    const { pictureOf } = await import("@/platform/simulated/drawing");
    return writePicture(await pictureOf(view as HTMLElement, width)); // what a reference holds in a browser
  }
};
