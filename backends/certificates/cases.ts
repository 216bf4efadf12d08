/** What may become of a certificate that was asked for. */
import type { Certificate } from "@/features/certificates/api/records";
import type { Profile } from "../data/citizens";
import { inDays, shortDay } from "../lib/written";

interface Answer {
  /** a certificate that holds no QR code, or the status of a refusal */
  answer: "valid" | Exclude<ReturnType<typeof Certificate.encode>, { status: "valid" }> | number;
  info?: string;
  detail?: typeof detail;
  delayMs?: number;
}

export const ministry = {
  title: "Certificazione verde COVID-19",
  subtitle: "Certificato COVID digitale dell'UE",
  logo_id: "ministero-salute"
};
/** its logo is missing */
const region = { ...ministry, logo_id: "regione-valsole" };

const info = `**Certificazione valida in Italia fino al ${shortDay(inDays(180))}** (23:59), salvo modifiche normative.

Mostra il codice QR a chi è incaricato della verifica: contiene solo i dati necessari e si legge anche senza connessione.`;

const detail = ({ family_name, name, date_of_birth = "" }: Profile) => `**Cognome e nome**
${family_name} ${name}

**Data di nascita**
${shortDay(date_of_birth)}

**Vaccino**
Dose 3 di 3, somministrata il ${shortDay(inDays(-40))}

**Codice della pratica**
[INPS:44:B](zelvohandledlink://copy:INPS:44:B)

**Centro vaccinale**
[00417](zelvohandledlink://copy:00417)

**Numero di pubblica utilità**
[1500](zelvohandledlink://tel:1500)

Le regole di ogni Paese sono sul [sito dell'Unione europea](https://reopen.europa.example/it).`;

const rules = Array.from(
  { length: 14 },
  (_, index) =>
    `${index + 1}. Nel Paese ${index + 1} la certificazione vale ${90 + index * 15} giorni dalla somministrazione dell'ultima dose, e chi entra compila prima il modulo di localizzazione.`
).join("\n");

export const cases = {
  "Valid, with details": { answer: "valid", info, detail },
  "Valid, without details": { answer: "valid", info },
  "Valid, with a long text": {
    answer: "valid",
    info: `${info}\n\n${rules}\n\nFine delle regole di viaggio.`,
    detail
  },
  "Valid, after 6 s": { answer: "valid", info, detail, delayMs: 6000 },
  Revoked: {
    answer: {
      status: "revoked",
      header_info: region,
      revoked_on: `${inDays(-30)}T09:30:00.000Z`,
      info: "La certificazione è stata **revocata** perché risulta un tampone positivo successivo al rilascio."
    }
  },
  Expired: {
    answer: {
      status: "expired",
      header_info: ministry,
      info: `La certificazione è scaduta il **${shortDay(inDays(-30))}**. Ne ricevi una nuova dopo la prossima dose.`
    }
  },
  "Not found": { answer: 403 },
  "Not operational": { answer: 410 },
  "Temporarily not available": { answer: 504 },
  "Code in the wrong format": { answer: 400 },
  "An error": { answer: 500 }
} as const satisfies Readonly<Record<string, Answer>>;
export type CaseName = keyof typeof cases;
