/** Cards and accounts that banks find of a citizen, and that become saved methods when they come back. */
import { isDeepStrictEqual } from "node:util";
import { type Context, Hono } from "hono";
import type { OutputOf } from "io-ts";
import { AbiListResponse } from "@/api/content/banks";
import {
  BancomatCardsRequest,
  type BPay,
  BPayRequest,
  type Card,
  CobadgePaymentInstrumentsRequest,
  type PaymentInstrument,
  RestBPayResponse,
  RestCobadgeResponse,
  RestPanResponse
} from "@/features/paymentManager/api/instruments";
import { PatchedWalletV2ListResponse } from "@/features/paymentManager/api/methods";
import { abiList } from "../content/documents";
import { cutConnection, pause } from "../faults";
import { answer } from "../lib/answer";
import { originOf, problem } from "../lib/http";
import { secret } from "../lib/ids";
import { Refusal } from "../lib/tokens";
import { logoOf } from "./savedMethods";
import type { Method, OfCitizen, PaymentManagerState } from "./state";
import { answerAsWritten, anything, bodyOf, checkQuery } from "./wire";

const SLOW_MS = 5000;

// each holds something that only the banks understand

const cards: ReadonlyArray<OutputOf<typeof Card>> = [
  ["90001", "3310"],
  ["90002", "7745"]
].map(([abi, cardPartialNumber], index) => ({
  abi,
  cardPartialNumber,
  hpan: `bancomat-${index}`,
  expiringDate: "2036-08-31",
  productType: "DEB",
  tokens: [],
  validityState: "V",
  circuitReference: `circuit-${index}`
}));

const accounts: ReadonlyArray<OutputOf<typeof BPay>> = [
  ["90001", "Banca di Valsole", "+39 ******2608", "ATT"],
  // switched off
  ["90003", "Credito Borgolago", "+39 ******7750", "DIS"],
  ["90002", "Cassa Rurale di Montefiorito", "+39 ******0193", "ATT"]
].map(([instituteCode, bankName, numberObfuscated, serviceState], index) => ({
  instituteCode,
  bankName,
  numberObfuscated,
  serviceState,
  uidHash: `account-${index}`,
  paymentInstruments: [{ ibanObfuscated: `IT**${index}` }],
  circuitReference: `circuit-${index}`
}));

const cobadgeCards: ReadonlyArray<OutputOf<typeof PaymentInstrument>> = (
  [
    ["90001", "6012", "MASTERCARD", "VALID"],
    ["90003", "2287", "MAESTRO", "BLOCK_REVERSIBLE"]
  ] as const
).map(([abiCode, panPartialNumber, paymentNetwork, validityStatus], index) => ({
  abiCode,
  panPartialNumber,
  paymentNetwork,
  validityStatus,
  hpan: `cobadge-${index}`,
  expiringDate: "2037-05-31",
  productType: "DEBIT",
  circuitReference: `circuit-${index}`
}));

const ofBank = <T>(
  found: ReadonlyArray<T>,
  bank: string | undefined,
  bankOf: (one: T) => unknown
) => found.filter(one => bank === undefined || bankOf(one) === bank);

/** Those that come back have to be as they were found. */
const checkFound = <T>(sent: ReadonlyArray<T>, found: ReadonlyArray<T>) => {
  if (sent.length === 0 || !sent.every(one => found.some(each => isDeepStrictEqual(one, each)))) {
    throw new Refusal("What is added isn't what was found");
  }
};

