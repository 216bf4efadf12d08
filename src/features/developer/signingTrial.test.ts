import { type RunningBackend, startBackend } from "@/../backends/testing";
import { type KeyInfo, toThumbprint } from "@/core/signing/keyInfo";
import { keyStore } from "@/platform/keyStore";
import { trySigning } from "./signingTrial";

let backend: RunningBackend;
let keyInfo: KeyInfo;
let token: string;
beforeAll(async () => {
  backend = await startBackend();
  const publicKey = await keyStore.generate("device");
  keyInfo = { keyTag: "device", publicKey, publicKeyThumbprint: toThumbprint(publicKey) };
  token = await backend.signIn(undefined, publicKey);
});
afterAll(() => backend.close());

const attempt = (signBody = true, url = backend.url, key = keyInfo) =>
  trySigning(url, key, { token, message: "così è –\n🙂", signBody });

it("shows which headers the accepted signature covers", async () => {
  const own = "x-tallix-lollipop-original-method, x-tallix-lollipop-original-url";
  expect(await attempt()).toEqual({
    isVerificationSuccess: true,
    verificationResult: `The signature covers 4 headers: content-digest, content-type, ${own}`
  });
  expect(await attempt(false)).toEqual({
    isVerificationSuccess: true,
    verificationResult: `The signature covers 2 headers: ${own}`
  });
});

it("tells why another key's signature is refused", async () => {
  const publicKey = await keyStore.generate("other");
  const other = { keyTag: "other", publicKey, publicKeyThumbprint: toThumbprint(publicKey) };
  expect(await attempt(true, backend.url, other)).toEqual({
    isVerificationSuccess: false,
    verificationResult: "400 - Bad Request\nThe key isn't the session's"
  });
});

it.each([
  ["silent", true, undefined],
  ["refused", false, "400 - Bad Request\nThis answer was ordered"],
  ["unauthorized", false, "401 - \n"],
  ["missing", false, '[{"value":{"status":404},"context":[]}]'],
  ["broken", false, "500 - Internal Server Error\nThis answer was ordered"]
] as const)("the answer %s", async (answer, isVerificationSuccess, verificationResult) => {
  backend.signatureCheck.state.answer = answer;
  expect(await attempt()).toEqual({ isVerificationSuccess, verificationResult });
});

it("shows an answer of another form, and none", async () => {
  const path = "/first-lollipop/sign";
  backend.addFault({ path, kind: "status", status: 200, body: { response: 1 }, times: 1 });
  expect((await attempt()).verificationResult).toMatch(/^\[.*"value":1/);
  backend.addFault({ path, kind: "malformed" });
  expect((await attempt()).verificationResult).toBe("max-retries");
});
