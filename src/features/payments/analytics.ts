/** The events of a payment, from its notice to its outcome. */
import { mixpanel, mixpanelTrack } from "@/analytics/client";
import { action, exit, fault, screen } from "@/analytics/events";
import { booleanToYesNo, buildEventProperties } from "@/analytics/properties";
import type { AnalyticsProperties } from "@/analytics/service";
import type { WalletPaymentFailure } from "./api/checkout/faults";
import { type WalletPaymentOutcome, WalletPaymentOutcomeEnum } from "./api/checkout/outcomes";
import type { getPaymentPhaseFromStep } from "./checkout";
import type { PaymentAnalyticsData } from "./store/history";

/**
 * Follows the return type of booleanToYesNo, so the two can't drift apart.
 */
type YesOrNo = ReturnType<typeof booleanToYesNo>;

/**
 * The vocabulary from which events pick their properties. Keys are required even where the value
 * may be undefined, so a caller can't forget one that an event names. getPaymentEventProperties
 * doesn't supply code, editing, error, payment_method_selected_flag, payment_phase or
 * preselected_psp_flag: the caller adds these where an event asks for them.
 */
interface PaymentProperties {
  /** in euro, formatted */
  readonly amount: string | undefined;
  /** how often the citizen has tried to pay the notice */
  readonly attempt: number | undefined;
  /** the text that the citizen copied */
  readonly code: string;
  /** where the payment began */
  readonly data_entry: string | undefined;
  readonly editing: "payment_method" | "psp";
  /** a failure's category, or the outcome */
  readonly error: string;
  /**
   * The due date as the verified data holds it; nothing here formats it.
   */
  readonly expiration_date: string | undefined;
  /**
   * Derived from attempt in getPaymentEventProperties: a missing attempt or 0 counts as the first
   * opening, 1 or more doesn't.
   */
  readonly first_time_opening: YesOrNo;
  /**
   * The literal type admits no other answer, and getPaymentEventProperties gives it whatever the
   * data.
   */
  readonly last_used_payment_method: "no";
  readonly organization_fiscal_code: string | undefined;
  readonly organization_name: string | undefined;
  readonly payment_method_selected: string | undefined;
  readonly payment_method_selected_flag: "saved" | "none";
  /**
   * Tied by type to what getPaymentPhaseFromStep returns; the import is of the type alone, so no
   * runtime dependency on the checkout arises.
   */
  readonly payment_phase: ReturnType<typeof getPaymentPhaseFromStep> | undefined;
  readonly preselected_psp_flag: "customer" | "none";
  /** how many */
  readonly saved_payment_method: number;
  /**
   * Stays undefined when the list is missing, whereas saved_payment_method falls back to 0. A 0
   * there can therefore mean either no saved methods or no list yet.
   */
  readonly saved_payment_method_unavailable: number | undefined;
  readonly selected_psp_flag: string | undefined;
  readonly service_name: string | undefined;
}

/** What is known of the payment under way: most events take all that they tell from here. */
export const getPaymentEventProperties = (data: PaymentAnalyticsData | undefined) =>
  ({
    amount: data?.formattedAmount,
    attempt: data?.attempt,
    data_entry: data?.startOrigin,
    expiration_date: data?.verifiedData?.dueDate,
    first_time_opening: booleanToYesNo(!data?.attempt),
    last_used_payment_method: "no",
    organization_fiscal_code: data?.verifiedData?.paFiscalCode,
    organization_name: data?.verifiedData?.paName,
    payment_method_selected: data?.selectedPaymentMethod,
    saved_payment_method: data?.savedPaymentMethods?.length ?? 0,
    saved_payment_method_unavailable: data?.savedPaymentMethodsUnavailable?.length,
    selected_psp_flag: data?.selectedPspFlag,
    service_name: data?.serviceName
  }) satisfies Partial<PaymentProperties>;

/**
 * Copies the named keys and drops the rest, which matters because callers may pass an object that
 * holds more than the type asks for. Given attempt 1 and data_entry "message" with only "attempt"
 * named, the result is { attempt: 1 }. A named key whose value is undefined is still present in
 * the result.
 */
