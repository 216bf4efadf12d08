/** The three steps of paying a notice through the backend: verify, activate, get the payment's identifier. */
import type * as t from "io-ts";
import { integerBetween } from "@/core/codecs/numbers";
import { list, record } from "@/core/codecs/records";
import { PatternString, WithinRangeString } from "@/core/codecs/strings";

export const ImportoEuroCents = integerBetween(0, 99999999);
export const CodiceContestoPagamento = WithinRangeString(32, 33);
export type CodiceContestoPagamento = t.TypeOf<typeof CodiceContestoPagamento>;

// The schema's patterns aren't anchored: a longer text that holds a match passes.
export const Iban = PatternString("[a-zA-Z]{2}[0-9]{2}[a-zA-Z0-9]{1,30}");
export type Iban = t.TypeOf<typeof Iban>;
const DueDate = PatternString("([0-9]{4})-(1[0-2]|0[1-9])-(0[1-9]|1[0-9]|2[0-9]|3[0-1])");

export const EnteBeneficiario = record(
  "EnteBeneficiario",
  {
    identificativoUnivocoBeneficiario: WithinRangeString(1, 36),
    denominazioneBeneficiario: WithinRangeString(1, 71)
  },
  {
    codiceUnitOperBeneficiario: WithinRangeString(1, 36),
    denomUnitOperBeneficiario: WithinRangeString(1, 71),
    indirizzoBeneficiario: WithinRangeString(1, 71),
    civicoBeneficiario: WithinRangeString(1, 17),
    capBeneficiario: WithinRangeString(1, 17),
    localitaBeneficiario: WithinRangeString(1, 36),
    provinciaBeneficiario: WithinRangeString(1, 36),
    nazioneBeneficiario: PatternString("[A-Z]{2}")
  }
);
export type EnteBeneficiario = t.TypeOf<typeof EnteBeneficiario>;

export const SpezzoneStrutturatoCausaleVersamento = record(
  "SpezzoneStrutturatoCausaleVersamento",
  {},
  { causaleSpezzone: WithinRangeString(1, 26), importoSpezzone: ImportoEuroCents }
);

export const SpezzoniCausaleVersamentoItem = record(
  "SpezzoniCausaleVersamentoItem",
  {},
  {
    spezzoneCausaleVersamento: WithinRangeString(1, 36),
    spezzoneStrutturatoCausaleVersamento: SpezzoneStrutturatoCausaleVersamento
  }
);

export const SpezzoniCausaleVersamento = list(SpezzoniCausaleVersamentoItem);

const description = {
  ibanAccredito: Iban,
  causaleVersamento: WithinRangeString(1, 141),
  enteBeneficiario: EnteBeneficiario,
  spezzoniCausaleVersamento: SpezzoniCausaleVersamento
};

export const PaymentRequestsGetResponse = record(
  "PaymentRequestsGetResponse",
  {
    importoSingoloVersamento: ImportoEuroCents,
    codiceContestoPagamento: CodiceContestoPagamento
  },
  { ...description, dueDate: DueDate }
);
export type PaymentRequestsGetResponse = t.TypeOf<typeof PaymentRequestsGetResponse>;

export const PaymentActivationsPostResponse = record(
  "PaymentActivationsPostResponse",
  { importoSingoloVersamento: ImportoEuroCents },
  description
);
export type PaymentActivationsPostResponse = t.TypeOf<typeof PaymentActivationsPostResponse>;

export const PaymentActivationsGetResponse = record("PaymentActivationsGetResponse", {
  idPagamento: WithinRangeString(1, 37)
});
export type PaymentActivationsGetResponse = t.TypeOf<typeof PaymentActivationsGetResponse>;
