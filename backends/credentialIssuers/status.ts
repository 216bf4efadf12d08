/** Whether a document is still valid, for who holds it. */
import { Hono } from "hono";
import { jsonBody, originOf, problem, texts } from "../lib/http";
import { createSigningKey, now, signToken, verifyToken } from "../lib/tokens";
import { expectMembers } from "./requests";
import type { Issuer, IssuerState } from "./state";

const day = 86_400;

export const statusRoutes = ({ prefix, key }: Issuer, own: IssuerState) =>
  new Hono().post("/status", async c => {
    const typ = "status-attestation-request+jwt";
    const { credential_pop } = texts(await jsonBody(c), "credential_pop");
    const holderOf = (hash: unknown) => own.issued.get(String(hash));
    const { header, payload } = await verifyToken(
      credential_pop,
      ({ payload: { credential_hash } }) => holderOf(credential_hash),
      { typ, audience: `${originOf(c)}${prefix}/status`, maxAge: 300, once: own.proofs }
    );
    const { credential_hash } = payload;
    const jwk = holderOf(credential_hash);
    expectMembers(header, { kid: jwk?.kid }, typ);
    expectMembers(payload, { credential_hash_alg: "S256" }, typ);
    if (own.status === "invalid") {
      return problem(c, 404, "The document isn't valid any more");
    }
    if (own.status === "failure") {
      return problem(c, 500, "The status isn't known");
    }
    const status_attestation = await signToken(
      own.status === "foreign" ? { ...createSigningKey(), publicKey: key.publicKey } : key,
      { typ: "status-attestation+jwt" },
      {
        iss: originOf(c) + prefix,
        iat: now(),
        exp: now() + day,
        cnf: { jwk },
        credential_hash,
        credential_hash_alg: "S256"
      }
    );
    return c.json({ status_attestation }, 201);
  });
