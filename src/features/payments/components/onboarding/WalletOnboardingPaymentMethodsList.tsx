import { Fragment } from "react";
import { Divider } from "@/design/Divider";
import { ListItemNav } from "@/design/listItems/ListItemNav";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import type { PaymentMethodResponse } from "@/features/payments/api/catalogue";
import { selectPaymentOnboardingSelectedMethod } from "@/features/payments/store/methods";
import { useZelvoSelector } from "@/ui/hooks/store";
import { WalletPaymentMethodItemSkeleton } from "./WalletPaymentMethodItemSkeleton";

interface ListProps {
  paymentMethods: ReadonlyArray<PaymentMethodResponse>;
  onSelectPaymentMethod: (method: PaymentMethodResponse) => void;
  isLoadingMethods: boolean;
  /** of the method that the citizen has chosen */
  isLoadingWebView: boolean;
}

export const WalletOnboardingPaymentMethodsList = ({
  paymentMethods,
  onSelectPaymentMethod,
  isLoadingMethods,
  isLoadingWebView
}: ListProps) => {
  const selected = useZelvoSelector(selectPaymentOnboardingSelectedMethod);
  return (
    <ContentWrapper>
      {paymentMethods.map((method, index) => (
        <Fragment key={method.id}>
          {index > 0 && <Divider />}
          <ListItemNav
            value={method.description}
            accessibilityLabel={method.description}
            {...(method.asset ? { paymentLogoUri: method.asset } : { icon: "creditCard" })}
            loading={isLoadingWebView && method.id === selected}
            onPress={() => onSelectPaymentMethod(method)}
          />
        </Fragment>
      ))}
      {isLoadingMethods ? (
        <>
          <WalletPaymentMethodItemSkeleton />
          <Divider />
          <WalletPaymentMethodItemSkeleton />
          <Divider />
          <WalletPaymentMethodItemSkeleton />
        </>
      ) : (
        <VSpacer size={16} />
      )}
    </ContentWrapper>
  );
};
