/** What the providers ask for a payment: in which order their offers stand, and what is told of a chosen one. */
import type { Bundle } from "@/features/payments/api/checkout/records";

type Order = (a: Bundle, b: Bundle) => number;

/** What lacks the value comes last. */
const ascending =
  (read: (offer: Bundle) => string | number | boolean | undefined): Order =>
  (a, b) => {
    const [first, second] = [read(a), read(b)];
    if (first === second) {
      return 0;
    }
    return second === undefined || (first !== undefined && first < second) ? -1 : 1;
  };
const descending =
  (read: Parameters<typeof ascending>[0]): Order =>
  (a, b) =>
    ascending(read)(b, a);

const byFee = ascending(({ taxPayerFee }) => taxPayerFee);
const byName = ascending(({ pspBusinessName }) => pspBusinessName);

const orders = {
  name: [byName],
  amount: [byFee, byName],
  /** the citizen's own bank first */
  default: [descending(({ onUs }) => onUs), byFee, byName]
} satisfies Record<string, ReadonlyArray<Order>>;

export type PspSortType = keyof typeof orders;

export const getSortedPspList = (
  offers: ReadonlyArray<Bundle>,
  sortType: PspSortType
): ReadonlyArray<Bundle> =>
  [...offers].sort(
    (a, b) => orders[sortType].map(order => order(a, b)).find(result => result !== 0) ?? 0
  );

/** How the chosen offer stands among the others. */
export const getPspFlagType = (
  chosen: Bundle,
  offers: ReadonlyArray<Bundle> | undefined
): "none" | "customer" | "unique" | "cheaper" => {
  if (!offers) {
    return "none";
  }
  if (chosen.onUs) {
    return "customer";
  }
  if (offers.length === 1) {
    return "unique";
  }
  return [...offers].sort(byFee)[0]?.idBundle === chosen.idBundle ? "cheaper" : "none";
};
