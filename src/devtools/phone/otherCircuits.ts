/** Cards of other circuits: no screen leads to their search yet. */
import { store } from "@/app/root/store";
import { navigateToOnboardingCoBadgeChooseTypeStartScreen } from "@/features/paymentManager/navigation";
import { isLoggedIn } from "@/session/store/authentication";

/** `abi`: of the bank to search at; none for all. False before a login: the search isn't there yet. */
export const searchOtherCircuits = (abi?: string): boolean => {
  const isThere = isLoggedIn(store.getState().authentication);
  if (isThere) {
    navigateToOnboardingCoBadgeChooseTypeStartScreen({ abi });
  }
  return isThere;
};
