import { View } from "react-native";
import * as pot from "@/core/pot";
import { Banner } from "@/design/Banner";
import { ZelvoVisualCostants } from "@/design/constants";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { VSpacer } from "@/design/Spacers";
import {
  getPaymentsHomeEventProperties,
  trackPaymentWalletAddStart
} from "@/features/payments/analytics";
import { getPaymentCardPropsFromWalletInfo, isMethodKnown } from "@/features/payments/methods";
import { paymentAnalyticsDataSelector } from "@/features/payments/store/history";
import {
  isAddMethodsBannerVisibleSelector,
  paymentsSetAddMethodsBannerVisible
} from "@/features/payments/store/home";
import { isPaymentMethodExpired } from "@/features/payments/store/methodRules";
import { paymentsWalletUserMethodsSelector } from "@/features/payments/store/methods";
import {
  PaymentsMethodDetailsRoutes,
  PaymentsOnboardingRoutes
} from "@/features/payments/store/routes";
import {
  PaymentCardsCarousel,
  PaymentCardsCarouselSkeleton
} from "@/features/wallet/components/payment/PaymentCardsCarousel";
import { I18n } from "@/i18n/engine";
import { NavigationService } from "@/navigation/service/NavigationService";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useToday } from "@/ui/hooks/useNow";
import { NotLoaded } from "@/ui/NotLoaded";

const testID = "PaymentsHomeUserMethodsListTestID";

const openDetails = (walletId: string) =>
  NavigationService.navigate(PaymentsMethodDetailsRoutes.PAYMENT_METHOD_DETAILS_NAVIGATOR, {
    screen: PaymentsMethodDetailsRoutes.PAYMENT_METHOD_DETAILS_SCREEN,
    params: { walletId }
  });

interface UserMethodsListProps {
  /** the tab still loads for the first time */
  enforcedLoadingState: boolean;
  onRetry: () => void;
}

export const PaymentsHomeUserMethodsList = ({
  enforcedLoadingState: isLoading,
  onRetry
}: UserMethodsListProps) => {
  const { dispatch, getState } = useZelvoStore();
  const today = useToday();
  const methods = pot.toUndefined(useZelvoSelector(paymentsWalletUserMethodsSelector));
  const isBannerVisible = useZelvoSelector(isAddMethodsBannerVisibleSelector);
  const addMethod = () => {
    trackPaymentWalletAddStart(
      getPaymentsHomeEventProperties(paymentAnalyticsDataSelector(getState()))
    );
    NavigationService.navigate(PaymentsOnboardingRoutes.PAYMENT_ONBOARDING_NAVIGATOR, {
      screen: PaymentsOnboardingRoutes.PAYMENT_ONBOARDING_SELECT_METHOD
    });
  };

  const cards = methods?.filter(isMethodKnown).map(method => ({
    ...getPaymentCardPropsFromWalletInfo(method),
    isExpired: isPaymentMethodExpired(method.details, today),
    onPress: () => openDetails(method.walletId)
  }));
  if (isLoading || cards?.length !== 0) {
    return (
      <>
        <ListItemHeader
          label={I18n.t("features.payments.methods.title")}
          endElement={{
            type: "buttonLink",
            componentProps: {
              label: I18n.t("features.payments.methods.button"),
              onPress: addMethod
            }
          }}
        />
        {isLoading ? (
          <PaymentCardsCarouselSkeleton testID={`${testID}-loading`} />
        ) : cards ? (
          <PaymentCardsCarousel testID={testID} cards={cards} />
        ) : (
          <NotLoaded onRetry={onRetry} />
        )}
        <VSpacer size={24} />
      </>
    );
  }
  return (
    isBannerVisible && (
      <View style={{ marginVertical: ZelvoVisualCostants.appMarginDefault }}>
        <Banner
          testID={`${testID}-banner`}
          size="big"
          color="neutral"
          pictogramName="cardAdd"
          content={I18n.t("features.payments.methods.banner.content")}
          action={I18n.t("features.payments.methods.banner.action")}
          onPress={addMethod}
          labelClose={I18n.t("global.buttons.close")}
          onClose={() => dispatch(paymentsSetAddMethodsBannerVisible(false))}
        />
      </View>
    )
  );
};
