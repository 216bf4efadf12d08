/** How citizens ask to join an initiative: what each service offers, what that asks for, and what became of it. */
import { type Context, Hono } from "hono";
import type { OutputOf } from "io-ts";
import { InitiativeErrorCodeEnum, OnboardingErrorCodeEnum } from "@/features/varek/api/errors";
import {
  type Consent,
  InitiativeDataDTO,
  OnboardingStatusDTO,
  type OnboardingStatusEnum,
  RequiredCriteriaDTO
} from "@/features/varek/api/onboarding";
import { mariaRossi } from "../data/citizens";
import { institutions } from "../data/services";
import type { Ground } from "../ground";
import { answer } from "../lib/answer";
import { jsonBody, originOf } from "../lib/http";
import { choice } from "../lib/panel";
import type { Initiative } from "./initiatives";
import type { OfCitizen } from "./members";
import { joined, type VarekState } from "./participations";
import { refusable, refuse } from "./refusals";
import { type TestedEnd, testOffers } from "./testOffers";

export type Criteria = OutputOf<typeof RequiredCriteriaDTO>;

export interface Offer extends Initiative {
  description: string;
  criteria: Criteria;
  /** of an initiative for developers */
  end?: TestedEnd;
}

/** It asks for nothing, and pays at the till. */
export const therapy: Offer = {
  id: "bonus-psicologo",
  name: "Bonus Psicologo",
  institution: institutions.ministryOfHealth,
  serviceId: "iniziative-sanita",
  rewardType: "DISCOUNT",
  budget: 50_000,
  percentage: 100,
  daysLeft: 365,
  description: "Paga fino a **50 €** per ogni seduta, dagli psicologi che aderiscono.",
  criteria: { ombrinCriteria: [], selfDeclarationList: [] }
};

const publicOffers: readonly [Offer, ...ReadonlyArray<Offer>] = [
  {
    id: "bonus-famiglia",
    name: "Bonus Famiglia",
    institution: institutions.valsole,
    serviceId: "iniziative-valsole",
    rewardType: "REFUND",
    budget: 80_000,
    percentage: 50,
    daysLeft: 180,
    rules: "La Regione rimborsa **metà** delle spese per lo sport, i corsi e le gite dei figli.",
    description: `### Cos'è

Il Bonus Famiglia rimborsa **metà** di quanto spendi per le attività dei tuoi figli, fino a 800 € l'anno:

- corsi di sport, musica e lingue
- centri estivi
- gite scolastiche

### A chi spetta

Alle famiglie che abitano in Valsole da almeno un anno, con un ISEE fino a 25.000 €.

### Come funziona

1. Aderisci dall'app: bastano pochi minuti.
2. Aspetta l'esito: la Regione controlla i requisiti e ti scrive un messaggio.
3. Indica un IBAN e i metodi di pagamento con cui fai le spese.
4. Paga come sempre: i rimborsi arrivano ogni mese.

### Fino a quando

Le iscrizioni restano aperte fino a esaurimento dei fondi. Per saperne di più, leggi la [pagina dell'iniziativa](https://www.regione-valsole.example/bonus-famiglia).`,
    criteria: {
      ombrinCriteria: [
        {
          code: "ISEE",
          description: "ISEE del nucleo familiare",
          operator: "LE",
          value: "2500000",
          authority: "INPS"
        },
        {
          code: "BIRTHDATE",
          description: "Anno di nascita",
          operator: "BTW_CLOSED",
          value: "1958",
          value2: "2006",
          authority: "AGID"
        },
        { code: "RESIDENCE", description: "Residenza", value: "Valsole", authority: "AGID" }
      ],
      selfDeclarationList: [
        {
          _type: "boolean",
          code: "figli",
          description: "avere almeno un figlio a carico che non ha ancora compiuto 18 anni",
          value: false
        },
        {
          _type: "boolean",
          code: "altri-bonus",
          description: "non ricevere altri rimborsi, pubblici o privati, per le stesse spese",
          value: false
        },
        {
          _type: "multi",
          code: "nucleo",
          description: "Il mio nucleo familiare è composto da",
          value: ["Due persone", "Tre persone", "Quattro persone o più"]
        },
        {
          _type: "multi",
          code: "lavoro",
          description: "Al momento",
          value: ["Lavoro a tempo pieno", "Lavoro a tempo parziale", "Studio", "Non lavoro"]
        },
        {
          _type: "multi",
          code: "spesa",
          description: "Userò il bonus soprattutto per",
          value: ["Sport", "Corsi e lingue", "Centri estivi", "Gite scolastiche"]
        }
      ]
    }
  },
  therapy
];

