import { type KeyInfo, toThumbprint } from "@/core/signing/keyInfo";
import { lollipopFetch } from "@/core/signing/lollipopFetch";
import { keyStore } from "@/platform/keyStore";
import { type RunningBackend, startBackend } from "../testing";

let backend: RunningBackend;
beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend.close());

const newKey = async (keyTag: string): Promise<KeyInfo> => {
  const publicKey = await keyStore.generate(keyTag);
  return { keyTag, publicKey, publicKeyThumbprint: toThumbprint(publicKey) };
};

const headers = (token: string) => ({ Authorization: `Bearer ${token}` });

const certificates = () => {
  const message = backend.state.citizens
    .get("RSSMRA85D52H501P")
    ?.messages.find(({ subject }) => subject.startsWith("I certificati"));
  return `${backend.url}/api/v1/third-party-messages/${message?.id}`;
};

test("a third party's content is for the session's own key", async () => {
  const own = await newKey("own");
  const other = await newKey("other");
  const token = await backend.signIn(undefined, own.publicKey);
  const init = { method: "GET", headers: headers(token) };
  const signed = (key: KeyInfo) => lollipopFetch({ nonce: "n" }, key)(certificates(), init);

  expect((await signed(own)).status).toBe(200);
  expect((await signed(other)).status).toBe(403);
  expect((await fetch(certificates(), init)).status).toBe(403);
  // a phone without a usable key downloads unsigned
  expect((await fetch(`${certificates()}/attachments/residenza`, init)).status).toBe(200);
});

describe("the renewal of a session", () => {
  const renew = async (key: KeyInfo, nonce?: string) => {
    const json = { method: "POST", headers: { "Content-Type": "application/json" }, body: "{}" };
    const generated = await fetch(`${backend.url}/api/v1/fast-login/nonce/generate`, json);
    const config = { nonce: nonce ?? (await generated.json()).nonce };
    return lollipopFetch(config, key)(`${backend.url}/api/v1/fast-login`, json);
  };

  test("gives a new token for a signed nonce, and the old one ends", async () => {
    const key = await newKey("renewal");
    const old = await backend.signIn(undefined, key.publicKey);
    const { token } = await (await renew(key)).json();
    const status = async (bearer: string) =>
      (await fetch(`${backend.url}/api/v1/session`, { headers: headers(bearer) })).status;
    expect([await status(token), await status(old)]).toEqual([200, 401]);
  });

  test("outlives an expired token, but neither a logout nor a foreign nonce", async () => {
    const key = await newKey("end");
    await backend.signIn(undefined, key.publicKey);
    backend.expireSessions();
    expect((await renew(key, "made up")).status).toBe(401);
    const { token } = await (await renew(key)).json();
    await fetch(`${backend.url}/logout`, { method: "POST", headers: headers(token) });
    expect((await renew(key)).status).toBe(403);
  });
});
