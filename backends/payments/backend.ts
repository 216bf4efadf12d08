/** The payment platform: its session, the citizens' payment methods, the checkout and the receipts. */
import { Hono } from "hono";
import { mariaRossi } from "../data/citizens";
import type { Ground } from "../ground";
import { button, choice } from "../lib/panel";
import { checkoutRoutes } from "./checkout";
import { pageRoutes } from "./pages";
import { platformSessionRoutes } from "./platformSession";
import { receiptRoutes } from "./receipts";
import { everyKindOfMethod } from "./savedMethods";
import { createPaymentsState, expireTransaction, isOpen } from "./state";
import { walletRoutes } from "./wallet";

export const payments = (ground: Ground) => {
  const own = ground.remember(createPaymentsState);
  const openTransactions = () => [...own.transactions.values()].filter(isOpen);
  /** The platform's tokens end; the citizens' sessions with the app go on. */
  const expireTokens = () => own.tokens.clear();
  const expireTransactions = () => [...own.transactions.values()].forEach(expireTransaction);

  return {
    prefix: "/wallet",
    hasTestEnvironment: true,
    state: own,
    expireTokens,
    expireTransactions,
    routes: new Hono()
      .route("/session-wallet/v1", platformSessionRoutes(ground, own))
      .route("/zelvo-payment-wallet/v1", walletRoutes(own))
      .route("/ecommerce/zelvo/v2", checkoutRoutes(ground, own))
      .route("/bizevents/notices-service-jwt/v1", receiptRoutes(ground, own))
      .route("/pages", pageRoutes(ground, own)),
    panel: () => {
      const citizen = ground.control.lastCitizen()?.profile.fiscal_code ?? mariaRossi;
      return {
        title: "Payments",
        note: `${openTransactions().length} open`,
        controls: [
          choice(
            "Saved methods",
            (own.methods.get(citizen) ?? []).length === 0 ? "none" : "some",
            { some: "Saved methods of every kind", none: "No saved method" },
            wanted => {
              own.methods.set(citizen, wanted === "none" ? [] : everyKindOfMethod());
            }
          ),
          choice(
            "Offers",
            own.offers,
            {
              several: "Several offers",
              dearer: "Dearer offers",
              one: "One offer",
              none: "No offer"
            },
            wanted => {
              own.offers = wanted;
            }
          ),
          choice(
            "Activation",
            own.activation,
            { soon: "Activated at the second read", never: "Never activated" },
            wanted => {
              own.activation = wanted;
            }
          ),
          choice(
            "Platform session",
            own.platformSession,
            {
              works: "Platform gives tokens",
              refused: "Platform refuses its tokens",
              withoutToken: "Platform gives no token"
            },
            wanted => {
              own.platformSession = wanted;
            }
          ),
          button("Let the platform's session expire", expireTokens),
          button("Let open payments expire", expireTransactions),
          button(
            "Slow authorisation",
            () => {
              own.isAuthorizationSlow = !own.isAuthorizationSlow;
            },
            own.isAuthorizationSlow
          ),
          button(
            "Slow deletion",
            () => {
              own.isDeletionSlow = !own.isDeletionSlow;
            },
            own.isDeletionSlow
          )
        ]
      };
    }
  };
};
