/*
 * Shows a small banner whose press leads to the payments home, for as long as the store marks it
 * visible. Closing it dispatches false to that same flag, so the component keeps no state of its
 * own and disappears once the selector turns false.
 */
import { ROUTES } from "@/app/store/routes";
import { Banner } from "@/design/Banner";
import { VSpacer } from "@/design/Spacers";
import { isWalletPaymentsRedirectBannerVisibleSelector } from "@/features/wallet/store/wallet";
import { walletSetPaymentsRedirectBannerVisible } from "@/features/wallet/store/walletActions";
import { I18n } from "@/i18n/engine";
import { NavigationService } from "@/navigation/service/NavigationService";
import { Moving } from "@/platform/Moving";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";

/** Notices used to be paid from the wallet: it tells where that is done now. */
export const WalletPaymentsRedirectBanner = () => {
  const dispatch = useZelvoDispatch();
  const isVisible = useZelvoSelector(isWalletPaymentsRedirectBannerVisibleSelector);
  // Moving is rendered whether or not the banner is, and just its content comes and goes. Both
  // spacers sit inside the condition so that a closed banner leaves no gap behind.
  return (
    <Moving>
      {isVisible && (
        <>
          <VSpacer size={16} />
          <Banner
            size="small"
            color="neutral"
            pictogramName="payments"
            title={I18n.t("features.wallet.home.paymentsBanner.title")}
            action={I18n.t("features.wallet.home.paymentsBanner.action")}
            labelClose={I18n.t("features.wallet.home.paymentsBanner.close")}
            onPress={() =>
              NavigationService.navigate(ROUTES.MAIN, { screen: ROUTES.PAYMENTS_HOME })
            }
            onClose={() => dispatch(walletSetPaymentsRedirectBannerVisible(false))}
          />
          <VSpacer size={16} />
        </>
      )}
    </Moving>
  );
};
