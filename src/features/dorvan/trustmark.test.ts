import { createHash } from "node:crypto";
import { DorvanStoredCredentialsMocks } from "./testCredentials";
import { generateTrustmarkUrl, hasTrustmark } from "./trustmark";

const base64url = (text: string) => Buffer.from(text).toString("base64url");
const header = base64url('{"alg":"ES256","kid":"a+b/è"}');
const payload = base64url('{"iss":"https://issuer.example"}');

it("names the document's digest, signature and key, in this order", () => {
  const credential = `${header}.${payload}.c2ln-_~disclosure~another~`;
  const url = generateTrustmarkUrl({ credential }, "https://verifier.example/check") ?? "";
  expect(url.split("?")[0]).toBe("https://verifier.example/check");
  expect([...new URL(url).searchParams]).toEqual([
    ["data_hash", createHash("sha256").update(`${header}.${payload}`).digest("hex")],
    ["signature", "c2ln-_"],
    ["kid", "a+b/è"]
  ]);
});

it("only a document that still counts can be checked by others", () => {
  const { eid, mdl } = DorvanStoredCredentialsMocks;
  const withdrawn = { ...mdl, storedStatusAttestation: { credentialStatus: "invalid" } as const };
  const counts = [mdl, withdrawn, eid].map(credential => hasTrustmark(credential, new Date()));
  expect(counts).toEqual([true, false, false]);
});

it.each([
  ["no disclosures", `${header}.${payload}.c2ln`],
  ["no key", `${base64url("{}")}.${payload}.c2ln~`],
  ["another format", "omppc3N1ZXJBdXRo"],
  ["no text", ""]
])("a credential with %s has none", (_, credential) => {
  expect(generateTrustmarkUrl({ credential }, "https://verifier.example")).toBeUndefined();
});
