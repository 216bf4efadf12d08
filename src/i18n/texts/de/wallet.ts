import type { PartlyTranslated } from "@/i18n/keys";
import type { wallet as italian } from "@/i18n/texts/it/wallet";

export const wallet: PartlyTranslated<typeof italian> = {
  onboarding: {
    outcome: {
      SUCCESS: {
        subtitle: ""
      },
      CANCELED_BY_USER: {
        subtitle: ""
      },
      ALREADY_ONBOARDED: {
        subtitle: ""
      }
    }
  },
  dummyCard: {
    values: {
      pan: "0000 0000 0000 0000",
      securityCode: "•••",
      securityCode4D: "••••"
    }
  }
};
