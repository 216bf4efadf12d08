/** The last look at what is paid, by whom and for which fee. Then the citizen's bank asks on a page of its own. */
import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useEffect, useEffectEvent, useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { tallixApiUrlPrefix, tallixApiUrlPrefixTest } from "@/app/config";
import { ROUTES } from "@/app/store/routes";
import { isError, isLoading, isReady } from "@/core/remoteValue";
import { FooterWithButtons } from "@/design/BlockButtons";
import { ZelvoColors } from "@/design/colors";
import { Icon, type ZelvoIcon } from "@/design/Icon";
import { VSpacer } from "@/design/Spacers";
import { ZelvoToast } from "@/design/toasts";
import { askToCancelPayment } from "@/features/paymentManager/alerts";
import type { LegacyWallet } from "@/features/paymentManager/api/convertWallet";
import { isCreditCard, isRawPayPal } from "@/features/paymentManager/api/methodKinds";
import type { PspData } from "@/features/paymentManager/api/records";
import { BrandImage } from "@/features/paymentManager/components/BrandImage";
import { PayWebViewModal } from "@/features/paymentManager/components/PayWebViewModal";
import { SelectionBox } from "@/features/paymentManager/components/SelectionBox";
import { getPaymentMethodInfo } from "@/features/paymentManager/methodInfo";
import type { OnPageEnd } from "@/features/paymentManager/payWebPage";
import { getLookUpIdPO } from "@/features/paymentManager/store/lookUp";
import {
  isPaymentOutcomeCodeSuccessfully,
  OutcomeCodesKey,
  outcomeCodesSelector,
  paymentOutcomeCode
} from "@/features/paymentManager/store/outcomeCodes";
import {
  isPayableSelector,
  paymentStartPayloadSelector,
  pmSessionTokenSelector
} from "@/features/paymentManager/store/payment";
import {
  abortRunningPayment,
  type PaymentMethodType,
  paymentCompletedFailure,
  paymentCompletedSuccess,
  paymentExecuteStart,
  paymentWebViewEnd
} from "@/features/paymentManager/store/paymentsActions";
import {
  bancomatPayConfigSelector,
  isPaypalEnabledSelector
} from "@/features/paymentManager/store/wallet";
import { paymentMethodByIdSelector } from "@/features/paymentManager/store/wallets";
import { cleanTransactionDescription } from "@/features/payments/notices";
import { isTallixTestEnabledSelector } from "@/features/profile/store/persistedPreferences";
import { formatNumberCentsToAmount } from "@/i18n/amounts";
import { I18n } from "@/i18n/engine";
import { getLocalePrimaryWithFallback } from "@/i18n/locale";
import { openWebUrl } from "@/navigation/links/openLink";
import {
  navigateToPaymentChangeMethodScreen,
  navigateToPaymentPickPspScreen
} from "@/navigation/service/actions";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { alert } from "@/platform/alert";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { Body, H1, H4, Link } from "@/ui/classic/Text";
import { themeVariables, useGroundColors, ZelvoStyles } from "@/ui/classic/theme";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useBackGesture } from "@/ui/hooks/useBackGesture";
import { useOnceInFront, useWhenInFront } from "@/ui/hooks/useWhenInFront";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";
import { Overlay } from "@/ui/Overlay";

const euro = (cents: number) => formatNumberCentsToAmount(cents, true);

const typeOf = ({ paymentMethod }: LegacyWallet): PaymentMethodType =>
  paymentMethod && paymentMethod.kind !== "Bancomat" ? paymentMethod.kind : "Unknown";

/** An account pays through its own provider, a card through the chosen one. */
const providerOf = ({ paymentMethod, psp }: LegacyWallet, psps: ReadonlyArray<PspData>) => {
  if (isRawPayPal(paymentMethod)) {
    const own = psps.find(({ defaultPsp }) => defaultPsp);
    return { fee: own?.fee ?? 0, name: own?.ragioneSociale, privacyUrl: own?.privacyUrl };
  }
  return { fee: psp?.fixedCost.amount ?? 0, name: psp?.businessName };
};

