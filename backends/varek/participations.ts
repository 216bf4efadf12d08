/** What citizens have of the initiatives that they have joined. */
import { randomUUID } from "node:crypto";
import { giuliaFerrari, mariaRossi } from "../data/citizens";
import type { PaymentManagerState } from "../paymentManager/state";
import { type Initiative, initiatives } from "./initiatives";
import {
  type Card,
  everyKindOfOperation,
  ibanSet,
  instrumentChanged,
  type Operation,
  purchase,
  standing
} from "./operations";
import type { RefusalCode } from "./refusals";

/** One of the citizen's saved cards. */
export interface SavedCard extends Card {
  /** in the former payment system, whose cards the initiatives list */
  idWallet: string;
  /** on the payment platform */
  walletId: string;
}

export interface Instrument {
  id: string;
  /** without one it is the identity card, with the payment code */
  card?: SavedCard;
  status: "ACTIVE" | "PENDING_ENROLLMENT_REQUEST" | "PENDING_DEACTIVATION_REQUEST";
  /** when that was asked, or came to be */
  since: number;
}

export interface Participation {
  initiative: Initiative;
  standing: "TAKES_PART" | "SUSPENDED" | "UNSUBSCRIBED";
  joinedAt: number;
  iban?: string;
  instruments: Instrument[];
  /** the latest first */
  operations: Operation[];
}

const day = 86_400_000;
export const familyIban = "IT60X0542811101000000123456";

/** Only cards can be linked to an initiative. */
export const cardsOf = (
  { methods }: PaymentManagerState,
  fiscalCode: string
): ReadonlyArray<SavedCard> =>
  methods.cards(fiscalCode).map(({ idWallet, walletId, details }) => ({
    idWallet: String(idWallet),
    walletId,
    brand: details.brand,
    maskedPan: details.lastFourDigits
  }));

export const instrument = (
  card?: SavedCard,
  status: Instrument["status"] = "ACTIVE"
): Instrument => ({ id: randomUUID(), card, status, since: Date.now() });

export const joined = (
  initiative: Initiative,
  daysAgo = 0,
  more: Partial<Participation> = {}
): Participation => {
  const joinedAt = Date.now() - daysAgo * day;
  return {
    initiative,
    standing: "TAKES_PART",
    joinedAt,
    instruments: [],
    ...more,
    operations: [...(more.operations ?? []), standing("ONBOARDING", joinedAt)]
  };
};

export const everyKindOfParticipation = (
  cards: ReadonlyArray<SavedCard>,
  now = Date.now()
): Participation[] => {
  const ago = (days: number) => now - days * day;
  const iban = familyIban;
  const [card, otherCard] = cards;
  const linked = (to?: SavedCard) => (to ? [instrument(to)] : []);
  const { bicycle, spectacles, transport, spa, nursery, sport, books } = initiatives;
  return [
    joined(bicycle, 40, {
      operations: [
        purchase("Velostazione Valsole", 4500, 2700, ago(2), { channel: "QRCODE" }),
        purchase("Officina Due Ruote", 12_000, 7200, ago(15), { channel: "BARCODE" })
      ]
    }),
    joined(spectacles, 3),
    {
      ...joined(transport, 200, { iban, instruments: linked(card) }),
      operations: everyKindOfOperation(iban, now)
    },
    joined(spa, 30, { iban, operations: [ibanSet(iban, ago(29))] }),
    joined(nursery, 10, {
      instruments: linked(otherCard),
      operations: [instrumentChanged("ADD_INSTRUMENT", otherCard, ago(9))]
    }),
    joined(sport, 90, {
      standing: "UNSUBSCRIBED",
      operations: [standing("UNSUBSCRIBED", ago(20))]
    }),
    joined(books, 60, {
      standing: "SUSPENDED",
      operations: [standing("SUSPENDED", ago(5))]
    })
  ];
};

export const LINKING_MS = 4000;

/** Whatever has one record for each citizen is kept by fiscal code. */
export const createVarekState = (former: PaymentManagerState) => ({
  participations: new Map<string, Participation[]>([
    [mariaRossi, everyKindOfParticipation(cardsOf(former, mariaRossi))],
    [giuliaFerrari, [joined(initiatives.nursery, 25, { iban: familyIban })]]
  ]),
  /** the payment codes, which go with the identity card */
  codes: new Map<string, string>(),
  /** how long a card waits until it is linked, or isn't any more */
  linkingMs: LINKING_MS,
  /** every request that knows this code is refused with it */
  refusal: "" as RefusalCode | "",
  /** the next request for the third page of operations */
  isThirdPageFailing: false
});
export type VarekState = ReturnType<typeof createVarekState>;

/** Ends what has waited long enough, and drops cards that the citizen has deleted. */
export const settle = (
  participation: Participation,
  cards: ReadonlyArray<SavedCard>,
  linkingMs: number
) => {
  participation.instruments = participation.instruments.flatMap(each => {
    const { card, status, since } = each;
    if (card && cards.every(({ idWallet }) => idWallet !== card.idWallet)) {
      return [];
    }
    const end = since + linkingMs;
    if (status === "ACTIVE" || end > Date.now()) {
      return [each];
    }
    const isLinked = status === "PENDING_ENROLLMENT_REQUEST";
    participation.operations.unshift(
      instrumentChanged(isLinked ? "ADD_INSTRUMENT" : "DELETE_INSTRUMENT", card, end)
    );
    return isLinked ? [{ ...each, status: "ACTIVE", since: end }] : [];
  });
};

/** What the operations leave of an initiative, in cents. */
export const balanceOf = ({ initiative, operations }: Participation) => {
  let spent = 0;
  let refunded = 0;
  for (const { listed } of operations) {
    if (listed.operationType === "TRANSACTION" && listed.status !== "CANCELLED") {
      spent += listed.accruedCents;
    } else if (listed.operationType === "REVERSAL") {
      spent -= listed.accruedCents;
    } else if (listed.operationType === "PAID_REFUND") {
      refunded += listed.amountCents;
    }
  }
  return {
    amountCents: initiative.budget - spent,
    accruedCents: spent - refunded,
    refundedCents: refunded
  };
};

export const statusOf = ({ initiative, standing: is, iban: to, instruments }: Participation) => {
  if (is !== "TAKES_PART") {
    return is;
  }
  if (initiative.rewardType === "DISCOUNT") {
    return "REFUNDABLE";
  }
  const isLinked = instruments.some(({ status }) => status !== "PENDING_ENROLLMENT_REQUEST");
  if (to === undefined) {
    return isLinked ? "NOT_REFUNDABLE_ONLY_INSTRUMENT" : "NOT_REFUNDABLE";
  }
  return isLinked ? "REFUNDABLE" : "NOT_REFUNDABLE_ONLY_IBAN";
};