const only = <Name extends keyof PaymentProperties>(
  given: Pick<PaymentProperties, Name>,
  names: ReadonlyArray<Name>
): AnalyticsProperties => Object.fromEntries(names.map(name => [name, given[name]]));

/** Of what it is given, the event tells what is named here. */
const telling =
  <Name extends keyof PaymentProperties>(
    send: typeof action,
    event: string,
    ...names: ReadonlyArray<Name>
  ) =>
  (given: Pick<PaymentProperties, Name>) =>
    send(event, only(given, names));

/**
 * What identifies a notice, spread into the name lists below. `as const` keeps the literal names,
 * from which telling infers the properties that a caller must pass; adding a name here changes
 * every event that spreads the list.
 */
const notice = [
  "organization_name",
  "organization_fiscal_code",
  "service_name",
  "expiration_date"
] as const;

// the notice

export const trackPaymentNoticeDataEntry = () => screen("PAYMENT_NOTICE_DATA_ENTRY");
export const trackPaymentOrganizationDataEntry = () => screen("PAYMENT_ORGANIZATION_DATA_ENTRY");
export const trackPaymentSummaryLoading = () =>
  mixpanelTrack("PAYMENT_SUMMARY_LOADING", buildEventProperties("UX", "control"));
/**
 * The first_time_opening and data_entry told here also come from getPaymentEventProperties, so its
 * result can be passed as it is.
 */
export const trackPaymentSummaryInfoScreen = telling(
  screen,
  "PAYMENT_SUMMARY_INFO_SCREEN",
  ...notice,
  "amount",
  "saved_payment_method",
  "data_entry",
  "first_time_opening"
);
export const trackPaymentSummaryAmountInfo = telling(
  action,
  "PAYMENT_AMOUNT_INFO",
  "amount",
  "organization_name",
  "organization_fiscal_code",
  "service_name"
);
/**
 * Needs the copied text as code besides the payment's own properties, because that text isn't part
 * of the stored data.
 */
export const trackPaymentSummaryNoticeCopy = telling(
  action,
  "PAYMENT_VERIFICA_COPY_INFO",
  ...notice,
  "code"
);
export const trackPaymentStartFlow = telling(
  action,
  "PAYMENT_START_FLOW",
  ...notice,
  "data_entry",
  "attempt",
  "saved_payment_method",
  "amount"
);

// the steps

const attempt = [...notice, "attempt", "amount"] as const;

export const trackPaymentMethodSelection = telling(
  screen,
  "PAYMENT_METHOD_SELECTION",
  ...attempt,
  "saved_payment_method",
  "saved_payment_method_unavailable",
  "last_used_payment_method"
);
/**
 * Takes payment_method_selected from the stored data, but the saved or none flag has to come from
 * the caller.
 */
export const trackPaymentMethodSelected = telling(
  action,
  "PAYMENT_METHOD_SELECTED",
  ...attempt,
  "payment_method_selected",
  "payment_method_selected_flag"
);
/** `screenName`: of the step that the citizen leaves */
export const trackPaymentBack = (screenName: string | undefined) =>
  action("PAYMENT_BACK", { screen: screenName });

/**
 * Shared by the two answers to leaving the choice of method, so that both tell the same. The
 * organization and service are left out, which is why this doesn't spread notice.
 */
const leaving = [
  "attempt",
  "saved_payment_method",
  "saved_payment_method_unavailable",
  "expiration_date"
] as const;
/**
 * Sent through exit, while its counterpart for staying goes through action; the properties are the
 * same.
 */
export const trackPaymentMethodSelectionBackExit = telling(
  exit,
  "PAYMENT_METHOD_SELECTION_BACK_EXIT",
  ...leaving
);
export const trackPaymentMethodSelectionBackContinue = telling(
  action,
  "PAYMENT_METHOD_SELECTION_BACK_CONTINUE",
  ...leaving
);
/** No transaction could be made. */
export const trackPaymentMethodVerificaFatalError = telling(
  fault,
  "PAYMENT_VERIFICA_FATAL_ERROR",
  ...notice,
  "attempt"
);

/**
 * Builds on attempt, which builds on notice, so the steps after the choice of a method tell all
 * that the earlier ones do about the notice, plus the method and the number of saved ones.
 */
