/** Registers the wallet of each citizen's phone, and attests to issuers that it is one. */
import { type Context, Hono } from "hono";
import type { Ground } from "../ground";
import { answerEntityConfiguration } from "../lib/entityConfiguration";
import { jsonBody, originOf, problem, type Signed, signedIn, texts } from "../lib/http";
import { choice, type PanelSection } from "../lib/panel";
import { createTickets } from "../lib/tickets";
import { Refusal } from "../lib/tokens";
import { attest, readAttestationRequest } from "./attestation";
import { providerKey } from "./clientAttestation";
import { checkHardwareSignature, type Hardware } from "./hardware";
import { readKeyAttestation } from "./keyAttestation";

const prefix = "/dorvan/wallet-provider";
const baseUrl = (c: Context) => originOf(c) + prefix;

interface Instance {
  hardwareKeyTag: string;
  hardware: Hardware;
  isRevoked: boolean;
  attestations: number;
}

const jwtBearer = "urn:ietf:params:oauth:grant-type:jwt-bearer";

const refusals = {
  revoked: { status: 403, title: "The wallet instance is revoked" },
  unknown: { status: 404, title: "There is no such wallet instance" },
  integrity: { status: 409, title: "The wallet instance failed the integrity check" },
  other: { status: 500, title: "The wallet provider is out of order" }
} as const;

const refuse = (c: Context, name: keyof typeof refusals, detail?: string) => {
  const { status, title } = refusals[name];
  return problem(c, status, title, { type: `${baseUrl(c)}/problems/${name}`, detail });
};

const nextAnswers = {
  "": "Answers as things are",
  revoked: "Next answer: revoked (403)",
  unknown: "Next answer: unknown (404)",
  integrity: "Next answer: integrity failed (409)",
  other: "Next answer: a failure (500)"
};

/** By seconds. */
const lifetimes = {
  "60": "Attestations last a minute",
  "3600": "Attestations last an hour",
  "86400": "Attestations last a day"
};

export const walletProvider = ({ state, control, remember }: Ground) => {
  const own = remember(() => ({
    nonces: createTickets<undefined>("nonce", 5 * 60),
    /** by fiscal code */
    instances: new Map<string, Instance>(),
    /** what the next registration or attestation meets */
    nextAnswer: "" as keyof typeof nextAnswers,
    /** of attestations, in seconds */
    lifetime: "3600" as keyof typeof lifetimes
  }));

  const orderedRefusal = (c: Context) => {
    const name = own.nextAnswer;
    own.nextAnswer = "";
    return name === "" ? undefined : refuse(c, name);
  };
  /** What the phone's hardware should vouch for, and doesn't, is answered in a way of its own. */
  const unlessHardwareFails = (c: Context, work: () => Promise<Response>) =>
    work().catch((error: unknown) => {
      if (error instanceof Refusal) {
        return refuse(c, "integrity", error.message);
      }
      throw error;
    });

  const routes = new Hono<Signed>()
    .get("/.well-known/openid-federation", c =>
      answerEntityConfiguration(c, {
        id: baseUrl(c),
        key: providerKey,
        metadata: {
          federation_entity: { organization_name: "Zelvo" },
          wallet_provider: {
            token_endpoint: `${baseUrl(c)}/token`,
            grant_types_supported: [jwtBearer],
            token_endpoint_auth_methods_supported: ["private_key_jwt"],
            token_endpoint_auth_signing_alg_values_supported: ["ES256"],
            jwks: { keys: [providerKey.publicKey] }
          }
        }
      })
    )
    .use(signedIn(state))
    .get("/nonce", c => c.json({ nonce: own.nonces.give(undefined) }))
    .post("/wallet-instances", async c => {
      const { challenge, key_attestation, hardware_key_tag } = texts(
        await jsonBody(c),
        "challenge",
        "key_attestation",
        "hardware_key_tag"
      );
      own.nonces.take(challenge);
      return (
        orderedRefusal(c) ??
        unlessHardwareFails(c, async () => {
          own.instances.set(c.get("session").fiscalCode, {
            hardwareKeyTag: hardware_key_tag,
            hardware: await readKeyAttestation(key_attestation, challenge, hardware_key_tag),
            isRevoked: false,
            attestations: 0
          });
          return c.body(null, 201);
        })
      );
    })
    .post("/token", async c => {
      const { grant_type, assertion } = texts(await jsonBody(c), "grant_type", "assertion");
      if (grant_type !== jwtBearer) {
        throw new Refusal("grant_type");
      }
      const request = await readAttestationRequest(assertion, baseUrl(c));
      own.nonces.take(request.challenge);
      const ordered = orderedRefusal(c);
      if (ordered !== undefined) {
        return ordered;
      }
      const instance = own.instances.get(c.get("session").fiscalCode);
      if (instance?.hardwareKeyTag !== request.hardwareKeyTag) {
        return refuse(c, "unknown");
      }
      if (instance.isRevoked) {
        return refuse(c, "revoked");
      }
      return unlessHardwareFails(c, async () => {
        checkHardwareSignature(instance.hardware, request.signed);
        instance.attestations += 1;
        const wallet_attestation = await attest(
          baseUrl(c),
          request.publicKey,
          Number(own.lifetime)
        );
        return c.json({ wallet_attestation });
      });
    })
    .put("/wallet-instances/current/status", async c => {
      const { status } = texts(await jsonBody(c), "status");
      if (status !== "REVOKED") {
        throw new Refusal("status");
      }
      const instance = own.instances.get(c.get("session").fiscalCode);
      if (instance === undefined) {
        return refuse(c, "unknown");
      }
      instance.isRevoked = true;
      return c.body(null, 204, { "content-type": "application/json" });
    });

  const panel = (): PanelSection => {
    const citizen = control.lastCitizen();
    const instance = citizen && own.instances.get(citizen.profile.fiscal_code);
    return {
      title: "Wallet provider",
      note:
        instance === undefined
          ? "The citizen's wallet isn't registered."
          : `The citizen's wallet (${instance.hardware.platform}) is ${instance.isRevoked ? "revoked" : "registered"}, and was attested ${instance.attestations} times.`,
      controls: [
        choice("Next answer to the wallet", own.nextAnswer, nextAnswers, name => {
          own.nextAnswer = name;
        }),
        choice("An attestation lasts", own.lifetime, lifetimes, lifetime => {
          own.lifetime = lifetime;
        })
      ]
    };
  };
  return { prefix, state: own, routes, panel };
};
