/** Claims whose value has a form of its own. */
import { readFileSync } from "node:fs";
import { join } from "node:path";
import { pdf, type Sheet } from "../lib/pdf";

const drawing = (file: string) =>
  `data:image/jpeg;base64,${readFileSync(join(__dirname, file), "base64")}`;
export const portrait = drawing("portrait.jpg");
export const portraitOfMan = drawing("portraitOfMan.jpg");

export const pdfAddress = (sheet: Sheet) =>
  `data:application/pdf;base64,${Buffer.from(pdf(sheet)).toString("base64")}`;

export const vouchedBy = (organization_name: string) => [
  {
    type: "vouch",
    record: {
      type: "https://registri.example/garanzia",
      source: { organization_name, organization_id: "urn:it:ente:1", country_code: "IT" }
    }
  }
];

export const privileges = (categories: ReadonlyArray<string>, issued: string, expires: string) =>
  JSON.stringify(
    categories.map(category => ({
      driving_privilege: category,
      issue_date: issued,
      expiry_date: expires,
      restrictions_conditions: category === "B" ? "01" : null
    }))
  );
