import { errorTransactionUIElements } from "./transactionError";

const close = "Chiudi";
const report = "Invia segnalazione";

it.each([
  ["PPT_CANALE_DISABILITATO", "fatalError", true, [report, close]],
  ["PPT_DOMINIO_SCONOSCIUTO", "attention", true, [close, report]],
  ["PPT_STAZIONE_INT_PA_TIMEOUT", "attention", true, [report, close]],
  ["PAA_PAGAMENTO_IN_CORSO", "timing", undefined, [close, report]],
  ["PAA_PAGAMENTO_SCADUTO", "ended", undefined, [close]],
  ["PAYMENT_ID_TIMEOUT", "ended", undefined, [close]],
  ["GENERIC_ERROR", "umbrellaNew", undefined, [close, report]],
  [undefined, "fatalError", undefined, [close, report]]
])("%s", (error, image, isCodeShown, labels) => {
  const ways = { onClose: jest.fn(), onReport: jest.fn() };
  const shown = errorTransactionUIElements(error, ways);
  expect(shown).toMatchObject({ image });
  expect(shown.isCodeShown).toBe(isCodeShown);
  expect(shown.buttons.map(({ label }) => label)).toEqual(labels);
  const withoutDesk = errorTransactionUIElements(error, { onClose: ways.onClose });
  expect(withoutDesk.buttons.map(({ label }) => label)).toEqual([close]);
});

it("an amount that has changed since it was read isn't the payee's problem", () => {
  const { title, buttons } = errorTransactionUIElements("PAA_ATTIVA_RPT_IMPORTO_NON_VALIDO", {
    onClose: jest.fn(),
    onReport: jest.fn()
  });
  expect(title).toBe("L’importo dell’avviso è cambiato: controllalo prima di pagare.");
  expect(buttons[0]?.label).toBe(close);
});
