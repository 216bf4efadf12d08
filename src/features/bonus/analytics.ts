import { eventOf, reasonOf, trackerOf } from "@/analytics/actionEvents";
import { loadAvailableBonuses } from "./store/bonusActions";

export const trackBonusAction = trackerOf([
  eventOf(loadAvailableBonuses.request),
  eventOf(loadAvailableBonuses.success),
  eventOf(loadAvailableBonuses.failure, reasonOf)
]);
