/** Knows the citizen by the app's cookie, asks whether a site may know them too, and leads there. */
import { type Context, Hono } from "hono";
import { getCookie, setCookie } from "hono/cookie";
import { html } from "hono/html";
import { ConsentData } from "@/features/fims/api/records";
import { answer } from "../lib/answer";
import { problem } from "../lib/http";
import { secret } from "../lib/ids";
import { publicAddress } from "../sites/backend";
import type { State } from "../state";
import type { FimsState, Interaction } from "./state";

const TOKEN_COOKIE = "_qzsab_iwwm_ubipz";
const VISIT_COOKIE = "interaction";

export const claims = [
  { name: "given_name", display_name: "Nome" },
  { name: "family_name", display_name: "Cognome" },
  { name: "fiscal_number", display_name: "Codice fiscale" }
];

const withQuery = (address: string, query: Readonly<Record<string, string>>) => {
  const url = new URL(address);
  for (const [name, value] of Object.entries(query)) {
    url.searchParams.set(name, value);
  }
  return url.href;
};

/** How a browser takes the answer to a site that wants it posted. */
const formPage = (action: string, fields: Readonly<Record<string, string>>) => html`<!doctype html>
<html lang="it"><body onload="document.forms[0].submit()">
<FORM method="POST" action="${action}">
${Object.entries(fields).map(([name, value]) => html`<input type="hidden" name="${name}" value="${value}"/>`)}
<input type="submit" value="Continua">
</FORM></body></html>`;

export const providerRoutes = (state: State, own: FimsState) => {
  const sessionOf = (c: Context) =>
    state.sessions.get((getCookie(c, TOKEN_COOKIE) ?? "").replace(/^fims-/, ""));

  /** The interaction of whoever asks, if it is theirs. */
  const interactionOf = (c: Context) => {
    const id = c.req.param("id") ?? "";
    const interaction = own.interactions.get(id);
    const isTheirs =
      interaction?.fiscalCode === sessionOf(c)?.fiscalCode && getCookie(c, VISIT_COOKIE) === id;
    return isTheirs ? interaction : undefined;
  };
  const step = (act: (c: Context, interaction: Interaction, path: string) => unknown) =>
    (async (c: Context) => {
      const interaction = interactionOf(c);
      // links keep the path under which the provider was found
      const path = new URL(publicAddress(c)).pathname.replace(/\/[^/]*$/, "");
      return interaction ? act(c, interaction, path) : problem(c, 401, "Unauthorized");
    }) as (c: Context) => Promise<Response>;

  return new Hono()
    .get("/authorize", c => {
      const session = sessionOf(c);
      const { redirect_uri: redirectUri = "", state: visit = "" } = c.req.query();
      if (session === undefined) {
        return problem(c, 401, "Unauthorized");
      }
      if (own.consents === "forged") {
        return c.redirect(new URL("consenso", redirectUri).href);
      }
      if (own.consents === "error") {
        return c.redirect(withQuery(redirectUri, { error: "server_error", state: visit }));
      }
      const id = secret();
      own.interactions.set(id, {
        fiscalCode: session.fiscalCode,
        key: session.key?.thumbprint,
        redirectUri,
        state: visit,
        hasConsent: false
      });
      setCookie(c, VISIT_COOKIE, id, { httpOnly: true, path: "/" });
      return c.redirect(new URL(`interaction/${id}/start`, publicAddress(c)).href);
    })
    .get(
      "/interaction/:id/start",
      step((c, _, path) => c.redirect(`${path}/login`))
    )
    .get(
      "/interaction/:id/login",
      step((c, _, path) => c.redirect(`${path}/consents`))
    )
    .get(
      "/interaction/:id/consents",
      step((c, { fiscalCode }, path) =>
        own.consents === "malformed"
          ? c.json({ service_id: 7, type: "consent", user: fiscalCode })
          : answer(c, ConsentData, {
              _links: { abort: { href: `${path}/abort` }, consent: { href: `${path}/consent` } },
              service_id: "estratto-contributivo",
              redirect: { display_name: "Area personale dell'Istituto" },
              type: "consent",
              user_metadata: claims
            })
      )
    )
    .post(
      "/interaction/:id/abort",
      step((c, interaction, path) => {
        own.aborted.push(interaction.state);
        own.interactions.delete(c.req.param("id") ?? "");
        return c.redirect(`${path}/aborted`, 303);
      })
    )
    .get("/interaction/:id/aborted", c => c.json({ status: "aborted" }))
    .post(
      "/interaction/:id/consent",
      step((c, interaction, path) => {
        interaction.hasConsent = true;
        return c.redirect(`${path}/answer`, 303);
      })
    )
    .get(
      "/interaction/:id/answer",
      step((c, { hasConsent, redirectUri, state: visit }) => {
        if (!hasConsent) {
          return problem(c, 403, "Forbidden", { detail: "The citizen hasn't consented" });
        }
        const code = c.req.param("id") ?? "";
        const { origin } = new URL(publicAddress(c));
        return own.answer === "redirect"
          ? c.redirect(withQuery(redirectUri, { code, state: visit, iss: origin }))
          : c.html(
              formPage(withQuery(redirectUri, { lingua: "it", da: "app" }), {
                id_token: code,
                state: visit,
                iss: `${origin}?a=1&b=2`
              })
            );
      })
    );
};
