import * as O from "fp-ts/Option";
import { useEffect, useRef, useState } from "react";
import * as pot from "@/core/pot";
import {
  getPaymentEventProperties,
  trackPaymentErrorHelp,
  trackPaymentNoSavedMethodContinue,
  trackPaymentNoSavedMethodExit,
  trackPaymentOutcomeFailure,
  trackPaymentOutcomeSuccess
} from "@/features/payments/analytics";
import {
  getWalletPaymentOutcomeEnumByValue,
  WalletPaymentOutcomeEnum
} from "@/features/payments/api/checkout/outcomes";
import { getPaymentPhaseFromStep } from "@/features/payments/checkout";
import { WalletPaymentFeebackBanner } from "@/features/payments/components/checkout/WalletPaymentFeebackBanner";
import { useCloseCheckout } from "@/features/payments/hooks/useCloseCheckout";
import { useLateOutcome } from "@/features/payments/hooks/useLateOutcome";
import { useStepOfCheckout } from "@/features/payments/hooks/useOwnCheckout";
import { usePaymentFailureSupportModal } from "@/features/payments/hooks/usePaymentFailureSupportModal";
import { usePaymentReversedInfoBottomSheet } from "@/features/payments/hooks/usePaymentReversedInfoBottomSheet";
import { useWayBackToNotice } from "@/features/payments/hooks/useWayBackToNotice";
import {
  paymentCompletedSuccess,
  WalletPaymentStepEnum,
  walletPaymentSetCurrentStep
} from "@/features/payments/store/checkoutActions";
import {
  selectWalletPaymentCurrentStep,
  walletPaymentDetailsSelector,
  walletPaymentSelectedPspSelector
} from "@/features/payments/store/checkoutSelectors";
import {
  paymentAnalyticsDataSelector,
  selectOngoingPaymentHistory
} from "@/features/payments/store/history";
import { paymentsResetRptIdToResume } from "@/features/payments/store/methodsActions";
import { PaymentsCheckoutRoutes, PaymentsOnboardingRoutes } from "@/features/payments/store/routes";
import { profileEmailSelector } from "@/features/profile/store/profile";
import { formatNumberCentsToAmount } from "@/i18n/amounts";
import { I18n } from "@/i18n/engine";
import {
  useReplaceNavigator,
  useScreenParams,
  useZelvoNavigation
} from "@/navigation/service/hooks";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useBackGesture } from "@/ui/hooks/useBackGesture";
import { useHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { useOnFirstRender } from "@/ui/hooks/useOnFirstRender";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";

const { SUCCESS, DUPLICATE_ORDER, PAYMENT_METHODS_NOT_AVAILABLE } = WalletPaymentOutcomeEnum;

const pictograms = {
  GENERIC_ERROR: "umbrellaNew",
  AUTH_ERROR: "accessDenied",
  INVALID_DATA: "cardIssue",
  TIMEOUT: "time",
  INVALID_CARD: "cardIssue",
  CANCELED_BY_USER: "trash",
  EXCESSIVE_AMOUNT: "accessDenied",
  METHOD_NOT_ENABLED: "activate",
  PAYPAL_REMOVED_ERROR: "accessDenied",
  IN_APP_BROWSER_CLOSED_BY_USER: "lostConnection"
} as const;
/** of failures that only the support can explain */
const unexplainedPictograms = {
  CIRCUIT_ERROR: "cardIssue",
  MISSING_FIELDS: "attention",
  INVALID_METHOD: "cardIssue"
} as const;
const isIn = <T extends object>(table: T, name: PropertyKey): name is keyof T =>
  Object.hasOwn(table, name);

/** In euro, with the fee. */
const useAmountPaid = (total?: number) => {
  const notice = pot.toUndefined(useZelvoSelector(walletPaymentDetailsSelector));
  const { taxPayerFee = 0 } = useZelvoSelector(walletPaymentSelectedPspSelector) ?? {};
  // another payment may begin over this screen
  const [cents] = useState(total ?? (notice && notice.amount + taxPayerFee));
  return cents === undefined ? "-" : formatNumberCentsToAmount(cents, true, "right");
};

/** Leaving the screen forgets the notice that waits for a new method, unless one is being added. */
const useForgettingNotice = (isWaiting: boolean) => {
  const navigation = useZelvoNavigation();
  const dispatch = useZelvoDispatch();
  const isAddingMethod = useRef(false);
  useEffect(
    () =>
      isWaiting
        ? navigation.addListener("beforeRemove", () => {
            if (!isAddingMethod.current) {
              dispatch(paymentsResetRptIdToResume());
            }
          })
        : undefined,
    [isWaiting, navigation, dispatch]
  );
  return () => {
    isAddingMethod.current = true;
  };
};

/** How the payment ended, and what the citizen can do now. */
export const WalletPaymentOutcomeScreen = () => {
  const { outcome, total, unpaid } = useScreenParams(
    PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_OUTCOME
  );
  const navigation = useZelvoNavigation();
  const dispatch = useZelvoDispatch();
  const replaceNavigator = useReplaceNavigator();
  const amount = useAmountPaid(total);
  const closeCheckout = useCloseCheckout(unpaid);
  const payment_phase = getPaymentPhaseFromStep(useZelvoSelector(selectWalletPaymentCurrentStep));
  const payment = useZelvoSelector(selectOngoingPaymentHistory);
  const email = O.toUndefined(useZelvoSelector(profileEmailSelector));
  const analytics = useZelvoSelector(paymentAnalyticsDataSelector);
  const properties = getPaymentEventProperties(analytics);
  /** with this attempt counted in */
  const outcomeProperties = getPaymentEventProperties({ ...analytics, attempt: payment?.attempt });
  const supportModal = usePaymentFailureSupportModal({ outcome });
  const reversedInfo = usePaymentReversedInfoBottomSheet();
  useLateOutcome(outcome);
  useWayBackToNotice(unpaid);

  const isLeavable = outcome === PAYMENT_METHODS_NOT_AVAILABLE;
  useStepOfCheckout(isLeavable);
  useHeaderSecondLevel({ title: "", canGoBack: isLeavable });
  useHardwareBackButton(() => !isLeavable);
  useBackGesture(isLeavable);
  const keepNoticeWaiting = useForgettingNotice(isLeavable);

  useOnFirstRender(() => {
    if (payment?.rptId && (outcome === SUCCESS || outcome === DUPLICATE_ORDER)) {
      const kind = outcome === SUCCESS ? "COMPLETED" : "DUPLICATED";
      dispatch(paymentCompletedSuccess({ rptId: payment.rptId, kind }));
    }
    if (outcome === SUCCESS) {
      trackPaymentOutcomeSuccess(outcomeProperties);
    } else {
      trackPaymentOutcomeFailure(outcome, { ...outcomeProperties, payment_phase });
    }
  });

  const close = { label: I18n.t("global.buttons.close"), onPress: closeCheckout };

  const getPropsForOutcome = () => {
    const name = getWalletPaymentOutcomeEnumByValue(outcome) ?? "GENERIC_ERROR";
    switch (name) {
      case "SUCCESS":
        return {
          pictogram: "success",
          title: I18n.t("wallet.payment.outcome.SUCCESS.title", { amount }),
          subtitle: I18n.t("wallet.payment.outcome.SUCCESS.subtitle"),
          action: { ...close, label: I18n.t("wallet.payment.outcome.SUCCESS.button") }
        } as const;
      case "WAITING_CONFIRMATION_EMAIL":
        return {
          pictogram: "timing",
          title: I18n.t("wallet.payment.outcome.WAITING_CONFIRMATION_EMAIL.title"),
          subtitle: email
            ? I18n.t("wallet.payment.outcome.WAITING_CONFIRMATION_EMAIL.subtitle", { email })
            : I18n.t("wallet.payment.outcome.WAITING_CONFIRMATION_EMAIL.defaultSubtitle"),
          action: close
        } as const;
      case "PAYMENT_REVERSED":
        return {
          pictogram: "attention",
          title: I18n.t("wallet.payment.outcome.PAYMENT_REVERSED.title"),
          subtitle: I18n.t("wallet.payment.outcome.PAYMENT_REVERSED.subtitle"),
          action: {
            label: I18n.t("wallet.payment.outcome.PAYMENT_REVERSED.primaryAction"),
            onPress: reversedInfo.present
          },
          secondaryAction: close
        } as const;
      case "PAYMENT_METHODS_NOT_AVAILABLE":
        return {
          pictogram: "cardAdd",
          title: I18n.t("wallet.payment.outcome.PAYMENT_METHODS_NOT_AVAILABLE.title"),
          subtitle: I18n.t("wallet.payment.outcome.PAYMENT_METHODS_NOT_AVAILABLE.subtitle"),
          action: {
            label: I18n.t("wallet.payment.outcome.PAYMENT_METHODS_NOT_AVAILABLE.primaryAction"),
            onPress: () => {
              trackPaymentNoSavedMethodContinue(outcomeProperties);
              dispatch(walletPaymentSetCurrentStep(WalletPaymentStepEnum.PICK_PAYMENT_METHOD));
              keepNoticeWaiting();
              replaceNavigator(PaymentsOnboardingRoutes.PAYMENT_ONBOARDING_NAVIGATOR, {
                screen: PaymentsOnboardingRoutes.PAYMENT_ONBOARDING_SELECT_METHOD
              });
            }
          },
          secondaryAction: {
            label: I18n.t("wallet.payment.outcome.PAYMENT_METHODS_NOT_AVAILABLE.secondaryAction"),
            onPress: () => {
              trackPaymentNoSavedMethodExit(properties);
              dispatch(walletPaymentSetCurrentStep(WalletPaymentStepEnum.PICK_PAYMENT_METHOD));
              navigation.navigate(PaymentsCheckoutRoutes.PAYMENT_CHECKOUT_MAKE);
            }
          }
        } as const;
      default: {
        if (isIn(unexplainedPictograms, name)) {
          return {
            pictogram: unexplainedPictograms[name],
            title: I18n.t(`wallet.payment.outcome.${name}.title`),
            action: {
              label: I18n.t("wallet.payment.support.button"),
              onPress: () => {
                trackPaymentErrorHelp({ ...properties, error: outcome });
                supportModal.present();
              }
            },
            secondaryAction: close
          } as const;
        }
        const known = isIn(pictograms, name) ? name : "GENERIC_ERROR";
        return {
          pictogram: pictograms[known],
          title: I18n.t(`wallet.payment.outcome.${known}.title`),
          subtitle: I18n.t(`wallet.payment.outcome.${known}.subtitle`),
          action: close
        } as const;
      }
    }
  };

  return (
    <>
      <OperationResultScreenContent isHeaderVisible {...getPropsForOutcome()}>
        {outcome === SUCCESS && <WalletPaymentFeebackBanner />}
      </OperationResultScreenContent>
      {supportModal.bottomSheet}
      {reversedInfo.bottomSheet}
    </>
  );
};
