/** A shop's card terminal: the citizen lays the identity card on it, and types the payment code. */
import { button } from "../lib/panel";
import type { Members } from "./members";
import { purchase } from "./operations";
import type { VarekState } from "./participations";

const PRICE_CENTS = 1000;

export const createTerminal = ({ codes }: VarekState, { participations }: Members) => {
  /** Tells whether the purchase is paid. */
  const pay = (fiscalCode: string, code: string): boolean => {
    const participation = participations(fiscalCode).find(
      ({ standing, instruments }) =>
        standing === "TAKES_PART" &&
        instruments.some(({ card, status }) => card === undefined && status === "ACTIVE")
    );
    if (participation === undefined || codes.get(fiscalCode) !== code) {
      return false;
    }
    const reward = (PRICE_CENTS * participation.initiative.percentage) / 100;
    participation.operations.unshift(
      purchase("Ciclofficina del Ponte", PRICE_CENTS, reward, Date.now(), {
        channel: "VAREKCODE",
        status: "AUTHORIZED"
      })
    );
    return true;
  };

  const panel = (fiscalCode: string) => {
    const code = codes.get(fiscalCode);
    return {
      title: "Card terminal",
      note: code
        ? `The identity card pays with the code ${code}, where an initiative is linked to it.`
        : "The citizen has no payment code yet.",
      controls: code ? [button("Pay 10,00 €", () => void pay(fiscalCode, code))] : []
    };
  };

  return { pay, panel };
};
