/*
 * Plays the wallet against a running verifier: it reads the code, fetches the signed request with
 * an attestation and a proof, and posts an encrypted presentation. `present` does the whole round,
 * and its `Spoilt` argument changes one step of it, so that each refusal is provoked by a single
 * difference from a round that succeeds. The last test leaves the verifier and follows the
 * federation's statements from a member up to its anchor. One backend serves all the tests and is
 * reset before each of them.
 */
import { createHash, randomUUID } from "node:crypto";
import { CompactEncrypt, createLocalJWKSet, decodeJwt, type JSONWebKeySet, jwtVerify } from "jose";
import { documentKey } from "../credentialIssuers/keys";
import { createSigningKey, now, type ServerKey, signToken } from "../lib/tokens";
import { type RunningBackend, startBackend } from "../testing";
import { attest } from "../walletProvider/attestation";

let backend: RunningBackend;
beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend.close());
beforeEach(() => backend.reset());

/**
 * The wallet's key is the attested one and signs the proofs. The holder's is named in the
 * credential and signs the presentation. The stranger's takes the place of either, or of the
 * issuer's.
 */
const wallet = createSigningKey();
const holder = createSigningKey();
const stranger = createSigningKey();

/**
 * The given claims come last, so a test can replace the times too, as the row about age does.
 */
const jwt = (key: ServerKey, header: { typ: string } & Record<string, unknown>, claims: object) =>
  signToken(key, header, { iat: now(), exp: now() + 300, ...claims });
const digest = (text: string) => createHash("sha256").update(text).digest("base64url");
const read = async (response: Response) => ({
  status: response.status,
  body: await response.json()
});

/**
 * Each disclosure is a salt, a name and a value. The credential carries the digests of all three,
 * but by default only the first two are shown, so the birth date stays untold.
 */
const disclosures = [
  ["a", "given_name", "Niccolò"],
  ["b", "document_number", "007312"],
  ["c", "birth_date", "1985-04-12"]
].map(disclosure => Buffer.from(JSON.stringify(disclosure)).toString("base64url"));

/** What goes wrong on the way from the code to the answer. */
interface Spoilt {
  /**
   * Claims laid over those of the proof; an undefined one disappears from the token.
   */
  proof?: object;
  prover?: ServerKey;
  issuer?: ServerKey;
  /**
   * The disclosures sent instead of the first two.
   */
  shown?: ReadonlyArray<string>;
  presenter?: ServerKey;
  /**
   * Claims laid over those of the presentation before it is signed, so its signature still holds.
   */
  presentation?: object;
  answer?: object;
  encryption?: "A256CBC-HS512" | "A256GCM";
}

const verifier = () => `${backend.url}/dorvan/verifier`;

const askRequest = async (uri: string, { proof, prover = wallet }: Spoilt) => {
  // Attests the wallet's key whoever the prover is, so another prover signs a valid proof with a
  // key that the attestation does not name. The issuer has to equal the `iss` of the presentation
  // below.
  const attestation = await attest("http://provider", wallet.publicKey, 60);
  const dpop = await jwt(
    prover,
    { typ: "dpop+jwt", jwk: prover.publicKey },
    { jti: randomUUID(), htm: "GET", htu: uri, ath: digest(attestation), ...proof }
  );
  return read(await fetch(uri, { headers: { authorization: `DPoP ${attestation}`, dpop } }));
};

const requestUri = async () => {
  // The code is base64 of an `openid4vp:` address, whose parameters name the verifier and the
  // request to fetch.
  const code = await (await fetch(`${verifier()}/code`)).text();
  const { searchParams } = new URL(Buffer.from(code, "base64").toString());
  expect(searchParams.get("client_id")).toBe(verifier());
  return searchParams.get("request_uri") ?? "";
};

