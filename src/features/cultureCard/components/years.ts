import { type Anno, StatoBeneficiarioEnum } from "@/features/cultureCard/api/records";
import type { CdcBonusRequestItem } from "@/features/cultureCard/store/cdcActions";

interface OfYear {
  readonly year: Anno;
}

export const compareSelectedBonusByYear = (a: OfYear, b: OfYear): number =>
  a.year.localeCompare(b.year);

/** Those for which the card can be asked for, as they are shown. */
export const selectableYears = (items: ReadonlyArray<CdcBonusRequestItem>) =>
  items
    .filter(({ status }) => status === StatoBeneficiarioEnum.ATTIVABILE)
    .sort(compareSelectedBonusByYear)
    .map(({ year }) => year);

/** All that could be asked for was, and isn't decided yet. A card that was granted long ago says nothing of it. */
export const isRequestPending = (items: ReadonlyArray<CdcBonusRequestItem>) =>
  selectableYears(items).length === 0 &&
  items.some(({ status }) => status === StatoBeneficiarioEnum.VALUTAZIONE);
