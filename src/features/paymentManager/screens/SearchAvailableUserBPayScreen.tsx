/** What the banks have found, and what comes of it. */
import { isTimeoutError } from "@/core/errors";
import { isError, isReady } from "@/core/remoteValue";
import { AddBPayScreen } from "@/features/paymentManager/components/AddBPayScreen";
import { SearchKoComponent } from "@/features/paymentManager/components/SearchKoComponent";
import { WaitForBankComponent } from "@/features/paymentManager/components/WaitForBankComponent";
import {
  onboardingBPayAbiSelectedSelector,
  onboardingBPayFoundAccountsSelector
} from "@/features/paymentManager/store/bPay";
import { searchUserBPay, walletAddBPayCancel } from "@/features/paymentManager/store/bPayActions";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";

export const SearchAvailableUserBPayScreen = () => {
  const dispatch = useZelvoDispatch();
  const found = useZelvoSelector(onboardingBPayFoundAccountsSelector);
  const bank = useZelvoSelector(onboardingBPayAbiSelectedSelector);
  const cancel = () => dispatch(walletAddBPayCancel());
  const retry = () => dispatch(searchUserBPay.request(bank));
  const headerTitle = I18n.t("wallet.onboarding.bPay.headerTitle");
  if (isReady(found)) {
    return found.value.length > 0 ? (
      <AddBPayScreen accounts={found.value} />
    ) : (
      <SearchKoComponent
        headerTitle={headerTitle}
        title={I18n.t("wallet.onboarding.bPay.koNotFound.title")}
        body={I18n.t("wallet.onboarding.bPay.koNotFound.body")}
        onCancel={cancel}
      />
    );
  }
  if (isError(found) && isTimeoutError(found.error)) {
    return (
      <SearchKoComponent
        headerTitle={headerTitle}
        title={I18n.t("wallet.onboarding.bPay.koTimeout.title")}
        body={I18n.t("wallet.onboarding.bPay.koTimeout.body")}
        onCancel={cancel}
        onRetry={retry}
      />
    );
  }
  return (
    <WaitForBankComponent
      isLoading={!isError(found)}
      caption={I18n.t("wallet.onboarding.bPay.loadingSearch")}
      onCancel={cancel}
      onRetry={retry}
    />
  );
};
