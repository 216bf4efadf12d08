/** The initiatives that a citizen has joined, and what pays for them. */
import { randomInt } from "node:crypto";
import { type Context, Hono } from "hono";
import type { OutputOf } from "io-ts";
import {
  InitiativeErrorCodeEnum,
  PaymentInstrumentErrorCodeEnum,
  WalletErrorCodeEnum
} from "@/features/varek/api/errors";
import {
  type InitiativesStatusDTO,
  InitiativesWithInstrumentDTO,
  type InstrumentDTO,
  InstrumentListDTO
} from "@/features/varek/api/instruments";
import { CheckEnrollmentDTO, GenerateCodeRespDTO } from "@/features/varek/api/payments";
import { InitiativeDetailDTO } from "@/features/varek/api/rules";
import { InitiativeDTO, WalletDTO } from "@/features/varek/api/wallet";
import { answer } from "../lib/answer";
import { jsonBody, originOf } from "../lib/http";
import type { Initiative } from "./initiatives";
import type { Members, OfMember } from "./members";
import { standing } from "./operations";
import {
  balanceOf,
  type Instrument,
  instrument,
  type Participation,
  type SavedCard,
  statusOf,
  type VarekState
} from "./participations";
import { refusable, refuse } from "./refusals";

const day = 86_400_000;

/**
 * Keeps the first ten characters of the ISO text, which is the date in UTC. `dateAfter(1, 0)`
 * gives "1970-01-02". The default start is read anew at each call.
 */
const dateAfter = (days: number, from = Date.now()) =>
  new Date(from + days * day).toISOString().slice(0, 10);

const logoOf = (c: Context, { institution }: Initiative) =>
  `${originOf(c)}/content/logos/organizations/${institution.id}.png`;

/**
 * Operations are kept newest first, so the first one dates the last change, and the field stays
 * undefined while there are none. `nInstr` counts pending instruments too.
 */
const summary = (c: Context, participation: Participation): OutputOf<typeof InitiativeDTO> => {
  const { initiative, instruments, iban, operations } = participation;
  return {
    initiativeId: initiative.id,
    initiativeName: initiative.name,
    organizationName: initiative.institution.name,
    logoURL: logoOf(c, initiative),
    status: statusOf(participation),
    initiativeRewardType: initiative.rewardType,
    endDate: dateAfter(initiative.daysLeft),
    lastCounterUpdate: operations[0]?.listed.operationDate,
    iban,
    nInstr: instruments.length,
    ...balanceOf(participation)
  };
};

/**
 * The start is the day of joining, with zero days added to `joinedAt`, while the end is counted
 * from today.
 */
const rules = (
  c: Context,
  { initiative, joinedAt, operations }: Participation
): OutputOf<typeof InitiativeDetailDTO> => ({
  initiativeName: initiative.name,
  ruleDescription: initiative.rules,
  fruitionStartDate: dateAfter(0, joinedAt),
  fruitionEndDate: dateAfter(initiative.daysLeft),
  rewardRule: { rewardValueType: "PERCENTAGE", rewardValue: initiative.percentage },
  logoURL: logoOf(c, initiative),
  updateDate: operations[0]?.listed.operationDate,
  serviceId: initiative.serviceId
});

/**
 * Cards belong to initiatives that refund, and only while the citizen takes part. `standing` is
 * renamed because the imported function has the same name.
 */
const takesCards = ({ initiative, standing: is }: Participation) =>
  initiative.rewardType === "REFUND" && is === "TAKES_PART";

const asSeenBy = (
  card: SavedCard,
  { initiative, instruments }: Participation
): OutputOf<typeof InitiativesStatusDTO> => {
  // A payment code has no card, so its undefined id matches none. Without a link the status is
  // "INACTIVE" and there is no instrument id.
  const linked = instruments.find(each => each.card?.idWallet === card.idWallet);
  return {
    initiativeId: initiative.id,
    initiativeName: initiative.name,
    status: linked?.status ?? "INACTIVE",
    idInstrument: linked?.id
  };
};

/** Either system's id will do. */
const isCalled =
  (id: string) =>
  ({ idWallet, walletId }: SavedCard) =>
    id === idWallet || id === walletId;

/**
 * An instrument without a card is the payment code. `since` is overwritten when a removal begins,
 * so it tells the activation only while the status is "ACTIVE".
 */
