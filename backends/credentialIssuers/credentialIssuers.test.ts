/** A wallet of its own walks the whole way over HTTP: everything that it signs is made here, with `jose`. */
import { createHash, createPublicKey, generateKeyPairSync, randomUUID, verify } from "node:crypto";
import {
  calculateJwkThumbprint,
  compactVerify,
  decodeJwt,
  importJWK,
  type JWK,
  type JWTPayload,
  SignJWT
} from "jose";
import { mariaRossi } from "../data/citizens";
import { jwkOf, signToken } from "../lib/tokens";
import { type RunningBackend, startBackend } from "../testing";
import { providerKey } from "../walletProvider/clientAttestation";

let backend: RunningBackend;
beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend.close());
beforeEach(() => backend.reset());

const makeKey = async () => {
  const { privateKey, publicKey } = generateKeyPairSync("ec", { namedCurve: "P-256" });
  const jwk = jwkOf(publicKey);
  return { privateKey, jwk: { ...jwk, kid: await calculateJwkThumbprint(jwk, "sha256") } };
};
type Key = Awaited<ReturnType<typeof makeKey>>;

const digest = (text: string, encoding: "base64url" | "hex" = "base64url") =>
  createHash("sha256").update(text).digest(encoding);

/** Changes one kind of token before it is signed, so that only one check can refuse it. */
interface Spoilt {
  typ: string;
  claims?: Readonly<Record<string, unknown>>;
  /** "known": the header names it as well */
  byAnotherKey?: "hidden" | "known";
  /** only this one of several tokens of the kind, counted from 0 */
  only?: number;
}

class Refused extends Error {}

const answered = async (answer: Response, status: number) => {
  if (answer.status !== status) {
    throw new Refused(`${answer.status} ${(await answer.json()).detail ?? ""}`.trim());
  }
  return answer;
};

const form = (fields: Readonly<Record<string, string>>, headers = {}): RequestInit => ({
  method: "POST",
  body: new URLSearchParams(fields),
  headers
});

const linkTo = async (answer: Response, text: string) => {
  const links = [...(await answer.text()).matchAll(/href="([^"]+)"/g)];
  const found = links.map(([, link = ""]) => link.replaceAll("&amp;", "&"));
  return found.find(link => link.includes(text)) ?? `no link with ${text}`;
};

interface Credential {
  text: string;
  key: Key;
}
type Ending = "spid" | "card" | "app";
const redirectUri = "zelvowallet://credential";

