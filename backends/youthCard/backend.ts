/** Gives out the youth card and the European card that goes with it, and codes that work once. */
import { type Context, Hono } from "hono";
import type { OutputOf } from "io-ts";
import {
  Card,
  DodActivationDetail,
  EycaActivationDetail,
  EycaCard,
  InstanceId,
  Otp
} from "@/features/bonus/api/card";
import { serviceOf } from "../data/mailbox";
import { youthCardServiceId } from "../data/services";
import type { Ground } from "../ground";
import { answer } from "../lib/answer";
import { problem, type Signed, signedIn } from "../lib/http";
import { choice, type PanelSection } from "../lib/panel";
import { preferenceOf } from "../services/backend";

const YEAR_MS = 365 * 24 * 60 * 60 * 1000;
const ACTIVATION_MS = 3000;
/** how long a card that was given back is still there */
const WITHDRAWAL_MS = 2 * 60 * 1000;
const OTP_LIFE_S = 180;
const EYCA_NUMBER = "X123-A456-B789-C012";

const statuses = {
  "": "None",
  PENDING: "On its way",
  ACTIVATED: "Active",
  REVOKED: "Revoked",
  EXPIRED: "Expired"
};
const cardStatuses = { ...statuses, PENDING_DELETE: "Withdrawn, about to go" };
const eycaStatuses = {
  ...statuses,
  INELIGIBLE: "Not for this citizen (403)",
  ERROR: "In disorder (409)"
};

/** How an activation goes that is asked for now. */
const courses = {
  works: "Done after 3 seconds",
  never: "Never done",
  fails: "Fails",
  later: "Accepted for later (202)",
  ineligible: "Refused: not entitled (403)",
  exists: "Refused: has one (409)",
  broken: "Refused: a fault (500)"
};
type Course = keyof typeof courses;

interface Activation {
  readonly id: string;
  readonly course: Course;
  readonly since: number;
}

/** What a citizen has of one card. */
interface Holding<Status> {
  status: Status;
  activation?: Activation;
  /** when the citizen has given it back */
  leftAt?: number;
}
interface Holder {
  card: Holding<keyof typeof cardStatuses>;
  eyca: Holding<keyof typeof eycaStatuses>;
}

const isHeld = ({ status }: Holding<string>) =>
  status === "ACTIVATED" || status === "REVOKED" || status === "EXPIRED";

/** `activation`: none if the citizen has had the card for long */
const whole = (
  status: "ACTIVATED" | "PENDING_DELETE" | "REVOKED" | "EXPIRED",
  activation: Activation | undefined
) => {
  const now = Date.now();
  const start = status === "EXPIRED" ? now - 5.25 * YEAR_MS : (activation?.since ?? now - YEAR_MS);
  const dates = {
    activation_date: new Date(start).toISOString(),
    expiration_date: new Date(start + 5 * YEAR_MS).toISOString()
  };
  return status === "REVOKED"
    ? {
        ...dates,
        status,
        revocation_date: new Date(now).toISOString(),
        revocation_reason: "residenza all'estero"
      }
    : { ...dates, status };
};