export const instrumentRoutes = (own: PaymentManagerState) => {
  const add = (
    c: Context<OfCitizen>,
    added: ReadonlyArray<Pick<Method, "walletType" | "info">>,
    paysNotices = false
  ) => {
    const methods = [
      ...own.methods.get(c.get("fiscalCode")),
      ...added.map(method => ({
        ...method,
        idWallet: own.methods.newId(),
        tallix: paysNotices,
        enableableFunctions: paysNotices ? ["tallix" as const, "BPD" as const] : ["BPD" as const]
      }))
    ];
    own.methods.set(c.get("fiscalCode"), methods);
    return answer(c, PatchedWalletV2ListResponse, { data: methods });
  };
  const cobadgeAnswer = (
    c: Context,
    { abi, searchRequestId }: { abi?: string; searchRequestId?: string }
  ) => {
    const isPending = searchRequestId !== undefined;
    const isRefused = own.cobadgeSearch === "refused";
    const known = isPending || isRefused || own.cobadgeSearch === "none" ? [] : cobadgeCards;
    const paymentInstruments = ofBank(known, abi, one => one.abiCode);
    return answerAsWritten(c, RestCobadgeResponse, {
      data: {
        status: "OK",
        payload: {
          paymentInstruments,
          searchRequestId,
          searchRequestMetadata: [
            {
              serviceProviderName: "CoBadge",
              executionStatus: isPending ? "PENDING" : isRefused ? "KO" : "OK",
              retrievedInstrumentsCount: paymentInstruments.length
            }
          ]
        }
      }
    });
  };

  return new Hono<OfCitizen>()
    .get("/v1/bancomat/abi", c => {
      checkQuery(c, { size: /^10000$/ });
      return answer(c, AbiListResponse, abiList(originOf(c)));
    })
    .get("/v1/bancomat/pans", c => {
      checkQuery(c, { abi: anything });
      const data = ofBank(cards, c.req.query("abi"), ({ abi }) => abi);
      return answerAsWritten(c, RestPanResponse, {
        data: { data, messages: [{ caName: "NEXI", cardsNumber: data.length, code: 0 }] }
      });
    })
    .post("/v1/bancomat/add-wallets", async c => {
      const { data: sent } = (await bodyOf(c, BancomatCardsRequest)).data;
      // the app writes the day as a time
      const found = cards.map(card => ({
        ...card,
        expiringDate: `${card.expiringDate}T00:00:00.000Z`
      }));
      checkFound(sent, found);
      return add(
        c,
        sent.map(({ hpan, abi, cardPartialNumber }) => ({
          walletType: "Bancomat",
          info: { type: "DEB", hashPan: hpan, issuerAbiCode: abi, blurredNumber: cardPartialNumber }
        }))
      );
    })
    .get("/v1/bpay/list", c => {
      checkQuery(c, { abi: anything });
      const known = own.bPay === "none" ? [] : accounts;
      const data = ofBank(known, c.req.query("abi"), ({ instituteCode }) => instituteCode);
      return answerAsWritten(c, RestBPayResponse, { data });
    })
    .post("/v1/bpay/add-wallets", async c => {
      const { data: sent } = await bodyOf(c, BPayRequest);
      checkFound(sent, accounts);
      if (own.addingBPay === "fails") {
        return problem(c, 500, "Internal Server Error", { detail: "No account can be added" });
      }
      const added = add(
        c,
        sent.map(({ uidHash, bankName, instituteCode, numberObfuscated }) => ({
          walletType: "BPay",
          info: { uidHash, bankName, instituteCode, numberObfuscated }
        })),
        true
      );
      if (own.addingBPay === "lost") {
        return cutConnection(c);
      }
      if (own.addingBPay === "slow") {
        await pause(SLOW_MS);
      }
      return added;
    })
    .get("/v1/cobadge/pans", c => {
      checkQuery(c, { abiCode: anything });
      const search = { abi: c.req.query("abiCode") };
      if (own.cobadgeSearch !== "pending") {
        return cobadgeAnswer(c, search);
      }
      // the app has to encode it for the address that it asks next
      const searchRequestId = `${secret()}/?`;
      own.cobadgeSearches.set(searchRequestId, search);
      return cobadgeAnswer(c, { searchRequestId });
    })
    .get("/v1/cobadge/search/:id", c => {
      checkQuery(c);
      const search = own.cobadgeSearches.get(c.req.param("id"));
      return search === undefined
        ? problem(c, 404, "Not Found", { detail: "There is no such search" })
        : cobadgeAnswer(c, search);
    })
    .post("/v1/cobadge/add-wallets", async c => {
      const { paymentInstruments: sent } = (await bodyOf(c, CobadgePaymentInstrumentsRequest)).data
        .payload;
      checkFound(sent, cobadgeCards);
      return add(
        c,
        sent.map(({ hpan, abiCode, panPartialNumber, paymentNetwork = "", expiringDate = "" }) => ({
          walletType: "Card",
          info: {
            type: "DEB",
            hashPan: hpan,
            issuerAbiCode: abiCode,
            blurredNumber: panPartialNumber,
            brand: paymentNetwork,
            brandLogo: logoOf(paymentNetwork),
            expireMonth: expiringDate.slice(5, 7),
            expireYear: expiringDate.slice(2, 4)
          }
        }))
      );
    });
};