const withMethod = [...attempt, "payment_method_selected", "saved_payment_method"] as const;

/**
 * Before a choice is made, the event tells the preselected flag, which the caller supplies;
 * trackPaymentFeeSelected tells selected_psp_flag instead, which comes from the stored data.
 */
export const trackPaymentFeeSelection = telling(
  screen,
  "PAYMENT_FEE_SELECTION",
  ...withMethod,
  "preselected_psp_flag"
);
export const trackPaymentFeeSelected = telling(
  action,
  "PAYMENT_FEE_SELECTED",
  ...withMethod,
  "selected_psp_flag"
);
export const trackPaymentSummaryScreen = telling(
  screen,
  "PAYMENT_SUMMARY",
  ...withMethod,
  "selected_psp_flag"
);
/**
 * Lists its names by hand instead of spreading withMethod, since it tells neither the
 * organization, the service nor the attempt. The caller says through editing whether the method or
 * the psp is being changed.
 */
export const trackPaymentSummaryEditing = telling(
  action,
  "PAYMENT_SUMMARY_EDITING",
  "payment_method_selected",
  "saved_payment_method",
  "expiration_date",
  "selected_psp_flag",
  "editing",
  "amount"
);

/**
 * The fullest list, shared by the conversion and the success so that the two events can be
 * compared property by property.
 */
const wholePayment = [...withMethod, "selected_psp_flag", "data_entry"] as const;

export const trackPaymentConversion = telling(action, "PAYMENT_UX_CONVERSION", ...wholePayment);

// the end

const trackSuccess = telling(screen, "PAYMENT_UX_SUCCESS", ...wholePayment);
/**
 * The counter is a property of the profile, not of an event, so it goes straight to the client,
 * and `?.` skips it when there is no client. Nothing here remembers an earlier call: each one adds
 * 1, so it must be called once per payment.
 */
export const trackPaymentOutcomeSuccess: typeof trackSuccess = given => {
  mixpanel?.incrementProfileCounter("PAYMENT_COMPLETED", 1);
  trackSuccess(given);
};

/**
 * Partial, because an outcome may lack a name of its own; the lookup below then falls back to the
 * outcome itself. INVALID_SESSION and WAITING_CONFIRMATION_EMAIL share one event, which can't tell
 * them apart.
 */
const outcomeEvents: Partial<Record<WalletPaymentOutcome, string>> = {
  [WalletPaymentOutcomeEnum.GENERIC_ERROR]: "PAYMENT_GENERIC_ERROR",
  [WalletPaymentOutcomeEnum.AUTH_ERROR]: "PAYMENT_AUTHORIZATION_DENIED_ERROR",
  [WalletPaymentOutcomeEnum.INVALID_DATA]: "PAYMENT_INVALID_DATA_ERROR",
  [WalletPaymentOutcomeEnum.TIMEOUT]: "PAYMENT_SESSION_TIMEOUT",
  [WalletPaymentOutcomeEnum.CIRCUIT_ERROR]: "PAYMENT_CIRCUIT_ERROR",
  [WalletPaymentOutcomeEnum.MISSING_FIELDS]: "PAYMENT_MISSING_FIELDS_ERROR",
  [WalletPaymentOutcomeEnum.INVALID_CARD]: "PAYMENT_INVALID_CARD_ERROR",
  [WalletPaymentOutcomeEnum.CANCELED_BY_USER]: "PAYMENT_USER_CANCELLATION",
  [WalletPaymentOutcomeEnum.EXCESSIVE_AMOUNT]: "PAYMENT_EXCESSIVE_AMOUNT_ERROR",
  [WalletPaymentOutcomeEnum.INVALID_METHOD]: "PAYMENT_INVALID_METHOD_ERROR",
  [WalletPaymentOutcomeEnum.INVALID_SESSION]: "PAYMENT_UNKNOWN_OUTCOME_ERROR",
  [WalletPaymentOutcomeEnum.METHOD_NOT_ENABLED]: "PAYMENT_TURNED_OFF_METHOD_ERROR",
  [WalletPaymentOutcomeEnum.WAITING_CONFIRMATION_EMAIL]: "PAYMENT_UNKNOWN_OUTCOME_ERROR",
  [WalletPaymentOutcomeEnum.PAYMENT_REVERSED]: "PAYMENT_REVERSAL_ERROR",
  [WalletPaymentOutcomeEnum.PAYMENT_METHODS_NOT_AVAILABLE]: "PAYMENT_NO_METHOD_SAVED_ERROR",
  [WalletPaymentOutcomeEnum.IN_APP_BROWSER_CLOSED_BY_USER]: "PAYMENT_WEBVIEW_USER_CANCELLATION"
};
/**
 * CANCELED_BY_USER gives "PAYMENT_USER_CANCELLATION", while an outcome missing from the table
 * comes back unchanged as the event's name.
 */