const createWallet = async (spoilt?: Spoilt) => {
  const walletKey = await makeKey();
  const proofKey = await makeKey();
  const stranger = await makeKey();
  const met = new Map<string, number>();
  const clientId = walletKey.jwk.kid;
  const attestation = await signToken(
    providerKey,
    { typ: "wallet-attestation+jwt" },
    { iss: "provider", cnf: { jwk: walletKey.jwk } }
  );
  const { hostname } = new URL(backend.url);
  const audience = `http://${hostname}`;

  const sign = (typ: string, key: Key, claims: JWTPayload, header = {}) => {
    const count = met.get(typ) ?? 0;
    met.set(typ, count + 1);
    const isSpoilt = spoilt?.typ === typ && (spoilt.only ?? count) === count;
    const now = Math.floor(Date.now() / 1000);
    return new SignJWT({
      jti: randomUUID(),
      iat: now,
      exp: now + 300,
      ...claims,
      ...(isSpoilt && spoilt?.claims)
    })
      .setProtectedHeader({
        alg: "ES256",
        typ,
        ...header,
        ...(isSpoilt && spoilt?.byAnotherKey === "known" && { jwk: stranger.jwk })
      })
      .sign(isSpoilt && spoilt?.byAnotherKey ? stranger.privateKey : key.privateKey);
  };
  const assertion = async () => {
    const typ = "jwt-client-attestation-pop";
    const claims = { aud: audience, iss: clientId };
    return `${attestation}~${await sign(typ, walletKey, claims, { kid: clientId })}`;
  };
  const client_assertion_type =
    "urn:ietf:params:oauth:client-assertion-type:jwt-client-attestation";
  const dpop = (htu: string, ath?: string) =>
    sign("dpop+jwt", proofKey, { htm: "POST", htu, ath }, { jwk: proofKey.jwk });

  const configurationOf = async (path: string) => {
    const answer = await fetch(`${backend.url}/dorvan/${path}/.well-known/openid-federation`);
    // biome-ignore lint/suspicious/noExplicitAny: read as it comes, like every answer here
    return decodeJwt<any>(await answer.text()).metadata;
  };

  /** Asks for a document; ends with the address at which the citizen has to go on. */
  const ask = async (path: string, type: string) => {
    const conf = await configurationOf(path);
    const server = conf.oauth_authorization_server;
    const { format } = conf.openid_credential_issuer.credential_configurations_supported[type];
    const codeVerifier = randomUUID() + randomUUID();
    const client_assertion = await assertion();
    const common = {
      response_type: "code",
      client_id: clientId,
      code_challenge: digest(codeVerifier),
      code_challenge_method: "S256"
    };
    const definition = { credential_configuration_id: type, format, type: "openid_credential" };
    const request = await sign(
      "jwk",
      walletKey,
      {
        ...common,
        aud: audience,
        iss: clientId,
        response_mode: server.response_modes_supported[0],
        state: "s".repeat(32),
        authorization_details: [definition],
        redirect_uri: redirectUri,
        client_assertion_type,
        client_assertion
      },
      { kid: clientId }
    );
    const answer = await answered(
      await fetch(
        server.pushed_authorization_request_endpoint,
        form({ ...common, request, client_assertion_type, client_assertion })
      ),
      201
    );
    const { request_uri } = await answer.json();
    const query = new URLSearchParams({ client_id: clientId, request_uri });
    const address = `${server.authorization_endpoint}?${query}`;
    return { conf, codeVerifier, definition, address };
  };
  type Asked = Awaited<ReturnType<typeof ask>>;

  const obtain = async ({ conf, codeVerifier, definition }: Asked, code: string) => {
    const { token_endpoint } = conf.oauth_authorization_server;
    const { credential_endpoint } = conf.openid_credential_issuer;
    const token = await answered(
      await fetch(
        token_endpoint,
        form(
          {
            grant_type: "authorization_code",
            client_id: clientId,
            code,
            redirect_uri: redirectUri,
            code_verifier: spoilt?.typ === "code_verifier" ? "x" : codeVerifier,
            client_assertion_type,
            client_assertion: await assertion()
          },
          { DPoP: await dpop(token_endpoint) }
        )
      ),
      200
    );
    const access = await token.json();
    expect(access.authorization_details).toEqual([definition]);
    const key = await makeKey();
    const request = async () => {
      const jwt = await sign(
        "openid4vci-proof+jwt",
        key,
        { nonce: access.c_nonce, aud: credential_endpoint, iss: clientId },
        { jwk: key.jwk }
      );
      const answer = await fetch(credential_endpoint, {
        method: "POST",
        headers: {
          "Content-Type": "application/json",
          DPoP: await dpop(credential_endpoint, digest(access.access_token)),
          Authorization: `${access.token_type} ${access.access_token}`
        },
        body: JSON.stringify({
          credential_definition: { type: [definition.credential_configuration_id] },
          format: definition.format,
          proof: { jwt, proof_type: "jwt" }
        })
      });
      return (await answered(answer, 200)).json();
    };
    const { credential }: { credential: string } = await request();
    return { text: credential, key, conf, request };
  };

  /** Each way ends at the wallet's own address. */
  const identify = async (address: string, way: Ending, citizen: string) => {
    const hint = way === "spid" ? "https://spid.example" : "https://cie.example/SAML2/POST/SSO";
    const start = `${address}&${new URLSearchParams({ idphint: hint })}`;
    const proof = { method: "POST", body: JSON.stringify({ citizen }) };
    if (way === "app") {
      return (await (await fetch(start, proof)).json()).url;
    }
    const provider = await answered(await fetch(start), 200);
    let end = await linkTo(provider, way === "spid" ? `citizen=${citizen}` : "card-reading");
    if (way === "card") {
      const { url } = await (await fetch(end, proof)).json();
      end = await linkTo(await fetch(url), `citizen=${citizen}`);
    }
    const answer = await fetch(end, { redirect: "manual" });
    return answer.headers.get("location") ?? "";
  };

  const obtainIdentity = async (way: Ending = "spid", citizen = mariaRossi) => {
    const asked = await ask("identity-provider", "PersonIdentificationData");
    const { searchParams, protocol } = new URL(await identify(asked.address, way, citizen));
    expect([protocol, searchParams.get("state")]).toEqual(["zelvowallet:", "s".repeat(32)]);
    return obtain(asked, searchParams.get("code") ?? "");
  };

  const obtainDocument = async (identity: Credential, type = "MDL") => {
    const asked = await ask("attestation-provider", type);
    const requestObject = await (await fetch(asked.address)).text();
    const [relyingPartyKey] = asked.conf.wallet_relying_party.jwks.keys;
    await compactVerify(requestObject, await importJWK(relyingPartyKey));
    const { nonce, state, response_uri = "" } = decodeJwt<Record<string, string>>(requestObject);
    const present = (vp: string, key: Key) => sign("JWT", key, { vp, nonce, aud: response_uri });
    const answer = {
      state,
      presentation_submission: {
        definition_id: randomUUID(),
        id: randomUUID(),
        descriptor_map: [
          { id: "PersonIdentificationData", path: "$.vp_token[0].vp", format: "vc+sd-jwt" },
          { id: "WalletAttestation", path: "$.vp_token[1].vp", format: "jwt" }
        ]
      },
      vp_token: [await present(identity.text, identity.key), await present(attestation, walletKey)]
    };
    const response = Buffer.from(JSON.stringify(answer)).toString("base64");
    const posted = await answered(await fetch(response_uri, form({ response })), 200);
    const page = await (await fetch((await posted.json()).redirect_uri)).text();
    const [, jwt = ""] = /<input [^>]*name="response" value="([^"]+)"/.exec(page) ?? [];
    return obtain(asked, String(decodeJwt(jwt).code));
  };

  const askStatus = async ({ text, key, conf }: Awaited<ReturnType<typeof obtain>>) => {
    const { status_attestation_endpoint } = conf.openid_credential_issuer;
    const credential_pop = await sign(
      "status-attestation-request+jwt",
      key,
      {
        aud: status_attestation_endpoint,
        credential_hash: digest(text.split("~")[0] ?? "", "hex"),
        credential_hash_alg: "S256"
      },
      { kid: key.jwk.kid }
    );
    const body = JSON.stringify({ credential_pop });
    const answer = await answered(
      await fetch(status_attestation_endpoint, { method: "POST", body }),
      201
    );
    return decodeJwt((await answer.json()).status_attestation);
  };
  return { ask, identify, obtain, obtainIdentity, obtainDocument, askStatus };
};

