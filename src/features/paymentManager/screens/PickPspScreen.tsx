/** Through whom a notice is to be paid, and for which fee. */
import { Fragment } from "react";
import { ScrollView, View } from "react-native";
import { ROUTES } from "@/app/store/routes";
import * as pot from "@/core/pot";
import { getValue, isError, isReady } from "@/core/remoteValue";
import { FooterWithButtons } from "@/design/BlockButtons";
import { Divider } from "@/design/Divider";
import { VSpacer } from "@/design/Spacers";
import { useZelvoToast } from "@/design/toasts";
import type { PspData } from "@/features/paymentManager/api/records";
import { PspComponent } from "@/features/paymentManager/components/PspComponent";
import { PspListHeader } from "@/features/paymentManager/components/paypal/PspListHeader";
import { useHandOver } from "@/features/paymentManager/hooks/useHandOver";
import { orderPspByAmount } from "@/features/paymentManager/psps";
import { pspV2ListSelector } from "@/features/paymentManager/store/payment";
import { pspForPaymentV2 } from "@/features/paymentManager/store/paymentsActions";
import { getWalletsById } from "@/features/paymentManager/store/wallets";
import { fetchWalletsRequestWithExpBackoff } from "@/features/paymentManager/store/walletsActions";
import { I18n } from "@/i18n/engine";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { LoadingErrorComponent } from "@/ui/classic/LoadingErrorComponent";
import { Body, H1 } from "@/ui/classic/Text";
import { themeVariables } from "@/ui/classic/theme";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useActionOnFocus } from "@/ui/hooks/useActionOnFocus";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";

const LOGO_MAX_WIDTH = 100;
const LOGO_MAX_HEIGHT = 50;

interface ChoiceProps {
  psps: ReadonlyArray<PspData>;
  onPick: (psp: PspData) => void;
}

const Choice = ({ psps, onPick }: ChoiceProps) => {
  const { goBack } = useZelvoNavigation();
  const back = I18n.t("global.buttons.back");
  return (
    <>
      <ScrollView
        testID="PickPspScreen"
        contentContainerStyle={{ padding: themeVariables.contentPadding }}
      >
        <H1 role="heading">{I18n.t("wallet.pickPsp.title")}</H1>
        <VSpacer size={8} />
        <Body>{I18n.t("wallet.pickPsp.info")}</Body>
        <VSpacer size={8} />
        <Body>
          {`${I18n.t("wallet.pickPsp.info2")} `}
          <Body weight="Bold">{I18n.t("wallet.pickPsp.info2Bold")}</Body>
        </Body>
        <VSpacer size={24} />
        <View testID="pspList">
          <PspListHeader
            left={I18n.t("wallet.pickPsp.provider")}
            right={`${I18n.t("wallet.pickPsp.maxFee")} (€)`}
          />
          <Divider />
          {orderPspByAmount(psps).map(psp => (
            <Fragment key={psp.idPsp}>
              <PspComponent
                psp={psp}
                maxWidth={LOGO_MAX_WIDTH}
                maxHeight={LOGO_MAX_HEIGHT}
                onPress={() => onPick(psp)}
              />
              <Divider />
            </Fragment>
          ))}
        </View>
      </ScrollView>
      <FooterWithButtons
        type="SingleButton"
        primary={{
          type: "Outline",
          buttonProps: { label: back, accessibilityLabel: back, onPress: goBack }
        }}
      />
    </>
  );
};

export const PickPspScreen = () => {
  const { psps: _, wallet, ...payment } = useScreenParams(ROUTES.PAYMENT_PICK_PSP);
  const { idPayment } = payment;
  const { idWallet } = wallet;
  const { dispatch, getState } = useZelvoStore();
  const toast = useZelvoToast();
  const { updatePspAndConfirm } = useHandOver();
  const found = useZelvoSelector(pspV2ListSelector);
  const wallets = useZelvoSelector(getWalletsById);
  const allPsps = getValue(found) ?? [];

  const loadAllPsp = () => {
    dispatch(pspForPaymentV2.request({ idPayment, idWallet }));
    // when a provider couldn't be set, the saved methods count as failed, too
    if (pot.isError(getWalletsById(getState()))) {
      dispatch(fetchWalletsRequestWithExpBackoff());
    }
  };
  // the list may be another method's by the time that the citizen comes back
  useActionOnFocus(loadAllPsp);

  const pickPsp = (psp: PspData) =>
    updatePspAndConfirm({
      psp,
      psps: allPsps,
      wallet,
      payment,
      onFailure: () => toast.error(I18n.t("wallet.pickPsp.onUpdateWalletPspFailure"))
    });

  // the method was removed on another phone
  const isGone = pot.isStrictSome(wallets) && !(idWallet in wallets.value);
  const navigation = useZelvoNavigation();
  useWhenInFront(isGone, () => navigation.popTo(ROUTES.PAYMENT_PICK_PAYMENT_METHOD, payment));

  const isLoading = pot.isLoading(wallets) || !(isReady(found) || isError(found));
  return (
    <BaseScreenComponent
      goBack
      headerTitle={I18n.t("wallet.pickPsp.headerTitle")}
      contextualHelpMarkdown={{
        title: "wallet.pickPsp.contextualHelpTitle",
        body: "wallet.pickPsp.contextualHelpContent"
      }}
      faqCategories={["payment"]}
    >
      {isLoading || isError(found) || pot.isError(wallets) ? (
        <LoadingErrorComponent
          isLoading={isLoading}
          loadingCaption={I18n.t("wallet.pickPsp.loadingPsps")}
          onRetry={loadAllPsp}
        />
      ) : (
        <Choice psps={allPsps} onPick={pickPsp} />
      )}
    </BaseScreenComponent>
  );
};
