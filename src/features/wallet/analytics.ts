/** The events of the wallet tab. */
import { action, screen } from "@/analytics/events";

export const trackOpenWalletScreen = () => screen("WALLET");
export const trackWalletAdd = () => action("WALLET_ADD");
