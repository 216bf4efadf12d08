/*
 * Builds the props of the button that starts adding to the wallet, so that screens can spread them
 * into a ButtonSolid and share one label, icon and behaviour.
 */
import type { ButtonSolidProps } from "@/design/Button";
import { trackWalletAdd } from "@/features/dorvan/analytics";
import { DORVAN_ROUTES } from "@/features/dorvan/store/routes";
import { I18n } from "@/i18n/engine";
import { NavigationService } from "@/navigation/service/NavigationService";

/** The wallet's button, wherever it stands. */
export const addToWalletAction = (): ButtonSolidProps => ({
  label: I18n.t("features.wallet.home.cta"),
  icon: "addSmall",
  iconPosition: "end",
  // The press is tracked before the onboarding screen is opened.
  onPress: () => {
    trackWalletAdd();
    NavigationService.navigate(DORVAN_ROUTES.MAIN, { screen: DORVAN_ROUTES.ONBOARDING });
  }
});
