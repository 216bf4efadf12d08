/** Who asks for an identity credential says who they are: at a provider of SPID, with the card and its PIN, or in the CieID app. */
import { type Context, Hono } from "hono";
import { html } from "hono/html";
import { idps } from "@/app/content/store/idps";
import { getSpidProductionIdpHint } from "@/features/dorvan/identityProviders";
import { nameOfIdp } from "../content/documents";
import { mariaRossi } from "../data/citizens";
import type { Ground } from "../ground";
import { citizenChoices, sentData } from "../lib/citizenChoices";
import { jsonBody, originOf } from "../lib/http";
import { cardOwner, providerOwner } from "../lib/owners";
import { choices, page } from "../lib/page";
import { Refusal } from "../lib/tokens";
import { issuerName } from "./documents";
import { openRequest } from "./requests";
import type { Authorization, Issuer, IssuerState } from "./state";

/** As OAuth names them, and as people do. */
const errors = {
  access_denied: "Consenso all'invio dei dati negato",
  login_required: "Troppi tentativi con credenziali errate",
  temporarily_unavailable: "Gestore dell'identità non raggiungibile"
};

const isError = (text: string): text is keyof typeof errors => Object.hasOwn(errors, text);

/** SPID's providers are named by an identifier, the card's by the address that takes its logins. */
const isCardProvider = (hint: string) => hint.endsWith("/SAML2/POST/SSO");

const spidProvider = (hint: string) =>
  idps.find(({ id }) => getSpidProductionIdpHint(id) === hint)?.id ?? "spid";

export const identificationRoutes = (
  { state, control }: Ground,
  issuer: Issuer,
  own: IssuerState
) => {
  const here = (c: Context) => `${originOf(c)}${issuer.prefix}/identification/${c.req.param("id")}`;

  /** Where the wallet waits, with a code or with what went wrong. */
  const endOf = (
    c: Context,
    authorization: Authorization,
    { citizen = "", error = "" }: Readonly<Record<string, string>>
  ) => {
    const address = new URL(authorization.redirectUri);
    const answer = (members: Readonly<Record<string, string>>) => {
      for (const [name, value] of Object.entries({ ...members, state: authorization.state })) {
        address.searchParams.set(name, value);
      }
      return address.href;
    };
    const failure = own.course === "denied" ? "access_denied" : error;
    if (isError(failure)) {
      return answer({ error: failure, error_description: errors[failure] });
    }
    if (!state.citizens.has(citizen)) {
      throw new Refusal("citizen");
    }
    const code = own.codes.give({ ...authorization, fiscalCode: citizen });
    return answer({ code, iss: originOf(c) + issuer.prefix });
  };

  /** Whose card was read; if the request doesn't say, that of the citizen who logged in last. */
  const readCitizen = async (c: Context) => {
    const { citizen } = (await jsonBody(c)) ?? {};
    return typeof citizen === "string"
      ? citizen
      : (control.lastCitizen()?.profile.fiscal_code ?? mariaRossi);
  };

  return new Hono()
    .get("/authorize", c => {
      const hint = c.req.query("idphint");
      if (hint === undefined) {
        throw new Refusal("idphint");
      }
      const id = own.identifications.give(openRequest(c, own));
      // from here on the page may be loaded again
      const way = isCardProvider(hint) ? "card" : `spid/${spidProvider(hint)}`;
      return c.redirect(`${originOf(c)}${issuer.prefix}/identification/${id}/${way}`);
    })
    .post("/authorize", async c => {
      const citizen = await readCitizen(c);
      return c.json({ url: endOf(c, openRequest(c, own), { citizen }) });
    })
    .get("/identification/:id/spid/:provider", c => {
      own.identifications.read(c.req.param("id"));
      const provider = c.req.param("provider");
      const name = nameOfIdp(provider);
      const end = `${here(c)}/end`;
      return c.html(
        page(
          `Entra con ${name ?? "SPID"}`,
          name === undefined ? { name: "SPID" } : providerOwner(c, provider, name),
          html`<h1>Entra con ${name ?? "SPID"}</h1>
<p class="lead">${issuerName} chiede chi sei, per rilasciarti i tuoi documenti.</p>
<p>Scegli di chi è l'identità: è una prova, non serve una password.</p>
${citizenChoices(c, state, citizen => `${end}?${new URLSearchParams({ citizen })}`)}
<details>
<summary>Altri esiti</summary>
${choices(
  Object.entries(errors).map(([error, text]) => ({
    href: `${end}?${new URLSearchParams({ error })}`,
    title: error,
    text
  }))
)}
</details>`
        )
      );
    })
    .get("/identification/:id/card", c => {
      own.identifications.read(c.req.param("id"));
      return c.html(
        page(
          "Entra con CIE",
          cardOwner(c),
          html`<h1>Entra con CIE</h1><p>Tieni pronta la carta e il suo PIN.</p>
<a class="button" href="${here(c)}/card-reading">Procedi con la lettura carta</a>`
        )
      );
    })
    .get("/identification/:id/card-reading", c =>
      c.html(
        page(
          "Continua sul telefono",
          cardOwner(c),
          html`<h1>Continua sul telefono</h1><p>Da qui prosegue l'app che legge la carta.</p>`
        )
      )
    )
    .post("/identification/:id/card-reading", async c => {
      own.identifications.read(c.req.param("id"));
      const citizen = await readCitizen(c);
      return c.json({
        url: `${here(c)}/consent?${new URLSearchParams({ citizen })}`
      });
    })
    .get("/identification/:id/consent", c => {
      own.identifications.read(c.req.param("id"));
      const citizen = state.citizens.get(c.req.query("citizen") ?? "");
      if (citizen === undefined) {
        throw new Refusal("citizen");
      }
      const { fiscal_code, name, family_name } = citizen.profile;
      const end = (outcome: Readonly<Record<string, string>>) =>
        `${here(c)}/end?${new URLSearchParams(outcome)}`;
      return c.html(
        page(
          "Invio dei dati",
          cardOwner(c),
          html`<h1>Stai per inviare i tuoi dati</h1>
<p class="lead">${issuerName} li riceve per rilasciarti i tuoi documenti.</p>
${sentData(citizen)}
<a class="button" href="${end({ citizen: fiscal_code })}">Prosegui come ${name} ${family_name}</a>
<a class="button plain" href="${end({ error: "access_denied" })}">Nega il consenso</a>`
        )
      );
    })
    .get("/identification/:id/end", c =>
      c.redirect(endOf(c, own.identifications.take(c.req.param("id")), c.req.query()))
    )
    .onError((error, c) => {
      if (!(error instanceof Refusal)) {
        throw error;
      }
      return c.html(
        page(
          "Errore",
          undefined,
          html`<h1>Questa richiesta non è più valida</h1><p>Torna all'app e riprova.</p><p><small>${error.message}</small></p>`
        ),
        400
      );
    });
};
