import { Fragment } from "react";
import { Divider } from "@/design/Divider";
import { ListItemNav } from "@/design/listItems/ListItemNav";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import type { PaymentMethodResponse } from "@/features/payments/api/catalogue";
import { getPaymentLogoFromMethod } from "@/features/payments/methods";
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

const pictureOf = (method: PaymentMethodResponse) => {
  const paymentLogo = getPaymentLogoFromMethod(method);
  if (paymentLogo) {
    return { paymentLogo };
  }
  return method.asset ? { paymentLogoUri: method.asset } : { icon: "creditCard" as const };
};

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
            {...pictureOf(method)}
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
