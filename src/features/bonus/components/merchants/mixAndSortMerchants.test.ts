import type { OfflineMerchant, OnlineMerchant } from "@/features/bonus/api/merchants";
import { mixAndSortMerchants, searchMerchants } from "./mixAndSortMerchants";

const shop = (id: string, name: string, newDiscounts: boolean) =>
  // only what the lists show
  ({ id, name, newDiscounts }) as OnlineMerchant & OfflineMerchant;

it("lists each shop once, with what is new first, and finds it by a part of its name", () => {
  const list = mixAndSortMerchants(
    [shop("c", "Gamma", true), shop("a", "alpha", true), shop("d", "Smart Shop", false)],
    [shop("b", "Beta", false), shop("a", "Old name", false), shop("e", "Art Gallery", false)]
  );
  const names = (query: string) => searchMerchants(list, query).map(({ name }) => name);
  expect(names("")).toEqual(["alpha", "Gamma", "Art Gallery", "Beta", "Smart Shop"]);
  expect(names("ART ")).toEqual(["Art Gallery", "Smart Shop"]);
});
