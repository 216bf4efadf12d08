import type { IssuerConf } from "@/walletProtocol/trust/shapes";
import type { CryptoContext } from "@/walletProtocol/types";
import { authorizeAccess } from "./accessToken";

const mockFetch = jest.fn(() => new Promise(() => undefined));
// as on phones: tests wait longer for their backends
jest.mock("@/app/config", () => ({ ...jest.requireActual("@/app/config"), fetchTimeout: 8000 }));
jest.mock("@/platform/http", () => ({ httpFetch: () => mockFetch() }));
jest.mock("@/walletProtocol/walletProvider/attestation", () => ({
  createClientAssertion: async () => ""
}));

it("a code, which serves only once, waits a minute for its answer", async () => {
  jest.useFakeTimers();
  const address = "https://issuer.example/";
  const server = { pushed_authorization_request_endpoint: address, token_endpoint: address };
  const issuerConf = { oauth_authorization_server: server } as IssuerConf;
  const key: CryptoContext = {
    getPublicKey: async () => ({ kty: "EC", kid: "" }),
    getSignature: async () => ""
  };
  const onEnd = jest.fn();
  authorizeAccess(issuerConf, "code", "client", address, "verifier", {
    walletInstanceAttestation: "",
    wiaCryptoContext: key,
    dPopCryptoContext: key
  }).catch(onEnd);
  await jest.advanceTimersByTimeAsync(59_000);
  expect([mockFetch.mock.calls.length, onEnd.mock.calls.length]).toEqual([1, 0]);
  await jest.advanceTimersByTimeAsync(2000);
  expect(onEnd).toHaveBeenCalled();
});