/** The bank's page, as far as the app has a part in it: from the press that opens it to its end. */
const usePayPage = () => {
  const { dispatch, getState } = useZelvoStore();
  const navigation = useZelvoNavigation();
  const { rptId, idPayment, wallet, psps } = useScreenParams(ROUTES.PAYMENT_CONFIRM_PAYMENT_METHOD);
  const { idWallet } = wallet;
  const { fee } = providerOf(wallet, psps);
  const paymentMethodType = typeOf(wallet);

  const token = useZelvoSelector(pmSessionTokenSelector);
  const start = useZelvoSelector(paymentStartPayloadSelector);
  const sessionToken = start && isReady(token) ? token.value : undefined;
  const isOpen = sessionToken !== undefined;
  // a swipe would leave the bank's page without the question that back asks
  useBackGesture(!isOpen);

  const isPayable = () => isPayableSelector(getState(), idPayment);
  const pay = () => {
    const psp = psps.find(({ id }) => id === wallet.psp?.id);
    dispatch(
      paymentExecuteStart.request({
        idWallet,
        idPayment,
        language: getLocalePrimaryWithFallback(),
        provider: psp && { psp, wallet }
      })
    );
  };
  // a token may be old by the time the citizen is back: the page then asks for its own
  const [isPutOff, setPutOff] = useState(false);
  const putOff = useEffectEvent(() => {
    if (!isOpen) {
      setPutOff(start !== undefined);
      dispatch(paymentExecuteStart.cancel());
    }
  });
  useFocusEffect(useCallback(() => () => putOff(), []));
  useWhenInFront(isPutOff, () => {
    setPutOff(false);
    if (isPayable()) {
      pay();
    }
  });

  // a token that had failed before was for another page
  const knownToken = useRef(token);
  useEffect(() => {
    if (isError(token) && token !== knownToken.current) {
      ZelvoToast.error(I18n.t("global.actions.retry"));
    }
  }, [token]);

  const onceInFront = useOnceInFront();
  const giveUp = () => dispatch(abortRunningPayment({ isOutcomeTold: true }));
  const quit = {
    label: I18n.t("payment.abortWebView.confirm"),
    // a question may outlive the page
    onPress: () => {
      if (isPayable()) {
        giveUp();
        dispatch(paymentWebViewEnd({ reason: "USER_ABORT", paymentMethodType }));
      }
    }
  };

  const finish: OnPageEnd = outcome => {
    if (outcome && isPaymentOutcomeCodeSuccessfully(outcome, outcomeCodesSelector(getState()))) {
      dispatch(paymentCompletedSuccess({ kind: "COMPLETED", rptId }));
    } else {
      const outcomeCode = OutcomeCodesKey.is(outcome) ? outcome : undefined;
      dispatch(paymentCompletedFailure({ outcomeCode, paymentId: idPayment }));
    }
    dispatch(paymentWebViewEnd({ reason: "EXIT_PATH", paymentMethodType }));
    dispatch(paymentOutcomeCode({ outcome, paymentMethodType }));
    // the citizen may still be in their bank's app
    onceInFront(() => navigation.replace(ROUTES.PAYMENT_OUTCOMECODE_MESSAGE, { fee }));
  };

  return {
    isLoading: isLoading(token),
    sessionToken,
    pay,
    finish,
    quit,
    askToQuit: () =>
      alert.show(I18n.t("payment.abortWebView.title"), "", [
        { text: quit.label, style: "cancel", onPress: quit.onPress },
        { text: I18n.t("payment.abortWebView.cancel") }
      ]),
    goBack: () => {
      if (start && !isOpen) {
        dispatch(paymentExecuteStart.cancel());
      } else if (isPayable()) {
        askToCancelPayment(() => isPayable() && giveUp());
      } else {
        navigation.goBack();
      }
    }
  };
};

const Heading = ({ icon, text }: { icon: ZelvoIcon; text: string }) => (
  <View style={styles.heading}>
    <Icon name={icon} size={20} color={useGroundColors()("bluegrey")} />
    <H4 role="heading" style={ZelvoStyles.flex}>
      {text}
    </H4>
  </View>
);

