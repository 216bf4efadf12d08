/** Where one logs in, nobody types a name: the citizens stand there to choose from. */
import type { Context } from "hono";
import type { Citizen } from "../data/citizens";
import type { State } from "../state";
import { choices, facts } from "./page";
import { shortDay } from "./written";

/** Those first whose profile speaks the browser's language. */
const suggested = (state: State, acceptLanguage = "") => {
  const browserLanguage = /^en\b/i.test(acceptLanguage) ? "en" : "it";
  const isForeign = ({ profile }: Citizen) =>
    !(profile.preferred_languages?.[0] ?? "it").startsWith(browserLanguage);
  return [...state.citizens.values()].sort(
    (one, other) => Number(isForeign(one)) - Number(isForeign(other))
  );
};

export const citizenChoices = (
  c: Context,
  state: State,
  addressOf: (fiscalCode: string) => string
) =>
  choices(
    suggested(state, c.req.header("accept-language")).map(({ about, profile }) => ({
      href: addressOf(profile.fiscal_code),
      title: `${profile.name} ${profile.family_name}`,
      text: about
    }))
  );

/** What a login tells of its citizen. */
export const sentData = ({ profile }: Citizen) =>
  facts([
    ["Nome", profile.name],
    ["Cognome", profile.family_name],
    ["Codice fiscale", profile.fiscal_code],
    ["Data di nascita", shortDay(profile.date_of_birth ?? "")]
  ]);
