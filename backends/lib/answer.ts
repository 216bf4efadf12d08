import type { Context } from "hono";
import type { ContentfulStatusCode } from "hono/utils/http-status";
import type { Type } from "io-ts";
import { readableReport } from "@/core/codecs/reporters";

/** Answers in the form that the app reads. What its codec refuses is a fault of this server, and never leaves. */
export const answer = <A, O>(
  c: Context,
  codec: Type<A, O>,
  value: O,
  status: ContentfulStatusCode = 200
) => {
  const result = codec.decode(value);
  if (result._tag === "Left") {
    throw new Error(`The answer is no ${codec.name}:\n${readableReport(result.left)}`);
  }
  return c.body(JSON.stringify(codec.encode(result.right)), status, {
    "content-type": "application/json"
  });
};
