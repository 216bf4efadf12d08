/** Whether the chosen bank takes part decides where the way leads. */
import { useEffect } from "react";
import * as pot from "@/core/pot";
import { trackCoBadgeStartResult } from "@/features/paymentManager/analytics";
import { CoBadgeChosenBankScreen } from "@/features/paymentManager/components/coBadge/CoBadgeChosenBankScreen";
import {
  CoBadgeStartKoDisabled,
  CoBadgeStartKoUnavailable
} from "@/features/paymentManager/components/coBadge/notices";
import { WaitForBankComponent } from "@/features/paymentManager/components/WaitForBankComponent";
import {
  type CoBadgeStatus,
  getCoBadgeAbiConfigurationSelector,
  onboardingCoBadgeAbiSelectedSelector
} from "@/features/paymentManager/store/coBadge";
import {
  loadCoBadgeAbiConfiguration,
  walletAddCoBadgeCancel
} from "@/features/paymentManager/store/coBadgeActions";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";

const events = { enabled: "Enabled", disabled: "Disabled", unavailable: "Unavailable" } as const;

const Result = ({ abi, status }: { abi?: string; status: CoBadgeStatus }) => {
  useEffect(() => trackCoBadgeStartResult(abi ? events[status] : "All", abi), [abi, status]);
  switch (status) {
    case "enabled":
      return <CoBadgeChosenBankScreen abi={abi} />;
    case "disabled":
      return <CoBadgeStartKoDisabled />;
    case "unavailable":
      return <CoBadgeStartKoUnavailable />;
  }
};

const OfBank = ({ abi }: { abi: string }) => {
  const dispatch = useZelvoDispatch();
  const status = useZelvoSelector(state => getCoBadgeAbiConfigurationSelector(state, abi));
  return pot.isStrictSome(status) ? (
    <Result abi={abi} status={status.value} />
  ) : (
    <WaitForBankComponent
      isLoading={!pot.isError(status)}
      caption={I18n.t("wallet.onboarding.coBadge.start.loading")}
      onCancel={() => dispatch(walletAddCoBadgeCancel())}
      onRetry={() => dispatch(loadCoBadgeAbiConfiguration.request())}
    />
  );
};

export const CoBadgeStartScreen = () => {
  const abi = useZelvoSelector(onboardingCoBadgeAbiSelectedSelector);
  return abi === undefined ? <Result status="enabled" /> : <OfBank abi={abi} />;
};
