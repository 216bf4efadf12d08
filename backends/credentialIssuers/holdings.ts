/** What stands in the documents of each citizen. */
import { createHash } from "node:crypto";
import { type Citizen, lucaBianchi, mariaRossi } from "../data/citizens";
import type { Row } from "../lib/pdf";
import { inDays, shortDay } from "../lib/written";
import { pdfAddress, portrait, portraitOfMan, privileges, vouchedBy } from "./claimValues";
import { type DocumentType, documents } from "./documents";

export type Claims = Readonly<Record<string, unknown>>;

const digits = (text: string, length: number) =>
  String(BigInt(`0x${createHash("sha256").update(text).digest("hex")}`)).slice(-length);

/** By the place that a fiscal code names. */
const places: Readonly<Record<string, { locality: string; province: string }>> = {
  H501: { locality: "Roma", province: "RM" },
  F205: { locality: "Milano", province: "MI" },
  D612: { locality: "Firenze", province: "FI" },
  F839: { locality: "Napoli", province: "NA" },
  L219: { locality: "Torino", province: "TO" },
  Z114: { locality: "Londra", province: "EE" }
};

const licences: Readonly<Record<string, { categories: ReadonlyArray<string>; daysLeft: number }>> =
  {
    [mariaRossi]: { categories: ["AM", "A2", "B"], daysLeft: 60 },
    [lucaBianchi]: { categories: ["B"], daysLeft: 5 },
    SPSMRC79R03F839U: { categories: ["B", "C", "CE"], daysLeft: 900 },
    CLMNNA68E61L219N: { categories: ["B"], daysLeft: 400 }
  };

/** Both sides of the health card, as it looks on paper. */
const healthCard = (claims: Readonly<Record<string, string>>, place: string) => {
  const { given_name = "", family_name = "", birth_date = "", fiscal_code = "" } = claims;
  const born: Row = ["Data di nascita", shortDay(birth_date)];
  const expires: Row = ["Scadenza", shortDay(claims.expiry_date ?? "")];
  return pdfAddress({
    from: documents.EuropeanHealthInsuranceCard.source,
    office: "Servizio Sanitario Nazionale",
    title: "Fac-simile della Tessera Sanitaria",
    content: [
      {
        card: {
          name: "Tessera Sanitaria",
          rows: [
            ["Codice fiscale", fiscal_code],
            expires,
            ["Cognome", family_name],
            ["Nome", given_name],
            ["Luogo di nascita", place],
            born,
            ["Sesso", claims.sex ?? ""]
          ],
          number: fiscal_code
        }
      },
      {
        card: {
          name: "Tessera europea di assicurazione malattia",
          rows: [
            ["Cognome", family_name],
            ["Nome", given_name],
            born,
            ["Numero di identificazione personale", fiscal_code],
            ["Numero dell'istituzione", claims.institution_number_team ?? ""],
            ["Numero della tessera", claims.document_number_team ?? ""],
            expires
          ]
        }
      }
    ]
  });
};

const personal = ({ profile }: Citizen) => {
  const code = profile.fiscal_code;
  const { locality = "Roma", province = "RM" } = places[code.slice(11, 15)] ?? {};
  return {
    code,
    // women's fiscal codes count their days from 41
    sex: Number(code.slice(9, 11)) > 40 ? "F" : "M",
    province,
    claims: {
      given_name: profile.name,
      family_name: profile.family_name,
      birth_date: profile.date_of_birth ?? "1980-01-01",
      place_of_birth: { country: province === "EE" ? "GB" : "IT", locality }
    }
  };
};

/** The claims of the citizen's document, in any order; nothing when they have none of the kind. */
export const holdings: Readonly<Record<DocumentType, (citizen: Citizen) => Claims | undefined>> = {
  PersonIdentificationData: citizen => {
    const { code, claims } = personal(citizen);
    return {
      ...claims,
      unique_id: `u-${digits(code, 12)}`,
      tax_id_code: `TINIT-${code}`,
      expiry_date: inDays(365),
      evidence: vouchedBy(documents.PersonIdentificationData.source)
    };
  },
  MDL: citizen => {
    const { code, sex, claims } = personal(citizen);
    const licence = licences[code];
    if (licence === undefined) {
      return undefined;
    }
    const issued = inDays(licence.daysLeft - 3652);
    const expires = inDays(licence.daysLeft);
    return {
      ...claims,
      portrait: sex === "F" ? portrait : portraitOfMan,
      issue_date: issued,
      expiry_date: expires,
      issuing_authority: "MIT-UCO",
      issuing_country: "IT",
      document_number: `0${digits(code, 8)}`,
      driving_privileges_details: privileges(licence.categories, issued, expires),
      restrictions_conditions: licence.categories.includes("AM") ? "01" : ""
    };
  },
  EuropeanDisabilityCard: citizen => {
    const { code, claims } = personal(citizen);
    return code === mariaRossi
      ? {
          ...claims,
          portrait,
          document_number: digits(code, 9),
          expiry_date: inDays(1500),
          constant_attendance_allowance: true,
          link_qr_code: `https://carta.disabilita.example/verifica/${digits(code, 9)}`
        }
      : undefined;
  },
  EuropeanHealthInsuranceCard: citizen => {
    const { code, sex, province, claims } = personal(citizen);
    const printed = {
      sex,
      institution_number_team: "500001",
      document_number_team: `80380${digits(code, 15)}`,
      expiry_date: inDays(1100)
    };
    const { place_of_birth, ...names } = claims;
    return {
      ...claims,
      ...printed,
      fiscal_code: `TINIT-${code}`,
      province,
      nation: "IT",
      evidence: vouchedBy(documents.EuropeanHealthInsuranceCard.source),
      content: healthCard(
        { ...names, ...printed, fiscal_code: code },
        `${place_of_birth.locality} (${province})`
      )
    };
  }
};
