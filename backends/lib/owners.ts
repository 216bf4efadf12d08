/** Who owns the pages that the app opens but doesn't draw. */
import type { Context } from "hono";
import type { Institution } from "../data/services";
import { originOf } from "./http";
import { tintOf } from "./logos";
import type { Owner } from "./page";

const logo = (c: Context, path: string) => `${originOf(c)}/content/${path}`;

export const bodyOwner = (c: Context, { id, name, fiscalCode, site }: Institution): Owner => ({
  name,
  logo: logo(c, `logos/organizations/${id}.png`),
  tint: tintOf(name),
  imprint: `${name} · Codice fiscale ${fiscalCode} · www.${site}`
});

/** Issues the citizens' cards, and so confirms what they do with them. */
export const bankOwner = (c: Context): Owner => ({
  name: "Banca di Valsole",
  logo: logo(c, "logos/abi/90001.png"),
  isWordmark: true,
  tint: tintOf("Banca di Valsole"),
  imprint:
    "Banca di Valsole S.p.A. · La banca non ti chiede mai codici e password per telefono o per e-mail."
});

export const methodOwner = (c: Context, id: string, name: string): Owner => ({
  name,
  logo: logo(c, `logos/methods/${id}.png`)
});

export const providerOwner = (c: Context, id: string, name: string): Owner => ({
  name,
  logo: logo(c, `spid/idps/${encodeURIComponent(id)}.svg`),
  isWordmark: true,
  tint: tintOf(name),
  imprint: `${name} · Controlla sempre l'indirizzo della pagina prima di accedere.`
});

export const cardOwner = (c: Context) => providerOwner(c, "cie", "CIE");
