/** From the code to the document. */
import { createHash } from "node:crypto";
import { type Context, Hono } from "hono";
import type { JWK } from "jose";
import { isRecord } from "@/core/collections";
import { pause } from "../faults";
import type { Ground } from "../ground";
import { verifyDpop } from "../lib/dpop";
import { jsonBody, originOf, problem, texts } from "../lib/http";
import { secret } from "../lib/ids";
import { ticketLifetime } from "../lib/tickets";
import { Refusal, thumbprint, verifyToken } from "../lib/tokens";
import { contentsOf } from "./contents";
import { documents } from "./documents";
import { createMdoc } from "./mdoc";
import { clientOf, expectMembers, formBody, sha256 } from "./requests";
import { createSdJwt } from "./sdJwt";
import type { Access, Issuer, IssuerState } from "./state";

/** The same for each document, however much of it is disclosed. */
const hashOf = (credential: string) =>
  createHash("sha256").update(credential.replace(/~.*/s, "")).digest("hex");

const slowMs = 9000;

/** What the wallet's message says once a document that took its time is ready. */
const readyMessage = (type: Access["detail"]["credential_configuration_id"]) => {
  const [name] = documents[type].names;
  const action = `zelvoit://dorvan/credential/issuance?credentialType=${type}`;
  return {
    service: "patente-veicoli",
    subject: `${name}: il documento è pronto`,
    markdown: `---\nit:\n  cta_1:\n    text: "Continua"\n    action: "${action}"\nen:\n  cta_1:\n    text: "Continue"\n    action: "${action}"\n---\nLa tua richiesta è stata elaborata: ora puoi aggiungere **${name}** al Portafoglio.`
  };
};

export const issuanceRoutes = ({ state, control }: Ground, issuer: Issuer, own: IssuerState) => {
  const baseUrl = (c: Context) => originOf(c) + issuer.prefix;

  const contentsFor = (c: Context, access: Access, holder: JWK) =>
    contentsOf(issuer, own, {
      issuer: baseUrl(c),
      type: access.detail.credential_configuration_id,
      holder,
      citizen: access.fiscalCode,
      citizens: [...state.citizens.values()]
    });

  const readHolder = async (c: Context, access: Access, proof: unknown) => {
    const typ = "openid4vci-proof+jwt";
    const { proof_type, jwt } = texts(isRecord(proof) ? proof : {}, "proof_type", "jwt");
    expectMembers({ proof_type }, { proof_type: "jwt" });
    const { header, payload } = await verifyToken(jwt, proof => proof.header.jwk, {
      typ,
      audience: `${baseUrl(c)}/credential`,
      maxAge: 300
    });
    expectMembers(payload, { iss: access.client.thumbprint, nonce: access.nonce }, typ);
    access.nonce = secret();
    const { kty = "", crv, x, y } = header.jwk ?? {};
    return { kty, crv, x, y, kid: thumbprint({ kty, crv, x, y }) };
  };

  return new Hono()
    .post("/token", async c => {
      const form = await formBody(c);
      const client = await clientOf(c, own, form);
      const proofKey = await verifyDpop(c, { once: own.proofs });
      const { code, code_verifier } = texts(form, "code", "code_verifier");
      if (own.course === "code") {
        throw new Refusal("code, as ordered");
      }
      const grant = own.codes.take(code);
      expectMembers(form, {
        grant_type: "authorization_code",
        client_id: client.thumbprint,
        redirect_uri: grant.redirectUri
      });
      expectMembers(
        { code: client.thumbprint, code_verifier: sha256(code_verifier) },
        { code: grant.client.thumbprint, code_verifier: grant.codeChallenge }
      );
      const nonce = secret();
      const other = { ...grant.detail, credential_configuration_id: "AnotherDocument" };
      return c.json({
        access_token: own.tokens.give({ ...grant, proofKey, nonce }),
        authorization_details: [own.course === "otherToken" ? other : grant.detail],
        ...(own.course !== "shortToken" && { c_nonce: nonce }),
        c_nonce_expires_in: ticketLifetime,
        expires_in: ticketLifetime,
        token_type: "DPoP"
      });
    })
    .post("/credential", async c => {
      const accessToken = /^DPoP (\S+)$/.exec(c.req.header("authorization") ?? "")?.[1] ?? "";
      const access = own.tokens.read(accessToken);
      const key = await verifyDpop(c, { token: accessToken, once: own.proofs });
      expectMembers({ key }, { key: access.proofKey }, "dpop+jwt");
      const { credential_definition, format, proof } = (await jsonBody(c)) ?? {};
      const { credential_configuration_id: type } = access.detail;
      const definition = isRecord(credential_definition) ? credential_definition : {};
      expectMembers(
        { credential_definition: JSON.stringify(definition.type), format },
        { credential_definition: JSON.stringify([type]), format: access.detail.format }
      );
      const holder = await readHolder(c, access, proof);

      if (own.course === "slow") {
        await pause(slowMs);
      }
      if (own.course === "failure") {
        return problem(c, 500, "The document can't be made");
      }
      if (own.course === "later") {
        own.course = "";
        control.deliver(readyMessage(type), access.fiscalCode);
        return c.json({ transaction_id: secret() }, 201);
      }
      const contents = own.course === "notEntitled" ? undefined : contentsFor(c, access, holder);
      if (contents === undefined) {
        return problem(c, 404, "The citizen isn't entitled to this document");
      }
      const credential = await (format === "vc+mdoc-cbor" ? createMdoc : createSdJwt)(contents);
      own.issued.set(hashOf(credential), holder);
      return c.json({
        c_nonce: access.nonce,
        c_nonce_expires_in: ticketLifetime,
        credential,
        format
      });
    });
};
