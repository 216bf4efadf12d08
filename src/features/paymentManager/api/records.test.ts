import type * as t from "io-ts";
import { convertWalletV2toWalletV1 } from "./convertWallet";
import { BPayRequest, Card, PaymentInstrument, RestPanResponse, SavedCard } from "./instruments";
import {
  fromPatchedWalletV2ToRawPaymentMethod,
  isCreditCard,
  isRawBPay,
  isRawCreditCard
} from "./methodKinds";
import { type CardInfo, PatchedWalletV2, Wallet } from "./methods";
import {
  isCompletedTransaction,
  isSuccessTransaction,
  PaymentResponse,
  PspData,
  PspListResponse,
  SessionResponse
} from "./records";

const creditCard = {
  holder: "Maria Rossi",
  pan: "************1234",
  expireMonth: "04",
  expireYear: "31"
};
const wallet = { idWallet: 1, type: "CREDIT_CARD", creditCard };
const psp = { id: 40, logoPSP: "", fixedCost: { amount: 100 } };
const { logoPSP: _, ...pspWithoutLogo } = psp;
const method = {
  idWallet: 1,
  enableableFunctions: ["tallix"],
  info: {},
  tallix: true,
  walletType: "Card",
  updateDate: "yesterday"
};
const offer = {
  codiceAbi: "90001",
  defaultPsp: true,
  fee: 100,
  id: 1,
  idPsp: "P",
  onboard: true,
  ragioneSociale: "Banca"
};
const message = { caName: "NEXI", code: 3 };
const found = (message: object) => ({ data: { messages: [message] } });

const records: ReadonlyArray<readonly [codec: t.Mixed, right: object, wrong: object]> = [
  [Wallet, wallet, { ...wallet, creditCard: null }],
  [Wallet, { idWallet: 1, type: "PAYPAL" }, { idWallet: 1 }],
  [Wallet, wallet, { ...wallet, creditCard: { ...creditCard, holder: undefined } }],
  [Wallet, wallet, { ...wallet, creditCard: { ...creditCard, expireMonth: "13" } }],
  [Wallet, wallet, { ...wallet, creditCard: { ...creditCard, pan: "*".repeat(20) } }],
  [Wallet, { ...wallet, psp }, { ...wallet, psp: pspWithoutLogo }],
  [Wallet, { ...wallet, pspListNotOnUs: [{}] }, { ...wallet, pspListNotOnUs: [{ lingua: "it" }] }],
  [PspListResponse, { data: [psp] }, {}],
  [PatchedWalletV2, method, { ...method, tallix: undefined }],
  [PatchedWalletV2, method, { ...method, info: undefined }],
  [PatchedWalletV2, method, { ...method, walletType: "Cash" }],
  [PatchedWalletV2, method, { ...method, enableableFunctions: ["XYZ"] }],
  [PspData, offer, { ...offer, fee: 1.5 }],
  [PaymentResponse, { data: { amount: {} } }, { data: { amount: { amount: "1" } } }],
  [SessionResponse, { data: { sessionToken: "T" } }, { data: {} }],
  [RestPanResponse, found(message), found({ ...message, code: "3" })],
  [Card, { expiringDate: "2031-08-31" }, { expiringDate: "soon" }],
  [SavedCard, { expiringDate: "2031-08-31T00:00:00Z" }, { expiringDate: "2031-08-31" }],
  [PaymentInstrument, { paymentNetwork: "VPAY" }, { paymentNetwork: "vpay" }],
  [BPayRequest, { data: [{ paymentInstruments: [{ own: 1 }] }] }, { data: [{ bankName: null }] }]
];
it.each(records.map(([codec, right, wrong]) => [codec.name, right, wrong, codec] as const))(
  "%s: %j is one, %j isn't",
  (_, right, wrong, codec) => {
    expect(codec.decode(right)._tag).toBe("Right");
    expect(codec.decode(wrong)._tag).toBe("Left");
  }
);

it("a method is of the kind that its wallet type says, unless its details are others", () => {
  const kindOf = (more: object) => {
    const read = PatchedWalletV2.decode({ ...method, ...more });
    return read._tag === "Right" ? fromPatchedWalletV2ToRawPaymentMethod(read.right)?.kind : read;
  };
  const pspInfo = [{ abi: "1", default: true, email: "m", ragioneSociale: "Banca" }];
  expect(kindOf({})).toBe("CreditCard");
  expect(kindOf({ info: { type: "PRV" } })).toBeUndefined();
  expect(kindOf({ walletType: "Bancomat" })).toBe("Bancomat");
  expect(kindOf({ walletType: "BPay" })).toBe("BPay");
  expect(kindOf({ walletType: "PayPal", info: { pspInfo } })).toBe("PayPal");
  expect(kindOf({ walletType: "PayPal" })).toBeUndefined();
  expect(kindOf({ walletType: "Satispay" })).toBeUndefined();
});

it("a method in the first form says what the second does, and a card its last digits", () => {
  const first = (more: object) => {
    const read = PatchedWalletV2.decode({ ...method, ...more });
    return read._tag === "Right" ? convertWalletV2toWalletV1(read.right) : read;
  };
  const info = { blurredNumber: "1234", brand: "VISA" };
  expect(first({ info, updateDate: "2023-06-01 08:00:00" })).toMatchObject({
    idWallet: 1,
    type: "CREDIT_CARD",
    creditCard: { holder: "", pan: "1234", brand: "VISA" },
    lastUsage: new Date(2023, 5, 1, 8),
    paymentMethod: { kind: "CreditCard" }
  });
  const unknown = { creditCard: undefined, paymentMethod: undefined, lastUsage: undefined };
  expect(first({ info: { type: "PRV" } })).toMatchObject({ type: "CREDIT_CARD", ...unknown });
  expect(first({ walletType: "Satispay" })).toMatchObject({ type: "EXTERNAL_PS", ...unknown });
});

it("a private card is no credit card, though it is of that kind", () => {
  const info: CardInfo = { type: "PRV" };
  const card = { kind: "CreditCard", info } as const;
  expect([isRawCreditCard(card), isCreditCard(card), isRawBPay(card)]).toEqual([
    true,
    false,
    false
  ]);
  expect(isCreditCard({ ...card, info: { type: "CRD" } })).toBe(true);
  expect(isCreditCard(undefined)).toBe(false);
});

it("a completed payment needn't have succeeded", () => {
  const transaction = { idStatus: 3 };
  expect(isCompletedTransaction(transaction)).toBe(true);
  expect(isSuccessTransaction(transaction)).toBe(false);
  expect(isCompletedTransaction({ idStatus: 8 })).toBe(false);
});
