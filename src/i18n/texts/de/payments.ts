import type { PartlyTranslated } from "@/i18n/keys";
import type { payments as italian } from "@/i18n/texts/it/payments";

export const payments: PartlyTranslated<typeof italian> = {
  bonusCard: {
    validUntil: "Gültig bis {{endDate}}",
    paused: "In Pause"
  }
};
