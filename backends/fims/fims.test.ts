import { toThumbprint } from "@/core/signing/keyInfo";
import { lollipopRequestInit } from "@/core/signing/requestInit";
import { keyStore } from "@/platform/keyStore";
import { RELAY_PATH, type RelayResponse } from "@/platform/simulated/webClient";
import { type RunningBackend, startBackend } from "../testing";
import { addressOf, providerHost, siteHost } from "./state";

let backend: RunningBackend;
beforeEach(async () => {
  backend = await startBackend();
});
afterEach(() => backend.close());

type Headers = Readonly<Record<string, string>>;
type Ask = (
  url: string,
  method: string,
  headers: Headers
) => Promise<{ status: number; location: string; cookies: ReadonlyArray<string> }>;

const directly: Ask = async (url, method, headers) => {
  const answer = await fetch(url, { method, redirect: "manual", headers });
  const location = answer.headers.get("location") ?? "";
  return { status: answer.status, location, cookies: answer.headers.getSetCookie() };
};
const throughRelay: Ask = async (url, method, headers) => {
  const body = JSON.stringify({ url, method, headers });
  const relayed = await fetch(backend.url + RELAY_PATH, { method: "POST", body });
  const { status, headers: received, cookies }: RelayResponse = await relayed.json();
  return { status, location: received.location ?? "", cookies };
};

/** Comes to the provider's first page, as an app does that keeps cookies. */
const begin = async (load: Ask, site: string, token: string) => {
  const cookies = new Map([[providerHost, `_qzsab_iwwm_ubipz=fims-${token}`]]);
  const ask = async (url: string, method = "GET", headers: Headers = {}) => {
    const host = url.split("?")[0]?.includes(providerHost) ? providerHost : siteHost;
    const cookie = cookies.get(host) ?? "";
    const answer = await load(url, method, { cookie, ...headers });
    const received = answer.cookies.map(line => line.split(";")[0]);
    cookies.set(host, [cookie, ...received].filter(Boolean).join("; "));
    return answer;
  };
  const authorize = await ask(`${site}/accesso`);
  const { location: start } = await ask(authorize.location);
  return { ask, to: (step: string) => start.replace(/start$/, step) };
};

const here = () => addressOf(siteHost, backend.url);

test("a phone is led to no name of this server that only the computer itself knows", () => {
  const origins = ["http://localhost:3000", "http://192.168.1.5:3000"];
  expect(origins.map(origin => new URL(addressOf(providerHost, origin)).hostname)).toEqual([
    "127.0.0.1",
    "192.168.1.5"
  ]);
});

test("the provider vouches only for who consents", async () => {
  const { ask, to } = await begin(directly, here(), await backend.signIn());
  expect((await ask(to("answer"))).status).toBe(403);
  await ask(to("consent"), "POST");
  expect((await ask(to("answer"))).status).toBe(302);
  await ask(to("abort"), "POST");
  expect((await ask(to("answer"))).status).toBe(401);
});

test.each<[string, Ask, () => string]>([
  ["on this server", directly, here],
  ["by its own name", throughRelay, () => `https://${siteHost}`]
])(
  "the site %s lets in only whom the device key vouches for, field by field",
  async (_, load, site) => {
    const [own, foreign] = [await keyStore.generate("own"), await keyStore.generate("foreign")];
    const { ask, to } = await begin(load, site(), await backend.signIn(undefined, own));
    await ask(to("consent"), "POST");
    const { location } = await ask(to("answer"));
    const filled = [...new URL(location).searchParams].filter(([, value]) => value !== "");
    const fields = Object.fromEntries(filled);
    const { state = "", ...others } = fields;
    const enter = async (
      keyTag: string,
      nonce: string,
      signed: Readonly<Record<string, string>>
    ) => {
      const publicKey = keyTag === "own" ? own : foreign;
      const keyInfo = { keyTag, publicKey, publicKeyThumbprint: toThumbprint(publicKey) };
      const init = { method: "GET", headers: {} };
      const config = { nonce, customContentToSign: signed };
      const { headers } = await lollipopRequestInit(config, keyInfo, location, init);
      return (await ask(location, "GET", headers)).status;
    };
    expect((await ask(location)).status).toBe(403);
    expect(await enter("foreign", state, fields)).toBe(403);
    expect(await enter("own", "another", fields)).toBe(403);
    expect(await enter("own", state, others)).toBe(403);
    expect(await enter("own", state, fields)).toBe(303);
  }
);
