import type { MiddlewareHandler } from "hono";
import { pause } from "../faults";

const SLOW_MS = 6000;

/** The work is done at once, and told late. */
export const whenSlow =
  (isSlow: () => boolean): MiddlewareHandler =>
  async (_, next) => {
    await next();
    if (isSlow()) {
      await pause(SLOW_MS);
    }
  };
