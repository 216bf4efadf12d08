/** The methods that a citizen has saved at the former payment system, of every kind. */
import { createHmac } from "node:crypto";
import type { OutputOf } from "io-ts";
import type { Wallet } from "@/features/paymentManager/api/methods";
import type { Method } from "./state";

/** A plain hash would tell a card's number to whoever tries them all. */
const hashOf = (text: string) => createHmac("sha256", "payment-manager").update(text).digest("hex");

const nextYear = String(new Date().getFullYear() + 1).slice(2);

const method = (
  idWallet: number,
  walletType: Method["walletType"],
  info: Method["info"],
  more: Partial<Method> = {}
): Method => ({
  idWallet,
  walletType,
  info,
  tallix: true,
  enableableFunctions: ["tallix", "BPD"],
  favourite: false,
  createDate: "2022-03-14 10:20:00",
  updateDate: "2023-06-01 08:00:00",
  onboardingChannel: "ZELVO",
  ...more
});

interface CardNumber {
  pan: string;
  expireMonth: string;
  expireYear: string;
  holder: string;
  /** of a card that a bank issued on another circuit */
  issuerAbiCode?: string;
}

export const cardMethod = (
  idWallet: number,
  { pan, holder, expireMonth, expireYear, issuerAbiCode }: CardNumber,
  more: Partial<Method> = {}
) => {
  const isVisa = pan.startsWith("4");
  return method(
    idWallet,
    "Card",
    {
      holder,
      expireMonth,
      expireYear,
      type: "CRD",
      brand: isVisa ? "VISA" : "MASTERCARD",
      brandLogo: `https://wallet.example/logos/${isVisa ? "carta_visa" : "carta_mc"}.png`,
      blurredNumber: pan.slice(-4),
      hashPan: hashOf(pan),
      issuerAbiCode
    },
    more
  );
};

export const paypalMethod = (
  idWallet: number,
  email: string,
  { codiceAbi: abi, ragioneSociale }: { codiceAbi: string; ragioneSociale: string }
) => method(idWallet, "PayPal", { pspInfo: [{ abi, default: true, email, ragioneSociale }] });

const onlyCashback = { tallix: false, enableableFunctions: ["BPD"] } satisfies Partial<Method>;

export const everyKindOfMethod = (): ReadonlyArray<Method> => {
  const holder = "Maria Rossi";
  const card = { holder, expireMonth: "09", expireYear: nextYear };
  return [
    cardMethod(31, { ...card, pan: "4000000000001234" }, { favourite: true }),
    cardMethod(39, { ...card, pan: "5200000000003377", issuerAbiCode: "90001" }, onlyCashback),
    cardMethod(32, { ...card, pan: "5100000000008210", expireYear: "21" }, { tallix: false }),
    method(
      33,
      "Card",
      { ...card, type: "PRV", brand: "MONTEFIORITO", blurredNumber: "5566", hashPan: hashOf("33") },
      onlyCashback
    ),
    method(
      34,
      "Bancomat",
      {
        ...card,
        type: "DEB",
        blurredNumber: "0047",
        hashPan: hashOf("34"),
        issuerAbiCode: "90002"
      },
      onlyCashback
    ),
    method(35, "BPay", {
      bankName: "Cassa Rurale di Montefiorito",
      instituteCode: "90002",
      numberObfuscated: "+39 ******4821",
      paymentInstruments: [{ defaultReceive: true, defaultSend: true }],
      uidHash: hashOf("35")
    }),
    paypalMethod(36, "m***i@p***a.example", {
      codiceAbi: "90001",
      ragioneSociale: "Banca di Valsole"
    }),
    method(37, "Satispay", {}, onlyCashback),
    method(38, "Generic", {}, onlyCashback)
  ];
};

const typeOf = ({ walletType }: Method) => {
  switch (walletType) {
    case "Card":
      return "CREDIT_CARD";
    case "PayPal":
      return "PAYPAL";
    default:
      return "EXTERNAL_PS";
  }
};

/** The same method in the first form. */
export const toWallet = (saved: Method): OutputOf<typeof Wallet> => {
  const { idWallet, favourite, info } = saved;
  const isCard = saved.walletType === "Card" && "holder" in info;
  return {
    idWallet,
    type: typeOf(saved),
    favourite,
    ...(isCard && {
      creditCard: {
        holder: info.holder ?? "",
        pan: (info.blurredNumber ?? "").padStart(16, "*"),
        expireMonth: info.expireMonth ?? "",
        expireYear: info.expireYear ?? "",
        brand: info.brand
      }
    })
  };
};