export const getPaymentAnalyticsEventFromFailureOutcome = (outcome: WalletPaymentOutcome): string =>
  outcomeEvents[outcome] ?? outcome;

/**
 * A full Record, unlike the table of outcomes: a new fault category won't compile until it has an
 * event here, so the lookup needs no fallback.
 */
const requestEvents: Record<WalletPaymentFailure["faultCodeCategory"], string> = {
  GENERIC_ERROR: "PAYMENT_GENERIC_ERROR",
  PAYMENT_UNAVAILABLE: "PAYMENT_TECHNICAL_ERROR",
  PAYMENT_DATA_ERROR: "PAYMENT_DATA_ERROR",
  DOMAIN_UNKNOWN: "PAYMENT_ORGANIZATION_ERROR",
  PAYMENT_ONGOING: "PAYMENT_ONGOING_ERROR",
  PAYMENT_EXPIRED: "PAYMENT_EXPIRED_ERROR",
  PAYMENT_CANCELED: "PAYMENT_CANCELED_ERROR",
  PAYMENT_DUPLICATED: "PAYMENT_ALREADY_PAID_ERROR",
  PAYMENT_UNKNOWN: "PAYMENT_NOT_FOUND_ERROR"
};
/**
 * Only the category chooses the event. The detail, such as PAA_SYSTEM_ERROR under DOMAIN_UNKNOWN,
 * isn't told.
 */
export const getPaymentAnalyticsEventFromRequestFailure = ({
  faultCodeCategory
}: WalletPaymentFailure): string => requestEvents[faultCodeCategory];

/**
 * Common to both kinds of failure, after a request and after an outcome. payment_phase isn't among
 * the stored properties, so the caller adds it to them.
 */
const failure = [...notice, "data_entry", "first_time_opening", "payment_phase"] as const;
/**
 * Derived from the list, so a name added there is at once demanded of the callers of both
 * functions below.
 */
type FailureProperties = Pick<PaymentProperties, (typeof failure)[number]>;

/**
 * payment_phase comes after the spread on purpose, to overwrite the one that `only` has copied.
 * With the phase "attiva", GENERIC_ERROR tells "attiva" and CANCELED_BY_USER tells undefined. The
 * attempt is told here but not for a failed request.
 */
export const trackPaymentOutcomeFailure = (
  outcome: WalletPaymentOutcome,
  given: FailureProperties & Pick<PaymentProperties, "attempt">
) =>
  fault(getPaymentAnalyticsEventFromFailureOutcome(outcome), {
    ...only(given, [...failure, "attempt"]),
    // any other outcome tells the phase by itself
    payment_phase:
      outcome === WalletPaymentOutcomeEnum.GENERIC_ERROR ? given.payment_phase : undefined
  });
/**
 * Tells the phase for every category, without the exception made for outcomes.
 */
export const trackPaymentRequestFailure = (
  reason: WalletPaymentFailure,
  given: FailureProperties
) => fault(getPaymentAnalyticsEventFromRequestFailure(reason), only(given, failure));

/**
 * The caller passes error, as a failure's category or an outcome, since the event's own name
 * doesn't say what went wrong.
 */
export const trackPaymentErrorHelp = telling(
  action,
  "PAYMENT_ERROR_HELP",
  ...notice,
  "error",
  "first_time_opening"
);
/**
 * Tells the same as the exit below, so the two answers differ by name alone. Both go through
 * action, even the one for leaving.
 */