/** Everything that a wallet does, up to the first refusal. */
const walk = async (spoilt?: Spoilt, citizen?: string) => {
  const wallet = await createWallet(spoilt);
  const licence = await wallet.obtainDocument(await wallet.obtainIdentity("spid", citizen));
  return { licence, status: await wallet.askStatus(licence) };
};

/** What stands in a credential that its issuer has signed. */
const claimsOf = async ({
  text,
  conf
}: {
  text: string;
  conf: { openid_credential_issuer: { jwks: { keys: JWK[] } } };
}) => {
  const [jwt = "", ...disclosures] = text.split("~").filter(part => part !== "");
  const [key = { kty: "" }] = conf.openid_credential_issuer.jwks.keys;
  await compactVerify(jwt, await importJWK(key));
  const digests = decodeJwt<{ _sd: string[] }>(jwt)._sd;
  expect(disclosures.map(text => digests.includes(digest(text)))).not.toContain(false);
  return Object.fromEntries(
    disclosures.map(text => JSON.parse(Buffer.from(text, "base64url").toString()).slice(1))
  );
};

test.each<Ending>(["spid", "card", "app"])(
  "an identity by %s opens the way to a licence",
  async way => {
    const wallet = await createWallet();
    const identity = await wallet.obtainIdentity(way);
    expect(await claimsOf(identity)).toMatchObject({
      family_name: "Rossi",
      tax_id_code: `TINIT-${mariaRossi}`,
      iat: expect.any(Number)
    });
    const licence = await wallet.obtainDocument(identity);
    const { driving_privileges_details, portrait } = await claimsOf(licence);
    expect(JSON.parse(driving_privileges_details)).toHaveLength(3);
    expect(portrait).toMatch(/^data:image\/jpeg;base64,/);
    expect(await wallet.askStatus(licence)).toMatchObject({ cnf: { jwk: licence.key.jwk } });
  }
);

const old = { iat: 1_700_000_000, exp: 1_700_000_300 };

