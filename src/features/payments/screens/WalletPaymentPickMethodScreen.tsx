import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffect, useEffectEvent, useState } from "react";
import * as pot from "@/core/pot";
import { VSpacer } from "@/design/Spacers";
import {
  getPaymentEventProperties,
  trackPaymentMethodSelected,
  trackPaymentMethodSelection
} from "@/features/payments/analytics";
import { CheckoutPaymentMethodsList } from "@/features/payments/components/checkout/CheckoutPaymentMethodsList";
import { CheckoutPaymentMethodsListSkeleton } from "@/features/payments/components/checkout/CheckoutPaymentMethodsListSkeleton";
import { useEndUnpaid } from "@/features/payments/hooks/useEndUnpaid";
import { isAmountOutdated } from "@/features/payments/paymentFailure";
import {
  type CheckoutFailure,
  paymentsCalculatePaymentFeesAction,
  paymentsCreateTransactionAction,
  paymentsGetPaymentMethodsAction,
  paymentsGetRecentPaymentMethodUsedAction,
  WalletPaymentStepEnum
} from "@/features/payments/store/checkoutActions";
import {
  feesRequestSelector,
  newTransactionRequestSelector
} from "@/features/payments/store/checkoutRequests";
import {
  selectWalletPaymentCurrentStep,
  walletPaymentAllMethodsSelector,
  walletPaymentIsTransactionActivatedSelector,
  walletPaymentPspListSelector,
  walletPaymentRptIdSelector,
  walletPaymentSelectedPaymentMethodIdOptionSelector,
  walletPaymentSelectedWalletIdOptionSelector,
  walletPaymentTransactionSelector,
  walletPaymentUserWalletsSelector
} from "@/features/payments/store/checkoutSelectors";
import { paymentAnalyticsDataSelector } from "@/features/payments/store/history";
import { PaymentsCheckoutRoutes } from "@/features/payments/store/routes";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { useOnceInFront, useWhenInFront } from "@/ui/hooks/useWhenInFront";
import { PageTitle } from "@/ui/PageTitle";
import { ZelvoScrollView } from "@/ui/ZelvoScrollView";

const { PICK_PAYMENT_METHOD } = WalletPaymentStepEnum;
const { PAYMENT_CHECKOUT_DETAIL } = PaymentsCheckoutRoutes;

const isMissing = (list: pot.Pot<unknown, unknown>) => pot.isError(list) && pot.isNone(list);

/** Without these there is nothing to choose from, or nothing to go on with. Saved methods needn't be there. */
const useEndOnFailure = () => {
  const transaction = useZelvoSelector(walletPaymentTransactionSelector);
  const methods = useZelvoSelector(walletPaymentAllMethodsSelector);
  const offers = useZelvoSelector(walletPaymentPspListSelector);
  const endUnpaid = useEndUnpaid();
  const hasFailed = pot.isError(transaction) || pot.isError(offers) || isMissing(methods);
  // all steps are mounted from the start
  const isCurrent = useZelvoSelector(
    state => selectWalletPaymentCurrentStep(state) === PICK_PAYMENT_METHOD
  );
  useWhenInFront(isCurrent && hasFailed, () => endUnpaid());
};

export const WalletPaymentPickMethodScreen = () => {
  const { dispatch, getState } = useZelvoStore();
  const navigation = useZelvoNavigation();
  const onceInFront = useOnceInFront();
  const methods = useZelvoSelector(walletPaymentAllMethodsSelector);
  const saved = useZelvoSelector(walletPaymentUserWalletsSelector);
  const selectedId = useZelvoSelector(walletPaymentSelectedPaymentMethodIdOptionSelector);
  const transaction = useZelvoSelector(walletPaymentTransactionSelector);
  const offers = useZelvoSelector(walletPaymentPspListSelector);
  const analytics = useZelvoSelector(paymentAnalyticsDataSelector);
  /** from the press until the fees are asked for, or can't be */
  const [isPending, setIsPending] = useState(false);
  useEndOnFailure();

  const isListKnown = pot.isSome(methods);
  const awaited: ReadonlyArray<pot.Pot<unknown, unknown>> = [methods, saved, transaction, offers];
  const isBusy = isPending || awaited.some(pot.isLoading);

  useFocusEffect(
    useCallback(() => {
      if (selectWalletPaymentCurrentStep(getState()) <= PICK_PAYMENT_METHOD) {
        dispatch(paymentsGetPaymentMethodsAction.request());
      }
    }, [dispatch, getState])
  );
  useOnFirstRender(() => dispatch(paymentsGetRecentPaymentMethodUsedAction.request()));
  useOnFirstRender(
    () => trackPaymentMethodSelection(getPaymentEventProperties(analytics)),
    () => analytics !== undefined && isListKnown
  );

  const askForFees = () => {
    const request = feesRequestSelector(getState());
    if (request) {
      dispatch(paymentsCalculatePaymentFeesAction.request(request));
    }
    setIsPending(false);
  };
  const isActivated = useZelvoSelector(walletPaymentIsTransactionActivatedSelector);
  const onActivated = useEffectEvent(askForFees);
  useEffect(() => {
    if (isActivated) {
      onActivated();
    }
  }, [isActivated]);

  const goOn = () => {
    const state = getState();
    trackPaymentMethodSelected({
      ...getPaymentEventProperties(analytics),
      payment_method_selected_flag: walletPaymentSelectedWalletIdOptionSelector(state)
        ? "saved"
        : "none"
    });
    if (isActivated) {
      askForFees();
      return;
    }
    const data = newTransactionRequestSelector(state);
    const rptId = walletPaymentRptIdSelector(state);
    if (data && rptId) {
      setIsPending(true);
      const onError = (why: CheckoutFailure) => {
        setIsPending(false);
        if (isAmountOutdated(why)) {
          onceInFront(() => navigation.navigate(PAYMENT_CHECKOUT_DETAIL, { rptId }));
        }
      };
      dispatch(paymentsCreateTransactionAction.request({ data, onError }));
    }
  };

  return (
    <ZelvoScrollView
      actions={
        selectedId === undefined
          ? undefined
          : {
              type: "SingleButton",
              primary: {
                label: I18n.t("global.buttons.continue"),
                disabled: isBusy,
                loading: isBusy,
                onPress: goOn
              }
            }
      }
    >
      <PageTitle>{I18n.t("wallet.payment.methodSelection.header")}</PageTitle>
      <VSpacer size={16} />
      {isListKnown ? <CheckoutPaymentMethodsList /> : <CheckoutPaymentMethodsListSkeleton />}
    </ZelvoScrollView>
  );
};
