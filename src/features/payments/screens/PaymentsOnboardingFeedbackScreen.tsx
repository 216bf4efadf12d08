import { useEffect, useState } from "react";
import { ROUTES } from "@/app/store/routes";
import type { ZelvoPictogram } from "@/design/Pictogram";
import { WalletOnboardingOutcomeEnum } from "@/features/payments/api/wallet/outcomes";
import { usePaymentOnboardingAuthErrorBottomSheet } from "@/features/payments/hooks/usePaymentOnboardingAuthErrorBottomSheet";
import { useTallixPayment } from "@/features/payments/hooks/useTallixPayment";
import {
  checkoutBeginningSelector,
  walletPaymentRptIdSelector
} from "@/features/payments/store/checkoutSelectors";
import { selectPaymentOnboardingRptIdToResume } from "@/features/payments/store/methods";
import { paymentsResetRptIdToResume } from "@/features/payments/store/methodsActions";
import {
  PaymentsMethodDetailsRoutes,
  PaymentsOnboardingRoutes
} from "@/features/payments/store/routes";
import { I18n } from "@/i18n/engine";
import {
  useReplaceNavigator,
  useScreenParams,
  useZelvoNavigation
} from "@/navigation/service/hooks";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

type OutcomeName = keyof typeof WalletOnboardingOutcomeEnum;
const pictograms: Readonly<Record<OutcomeName, ZelvoPictogram>> = {
  SUCCESS: "success",
  GENERIC_ERROR: "umbrellaNew",
  AUTH_ERROR: "accessDenied",
  TIMEOUT: "time",
  CANCELED_BY_USER: "trash",
  INVALID_SESSION: "umbrellaNew",
  ALREADY_ONBOARDED: "success",
  BPAY_NOT_FOUND: "attention"
};
const names = Object.keys(pictograms) as ReadonlyArray<OutcomeName>;

/** How the addition of a method ended, and what the citizen can do now. */
export const PaymentsOnboardingFeedbackScreen = () => {
  const { outcome, walletId, isInBetween } = useScreenParams(
    PaymentsOnboardingRoutes.PAYMENT_ONBOARDING_RESULT_FEEDBACK
  );
  const dispatch = useZelvoDispatch();
  const navigation = useZelvoNavigation();
  const replaceNavigator = useReplaceNavigator();
  const { startPaymentFlow } = useTallixPayment();
  const authErrorSheet = usePaymentOnboardingAuthErrorBottomSheet();
  // leaving forgets the notice, and the button keeps its label until the screen is gone
  const [rptId] = useState(useZelvoSelector(selectPaymentOnboardingRptIdToResume));
  // unless the checkout is another notice's by now, or a flow lies below: ending at the payments tab would close it
  const [beginning] = useState(
    useZelvoSelector(state =>
      !isInBetween && walletPaymentRptIdSelector(state) === rptId
        ? checkoutBeginningSelector(state)
        : undefined
    )
  );
  useEffect(
    () =>
      navigation.addListener("beforeRemove", () => {
        dispatch(paymentsResetRptIdToResume());
      }),
    [navigation, dispatch]
  );

  const name = names.find(key => WalletOnboardingOutcomeEnum[key] === outcome) ?? "GENERIC_ERROR";
  const isOverMessage = beginning?.startOrigin === "message";
  const close = isInBetween || isOverMessage ? navigation.goBack : navigation.popToTop;
  const handleContinueButton = () => {
    if (rptId !== undefined) {
      close();
      startPaymentFlow(rptId, beginning);
    } else if (name !== "SUCCESS" || walletId === undefined) {
      close();
    } else if (isInBetween) {
      replaceNavigator(PaymentsMethodDetailsRoutes.PAYMENT_METHOD_DETAILS_NAVIGATOR, {
        screen: PaymentsMethodDetailsRoutes.PAYMENT_METHOD_DETAILS_SCREEN,
        params: { walletId }
      });
    } else {
      navigation.reset({
        index: 1,
        routes: [
          {
            name: ROUTES.MAIN,
            params: { screen: ROUTES.WALLET_HOME, params: { newMethodAdded: true } }
          },
          {
            name: PaymentsMethodDetailsRoutes.PAYMENT_METHOD_DETAILS_NAVIGATOR,
            params: {
              screen: PaymentsMethodDetailsRoutes.PAYMENT_METHOD_DETAILS_SCREEN,
              params: { walletId }
            }
          }
        ]
      });
    }
  };
  // a notice whose codes were typed has no other way back
  useHardwareBackButton(() => {
    if (rptId !== undefined) {
      handleContinueButton();
    }
    return rptId !== undefined;
  });

  return (
    <>
      <OperationResultScreenContent
        pictogram={pictograms[name]}
        title={I18n.t(`wallet.onboarding.outcome.${name}.title`)}
        subtitle={I18n.t(`wallet.onboarding.outcome.${name}.subtitle`)}
        action={{
          label:
            rptId === undefined
              ? I18n.t(`wallet.onboarding.outcome.${name}.primaryAction`)
              : I18n.t("wallet.onboarding.outcome.SUCCESS.secondaryAction"),
          onPress: handleContinueButton
        }}
        secondaryAction={
          name === "AUTH_ERROR"
            ? {
                label: I18n.t("wallet.onboarding.outcome.AUTH_ERROR.secondaryAction"),
                onPress: authErrorSheet.present
              }
            : undefined
        }
      />
      {authErrorSheet.bottomSheet}
    </>
  );
};