test.each<[string, Omit<Spoilt, "typ">]>([
  ["signature of jwt-client-attestation-pop", { byAnotherKey: "hidden" }],
  ["audience of jwt-client-attestation-pop", { claims: { aud: "http://localhost:80" } }],
  ["age of jwt-client-attestation-pop", { claims: old }],
  ["repeated of jwt-client-attestation-pop", { claims: { jti: "one" } }],
  ["signature of jwk", { byAnotherKey: "hidden" }],
  ["audience of jwk", { claims: { aud: "http://localhost/par" } }],
  ["code_challenge of jwk", { claims: { code_challenge: "another" } }],
  ["client_assertion of jwk", { claims: { client_assertion: "another" } }],
  ["authorization_details of jwk", { claims: { authorization_details: [] } }],
  ["code_verifier", {}],
  ["signature of dpop+jwt", { byAnotherKey: "hidden" }],
  ["method of dpop+jwt", { claims: { htm: "GET" } }],
  ["address of dpop+jwt", { claims: { htu: "http://localhost/token" } }],
  ["token digest of dpop+jwt", { claims: { ath: "another" }, only: 1 }],
  ["key of dpop+jwt", { byAnotherKey: "known", only: 1 }],
  ["signature of openid4vci-proof+jwt", { byAnotherKey: "hidden" }],
  ["audience of openid4vci-proof+jwt", { claims: { aud: "http://localhost" } }],
  ["nonce of openid4vci-proof+jwt", { claims: { nonce: "another" } }],
  ["signature of JWT", { byAnotherKey: "hidden", only: 0 }],
  ["signature of JWT", { byAnotherKey: "hidden", only: 1 }],
  ["audience of JWT", { claims: { aud: "http://localhost" } }],
  ["nonce of JWT", { claims: { nonce: "another" }, only: 1 }],
  ["signature of status-attestation-request+jwt", { byAnotherKey: "hidden" }],
  ["audience of status-attestation-request+jwt", { claims: { aud: "http://localhost" } }]
])("refused: %s %j", async (detail, spoilt) => {
  const typ = detail.replace(/.* of /, "");
  await expect(walk({ ...spoilt, typ })).rejects.toThrow(new Refused(`400 ${detail}`));
});

test("request, code and nonce serve once", async () => {
  const wallet = await createWallet();
  const asked = await wallet.ask("identity-provider", "PersonIdentificationData");
  const end = await wallet.identify(asked.address, "app", mariaRossi);
  expect((await fetch(`${asked.address}&idphint=x`)).status).toBe(400);
  const code = new URL(end).searchParams.get("code") ?? "";
  const { request } = await wallet.obtain(asked, code);
  await expect(request()).rejects.toThrow("400 nonce of openid4vci-proof+jwt");
  await expect(wallet.obtain(asked, code)).rejects.toThrow("400 code");
});

test.each([
  ["signature", "400 signature of vc+sd-jwt"],
  ["claim", "400 disclosure of vc+sd-jwt"],
  ["holder", "400 signature of JWT"],
  ["date", "400 age of vc+sd-jwt"]
] as const)("an identity with a flawed %s is no way to a licence", async (flaw, refusal) => {
  backend.identityIssuer.state.flaw = flaw;
  await expect(walk()).rejects.toThrow(refusal);
});

test("who has no licence gets none", async () => {
  await expect(walk(undefined, "FRRGLI92C47D612Z")).rejects.toThrow("404");
});

test("a licence that comes later is announced, and then there", async () => {
  backend.documentIssuer.state.course = "later";
  await expect(walk()).rejects.toThrow("201");
  expect(backend.state.citizens.get(mariaRossi)?.messages.at(-1)?.markdown).toContain(
    "zelvoit://dorvan/credential/issuance?credentialType=MDL"
  );
  await walk();
});

test("a licence as mdoc is signed over the digests of what it holds", async () => {
  backend.documentIssuer.state.format = "vc+mdoc-cbor";
  const { licence } = await walk();
  const { decode, encode, Tagged } = await import("cborg");
  const read = (bytes: Uint8Array) =>
    decode(bytes, { useMaps: true, tags: Tagged.preserve(0, 24, 1004) });
  const document = read(Buffer.from(licence.text, "base64url"));
  const [algorithm, , payload, signature] = document.get("issuerAuth");
  const [jwk] = licence.conf.openid_credential_issuer.jwks.keys;
  const key = {
    key: createPublicKey({ key: jwk, format: "jwk" }),
    dsaEncoding: "ieee-p1363"
  } as const;
  const signed = encode(["Signature1", algorithm, new Uint8Array(), payload]);
  expect(verify("sha256", signed, key, signature)).toBe(true);

  const security = read(read(payload).value);
  const device = security.get("deviceKeyInfo").get("deviceKey");
  expect(Buffer.from(device.get(-2)).toString("base64url")).toBe(licence.key.jwk.x);
  const [namespace = ""] = document.get("nameSpaces").keys();
  const claims = document
    .get("nameSpaces")
    .get(namespace)
    .map((item: { value: Uint8Array }) => {
      const claim = read(item.value);
      const expected = security.get("valueDigests").get(namespace).get(claim.get("digestID"));
      expect(createHash("sha256").update(encode(item)).digest().equals(expected)).toBe(true);
      return [claim.get("elementIdentifier"), claim.get("elementValue")];
    });
  expect(Object.fromEntries(claims)).toMatchObject({
    family_name: "Rossi",
    birth_date: { tag: 1004, value: "1985-04-12" },
    portrait: expect.any(Uint8Array)
  });
});
