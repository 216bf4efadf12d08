/*
 * Checks the shops' codecs, the requests of their client and the order of the categories. The
 * codecs are fed small fixtures with one field changed at a time. The client runs against a
 * stubbed `fetch`, so the address, headers and body it builds can be compared with what is
 * expected, along with the value it reads back. Locale and stubs are global state, so the stubs
 * are restored after each test and the ordering test sets its own locale.
 */
import * as E from "fp-ts/Either";
import type * as t from "io-ts";
import { setLocale } from "@/i18n/engine";
import { categories, getCategorySpecs, orderCategoriesByNameKey } from "./categories";
import {
  Discount,
  Merchant,
  OfflineMerchant,
  type ProductCategory,
  PublishedProductCategoriesResult
} from "./merchants";
import { BackendDodMerchants } from "./merchantsClient";

afterEach(() => jest.restoreAllMocks());

/**
 * Has no `distance`, and a latitude without a longitude, so the unchanged fixture also shows that
 * these may be missing.
 */
const offline = {
  id: "m1",
  name: "Libreria",
  productCategories: ["learning"],
  address: { full_address: "Via Roma 1", latitude: 45.1 },
  newDiscounts: false
};
/**
 * One date is a bare day and the other has a time, so both spellings are covered whenever this
 * fixture is accepted.
 */
const discount = {
  id: "d1",
  name: "Sconto",
  startDate: "2026-01-01",
  endDate: "2026-12-31T23:59:59Z",
  productCategories: ["learning"]
};
const merchant = {
  id: "m1",
  name: "Libreria",
  supportType: "WEBSITE",
  supportValue: "https://libreria.example",
  discounts: [discount],
  allNationalAddresses: false
};
const counted = { productCategory: "health", newDiscounts: 2 };

// A refused row differs from an accepted fixture in a single field, so that field must be the
// cause. The mix of both forms fails because the list with counts refuses the string and the plain
// list refuses the object; an empty list would suit either.
it.each<[string, t.Mixed, unknown, boolean]>([
  ["a shop without a distance", OfflineMerchant, offline, true],
  ["a negative distance", OfflineMerchant, { ...offline, distance: -1 }, false],
  ["half a metre", OfflineMerchant, { ...offline, distance: 2.5 }, false],
  ["an unknown category", OfflineMerchant, { ...offline, productCategories: ["pets"] }, false],
  ["a day without a time", Discount, discount, true],
  ["no date", Discount, { ...discount, startDate: "soon" }, false],
  ["an empty address", Discount, { ...discount, discountUrl: "" }, false],
  ["an address of 500 characters", Discount, { ...discount, discountUrl: "x".repeat(500) }, true],
  ["one of 501", Discount, { ...discount, discountUrl: "x".repeat(501) }, false],
  ["a shop with its discounts", Merchant, merchant, true],
  ["a way to codes that is none", Merchant, { ...merchant, discountCodeType: "post" }, false],
  ["no categories", PublishedProductCategoriesResult, { items: [] }, true],
  ["categories with counts", PublishedProductCategoriesResult, { items: [counted] }, true],
  ["plain categories", PublishedProductCategoriesResult, { items: ["health"] }, true],
  ["a mix of both", PublishedProductCategoriesResult, { items: ["health", counted] }, false]
])("%s", (_, codec, value, isRead) => {
  expect(E.isRight(codec.decode(value))).toBe(isRead);
});

/**
 * The response is made inside the function, one for each call, because a body can be read only
 * once.
 */
const answering = (status: number, body?: unknown) =>
  jest
    .spyOn(globalThis, "fetch")
    .mockImplementation(async () => new Response(JSON.stringify(body), { status }));
/**
 * Created before `fetch` is stubbed, so these tests rely on `fetch` being looked up when a request
 * is made.
 */
const client = BackendDodMerchants("https://api.example", () => "token");
type Call = () => Promise<unknown>;

// The id `../m1?` has to arrive as `..%2Fm1%3F`: unescaped, its slash would change the path and
// its question mark would start a query. An absent filter is still sent as `{}`, and an empty
// bucket code is read as a normal 200.
it.each<[string, string, string | undefined, Call, unknown]>([
  [
    "POST",
    "online-merchants",
    '{"productCategories":["health"]}',
    () => client.getOnlineMerchants({ body: { productCategories: ["health"] } }),
    { items: [] }
  ],
  [
    "POST",
    "offline-merchants",
    "{}",
    () => client.getOfflineMerchants({ body: {} }),
    { items: [offline] }
  ],
  [
    "GET",
    "merchants/..%2Fm1%3F",
    undefined,
    () => client.getMerchant({ merchantId: "../m1?" }),
    { ...merchant, discounts: [] }
  ],
  [
    "GET",
    "discount-bucket-code/d1",
    undefined,
    () => client.getDiscountBucketCode({ discountId: "d1" }),
    { code: "" }
  ],
  [
    "GET",
    "published-product-categories?count_new_discounts=true",
    undefined,
    () => client.getPublishedCategories({ count_new_discounts: true }),
    { items: [counted] }
  ]
])("%s %s is asked for and read", async (method, path, body, call, value) => {
  const fetch = answering(200, value);
  expect(await call()).toMatchObject({ right: { status: 200, value } });
  expect(fetch).toHaveBeenCalledTimes(1);
  // If `fetch` was never called, the fallback leaves `url` undefined and the comparison fails,
  // instead of the destructuring throwing.
  const [url, init] = fetch.mock.calls[0] ?? [];
  expect(url).toBe(`https://api.example/api/v1/dod/operator-search/${path}`);
  expect(init).toMatchObject({
    headers: { Authorization: "Bearer token", "Content-Type": "application/json" }
  });
  // The method is compared in capitals, so its spelling in the request doesn't matter. The GET
  // rows expect no body.
  expect({ method: init?.method?.toUpperCase(), body: init?.body }).toEqual({ method, body });
});

// A request that breaks off doesn't tell whether the server has already handed out a code, so
// repeating it could use up another. The error must therefore reach the caller after a single
// call.
it("takes no second code out of a pool when the first one may be on its way", async () => {
  const fetch = jest.spyOn(globalThis, "fetch").mockRejectedValue(new Error("aborted"));
  await expect(client.getDiscountBucketCode({ discountId: "d1" })).rejects.toThrow();
  expect(fetch).toHaveBeenCalledTimes(1);
});

it("orders the categories by their names in the citizen's language", async () => {
  const list = (["health", "home", "sports", "learning"] as const).map(productCategory => ({
    productCategory,
    newDiscounts: 0
  }));
  // The cast lets in a category that the type forbids. It is put first in the list, so finding it
  // last shows that it was moved.
  const unknown = { productCategory: "pets" as ProductCategory, newDiscounts: 0 };
  // A function, so that the list is sorted anew under each locale; the input stays the same, and
  // only the translated names can change the result.
  const order = () =>
    orderCategoriesByNameKey([unknown, ...list]).map(({ productCategory }) => productCategory);
  await setLocale("it");
  expect(order()).toEqual(["home", "learning", "health", "sports", "pets"]);
  await setLocale("en");
  expect(order()).toEqual(["learning", "health", "home", "sports", "pets"]);
  // `toString` is inherited by plain objects, so a lookup by key alone would find a function here;
  // only own keys may count.
  expect(getCategorySpecs("toString")).toBeUndefined();
  expect(Object.entries(categories).every(([type, specs]) => specs.type === type)).toBe(true);
});
