import * as t from "io-ts";
import { closedRecord, list, record } from "@/core/codecs/records";

/** An identity provider that a citizen can log in with. */
export const SpidIdp = record(
  "SpidIdp",
  { id: t.string, name: t.string },
  { logo: t.string, profileUrl: t.string, isTestIdp: t.boolean }
);
export type SpidIdp = t.TypeOf<typeof SpidIdp>;

export const SpidIdps = closedRecord("SpidIdps", { items: list(SpidIdp) });
export type SpidIdps = t.TypeOf<typeof SpidIdps>;
