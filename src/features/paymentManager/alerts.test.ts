import { alerts } from "@/platform/simulated/alerts";
import {
  alertNoActivePayablePaymentMethods,
  alertNoPayablePaymentMethods,
  handleSetFavourite
} from "./alerts";

it.each([
  [alertNoPayablePaymentMethods, ["Annulla", "Continua"]],
  [alertNoActivePayablePaymentMethods, ["Annulla", "Vai al Portafoglio"]]
])("%p lets the citizen go on or cancel", (show, labels) => {
  const [onContinue, onCancel] = [jest.fn(), jest.fn()];
  show(onContinue, onCancel);
  const buttons = alerts.get().at(-1)?.buttons ?? [];
  expect(buttons.map(({ text }) => text)).toEqual(labels);
  buttons[1]?.onPress?.();
  expect([onContinue, onCancel].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
  buttons[0]?.onPress?.();
  expect(onCancel).toHaveBeenCalledTimes(1);
});

it("a favourite method is replaced, never switched off", () => {
  const setFavourite = jest.fn();
  handleSetFavourite(false, setFavourite);
  expect(setFavourite).not.toHaveBeenCalled();
  expect(alerts.get().at(-1)?.message).toMatch(/seleziona un altro metodo/i);
  handleSetFavourite(true, setFavourite);
  expect(setFavourite).toHaveBeenCalledTimes(1);
});
