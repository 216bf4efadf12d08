/** A shop that asks wallets for some claims of a document. */
import { type Context, Hono } from "hono";
import type { DocumentType } from "../credentialIssuers/documents";
import type { Ground } from "../ground";
import { verifyDpop } from "../lib/dpop";
import { answerEntityConfiguration } from "../lib/entityConfiguration";
import { originOf } from "../lib/http";
import { secret } from "../lib/ids";
import { createTickets } from "../lib/tickets";
import {
  createEncryptionKey,
  createSigningKey,
  now,
  Refusal,
  readToken,
  type ServerKey,
  signToken
} from "../lib/tokens";
import { verifyAttestation } from "../walletProvider/clientAttestation";
import { type Asked, decrypt, readPresentation } from "./presentation";

const prefix = "/dorvan/verifier";
const baseUrl = (c: Context) => originOf(c) + prefix;

/** What it does wrong, or nothing. */
type Flaw =
  "" | "code" | "identity" | "noEncryption" | "unknownKey" | "signature" | "request" | "answer";

/**
 * The flaw is read at each request, so it can be switched while the backend runs. The keys are
 * made once per call and are no part of the remembered state.
 */
export const verifier = ({ remember }: Ground) => {
  const own = remember(() => ({
    flaw: "" as Flaw,
    proofs: new Set<string>(),
    requests: createTickets<DocumentType>("request URI"),
    answers: createTickets<Asked>("state"),
    /** the claims of the last presentation */
    presented: undefined as Readonly<Record<string, unknown>> | undefined
  }));
  // The first signs the configuration, the second signs requests and is published in its metadata.
  // The third is never published, so a wallet cannot verify what it signs.
  const [entityKey, requestKey, strangersKey] = [
    createSigningKey(),
    createSigningKey(),
    createSigningKey()
  ];
  // Made when first needed and then kept: the key that the configuration publishes has to be the
  // one that opens the answers.
  let encryptionKey: ServerKey | undefined;
  const keyToEncrypt = () => {
    encryptionKey ??= createEncryptionKey();
    return encryptionKey;
  };

  /** What a wallet reads from the code; it leads to a request of its own. */
  const codeText = (c: Context) => {
    // Spreading undefined adds nothing, so this flaw leaves `client_id` out of the code.
    const client = own.flaw === "code" ? undefined : { client_id: baseUrl(c) };
    // Each reading of the code gives out a new ticket, which stands for the document type and
    // comes back as the scope of the request.
    const request_uri = `${baseUrl(c)}/requests/${own.requests.give("MDL")}`;
    const query = new URLSearchParams({ ...client, request_uri });
    return Buffer.from(`openid4vp://authorize?${query}`).toString("base64");
  };

  const signRequest = (c: Context, asked: Asked) => {
    // With "signature" the stranger signs under the known key's id, so the wallet finds a key and
    // the check fails. With "unknownKey" the id is not replaced.
    const foreign = own.flaw === "signature" ? { kid: requestKey.publicKey.kid } : {};
    const isForeign = own.flaw === "signature" || own.flaw === "unknownKey";
    // The state is a ticket for `asked`, by which the answer finds what it has to match. An
    // undefined nonce drops out of the JSON, although `asked` keeps it.
    return signToken(
      isForeign ? strangersKey : requestKey,
      { typ: "JWT", ...foreign },
      {
        iss: baseUrl(c),
        iat: now(),
        exp: now() + 300,
        state: own.answers.give(asked),
        nonce: own.flaw === "request" ? undefined : asked.nonce,
        response_uri: asked.responseUri,
        response_type: "vp_token",
        response_mode: "direct_post.jwt",
        client_id: baseUrl(c),
        client_id_scheme: "entity_id",
        scope: asked.scope
      }
    );
  };

  const routes = new Hono()
    .get("/.well-known/openid-federation", c => {
      // For "noEncryption" the wallet finds only the key for signatures, and so none to encrypt
      // its answer with.
      const keys = [requestKey, ...(own.flaw === "noEncryption" ? [] : [keyToEncrypt()])];
      return answerEntityConfiguration(c, {
        id: own.flaw === "identity" ? "https://another.example" : baseUrl(c),
        key: entityKey,
        metadata: {
          federation_entity: { organization_name: "Noleggio Montefiorito" },
          wallet_relying_party: {
            application_type: "web",
            client_id: baseUrl(c),
            client_name: "Noleggio Montefiorito",
            jwks: { keys: keys.map(({ publicKey }) => publicKey) }
          }
        }
      });
    })
    .get("/code", c => c.text(codeText(c)))
    .get("/requests/:id", async c => {
      const attestation = /^DPoP (\S+)$/.exec(c.req.header("authorization") ?? "")?.[1] ?? "";
      const { thumbprint } = await verifyAttestation(attestation);
      // The proof has to be made with the key that the attestation names, or a copied attestation
      // would do. `proofs` remembers those already used.
      if ((await verifyDpop(c, { token: attestation, once: own.proofs })) !== thumbprint) {
        throw new Refusal("key", "dpop+jwt");
      }
      // The ticket is taken only after the wallet has proved itself, so a failed attempt does not
      // use up the request. The attestation's issuer is kept to be compared with that of the
      // presentation.
      const response = await signRequest(c, {
        scope: own.requests.take(c.req.param("id")),
        nonce: secret(),
        responseUri: `${baseUrl(c)}/answers`,
        walletProvider: readToken(attestation).payload.iss ?? ""
      });
      return c.json({ response });
    })
    .post("/answers", async c => {
      const form = new URLSearchParams(await c.req.text());
      const answer = await decrypt(form.get("response") ?? "", keyToEncrypt());
      // The state is taken before the presentation is checked, so a refused answer uses it up too.
      const presented = await readPresentation(answer, own.answers.take(String(answer.state)));
      // Refuses an answer that has passed all checks, and does so before `presented` changes.
      if (own.flaw === "answer") {
        throw new Refusal("answer, as ordered");
      }
      own.presented = presented;
      return c.json({ status: "OK", response_code: secret() });
    });
  return { prefix, title: "Document verifier", state: own, routes };
};
