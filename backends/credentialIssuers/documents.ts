/** The documents that can be issued: what they are called, and which claims they hold in which order. */
import { institutions } from "../data/services";

export const issuerName = "Istituto Poligrafico e Zecca dello Stato";

/** In Italian and in English. */
export type Names = readonly [string, string];

interface Document {
  names: Names;
  /** who knows what stands in it */
  source: string;
  claims: Readonly<Record<string, Names>>;
}

const name: Names = ["Nome", "First name"];
const familyName: Names = ["Cognome", "Family name"];
const birthDate: Names = ["Data di nascita", "Date of birth"];
const placeOfBirth: Names = ["Luogo di nascita", "Place of birth"];
const fiscalCode: Names = ["Codice fiscale", "Tax code"];
const picture: Names = ["Fotografia", "Portrait"];
const expiryDate: Names = ["Scadenza", "Expiry date"];
const evidence: Names = ["Emessa da", "Issued by"];

export const documents = {
  PersonIdentificationData: {
    names: ["Identità digitale", "Digital identity"],
    source: "Anagrafe Nazionale",
    claims: {
      unique_id: ["Identificativo", "Identifier"],
      given_name: name,
      family_name: familyName,
      birth_date: birthDate,
      place_of_birth: placeOfBirth,
      tax_id_code: fiscalCode,
      expiry_date: expiryDate,
      evidence
    }
  },
  MDL: {
    names: ["Patente di guida", "Driving licence"],
    source: institutions.motorVehicles.name,
    claims: {
      portrait: picture,
      family_name: familyName,
      given_name: name,
      birth_date: birthDate,
      place_of_birth: placeOfBirth,
      issue_date: ["Data di rilascio", "Issue date"],
      expiry_date: expiryDate,
      issuing_authority: ["Rilasciata da", "Issuing authority"],
      issuing_country: ["Paese", "Country"],
      document_number: ["Numero di patente", "Licence number"],
      driving_privileges_details: ["Categoria", "Category"],
      restrictions_conditions: ["Codici", "Codes"]
    }
  },
  EuropeanDisabilityCard: {
    names: ["Carta Europea della Disabilità", "European Disability Card"],
    source: institutions.pensions.name,
    claims: {
      portrait: picture,
      given_name: name,
      family_name: familyName,
      birth_date: birthDate,
      document_number: ["Numero della carta", "Card number"],
      expiry_date: expiryDate,
      constant_attendance_allowance: ["Diritto all'accompagnatore", "Entitled to a companion"],
      link_qr_code: ["Verifica", "Verification"]
    }
  },
  EuropeanHealthInsuranceCard: {
    names: ["Tessera Sanitaria", "Health insurance card"],
    source: institutions.taxes.name,
    claims: {
      given_name: name,
      family_name: familyName,
      birth_date: birthDate,
      place_of_birth: placeOfBirth,
      sex: ["Sesso", "Sex"],
      fiscal_code: fiscalCode,
      province: ["Provincia", "Province"],
      nation: ["Stato", "Country"],
      institution_number_team: ["Numero dell'istituzione", "Institution number"],
      document_number_team: ["Numero della tessera", "Card number"],
      expiry_date: expiryDate,
      evidence,
      content: ["Tessera Sanitaria", "Health insurance card"]
    }
  }
} satisfies Readonly<Record<string, Document>>;

export type DocumentType = keyof typeof documents;

export const isDocumentType = (text: string): text is DocumentType =>
  Object.hasOwn(documents, text);
