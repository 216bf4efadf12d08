/** The pages of the identity providers, where a citizen logs in or the login goes wrong as chosen. */
import { type Context, Hono } from "hono";
import { cors } from "hono/cors";
import { html } from "hono/html";
import { nameOfIdp } from "../content/documents";
import { citizenChoices, sentData } from "../lib/citizenChoices";
import { jsonBody, originOf, problem } from "../lib/http";
import { samlRequestId } from "../lib/login";
import { cardOwner, providerOwner } from "../lib/owners";
import { choices, page } from "../lib/page";
import type { State } from "../state";
import type { LoginRequest, LoginState } from "./state";

/** Code and what went wrong, as providers report it. */
const errors = [
  ["19", "Troppi tentativi con credenziali errate"],
  ["20", "Credenziali di livello insufficiente"],
  ["21", "Tempo scaduto durante l'autenticazione"],
  ["22", "Consenso all'invio dei dati negato"],
  ["23", "Identità sospesa o revocata"],
  ["25", "Accesso annullato"],
  ["1001", "Età inferiore a 14 anni"],
  ["1002", "Accesso all'app bloccato"]
] as const;

const cardProviders = new Set(["xx_servizicie", "xx_servizicie_coll", "cie"]);

const answer = ({ origin, id }: LoginRequest, outcome: Readonly<Record<string, string>>) =>
  `${origin}/assertionConsumerService?${new URLSearchParams({ request: id, ...outcome })}`;

const choicesFor = (c: Context, state: State, login: LoginRequest) =>
  citizenChoices(c, state, citizen => answer(login, { citizen }));

const otherOutcomes = (login: LoginRequest, here: string) => html`<details>
<summary>Altri esiti</summary>
${choices([
  ...errors.map(([code, text]) => ({
    href: answer(login, { errorCode: code }),
    title: `Errore ${code}`,
    text
  })),
  {
    href: `${here}/wrong-request`,
    title: "Richiesta di un altro dispositivo",
    text: "Il prossimo accesso riceve un identificativo che non corrisponde alla chiave"
  },
  { href: `${here}/failure/403`, title: "Pagina vietata", text: "Il gestore risponde 403" },
  { href: `${here}/failure/500`, title: "Gestore guasto", text: "Il gestore risponde 500" }
])}
</details>`;

export const identityProviderRoutes = (state: State, own: LoginState) => {
  const loginOf = (c: Context) =>
    own.requests.get(
      c.req.query("request") ?? samlRequestId(c.req.query("SAMLRequest") ?? "") ?? ""
    );

  const expired = (c: Context) =>
    c.html(
      page(
        "Richiesta scaduta",
        undefined,
        html`<h1>Questa richiesta di accesso non è più valida</h1><p>Torna all'app e riprova ad accedere.</p>`
      ),
      400
    );

  /** The card reader and the CieID app send the address that the page gave them, and get the one to go on with. */
  const cardRead = async (c: Context) => {
    const login = loginOf(c);
    if (login === undefined) {
      return problem(c, 400, "Bad Request", { detail: "Unknown login request" });
    }
    const { citizen } = (await jsonBody(c)) ?? {};
    const query = new URLSearchParams({
      request: login.id,
      ...(typeof citizen === "string" && { citizen })
    });
    return c.json({ url: `${originOf(c)}/idp/${c.req.param("entity")}/consent?${query}` });
  };

  return new Hono()
    .use("/idp/*", cors())
    .get("/idp/:entity", c => {
      const login = loginOf(c);
      if (login === undefined) {
        return expired(c);
      }
      const entity = c.req.param("entity");
      const here = `${originOf(c)}/idp/${encodeURIComponent(entity)}`;
      const request = new URLSearchParams({ request: login.id });
      if (!cardProviders.has(entity)) {
        const name = nameOfIdp(entity) ?? entity;
        return c.html(
          page(
            `Entra con ${name}`,
            providerOwner(c, entity, name),
            html`<h1>Entra con ${name}</h1>
<p class="lead">Zelvo chiede il tuo nome, il cognome, la data di nascita, il codice fiscale e l'indirizzo e-mail.</p>
<p>Scegli chi accede: è una prova, non serve una password.</p>
${choicesFor(c, state, login)}${otherOutcomes(login, here)}`
          )
        );
      }
      if (login.level === 3) {
        return c.redirect(`${here}/OpenApp?${request}`);
      }
      return c.html(
        page(
          "Entra con CieID",
          cardOwner(c),
          html`<h1>Entra con CieID</h1><p>Prosegui nell'app CieID per confermare la tua identità.</p>
<a class="button" href="${here}/livello2?${request}">Apri l'app CieID</a>${otherOutcomes(login, here)}`
        )
      );
    })
    .get("/idp/:entity/wrong-request", c => {
      own.wrongRequestId = true;
      return c.html(
        page(
          "Fatto",
          undefined,
          html`<h1>Fatto</h1><p>Torna all'app e accedi di nuovo: la richiesta non corrisponderà alla chiave del dispositivo.</p>`
        )
      );
    })
    .get("/idp/:entity/failure/:status{403|500}", c =>
      c.html(
        page(
          "Errore del gestore",
          undefined,
          html`<h1>Qualcosa non va</h1><p>Riprova più tardi.</p>`
        ),
        c.req.param("status") === "403" ? 403 : 500
      )
    )
    .get("/idp/:entity/consent", c => {
      const login = loginOf(c);
      if (login === undefined) {
        return expired(c);
      }
      const citizen = state.citizens.get(c.req.query("citizen") ?? "");
      const refusal = answer(login, { errorCode: "22" });
      return c.html(
        page(
          "Invio dei dati",
          cardOwner(c),
          html`<h1>Stai per inviare i tuoi dati</h1>
<p class="lead">Zelvo li riceve per riconoscerti. La carta non invia altro.</p>
${citizen === undefined ? "" : sentData(citizen)}
${
  citizen === undefined
    ? choicesFor(c, state, login)
    : html`<a class="button" href="${answer(login, { citizen: citizen.profile.fiscal_code })}">Prosegui come ${citizen.profile.name} ${citizen.profile.family_name}</a>`
}
<a class="button plain" href="${refusal}">Nega il consenso</a>`
        )
      );
    })
    .on(["GET"], ["/idp/:entity/OpenApp", "/idp/:entity/livello2"], c =>
      c.html(
        page(
          "Continua sul telefono",
          cardOwner(c),
          html`<h1>Continua sul telefono</h1><p>Da qui prosegue l'app che legge la carta.</p>`
        )
      )
    )
    .post("/idp/:entity/OpenApp", cardRead)
    .post("/idp/:entity/livello2", cardRead);
};

/**
 * An app's web view never loads these pages: it reads the address. A browser does, and is sent back to
 * the app through the address scheme that belongs to it.
 */
export const endOfLoginRoutes = () =>
  new Hono()
    .get("/profile.html", c => {
      const { host, search } = new URL(c.req.url);
      return c.redirect(`zelvologin://${host}/profile.html${search}`);
    })
    .get("/error.html", c => {
      const { host, search } = new URL(c.req.url);
      return c.html(
        page(
          "Accesso non riuscito",
          undefined,
          html`<h1>Accesso non riuscito</h1><a class="button" href="zelvologin://${host}/error.html${search}">Torna all'app</a>`
        )
      );
    });
