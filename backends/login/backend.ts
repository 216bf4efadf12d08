/** The way in and out: identity providers, the session that a login opens, its renewal and its end. */
import { Hono } from "hono";
import type { Ground } from "../ground";
import { button, choice } from "../lib/panel";
import { endOfLoginRoutes, identityProviderRoutes } from "./identityProviders";
import { loginRoutes } from "./login";
import { sessionRoutes } from "./session";
import { createLoginState } from "./state";

export const login = ({ state, control, remember }: Ground) => {
  const own = remember(createLoginState);
  const end = (endSessions: () => void) => {
    const said = control.lastCitizen()
      ? "The app learns of it at its next request."
      : "Nobody is logged in.";
    endSessions();
    return { said };
  };
  return {
    state: own,
    routes: new Hono()
      .route("/", loginRoutes(state, own))
      .route("/", identityProviderRoutes(state, own))
      .route("/", endOfLoginRoutes())
      .route("/", sessionRoutes(state, own)),
    panel: () => ({
      title: "Session",
      controls: [
        button("Let it expire", () => end(control.expireSessions)),
        button("End it for good", () => end(control.revokeSessions)),
        choice(
          "What the session holds",
          own.hiddenSessionField,
          {
            "": "With all tokens",
            walletToken: "Without wallet token",
            zendeskToken: "Without support token",
            lollipopAssertionRef: "Without the key's reference"
          },
          field => {
            own.hiddenSessionField = field;
          }
        )
      ]
    })
  };
};
