/** Shapes that tokens and answers have in common. */
import * as t from "io-ts";
import { tested } from "@/core/codecs/codec";
import { closedRecord, list } from "@/core/codecs/records";

export const texts = list(t.string);

export const JWK = closedRecord(
  "JWK",
  { kty: t.keyof({ RSA: null, EC: null }, "RSA or EC") },
  {
    alg: t.string,
    crv: t.string,
    d: t.string,
    dp: t.string,
    dq: t.string,
    e: t.string,
    ext: t.boolean,
    k: t.string,
    key_ops: texts,
    kid: t.string,
    n: t.string,
    p: t.string,
    q: t.string,
    qi: t.string,
    use: t.string,
    x: t.string,
    y: t.string,
    x5c: texts,
    x5t: t.string,
    "x5t#S256": t.string,
    x5u: t.string
  }
);
export type JWK = t.TypeOf<typeof JWK>;

export const KeySet = closedRecord("jwks", { keys: list(JWK) });

/** seconds since 1970 */
export const UnixTime = tested(
  "UnixTime",
  (input): input is number => typeof input === "number" && input >= 0 && input <= 2_147_483_647_000
);
