import { generateKeyPairSync } from "node:crypto";
import { inflateRawSync } from "node:zlib";
import { calculateJwkThumbprint, type JWK } from "jose";
import { RELAY_PATH, type RelayResponse } from "@/platform/simulated/webClient";
import { jwkOf } from "../lib/tokens";
import { type RunningBackend, startBackend } from "../testing";

let backend: RunningBackend;
beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend.close());
beforeEach(() => backend.reset());

const newKey = () => jwkOf(generateKeyPairSync("ec", { namedCurve: "P-256" }).publicKey);

const keyHeaders = (key: JWK) => ({
  "x-tallix-lollipop-pub-key": Buffer.from(JSON.stringify(key)).toString("base64"),
  "x-tallix-lollipop-pub-key-hash-algo": "sha256",
  "x-tallix-login-type": "LV"
});

const follow = async (address: string, headers: Record<string, string> = {}) => {
  const answer = await fetch(address, { headers, redirect: "manual" });
  return { answer, next: new URL(answer.headers.get("location") ?? "none:") };
};

const requestIdOf = (provider: URL) =>
  / ID="([^"]+)"/.exec(
    inflateRawSync(Buffer.from(provider.searchParams.get("SAMLRequest") ?? "", "base64")).toString()
  )?.[1];

const login = (entity = "posteid", level = 2) =>
  `${backend.url}/login?authLevel=SpidL${level}&entityID=${entity}&RelayState=zelvo`;

const linksOf = async (address: string | URL) =>
  [...(await (await fetch(address)).text()).matchAll(/href="([^"]+)"/g)].map(([, link]) =>
    (link ?? "").replaceAll("&amp;", "&")
  );

const linkTo = (links: ReadonlyArray<string>, text: string) => {
  const found = links.find(link => link.includes(text));
  if (found === undefined) {
    throw new Error(`No link holds "${text}": ${links.join(" ")}`);
  }
  return found;
};

test("a login leads over the provider's page to a session of the device's key", async () => {
  const key = newKey();
  const reference = `sha256-${await calculateJwkThumbprint(key, "sha256")}`;
  const { next: provider } = await follow(login(), keyHeaders(key));
  expect(requestIdOf(provider)).toBe(reference);
  expect(provider.origin).not.toBe(backend.url);

  const { next: end } = await follow(linkTo(await linksOf(provider), "citizen=RSSMRA85D52H501P"));
  expect(end.origin + end.pathname).toBe(`${backend.url}/profile.html`);
  const authorization = `Bearer ${end.searchParams.get("token")}`;
  const session = await fetch(`${backend.url}/api/v1/session`, { headers: { authorization } });
  expect(await session.json()).toMatchObject({ lollipopAssertionRef: reference });
});

test.each([
  ["it-IT,it;q=0.9,en;q=0.8", "RSSMRA85D52H501P"],
  ["en-GB,en;q=0.9", "CLRMME90P61Z114T"]
])("a browser that speaks %s is first offered a citizen who does", async (language, citizen) => {
  const { next: provider } = await follow(login());
  const body = JSON.stringify({ url: provider.href });
  const headers = { "accept-language": language };
  const answer = await fetch(backend.url + RELAY_PATH, { method: "POST", body, headers });
  const page: RelayResponse = await answer.json();
  expect(/citizen=(\w+)/.exec(Buffer.from(page.body, "base64").toString())?.[1]).toBe(citizen);
});

test("a provider's refusal ends on the error page, and the request can't be used again", async () => {
  const { next: provider } = await follow(login());
  const links = await linksOf(provider);
  expect((await follow(linkTo(links, "errorCode=22"))).next.href).toBe(
    `${backend.url}/error.html?errorCode=22`
  );
  expect((await follow(linkTo(links, "citizen="))).next.href).toBe(`${backend.url}/error.html`);
});

test("on demand, the next request bears the identifier of another key", async () => {
  const key = newKey();
  const reference = `sha256-${await calculateJwkThumbprint(key, "sha256")}`;
  await fetch(linkTo(await linksOf((await follow(login())).next), "wrong-request"));
  expect(requestIdOf((await follow(login(), keyHeaders(key))).next)).not.toBe(reference);
  expect(requestIdOf((await follow(login(), keyHeaders(key))).next)).toBe(reference);
});

test.each([
  ["the card reader", 3, "OpenApp"],
  ["the CieID app", 2, "livello2"]
])("%s gets the address of the consent page", async (_, level, marker) => {
  const { next: provider } = await follow(login("xx_servizicie", level));
  const { next } = await follow(provider.href);
  const address = level === 3 ? next.href : linkTo(await linksOf(provider), marker);
  expect(address).toContain(marker);
  const read = await fetch(address, {
    method: "POST",
    body: JSON.stringify({ citizen: "BNCLCU98M14F205E" })
  });
  const { url } = await read.json();
  const links = await linksOf(url);
  expect((await follow(linkTo(links, "citizen=BNCLCU98M14F205E"))).next.pathname).toBe(
    "/profile.html"
  );
});

test.each([
  ["the right password", { username: "RSSMRA85D52H501P", password: "prova" }, 200],
  ["a wrong password", { username: "RSSMRA85D52H501P", password: "x" }, 401],
  ["a stranger", { username: "RSSMRA85D52H501X", password: "prova" }, 401]
])("the test login with %s", async (_, body, status) => {
  const answer = await fetch(`${backend.url}/test-login`, {
    method: "POST",
    body: JSON.stringify(body)
  });
  expect(answer.status).toBe(status);
});
