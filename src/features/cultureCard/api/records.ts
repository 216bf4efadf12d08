/** The years of the culture card: whether each can be asked for, and what became of the request. */
import * as t from "io-ts";
import { enumeration, list, record } from "@/core/codecs/records";
import { PatternString } from "@/core/codecs/strings";

export const Anno = PatternString("^\\d{4}$");
export type Anno = t.TypeOf<typeof Anno>;

export const StatoBeneficiarioEnum = {
  /** the card can be asked for */
  ATTIVABILE: "ATTIVABILE",
  INATTIVABILE: "INATTIVABILE",
  ATTIVO: "ATTIVO",
  VALUTAZIONE: "VALUTAZIONE",
  INATTIVO: "INATTIVO"
} as const;
export type StatoBeneficiario = keyof typeof StatoBeneficiarioEnum;
export const StatoBeneficiario = enumeration("StatoBeneficiario", StatoBeneficiarioEnum);

export const StatoBeneficiarioPerAnno = record("StatoBeneficiarioPerAnno", {
  statoBeneficiario: StatoBeneficiario,
  annoRiferimento: Anno
});
export const ListaStatoPerAnno = record("ListaStatoPerAnno", {
  listaStatoPerAnno: list(StatoBeneficiarioPerAnno)
});

export const EsitoRichiestaEnum = {
  INIZIATIVA_TERMINATA: "INIZIATIVA_TERMINATA",
  ANNO_NON_AMMISSIBILE: "ANNO_NON_AMMISSIBILE",
  CIT_REGISTRATO: "CIT_REGISTRATO",
  OK: "OK"
} as const;
export const EsitoRichiesta = enumeration("EsitoRichiesta", EsitoRichiestaEnum);
export const EsitoRichiestaPerAnno = record("EsitoRichiestaPerAnno", {
  esitoRichiesta: EsitoRichiesta,
  annoRiferimento: Anno
});
export const ListaEsitoRichiestaPerAnno = record("ListaEsitoRichiestaPerAnno", {
  listaEsitoRichiestaPerAnno: list(EsitoRichiestaPerAnno)
});
export type ListaEsitoRichiestaPerAnno = t.TypeOf<typeof ListaEsitoRichiestaPerAnno>;

export const RichiestaCartaErrataMotivoEnum = {
  NO_INPUT: "NO_INPUT",
  ANNI_RIFERIMENTO_NON_FORNITI: "ANNI_RIFERIMENTO_NON_FORNITI",
  LISTA_ANNI_VUOTA: "LISTA_ANNI_VUOTA",
  FORMATO_ANNI_ERRATO: "FORMATO_ANNI_ERRATO"
} as const;
export type RichiestaCartaErrataMotivo = keyof typeof RichiestaCartaErrataMotivoEnum;
export const RichiestaCartaErrata = record(
  "RichiestaCartaErrata",
  { status: enumeration("RichiestaCartaErrataMotivo", RichiestaCartaErrataMotivoEnum) },
  {
    type: t.string,
    title: t.string,
    detail: t.string,
    instance: t.string,
    errorCode: t.string
  }
);
