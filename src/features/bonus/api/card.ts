/** The youth card, the European card that goes with it, and how far their activations are. */
import * as t from "io-ts";
import { UTCISODateFromString } from "@/core/codecs/dates";
import { enumeration, intersection, record, union } from "@/core/codecs/records";
import { NonEmptyString, PatternString } from "@/core/codecs/strings";

const Timestamp = UTCISODateFromString;

/**
 * Four groups of a capital letter and three digits, as in `A123-B456-C789-D012`. The anchors hold
 * the whole string to it, so lower case, missing hyphens or spaces around it are refused.
 */
export const CcdbNumber = PatternString(
  "^[A-Z][0-9]{3}-[A-Z][0-9]{3}-[A-Z][0-9]{3}-[A-Z][0-9]{3}$"
);
/**
 * Nine to thirteen capitals or digits, with no separators: `ABC123XYZ` is just long enough.
 */
export const OtpCode = PatternString("^[A-Z0-9]{9,13}$");

/**
 * The dates shared by the states that have them; a pending card is the one state without.
 */
export const CommonCard = record("CommonCard", {
  activation_date: Timestamp,
  expiration_date: Timestamp
});

/**
 * Neither date exists here, so `status` has to be checked before `expiration_date` is read from a
 * `Card`.
 */
export const CardPending = record("CardPending", { status: t.literal("PENDING") });
export type CardPending = t.TypeOf<typeof CardPending>;

/** withdrawn by the citizen, and about to go */
export const CardPendingDelete = intersection(
  "CardPendingDelete",
  CommonCard,
  record("CardPendingDelete2", { status: t.literal("PENDING_DELETE") })
);
export type CardPendingDelete = t.TypeOf<typeof CardPendingDelete>;

export const CardActivated = intersection(
  "CardActivated",
  CommonCard,
  record("CardActivated2", { status: t.literal("ACTIVATED") })
);
export type CardActivated = t.TypeOf<typeof CardActivated>;

/**
 * Date and reason of the revocation are both required. A revoked card without a reason matches no
 * other member of the union either, since their `status` differs, and so fails to decode.
 */
export const CardRevoked = intersection(
  "CardRevoked",
  CommonCard,
  record("CardRevoked2", {
    status: t.literal("REVOKED"),
    revocation_date: Timestamp,
    revocation_reason: NonEmptyString
  })
);
export type CardRevoked = t.TypeOf<typeof CardRevoked>;

export const CardExpired = intersection(
  "CardExpired",
  CommonCard,
  record("CardExpired2", { status: t.literal("EXPIRED") })
);
export type CardExpired = t.TypeOf<typeof CardExpired>;

/**
 * Each member has its own `status` literal, so no value fits two of them and their order doesn't
 * matter. Narrowing on `status` gives the fields of that state.
 */
export const Card = union(
  "Card",
  CardPending,
  CardPendingDelete,
  CardActivated,
  CardRevoked,
  CardExpired
);
export type Card = t.TypeOf<typeof Card>;

/**
 * Added by intersection to the states that have a number, so the rules for their dates and
 * `status` stay the same as for the youth card.
 */
const CardNumber = record("CardNumber", { card_number: CcdbNumber });
export const EycaCardActivated = intersection("EycaCardActivated", CardActivated, CardNumber);
export const EycaCardRevoked = intersection("EycaCardRevoked", CardRevoked, CardNumber);
export const EycaCardExpired = intersection("EycaCardExpired", CardExpired, CardNumber);
/**
 * Differs from `Card` in two ways: there is no `PENDING_DELETE`, and the states other than pending
 * must carry a card number.
 */
export const EycaCard = union(
  "EycaCard",
  CardPending,
  EycaCardActivated,
  EycaCardRevoked,
  EycaCardExpired
);
export type EycaCard = t.TypeOf<typeof EycaCard>;

export const InstanceId = record("InstanceId", { id: NonEmptyString });

/**
 * `UNKNOWN` is a status that can be received like the others, not a fallback: a value outside this
 * list fails to decode.
 */
const ActivationStatusEnum = {
  PENDING: "PENDING",
  RUNNING: "RUNNING",
  COMPLETED: "COMPLETED",
  ERROR: "ERROR",
  UNKNOWN: "UNKNOWN"
} as const;
const ActivationStatus = enumeration("ActivationStatus", ActivationStatusEnum);
/**
 * Passed to `record` as its third argument, the fields that may be missing, so a reader must cope
 * without either time.
 */
const times = { created_at: Timestamp, last_updated_at: Timestamp };

export const DodActivationDetail = record(
  "DodActivationDetail",
  { instance_id: InstanceId, status: ActivationStatus },
  times
);
export type DodActivationDetail = t.TypeOf<typeof DodActivationDetail>;

/**
 * Unlike the youth card's detail, this one has no `instance_id`.
 */
export const EycaActivationDetail = record(
  "EycaActivationDetail",
  { status: ActivationStatus },
  times
);
export type EycaActivationDetail = t.TypeOf<typeof EycaActivationDetail>;

/** A discount code that works once, for `ttl` seconds. */
export const Otp = record("Otp", { code: OtpCode, expires_at: Timestamp, ttl: t.number });
export type Otp = t.TypeOf<typeof Otp>;
