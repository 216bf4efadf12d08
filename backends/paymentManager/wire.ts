/** How requests are checked, so that each refusal says what was wrong, and how answers are written. */
import type { Context } from "hono";
import type { Type } from "io-ts";
import { readablePrivacyReport, readableReport } from "@/core/codecs/reporters";
import { Refusal } from "../lib/tokens";

/** Also refuses what `expected` doesn't name. */
export const checkQuery = (c: Context, expected: Readonly<Record<string, RegExp>> = {}) => {
  const given = c.req.query();
  for (const name of Object.keys({ ...expected, ...given })) {
    if (!expected[name]?.test(given[name] ?? "")) {
      throw new Refusal(`The query's "${name}"`);
    }
  }
};

export const language = /^(it|en|de)$/;
export const anything = /^/;

export const checkJsonHeader = (c: Context) => {
  if (c.req.header("content-type") !== "application/json") {
    throw new Refusal("The content type");
  }
};

/** The body as it came. */
export const bodyOf = async <A, O>(c: Context, codec: Type<A, O>): Promise<O> => {
  checkJsonHeader(c);
  const body: unknown = await c.req.json().catch(() => undefined);
  const result = codec.decode(body);
  if (result._tag === "Left") {
    throw new Refusal(`The body: ${readablePrivacyReport(result.left)}`);
  }
  return body as O; // it has just been read as such
};

/** Letter by letter, where `answer` would write times in the place of days. */
export const answerAsWritten = <A, O>(c: Context, codec: Type<A, O>, value: O) => {
  const result = codec.decode(value);
  if (result._tag === "Left") {
    throw new Error(`The answer is no ${codec.name}:\n${readableReport(result.left)}`);
  }
  return c.body(JSON.stringify(value), 200, { "content-type": "application/json" });
};
