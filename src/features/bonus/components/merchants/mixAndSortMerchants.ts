import { searchable } from "@/core/text";
import type { OfflineMerchant, OnlineMerchant } from "@/features/bonus/api/merchants";
import { getCurrentLocale } from "@/i18n/locale";

export type ListedMerchant = Pick<OnlineMerchant, "id" | "name" | "newDiscounts">;

/** Each shop once, those with new discounts first. */
export const mixAndSortMerchants = (
  online: ReadonlyArray<OnlineMerchant>,
  offline: ReadonlyArray<OfflineMerchant>
): ReadonlyArray<ListedMerchant> => {
  const byId = new Map<string, ListedMerchant>();
  for (const merchant of [...offline, ...online]) {
    byId.set(merchant.id, merchant);
  }
  const { compare } = new Intl.Collator(getCurrentLocale());
  return [...byId.values()].sort(
    (a, b) => Number(b.newDiscounts) - Number(a.newDiscounts) || compare(a.name, b.name)
  );
};

export const searchMerchants = (
  merchants: ReadonlyArray<ListedMerchant>,
  query: string
): ReadonlyArray<ListedMerchant> => {
  const sought = searchable(query);
  return sought === ""
    ? merchants
    : merchants.filter(({ name }) => searchable(name).includes(sought));
};
