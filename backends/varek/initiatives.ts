/** The initiatives that public bodies pay for. */
import { type Institution, institutions } from "../data/services";

export interface Initiative {
  id: string;
  name: string;
  institution: Institution;
  /** the service that offers it */
  serviceId: string;
  /** "DISCOUNT" pays part of a purchase at once, "REFUND" pays it back to an account */
  rewardType: "DISCOUNT" | "REFUND";
  /** what each citizen may spend, in cents */
  budget: number;
  /** of a purchase */
  percentage: number;
  daysLeft: number;
  /** in markdown */
  rules?: string;
}

const ofRegion = { institution: institutions.valsole, serviceId: "iniziative-valsole" };
const ofMinistry = { institution: institutions.ministryOfHealth, serviceId: "iniziative-sanita" };

export const initiatives = {
  bicycle: {
    id: "bonus-bicicletta",
    name: "Bonus Bicicletta",
    ...ofRegion,
    rewardType: "DISCOUNT",
    budget: 30_000,
    percentage: 60,
    daysLeft: 210,
    rules: `### Cosa puoi comprare

- biciclette, anche **a pedalata assistita**
- caschi, luci e lucchetti

La Regione paga il **60%** di ogni acquisto, fino a 300 €. Mostra il codice in negozio prima di pagare.

### Dove

Nei negozi che espongono il marchio dell'iniziativa: trovi l'[elenco completo](https://www.regione-valsole.example/bonus-bicicletta) sul sito della Regione.`
  },
  spectacles: {
    id: "bonus-occhiali",
    name: "Bonus Occhiali da Vista",
    ...ofMinistry,
    rewardType: "REFUND",
    budget: 5000,
    percentage: 100,
    daysLeft: 120,
    rules:
      "Il Ministero rimborsa **fino a 50 €** per l'acquisto di occhiali da vista o di lenti a contatto correttive.\n\n1. Indica un IBAN.\n2. Abilita almeno un metodo di pagamento.\n3. Paga con quel metodo: il rimborso arriva entro 30 giorni."
  },
  transport: {
    id: "bonus-trasporti",
    name: "Bonus Trasporti",
    ...ofRegion,
    rewardType: "REFUND",
    budget: 60_000,
    percentage: 50,
    daysLeft: 5,
    rules:
      "La Regione rimborsa **la metà** di quanto spendi per treni, autobus e biciclette condivise.\n\nI rimborsi arrivano ogni mese sul conto che hai indicato."
  },
  spa: {
    id: "bonus-terme",
    name: "Bonus Terme",
    ...ofMinistry,
    rewardType: "REFUND",
    budget: 20_000,
    percentage: 100,
    daysLeft: 60
  },
  nursery: {
    id: "bonus-asilo-nido",
    name: "Bonus Asilo Nido e servizi per la prima infanzia",
    ...ofRegion,
    rewardType: "REFUND",
    budget: 150_000,
    percentage: 80,
    daysLeft: 300,
    rules: "Rimborsa l'**80%** delle rette, per ogni figlio sotto i 3 anni."
  },
  sport: {
    id: "bonus-sport",
    name: "Bonus Sport",
    ...ofRegion,
    rewardType: "REFUND",
    budget: 10_000,
    percentage: 50,
    daysLeft: 90,
    rules: "Rimborsa **metà** dell'iscrizione a una società sportiva."
  },
  books: {
    id: "bonus-libri",
    name: "Bonus Libri di Scuola",
    ...ofRegion,
    rewardType: "DISCOUNT",
    budget: 25_000,
    percentage: 100,
    daysLeft: 150,
    rules: "Vale per i **libri di testo** adottati dalla scuola."
  }
} as const satisfies Readonly<Record<string, Initiative>>;
