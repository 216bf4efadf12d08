import { getFlowType } from "@/analytics/properties";
import { isProfileFirstOnBoardingSelector } from "@/features/profile/store/profile";
import { useZelvoSelector } from "@/ui/hooks/store";

export const useIsFirstOnboarding = () =>
  useZelvoSelector(isProfileFirstOnBoardingSelector) === true;

/** Where the events of a step say that they come from. */
export const useFlow = (isOnboarding = true) => getFlowType(isOnboarding, useIsFirstOnboarding());
