/** The former payment system: its sessions, and who may ask it what. */
import { type Context, Hono } from "hono";
import { SessionResponse } from "@/features/paymentManager/api/records";
import { mariaRossi } from "../data/citizens";
import type { Ground } from "../ground";
import { answer } from "../lib/answer";
import { bearerToken, problem } from "../lib/http";
import { secret } from "../lib/ids";
import { button, choice } from "../lib/panel";
import { Refusal } from "../lib/tokens";
import type { PaymentsState } from "../payments/state";
import { bankRoutes } from "./bankPage";
import { instrumentRoutes } from "./instruments";
import { methodRoutes } from "./methodRoutes";
import { checkRoutes, paymentRoutes } from "./paymentRoutes";
import { pay, payRoutes } from "./payPage";
import { paypalRoutes } from "./paypalPage";
import { everyKindOfMethod } from "./savedMethods";
import { createPaymentManagerState, type OfCitizen } from "./state";
import { createTransactions } from "./transactions";
import { checkQuery } from "./wire";

const uuid = /^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/;

const unauthorized = (c: Context, detail: string) => problem(c, 401, "Unauthorized", { detail });

export const paymentManager = (ground: Ground, platform: PaymentsState) => {
  const { state, remember } = ground;
  const own = remember(() => createPaymentManagerState(state, platform));
  const expireTokens = () => own.tokens.clear();

  const routes = new Hono<OfCitizen>()
    .get("/v1/users/actions/start-session", c => {
      checkQuery(c, { token: /^wallet-/ });
      if (!own.startsSessions) {
        return problem(c, 403, "Forbidden", { detail: "No session starts" });
      }
      const session = state.sessions.get((c.req.query("token") ?? "").slice("wallet-".length));
      if (session === undefined) {
        return unauthorized(c, "The citizen's session has ended");
      }
      const sessionToken = secret();
      own.tokens.set(sessionToken, {
        fiscalCode: session.fiscalCode,
        callsLeft: own.callsPerToken
      });
      state.tokenOwners.set(sessionToken, session.fiscalCode);
      return answer(c, SessionResponse, { data: { sessionToken } });
    })
    .route("/", checkRoutes(ground, own))
    .route("/", bankRoutes(ground, own))
    .route("/", paypalRoutes(ground, own))
    .route("/", payRoutes(ground, own))
    .use(async (c, next) => {
      const holder = own.tokens.get(bearerToken(c.req.header("authorization")) ?? "");
      if (holder === undefined || holder.callsLeft === 0) {
        return unauthorized(c, holder ? "The token has served its calls" : "The token is unknown");
      }
      holder.callsLeft -= 1;
      if (!uuid.test(c.req.header("request-id") ?? crypto.randomUUID())) {
        throw new Refusal("The lookup id");
      }
      c.set("fiscalCode", holder.fiscalCode);
      return next();
    })
    .route("/", paymentRoutes(ground, own))
    .route("/", methodRoutes(ground, own))
    .route("/", instrumentRoutes(own));

  const told = (what: string, ids: ReadonlyArray<string>) => {
    const reasons = ids.map(id => state.activated.get(id)?.notice.reason);
    return `${what}: ${reasons.join(", ") || "nothing"}.`;
  };

  return {
    prefix: "/payment-manager",
    hasTestEnvironment: true,
    state: own,
    expireTokens,
    /** what the bank's page does once the citizen has confirmed */
    pay: (idPayment: string) => {
      if (!pay(ground, own, idPayment)) {
        throw new Error("It can't be paid");
      }
    },
    routes,
    panel: () => {
      const profile = ground.control.lastCitizen()?.profile;
      const citizen = profile?.fiscal_code ?? mariaRossi;
      const holder = profile && `${profile.name} ${profile.family_name}`;
      return {
        title: "Former payment system",
        note: [told("Paid", own.paid), told("Given up", own.deleted)].join(" "),
        controls: [
          button(
            "No past payment",
            () => {
              const isEmpty = own.transactions.size === 0;
              own.transactions = new Map(isEmpty ? [[mariaRossi, createTransactions()]] : []);
            },
            own.transactions.size === 0
          ),
          choice(
            "Methods saved there",
            own.methods.get(citizen).length === 0 ? "none" : "some",
            { some: "A method of each kind there", none: "No method there" },
            wanted => {
              own.methods.set(citizen, wanted === "none" ? [] : everyKindOfMethod(holder));
            }
          ),
          choice(
            "Saving a card there",
            own.saving,
            {
              works: "A card can be saved",
              slow: "Saving a card takes six seconds",
              fails: "Saving a card fails",
              lost: "A card is saved, and nobody told"
            },
            wanted => {
              own.saving = wanted;
            }
          ),
          choice(
            "Who takes PayPal",
            own.paypal,
            {
              several: "Several providers take PayPal",
              one: "One provider takes PayPal",
              none: "No provider takes PayPal"
            },
            wanted => {
              own.paypal = wanted;
            }
          ),
          choice(
            "BANCOMAT Pay accounts",
            own.bPay,
            { some: "Banks know BANCOMAT Pay accounts", none: "No bank knows an account" },
            wanted => {
              own.bPay = wanted;
            }
          ),
          choice(
            "Adding an account there",
            own.addingBPay,
            {
              works: "An account can be added",
              slow: "Adding an account takes five seconds",
              fails: "Adding an account fails",
              lost: "An account is added, and nobody told"
            },
            wanted => {
              own.addingBPay = wanted;
            }
          ),
          choice(
            "Its sessions",
            own.startsSessions ? (own.callsPerToken === 5 ? "short" : "long") : "never",
            { long: "Long sessions", short: "Sessions of five calls", never: "No session starts" },
            wanted => {
              own.startsSessions = wanted !== "never";
              own.callsPerToken = wanted === "short" ? 5 : Number.POSITIVE_INFINITY;
              expireTokens();
            }
          ),
          button("Let its session expire", expireTokens),
          choice(
            "Who takes a payment",
            own.offers,
            {
              withDefault: "Several providers, one of them chosen",
              withoutDefault: "Several providers, none of them chosen",
              none: "No provider takes it",
              fails: "Nobody can say who takes it"
            },
            wanted => {
              own.offers = wanted;
            }
          ),
          choice(
            "Choosing a provider",
            own.pspChoice,
            {
              works: "A provider can be chosen",
              slow: "Choosing a provider takes six seconds",
              fails: "Choosing a provider fails",
              lost: "A provider is chosen, and nobody told"
            },
            wanted => {
              own.pspChoice = wanted;
            }
          ),
          choice(
            "The check before it",
            own.check,
            { works: "A payment can be checked", fails: "The check of a payment fails" },
            wanted => {
              own.check = wanted;
            }
          ),
          choice(
            "Giving a payment up",
            own.deletion,
            {
              works: "A payment can be given up",
              slow: "Giving up takes six seconds",
              fails: "Giving up fails",
              lost: "A payment is given up, and nobody told"
            },
            wanted => {
              own.deletion = wanted;
            }
          ),
          choice(
            "Cards of other circuits",
            own.cobadgeSearch,
            {
              works: "Banks know cards of other circuits",
              pending: "Banks take their time for them",
              refused: "A bank can't say which there are",
              none: "No bank knows such a card"
            },
            wanted => {
              own.cobadgeSearch = wanted;
            }
          ),
          button("Forget the searches for them", () => own.cobadgeSearches.clear())
        ]
      };
    }
  };
};
