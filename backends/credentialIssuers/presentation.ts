/** Who asks for a further document presents their identity credential, and the attestation of the wallet that holds it. */
import { type Context, Hono } from "hono";
import { html } from "hono/html";
import { decodeJwt } from "jose";
import { isRecord } from "@/core/collections";
import { originOf, texts } from "../lib/http";
import { secret } from "../lib/ids";
import { page } from "../lib/page";
import { ticketLifetime } from "../lib/tickets";
import {
  createSigningKey,
  now,
  Refusal,
  type ServerKey,
  signToken,
  verifyToken
} from "../lib/tokens";
import { verifyAttestation } from "../walletProvider/clientAttestation";
import { identityKey } from "./keys";
import { expectMembers, formBody, openRequest } from "./requests";
import { readSdJwt } from "./sdJwt";
import type { Authorization, Issuer, IssuerState } from "./state";

const typ = "JWT";

const asked = [
  { id: "PersonIdentificationData", path: "$.vp_token[0].vp", format: "vc+sd-jwt" },
  { id: "WalletAttestation", path: "$.vp_token[1].vp", format: "jwt" }
];

/** What a wallet posts: a JSON text, encoded once more. */
const readAnswer = async (c: Context) => {
  const { response } = texts(await formBody(c), "response");
  try {
    const answer: unknown = JSON.parse(Buffer.from(response, "base64").toString("utf8"));
    if (isRecord(answer)) {
      return answer;
    }
  } catch {
    // refused below, like any other text
  }
  throw new Refusal("response");
};

const checkSubmission = (submission: unknown) => {
  const name = "presentation_submission";
  const { definition_id, id, descriptor_map } = isRecord(submission) ? submission : {};
  texts({ definition_id, id }, "definition_id", "id");
  const descriptors: ReadonlyArray<unknown> = Array.isArray(descriptor_map) ? descriptor_map : [];
  if (descriptors.length !== asked.length) {
    throw new Refusal(name);
  }
  for (const [index, descriptor] of descriptors.entries()) {
    expectMembers(isRecord(descriptor) ? descriptor : {}, asked[index] ?? {}, name);
  }
};

/** The text that a presentation holds, as yet unproven. */
const presentedBy = (presentation: unknown) => {
  try {
    return texts(decodeJwt(String(presentation)), "vp").vp;
  } catch {
    throw new Refusal("vp", typ);
  }
};

/** The key that signs the request object; if that was ordered, a stranger's, under its own or the right name. */
const signingKey = (requestKey: ServerKey, { course }: IssuerState): ServerKey => {
  switch (course) {
    case "unknownKey":
      return createSigningKey();
    case "foreignRequest":
      return { ...createSigningKey(), publicKey: requestKey.publicKey };
    default:
      return requestKey;
  }
};

export const presentationRoutes = ({ prefix }: Issuer, requestKey: ServerKey, own: IssuerState) => {
  const baseUrl = (c: Context) => originOf(c) + prefix;
  const responseUri = (c: Context) => `${baseUrl(c)}/presentation`;

  /** Whose identity is presented, by the wallet that has asked. */
  const readPresentations = async (
    c: Context,
    { client, nonce }: Authorization & { nonce: string },
    presentations: unknown
  ) => {
    const [identity, wallet, ...others] = Array.isArray(presentations) ? presentations : [];
    if (wallet === undefined || others.length > 0) {
      throw new Refusal("vp_token");
    }
    const rules = { typ, audience: responseUri(c), maxAge: 300, once: own.proofs };
    const credential = await readSdJwt(presentedBy(identity), identityKey.publicKey);
    const attested = await verifyAttestation(presentedBy(wallet));
    expectMembers({ wallet: attested.thumbprint }, { wallet: client.thumbprint });
    for (const [text, key] of [
      [identity, credential.holder],
      [wallet, attested.publicKey]
    ]) {
      const { payload } = await verifyToken(String(text), () => key, rules);
      expectMembers(payload, { nonce }, typ);
    }
    return String(credential.claims.tax_id_code).replace("TINIT-", "");
  };

  return new Hono()
    .get("/authorize", async c => {
      const nonce = secret();
      const authorization = openRequest(c, own);
      const request = {
        iss: baseUrl(c),
        iat: now(),
        exp: now() + ticketLifetime,
        state: own.presentations.give({ ...authorization, nonce }),
        nonce,
        response_uri: responseUri(c),
        response_type: "vp_token",
        response_mode: "direct_post.jwt",
        client_id: baseUrl(c),
        client_id_scheme: "entity_id",
        scope: asked.map(({ id }) => id).join(" ")
      };
      const key = signingKey(requestKey, own);
      const { nonce: _, ...short } = request;
      return c.text(
        await signToken(
          key,
          { typ: "oauth-authz-req+jwt" },
          own.course === "shortRequest" ? short : request
        )
      );
    })
    .post("/presentation", async c => {
      if (own.course === "presentation") {
        throw new Refusal("presentation, as ordered");
      }
      const { state, presentation_submission, vp_token } = await readAnswer(c);
      const authorization = own.presentations.take(String(state));
      checkSubmission(presentation_submission);
      const fiscalCode = await readPresentations(c, authorization, vp_token);
      const answer = own.answers.give({ ...authorization, fiscalCode });
      return c.json(
        own.course === "noRedirect"
          ? {}
          : { redirect_uri: `${baseUrl(c)}/response?${new URLSearchParams({ answer })}` }
      );
    })
    .get("/response", async c => {
      const grant = own.answers.take(c.req.query("answer"));
      const outcome =
        own.course === "denied"
          ? { error: "access_denied", error_description: "The document isn't for this citizen" }
          : { code: own.codes.give(grant) };
      const response = await signToken(
        requestKey,
        { typ },
        {
          iss: baseUrl(c),
          aud: grant.client.thumbprint,
          iat: now(),
          exp: now() + ticketLifetime,
          state: grant.state,
          ...outcome
        }
      );
      const field = html`<input type="hidden" name="response" value="${response}">`;
      return c.html(
        page(
          "Torna all'app",
          undefined,
          html`<form method="post" action="${grant.redirectUri}">${own.course === "emptyPage" ? "" : field}</form>`
        )
      );
    });
};
