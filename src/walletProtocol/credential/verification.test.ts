import type { IssuerConf, SupportedCredentialFormat } from "@/walletProtocol/trust/shapes";
import type { CryptoContext } from "@/walletProtocol/types";
import licences from "./licences.json";
import { verifyAndParseCredential } from "./verification";

/** The same driving licence in both formats, as other tools have signed it; `fault` says what is wrong with one. */
const cases = Object.entries(licences).flatMap(([format, { issuerConf, holder, cases: all }]) => {
  const context = { getPublicKey: async () => holder } as CryptoContext;
  const read = (credential: string, ignoreMissingAttributes?: boolean) =>
    verifyAndParseCredential(
      issuerConf as unknown as IssuerConf,
      credential,
      format as SupportedCredentialFormat,
      { credentialCryptoContext: context, ignoreMissingAttributes }
    );
  return all.map(each => ({ fault: undefined, claims: undefined, ...each, format, read }));
});

it.each(cases.filter(({ claims, fault }) => claims && !fault))(
  "$format: $name",
  async ({ credential, claims, read }) => {
    const { parsedCredential, expiration, issuedAt } = await read(credential);
    const values = Object.entries(parsedCredential).map(([name, { value }]) => [name, value]);
    expect(values).toEqual(Object.entries(claims ?? {}));
    expect(parsedCredential.given_name?.name).toEqual({ "it-IT": "Nome", "en-US": "First name" });
    expect(expiration.getTime()).toBeGreaterThan(Date.now());
    expect(issuedAt?.getFullYear()).toBe(2024);
  }
);

it.each(cases.filter(({ fault }) => fault && fault !== "missing"))(
  "$format is refused: $name",
  async ({ credential, read }) => {
    const failure: unknown = await read(credential).catch((error: unknown) => error);
    expect(failure).toBeInstanceOf(Error);
    expect(JSON.stringify([failure, String(failure)])).not.toMatch(/Niccol|007312|eyJ/);
  }
);

it("a claim that the issuer lists may be missing, unless all are asked for", async () => {
  const { credential, read } = cases.find(({ fault }) => fault === "missing") ?? cases[0]!;
  expect((await read(credential)).parsedCredential).not.toHaveProperty("organ_donor");
  await expect(read(credential, false)).rejects.toThrow("lacks a claim");
});
