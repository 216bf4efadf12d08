/** Whether a request comes from the holder of a key, as RFC 9449 has it. */
import { createHash } from "node:crypto";
import type { Context } from "hono";
import { Refusal, thumbprint, verifyToken } from "./tokens";

/** The thumbprint of the key that proves this very request, or a `Refusal`. `token` is the one that came along. */
export const verifyDpop = async (
  c: Context,
  { token, once }: { token?: string; once: Set<string> }
) => {
  const typ = "dpop+jwt";
  const check = (holds: boolean, name: string) => {
    if (!holds) {
      throw new Refusal(name, typ);
    }
  };
  const { header, payload } = await verifyToken(
    c.req.header("dpop") ?? "",
    proof => proof.header.jwk,
    { typ, maxAge: 5 * 60, once }
  );
  const { origin, pathname } = new URL(c.req.url);
  check(payload.htm === c.req.method, "method");
  check(payload.htu === origin + pathname, "address");
  check(
    payload.ath === (token && createHash("sha256").update(token).digest("base64url")),
    "token digest"
  );
  return thumbprint(header.jwk ?? { kty: "" });
};
