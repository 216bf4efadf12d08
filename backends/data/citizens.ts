/** The citizens who can log in, each one a different case. */
import type { OutputOf } from "io-ts";
import type { InitializedProfile } from "@/api/backend/profile";
import type { ServicePreference } from "@/api/backend/services";
import type { UserDataProcessing } from "@/api/backend/userData";
import { korvelNotification } from "../korvel/notifications";
import { everydayDrafts, tellingDrafts, welcomeDrafts } from "./drafts";
import { type Draft, type Message, type Notice, toMessage } from "./mailbox";
import { createPaperNotices } from "./paperNotices";

// what citizens have at the backends is kept as it goes over the wire
export type Profile = OutputOf<typeof InitializedProfile>;
export type Preference = OutputOf<typeof ServicePreference>;
export type DataRequest = OutputOf<typeof UserDataProcessing>;

export interface Citizen {
  /** what is special about this citizen, shown where one logs in */
  about: string;
  profile: Profile;
  messages: Message[];
  preferences: Map<string, Preference>;
  dataRequests: Map<DataRequest["choice"], DataRequest>;
  /** how many more times the profile is read before the address counts as confirmed */
  readsUntilEmailValidated?: number;
}

/** the fiscal code of the citizen with the richest mailbox */
export const mariaRossi = "RSSMRA85D52H501P";
export const giuliaFerrari = "FRRGLI92C47D612Z";
export const lucaBianchi = "BNCLCU98M14F205E";

/** for the test login */
export const password = "prova";

const completeProfile = {
  has_profile: true,
  version: 4,
  is_inbox_enabled: true,
  is_email_enabled: true,
  is_webhook_enabled: true,
  is_email_validated: true,
  is_email_already_taken: false,
  service_preferences_settings: { mode: "AUTO" },
  accepted_tos_version: 4.91,
  preferred_languages: ["it_IT"],
  reminder_status: "ENABLED",
  push_notifications_content_type: "FULL"
} as const;

const people = (now: number) => {
  const maria = { fiscalCode: mariaRossi, name: "Maria Rossi" };
  const korvel = korvelNotification("One notice, one F24", maria, now, 900_001);
  const list: ReadonlyArray<{
    about: string;
    profile: Profile;
    drafts: ReadonlyArray<Draft>;
  }> = [
    {
      about: "Profilo completo e casella piena",
      profile: {
        ...completeProfile,
        fiscal_code: maria.fiscalCode,
        name: "Maria",
        family_name: "Rossi",
        date_of_birth: "1985-04-12",
        email: "maria.rossi@posta.example",
        spid_email: "maria.rossi@posta.example"
      },
      drafts: [
        { ...korvel.draft, daysAgo: 1 },
        ...tellingDrafts,
        ...everydayDrafts(29, now, 18),
        ...everydayDrafts(5, now, 300).map(draft => ({ ...draft, isArchived: true }))
      ]
    },
    {
      about: "Primo accesso, patente che scade tra 5 giorni",
      profile: {
        has_profile: false,
        version: 0,
        is_inbox_enabled: false,
        is_email_enabled: false,
        is_webhook_enabled: false,
        is_email_validated: false,
        is_email_already_taken: false,
        service_preferences_settings: { mode: "LEGACY" },
        fiscal_code: lucaBianchi,
        name: "Luca",
        family_name: "Bianchi",
        date_of_birth: "1998-08-14",
        spid_email: "luca.bianchi@posta.example"
      },
      drafts: welcomeDrafts
    },
    {
      about: "Indirizzo e-mail da confermare, senza patente",
      profile: {
        ...completeProfile,
        is_email_validated: false,
        fiscal_code: giuliaFerrari,
        name: "Giulia",
        family_name: "Ferrari",
        date_of_birth: "1992-03-07",
        email: "giulia.ferrari@lavoro.example",
        spid_email: "giulia.ferrari@posta.example"
      },
      drafts: everydayDrafts(6, now, 2)
    },
    {
      about: "Indirizzo e-mail già usato da un'altra persona",
      profile: {
        ...completeProfile,
        is_email_validated: false,
        is_email_already_taken: true,
        fiscal_code: "SPSMRC79R03F839U",
        name: "Marco",
        family_name: "Esposito",
        date_of_birth: "1979-10-03",
        email: "maria.rossi@posta.example"
      },
      drafts: everydayDrafts(6, now, 2)
    },
    {
      about: "Nessun indirizzo e-mail, 30 messaggi e archivio vuoto",
      profile: {
        ...completeProfile,
        is_email_enabled: false,
        is_email_validated: false,
        service_preferences_settings: { mode: "MANUAL" },
        fiscal_code: "CLMNNA68E61L219N",
        name: "Anna",
        family_name: "Colombo",
        date_of_birth: "1968-05-21"
      },
      drafts: everydayDrafts(30, now, 1)
    },
    {
      about: "Profilo in inglese",
      profile: {
        ...completeProfile,
        preferred_languages: ["en_GB"],
        fiscal_code: "CLRMME90P61Z114T",
        name: "Emma",
        family_name: "Clark",
        date_of_birth: "1990-09-21",
        email: "emma.clark@posta.example",
        spid_email: "emma.clark@posta.example"
      },
      drafts: everydayDrafts(6, now, 2)
    }
  ];
  return { list, notices: korvel.notices };
};

export const createCitizens = (now: number) => {
  const { list, notices } = people(now);
  const citizens = new Map<string, Citizen>();
  const paperNotices = createPaperNotices(now);
  const allNotices = new Map<string, Notice>(
    [...notices, ...paperNotices].map(notice => [notice.rptId, notice])
  );
  list.forEach(({ about, profile, drafts }, person) => {
    const messages = drafts.map((draft, index) =>
      toMessage(draft, now, (person + 1) * 10_000 + index)
    );
    for (const { payment } of messages) {
      if (payment !== undefined) {
        allNotices.set(payment.notice.rptId, payment.notice);
      }
    }
    citizens.set(profile.fiscal_code, {
      about,
      profile,
      messages,
      preferences: new Map(),
      dataRequests: new Map()
    });
  });
  return { citizens, notices: allNotices, paperNotices };
};
