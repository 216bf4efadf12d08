/** The search for shops where the youth card gives a discount. */
import { pathSegment } from "@/api/backend/client";
import { ProblemJson } from "@/api/backend/problem";
import type { MerchantsSearch } from "@/features/bonus/store/merchantsActions";
import { JSON_HEADER, platformOperations } from "@/features/payments/api/operations";
import {
  DiscountBucketCode,
  Merchant,
  OfflineMerchants,
  OnlineMerchants,
  PublishedProductCategoriesResult
} from "./merchants";

/**
 * Spread into each response table below, so a 401 and a 500 are treated alike by all of these
 * operations. A status added here reaches every table at once.
 */
const failures = { 401: "empty", 500: ProblemJson } as const;

export const getOnlineMerchantsDefaultResponses = { 200: OnlineMerchants, ...failures } as const;
export const getOfflineMerchantsDefaultResponses = { 200: OfflineMerchants, ...failures } as const;
export const getMerchantDefaultResponses = { 200: Merchant, 404: "empty", ...failures } as const;
/**
 * The refusals 403, 404 and 410 keep an entry each, so a caller can tell them apart by status,
 * though none has a payload type.
 */
export const getDiscountBucketCodeDefaultResponses = {
  200: DiscountBucketCode,
  403: "empty",
  404: "empty",
  410: "empty",
  ...failures
} as const;
export const getPublishedProductCategoriesDefaultResponses = {
  200: PublishedProductCategoriesResult,
  ...failures
} as const;

interface Search {
  readonly body: MerchantsSearch;
}
/**
 * Both POST searches send just the `body` member of their parameter. Their path functions ignore
 * the parameter and name its type only so that callers must pass a `Search`.
 */
const searchBody = { body: ({ body }: Search) => body };

export const BackendDodMerchants = (baseUrl: string, token: () => string) => {
  // Both makers come from one call and so share address, prefix, token and headers. `token` is
  // handed on as a function, so it needn't be known when the client is made.
  const { ask, once } = platformOperations<unknown>(
    baseUrl,
    "/api/v1/dod/operator-search",
    token,
    JSON_HEADER
  );
  // Ids go through `pathSegment` before they join a path. The categories flag is turned into text
  // for the query: `true` becomes "true", and `false` is sent as "false" rather than left out.
  return {
    getOnlineMerchants: ask(
      "post",
      (_: Search) => "/online-merchants",
      getOnlineMerchantsDefaultResponses,
      searchBody
    ),
    getOfflineMerchants: ask(
      "post",
      (_: Search) => "/offline-merchants",
      getOfflineMerchantsDefaultResponses,
      searchBody
    ),
    getMerchant: ask(
      "get",
      ({ merchantId }: { readonly merchantId: string }) => `/merchants/${pathSegment(merchantId)}`,
      getMerchantDefaultResponses
    ),
    /** Takes a code out of the pool, though it reads like a mere question. */
    getDiscountBucketCode: once(
      "get",
      ({ discountId }: { readonly discountId: string }) =>
        `/discount-bucket-code/${pathSegment(discountId)}`,
      getDiscountBucketCodeDefaultResponses
    ),
    getPublishedCategories: ask(
      "get",
      (_: { readonly count_new_discounts: boolean }) => "/published-product-categories",
      getPublishedProductCategoriesDefaultResponses,
      { query: ({ count_new_discounts }) => ({ count_new_discounts: `${count_new_discounts}` }) }
    )
  };
};
/**
 * Has the same name as the factory and is derived from what it returns, so an operation added
 * above shows up in the type by itself.
 */
export type BackendDodMerchants = ReturnType<typeof BackendDodMerchants>;
