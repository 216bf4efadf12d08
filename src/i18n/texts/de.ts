import { features } from "./de/features";
import { general } from "./de/general";
import { payments } from "./de/payments";
import { wallet } from "./de/wallet";

export const localeDE = {
  ...general,
  ...payments,
  wallet: { ...wallet },
  features: { ...features }
};
