/** Signing in to another body's site: the provider that asks for the consent, the site, and the list of accesses. */
import { Hono } from "hono";
import type { Ground } from "../ground";
import { choice } from "../lib/panel";
import { historyRoutes } from "./history";
import { providerRoutes } from "./provider";
import { siteRoutes } from "./site";
import { createFimsState, providerHost, siteHost } from "./state";

const answers = {
  redirect: "The answer comes by redirect",
  form: "The answer comes by form"
};
const consents = {
  asked: "The provider asks for the consent",
  forged: "The site asks in another body's name",
  error: "The provider fails, and leads back",
  malformed: "The consent page can't be read"
};
const exportAnswers = {
  accepted: "A copy is sent",
  underWay: "A copy is being made already (409)",
  failed: "The copy fails (500)"
};

export const fims = ({ state, remember }: Ground) => {
  const own = remember(() => createFimsState());
  return {
    routes: new Hono()
      .route(`/sites/${providerHost}`, providerRoutes(state, own))
      .route(`/sites/${siteHost}`, siteRoutes(state, own))
      .route("/api/v1/fims", historyRoutes(state, own)),
    state: own,
    panel: () => ({
      title: "Other sites",
      controls: [
        choice("Consent", own.consents, consents, value => {
          own.consents = value;
        }),
        choice("Answer", own.answer, answers, value => {
          own.answer = value;
        }),
        choice("Copy of the accesses", own.exports, exportAnswers, value => {
          own.exports = value;
        })
      ]
    })
  };
};
