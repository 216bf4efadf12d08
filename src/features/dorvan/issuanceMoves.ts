import type { Destination, PlainScreen, Screen } from "@/navigation/service/screens";

/** Where the issuance machines lead. They move within the wallet's own stack, and bring nothing to the front. */
export interface IssuanceMoves {
  /** returns to the screen if it is open */
  readonly show: (screen: PlainScreen) => void;
  /** takes the wallet's stack away, and ends both machines */
  readonly close: () => void;
  readonly replaceBy: (destination: Destination<Screen>) => void;
  readonly goToWalletTab: () => void;
  /** in a new stack, with new machines */
  readonly openCatalogue: () => void;
}
