import type { PartlyTranslated } from "../../keys";
import type { payments as italian } from "../it/payments";

export const payments: PartlyTranslated<typeof italian> = {
  bonusCard: {
    validUntil: "Gültig bis {{endDate}}",
    paused: "In Pause"
  }
};
