import { type EventArg, type NavigationAction, useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffect, useEffectEvent, useRef, useState } from "react";
import * as pot from "@/core/pot";
import { WalletOnboardingPaymentMethodsList } from "@/features/payments/components/onboarding/WalletOnboardingPaymentMethodsList";
import { useWalletOnboardingWebView } from "@/features/payments/hooks/useWalletOnboardingWebView";
import { startPaymentFlow } from "@/features/payments/startPayment";
import { checkoutBeginningSelector } from "@/features/payments/store/checkoutSelectors";
import {
  methodsToAdd,
  selectPaymentOnboardingMethods,
  selectPaymentOnboardingRptIdToResume
} from "@/features/payments/store/methods";
import {
  paymentsInitOnboardingWithRptIdToResume,
  paymentsResetRptIdToResume
} from "@/features/payments/store/methodsActions";
import { PaymentsOnboardingRoutes } from "@/features/payments/store/routes";
import { I18n } from "@/i18n/engine";
import {
  useReplaceNavigator,
  useScreenParams,
  useZelvoNavigation
} from "@/navigation/service/hooks";
import { holdsFlow, isWayBack } from "@/navigation/service/screens";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useFailure } from "@/ui/hooks/useFailure";
import { useSource } from "@/ui/hooks/useSource";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";
import { ZelvoScrollViewWithLargeHeader } from "@/ui/largeHeaderScreens";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

const {
  PAYMENT_ONBOARDING_NAVIGATOR,
  PAYMENT_ONBOARDING_SELECT_METHOD,
  PAYMENT_ONBOARDING_RESULT_FEEDBACK
} = PaymentsOnboardingRoutes;
type LeavingEvent = EventArg<"beforeRemove", true, { readonly action: NavigationAction }>;
const none: ReadonlyArray<never> = [];

/** The methods that can be added. */
export const PaymentsOnboardingSelectMethodScreen = () => {
  const store = useZelvoStore();
  const { dispatch } = store;
  const navigation = useZelvoNavigation();
  const replaceNavigator = useReplaceNavigator();
  const methods = useZelvoSelector(selectPaymentOnboardingMethods);
  const hasEnded = useRef(false);
  const left = useScreenParams(PAYMENT_ONBOARDING_SELECT_METHOD);
  const { isLoading, isChecking, startOnboarding } = useWalletOnboardingWebView(result => {
    hasEnded.current = true;
    const { routes = [] } = navigation.getParent()?.getState() ?? {};
    // opened by a link (`left`), this screen lies over whatever was open; otherwise the screen below has led here, and
    // closes with it
    const isInBetween = left ? routes.length > 2 : holdsFlow(routes.slice(0, -2));
    replaceNavigator(PAYMENT_ONBOARDING_NAVIGATOR, {
      screen: PAYMENT_ONBOARDING_RESULT_FEEDBACK,
      params: { ...result, isInBetween }
    });
  }, left);
  useSource(methodsToAdd);
  const [hasFailed, retry] = useFailure(pot.isError(methods), pot.isLoading(methods), () =>
    dispatch(methodsToAdd.request())
  );

  // the notice that waits for this addition
  const [rptId] = useState(useZelvoSelector(selectPaymentOnboardingRptIdToResume));
  const [beginning] = useState(useZelvoSelector(checkoutBeginningSelector));
  useFocusEffect(
    useCallback(() => {
      if (rptId !== undefined) {
        // another notice may have been opened meanwhile
        dispatch(paymentsInitOnboardingWithRptIdToResume({ rptId }));
      }
    }, [dispatch, rptId])
  );
  const leave = useEffectEvent((event: LeavingEvent) => {
    if (rptId !== undefined && isWayBack(event.data.action)) {
      // this screen has replaced the notice's: back leads to that, since its codes may have been typed
      event.preventDefault();
      startPaymentFlow(rptId, store, replaceNavigator, beginning);
    } else if (!hasEnded.current) {
      dispatch(paymentsResetRptIdToResume());
    }
  });
  useEffect(() => navigation.addListener("beforeRemove", leave), [navigation]);

  if (pot.isNone(methods) && hasFailed) {
    return (
      <OperationResultScreenContent
        isHeaderVisible
        pictogram="umbrellaNew"
        title={I18n.t("genericError")}
        subtitle={I18n.t("global.genericError")}
        action={{ label: I18n.t("global.genericRetry"), onPress: retry }}
      />
    );
  }
  return (
    <LoadingSpinnerOverlay isLoading={isChecking}>
      <ZelvoScrollViewWithLargeHeader
        title={{ label: I18n.t("wallet.onboarding.paymentMethodsList.header.title") }}
        description={I18n.t("wallet.onboarding.paymentMethodsList.header.subtitle")}
        headerActionsProp={{ showHelp: true }}
        faqCategories={["wallet", "wallet_methods"]}
      >
        <WalletOnboardingPaymentMethodsList
          paymentMethods={pot.getOrElse(methods, none)}
          onSelectPaymentMethod={({ id }) => startOnboarding(id)}
          isLoadingMethods={pot.isNone(methods)}
          isLoadingWebView={isLoading}
        />
      </ZelvoScrollViewWithLargeHeader>
    </LoadingSpinnerOverlay>
  );
};
