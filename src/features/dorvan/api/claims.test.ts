import { execFileSync } from "node:child_process";
import * as E from "fp-ts/Either";
import * as O from "fp-ts/Option";
import { I18n } from "@/i18n/engine";
import {
  ClaimValue,
  DateWithoutTimezoneClaim,
  DrivingPrivilegesClaim,
  EmptyStringClaim,
  EvidenceClaim,
  extractFiscalCode,
  FiscalCodeClaim,
  getCredentialStatus,
  getFiscalCodeFromCredential,
  getSafeText,
  ImageClaim,
  isOfAnother,
  PdfClaim,
  PlaceOfBirthClaim,
  parseClaims,
  StringClaim,
  UrlClaim
} from "./claims";
import type { StoredCredential, StoredStatusAttestation } from "./credential";

const kinds = {
  place: PlaceOfBirthClaim,
  privileges: DrivingPrivilegesClaim,
  evidence: EvidenceClaim,
  date: DateWithoutTimezoneClaim,
  image: ImageClaim,
  pdf: PdfClaim,
  fiscalCode: FiscalCodeClaim,
  url: UrlClaim,
  text: StringClaim,
  empty: EmptyStringClaim
};

const privilege = {
  driving_privilege: "B",
  issue_date: "2010-01-31",
  expiry_date: "2030-01-31",
  restrictions_conditions: null
};
const source = { organization_name: "MIT", organization_id: "m_inf", country_code: "IT" };

it.each<readonly [unknown, keyof typeof kinds | undefined]>([
  [{ country: "IT", locality: "Roma", region: "Lazio" }, "place"],
  [JSON.stringify([privilege]), "privileges"],
  ["[]", "privileges"],
  [JSON.stringify([{ ...privilege, issue_date: "ieri" }]), "text"],
  [[{ type: "vouch", record: { type: "official", source } }], "evidence"],
  ["2025-03-31", "date"],
  ["2025-99-99", "text"],
  ["2025-03-31T10:00:00Z", "text"],
  ["data:image/png;base64,AA==", "image"],
  ["data:image/svg+xml;base64,AA==", "text"],
  ["data:application/pdf;base64,AA==", "pdf"],
  ["TINIT-RSSMRA85D52H501P e altro", "fiscalCode"],
  ["RSSMRA85D52H501P", "text"],
  ["https://example.it", "url"],
  ["{}", "text"],
  ["", "empty"],
  [42, undefined],
  [null, undefined],
  [{ country: "IT" }, undefined]
])("the claim %j is of the kind %s", (value, kind) => {
  const decoded = ClaimValue.decode(value);
  const first = Object.entries(kinds).find(([, { is }]) => E.isRight(decoded) && is(decoded.right));
  expect(first?.[0]).toBe(kind);
});

it("a day is the day that the claim names, wherever the phone is", () => {
  const day = DateWithoutTimezoneClaim.decode("2025-03-31");
  expect(E.isRight(day) && day.right).toEqual(new Date(2025, 2, 31));
});

const credential = (
  expiry: unknown,
  credentialStatus?: StoredStatusAttestation["credentialStatus"]
) =>
  ({
    parsedCredential: expiry === undefined ? {} : { expiry_date: { value: expiry } },
    ...(credentialStatus && { storedStatusAttestation: { credentialStatus } })
  }) as unknown as StoredCredential;

it.each([
  ["2025-06-16", undefined, "valid"],
  ["2025-06-15", undefined, "expiring"],
  ["2025-06-02", undefined, "expiring"],
  ["2025-06-01", undefined, "expired"],
  ["2025-05-31", undefined, "expired"],
  ["2035-06-01", "invalid", "expired"],
  ["2035-06-01", "unknown", "valid"],
  [undefined, undefined, undefined],
  ["", undefined, undefined],
  ["mai", undefined, undefined]
] as const)("on 1 June 2025 a document until %s, which the issuer calls %s, is %s", (...row) => {
  const [expiry, attested, status] = row;
  expect(getCredentialStatus(credential(expiry, attested), new Date(2025, 5, 1, 12))).toBe(status);
});

const aroundTheLastDay = `
  const { getCredentialExpireDays } = require("./src/features/dorvan/api/claims.ts");
  const daysLeft = (...time) =>
    getCredentialExpireDays({ expiry_date: { value: "2025-06-01" } }, new Date(2025, ...time));
  for (const zone of ["America/Los_Angeles", "Pacific/Auckland"]) {
    process.env.TZ = zone;
    console.log(daysLeft(4, 31, 23, 59), daysLeft(5, 1, 0), daysLeft(5, 1, 23, 59), daysLeft(5, 2));
  }
`;
it("a document's last day is the phone's own, west and east of UTC", () => {
  const said = execFileSync(process.execPath, ["--import", "tsx", "-e", aroundTheLastDay], {
    encoding: "utf8"
  });
  expect(said).toBe("1 0 0 -1\n".repeat(2));
});

it("claims are named in the citizen's language, in their order", () => {
  const claims = {
    unique_id: { name: "Id", value: 1 },
    b: { name: { "it-IT": "Nome", "en-US": "Name" }, value: "x" },
    a: { name: { "it-IT": "Solo italiano" }, value: [] },
    c: { value: true }
  } as unknown as StoredCredential["parsedCredential"];
  const labels = (language: string) => {
    const locale = jest.spyOn(I18n, "currentLocale").mockReturnValue(language as never);
    const found = parseClaims(claims, { exclude: ["unique_id"] }).map(({ label }) => label);
    locale.mockRestore();
    return found;
  };
  expect(labels("it")).toEqual(["Nome", "Solo italiano", "c"]);
  expect(labels("de")).toEqual(["Nome", "Solo italiano", "c"]);
  expect(labels("en")).toEqual(["Name", "a", "c"]);
  expect(labels("en-GB")).toEqual(["Name", "a", "c"]);
});

it("the holder's fiscal code is found in the identity, or is empty", () => {
  const holder = (value: unknown) =>
    getFiscalCodeFromCredential({
      parsedCredential: { tax_id_code: { value } }
    } as unknown as StoredCredential);
  expect(holder("TINIT-RSSMRA85D52H501P")).toBe("RSSMRA85D52H501P");
  expect([holder(7), holder("TINIT-"), getFiscalCodeFromCredential(undefined)]).toEqual([
    "",
    "",
    ""
  ]);
  expect(extractFiscalCode("rssmra85d52h501p")).toEqual(O.none);
});

it.each([
  ["TINIT-RSSMRA85D52H501P", false],
  ["rssmra85d52h501p", false],
  ["RSS MRA 85D52 H501P", false],
  ["-", false],
  [undefined, false],
  ["TINIT-FRRGLI90A41F205X", true],
  ["frr gli 90a41 f205x", true]
])("a document with the fiscal code %j is another person's: %j", (code, isAnothers) => {
  const holding = (name: string, value: unknown) =>
    ({ parsedCredential: { [name]: { value } } }) as unknown as StoredCredential;
  const identity = holding("tax_id_code", "TINIT-RSSMRA85D52H501P");
  expect(isOfAnother(holding("fiscal_code", code), identity)).toBe(isAnothers);
});

it("a text of more than 128 characters is cut to them", () => {
  expect(getSafeText("a".repeat(128))).toBe("a".repeat(128));
  expect(getSafeText("a".repeat(129))).toBe(`${"a".repeat(125)}...`);
});
