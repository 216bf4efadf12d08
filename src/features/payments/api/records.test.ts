import type * as t from "io-ts";
import { mapWalletsToCards } from "@/features/payments/methods";
import { PaymentMethodsResponse } from "./catalogue";
import * as checkout from "./checkout/methods";
import { TransactionInfo } from "./checkout/records";
import { NoticeDetailResponse } from "./receipts/records";
import * as wallet from "./wallet/records";

const read = <A>(codec: t.Type<A, unknown>, answer: unknown): A => {
  const result = codec.decode(answer);
  if (result._tag === "Left") {
    throw new Error(`${codec.name} was refused`);
  }
  return result.right;
};

const card = { type: "CARDS", brand: "VISA", lastFourDigits: "1234", expiryDate: "209912" };
const payPal = { type: "PAYPAL", pspId: "p", pspBusinessName: "Banca" };
const saved = (walletId: string, details: unknown, others = {}) => ({
  walletId,
  paymentMethodId: "m",
  status: "VALIDATED",
  creationDate: "2025-03-01T10:00:00Z",
  updateDate: "2025-03-01T10:00:00Z",
  applications: [{ name: "TALLIX", status: "ENABLED" }],
  clients: { ZELVO: { status: "ENABLED" } },
  paymentMethodAsset: "https://logos.test/method.png",
  details,
  ...others
});
const applications = [
  { name: "TALLIX", status: "ENABLED" },
  { name: "CASHBACK", status: "PAUSED" }
];

it("a saved method of a new kind hides no other, and is in no list", () => {
  const answer = {
    wallets: [
      saved("new kind", { type: "WATCH", wrist: "left" }),
      saved("new state", card, { status: "FROZEN" }),
      saved("two services", card, { applications }),
      saved("no address", payPal)
    ]
  };
  const { wallets: all = [] } = read(wallet.Wallets, answer);
  // the id is what tells that a method was added
  expect(all.map(({ walletId }) => walletId)).toContain("new kind");
  const inLists = ["two services", "no address"];
  expect(mapWalletsToCards(all).map(({ walletId }) => walletId)).toEqual(inLists);
  const { wallets: payable = [] } = read(checkout.Wallets, answer);
  expect(payable.filter(({ details }) => details).map(({ walletId }) => walletId)).toEqual(inLists);
});

it("a method on offer that can't be read leaves the others", () => {
  const method = {
    id: "cards",
    name: "CARDS",
    description: "Carta",
    status: "ENABLED",
    paymentTypeCode: "CP",
    methodManagement: "ONBOARDABLE",
    ranges: [{ max: 50 }]
  };
  const paymentMethods = [
    { ...method, status: "PAUSED" },
    method,
    { ...method, methodManagement: "BY_VOICE" }
  ];
  expect(read(PaymentMethodsResponse, { paymentMethods })).toEqual({ paymentMethods: [method] });
});

it("a transaction goes on whatever it tells besides", () => {
  const transaction = {
    transactionId: "t",
    status: "ACTIVATED",
    payments: [{ rptId: "77777777777302000000000000012", amount: 100 }],
    gateway: "REDIRECT",
    clientId: "ZELVO_2",
    errorCode: null
  };
  expect(read(TransactionInfo, transaction)).toEqual(transaction);
});

it("a receipt can be read whatever has recorded it", () => {
  const infoNotice = {
    eventId: "r",
    rrn: "1",
    noticeDate: "2026-03-02T10:00:00",
    pspName: "Banca",
    amount: "10,00",
    origin: "NDP004PROD"
  };
  expect(read(NoticeDetailResponse, { infoNotice })).toEqual({ infoNotice });
});
