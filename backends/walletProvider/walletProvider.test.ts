import { createHash, randomUUID, sign } from "node:crypto";
import { calculateJwkThumbprint, type JWK } from "jose";
import { createSigningKey, now, type ServerKey, signToken } from "../lib/tokens";
import { type RunningBackend, startBackend } from "../testing";
import { verifyClientAttestation } from "./clientAttestation";

let backend: RunningBackend;
let token: string;
beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend.close());
beforeEach(async () => {
  backend.reset();
  token = await backend.signIn();
});
afterEach(() => jest.restoreAllMocks());

const baseUrl = () => `${backend.url}/dorvan/wallet-provider`;
const ask = async (method: string, path: string, body?: object) => {
  const response = await fetch(baseUrl() + path, {
    method,
    headers: { authorization: `Bearer ${token}`, "content-type": "application/json" },
    body: body && JSON.stringify(body)
  });
  const text = await response.text();
  return { status: response.status, body: text === "" ? undefined : JSON.parse(text) };
};
const nonce = async (): Promise<string> => (await ask("GET", "/nonce")).body.nonce;

const jwt = (key: ServerKey, header: { typ: string; jwk?: JWK }, claims: object) =>
  signToken(key, header, { iat: now(), exp: now() + 300, ...claims });

const sha256 = (...parts: ReadonlyArray<string | Buffer>) =>
  createHash("sha256")
    .update(Buffer.concat(parts.map(part => Buffer.from(part))))
    .digest();

type Platform = "ios" | "android";

const hardwareSignature = (
  { privateKey }: ServerKey,
  platform: Platform,
  text: string,
  { counter = 1, hashed = text, appRecognitionVerdict = "PLAY_RECOGNIZED" } = {}
) => {
  if (platform === "android") {
    const integrity = { requestHash: sha256(hashed).toString("hex"), appRecognitionVerdict };
    return {
      hardware_signature: sign("sha256", Buffer.from(text), privateKey).toString("base64"),
      integrity_assertion: Buffer.from(JSON.stringify(integrity)).toString("base64url")
    };
  }
  const data = Buffer.concat([sha256("it.zelvo.app"), Buffer.from([0, 0, 0, 0, counter])]);
  return {
    hardware_signature: sign("sha256", sha256(data, sha256(text)), privateKey).toString("base64"),
    integrity_assertion: data.toString("base64")
  };
};

const register = async (hardware: ServerKey, platform: Platform, claims = {}) => {
  const challenge = await nonce();
  return ask("POST", "/wallet-instances", {
    challenge,
    key_attestation: await jwt(
      hardware,
      { typ: "key-attestation+jwt", jwk: hardware.publicKey },
      { challenge, platform, ...claims }
    ),
    hardware_key_tag: "tag"
  });
};

interface Spoilt {
  header?: { typ: string };
  claims?: object;
  evidence?: Parameters<typeof hardwareSignature>[3];
  signer?: ServerKey;
  hardware?: ServerKey;
}

const attest = async (
  wallet: ServerKey,
  hardware: ServerKey,
  platform: Platform,
  { header, claims, evidence, ...keys }: Spoilt = {}
) => {
  const challenge = await nonce();
  const { kid } = wallet.publicKey;
  const text = `{"challenge":"${challenge}","jwk_thumbprint":"${kid}"}`;
  const assertion = await jwt(
    keys.signer ?? wallet,
    { typ: "war+jwt", ...header },
    {
      iss: kid,
      sub: baseUrl(),
      challenge,
      ...hardwareSignature(keys.hardware ?? hardware, platform, text, evidence),
      hardware_key_tag: "tag",
      cnf: { jwk: wallet.publicKey },
      ...claims
    }
  );
  const body = { grant_type: "urn:ietf:params:oauth:grant-type:jwt-bearer", assertion };
  return { ...(await ask("POST", "/token", body)), again: () => ask("POST", "/token", body) };
};

const proof = (wallet: ServerKey, claims: object = {}, signer = wallet) => {
  const { kid } = wallet.publicKey;
  return jwt(
    signer,
    { typ: "jwt-client-attestation-pop" },
    { jti: randomUUID(), aud: "http://issuer", iss: kid, ...claims }
  );
};

let hardware: ServerKey;
let wallet: ServerKey;
let stranger: ServerKey;
beforeEach(() => {
  hardware = createSigningKey();
  wallet = createSigningKey();
  stranger = createSigningKey();
});

