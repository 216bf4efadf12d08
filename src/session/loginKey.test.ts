import { deflateRawSync } from "node:zlib";
import type { Action } from "@reduxjs/toolkit";
import { type RunningBackend, startBackend } from "@/../backends/testing";
import { assertionRefOf } from "@/core/signing/keyInfo";
import { keyStore, keyStoreState } from "@/platform/keyStore";
import { loginSession } from "@/platform/loginSession";
import { resetPhone } from "@/platform/simulated/phone";
import { isLoginUtilsError, regenerateKeyGetRedirectsAndVerifySaml } from "@/session/loginKey";
import { verifyLollipopSamlRequestTask } from "@/session/loginProof";
import { lollipopSetPublicKey } from "@/session/store/lollipopActions";

const mockReported: Array<string> = [];
jest.mock("@/analytics/client", () => ({
  mixpanelTrack: (event: string, { reason }: { reason?: string }) =>
    reason === undefined || mockReported.push(`${event}: ${reason}`)
}));

const TAG = "device";

let backend: RunningBackend;
beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend.close());
beforeEach(async () => {
  mockReported.length = 0;
  await resetPhone();
  await backend.reset();
});

const login = async (path = "/login?authLevel=SpidL2&entityID=posteid") => {
  const actions: Array<Action> = [];
  const dispatch = <A extends Action>(action: A) => {
    actions.push(action);
    return action;
  };
  const outcome = await regenerateKeyGetRedirectsAndVerifySaml(
    `${backend.url}${path}`,
    TAG,
    false,
    true,
    dispatch
  ).catch((error: Error) => error);
  return { actions, outcome };
};

it("each login has a key of its own, which the request to the provider names", async () => {
  const forgetSites = jest.spyOn(loginSession, "clearCookies");
  const earlier = await keyStore.generate(TAG);
  const { outcome, actions } = await login();
  const publicKey = await keyStore.getPublicKey(TAG);
  expect(publicKey).not.toEqual(earlier);
  expect(actions).toEqual([lollipopSetPublicKey({ publicKey })]);
  expect(outcome).toContain("/idp/posteid?SAMLRequest=");
  expect([...backend.login.state.requests.values()]).toMatchObject([
    { id: assertionRefOf(publicKey), longSession: true }
  ]);
  // or sites within the app would know whoever was logged in before
  expect(forgetSites).toHaveBeenCalled();
});

it("is refused when the request names another key", async () => {
  backend.login.state.wrongRequestId = true;
  const reason = "Mismatch between local and remote ID parameter content";
  expect((await login()).outcome).toEqual(new Error(reason));
  expect(mockReported).toEqual([`LOLLIPOP_IDP_LOGIN_FAILURE: ${reason}`]);
});

it("doesn't begin without a key, and passes on where the redirects ended", async () => {
  const { outcome } = await login("/login");
  expect(isLoginUtilsError(outcome) && outcome.userInfo).toMatchObject({ statusCode: 400 });

  keyStoreState.update(state => ({ ...state, isWorking: false }));
  const { outcome: refusal, actions } = await login();
  expect(refusal).toEqual(new Error("Missing publicKey"));
  expect(actions).toEqual([{ type: "LOLLIPOP_REMOVE_PUBLIC_KEY" }]);
});

const packed = (xml: string) => encodeURIComponent(deflateRawSync(xml).toString("base64"));

it.each([
  ["%", "Unable to decode saml request"],
  ["not Base64!", "Unable to decode saml request"],
  [Buffer.from("no deflate data").toString("base64"), "Unable to decode saml request"],
  [packed("no XML"), "Unable to convert saml request from xml to json"],
  [packed("<samlp:AuthnRequest/>"), "Missing ID parameter in samlp:AuthnRequest"],
  [packed('<samlp:AuthnRequest ID=""/>'), "Missing ID parameter in samlp:AuthnRequest"],
  [packed('<AuthnRequest ID="REF"/>'), "Missing ID parameter in samlp:AuthnRequest"],
  [
    packed('<samlp:AuthnRequest ID="sha256-other"/>'),
    "Mismatch between local and remote ID parameter content"
  ]
])("refuses the request %s: %s", async (request, reason) => {
  const verified = verifyLollipopSamlRequestTask("url", request, await keyStore.generate(TAG));
  await expect(verified).rejects.toThrow(reason);
  expect(mockReported).toEqual([`LOLLIPOP_IDP_LOGIN_FAILURE: ${reason}`]);
});
