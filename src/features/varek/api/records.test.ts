import { execFileSync } from "node:child_process";
import * as E from "fp-ts/Either";
import type * as t from "io-ts";
import { readablePrivacyReport } from "@/core/codecs/reporters";
import { InitiativeErrorDTO, OnboardingErrorDTO } from "./errors";
import { IbanListDTO } from "./iban";
import { InstrumentListDTO } from "./instruments";
import { OnboardingStatusDTO, RequiredCriteriaDTO } from "./onboarding";
import { CheckEnrollmentDTO, TransactionBarCodeResponse } from "./payments";
import { InitiativeDetailDTO } from "./rules";
import { OperationDTO, TimelineDTO } from "./timeline";
import { WalletDTO } from "./wallet";

const at = "2026-03-01T10:00:00.000+01:00";
const page = (...operationList: ReadonlyArray<unknown>) => ({
  lastUpdate: at,
  operationList,
  pageNo: 0,
  pageSize: 10,
  totalElements: operationList.length,
  totalPages: 1
});
const operation = (operationType: string, more: object = {}) => ({
  operationId: "O1",
  operationType,
  operationDate: at,
  ...more
});
const purchase = { accruedCents: -150, status: "REWARDED" };
const refusedCard = operation("REJECTED_ADD_INSTRUMENT", { channel: "APP" });
const initiative = { initiativeId: "I1", status: "REFUNDABLE", endDate: "2026-12-31", nInstr: 0 };
const iban = { iban: "IT60", checkIbanStatus: "OK", description: "Mio", channel: "APP" };
const statement = { _type: "boolean", code: "1", description: "…", value: true };
const criteria = (...selfDeclarationList: ReadonlyArray<unknown>) => ({
  ombrinCriteria: [],
  selfDeclarationList
});
const barCode = {
  id: "T1",
  trxCode: "abc",
  initiativeId: "I1",
  initiativeName: "Bici",
  trxDate: at,
  trxExpirationSeconds: 299.5,
  residualBudgetCents: 100,
  status: "CREATED"
};

it.each<[string, t.Mixed, unknown]>([
  ["an initiative of few words", WalletDTO, { initiativeList: [initiative] }],
  ["an initiative without rules", InitiativeDetailDTO, {}],
  ["a page without operations", TimelineDTO, page()],
  ["every member of a page", TimelineDTO, page(operation("TRANSACTION", purchase), refusedCard)],
  ["an account without its bank", IbanListDTO, { ibanList: [iban] }],
  ["a status without its date", OnboardingStatusDTO, { status: "INVITED", statusDate: at }],
  [
    "both kinds of statement",
    RequiredCriteriaDTO,
    criteria(statement, { ...statement, _type: "multi", value: ["a"] })
  ],
  ["a code of which nothing is known", CheckEnrollmentDTO, {}],
  ["a bar code", TransactionBarCodeResponse, barCode],
  ["an empty refusal", InitiativeErrorDTO, {}]
])("accepts %s", (_, codec, input) => {
  expect(E.isRight(codec.decode(input))).toBe(true);
});

it.each<[string, t.Mixed, unknown]>([
  ["null for what may be absent", IbanListDTO, { ibanList: [{ ...iban, holderBank: null }] }],
  ["one bad operation of many", TimelineDTO, page(refusedCard, operation("TRANSACTION"))],
  ["an operation of a new kind", TimelineDTO, page(operation("LOTTERY"))],
  ["the details of a refused card", OperationDTO, refusedCard],
  ["a last day that is none", WalletDTO, { initiativeList: [{ ...initiative, endDate: "IT60" }] }],
  [
    "an instrument of a new kind",
    InstrumentListDTO,
    { instrumentList: [{ instrumentId: "N", instrumentType: "IT60" }] }
  ],
  ["a date without a time", OnboardingStatusDTO, { status: "INVITED", statusDate: "2026-03-01" }],
  ["a statement with choices", RequiredCriteriaDTO, criteria({ ...statement, value: ["IT60"] })],
  ["an unknown refusal", OnboardingErrorDTO, { code: "IT60", message: "" }]
])("refuses %s, and says so without its values", (_, codec, input) => {
  const result = codec.decode(input);
  const report = E.isLeft(result) ? readablePrivacyReport(result.left) : "accepted";
  expect(report).toContain("is not a valid");
  expect(report).not.toMatch(/IT60|O1|2026/);
});

const lastDay = `
  const { WalletDTO } = require("./src/features/varek/api/wallet.ts");
  const { right } = WalletDTO.decode(JSON.parse(process.argv[1]));
  console.log(right.initiativeList[0].endDate.toDateString());
`;
it.each(["Europe/Rome", "America/New_York"])("an initiative's last day is the same in %s", TZ => {
  const wallet = JSON.stringify({ initiativeList: [initiative] });
  const said = execFileSync(process.execPath, ["--import", "tsx", "-e", lastDay, wallet], {
    env: { ...process.env, TZ },
    encoding: "utf8"
  });
  expect(said).toBe("Thu Dec 31 2026\n");
});
