import type { Action } from "@reduxjs/toolkit";
import * as pot from "@/core/pot";
import type { InitiativeDTO } from "@/features/varek/api/wallet";
import { barcodeReducer, calculateVarekBarcodeSecondsToExpire } from "./barcode";
import { varekInitiativeGet, varekLeft } from "./initiativeActions";
import { varekGenerateBarcode, varekPurchaseConfirm } from "./spendingActions";
import { varekWalletGet } from "./walletActions";

const receivedAt = Date.UTC(2026, 2, 1);

afterEach(() => jest.restoreAllMocks());

it.each([
  [0, 600],
  [500, 599],
  [599_999, 0],
  [3_600_000, 0]
])("after %s ms a bar code of ten minutes counts %s s more", (age, seconds) => {
  jest.spyOn(Date, "now").mockReturnValue(receivedAt + age);
  expect(calculateVarekBarcodeSecondsToExpire({ receivedAt, trxExpirationSeconds: 600 })).toBe(
    seconds
  );
});

const initiativeId = "bicycle";
const has = (now: Partial<InitiativeDTO>): InitiativeDTO => ({
  initiativeId,
  status: "REFUNDABLE",
  endDate: new Date(0),
  nInstr: 0,
  ...now
});
const { success: read } = varekInitiativeGet;
const readAll = (...initiativeList: ReadonlyArray<InitiativeDTO>) =>
  varekWalletGet.success({ initiativeList });

it.each<[string, Action, boolean]>([
  ["all of that money is still there", read(has({ amountCents: 20_100 })), true],
  ["nobody tells what is left", read(has({})), true],
  ["less is left", read(has({ amountCents: 17_100 })), false],
  ["less is left in the wallet", readAll(has({ amountCents: 17_100 })), false],
  ["less is left of another", readAll(has({ initiativeId: "spa", amountCents: 1 })), true],
  ["the citizen is out", read(has({ amountCents: 20_100, status: "UNSUBSCRIBED" })), false],
  ["they have just left", varekLeft({ initiativeId }), false],
  ["they may have paid elsewhere", varekPurchaseConfirm({ trxCode: "A1B2C3D4" }), false]
])("a bar code of 201,00 € counts only for as long as that holds: %s", (_, news, counts) => {
  const made = varekGenerateBarcode.success({
    id: "1",
    trxCode: "a1b2c3d4",
    initiativeId,
    initiativeName: "Bonus Bicicletta",
    trxDate: new Date(receivedAt),
    trxExpirationSeconds: 600,
    residualBudgetCents: 20_100,
    status: "CREATED",
    receivedAt
  });
  const barcodes = [made, news].reduce(barcodeReducer, {});
  expect(pot.isSome(barcodes[initiativeId] ?? pot.none)).toBe(counts);
});
