import type { DORVAN_ROUTES } from "@/features/dorvan/store/routes";
import type { Destination, NestedScreen, PlainScreen } from "@/navigation/service/screens";

/** Where the issuance machines lead. They move within the wallet's own stack, and bring nothing to the front. */
export interface IssuanceMoves {
  /** returns to the screen if it is open */
  readonly show: (screen: PlainScreen) => void;
  /** takes the wallet's stack away, and ends both machines */
  readonly close: () => void;
  readonly replaceBy: (destination: Destination<typeof DORVAN_ROUTES.MAIN>) => void;
  /** takes the stack away too; if no other flow lies below, shows the tab, by default the wallet's */
  readonly goToTab: (tab?: NestedScreen) => void;
  /** in a new stack, with new machines */
  readonly openCatalogue: () => void;
}