export const ConfirmPaymentMethodScreen = () => {
  const { wallet, psps, ...payment } = useScreenParams(ROUTES.PAYMENT_CONFIRM_PAYMENT_METHOD);
  const { idWallet } = wallet;
  const { idPayment } = payment;
  const { importoSingoloVersamento, causaleVersamento = "" } = payment.verifica;
  const page = usePayPage();
  const isPayable = useZelvoSelector(state => isPayableSelector(state, idPayment));
  const lookUpId = useZelvoSelector(getLookUpIdPO);
  const isTest = useZelvoSelector(isTallixTestEnabledSelector);
  const method = useZelvoSelector(state => paymentMethodByIdSelector(state, idWallet));
  const isPaypalEnabled = useZelvoSelector(isPaypalEnabledSelector);
  const { payment: isBPayPaymentEnabled } = useZelvoSelector(bancomatPayConfigSelector);
  const info = getPaymentMethodInfo(method, { isPaypalEnabled, isBPayPaymentEnabled });
  const onGround = useGroundColors();

  const { fee, name, privacyUrl } = providerOf(wallet, psps);
  const amount = euro(importoSingoloVersamento);
  const total = euro(importoSingoloVersamento + fee);
  const cost = euro(fee);
  const psp = name
    ? `${I18n.t("wallet.ConfirmPayment.providedBy")} ${name}`
    : I18n.t("payment.noPsp");
  const reason = cleanTransactionDescription(causaleVersamento);
  const edit = I18n.t("wallet.ConfirmPayment.edit");
  const toEdit = I18n.t("wallet.ConfirmPayment.accessibility.edit");
  const costs = I18n.t("wallet.ConfirmPayment.accessibility.transactionCosts", { cost, psp });
  const pay = `${I18n.t("wallet.ConfirmPayment.pay")} ${total}`;
  return (
    <Overlay
      foreground={
        page.sessionToken && (
          <PayWebViewModal
            testID="payment"
            postUri={`${isTest ? tallixApiUrlPrefixTest : tallixApiUrlPrefix}/v3/webview/transactions/pay`}
            formData={{
              idWallet,
              idPayment,
              language: getLocalePrimaryWithFallback(),
              sessionToken: page.sessionToken,
              ...lookUpId
            }}
            showInfoHeader={isCreditCard(method)}
            finishPathName="/v3/webview/logout/bye"
            outcomeQueryparamName="outcome"
            modalHeaderTitle={I18n.t("wallet.challenge3ds.header")}
            onFinish={page.finish}
            onGoBack={page.askToQuit}
            quit={page.quit}
          />
        )
      }
    >
      <LoadingSpinnerOverlay isLoading={page.isLoading}>
        <BaseScreenComponent
          goBack={page.goBack}
          backButtonTestID="cancelPaymentButton"
          headerTitle={I18n.t("wallet.ConfirmPayment.header")}
          contextualHelpMarkdown={{ title: "wallet.whyAFee.title", body: "wallet.whyAFee.text" }}
          faqCategories={["payment"]}
        >
          <ScrollView contentContainerStyle={{ padding: themeVariables.contentPadding }}>
            <View
              accessible
              role="heading"
              accessibilityLabel={`${I18n.t("wallet.ConfirmPayment.total")} ${total}`}
              style={[styles.total, { borderColor: ZelvoColors[onGround("bluegreyLight")] }]}
            >
              <H1>{I18n.t("wallet.ConfirmPayment.total")}</H1>
              <H1>{total}</H1>
            </View>
            <VSpacer size={24} />
            <Heading icon="info" text={I18n.t("wallet.ConfirmPayment.paymentInformations")} />
            <VSpacer size={16} />
            <View accessible accessibilityLabel={`${reason}, ${amount}`}>
              {reason !== "" && <H4 numberOfLines={1}>{reason}</H4>}
              <Body>{amount}</Body>
            </View>
            <VSpacer size={24} />
            <Heading icon="creditCard" text={I18n.t("wallet.ConfirmPayment.payWith")} />
            <VSpacer size={16} />
            <SelectionBox
              logo={<View style={styles.logo}>{info.icon && <BrandImage icon={info.icon} />}</View>}
              mainText={info.caption}
              subText={info.subject}
              ctaText={edit}
              onPress={() => navigateToPaymentChangeMethodScreen(payment)}
              accessibilityLabel={`${info.accessibilityLabel}, ${toEdit}`}
            />
            <VSpacer size={24} />
            <Heading icon="tag" text={I18n.t("wallet.ConfirmPayment.transactionCosts")} />
            <VSpacer size={16} />
            {isRawPayPal(wallet.paymentMethod) ? (
              <SelectionBox mainText={cost} subText={psp} accessibilityLabel={costs} />
            ) : (
              <SelectionBox
                mainText={cost}
                subText={psp}
                ctaText={edit}
                onPress={() => navigateToPaymentPickPspScreen({ ...payment, wallet, psps })}
                accessibilityLabel={`${costs}, ${toEdit}`}
              />
            )}
            {privacyUrl !== undefined && (
              <>
                <VSpacer size={16} />
                <Body accessibilityRole="link" onPress={() => openWebUrl(privacyUrl)}>
                  {`${I18n.t("wallet.onboarding.paypal.paymentCheckout.privacyDisclaimer")} `}
                  <Link>{I18n.t("wallet.onboarding.paypal.paymentCheckout.privacyTerms")}</Link>
                </Body>
              </>
            )}
          </ScrollView>
          <FooterWithButtons
            type="SingleButton"
            primary={{
              type: "Solid",
              buttonProps: {
                label: pay,
                accessibilityLabel: pay,
                disabled: !isPayable,
                onPress: page.pay
              }
            }}
          />
        </BaseScreenComponent>
      </LoadingSpinnerOverlay>
    </Overlay>
  );
};

const styles = StyleSheet.create({
  total: {
    flexDirection: "row",
    flexWrap: "wrap",
    justifyContent: "space-between",
    paddingBottom: 16,
    borderBottomWidth: 1
  },
  heading: { flexDirection: "row", alignItems: "center", gap: 8 },
  logo: { width: 48, alignItems: "center" }
});
