/** Searches for the citizen's cards, and shows what came of it. */
import { useEffectEvent, useLayoutEffect } from "react";
import { isError, isReady } from "@/core/remoteValue";
import { AddCoBadgeScreen } from "@/features/paymentManager/components/coBadge/AddCoBadgeScreen";
import {
  CoBadgeKoNotFound,
  CoBadgeKoServiceError,
  CoBadgeKoSingleBankNotFound,
  CoBadgeKoTimeout
} from "@/features/paymentManager/components/coBadge/notices";
import {
  onboardingCoBadgeAbiSelectedSelector,
  onboardingCoBadgeFoundSelector
} from "@/features/paymentManager/store/coBadge";
import {
  searchUserCoBadge,
  walletAddCoBadgeCancel
} from "@/features/paymentManager/store/coBadgeActions";
import { I18n } from "@/i18n/engine";
import { LoadingErrorComponent } from "@/ui/classic/LoadingErrorComponent";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useAvoidHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";

export const SearchAvailableCoBadgeScreen = () => {
  const dispatch = useZelvoDispatch();
  const abi = useZelvoSelector(onboardingCoBadgeAbiSelectedSelector);
  const found = useZelvoSelector(onboardingCoBadgeFoundSelector);
  useAvoidHardwareBackButton();
  const search = () => dispatch(searchUserCoBadge.request(abi));
  const searchOnce = useEffectEvent(search);
  // before the outcome of an earlier search shows
  useLayoutEffect(() => {
    searchOnce();
  }, []);

  if (isError(found) && found.error.kind === "timeout") {
    return <CoBadgeKoTimeout />;
  }
  if (!isReady(found)) {
    return (
      <LoadingErrorComponent
        isLoading={!isError(found)}
        loadingCaption={I18n.t("wallet.onboarding.coBadge.search.loading")}
        onAbort={() => dispatch(walletAddCoBadgeCancel())}
        onRetry={search}
      />
    );
  }
  const { paymentInstruments: cards, searchRequestMetadata: providers } = found.value.payload ?? {};
  const isAnswered = (status: "KO" | "PENDING") =>
    providers?.some(({ executionStatus }) => executionStatus === status);
  if (cards && isAnswered("KO")) {
    return <CoBadgeKoServiceError />;
  }
  if (!cards || !providers || isAnswered("PENDING")) {
    return <CoBadgeKoTimeout />;
  }
  if (cards.length > 0) {
    return <AddCoBadgeScreen cards={cards} />;
  }
  return abi === undefined ? <CoBadgeKoNotFound /> : <CoBadgeKoSingleBankNotFound />;
};
