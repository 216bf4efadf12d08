import * as t from "io-ts";
import { integerBetween } from "@/core/codecs/numbers";
import { record, withDefault } from "@/core/codecs/records";

/** The problem document that comes with most error statuses. */
export const ProblemJson = record(
  "ProblemJson",
  { type: withDefault(t.string, "about:blank") },
  { title: t.string, status: integerBetween(100, 599), detail: t.string, instance: t.string }
);
export type ProblemJson = t.TypeOf<typeof ProblemJson>;
