import { useLayoutEffect, useMemo } from "react";
import * as pot from "@/core/pot";
import { capitalize } from "@/core/text";
import { VSpacer } from "@/design/Spacers";
import type { WalletInfo } from "@/features/payments/api/wallet/records";
import { PaymentsMethodDetailsBaseScreenComponent } from "@/features/payments/components/details/PaymentsMethodDetailsBaseScreenComponent";
import { PaymentsMethodDetailsDeleteButton } from "@/features/payments/components/details/PaymentsMethodDetailsDeleteButton";
import { PaymentsMethodDetailsErrorContent } from "@/features/payments/components/details/PaymentsMethodDetailsErrorContent";
import { PaymentsMethodPspDetailsAlert } from "@/features/payments/components/details/PaymentsMethodPspDetailsAlert";
import { WalletDetailsPaymentMethodFeatures } from "@/features/payments/components/details/WalletDetailsPaymentMethodFeatures";
import { getPaymentCardPropsFromWalletInfo } from "@/features/payments/methods";
import {
  methodDetails,
  savedMethodSelector,
  selectPaymentMethodDetails
} from "@/features/payments/store/methods";
import { PaymentsMethodDetailsRoutes } from "@/features/payments/store/routes";
import { isVarekEnabledSelector } from "@/features/varek/store/varek";
import { varekInitiativesFromInstrumentGet } from "@/features/varek/store/walletActions";
import { useScreenParams } from "@/navigation/service/hooks";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useFailure } from "@/ui/hooks/useFailure";
import { useSource } from "@/ui/hooks/useSource";

/** "Visa ••1234" */
const titleOf = ({ details }: WalletInfo) =>
  details && "lastFourDigits" in details
    ? `${capitalize(details.brand)} ••${details.lastFourDigits}`
    : "";

export const PaymentsMethodDetailsScreen = () => {
  const { walletId } = useScreenParams(PaymentsMethodDetailsRoutes.PAYMENT_METHOD_DETAILS_SCREEN);
  // nothing of a method opened before may stay
  return <MethodDetails key={walletId} walletId={walletId} />;
};

const MethodDetails = ({ walletId }: { walletId: string }) => {
  const dispatch = useZelvoDispatch();
  const details = useZelvoSelector(selectPaymentMethodDetails);
  const method = useZelvoSelector(state => savedMethodSelector(state, walletId));
  const isVarekEnabled = useZelvoSelector(isVarekEnabledSelector);
  const source = useMemo(() => methodDetails(walletId), [walletId]);
  useSource(source);
  const [hasFailed, retry] = useFailure(pot.isError(details), pot.isLoading(details), () =>
    dispatch(source.request())
  );
  // before anything is seen: until then the initiatives are those of the method that was open before
  useLayoutEffect(() => {
    if (isVarekEnabled) {
      dispatch(varekInitiativesFromInstrumentGet.request({ idWallet: walletId }));
    }
  }, [dispatch, walletId, isVarekEnabled]);

  if (!method && hasFailed) {
    return <PaymentsMethodDetailsErrorContent onRetry={retry} />;
  }
  if (!method) {
    return <PaymentsMethodDetailsBaseScreenComponent card={{ isLoading: true }} />;
  }
  const pspBusinessName =
    method.details && "pspBusinessName" in method.details
      ? method.details.pspBusinessName
      : undefined;
  return (
    <PaymentsMethodDetailsBaseScreenComponent
      // an alert tells of the expiry
      card={getPaymentCardPropsFromWalletInfo(method)}
      headerTitle={titleOf(method)}
    >
      {pspBusinessName && <PaymentsMethodPspDetailsAlert pspBusinessName={pspBusinessName} />}
      <WalletDetailsPaymentMethodFeatures paymentMethod={method} />
      <VSpacer size={24} />
      <PaymentsMethodDetailsDeleteButton paymentMethod={method} />
    </PaymentsMethodDetailsBaseScreenComponent>
  );
};
