/*
 * Checks which event names and properties reach the analytics client, by replacing the client
 * module with a mock that records calls. The tracking functions run unmocked, down through the
 * shared event helpers, so the expectations cover the whole path. One flag shared by the tests
 * opens or closes the client, and is set back before each of them.
 */
import {
  getPaymentEventProperties,
  trackPaymentMethodVerificaFatalError,
  trackPaymentOutcomeFailure,
  trackPaymentOutcomeSuccess,
  trackPaymentRequestFailure
} from "./analytics";
import { WalletPaymentOutcomeEnum } from "./api/checkout/outcomes";

/**
 * The mock prefix is needed: Jest lifts jest.mock above the other statements and lets its factory
 * refer only to outside variables named this way.
 */
const mockClient = { track: jest.fn(), incrementProfileCounter: jest.fn() };
let mockIsOpen = true;
jest.mock("@/analytics/client", () => ({
  // A getter, so that each access reads mockIsOpen afresh; a plain property would keep the value
  // from when the module was first loaded.
  get mixpanel() {
    return mockIsOpen ? mockClient : undefined;
  },
  mixpanelTrack: (...event: ReadonlyArray<unknown>) => mockIsOpen && mockClient.track(...event)
}));
beforeEach(() => {
  mockIsOpen = true;
  jest.clearAllMocks();
});

/**
 * With attempt 1, first_time_opening becomes "no". The amount told is the formatted text, not the
 * 1250 of verifiedData.
 */
const known = getPaymentEventProperties({
  startOrigin: "message",
  attempt: 1,
  verifiedData: { amount: 1250 },
  formattedAmount: "12,50 €",
  selectedPsp: "Cassa"
});

// PAYPAL_REMOVED_ERROR has no name of its own in the table, so its raw outcome value, "19", is the
// event. Only the GENERIC_ERROR row gives a third element; in the others the phase defaults to
// undefined.
it.each([
  ["CANCELED_BY_USER", "PAYMENT_USER_CANCELLATION"],
  ["IN_APP_BROWSER_CLOSED_BY_USER", "PAYMENT_WEBVIEW_USER_CANCELLATION"],
  ["INVALID_SESSION", "PAYMENT_UNKNOWN_OUTCOME_ERROR"],
  ["WAITING_CONFIRMATION_EMAIL", "PAYMENT_UNKNOWN_OUTCOME_ERROR"],
  ["PAYPAL_REMOVED_ERROR", "19"],
  ["GENERIC_ERROR", "PAYMENT_GENERIC_ERROR", "attiva"]
] as const)("a payment that ended with %s is told as %s", (outcome, event, phase = undefined) => {
  trackPaymentOutcomeFailure(WalletPaymentOutcomeEnum[outcome], {
    ...known,
    payment_phase: "attiva"
  });
  expect(mockClient.track.mock.calls).toEqual([
    [event, expect.objectContaining({ event_category: "KO", payment_phase: phase })]
  ]);
});

it("an event tells what belongs to it, and no more", () => {
  trackPaymentMethodVerificaFatalError(known);
  trackPaymentRequestFailure(
    { faultCodeCategory: "DOMAIN_UNKNOWN", faultCodeDetail: "PAA_SYSTEM_ERROR" },
    { ...known, payment_phase: "verifica" }
  );
  // toEqual ignores keys whose value is undefined, so the organization, service and expiry date
  // that `known` lacks need not be listed here.
  expect(mockClient.track.mock.calls).toEqual([
    ["PAYMENT_VERIFICA_FATAL_ERROR", { event_category: "KO", attempt: 1 }],
    [
      "PAYMENT_ORGANIZATION_ERROR",
      {
        event_category: "KO",
        data_entry: "message",
        first_time_opening: "no",
        payment_phase: "verifica"
      }
    ]
  ]);
});

it("a success is counted, unless the citizen refused", () => {
  trackPaymentOutcomeSuccess(known);
  // Closing the client midway shows that the second success adds neither to the counter nor to the
  // events.
  mockIsOpen = false;
  trackPaymentOutcomeSuccess(known);
  expect(mockClient.incrementProfileCounter.mock.calls).toEqual([["PAYMENT_COMPLETED", 1]]);
  expect(mockClient.track).toHaveBeenCalledTimes(1);
});
