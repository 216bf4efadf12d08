import type { ButtonSolidProps } from "@/design/Button";
import { PaymentsOnboardingRoutes } from "@/features/payments/store/routes";
import { trackWalletAdd } from "@/features/wallet/analytics";
import { I18n } from "@/i18n/engine";
import { NavigationService } from "@/navigation/service/NavigationService";

/** The wallet's button, wherever it stands. */
export const addToWalletAction = (): ButtonSolidProps => ({
  label: I18n.t("features.wallet.home.cta"),
  icon: "addSmall",
  iconPosition: "end",
  onPress: () => {
    trackWalletAdd();
    NavigationService.navigate(PaymentsOnboardingRoutes.PAYMENT_ONBOARDING_NAVIGATOR, {
      screen: PaymentsOnboardingRoutes.PAYMENT_ONBOARDING_SELECT_METHOD
    });
  }
});