const told = ({ id, card, status, since }: Instrument): OutputOf<typeof InstrumentDTO> => ({
  instrumentId: id,
  instrumentType: card ? "CARD" : "VAREKCODE",
  idWallet: card?.idWallet,
  brand: card?.brand,
  maskedPan: card?.maskedPan,
  status,
  activationDate: status === "ACTIVE" ? new Date(since).toISOString() : undefined
});

/**
 * Keeps at most one payment code in an initiative: it is added only if each instrument has a card.
 * `every` holds for an empty list, so a first instrument can be the code. Calling this again
 * changes nothing.
 */
const linkCode = ({ instruments }: Participation) => {
  if (instruments.every(({ card }) => card !== undefined)) {
    instruments.push(instrument(undefined, "PENDING_ENROLLMENT_REQUEST"));
  }
};

/**
 * Handlers behind `joined` find the participation in the context, and the code given to it is the
 * refusal for a citizen who has none. They change that object in place, so later requests see the
 * change.
 */
export const walletRoutes = (own: VarekState, { cards, participations, find, joined }: Members) =>
  new Hono<OfMember>()
    .get("/", refusable(own, WalletErrorCodeEnum), c =>
      answer(c, WalletDTO, {
        initiativeList: participations(c.get("fiscalCode")).map(each => summary(c, each))
      })
    )

    // the payment code
    .get("/code/status", refusable(own, PaymentInstrumentErrorCodeEnum), c =>
      answer(c, CheckEnrollmentDTO, { isVarekCodeEnabled: own.codes.has(c.get("fiscalCode")) })
    )
    .post(
      "/code/generate",
      refusable(own, PaymentInstrumentErrorCodeEnum, 400, 403, 404),
      async c => {
        const body = await jsonBody(c);
        if (body === undefined) {
          return refuse(c, "PAYMENT_INSTRUMENT_INVALID_REQUEST");
        }
        // The initiative is optional. With `{}` a code is made and linked to nothing; an id that
        // is given but not joined is refused.
        const participation = find(c.get("fiscalCode"), body.initiativeId);
        if (body.initiativeId !== undefined && !participation) {
          return refuse(c, "PAYMENT_INSTRUMENT_USER_NOT_ONBOARDED");
        }
        if (participation?.standing === "UNSUBSCRIBED") {
          return refuse(c, "PAYMENT_INSTRUMENT_USER_UNSUBSCRIBED");
        }
        // `randomInt` excludes its bound, so the number runs from 0 to 99999, and padding keeps
        // five digits: 42 becomes "00042".
        const varekCode = String(randomInt(100_000)).padStart(5, "0");
        // One code for each citizen: a new one replaces the old. It is stored after the last
        // refusal, so a refused request leaves the earlier code in place.
        own.codes.set(c.get("fiscalCode"), varekCode);
        if (participation) {
          linkCode(participation);
        }
        return answer(c, GenerateCodeRespDTO, { varekCode });
      }
    )

    // one saved payment method
    .get("/instrument/:idWallet/initiatives", refusable(own, WalletErrorCodeEnum, 404), c => {
      const fiscalCode = c.get("fiscalCode");
      const idWallet = c.req.param("idWallet");
      const card = cards(fiscalCode).find(isCalled(idWallet));
      // The answer repeats the id that was asked for, which may be either of the card's two, so
      // the caller can match it to its question.
      return card === undefined
        ? refuse(c, "WALLET_INSTRUMENT_NOT_FOUND")
        : answer(c, InitiativesWithInstrumentDTO, {
            idWallet,
            brand: card.brand,
            maskedPan: card.maskedPan,
            initiativeList: participations(fiscalCode)
              .filter(takesCards)
              .map(participation => asSeenBy(card, participation))
          });
    })

    // one initiative
    .get(
      "/:initiativeId",
      refusable(own, WalletErrorCodeEnum, 404),
      joined("WALLET_USER_NOT_ONBOARDED"),
      c => answer(c, InitiativeDTO, summary(c, c.get("participation")))
    )
    .get(
      "/:initiativeId/detail",
      refusable(own, InitiativeErrorCodeEnum, 404),
      joined("INITIATIVE_NOT_FOUND"),
      c => answer(c, InitiativeDetailDTO, rules(c, c.get("participation")))
    )
    .delete(
      "/:initiativeId/unsubscribe",
      refusable(own, WalletErrorCodeEnum, 400, 404),
      joined("WALLET_USER_NOT_ONBOARDED"),
      c => {
        const participation = c.get("participation");
        // Leaving twice is refused, which also keeps a second entry out of the timeline. The
        // status is given here because enrolling a card uses the same code without one.
        if (participation.standing === "UNSUBSCRIBED") {
          return refuse(c, "WALLET_USER_UNSUBSCRIBED", 400);
        }
        // The participation itself stays, so that later requests are told of the unsubscription
        // and not that the citizen never joined. The operation goes to the front because readers
        // take the first as the newest.
        participation.standing = "UNSUBSCRIBED";
        participation.instruments = [];
        participation.operations.unshift(standing("UNSUBSCRIBED"));
        return c.body(null, 204);
      }
    )

    // its instruments
    .get(
      "/:initiativeId/instruments",
      refusable(own, PaymentInstrumentErrorCodeEnum),
      joined("PAYMENT_INSTRUMENT_USER_NOT_ONBOARDED"),
      c =>
        answer(c, InstrumentListDTO, {
          instrumentList: c.get("participation").instruments.map(told)
        })
    )
    .put(
      "/:initiativeId/code/instruments",
      refusable(own, WalletErrorCodeEnum, 400, 404),
      joined("WALLET_USER_NOT_ONBOARDED"),
      c => {
        const participation = c.get("participation");
        // The order decides which refusal is heard when several apply: having left comes first,
        // then the kind of initiative, then the missing code.
        if (participation.standing === "UNSUBSCRIBED") {
          return refuse(c, "WALLET_USER_UNSUBSCRIBED", 400);
        }
        if (participation.initiative.rewardType === "REFUND") {
          return refuse(c, "WALLET_ENROLL_INSTRUMENT_NOT_ALLOWED_FOR_REFUND_INITIATIVE", 400);
        }
        if (!own.codes.has(c.get("fiscalCode"))) {
          return refuse(c, "WALLET_INSTRUMENT_VAREKCODE_NOT_FOUND");
        }
        // Linking a code that is already there adds nothing and is answered with 200 as well.
        linkCode(participation);
        return c.body(null, 200);
      }
    )
    .put(
      "/:initiativeId/instruments/:idWallet",
      refusable(own, WalletErrorCodeEnum, 400, 403, 404),
      joined("WALLET_USER_NOT_ONBOARDED"),
      c => {
        const participation = c.get("participation");
        // Looked up early, but its absence is reported last: a citizen who has left hears of that,
        // whatever id was sent.
        const card = cards(c.get("fiscalCode")).find(isCalled(c.req.param("idWallet")));
        if (participation.standing === "UNSUBSCRIBED") {
          return refuse(c, "WALLET_USER_UNSUBSCRIBED");
        }
        if (participation.initiative.rewardType === "DISCOUNT") {
          return refuse(c, "WALLET_ENROLL_INSTRUMENT_NOT_ALLOWED_FOR_DISCOUNT_INITIATIVE");
        }
        if (card === undefined) {
          return refuse(c, "WALLET_INSTRUMENT_NOT_FOUND");
        }
        // Compares the id of the card that was found, not the one in the path, so enrolling by
        // `walletId` and then by `idWallet` gives one instrument. A linked card in whatever status
        // counts, and the request still succeeds.
        if (participation.instruments.every(each => each.card?.idWallet !== card.idWallet)) {
          participation.instruments.push(instrument(card, "PENDING_ENROLLMENT_REQUEST"));
        }
        return c.body(null, 200);
      }
    )
    .delete(
      "/:initiativeId/instruments/:instrumentId",
      refusable(own, WalletErrorCodeEnum, 400, 403, 404),
      joined("WALLET_USER_NOT_ONBOARDED"),
      c => {
        const { instruments } = c.get("participation");
        const leaving = instruments.find(({ id }) => id === c.req.param("instrumentId"));
        if (leaving === undefined) {
          return refuse(c, "WALLET_INSTRUMENT_NOT_FOUND");
        }
        // A link still being made cannot be removed. One already being removed passes both
        // conditions and gets 200 with its `since` untouched, so asking twice does not restart the
        // wait.
        if (leaving.status === "PENDING_ENROLLMENT_REQUEST") {
          return refuse(c, "WALLET_INSTRUMENT_DELETE_NOT_ALLOWED");
        }
        if (leaving.status === "ACTIVE") {
          // The instrument is only marked and stays in the list, where the app sees it as pending.
          // The time of the change goes with the status, as the two are read together.
          leaving.status = "PENDING_DEACTIVATION_REQUEST";
          leaving.since = Date.now();
        }
        return c.body(null, 200);
      }
    );
