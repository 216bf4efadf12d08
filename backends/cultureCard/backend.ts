/** The culture card: for which years each citizen may ask, has asked, or has got it. */
import { Hono } from "hono";
import type { OutputOf } from "io-ts";
import { isRecord } from "@/core/collections";
import {
  ListaEsitoRichiestaPerAnno,
  ListaStatoPerAnno,
  RichiestaCartaErrata,
  type RichiestaCartaErrataMotivo,
  type StatoBeneficiario
} from "@/features/cultureCard/api/records";
import { cultureCardName } from "../data/services";
import type { Ground } from "../ground";
import { answer } from "../lib/answer";
import { jsonBody } from "../lib/http";
import { button } from "../lib/panel";

interface OfCitizen {
  Variables: { fiscalCode: string; years: Map<string, StatoBeneficiario> };
}

const firstYears = () =>
  new Map<string, StatoBeneficiario>([
    ["2021", "ATTIVO"],
    ["2022", "ATTIVABILE"],
    ["2023", "INATTIVABILE"],
    ["2024", "ATTIVABILE"]
  ]);

type Outcome = OutputOf<typeof ListaEsitoRichiestaPerAnno>["listaEsitoRichiestaPerAnno"][number];

/** The years of a request, or what is wrong with it. */
const yearsOf = (body: unknown): ReadonlyArray<string> | RichiestaCartaErrataMotivo => {
  if (!isRecord(body)) {
    return "NO_INPUT";
  }
  const { anniRif } = body;
  if (!Array.isArray(anniRif)) {
    return "ANNI_RIFERIMENTO_NON_FORNITI";
  }
  if (anniRif.length === 0) {
    return "LISTA_ANNI_VUOTA";
  }
  const years = anniRif.map(item => (isRecord(item) ? item.anno : undefined));
  const isYear = (year: unknown): year is string =>
    typeof year === "string" && /^\d{4}$/.test(year);
  return years.every(isYear) ? years : "FORMATO_ANNI_ERRATO";
};

export const cultureCard = ({ state, control, remember }: Ground) => {
  const own = remember(() => ({
    /** by fiscal code */
    citizens: new Map<string, Map<string, StatoBeneficiario>>(),
    isInitiativeOver: false
  }));
  const yearsFor = (fiscalCode: string) => {
    const years = own.citizens.get(fiscalCode) ?? firstYears();
    own.citizens.set(fiscalCode, years);
    return years;
  };
  const register = (years: Map<string, StatoBeneficiario>, year: string): Outcome => {
    const status = years.get(year);
    if (own.isInitiativeOver) {
      return { annoRiferimento: year, esitoRichiesta: "INIZIATIVA_TERMINATA" };
    }
    if (status === undefined || status === "INATTIVABILE") {
      return { annoRiferimento: year, esitoRichiesta: "ANNO_NON_AMMISSIBILE" };
    }
    if (status !== "ATTIVABILE") {
      return { annoRiferimento: year, esitoRichiesta: "CIT_REGISTRATO" };
    }
    years.set(year, "VALUTAZIONE");
    return { annoRiferimento: year, esitoRichiesta: "OK" };
  };

  /** The rankings are final: whoever has asked gets the card, and a message. */
  const grant = (fiscalCode: string) => {
    const years = yearsFor(fiscalCode);
    const asked = Array.from(years.keys()).filter(year => years.get(year) === "VALUTAZIONE");
    for (const year of asked) {
      years.set(year, "ATTIVO");
    }
    if (asked.length > 0) {
      control.deliver(
        {
          service: "carta-cultura",
          subject: `${cultureCardName}: le graduatorie sono definitive`,
          markdown: `Hai diritto alla carta per: **${asked.join(", ")}**. Puoi spenderla nelle librerie che aderiscono.`
        },
        fiscalCode
      );
    }
  };

  const routes = new Hono<OfCitizen>()
    .use(async (c, next) => {
      const token = /^BearerAuth bpd-(\S+)$/.exec(c.req.header("authorization") ?? "")?.[1];
      const session = state.sessions.get(token ?? "");
      if (session === undefined) {
        return c.body(null, 401);
      }
      c.set("fiscalCode", session.fiscalCode);
      c.set("years", yearsFor(session.fiscalCode));
      return next();
    })
    .get("/stato", c =>
      answer(c, ListaStatoPerAnno, {
        listaStatoPerAnno: Array.from(c.get("years"), ([annoRiferimento, statoBeneficiario]) => ({
          annoRiferimento,
          statoBeneficiario
        }))
      })
    )
    .post("/registrazione", async c => {
      const wanted = yearsOf(await jsonBody(c));
      control.later(() => grant(c.get("fiscalCode")));
      return typeof wanted === "string"
        ? answer(c, RichiestaCartaErrata, { status: wanted }, 400)
        : answer(c, ListaEsitoRichiestaPerAnno, {
            listaEsitoRichiestaPerAnno: wanted.map(year => register(c.get("years"), year))
          });
    });

  return {
    prefix: "/bonus/cdc/beneficiario",
    state: own,
    routes,
    yearsFor,
    panel: () => ({
      title: "Culture card",
      note: "2022 and 2024 can be asked for at first.",
      controls: [
        button("All years as at first", () => own.citizens.clear()),
        button(
          "The initiative is over",
          () => {
            own.isInitiativeOver = !own.isInitiativeOver;
          },
          own.isInitiativeOver
        )
      ]
    })
  };
};
