/** The shops where the youth card gives a discount, and how each gives its codes. */
import * as t from "io-ts";
import { DayFromString } from "@/core/codecs/dates";
import { NonNegativeInteger } from "@/core/codecs/numbers";
import { enumeration, list, record, union } from "@/core/codecs/records";
import { NonEmptyString, WithinRangeString } from "@/core/codecs/strings";

/**
 * Source of both the type and the codec below. `as const` keeps the literal strings, without which
 * the values would widen to `string`.
 */
export const ProductCategoryEnum = {
  bankingServices: "bankingServices",
  cultureAndEntertainment: "cultureAndEntertainment",
  health: "health",
  home: "home",
  jobOffers: "jobOffers",
  learning: "learning",
  sports: "sports",
  sustainableMobility: "sustainableMobility",
  telephonyAndInternet: "telephonyAndInternet",
  travelling: "travelling"
} as const;
/**
 * Derived from the keys, so a category added above also has to be given its specs in `categories`,
 * or that record no longer compiles.
 */
export type ProductCategory = keyof typeof ProductCategoryEnum;
export const ProductCategory = enumeration("ProductCategory", ProductCategoryEnum);
/**
 * One unknown category refuses the whole list, and with it the shop or discount that holds it.
 */
const ProductCategories = list(ProductCategory);

export const DiscountCodeTypeEnum = {
  /** printed in the discount */
  static: "static",
  /** made for the citizen who asks, and valid for some minutes */
  api: "api",
  /** redeemed on a page of the shop's own */
  landingpage: "landingpage",
  /** taken from a pool that the shop has filled */
  bucket: "bucket"
} as const;
export type DiscountCodeType = keyof typeof DiscountCodeTypeEnum;
const DiscountCodeType = enumeration("DiscountCodeType", DiscountCodeTypeEnum);

/**
 * Says how to read a shop's `supportValue`, which is itself checked only for not being empty.
 */
export const SupportTypeEnum = {
  WEBSITE: "WEBSITE",
  PHONENUMBER: "PHONENUMBER",
  EMAILADDRESS: "EMAILADDRESS"
} as const;

/**
 * `newDiscounts` is a number here, while on the shops below the same name is a yes or no.
 */
export const ProductCategoryWithNewDiscountsCount = record("ProductCategoryWithNewDiscountsCount", {
  productCategory: ProductCategory,
  newDiscounts: t.number
});
export type ProductCategoryWithNewDiscountsCount = t.TypeOf<
  typeof ProductCategoryWithNewDiscountsCount
>;
export const PublishedProductCategoriesWithNewDiscountsCount = record(
  "PublishedProductCategoriesWithNewDiscountsCount",
  { items: list(ProductCategoryWithNewDiscountsCount) }
);
export const PublishedProductCategories = record("PublishedProductCategories", {
  items: ProductCategories
});
/**
 * The answer comes in either of two forms, and nothing but the items tells them apart: strings in
 * one, objects with counts in the other. An empty list fits both, so it says nothing about the
 * form.
 */
export const PublishedProductCategoriesResult = union(
  "PublishedProductCategoriesResult",
  PublishedProductCategoriesWithNewDiscountsCount,
  PublishedProductCategories
);

/**
 * `websiteUrl` and `discountCodeType` are required here but optional on `Merchant`, so code that
 * moves from the list to the detail can't count on them any longer.
 */
export const OnlineMerchant = record("OnlineMerchant", {
  id: NonEmptyString,
  name: NonEmptyString,
  productCategories: ProductCategories,
  websiteUrl: NonEmptyString,
  discountCodeType: DiscountCodeType,
  newDiscounts: t.boolean
});
export type OnlineMerchant = t.TypeOf<typeof OnlineMerchant>;
export const OnlineMerchants = record("OnlineMerchants", { items: list(OnlineMerchant) });

/**
 * Each coordinate is optional by itself, so one may come without the other; a position needs a
 * check of both.
 */
export const Address = record(
  "Address",
  { full_address: NonEmptyString },
  { latitude: t.number, longitude: t.number }
);
export type Address = t.TypeOf<typeof Address>;

/**
 * `distance` may be missing, but when present it must be a whole number from 0 up: -1 and 2.5
 * refuse the shop. Since 0 is valid, test it against undefined and not for truthiness.
 */
export const OfflineMerchant = record(
  "OfflineMerchant",
  {
    id: NonEmptyString,
    name: NonEmptyString,
    productCategories: ProductCategories,
    address: Address,
    newDiscounts: t.boolean
  },
  { distance: NonNegativeInteger }
);
export type OfflineMerchant = t.TypeOf<typeof OfflineMerchant>;
/**
 * A single shop that fails to decode fails the whole answer, not just its own entry.
 */
export const OfflineMerchants = record("OfflineMerchants", { items: list(OfflineMerchant) });

/**
 * `staticCode` and `landingPageUrl` are optional whatever the shop's `discountCodeType` says,
 * since that field lives on `Merchant` and no codec ties them together. The upper bound of
 * `discountUrl` is exclusive: 500 characters pass and 501 don't.
 */
export const Discount = record(
  "Discount",
  {
    id: NonEmptyString,
    name: NonEmptyString,
    startDate: DayFromString,
    endDate: DayFromString,
    productCategories: ProductCategories
  },
  {
    description: NonEmptyString,
    /** per cent off */
    discount: t.number,
    condition: NonEmptyString,
    staticCode: NonEmptyString,
    landingPageUrl: NonEmptyString,
    landingPageReferrer: NonEmptyString,
    discountUrl: WithinRangeString(1, 501),
    isNew: t.boolean
  }
);
export type Discount = t.TypeOf<typeof Discount>;

/**
 * `discounts` is required but may be empty, whereas `addresses` may be missing altogether. A
 * discount that fails to decode takes the whole shop with it.
 */
export const Merchant = record(
  "Merchant",
  {
    id: NonEmptyString,
    name: NonEmptyString,
    supportType: enumeration("SupportType", SupportTypeEnum),
    supportValue: NonEmptyString,
    discounts: list(Discount),
    /** The discounts hold in all its shops, whatever `addresses` lists. */
    allNationalAddresses: t.boolean
  },
  {
    description: NonEmptyString,
    websiteUrl: NonEmptyString,
    discountCodeType: DiscountCodeType,
    imageUrl: NonEmptyString,
    addresses: list(Address)
  }
);
export type Merchant = t.TypeOf<typeof Merchant>;

/** An empty code says that the pool has none left. */
export const DiscountBucketCode = record("DiscountBucketCode", { code: t.string });
export type DiscountBucketCode = t.TypeOf<typeof DiscountBucketCode>;
