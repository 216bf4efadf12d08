import type { BonusesAvailable } from "@/api/content/bonuses";
import { asyncAction } from "@/core/actions";

export const loadAvailableBonuses = asyncAction("BONUSES_AVAILABLE")<
  void,
  BonusesAvailable,
  Error
>();
