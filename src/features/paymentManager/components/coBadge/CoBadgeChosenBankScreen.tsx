/** The start of the search: at the chosen bank, or at all that take part. */
import { useEffect, useEffectEvent, useLayoutEffect } from "react";
import { isError, isLoading, isReady } from "@/core/remoteValue";
import { trackCoBadgeBankNotFound } from "@/features/paymentManager/analytics";
import { SearchStartScreen } from "@/features/paymentManager/components/SearchStartScreen";
import { useTosPage } from "@/features/paymentManager/components/useTosPage";
import { WaitForBankComponent } from "@/features/paymentManager/components/WaitForBankComponent";
import { navigateToOnboardingCoBadgeSearchAvailable } from "@/features/paymentManager/navigation";
import { abiSelector, loadAbi } from "@/features/paymentManager/store/banks";
import {
  walletAddCoBadgeCancel,
  walletAddCoBadgeFailure
} from "@/features/paymentManager/store/coBadgeActions";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useIsInFront } from "@/ui/hooks/useIsInFront";

export const CoBadgeChosenBankScreen = ({ abi }: { abi?: string }) => {
  const dispatch = useZelvoDispatch();
  const openTos = useTosPage();
  const isInFront = useIsInFront();
  const banks = useZelvoSelector(abiSelector);
  const load = () => dispatch(loadAbi.request());
  const cancel = () => dispatch(walletAddCoBadgeCancel());

  const loadMissing = useEffectEvent(() => {
    if (!isReady(banks) && !isLoading(banks)) {
      load();
    }
  });
  // once, and before an earlier failure shows
  useLayoutEffect(() => loadMissing(), []);

  const bank = isReady(banks) && abi !== undefined ? banks.value[abi] : undefined;
  const isUnknown = isReady(banks) && abi !== undefined && bank === undefined;
  useEffect(() => {
    if (isUnknown && isInFront) {
      trackCoBadgeBankNotFound(abi);
      dispatch(walletAddCoBadgeFailure("Abi not found in abilist in CoBadgeChosenBankScreen"));
    }
  }, [dispatch, isUnknown, isInFront, abi]);

  if (!isReady(banks)) {
    return (
      <WaitForBankComponent
        isLoading={!isError(banks)}
        caption={I18n.t("wallet.onboarding.coBadge.start.loading")}
        onCancel={cancel}
        onRetry={load}
      />
    );
  }
  return isUnknown ? null : (
    <SearchStartScreen
      methodType="cobadge"
      bankName={bank?.name}
      handleTosModal={() => openTos("/app-content/privacy_circuiti_internazionali.html")}
      onCancel={cancel}
      onSearch={navigateToOnboardingCoBadgeSearchAvailable}
    />
  );
};
