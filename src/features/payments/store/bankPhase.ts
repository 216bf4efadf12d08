import type { PaymentAtBank } from "./atBank";

/**
 * - `requested`: the platform is asked for the page, or the citizen was not led there yet
 * - `givenUp`: nobody has seen the page, nor will; the notice may be paid in another way, or is to be freed
 * - `open`: they are on the page
 * - `asked`: they are back, and the platform is asked how the payment stands
 * - `waiting`: they can still confirm it
 * - `unclear`: they may have confirmed it
 * - `ended`: nothing more will become of it
 */
export type BankPhase =
  "requested" | "givenUp" | "open" | "asked" | "waiting" | "unclear" | "ended";

/**
 * What a request for the page ends with ("page", "refusal" or "silence"), what the citizen does meanwhile ("elsewhere",
 * "cancel"), or the phase that has come, whatever was before.
 */
export type BankEvent = BankPhase | "page" | "refusal" | "silence" | "elsewhere" | "cancel";

/** The phase to which an event leads a payment; nothing if the event no longer counts. */
export const nextPhase = (
  { phase, url, isPageMissed }: Pick<PaymentAtBank, "phase" | "url" | "isPageMissed">,
  event: BankEvent
): BankPhase | undefined => {
  const isRequested = phase === "requested";
  switch (event) {
    case "page":
      return isRequested ? (isPageMissed ? "waiting" : phase) : undefined;
    case "elsewhere":
      return isRequested ? (url ? "waiting" : phase) : undefined;
    case "refusal":
      return isRequested ? "givenUp" : undefined;
    case "silence":
      // nobody knows whether the bank was asked
      return isRequested ? "unclear" : undefined;
    case "cancel":
      return isRequested || (isPageMissed && phase !== "ended") ? "givenUp" : undefined;
    case "open":
      return phase === "givenUp" ? undefined : event;
    default:
      return event;
  }
};
