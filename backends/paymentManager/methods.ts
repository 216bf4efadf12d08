/**
 * The methods that citizens have saved. Their cards are those of the payment platform, which this system knows by ids
 * of its own, with what only it tells of them. Accounts and the rest are in no other system.
 */
import type { OutputOf } from "io-ts";
import type { CardInfo } from "@/features/paymentManager/api/methods";
import { mariaRossi } from "../data/citizens";
import { addedCard, type Card, type SavedMethod } from "../payments/savedMethods";
import type { PaymentsState } from "../payments/state";
import type { State } from "../state";
import { cardMethod, everyKindOfMethod } from "./savedMethods";
import type { Method } from "./state";

type SavedCard = SavedMethod & { details: Card };
type CardHere = Method & { info: OutputOf<typeof CardInfo> };

const isCard = (saved: SavedMethod): saved is SavedCard => saved.details.type === "CARDS";
const isCardHere = (method: Method): method is CardHere => method.walletType === "Card";
const canPay = ({ enableableFunctions }: Method) => enableableFunctions.includes("tallix");

const toSavedCard = ({ info, tallix }: CardHere) => {
  const { brand = "", blurredNumber = "", expireMonth, expireYear, type } = info;
  return addedCard(
    type === "PRV" ? "prepaid" : "cards",
    { brand, lastFourDigits: blurredNumber, expiryDate: `20${expireYear}${expireMonth}` },
    tallix
  );
};

export const createMethods = ({ citizens }: State, platform: PaymentsState) => {
  const firstOnes = everyKindOfMethod();
  /** by the platform's ids */
  const cards = new Map<string, Method>();
  const others = new Map([[mariaRossi, firstOnes.filter(method => !isCardHere(method))]]);
  let lastId = 100;
  const newId = () => ++lastId;

  const firstRecordOf = (fiscalCode: string, { id, details }: SavedCard) => {
    const { brand, lastFourDigits, expiryDate } = details;
    const { name = "", family_name = "" } = citizens.get(fiscalCode)?.profile ?? {};
    const known = fiscalCode === mariaRossi ? firstOnes.filter(isCardHere) : [];
    return (
      known.find(({ info }) => info.blurredNumber === lastFourDigits) ??
      cardMethod(newId(), {
        // only its end is known
        pan: id + lastFourDigits,
        brand,
        holder: `${name} ${family_name}`,
        expireMonth: expiryDate.slice(4),
        expireYear: expiryDate.slice(2, 4)
      })
    );
  };
  /** The same object, until something changes. */
  const recordOf = (fiscalCode: string, card: SavedCard) => {
    const record = cards.get(card.id) ?? firstRecordOf(fiscalCode, card);
    const tallix = card.isEnabled && canPay(record);
    const current = record.tallix === tallix ? record : { ...record, tallix };
    cards.set(card.id, current);
    return current;
  };
  const savedCards = (fiscalCode: string) =>
    (platform.methods.get(fiscalCode) ?? []).filter(isCard);

  return {
    newId,
    /** each with its id in either system */
    cards: (fiscalCode: string) =>
      savedCards(fiscalCode).map(card => ({
        walletId: card.id,
        idWallet: recordOf(fiscalCode, card).idWallet,
        details: card.details
      })),
    get: (fiscalCode: string): ReadonlyArray<Method> => [
      ...savedCards(fiscalCode).map(card => recordOf(fiscalCode, card)),
      ...(others.get(fiscalCode) ?? [])
    ],
    set: (fiscalCode: string, methods: ReadonlyArray<Method>) => {
      const known = savedCards(fiscalCode);
      const kept = methods.filter(isCardHere).map(method => {
        const card =
          known.find(each => recordOf(fiscalCode, each).idWallet === method.idWallet) ??
          toSavedCard(method);
        card.isEnabled = canPay(method) ? method.tallix : card.isEnabled;
        cards.set(card.id, method);
        return card;
      });
      // in the platform's own order
      const before = platform.methods.get(fiscalCode) ?? [];
      platform.methods.set(fiscalCode, [
        ...before.filter(saved => !isCard(saved) || kept.includes(saved)),
        ...kept.filter(card => !known.includes(card))
      ]);
      others.set(
        fiscalCode,
        methods.filter(method => !isCardHere(method))
      );
    }
  };
};
