import { type RunningBackend, startBackend } from "@/../backends/testing";
import { createSession } from "@/session/session";
import { createDorvanFetch, DorvanSessionExpiredError } from "./walletProvider";

let backend: RunningBackend;
beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend.close());

it("the session's token of the moment goes to the provider alone; its end is told apart", async () => {
  const path = "/dorvan/wallet-provider/nonce";
  const { port } = new URL(backend.url);
  const [provider, stranger] = ["127.0.0.1", "localhost"].map(host => `http://${host}:${port}`);
  const first = await backend.signIn();
  const session = createSession(first, {}, provider);
  const ask = createDorvanFetch(session, provider);
  await ask(`${provider}${path}`, { headers: { Authorization: "mine" } });

  // a renewal that ends while the former token is refused
  backend.expireSessions();
  const next = await backend.signIn();
  session.renewal = Promise.resolve().then(() => {
    session.replaceToken(next);
    session.renewal = undefined;
  });
  expect((await ask(`${provider}${path}`)).status).toBe(200);

  backend.expireSessions();
  await expect(ask(`${provider}${path}`)).rejects.toBeInstanceOf(DorvanSessionExpiredError);
  expect((await ask(`${stranger}${path}`)).status).toBe(401);
  const tokens = backend.requests(path).map(({ headers }) => headers.authorization);
  expect(tokens[0]).toBe(`Bearer ${first}`);
  expect(tokens.slice(-3)).toEqual([`Bearer ${next}`, `Bearer ${next}`, undefined]);
});