export const trackPaymentNoSavedMethodContinue = telling(
  action,
  "PAYMENT_NO_SAVED_METHOD_CONTINUE",
  ...notice,
  "first_time_opening"
);
export const trackPaymentNoSavedMethodExit = telling(
  action,
  "PAYMENT_NO_SAVED_METHOD_EXIT",
  ...notice,
  "first_time_opening"
);

/** The citizen leaves to say how paying went. */
export const trackPaymentFeedback = () =>
  mixpanelTrack("VOC_USER_EXIT", { screen_name: "PAYMENT_OUTCOMECODE_MESSAGE" });

// the payments tab

/** What there is on it. */
export const getPaymentsHomeEventProperties = (data: PaymentAnalyticsData | undefined) => ({
  saved_payment_method: data?.savedPaymentMethods?.length ?? 0,
  payments_home_status: data?.paymentsHomeStatus
});
/**
 * Inferred from the function, so the home events below accept exactly what it returns. Its
 * properties are passed on whole, without `only`, so an extra key in the object would be sent too.
 */
type PaymentsHomeProperties = ReturnType<typeof getPaymentsHomeEventProperties>;

export const trackPaymentsHome = (home: PaymentsHomeProperties) => screen("PAYMENTS_HOME", home);
export const trackPaymentStartDataEntry = (home: PaymentsHomeProperties) =>
  action("PAYMENT_START_DATA_ENTRY", home);
/**
 * `home` is spread last and would win over a key of the same name; at present none overlaps with
 * the two fixed ones.
 */
export const trackPaymentWalletAddStart = (home: PaymentsHomeProperties) =>
  action("WALLET_ADD_START", {
    add_entry_point: "payments_home",
    wallet_item: "payment_method",
    ...home
  });
export const trackPaymentsOpenReceiptListing = () => action("OPEN_RECEIPT_LISTING");

// receipts

/** What is known of the receipt that the citizen has opened. */
export const getReceiptEventProperties = (data: PaymentAnalyticsData | undefined) => ({
  organization_name: data?.receiptOrganizationName,
  first_time_opening: data?.receiptFirstTimeOpening,
  user: data?.receiptUser
});
/**
 * first_time_opening is here the receipt's own stored value, not derived from the payment's
 * attempt as in getPaymentEventProperties. Without data all three values are undefined.
 */
type ReceiptProperties = ReturnType<typeof getReceiptEventProperties>;

export const trackPaymentsReceiptListing = () => screen("PAYMENTS_RECEIPT_LISTING");
export const trackPaymentsOpenReceipt = (receipt: ReceiptProperties) =>
  screen("OPEN_RECEIPT", receipt);
/** the receipt of one notice among several */
export const trackPaymentsOpenSubReceipt = () => screen("OPEN_SUB_RECEIPT");
/**
 * The attempt to download and its failure take the same properties, so a failure can be set
 * against the attempts.
 */
export const trackPaymentsDownloadReceiptAction = (receipt: ReceiptProperties) =>
  action("DOWNLOAD_RECEIPT", receipt);
export const trackPaymentsDownloadReceiptError = (receipt: ReceiptProperties) =>
  fault("DOWNLOAD_RECEIPT_FAILURE", receipt);
/**
 * The entry point is fixed, so the event says the same wherever it is called from.
 */
export const trackPaymentsSaveAndShareReceipt = () =>
  action("SAVE_AND_SHARE_RECEIPT", { receipt_entry_point: "payments_receipt_listing" });

// what was paid through the former payment system

export const trackPaymentsOpenOldReceiptListing = (
  entryPoint: "payments_home" | "payments_receipt_listing"
) => action("OPEN_RECEIPT_OLD_LISTING", { entry_point: entryPoint });

/**
 * Takes no entry point: trackPaymentsOpenOldReceiptListing is the event that tells where the
 * citizen came from.
 */
export const trackPaymentsReceiptOldListing = () => screen("PAYMENTS_RECEIPT_OLD_LISTING");
export const trackPaymentsReceiptOldListingInfo = () => action("PAYMENTS_RECEIPT_OLD_LISTING_INFO");
