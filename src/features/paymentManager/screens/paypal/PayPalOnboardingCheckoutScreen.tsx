/** The payment manager's own page, on which the citizen signs in to PayPal and agrees. */
import { useEffect, useState } from "react";
import { tallixApiUrlPrefix, tallixApiUrlPrefixTest } from "@/app/config";
import { isError, isReady } from "@/core/remoteValue";
import { PayWebViewModal } from "@/features/paymentManager/components/PayWebViewModal";
import type { FormFields } from "@/features/paymentManager/payWebPage";
import { getLookUpIdPO } from "@/features/paymentManager/store/lookUp";
import { PAYPAL_ROUTES } from "@/features/paymentManager/store/onboardingRoutes";
import { pmSessionTokenSelector } from "@/features/paymentManager/store/payment";
import { paypalOnboardingSelectedPsp } from "@/features/paymentManager/store/paypal";
import {
  walletAddPaypalBack,
  walletAddPaypalFailure,
  walletAddPaypalOutcome,
  walletAddPaypalRefreshPMToken
} from "@/features/paymentManager/store/paypalActions";
import { fetchWalletsRequestWithExpBackoff } from "@/features/paymentManager/store/walletsActions";
import { isTallixTestEnabledSelector } from "@/features/profile/store/persistedPreferences";
import { I18n } from "@/i18n/engine";
import { getLocalePrimaryWithFallback } from "@/i18n/locale";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { alert } from "@/platform/alert";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { LoadingErrorComponent } from "@/ui/classic/LoadingErrorComponent";
import { WorkunitGenericFailure } from "@/ui/classic/WorkunitGenericFailure";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useBackGesture } from "@/ui/hooks/useBackGesture";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";

/** The form, as it was when the token came: the end of the flow drops that while the page still slides away. */
const useForm = (): FormFields | undefined => {
  const token = useZelvoSelector(pmSessionTokenSelector);
  const psp = useZelvoSelector(paypalOnboardingSelectedPsp);
  const lookUpId = useZelvoSelector(getLookUpIdPO);
  const [form, setForm] = useState<FormFields>();
  if (!form && isReady(token) && psp) {
    setForm({
      idPsp: psp.id,
      language: getLocalePrimaryWithFallback(),
      sessionToken: token.value,
      ...lookUpId
    });
  }
  return form;
};

export const PayPalOnboardingCheckoutScreen = () => {
  const dispatch = useZelvoDispatch();
  const { isFocused, navigate } = useZelvoNavigation();
  const token = useZelvoSelector(pmSessionTokenSelector);
  const isTest = useZelvoSelector(isTallixTestEnabledSelector);
  const form = useForm();
  const [hasEnded, setHasEnded] = useState(false);
  const refreshToken = () => dispatch(walletAddPaypalRefreshPMToken.request());
  useEffect(() => {
    dispatch(walletAddPaypalRefreshPMToken.request());
  }, [dispatch]);
  // the citizen may be in PayPal's own app
  useWhenInFront(hasEnded, () => navigate(PAYPAL_ROUTES.ONBOARDING.CHECKOUT_COMPLETED));
  // a swipe would leave the page without the question that back asks
  useBackGesture(false);

  const quit = () => {
    // the page may have ended behind the question
    if (isFocused()) {
      dispatch(walletAddPaypalBack());
    }
  };
  const askToQuit = () =>
    alert.show(I18n.t("wallet.abortWebView.title"), "", [
      { text: I18n.t("wallet.abortWebView.confirm"), style: "cancel", onPress: quit },
      { text: I18n.t("wallet.abortWebView.cancel") }
    ]);

  const headerTitle = I18n.t("wallet.onboarding.paypal.headerTitle");
  if (form && !hasEnded) {
    return (
      <PayWebViewModal
        testID="paypalOnboarding"
        postUri={`${isTest ? tallixApiUrlPrefixTest : tallixApiUrlPrefix}/v3/webview/paypal/onboarding/psp`}
        formData={form}
        finishPathName="/v3/webview/logout/bye"
        outcomeQueryparamName="outcome"
        showInfoHeader={false}
        modalHeaderTitle={headerTitle}
        onFinish={outcome => {
          setHasEnded(true);
          dispatch(walletAddPaypalOutcome(outcome));
          dispatch(fetchWalletsRequestWithExpBackoff());
        }}
        onGoBack={askToQuit}
        quit={{ label: I18n.t("global.buttons.exit"), onPress: quit }}
      />
    );
  }
  if (isReady(token) && !form) {
    return <WorkunitGenericFailure onClose={() => dispatch(walletAddPaypalFailure())} />;
  }
  return (
    <BaseScreenComponent
      goBack={askToQuit}
      headerTitle={headerTitle}
      contextualHelp={emptyContextualHelp}
    >
      <LoadingErrorComponent
        isLoading={!isError(token)}
        loadingCaption={I18n.t("global.remoteStates.loading")}
        onRetry={refreshToken}
      />
    </BaseScreenComponent>
  );
};