test.each<Platform>(["ios", "android"])("a wallet on %s is attested", async platform => {
  expect((await register(hardware, platform)).status).toBe(201);
  const { status, body, again } = await attest(wallet, hardware, platform);
  expect(status).toBe(200);
  expect(await again()).toMatchObject({ status: 400, body: { detail: "nonce" } });

  const once = new Set<string>();
  const present = (text: string) =>
    verifyClientAttestation(`${body.wallet_attestation}~${text}`, {
      audience: "http://issuer",
      once
    });
  const good = await proof(wallet);
  expect(await present(good)).toMatchObject({
    thumbprint: await calculateJwkThumbprint(wallet.publicKey)
  });
  for (const [text, check] of [
    [good, "repeated of jwt-client-attestation-pop"],
    [await proof(wallet, { aud: "http://issuer:80" }), "audience"],
    [await proof(wallet, { iss: "other" }), "issuer"],
    [await proof(wallet, {}, stranger), "signature"]
  ] as const) {
    await expect(present(text)).rejects.toThrow(check);
  }

  jest.spyOn(Date, "now").mockReturnValue(Date.now() + 3_700_000);
  await expect(present(await proof(wallet))).rejects.toThrow("age of wallet-attestation+jwt");
});

test.each<[string, number, Platform, () => Spoilt]>([
  ["type of war+jwt", 400, "ios", () => ({ header: { typ: "jwt" } })],
  ["signature of war+jwt", 400, "ios", () => ({ signer: stranger })],
  ["age of war+jwt", 400, "ios", () => ({ claims: { exp: now() - 120 } })],
  ["key identifier of war+jwt", 400, "ios", () => ({ claims: { iss: stranger.publicKey.kid } })],
  ["subject of war+jwt", 400, "ios", () => ({ claims: { sub: `${baseUrl()}/` } })],
  ["nonce", 400, "ios", () => ({ claims: { challenge: "made up" } })],
  ["hardware signature", 409, "ios", () => ({ hardware: stranger })],
  ["counter", 409, "ios", () => ({ evidence: { counter: 0 } })],
  ["hardware signature", 409, "android", () => ({ hardware: stranger })],
  ["request hash", 409, "android", () => ({ evidence: { hashed: "another text" } })],
  ["app recognition", 409, "android", () => ({ evidence: { appRecognitionVerdict: "UNKNOWN" } })]
])("no attestation for a wrong %s (%i, %s)", async (detail, status, platform, spoil) => {
  await register(hardware, platform);
  expect(await attest(wallet, hardware, platform, spoil())).toMatchObject({
    status,
    body: { detail }
  });
});

test("a wallet is known until it is revoked or replaced", async () => {
  const status = async (key: ServerKey, spoilt?: Spoilt) =>
    (await attest(wallet, key, "android", spoilt)).status;
  await register(hardware, "android");
  expect(await status(hardware, { claims: { hardware_key_tag: "another" } })).toBe(404);

  const revocation = await ask("PUT", "/wallet-instances/current/status", { status: "REVOKED" });
  expect(revocation.status).toBe(204);
  expect(await status(hardware)).toBe(403);

  await register(stranger, "android");
  expect([await status(hardware), await status(stranger)]).toEqual([409, 200]);
});

test("only a phone whose hardware signs the nonce is registered, for who has a session", async () => {
  expect(await register(hardware, "ios", { challenge: "another" })).toMatchObject({
    status: 409,
    body: { detail: "challenge of key-attestation+jwt" }
  });
  const challenge = await nonce();
  jest.spyOn(Date, "now").mockReturnValue(Date.now() + 301_000);
  expect(await attest(wallet, hardware, "ios", { claims: { challenge } })).toMatchObject({
    status: 400,
    body: { detail: "nonce" }
  });
  token = "expired";
  expect((await ask("GET", "/nonce")).status).toBe(401);
});

test("each refusal can be asked for, and comes once", async () => {
  const statuses = [];
  for (const refusal of ["revoked", "unknown", "integrity", "other"] as const) {
    backend.walletProvider.state.nextAnswer = refusal;
    statuses.push((await register(hardware, "ios")).status);
  }
  expect(statuses).toEqual([403, 404, 409, 500]);
  expect((await register(hardware, "ios")).status).toBe(201);
});
