/*
 * Turns what happens to the youth card, the European card and the shops' discounts into analytics
 * events. Redux-style actions go through the table behind `trackBonusAction`, where `eventOf`
 * pairs an action with an optional function that picks the properties to send. The remaining
 * trackers are called directly with their data and hand it to `mixpanelTrack`. A date of birth is
 * reduced to an age band before it gets there.
 */
import { eventOf, reasonOf, trackerOf } from "@/analytics/actionEvents";
import { mixpanelTrack } from "@/analytics/client";
import { getNetworkErrorMessage, type NetworkError } from "@/core/errors";
import type { Discount, Merchant } from "./api/merchants";
import { loadAvailableBonuses } from "./store/bonusActions";
import {
  dodActivationBack,
  dodActivationCancel,
  dodActivationComplete,
  dodActivationFailure,
  dodActivationStart,
  dodActivationStatus,
  dodDetails,
  dodRequestActivation,
  dodUnsubscribe
} from "./store/dodActions";
import {
  dodEycaActivation,
  dodEycaActivationCancel,
  dodEycaActivationStatusRequest,
  dodEycaStatus
} from "./store/eycaActions";
import {
  dodCategories,
  dodCodeFromBucket,
  dodGenerateOtp,
  dodOfflineMerchants,
  dodOnlineMerchants,
  dodSelectedMerchant
} from "./store/merchantsActions";

/**
 * For failures that carry a `NetworkError`: the message is sent as text, not the error object.
 */
const networkReason = (error: NetworkError) => ({ reason: getNetworkErrorMessage(error) });
/**
 * Picks the one field, so whatever else the payload holds stays out of the event.
 */
const statusOf = ({ status }: { readonly status: string }) => ({ status });
/**
 * An array is destructured for its length alone: 12 shops give `{ foundMerchants: 12 }`, an empty
 * result gives 0.
 */
const foundMerchants = ({ length }: ReadonlyArray<unknown>) => ({ foundMerchants: length });

/**
 * Request, success and failure are separate actions and need an entry each. The mapper has to fit
 * the payload: `dodEycaActivation.success` carries the bare status and is wrapped, whereas
 * `dodEycaStatus.success` carries an object and goes through `statusOf`. For a code from a pool
 * only its `kind` is sent, never the code.
 */
export const trackBonusAction = trackerOf([
  eventOf(loadAvailableBonuses.request),
  eventOf(loadAvailableBonuses.success),
  eventOf(loadAvailableBonuses.failure, reasonOf),

  eventOf(dodActivationStart),
  eventOf(dodRequestActivation),
  eventOf(dodActivationStatus.success, statusOf),
  eventOf(dodActivationStatus.failure, reasonOf),
  eventOf(dodActivationComplete),
  eventOf(dodActivationCancel),
  eventOf(dodActivationBack),
  eventOf(dodActivationFailure, reason => ({ reason })),
  eventOf(dodDetails.request),
  eventOf(dodDetails.success),
  eventOf(dodDetails.failure, networkReason),
  eventOf(dodUnsubscribe.request),
  eventOf(dodUnsubscribe.success),
  eventOf(dodUnsubscribe.failure, networkReason),

  eventOf(dodEycaStatus.request),
  eventOf(dodEycaStatus.success, statusOf),
  eventOf(dodEycaStatus.failure, networkReason),
  eventOf(dodEycaActivation.request),
  eventOf(dodEycaActivation.success, status => ({ status })),
  eventOf(dodEycaActivation.failure, networkReason),
  eventOf(dodEycaActivationStatusRequest),
  eventOf(dodEycaActivationCancel),

  eventOf(dodOfflineMerchants.request),
  eventOf(dodOfflineMerchants.success, foundMerchants),
  eventOf(dodOfflineMerchants.failure, networkReason),
  eventOf(dodOnlineMerchants.request),
  eventOf(dodOnlineMerchants.success, foundMerchants),
  eventOf(dodOnlineMerchants.failure, networkReason),
  eventOf(dodSelectedMerchant.request),
  eventOf(dodSelectedMerchant.success),
  eventOf(dodSelectedMerchant.failure, networkReason),
  eventOf(dodCategories.request),
  eventOf(dodCategories.success),
  eventOf(dodCategories.failure, networkReason),
  eventOf(dodGenerateOtp.request),
  eventOf(dodGenerateOtp.success),
  eventOf(dodGenerateOtp.failure, networkReason),
  eventOf(dodCodeFromBucket.request),
  eventOf(dodCodeFromBucket.success, ({ kind }) => ({ status: kind })),
  eventOf(dodCodeFromBucket.failure, networkReason)
]);

/** The activation goes on all the same. */
export const trackUnexpectedActivationStatus = (status: string) =>
  mixpanelTrack(dodActivationStatus.failure.type, {
    reason: `unexpected status result ${status}`
  });

// discounts

/** By the years of the calendar alone: no birthday can be read from it. */
export const getDodUserAgeRange = (dateOfBirth: Date | undefined): string => {
  // A missing date shares its answer with an age below 18, so the events can't tell the two apart.
  if (!dateOfBirth) {
    return "unrecognized";
  }
  // Someone born on 2007-12-31 counts as 18 from the first day of 2025. The birth year is read in
  // UTC because a bare day parses to midnight UTC: in a time zone west of it, the local year of
  // 2008-01-01 would be 2007.
  const age = new Date().getFullYear() - dateOfBirth.getUTCFullYear();
  // The bands are tested from the oldest down, so each needs only its lower bound: 31 stops here,
  // 30 falls to the next test, 25 to the last. This band has no upper limit, and 65 lands in it
  // too.
  if (age > 30) {
    return "31-35";
  }
  if (age > 25) {
    return "26-30";
  }
  // A birth year in the future gives a negative age and ends up as "unrecognized" as well.
  return age > 17 ? "18-25" : "unrecognized";
};

/**
 * The categories are those of the discount, not the wider set of the shop, and the shop adds only
 * its name.
 */
export const trackDiscount = (
  event:
    | "DOD_LANDING_PAGE_REQUEST"
    | "DOD_OTP_START_REQUEST"
    | "DOD_BUCKET_CODE_START_REQUEST"
    | "DOD_STATIC_CODE_REQUEST"
    | "DOD_DISCOUNT_URL_REQUEST",
  { productCategories }: Discount,
  { name }: Merchant,
  dateOfBirth: Date | undefined
) =>
  mixpanelTrack(event, {
    userAge: getDodUserAgeRange(dateOfBirth),
    categories: productCategories,
    operator_name: name
  });

/**
 * The error object is sent whole as the event's properties, so the caller decides what is
 * reported. Values must be strings or numbers, and `uri` can't be left out.
 */
export const trackLandingPageLoadError = (
  error: Readonly<Record<string, string | number>> & { readonly uri: string }
) => mixpanelTrack("DOD_LANDING_PAGE_LOAD_ERROR", error);
