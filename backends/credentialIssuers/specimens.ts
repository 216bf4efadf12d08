import { mariaRossi } from "../data/citizens";
import { pdfAddress, portrait, privileges, vouchedBy } from "./claimValues";
import type { Names } from "./documents";

/** One claim of each kind, and one of none. */
export const specimens: Readonly<Record<string, readonly [Names, unknown]>> = {
  a_place: [["Un luogo", "A place"], { country: "IT", locality: "Montefiorito" }],
  privileges: [["Categoria", "Category"], privileges(["B"], "2015-06-01", "2045-06-01")],
  vouched: [["Una garanzia", "Evidence"], vouchedBy("Ente di prova")],
  a_date: [["Una data", "A date"], "2024-02-29"],
  a_picture: [["Un'immagine", "A picture"], portrait],
  a_document: [
    ["Un allegato", "An attachment"],
    pdfAddress({ from: "Ente di prova", title: "Allegato", content: ["Un allegato di prova."] })
  ],
  a_fiscal_code: [["Un codice fiscale", "A tax code"], `TINIT-${mariaRossi}`],
  a_yes: [["Un sì", "A yes"], true],
  an_address: [["Un indirizzo", "An address"], "https://carta.disabilita.example/verifica"],
  a_long_text: [["Un testo lungo", "A long text"], "Il testo continua. ".repeat(12).trim()],
  nothing: [["Un testo vuoto", "An empty text"], ""],
  unknown: [["Un numero", "A number"], 42]
};
