import licences from "@/walletProtocol/credential/licences.json";
import { decode, disclose, getValueFromDisclosures } from "./sdJwt";

const { credential } = licences["vc+sd-jwt"].cases[0]!;

it("shows only the claims that are asked for, and where the token announces them", async () => {
  const { token, paths } = await disclose(credential, ["birth_date", "given_name"]);
  expect(paths).toEqual([
    { claim: "birth_date", path: "verified_claims.claims._sd[6]" },
    { claim: "given_name", path: "verified_claims.claims._sd[4]" }
  ]);
  expect(decode(token).disclosures.map(({ decoded: [, name] }) => name)).toEqual([
    "given_name",
    "birth_date"
  ]);
  expect(await disclose(credential.replace(/~$/, ""), ["birth_date", "given_name"])).toEqual({
    token,
    paths
  });
  const nothing = await disclose(credential, []);
  expect(nothing).toEqual({ token: credential.split("~")[0], paths: [] });
  await expect(disclose(credential, ["unheard_of"])).rejects.toThrow("unheard_of");
});

it.each([
  ["1234", 1234],
  ["Roma", "Roma"],
  [0, undefined],
  [false, undefined],
  ["", undefined],
  [{ country: "IT" }, { country: "IT" }]
])("the value %j reads as %j", (value, expected) => {
  expect(getValueFromDisclosures([["salt", "claim", value]], "claim")).toEqual(expected);
});