const offers = [...publicOffers, ...testOffers(publicOffers[0].criteria)];

const mixes = {
  all: "Checks, statements and questions",
  checks: "Checks only",
  statements: "Statements only",
  questions: "Questions only",
  none: "Nothing"
} as const;
type Mix = keyof typeof mixes;

const statuses: Readonly<Record<OnboardingStatusEnum | "", string>> = {
  "": "Not begun",
  INVITED: "Invited",
  DEMANDED: "Demanded",
  ACCEPTED_TC: "Terms accepted",
  ON_EVALUATION: "Being evaluated",
  ELIGIBLE_KO: "Not on the list",
  ONBOARDING_KO: "Refused",
  ONBOARDING_OK: "Joined",
  SUSPENDED: "Suspended",
  UNSUBSCRIBED: "Withdrawn"
};

interface Application {
  status: OnboardingStatusEnum;
  since: number;
  consent?: unknown;
}

const isConsentTo = (
  { ombrinCriteria, selfDeclarationList }: Criteria,
  { ombrinAccept, selfDeclarationList: declared }: Partial<Consent>
) =>
  (ombrinAccept || ombrinCriteria.length === 0) &&
  Array.isArray(declared) &&
  declared.length === selfDeclarationList.length &&
  selfDeclarationList.every(asked =>
    declared.some(
      given =>
        given.code === asked.code &&
        (asked._type === "boolean"
          ? given._type === "boolean" && given.accepted
          : given._type === "multi" && asked.value.includes(given.value))
    )
  );

