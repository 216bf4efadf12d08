import { runSaga } from "redux-saga";
import type { StoredCredential } from "@/features/dorvan/api/credential";
import { getValidStatus } from "@/features/dorvan/statusAttestation";
import { StatusAttestationInvalid } from "@/walletProtocol/errors";
import { shouldRequestStatusAttestation, updateCredentialStatusAttestationSaga } from "./status";

jest.mock("@/features/dorvan/statusAttestation", () => ({ getValidStatus: jest.fn() }));

const document = (status?: object) => ({ storedStatusAttestation: status }) as StoredCredential;
const validFor = (seconds: number) => ({
  credentialStatus: "valid",
  parsedStatusAttestation: { exp: Date.now() / 1000 + seconds }
});

it.each([
  ["nobody has asked yet", undefined, true],
  ["the last answer didn't tell", { credentialStatus: "unknown" }, true],
  ["the issuer has withdrawn it", { credentialStatus: "invalid" }, false],
  ["the issuer's word still counts", validFor(60), false],
  ["the issuer's word has expired", validFor(-60), true]
])("where %s, a document's status is asked for: %#", (_, status, isAsked) => {
  expect(shouldRequestStatusAttestation(document(status))).toBe(isAsked);
});

it.each([
  ["invalid", new StatusAttestationInvalid("", "")],
  ["unknown", new Error("offline")]
])("a document becomes %s by the issuer's refusal alone", async (credentialStatus, error) => {
  jest.mocked(getValidStatus).mockRejectedValue(error);
  const saga = runSaga({}, updateCredentialStatusAttestationSaga, document());
  expect(await saga.toPromise()).toEqual(document({ credentialStatus }));
});
