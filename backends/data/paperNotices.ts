/** Notices that came by post: some to pay, and one for each reason why a notice can't be paid. */
import { noticeNumber } from "../lib/ids";
import type { Notice } from "./mailbox";
import { type Institution, institutions } from "./services";

const { borgolago, health, motorVehicles, school, taxes, valsole, water } = institutions;

const letters: ReadonlyArray<
  readonly [payee: Institution, reason: string, amount: number, refusal?: string]
> = [
  [borgolago, "Canone per l'occupazione del suolo", 8000],
  [school, "Contributo per la gita scolastica", 1250],
  [taxes, "Imposta di registro", 123_456],
  [taxes, "Errore imprevisto", 4210, "GENERIC_ERROR"],
  [water, "Problema tecnico", 3890, "PPT_SYSTEM_ERROR"],
  [valsole, "Dati non corretti", 5120, "PPT_SINTASSI_XSD"],
  [health, "Ente che non risponde", 3615, "PPT_STAZIONE_INT_PA_TIMEOUT"],
  [borgolago, "Pagamento in corso", 6400, "PAA_PAGAMENTO_IN_CORSO"],
  [motorVehicles, "Avviso scaduto", 19_812, "PAA_PAGAMENTO_SCADUTO"],
  [borgolago, "Avviso revocato", 8733, "PAA_PAGAMENTO_ANNULLATO"],
  [water, "Avviso già pagato", 2890, "PAA_PAGAMENTO_DUPLICATO"],
  [taxes, "Avviso sconosciuto", 1600, "PAA_PAGAMENTO_SCONOSCIUTO"]
];

const day = 86_400_000;

export const createPaperNotices = (now: number): ReadonlyArray<Notice> =>
  letters.map(([payee, reason, amount, refusal], index) => {
    const number = noticeNumber("03", index + 1);
    return {
      rptId: payee.fiscalCode + number,
      number,
      payeeFiscalCode: payee.fiscalCode,
      payeeName: payee.name,
      amount,
      reason,
      dueDate: new Date(now + 30 * day).toISOString().slice(0, 10),
      refusal
    };
  });