export const createJoining = ({ remember, control }: Ground, varek: VarekState) => {
  const own = remember(() => ({
    /** what every offer asks for, of all that it could */
    mix: "all" as Mix,
    applications: new Map<string, Application>()
  }));
  const keyOf = (fiscalCode: string, initiativeId: string) => `${fiscalCode} ${initiativeId}`;
  const applicationOf = (fiscalCode: string, initiativeId: string) =>
    own.applications.get(keyOf(fiscalCode, initiativeId));
  const apply = (
    fiscalCode: string,
    { id }: Offer,
    status: OnboardingStatusEnum,
    consent?: unknown
  ) => own.applications.set(keyOf(fiscalCode, id), { status, since: Date.now(), consent });

  const setStatus = (offer: Offer, status: OnboardingStatusEnum | "", fiscalCode: string) => {
    const others = (varek.participations.get(fiscalCode) ?? []).filter(
      ({ initiative }) => initiative.id !== offer.id
    );
    varek.participations.set(
      fiscalCode,
      status === "ONBOARDING_OK" ? [joined(offer), ...others] : others
    );
    if (status === "") {
      own.applications.delete(keyOf(fiscalCode, offer.id));
    } else {
      apply(fiscalCode, offer, status);
    }
  };

  const criteriaOf = ({ criteria, end }: Offer): Criteria => {
    if (end) {
      return criteria;
    }
    const { ombrinCriteria, selfDeclarationList } = criteria;
    const isOf = (...those: ReadonlyArray<Mix>) => those.includes(own.mix);
    return {
      ombrinCriteria: isOf("all", "checks") ? ombrinCriteria : [],
      selfDeclarationList: selfDeclarationList.filter(({ _type }) =>
        isOf("all", _type === "boolean" ? "statements" : "questions")
      )
    };
  };

  /** The terms are accepted before anything is decided. */
  const canAccept = (fiscalCode: string, { id }: Offer) =>
    ["INVITED", "DEMANDED", "ACCEPTED_TC", undefined].includes(
      applicationOf(fiscalCode, id)?.status
    );

  /** What the public body decides; the citizen hears of it by a message. */
  const decide = (offer: Offer, status: OnboardingStatusEnum | "", fiscalCode = mariaRossi) => {
    setStatus(offer, status, fiscalCode);
    if (status === "ONBOARDING_OK") {
      const cta = (text: string) =>
        `cta_1:\n    text: "${text}"\n    action: "zelvoit://varek/initiative/${offer.id}"`;
      control.deliver(
        {
          service: offer.serviceId,
          subject: `${offer.name}: la tua richiesta è stata accolta`,
          markdown: `---\nit:\n  ${cta("Vai all'iniziativa")}\nen:\n  ${cta("Go to the initiative")}\n---\nHai tutti i requisiti per il **${offer.name}**: da oggi puoi usarlo.`
        },
        fiscalCode
      );
    }
  };

  /** Who asks for an initiative gets it; one for developers has no service that could tell them. */
  const evaluate = (fiscalCode: string, offer: Offer, consent?: unknown) => {
    apply(fiscalCode, offer, "ON_EVALUATION", consent);
    const application = applicationOf(fiscalCode, offer.id);
    control.later(() => {
      // meanwhile a reset may have forgotten the application, or the panel decided it
      if (!offer.end && applicationOf(fiscalCode, offer.id) === application) {
        decide(offer, "ONBOARDING_OK", fiscalCode);
      }
    });
  };

  const offerIn = async (c: Context) => {
    const body = (await jsonBody(c)) ?? {};
    return { body, offer: offers.find(({ id }) => id === body.initiativeId) };
  };

  const routes = new Hono<OfCitizen>()
    .get("/service/:serviceId", refusable(varek, InitiativeErrorCodeEnum, 400, 404), c => {
      const offer = offers.find(({ serviceId }) => serviceId === c.req.param("serviceId"));
      if (offer === undefined) {
        return refuse(c, "INITIATIVE_NOT_FOUND");
      }
      if (offer.end) {
        setStatus(offer, offer.end.status ?? "", c.get("fiscalCode"));
      }
      const { id, name, institution, description } = offer;
      const page = `https://www.${institution.id}.example/${id}`;
      return answer(c, InitiativeDataDTO, {
        initiativeId: id,
        initiativeName: name,
        description,
        organizationId: institution.id,
        organizationName: institution.name,
        tcLink: `${page}/termini`,
        privacyLink: `${page}/privacy`,
        logoURL: `${originOf(c)}/content/logos/organizations/${institution.id}.png`
      });
    })
    .get(
      "/:initiativeId/status",
      refusable(varek, OnboardingErrorCodeEnum, 400, 404),
      (c, next) => {
        const application = applicationOf(c.get("fiscalCode"), c.req.param("initiativeId"));
        return application
          ? Promise.resolve(
              answer(c, OnboardingStatusDTO, {
                status: application.status,
                statusDate: new Date(application.since).toISOString()
              })
            )
          : next();
      }
    )
    // all that follows may be refused in the same ways
    .use(refusable(varek, OnboardingErrorCodeEnum, 400, 403, 404))
    .put("/", async c => {
      const { offer } = await offerIn(c);
      if (offer === undefined) {
        return refuse(c, "ONBOARDING_INITIATIVE_NOT_FOUND");
      }
      if (offer.end?.refusal) {
        return refuse(c, offer.end.refusal);
      }
      if (!canAccept(c.get("fiscalCode"), offer)) {
        return refuse(c, "ONBOARDING_INVALID_REQUEST");
      }
      apply(c.get("fiscalCode"), offer, "ACCEPTED_TC");
      return c.body(null, 204);
    })
    .put("/initiative", async c => {
      const { offer } = await offerIn(c);
      if (offer === undefined) {
        return refuse(c, "ONBOARDING_INITIATIVE_NOT_FOUND");
      }
      if (applicationOf(c.get("fiscalCode"), offer.id)?.status !== "ACCEPTED_TC") {
        return refuse(c, "ONBOARDING_INVALID_REQUEST");
      }
      const criteria = criteriaOf(offer);
      if (criteria.ombrinCriteria.length > 0 || criteria.selfDeclarationList.length > 0) {
        return answer(c, RequiredCriteriaDTO, criteria);
      }
      evaluate(c.get("fiscalCode"), offer);
      return c.body(null, 202);
    })
    .put("/consent", async c => {
      const { body, offer } = await offerIn(c);
      const fiscalCode = c.get("fiscalCode");
      if (offer === undefined) {
        return refuse(c, "ONBOARDING_INITIATIVE_NOT_FOUND");
      }
      if (applicationOf(fiscalCode, offer.id)?.status !== "ACCEPTED_TC") {
        return refuse(c, "ONBOARDING_INVALID_REQUEST");
      }
      if (!isConsentTo(criteriaOf(offer), body)) {
        return refuse(c, "ONBOARDING_SELF_DECLARATION_NOT_VALID");
      }
      evaluate(fiscalCode, offer, body);
      return c.body(null, 202);
    });

  const controls = (fiscalCode: string) => [
    choice("Joining asks for", own.mix, mixes, mix => {
      own.mix = mix;
    }),
    ...publicOffers.map(offer =>
      choice(
        `Request for the ${offer.name}`,
        applicationOf(fiscalCode, offer.id)?.status ?? "",
        statuses,
        status => decide(offer, status, fiscalCode)
      )
    )
  ];

  return { state: own, routes, decide, controls };
};
