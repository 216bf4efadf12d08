/** By which saved method a notice is to be paid. */
import { Fragment, type ReactElement } from "react";
import { ScrollView, View } from "react-native";
import { ROUTES } from "@/app/store/routes";
import * as pot from "@/core/pot";
import { isLoading } from "@/core/remoteValue";
import { FooterWithButtons } from "@/design/BlockButtons";
import { Divider } from "@/design/Divider";
import { VSpacer } from "@/design/Spacers";
import { useZelvoToast } from "@/design/toasts";
import { convertWalletV2toWalletV1 } from "@/features/paymentManager/api/convertWallet";
import { PaymentStatusSwitch } from "@/features/paymentManager/components/details/PaymentStatusSwitch";
import {
  PickAvailablePaymentMethodListItem,
  PickNotAvailablePaymentMethodListItem
} from "@/features/paymentManager/components/PickPaymentMethodListItems";
import { useHandOver } from "@/features/paymentManager/hooks/useHandOver";
import { methodChoiceSelector } from "@/features/paymentManager/store/methodChoice";
import { pspV2ListSelector } from "@/features/paymentManager/store/payment";
import type { PaymentMethod } from "@/features/paymentManager/store/paymentMethods";
import { getWalletsById } from "@/features/paymentManager/store/wallets";
import { I18n } from "@/i18n/engine";
import { navigateToWalletAddPaymentMethod } from "@/navigation/service/actions";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { Body, H1, H3 } from "@/ui/classic/Text";
import { themeVariables, useGroundColors } from "@/ui/classic/theme";
import { useZelvoSelector } from "@/ui/hooks/store";
import { useToday } from "@/ui/hooks/useNow";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";

interface MethodsProps {
  methods: ReadonlyArray<PaymentMethod>;
  renderItem: (method: PaymentMethod) => ReactElement;
  testID: string;
}

const Methods = ({ methods, renderItem, testID }: MethodsProps) => (
  <View testID={testID}>
    {methods.map((method, index) => (
      <Fragment key={method.idWallet}>
        {index > 0 && <Divider />}
        {renderItem(method)}
      </Fragment>
    ))}
  </View>
);

const Section = ({ title, ...list }: MethodsProps & { title: string }) => {
  const color = useGroundColors()("bluegreyDark");
  return (
    list.methods.length > 0 && (
      <>
        <VSpacer size={24} />
        <H3 role="heading" color={color}>
          {title}
        </H3>
        <Methods {...list} />
      </>
    )
  );
};

export const PickPaymentMethodScreen = () => {
  const payment = useScreenParams(ROUTES.PAYMENT_PICK_PAYMENT_METHOD);
  const { goBack } = useZelvoNavigation();
  const toast = useZelvoToast();
  const { pickPspOrConfirm } = useHandOver();
  const today = useToday();
  const { methodsCanPay, methodsCanPayButDisabled, methodsCantPay } = useZelvoSelector(state =>
    methodChoiceSelector(state, today)
  );
  const areMethodsLoading = pot.isLoading(useZelvoSelector(getWalletsById));
  const arePspsLoading = isLoading(useZelvoSelector(pspV2ListSelector));

  const navigateToConfirmOrPickPsp = (method: PaymentMethod) =>
    pickPspOrConfirm({
      payment,
      wallet: convertWalletV2toWalletV1(method),
      onFailure: reason =>
        reason === "NO_PSPS_AVAILABLE"
          ? toast.error(I18n.t("wallet.payWith.noPspsAvailable"))
          : toast.warning(I18n.t("wallet.payWith.fetchPspFailure"))
    });
  const navigateToAddPaymentMethod = () => navigateToWalletAddPaymentMethod({ inPayment: payment });

  const back = I18n.t("global.buttons.back");
  const add = I18n.t("wallet.newPaymentMethod.addButton");
  return (
    <BaseScreenComponent
      goBack
      headerTitle={I18n.t("wallet.payWith.header")}
      contextualHelpMarkdown={{
        title: "wallet.payWith.contextualHelpTitle",
        body: "wallet.payWith.contextualHelpContent"
      }}
      faqCategories={["wallet_methods"]}
    >
      <LoadingSpinnerOverlay isLoading={areMethodsLoading || arePspsLoading}>
        <ScrollView contentContainerStyle={{ padding: themeVariables.contentPadding }}>
          <H1 role="heading">{I18n.t("wallet.payWith.pickPaymentMethod.title")}</H1>
          <VSpacer size={8} />
          {methodsCanPay.length > 0 ? (
            <>
              <Body>{I18n.t("wallet.payWith.text")}</Body>
              <VSpacer size={8} />
              <Methods
                testID="availablePaymentMethodList"
                methods={methodsCanPay}
                renderItem={method => (
                  <PickAvailablePaymentMethodListItem
                    paymentMethod={method}
                    onPress={() => navigateToConfirmOrPickPsp(method)}
                  />
                )}
              />
            </>
          ) : (
            <Body testID="noWallets">{I18n.t("wallet.payWith.noWallets.text")}</Body>
          )}
          <Section
            title={I18n.t("wallet.payWith.pickPaymentMethod.disabled.title")}
            testID="DisabledPaymentMethodList"
            methods={methodsCanPayButDisabled}
            renderItem={method => (
              <PickAvailablePaymentMethodListItem
                paymentMethod={method}
                rightElement={<PaymentStatusSwitch paymentMethod={method} />}
              />
            )}
          />
          <Section
            title={I18n.t("wallet.payWith.pickPaymentMethod.notAvailable.title")}
            testID="notPayablePaymentMethodList"
            methods={methodsCantPay}
            renderItem={method => <PickNotAvailablePaymentMethodListItem paymentMethod={method} />}
          />
        </ScrollView>
        <FooterWithButtons
          type="TwoButtonsInlineThird"
          primary={{
            type: "Outline",
            buttonProps: { label: back, accessibilityLabel: back, onPress: goBack }
          }}
          secondary={{
            type: "Solid",
            buttonProps: {
              label: add,
              accessibilityLabel: add,
              onPress: navigateToAddPaymentMethod,
              testID: "walletAddNewPaymentMethodTestId"
            }
          }}
        />
      </LoadingSpinnerOverlay>
    </BaseScreenComponent>
  );
};