/** Its keys, out of a configuration that it has signed itself. */
const verifierKeys = async () => {
  const text = await (await fetch(`${verifier()}/.well-known/openid-federation`)).text();
  // Decoding verifies nothing; it only yields the keys for the verification that follows. The keys
  // returned in the end are others, from the metadata: those for requests and encryption.
  const { jwks } = decodeJwt<{ jwks: JSONWebKeySet }>(text);
  const { payload } = await jwtVerify<{
    metadata: { wallet_relying_party: { jwks: JSONWebKeySet } };
  }>(text, createLocalJWKSet(jwks), { issuer: verifier(), subject: verifier() });
  return payload.metadata.wallet_relying_party.jwks;
};

const present = async (spoilt: Spoilt = {}) => {
  const { issuer = documentKey, shown = disclosures.slice(0, 2), presenter = holder } = spoilt;
  const asked = await askRequest(await requestUri(), spoilt);
  // A refused request ends the round here, in the same shape as a refused answer, so one table can
  // cover both halves.
  if (asked.status !== 200) {
    return asked;
  }
  const keys = await verifierKeys();
  // Verifying with the published keys shows that the request was signed by one of them.
  const { payload: request } = await jwtVerify<{ nonce: string; response_uri: string }>(
    asked.body.response,
    createLocalJWKSet(keys)
  );
  const { state, nonce, response_uri, scope } = request;
  // The `kid` names the real issuer even if a stranger signs. The verifier thus finds its key and
  // fails at the signature, not at the search for the issuer.
  const credential = await jwt(
    issuer,
    { typ: "vc+sd-jwt", kid: documentKey.publicKey.kid },
    { vct: "MDL", cnf: { jwk: holder.publicKey }, _sd: disclosures.map(digest) }
  );
  const vp_token = await jwt(
    presenter,
    { typ: "JWT" },
    {
      vp: [credential, ...shown].join("~"),
      iss: "http://provider",
      aud: response_uri,
      nonce,
      ...spoilt.presentation
    }
  );
  // Always describes the first two claims, whatever is shown. Showing all three therefore ends in
  // the refusal about the description.
  const descriptor_map = [0, 1].map(index => ({
    id: scope,
    path: `$.vp_token.verified_claims.claims._sd[${index}]`,
    format: "vc+sd-jwt"
  }));
  const answer = {
    state,
    presentation_submission: { descriptor_map },
    nonce,
    vp_token,
    ...spoilt.answer
  };
  // The configuration lists a key for signatures as well, so the one for encryption is picked by
  // its `use`.
  const key = keys.keys.find(({ use }) => use === "enc") ?? { kty: "" };
  const response = await new CompactEncrypt(Buffer.from(JSON.stringify(answer)))
    .setProtectedHeader({
      alg: "RSA-OAEP-256",
      enc: spoilt.encryption ?? "A256CBC-HS512",
      kid: key.kid
    })
    .encrypt(key);
  // Kept as a function so that a test can send the very same encrypted answer twice.
  const post = async () =>
    read(await fetch(response_uri, { method: "POST", body: new URLSearchParams({ response }) }));
  return { ...(await post()), again: post };
};

test("two claims of a licence are shown, once", async () => {
  const answered = await present();
  expect(answered).toMatchObject({ status: 200, body: { status: "OK" } });
  expect(backend.verifier.state.presented).toEqual({
    given_name: "Niccolò",
    document_number: "007312"
  });
  // The first sending used up the state, so the repetition is refused. The `in` test narrows the
  // type, as a round that ended at the request has no `again`.
  expect("again" in answered && (await answered.again())).toMatchObject({ status: 400 });

  // A request can be fetched once as well, even with a fresh attestation and proof.
  const uri = await requestUri();
  expect((await askRequest(uri, {})).status).toBe(200);
  expect(await askRequest(uri, {})).toMatchObject({ status: 400, body: { detail: "request URI" } });
});

/**
 * Salt and name are those of the real disclosure, but the value differs, so its digest is not
 * among those the issuer signed.
 */
