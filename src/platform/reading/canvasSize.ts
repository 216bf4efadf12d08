/** Phones give a larger canvas no memory, and an iPhone's then stays empty without a word. */
const MAX_PIXELS = 4096 * 4096;
const MAX_SIDE = 16_384;

/** at which a picture still fits on a canvas */
export const largestScale = ({ width, height }: { width: number; height: number }): number =>
  Math.min(Math.sqrt(MAX_PIXELS / (width * height)), MAX_SIDE / Math.max(width, height));
