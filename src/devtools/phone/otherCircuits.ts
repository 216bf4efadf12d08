/** Cards of other circuits: no screen leads to their search yet. */
import { navigateToOnboardingCoBadgeChooseTypeStartScreen } from "@/features/paymentManager/navigation";

/** `abi`: of the bank to search at; none for all. */
export const searchOtherCircuits = (abi?: string) =>
  navigateToOnboardingCoBadgeChooseTypeStartScreen({ abi });
