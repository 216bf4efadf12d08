/** A merchant's till. It makes purchases that an initiative pays in part, and hears what became of them. */
import { type Context, Hono, type MiddlewareHandler } from "hono";
import { TransactionErrorCodeEnum } from "@/features/varek/api/errors";
import { AuthPaymentResponseDTO, TransactionBarCodeResponse } from "@/features/varek/api/payments";
import { ZELVO_UNIVERSAL_LINK_PREFIX } from "@/navigation/links/urls";
import type { Ground } from "../ground";
import { euro } from "../lib/amounts";
import { answer } from "../lib/answer";
import { jsonBody } from "../lib/http";
import { button, choice, link } from "../lib/panel";
import { printedCode } from "../lib/printedCode";
import { type Initiative, initiatives } from "./initiatives";
import { therapy } from "./joining";
import type { Members, OfCitizen } from "./members";
import { operationId, purchase } from "./operations";
import { balanceOf, type Participation, type VarekState } from "./participations";
import { type RefusalCode, refusable, refuse } from "./refusals";

interface Goods {
  initiative: Initiative;
  businessName: string;
  amountCents: number;
  /** the part that the initiative is for */
  eligibleCents: number;
}

const goods = {
  helmet: {
    initiative: initiatives.bicycle,
    businessName: "Officina Due Ruote",
    amountCents: 8400,
    eligibleCents: 5000
  },
  lock: {
    initiative: initiatives.bicycle,
    businessName: "Velostazione Valsole",
    amountCents: 2500,
    eligibleCents: 2500
  },
  bicycle: {
    initiative: initiatives.bicycle,
    businessName: "Officina Due Ruote",
    amountCents: 64_900,
    eligibleCents: 64_900
  },
  schoolBooks: {
    initiative: initiatives.books,
    businessName: "Libreria del Corso",
    amountCents: 4300,
    eligibleCents: 4300
  },
  therapy: {
    initiative: therapy,
    businessName: "Studio Alba",
    amountCents: 7000,
    eligibleCents: 5000
  }
} as const satisfies Readonly<Record<string, Goods>>;
type GoodsName = keyof typeof goods;
const goodsTexts: Readonly<Record<GoodsName, string>> = {
  helmet: "Helmet and tyres: 84,00 €, 30,00 € of it by the initiative",
  lock: "Lock: 25,00 €",
  bicycle: "Bicycle: more than what is left",
  schoolBooks: "School books: the citizen is suspended",
  therapy: "Therapy: who has joined the Bonus Psicologo has 50,00 € of it paid"
};

interface Purchase extends Goods {
  id: string;
  trxCode: string;
  madeAt: number;
  status: "AUTHORIZED" | "CANCELLED" | "CREATED" | "IDENTIFIED";
  /** whose it is */
  fiscalCode?: string;
}

const VALID_MS = 15 * 60_000;

const rewardOf = ({ initiative, eligibleCents }: Goods) =>
  Math.round((eligibleCents * initiative.percentage) / 100);

const told = (made: Purchase) => {
  const price = `${euro(made.amountCents)} € at ${made.businessName}`;
  const outcomes = {
    CREATED: "waits for a citizen",
    IDENTIFIED: "a citizen has it in front of them",
    AUTHORIZED: `paid, ${euro(rewardOf(made))} € of it by the ${made.initiative.name}`,
    CANCELLED: "refused by the citizen"
  };
  return `${price}, code ${made.trxCode}: ${outcomes[made.status]}.`;
};

/** Why such an amount can't be paid with what the citizen has of the initiative. */
const refusalTo = (participation: Participation, cents: number): RefusalCode | undefined => {
  const { initiative, standing } = participation;
  if (initiative.rewardType === "REFUND") {
    return "PAYMENT_INITIATIVE_NOT_DISCOUNT";
  }
  if (standing !== "TAKES_PART") {
    return standing === "SUSPENDED" ? "PAYMENT_USER_SUSPENDED" : "PAYMENT_USER_UNSUBSCRIBED";
  }
  return balanceOf(participation).amountCents < cents ? "PAYMENT_BUDGET_EXHAUSTED" : undefined;
};

const barCodeSeconds = 300;

interface OfPurchase {
  Variables: OfCitizen["Variables"] & { made: Purchase };
}