export const youthCard = ({ state, control, remember }: Ground) => {
  const own = remember(() => ({
    /** by fiscal code */
    holders: new Map<string, Holder>(),
    cardCourse: "works" as Course,
    eycaCourse: "works" as Course,
    /** that were given to anybody */
    activations: 0,
    codes: 0
  }));
  const holderOf = (fiscalCode: string): Holder => {
    const holder = own.holders.get(fiscalCode) ?? { card: { status: "" }, eyca: { status: "" } };
    own.holders.set(fiscalCode, holder);
    return holder;
  };
  /** The card's service may write to those who have it. */
  const tellService = (fiscalCode: string) => {
    const citizen = state.citizens.get(fiscalCode);
    const isOn = holderOf(fiscalCode).card.status === "ACTIVATED";
    const service = serviceOf(youthCardServiceId);
    if (citizen && preferenceOf(citizen, service).is_inbox_enabled !== isOn) {
      citizen.preferences.set(service.id, {
        is_inbox_enabled: isOn,
        is_webhook_enabled: isOn,
        is_email_enabled: isOn,
        can_access_message_read_status: isOn,
        settings_version: preferenceOf(citizen, service).settings_version + 1
      });
    }
  };
  /** Gives a citizen the cards, without anybody asking. */
  const give = (
    fiscalCode: string,
    card: Holder["card"]["status"],
    eyca: Holder["eyca"]["status"] = ""
  ) => {
    const holder = holderOf(fiscalCode);
    holder.card = { activation: holder.card.activation, status: card };
    holder.eyca = { activation: holder.eyca.activation, status: eyca };
    tellService(fiscalCode);
  };

  const begin = (c: Context, holding: Holding<string>, course: Course) => {
    if (course === "broken") {
      return problem(c, 500, "Internal Server Error");
    }
    if (course === "ineligible") {
      return c.body(null, 403);
    }
    if (course === "exists" || isHeld(holding)) {
      return c.body(null, 409);
    }
    const isUnderWay = holding.status === "PENDING" && holding.activation !== undefined;
    if (!isUnderWay) {
      own.activations += 1;
      holding.activation = { id: `activation-${own.activations}`, course, since: Date.now() };
      holding.status = course === "fails" ? "" : "PENDING";
      holding.leftAt = undefined;
    }
    const id = holding.activation?.id ?? "";
    return answer(c, InstanceId, { id }, isUnderWay || course === "later" ? 202 : 201);
  };
  const isDone = ({ status, activation }: Holding<string>) =>
    status === "PENDING" &&
    activation?.course === "works" &&
    Date.now() - activation.since >= ACTIVATION_MS;
  const finishInTime = ({ card, eyca }: Holder) => {
    if (card.leftAt !== undefined && Date.now() - card.leftAt >= WITHDRAWAL_MS) {
      card.status = "";
      card.leftAt = undefined;
    }
    if (isDone(eyca)) {
      eyca.status = "ACTIVATED";
    }
    if (isDone(card)) {
      card.status = "ACTIVATED";
      // the European card comes with it
      eyca.status ||= "ACTIVATED";
    }
  };
  const progressOf = ({ status }: Holding<string>, { course }: Activation) =>
    course === "fails" ? "ERROR" : status === "PENDING" ? "PENDING" : "COMPLETED";

  const routes = new Hono<Signed>()
    .basePath("/api/v1/dod")
    .use(signedIn(state))
    .use(async (c, next) => {
      finishInTime(holderOf(c.get("session").fiscalCode));
      await next();
      tellService(c.get("session").fiscalCode);
    })
    .post("/activation", c => begin(c, holderOf(c.get("session").fiscalCode).card, own.cardCourse))
    .get("/activation", c => {
      const { card } = holderOf(c.get("session").fiscalCode);
      if (card.activation === undefined) {
        return c.body(null, 404);
      }
      return answer(c, DodActivationDetail, {
        instance_id: { id: card.activation.id },
        status: progressOf(card, card.activation)
      });
    })
    .get("/status", c => {
      const { card } = holderOf(c.get("session").fiscalCode);
      const { status } = card;
      return status === ""
        ? c.body(null, 404)
        : answer(c, Card, status === "PENDING" ? { status } : whole(status, card.activation));
    })
    .post("/delete", c => {
      const { card, eyca } = holderOf(c.get("session").fiscalCode);
      if (!isHeld(card)) {
        return c.body(null, 409);
      }
      card.status = "PENDING_DELETE";
      card.leftAt = Date.now();
      eyca.status = "";
      return answer(c, InstanceId, { id: "withdrawal" }, 201);
    })
    .post("/otp", c => {
      if (holderOf(c.get("session").fiscalCode).card.status !== "ACTIVATED") {
        return c.body(null, 403);
      }
      own.codes += 1;
      return answer(c, Otp, {
        code: `GIOVANI${String(own.codes).padStart(4, "0")}`,
        expires_at: new Date(Date.now() + OTP_LIFE_S * 1000).toISOString(),
        ttl: OTP_LIFE_S
      });
    })
    .post("/eyca/activation", c =>
      begin(c, holderOf(c.get("session").fiscalCode).eyca, own.eycaCourse)
    )
    .get("/eyca/activation", c => {
      const { eyca } = holderOf(c.get("session").fiscalCode);
      return eyca.activation === undefined
        ? c.body(null, 404)
        : answer(c, EycaActivationDetail, { status: progressOf(eyca, eyca.activation) });
    })
    .get("/eyca/status", c => {
      const { card, eyca } = holderOf(c.get("session").fiscalCode);
      const { status } = eyca;
      switch (status) {
        case "":
          return c.body(null, 404);
        case "INELIGIBLE":
          return c.body(null, 403);
        case "ERROR":
          return c.body(null, 409);
        case "PENDING":
          return answer(c, EycaCard, { status });
        default:
          return answer(c, EycaCard, {
            ...whole(status, eyca.activation ?? card.activation),
            card_number: EYCA_NUMBER
            // this card is never about to go, which the compiler can't tell
          } as OutputOf<typeof EycaCard>);
      }
    });

  const panel = (): PanelSection => {
    const title = "Youth card";
    const fiscalCode = control.lastCitizen()?.profile.fiscal_code;
    if (fiscalCode === undefined) {
      return { title, note: "Nobody has logged in.", controls: [] };
    }
    const { card, eyca } = holderOf(fiscalCode);
    return {
      title,
      controls: [
        choice("The citizen's card", card.status, cardStatuses, status =>
          give(fiscalCode, status, eyca.status)
        ),
        choice("Activation", own.cardCourse, courses, course => {
          own.cardCourse = course;
        }),
        choice("European card", eyca.status, eycaStatuses, status =>
          give(fiscalCode, card.status, status)
        ),
        choice("Activation of the European card", own.eycaCourse, courses, course => {
          own.eycaCourse = course;
        })
      ]
    };
  };
  return { state: own, give, routes, panel };
};
