import * as O from "fp-ts/Option";
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { ROUTES } from "@/app/store/routes";
import * as pot from "@/core/pot";
import { withEmailBreak } from "@/core/text";
import { FooterWithButtons } from "@/design/BlockButtons";
import { Pictogram } from "@/design/Pictogram";
import { KORVEL_ROUTES } from "@/features/korvel/store/routes";
import { OutcomeCodeMessageComponent } from "@/features/paymentManager/components/OutcomeCodeMessageComponent";
import { lastPaymentOutcomeCodeSelector } from "@/features/paymentManager/store/outcomeCodes";
import {
  entrypointRouteSelector,
  paymentVerificaSelector
} from "@/features/paymentManager/store/payment";
import {
  backToEntrypointPayment,
  paymentInitializeState
} from "@/features/paymentManager/store/paymentsActions";
import { WalletPaymentFeebackBanner } from "@/features/payments/components/checkout/WalletPaymentFeebackBanner";
import { profileEmailSelector } from "@/features/profile/store/profile";
import { formatNumberCentsToAmount } from "@/i18n/amounts";
import { I18n } from "@/i18n/engine";
import { openWebUrl } from "@/navigation/links/openLink";
import { useScreenParams } from "@/navigation/service/hooks";
import { NavigationService } from "@/navigation/service/NavigationService";
import { InfoScreenComponent } from "@/ui/classic/InfoScreenComponent";
import { Body } from "@/ui/classic/Text";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useBackGesture } from "@/ui/hooks/useBackGesture";
import { useHardwareBackButton } from "@/ui/hooks/useHardwareBackButton";
import { paymentsFaqUrl } from "@/ui/webPages";

const Paid = () => {
  const { getState } = useZelvoStore();
  const { fee } = useScreenParams(ROUTES.PAYMENT_OUTCOMECODE_MESSAGE);
  const email = O.toUndefined(useZelvoSelector(profileEmailSelector));
  // another payment may begin over this screen
  const [notice] = useState(() => pot.toUndefined(paymentVerificaSelector(getState())));
  return (
    <ScrollView contentContainerStyle={styles.filling}>
      <InfoScreenComponent
        image={<Pictogram name="completed" size={120} />}
        title={
          notice
            ? I18n.t("payment.paidConfirm", {
                amount: formatNumberCentsToAmount(notice.importoSingoloVersamento + fee, true)
              })
            : I18n.t("wallet.outcomeMessage.payment.success.title")
        }
        body={
          <>
            <Body style={styles.receipt}>
              {I18n.t("wallet.outcomeMessage.payment.success.description1")}
              <Body weight="Bold">{`\n${withEmailBreak(email ?? "")}\n`}</Body>
              {I18n.t("wallet.outcomeMessage.payment.success.description2")}
            </Body>
            <View style={styles.banner}>
              <WalletPaymentFeebackBanner />
            </View>
          </>
        }
      />
    </ScrollView>
  );
};

const useClosing = () => {
  const { dispatch, getState } = useZelvoStore();
  return () => {
    if (entrypointRouteSelector(getState())?.name === KORVEL_ROUTES.MESSAGE_DETAILS) {
      dispatch(backToEntrypointPayment());
    } else {
      NavigationService.close([ROUTES.WALLET_NAVIGATOR], { screen: ROUTES.WALLET_HOME });
      dispatch(paymentInitializeState());
    }
  };
};

const PaidFooter = () => {
  const close = useClosing();
  const label = I18n.t("wallet.outcomeMessage.cta.close");
  return (
    <FooterWithButtons
      type="SingleButton"
      primary={{
        type: "Outline",
        buttonProps: { label, accessibilityLabel: label, onPress: close }
      }}
    />
  );
};

/** How a payment has ended. */
export const PaymentOutcomeCodeMessage = () => {
  const { outcomeCode } = useZelvoSelector(lastPaymentOutcomeCodeSelector);
  const close = useClosing();
  useHardwareBackButton(() => {
    close();
    return true;
  });
  useBackGesture(false);
  return (
    outcomeCode && (
      <OutcomeCodeMessageComponent
        outcomeCode={outcomeCode}
        successComponent={Paid}
        successFooter={PaidFooter}
        onClose={close}
        onLearnMore={() => openWebUrl(paymentsFaqUrl)}
      />
    )
  );
};

const styles = StyleSheet.create({
  filling: { flexGrow: 1 },
  receipt: { textAlign: "center" },
  banner: { alignSelf: "stretch" }
});