const altered = Buffer.from('["b","document_number","999999"]').toString("base64url");

// Each row names the `detail` expected and the one thing spoilt. For "encryption" the answer is
// properly encrypted, only with an algorithm that the verifier does not accept.
test.each<[string, Spoilt]>([
  ["key of dpop+jwt", { prover: stranger }],
  ["address of dpop+jwt", { proof: { htu: "http://another.example" } }],
  ["method of dpop+jwt", { proof: { htm: "POST" } }],
  ["token digest of dpop+jwt", { proof: { ath: undefined } }],
  ["encryption", { encryption: "A256GCM" }],
  ["nonce of the answer", { answer: { nonce: "another" } }],
  ["state", { answer: { state: "another" } }],
  ["signature of vc+sd-jwt", { issuer: stranger }],
  ["disclosure of vc+sd-jwt", { shown: [altered] }],
  ["signature of JWT", { presenter: stranger }],
  ["audience of JWT", { presentation: { aud: "http://another.example" } }],
  ["age of JWT", { presentation: { iat: 1, exp: 2 } }],
  ["nonce of the presentation", { presentation: { nonce: "another" } }],
  ["issuer of the presentation", { presentation: { iss: "http://another.example" } }],
  ["description of the claims", { shown: disclosures }]
])("refused: %s", async (detail, spoilt) => {
  expect(await present(spoilt)).toMatchObject({ status: 400, body: { detail } });
  // The reset before each test cleared the claims, so a value here would mean that a refused
  // presentation was stored.
  expect(backend.verifier.state.presented).toBeUndefined();
});

/** Who says something of whom, from a member's configuration up to the anchor's word, each signed by a key that the next one names. */
const climb = async (name: string) => {
  const base = `${backend.url}/dorvan/federation/`;
  const fetchText = async (url: string) => (await fetch(url)).text();
  const links: string[] = [];
  // Verifies `token` with the keys listed in `next`, then notes who speaks of whom, without the
  // common start of the addresses.
  const link = async (token: string, next: string) => {
    const { jwks } = decodeJwt<{ jwks: JSONWebKeySet }>(next);
    const { payload } = await jwtVerify(token, createLocalJWKSet(jwks));
    links.push(`${payload.iss} on ${payload.sub}`.replaceAll(base, ""));
  };
  let id = base + name;
  let configuration = await fetchText(`${id}/.well-known/openid-federation`);
  let token = configuration;
  // From "member", its configuration is verified by the registry's statement on it, that statement
  // by the anchor's on the registry, and the last by the anchor's own configuration. That makes
  // three links.
  for (;;) {
    const [superior] =
      decodeJwt<{ authority_hints?: string[] }>(configuration).authority_hints ?? [];
    // No superior means that the anchor is reached; its own configuration has to vouch for the
    // last statement.
    if (superior === undefined) {
      await link(token, configuration);
      return links;
    }
    const statement = await fetchText(`${superior}/fetch?sub=${encodeURIComponent(id)}`);
    await link(token, statement);
    // The superior becomes the next subject, and its statement the next token to verify. Both move
    // together, or a statement would be checked against the wrong keys.
    [id, token] = [superior, statement];
    configuration = await fetchText(`${superior}/.well-known/openid-federation`);
  }
};

test("the federation vouches for its members, as long as its statements hold", async () => {
  expect(await climb("member")).toEqual([
    "member on member",
    "registry on member",
    "anchor on registry"
  ]);
  const stranger = `${backend.url}/dorvan/federation/registry/fetch?sub=http://another.example`;
  expect((await fetch(stranger)).status).toBe(404);
  // A negative lifetime makes the statements expire before they are issued, so `jwtVerify` rejects
  // them with an error that names the claim.
  backend.federation.state.lifetime = "-3600";
  await expect(climb("member")).rejects.toThrow('"exp"');
});
