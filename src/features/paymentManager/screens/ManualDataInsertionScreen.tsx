/** The codes of a notice, typed as they are printed on it. */
import { useEffect, useEffectEvent, useState } from "react";
import { Keyboard, ScrollView } from "react-native";
import * as pot from "@/core/pot";
import { FooterWithButtons } from "@/design/BlockButtons";
import { VSpacer } from "@/design/Spacers";
import { alertNoPayablePaymentMethods } from "@/features/paymentManager/alerts";
import { CodesPositionManualPaymentModal } from "@/features/paymentManager/components/CodesPositionManualPaymentModal";
import { useValidityBorder } from "@/features/paymentManager/hooks/useValidityBorder";
import { paymentInitializeState } from "@/features/paymentManager/store/paymentsActions";
import {
  getWalletsById,
  withPaymentFeatureSelector
} from "@/features/paymentManager/store/wallets";
import { fetchWalletsRequestWithExpBackoff } from "@/features/paymentManager/store/walletsActions";
import {
  decodeOrganizationFiscalCode,
  decodePaymentNoticeNumber
} from "@/features/payments/typedCodes";
import { I18n } from "@/i18n/engine";
import {
  navigateToPaymentTransactionSummaryScreen,
  navigateToWalletAddPaymentMethod
} from "@/navigation/service/actions";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { NavigationService } from "@/navigation/service/NavigationService";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { LabelledItem } from "@/ui/classic/LabelledItem";
import { Body, H1, Link } from "@/ui/classic/Text";
import { themeVariables } from "@/ui/classic/theme";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";
import { AboveKeyboard } from "@/ui/keyboard";
import { useLightModal } from "@/ui/LightModal";

/** Offers to add a method, once it is known that none can pay. */
const useMethodOffer = () => {
  const { dispatch, getState } = useZelvoStore();
  const areMethodsKnown = pot.isSome(useZelvoSelector(getWalletsById));
  const [isOffered, setOffered] = useState(false);
  const load = useEffectEvent(() => {
    if (pot.isNone(getWalletsById(getState()))) {
      dispatch(fetchWalletsRequestWithExpBackoff());
    }
  });
  useEffect(() => load(), []);
  useWhenInFront(areMethodsKnown && !isOffered, () => {
    setOffered(true);
    if (withPaymentFeatureSelector(getState(), new Date()).length === 0) {
      alertNoPayablePaymentMethods(() => navigateToWalletAddPaymentMethod({ isForNotice: true }));
    }
  });
};

interface CodeProps {
  label: string;
  mask: string;
  value: string;
  /** nothing while none is typed */
  isValid: boolean | undefined;
  onChangeText: (text: string) => void;
  testID: string;
}

const Code = ({ label, isValid, testID, ...input }: CodeProps) => (
  <LabelledItem
    label={label}
    accessibilityLabel={label}
    isValid={isValid}
    overrideBorderColor={useValidityBorder()(isValid)}
    testID={testID}
    inputMaskProps={{
      ...input,
      includeRawValueInChangeText: true,
      keyboardType: "numeric",
      returnKeyType: "done"
    }}
  />
);

export const ManualDataInsertionScreen = () => {
  const { dispatch } = useZelvoStore();
  const { goBack } = useZelvoNavigation();
  const { showModal, hideModal } = useLightModal();
  const [noticeText, setNoticeText] = useState("");
  const [entityText, setEntityText] = useState("");
  const paymentNoticeNumber = decodePaymentNoticeNumber(noticeText);
  const organizationFiscalCode = decodeOrganizationFiscalCode(entityText);
  useMethodOffer();

  const showSample = () => {
    Keyboard.dismiss();
    const stop = NavigationService.onceLeft(hideModal);
    showModal(
      <CodesPositionManualPaymentModal
        onCancel={() => {
          stop();
          hideModal();
        }}
      />
    );
  };
  const proceedToSummary = () => {
    if (paymentNoticeNumber && organizationFiscalCode) {
      Keyboard.dismiss();
      dispatch(paymentInitializeState());
      navigateToPaymentTransactionSummaryScreen({
        rptId: { paymentNoticeNumber, organizationFiscalCode },
        // typed codes name no amount
        initialAmount: "1",
        paymentStartOrigin: "manual_insertion"
      });
    }
  };
  const back = I18n.t("global.buttons.back");
  const go = I18n.t("global.buttons.continue");
  return (
    <BaseScreenComponent
      goBack
      headerTitle={I18n.t("wallet.insertManually.header")}
      contextualHelpMarkdown={{
        title: "wallet.insertManually.contextualHelpTitle",
        body: "wallet.insertManually.contextualHelpContent"
      }}
      faqCategories={["wallet_insert_notice_data"]}
    >
      <AboveKeyboard hasFooter>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={{ padding: themeVariables.contentPadding }}
        >
          <H1 role="heading">{I18n.t("wallet.insertManually.title")}</H1>
          <VSpacer size={8} />
          <Body>{I18n.t("wallet.insertManually.info")}</Body>
          <VSpacer size={8} />
          <Link onPress={showSample}>{I18n.t("wallet.insertManually.link")}</Link>
          <VSpacer size={24} />
          <Code
            testID="noticeCode"
            label={I18n.t("wallet.insertManually.noticeCode")}
            mask="9999 9999 9999 9999 99"
            value={noticeText}
            isValid={noticeText ? paymentNoticeNumber !== undefined : undefined}
            onChangeText={setNoticeText}
          />
          <VSpacer size={16} />
          <Code
            testID="entityCode"
            label={I18n.t("wallet.insertManually.entityCode")}
            mask="99999999999"
            value={entityText}
            isValid={entityText ? organizationFiscalCode !== undefined : undefined}
            onChangeText={setEntityText}
          />
        </ScrollView>
        <FooterWithButtons
          type="TwoButtonsInlineHalf"
          primary={{
            type: "Outline",
            buttonProps: { label: back, accessibilityLabel: back, onPress: goBack }
          }}
          secondary={{
            type: "Solid",
            buttonProps: {
              label: go,
              accessibilityLabel: go,
              disabled: !paymentNoticeNumber || !organizationFiscalCode,
              onPress: proceedToSummary
            }
          }}
        />
      </AboveKeyboard>
    </BaseScreenComponent>
  );
};
