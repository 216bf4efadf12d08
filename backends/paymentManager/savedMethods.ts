/** The methods that a citizen has saved at the former payment system, of every kind. */
import { createHmac } from "node:crypto";
import type { OutputOf } from "io-ts";
import type { Wallet } from "@/features/paymentManager/api/methods";
import { monthAfter } from "../payments/savedMethods";
import type { Method } from "./state";

/** A plain hash would tell a card's number to whoever tries them all. */
const hashOf = (text: string) => createHmac("sha256", "payment-manager").update(text).digest("hex");

/** in as many years, as the payment platform has it */
const until = (years: number) => {
  const month = monthAfter(Date.now(), years);
  return { expireMonth: month.slice(4), expireYear: month.slice(2, 4) };
};

/** by circuit */
const logos: Readonly<Record<string, string>> = {
  VISA: "carta_visa",
  MASTERCARD: "carta_mc",
  MAESTRO: "carta_maestro",
  AMEX: "carta_amex"
};
export const logoOf = (brand: string) => `https://wallet.example/logos/${logos[brand]}.png`;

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
  brand?: string;
  /** of a card that a bank issued on another circuit */
  issuerAbiCode?: string;
}

export const cardMethod = (
  idWallet: number,
  {
    pan,
    holder,
    expireMonth,
    expireYear,
    brand = pan.startsWith("4") ? "VISA" : "MASTERCARD",
    issuerAbiCode
  }: CardNumber,
  more: Partial<Method> = {}
) =>
  method(
    idWallet,
    "Card",
    {
      holder,
      expireMonth,
      expireYear,
      type: "CRD",
      brand,
      brandLogo: logoOf(brand),
      blurredNumber: pan.slice(-4),
      hashPan: hashOf(pan),
      issuerAbiCode
    },
    more
  );

export const paypalMethod = (
  idWallet: number,
  email: string,
  { codiceAbi: abi, ragioneSociale }: { codiceAbi: string; ragioneSociale: string }
) => method(idWallet, "PayPal", { pspInfo: [{ abi, default: true, email, ragioneSociale }] });

const onlyCashback = { tallix: false, enableableFunctions: ["BPD"] } satisfies Partial<Method>;

export const everyKindOfMethod = (holder = "Maria Rossi"): ReadonlyArray<Method> => [
  cardMethod(31, { holder, ...until(3), pan: "4000000000001234" }, { favourite: true }),
  cardMethod(32, { holder, ...until(-1), pan: "5100000000008210" }),
  cardMethod(
    39,
    { holder, ...until(1), pan: "6700000000000047", brand: "MAESTRO", issuerAbiCode: "90001" },
    onlyCashback
  ),
  method(
    33,
    "Card",
    {
      holder,
      ...until(2),
      type: "PRV",
      brand: "MONTEFIORITO",
      blurredNumber: "5566",
      hashPan: hashOf("33")
    },
    onlyCashback
  ),
  method(
    34,
    "Bancomat",
    {
      holder,
      ...until(1),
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
