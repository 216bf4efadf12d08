/** How an operation goes, as the panel wants it. */
import type { MiddlewareHandler } from "hono";
import { cutConnection, pause } from "../faults";
import { problem } from "../lib/http";

/** "slow" and "lost": the work is done, and told late or never */
export type Course = "works" | "slow" | "fails" | "lost";

const SLOW_MS = 6000;

export const asWanted =
  (courseOf: () => Course): MiddlewareHandler =>
  async (c, next) => {
    const course = courseOf();
    if (course === "fails") {
      return problem(c, 500, "Internal Server Error", { detail: "It is meant to fail" });
    }
    await next();
    if (course === "slow") {
      await pause(SLOW_MS);
    }
    if (course === "lost") {
      // else hono would add the headers of the answer that the work gave
      c.res = undefined;
      c.res = cutConnection(c);
    }
    return undefined;
  };
