/** How the page has ended, told once the saved methods show what came of it. */
import { useState } from "react";
import * as pot from "@/core/pot";
import { OutcomeCodeMessageComponent } from "@/features/paymentManager/components/OutcomeCodeMessageComponent";
import { PayPalOnboardingCompletedSuccessComponent } from "@/features/paymentManager/components/paypal/PayPalOnboardingCompletedSuccessComponent";
import { extractOutcomeCode } from "@/features/paymentManager/store/outcomeCodes";
import { paypalOnboardingOutcomeCodeSelector } from "@/features/paymentManager/store/paypal";
import {
  walletAddPaypalBack,
  walletAddPaypalCompleted,
  walletAddPaypalFailure
} from "@/features/paymentManager/store/paypalActions";
import { paypalSelector } from "@/features/paymentManager/store/wallets";
import { fetchWalletsRequestWithExpBackoff } from "@/features/paymentManager/store/walletsActions";
import { I18n } from "@/i18n/engine";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { LoadingErrorComponent } from "@/ui/classic/LoadingErrorComponent";
import { WorkunitGenericFailure } from "@/ui/classic/WorkunitGenericFailure";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useBackGesture } from "@/ui/hooks/useBackGesture";
import { useHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";

export const PayPalOnboardingCheckoutCompletedScreen = () => {
  const { dispatch, getState } = useZelvoStore();
  // the end of the flow forgets it while this still slides away
  const [outcome] = useState(() => paypalOnboardingOutcomeCodeSelector(getState()));
  const account = useZelvoSelector(paypalSelector);
  const outcomeCode = extractOutcomeCode(outcome);
  const isUnsettled = outcome !== undefined && (pot.isLoading(account) || pot.isError(account));
  const fail = () => dispatch(walletAddPaypalFailure());
  const leave = () => dispatch(walletAddPaypalBack());
  // below lies a page that is over: every way back ends the flow
  useBackGesture(false);
  useHardwareBackButton(() => {
    if (isUnsettled) {
      leave();
    } else if (outcomeCode.status === "success") {
      dispatch(walletAddPaypalCompleted());
    } else {
      fail();
    }
    return true;
  });

  if (outcome === undefined) {
    return <WorkunitGenericFailure onClose={fail} />;
  }
  if (isUnsettled) {
    return (
      <BaseScreenComponent
        goBack={leave}
        headerTitle={I18n.t("wallet.onboarding.paypal.headerTitle")}
      >
        <LoadingErrorComponent
          isLoading={pot.isLoading(account)}
          loadingCaption={I18n.t("global.remoteStates.loading")}
          onRetry={() => dispatch(fetchWalletsRequestWithExpBackoff())}
        />
      </BaseScreenComponent>
    );
  }
  return (
    <OutcomeCodeMessageComponent
      hideContextualHelp
      outcomeCode={outcomeCode}
      successComponent={PayPalOnboardingCompletedSuccessComponent}
      onClose={fail}
    />
  );
};
