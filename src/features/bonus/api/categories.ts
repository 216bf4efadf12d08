/** How the kinds of discounts look and are called. */
import type { ZelvoIcon } from "@/design/Icon";
import { I18n } from "@/i18n/engine";
import type { PlainTextKey } from "@/i18n/keys";
import { getCurrentLocale } from "@/i18n/locale";
import type { ProductCategory, ProductCategoryWithNewDiscountsCount } from "./merchants";

/**
 * What a screen needs to show one category, complete in itself, so it can be passed on without the
 * key it was found under.
 */
export interface CategorySpecs {
  /**
   * Repeats the key in `categories`; the two must agree, and a test compares them.
   */
  readonly type: ProductCategory;
  readonly icon: ZelvoIcon;
  /**
   * A key and not a text, so the name is translated when it is needed and follows a change of
   * language.
   */
  readonly nameKey: PlainTextKey;
  /**
   * The type checks the leading `#` and nothing after it.
   */
  readonly colors: `#${string}`;
  /** of what stands on `colors` */
  readonly textColor: "white" | "black";
}

/** in the order in which they are offered as filters */
export const categories: Readonly<Record<ProductCategory, CategorySpecs>> = {
  cultureAndEntertainment: {
    type: "cultureAndEntertainment",
    icon: "categCulture",
    nameKey: "bonus.dod.merchantDetail.categories.cultureAndEntertainment",
    colors: "#AA338B",
    textColor: "white"
  },
  health: {
    type: "health",
    icon: "categWellness",
    nameKey: "bonus.dod.merchantDetail.categories.health",
    colors: "#B5D666",
    textColor: "black"
  },
  learning: {
    type: "learning",
    icon: "categLearning",
    nameKey: "bonus.dod.merchantDetail.categories.learning",
    colors: "#2A61AE",
    textColor: "white"
  },
  sports: {
    type: "sports",
    icon: "categSport",
    nameKey: "bonus.dod.merchantDetail.categories.sport",
    colors: "#65BE72",
    textColor: "black"
  },
  home: {
    type: "home",
    icon: "categHome",
    nameKey: "bonus.dod.merchantDetail.categories.home",
    colors: "#F8D547",
    textColor: "black"
  },
  telephonyAndInternet: {
    type: "telephonyAndInternet",
    icon: "categTelco",
    nameKey: "bonus.dod.merchantDetail.categories.telco",
    colors: "#0089C7",
    textColor: "white"
  },
  bankingServices: {
    type: "bankingServices",
    icon: "categFinance",
    nameKey: "bonus.dod.merchantDetail.categories.finance",
    colors: "#4F51A3",
    textColor: "white"
  },
  travelling: {
    type: "travelling",
    icon: "categTravel",
    nameKey: "bonus.dod.merchantDetail.categories.travel",
    colors: "#E02F6E",
    textColor: "white"
  },
  sustainableMobility: {
    type: "sustainableMobility",
    icon: "categMobility",
    nameKey: "bonus.dod.merchantDetail.categories.mobility",
    colors: "#00AEB1",
    textColor: "black"
  },
  jobOffers: {
    type: "jobOffers",
    icon: "categJobOffers",
    nameKey: "bonus.dod.merchantDetail.categories.job",
    colors: "#FAAE56",
    textColor: "black"
  }
};

/** None for a category that a link made up. */
export const getCategorySpecs = (category: string): CategorySpecs | undefined =>
  Object.hasOwn(categories, category) ? categories[category as ProductCategory] : undefined;

/** By their names in the citizen's language; those without one come last. */
export const orderCategoriesByNameKey = (
  list: ReadonlyArray<ProductCategoryWithNewDiscountsCount>
): ReadonlyArray<ProductCategoryWithNewDiscountsCount> => {
  // Read on each call, because the order depends on the language in use at that moment.
  const locale = getCurrentLocale();
  // A collator places accented letters as the language does, where a plain `<` would go by
  // character codes. `compare` is already bound to its collator, so it can be taken out and called
  // alone.
  const { compare } = new Intl.Collator(locale);
  // The names are worked out once for each item, before sorting, rather than again in each
  // comparison. `map` also makes a new array, which matters because `sort` works in place and
  // `list` belongs to the caller.
  const named = list.map(item => {
    const specs = getCategorySpecs(item.productCategory);
    // With no specs the `&&` stops early and `name` stays undefined, which is how the sort
    // recognises a category it can't name. Such an item is kept, not dropped.
    return { item, name: specs && I18n.t(specs.nameKey).toLocaleLowerCase(locale) };
  });
  // When a name is missing, the comparison is between flags: an unnamed `a` against a named `b`
  // gives 1 - 0 = 1 and goes after it, the reverse gives -1. Two unnamed items give 0 and keep
  // their order, since the sort is stable. The collator only ever sees two real names.
  return named
    .sort((a, b) =>
      a.name === undefined || b.name === undefined
        ? Number(a.name === undefined) - Number(b.name === undefined)
        : compare(a.name, b.name)
    )
    .map(({ item }) => item);
};
