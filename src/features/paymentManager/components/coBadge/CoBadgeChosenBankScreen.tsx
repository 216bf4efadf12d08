/** The start of the search: at the chosen bank, or at all that take part. */
import { useEffectEvent, useLayoutEffect } from "react";
import { isError, isLoading, isReady } from "@/core/remoteValue";
import { trackCoBadgeBankNotFound } from "@/features/paymentManager/analytics";
import { SearchStartScreen } from "@/features/paymentManager/components/SearchStartScreen";
import { useTosPage } from "@/features/paymentManager/components/useTosPage";
import { navigateToOnboardingCoBadgeSearchAvailable } from "@/features/paymentManager/navigation";
import { abiSelector, loadAbi } from "@/features/paymentManager/store/banks";
import {
  walletAddCoBadgeCancel,
  walletAddCoBadgeFailure
} from "@/features/paymentManager/store/coBadgeActions";
import { I18n } from "@/i18n/engine";
import { LoadingErrorComponent } from "@/ui/classic/LoadingErrorComponent";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";

/**
 * Needs the list of banks before anything else: until it is there, the loading view or its error
 * stands in. Then an abi that is in the list gives a search naming that bank, no abi gives one
 * that names none, and an abi that isn't in the list ends the flow with a failure.
 */
export const CoBadgeChosenBankScreen = ({ abi }: { abi?: string }) => {
  const dispatch = useZelvoDispatch();
  const openTos = useTosPage();
  const banks = useZelvoSelector(abiSelector);
  // Used for the first load and for the retry after an error.
  const load = () => dispatch(loadAbi.request());
  const cancel = () => dispatch(walletAddCoBadgeCancel());

  // An effect event sees the current banks without making them a dependency. If the effect ran on
  // each change of banks, every failed load would start the next one by itself; this way a repeat
  // after a failure is left to the retry button. A load that is already running isn't requested
  // twice.
  const loadMissing = useEffectEvent(() => {
    if (!isReady(banks) && !isLoading(banks)) {
      load();
    }
  });
  // once, and before an earlier failure shows
  useLayoutEffect(() => loadMissing(), []);

  // Undefined in three cases: the list isn't ready, no bank was chosen, or the chosen one isn't
  // listed.
  const bank = isReady(banks) && abi !== undefined ? banks.value[abi] : undefined;
  // Singles out the last of these cases, so that neither a pending list nor a search without a
  // chosen bank counts as a failure.
  const isUnknown = isReady(banks) && abi !== undefined && bank === undefined;
  // The hook gets false, or the code that has no bank. Its callback records that code and then
  // reports the failure, a dispatch that doesn't belong in the render itself.
  useWhenInFront(isUnknown && abi, unknown => {
    trackCoBadgeBankNotFound(unknown);
    dispatch(walletAddCoBadgeFailure("Abi not found in abilist in CoBadgeChosenBankScreen"));
  });

  // Everything short of an error counts as loading, including the state before the request has
  // been dispatched, so no error flashes up at the start.
  if (!isReady(banks)) {
    return (
      <LoadingErrorComponent
        isLoading={!isError(banks)}
        loadingCaption={I18n.t("wallet.onboarding.coBadge.start.loading")}
        onAbort={cancel}
        onRetry={load}
      />
    );
  }
  // An unknown bank leaves the page blank, since the failure above takes over.
  // navigateToSearchBank isn't passed, as this method has no choice of a bank in its text.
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
