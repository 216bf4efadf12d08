/** The pension institute's site, which lets in whom the provider and the citizen's own device key vouch for. */
import { type Context, Hono } from "hono";
import { getCookie, setCookie } from "hono/cookie";
import { html } from "hono/html";
import { institutions } from "../data/services";
import { originOf, problem } from "../lib/http";
import { secret, ulid } from "../lib/ids";
import { bodyOwner } from "../lib/owners";
import { facts, page } from "../lib/page";
import { checkSignature } from "../lib/signature";
import { publicAddress, SITE_HEADER } from "../sites/backend";
import type { State } from "../state";
import { claims } from "./provider";
import type { Access, FimsState } from "./state";
import { addressOf, providerHost } from "./state";

const STATE_COOKIE = "visita";
const CUSTOM = "x-tallix-lollipop-custom-";

const providerOf = (c: Context) =>
  c.req.header(SITE_HEADER) === undefined
    ? addressOf(providerHost, originOf(c))
    : `https://${providerHost}`;

export const siteRoutes = (state: State, own: FimsState) => {
  /** Whose device key has signed every field of the provider's answer, for this very visit. */
  const visitorOf = async (c: Context, fields: Readonly<Record<string, string>>) => {
    const interaction = own.interactions.get(fields.code ?? fields.id_token ?? "");
    const key = [...state.sessions.values()].find(
      ({ key }) => key !== undefined && key.thumbprint === interaction?.key
    )?.key;
    const check = await checkSignature(c, id => (id === key?.thumbprint ? key : undefined), {
      // also where a form is posted
      method: "GET",
      url: publicAddress(c)
    });
    const visit = getCookie(c, STATE_COOKIE);
    const isSigned = ([name, value]: [string, string]) =>
      // a header can't be empty, nor bear letters beyond ASCII
      value === "" ||
      (c.req.header(CUSTOM + name) ===
        value.replace(/[\u0080-\u{10ffff}]+/gu, encodeURIComponent) &&
        check.kind === "valid" &&
        check.signatures.some(({ covered }) => covered.includes(CUSTOM + name.toLowerCase())));
    const isTheirs =
      interaction?.hasConsent &&
      check.kind === "valid" &&
      check.signatures.every(({ nonce }) => nonce === visit) &&
      interaction.state === visit &&
      fields.state === visit &&
      Object.entries(fields).every(isSigned);
    return isTheirs ? interaction.fiscalCode : undefined;
  };

  const enter = async (c: Context, fields: Readonly<Record<string, string>>) => {
    const fiscalCode = await visitorOf(c, fields);
    if (fiscalCode === undefined) {
      return problem(c, 403, "Forbidden", { detail: "Nobody vouches for this visit" });
    }
    own.interactions.delete(fields.code ?? fields.id_token ?? "");
    const now = Date.now();
    const access: Access = {
      id: ulid(now, own.visits.size),
      service_id: "estratto-contributivo",
      timestamp: new Date(now).toISOString(),
      redirect: { display_name: "Area personale dell'Istituto" }
    };
    own.accesses.set(fiscalCode, [access, ...(own.accesses.get(fiscalCode) ?? [])]);
    const visit = secret();
    own.visits.set(visit, fiscalCode);
    return c.redirect(`benvenuto?visita=${visit}`, 303);
  };

  return (
    new Hono()
      .get("/accesso", c => {
        const visit = secret();
        setCookie(c, STATE_COOKIE, visit, { httpOnly: true, path: "/" });
        const query = new URLSearchParams({
          client_id: "istituto-previdenza",
          response_type: "code",
          scope: "openid profile",
          redirect_uri: `${publicAddress(c).replace(/\?.*/, "")}/ritorno?sede=Forlì, l’ufficio&lingua=`,
          state: visit
        });
        return c.redirect(`${providerOf(c)}/authorize?${query}`);
      })
      .get("/accesso/ritorno", c => enter(c, c.req.query()))
      .post("/accesso/ritorno", async c =>
        enter(c, Object.fromEntries(new URLSearchParams(await c.req.text())))
      )
      .get("/accesso/benvenuto", c => {
        const fiscalCode = own.visits.get(c.req.query("visita") ?? "");
        const citizen = state.citizens.get(fiscalCode ?? "");
        const owner = bodyOwner(c, institutions.pensions);
        return citizen === undefined
          ? c.html(page("Area personale", owner, html`<h1>Accedi per continuare</h1>`), 403)
          : c.html(
              page(
                "Area personale",
                owner,
                html`<h1>Ciao ${citizen.profile.name}</h1>
<p class="lead">Questa è la tua area personale dell'Istituto Nazionale della Previdenza.</p>
<h2>I tuoi contributi</h2>
${facts([
  ["Settimane versate", "814"],
  ["Ultimo versamento", "terzo trimestre 2026"],
  ["Datore di lavoro", "Officine Marchetti S.r.l."]
])}
<h2>Le tue domande</h2>
<p>Non hai domande in corso.</p>`
              )
            );
      })
      // what a site would show in another body's name, if it could
      .get("/accesso/consenso", c =>
        c.json({
          _links: {
            abort: { href: publicAddress(c) },
            consent: { href: new URL("ritorno", publicAddress(c)).href }
          },
          service_id: "dichiarazione-precompilata",
          redirect: { display_name: "Cassetto dei tributi" },
          type: "consent",
          user_metadata: claims
        })
      )
  );
};