export const createTill = ({ remember }: Ground, varek: VarekState, { find }: Members) => {
  const own = remember(() => ({
    goods: "helmet" as GoodsName,
    /** the latest last */
    purchases: [] as Purchase[]
  }));

  const sell = (name = own.goods): Purchase => {
    const made: Purchase = {
      ...goods[name],
      id: operationId(),
      trxCode: operationId().slice(0, 8).toUpperCase(),
      madeAt: Date.now(),
      status: "CREATED"
    };
    own.purchases.push(made);
    return made;
  };

  /** Lets through who may look at the purchase that the path names. */
  const theirs: MiddlewareHandler<OfPurchase> = async (c, next) => {
    const made = own.purchases.find(({ trxCode }) => trxCode === c.req.param("trxCode"));
    if (
      made === undefined ||
      made.status === "CANCELLED" ||
      (made.status !== "AUTHORIZED" && made.madeAt + VALID_MS < Date.now())
    ) {
      return refuse(c, "PAYMENT_NOT_FOUND_OR_EXPIRED");
    }
    if (made.fiscalCode !== undefined && made.fiscalCode !== c.get("fiscalCode")) {
      return refuse(c, "PAYMENT_ALREADY_ASSIGNED");
    }
    c.set("made", made);
    return next();
  };

  const toldToCitizen = (c: Context, made: Purchase, participation: Participation) =>
    answer(c, AuthPaymentResponseDTO, {
      id: made.id,
      trxCode: made.trxCode,
      initiativeId: made.initiative.id,
      initiativeName: made.initiative.name,
      businessName: made.businessName,
      status: made.status === "AUTHORIZED" ? "AUTHORIZED" : "IDENTIFIED",
      trxDate: new Date(made.madeAt).toISOString(),
      amountCents: made.amountCents,
      rewardCents: rewardOf(made),
      residualBudgetCents: balanceOf(participation).amountCents
    });

  const ofPurchase = new Hono<OfPurchase>()
    .use(refusable(varek, TransactionErrorCodeEnum, 400, 403, 404))
    .use("/:trxCode/*", theirs)
    .delete("/:trxCode", theirs, c => {
      const made = c.get("made");
      if (made.status === "AUTHORIZED") {
        return refuse(c, "PAYMENT_DELETE_NOT_ALLOWED_FOR_TRX_STATUS");
      }
      made.status = "CANCELLED";
      return c.body(null, 200);
    })
    .put("/:trxCode/:step{relate-user|authorize}", c => {
      const made = c.get("made");
      const participation = find(c.get("fiscalCode"), made.initiative.id);
      if (made.status === "AUTHORIZED") {
        return refuse(c, "PAYMENT_ALREADY_AUTHORIZED");
      }
      if (participation === undefined) {
        return refuse(c, "PAYMENT_USER_NOT_ONBOARDED");
      }
      const refusal = refusalTo(participation, rewardOf(made));
      if (refusal) {
        return refuse(c, refusal);
      }
      if (c.req.param("step") === "relate-user") {
        Object.assign(made, { status: "IDENTIFIED", fiscalCode: c.get("fiscalCode") });
      } else if (made.status === "CREATED") {
        return refuse(c, "PAYMENT_USER_NOT_ASSOCIATED");
      } else {
        made.status = "AUTHORIZED";
        participation.operations.unshift(
          purchase(made.businessName, made.amountCents, rewardOf(made), Date.now(), {
            channel: "QRCODE",
            status: "AUTHORIZED"
          })
        );
      }
      return toldToCitizen(c, made, participation);
    });

  const routes = new Hono<OfCitizen>()
    .route("/qr-code", ofPurchase)
    .post("/bar-code", refusable(varek, TransactionErrorCodeEnum, 400, 403, 404), async c => {
      const { initiativeId } = (await jsonBody(c)) ?? {};
      const participation = find(c.get("fiscalCode"), initiativeId);
      const refusal = participation ? refusalTo(participation, 1) : "PAYMENT_INITIATIVE_NOT_FOUND";
      if (participation === undefined || refusal) {
        return refuse(c, refusal ?? "PAYMENT_INITIATIVE_NOT_FOUND");
      }
      const { initiative } = participation;
      return answer(
        c,
        TransactionBarCodeResponse,
        {
          id: operationId(),
          trxCode: operationId().slice(0, 8),
          initiativeId: initiative.id,
          initiativeName: initiative.name,
          trxDate: new Date().toISOString(),
          trxExpirationSeconds: barCodeSeconds,
          residualBudgetCents: balanceOf(participation).amountCents,
          status: "CREATED"
        },
        201
      );
    });

  /** what the till shows to whoever stands before it */
  const display = new Hono().get("/:trxCode/code.png", async c => {
    const text = `${ZELVO_UNIVERSAL_LINK_PREFIX}/varek/auth/${c.req.param("trxCode")}`;
    const { picture } = await printedCode(text, "QRCode");
    return c.body(picture, 200, { "content-type": "image/png" });
  });

  const panel = () => {
    const latest = own.purchases.at(-1);
    return {
      title: "Till",
      note: latest ? told(latest) : "A shop that takes part in the initiatives.",
      controls: [
        choice("Goods", own.goods, goodsTexts, name => {
          own.goods = name;
        }),
        button("Make the purchase", () => void sell()),
        ...(latest ? [link("Its QR code", `/varek/till/${latest.trxCode}/code.png`)] : [])
      ]
    };
  };

  return { state: own, routes, display, sell, panel };
};
