/** Through whom the citizen's PayPal account is to pay. */
import { useEffect, useState } from "react";
import { ScrollView } from "react-native";
import { getValue, isError } from "@/core/remoteValue";
import { FooterWithButtons } from "@/design/BlockButtons";
import { VSpacer } from "@/design/Spacers";
import { PspListHeader } from "@/features/paymentManager/components/paypal/PspListHeader";
import { PspRadioItem } from "@/features/paymentManager/components/paypal/PspRadioItem";
import { RadioButtonList } from "@/features/paymentManager/components/RadioButtonList";
import { PAYPAL_ROUTES } from "@/features/paymentManager/store/onboardingRoutes";
import { payPalPspSelector } from "@/features/paymentManager/store/paypal";
import {
  searchPaypalPsp,
  walletAddPaypalBack,
  walletAddPaypalCancel,
  walletAddPaypalPspSelected,
  type ZelvoPayPalPsp
} from "@/features/paymentManager/store/paypalActions";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { LoadingErrorComponent } from "@/ui/classic/LoadingErrorComponent";
import { Body, H1, Link } from "@/ui/classic/Text";
import { themeVariables } from "@/ui/classic/theme";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useBackGesture } from "@/ui/hooks/useBackGesture";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";

const Explanation = () => {
  const { present, bottomSheet } = useZelvoBottomSheetAutoresizableModal({
    title: I18n.t("wallet.onboarding.paypal.selectPsp.whatIsPspBottomSheet.title"),
    component: <Body>{I18n.t("wallet.onboarding.paypal.selectPsp.whatIsPspBottomSheet.body")}</Body>
  });
  return (
    <>
      <Link onPress={present}>{I18n.t("wallet.onboarding.paypal.selectPsp.link")}</Link>
      {bottomSheet}
    </>
  );
};

const Choice = ({ psps }: { psps: ReadonlyArray<ZelvoPayPalPsp> }) => {
  const dispatch = useZelvoDispatch();
  const { navigate } = useZelvoNavigation();
  const [chosenId, setChosenId] = useState(psps.length === 1 ? psps[0]?.id : undefined);
  const chosen = psps.find(({ id }) => id === chosenId);
  const cancel = I18n.t("global.buttons.cancel");
  const proceed = I18n.t("global.buttons.continue");
  return (
    <>
      <ScrollView contentContainerStyle={{ padding: themeVariables.contentPadding }}>
        <H1 role="heading">{I18n.t("wallet.onboarding.paypal.selectPsp.title")}</H1>
        <VSpacer size={8} />
        <Body>{I18n.t("wallet.onboarding.paypal.selectPsp.body")}</Body>
        <Explanation />
        <VSpacer size={24} />
        <PspListHeader
          left={I18n.t("wallet.onboarding.paypal.selectPsp.leftColumnTitle")}
          right={I18n.t("wallet.onboarding.paypal.selectPsp.rightColumnTitle")}
        />
        <RadioButtonList
          items={psps.map(psp => ({
            id: psp.id,
            body: <PspRadioItem psp={psp} />,
            accessibilityLabel: psp.name
          }))}
          selectedItem={chosenId}
          onPress={setChosenId}
        />
      </ScrollView>
      <FooterWithButtons
        type="TwoButtonsInlineThird"
        primary={{
          type: "Outline",
          buttonProps: {
            label: cancel,
            accessibilityLabel: cancel,
            onPress: () => dispatch(walletAddPaypalCancel())
          }
        }}
        secondary={{
          type: "Solid",
          buttonProps: {
            label: proceed,
            accessibilityLabel: proceed,
            disabled: !chosen,
            onPress: () => {
              if (chosen) {
                dispatch(walletAddPaypalPspSelected(chosen));
                navigate(PAYPAL_ROUTES.ONBOARDING.CHECKOUT);
              }
            }
          }
        }}
      />
    </>
  );
};

export const PayPalPspSelectionScreen = () => {
  const dispatch = useZelvoDispatch();
  const found = useZelvoSelector(payPalPspSelector);
  const psps = getValue(found);
  const search = () => dispatch(searchPaypalPsp.request());
  useEffect(() => {
    dispatch(searchPaypalPsp.request());
  }, [dispatch]);
  // back leaves the flow, not only this screen
  useBackGesture(false);
  return (
    <BaseScreenComponent
      goBack={() => dispatch(walletAddPaypalBack())}
      headerTitle={I18n.t("wallet.onboarding.paypal.headerTitle")}
      contextualHelp={emptyContextualHelp}
    >
      {psps ? (
        <Choice psps={psps} />
      ) : (
        <LoadingErrorComponent
          isLoading={!isError(found)}
          loadingCaption={I18n.t("global.remoteStates.loading")}
          onRetry={search}
        />
      )}
    </BaseScreenComponent>
  );
};
