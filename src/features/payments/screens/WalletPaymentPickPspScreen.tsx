import { useFocusEffect } from "@react-navigation/native";
import { useCallback, useMemo } from "react";
import * as pot from "@/core/pot";
import { GradientScrollView } from "@/design/GradientScrollView";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { RadioGroup } from "@/design/RadioGroup";
import { VSpacer } from "@/design/Spacers";
import { Body } from "@/design/Text";
import {
  getPaymentEventProperties,
  trackPaymentFeeSelected,
  trackPaymentFeeSelection
} from "@/features/payments/analytics";
import { getRadioItemsFromPspList } from "@/features/payments/checkoutItems";
import { WalletPspListSkeleton } from "@/features/payments/components/checkout/WalletPspListSkeleton";
import { useSortPspBottomSheet } from "@/features/payments/hooks/useSortPspBottomSheet";
import {
  selectPaymentPspAction,
  WalletPaymentStepEnum,
  walletPaymentSetCurrentStep
} from "@/features/payments/store/checkoutActions";
import {
  selectWalletPaymentCurrentStep,
  walletPaymentPspListSelector,
  walletPaymentSelectedPspSelector
} from "@/features/payments/store/checkoutSelectors";
import { paymentAnalyticsDataSelector } from "@/features/payments/store/history";
import { getSortedPspList } from "@/features/payments/store/pspList";
import { I18n } from "@/i18n/engine";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { PageTitle } from "@/ui/PageTitle";

const { PICK_PSP, CONFIRM_TRANSACTION } = WalletPaymentStepEnum;

export const WalletPaymentPickPspScreen = () => {
  const { dispatch, getState } = useZelvoStore();
  const offers = useZelvoSelector(walletPaymentPspListSelector);
  const chosen = useZelvoSelector(walletPaymentSelectedPspSelector);
  const { sortType, present, bottomSheet } = useSortPspBottomSheet();
  const sorted = useMemo(
    () => getSortedPspList(pot.getOrElse(offers, []), sortType),
    [offers, sortType]
  );

  useFocusEffect(
    useCallback(() => {
      const state = getState();
      if (pot.isStrictSome(offers) && selectWalletPaymentCurrentStep(state) === PICK_PSP) {
        trackPaymentFeeSelection({
          ...getPaymentEventProperties(paymentAnalyticsDataSelector(state)),
          preselected_psp_flag: walletPaymentSelectedPspSelector(state) ? "customer" : "none"
        });
      }
    }, [offers, getState])
  );

  const goOn = () => {
    trackPaymentFeeSelected(getPaymentEventProperties(paymentAnalyticsDataSelector(getState())));
    dispatch(walletPaymentSetCurrentStep(CONFIRM_TRANSACTION));
  };
  const isLoading = pot.isLoading(offers);

  return (
    <>
      <GradientScrollView
        primaryActionProps={
          chosen && {
            label: I18n.t("wallet.payment.psp.continueButton"),
            disabled: isLoading,
            loading: isLoading,
            onPress: goOn
          }
        }
      >
        <PageTitle>{I18n.t("wallet.payment.psp.title")}</PageTitle>
        <VSpacer size={16} />
        <Body>{I18n.t("wallet.payment.psp.description")}</Body>
        <Body>
          {I18n.t("wallet.payment.psp.taxDescription")}{" "}
          <Body weight="Semibold">{I18n.t("wallet.payment.psp.taxDescriptionBold")}</Body>
        </Body>
        <VSpacer size={16} />
        <ListItemHeader
          label={I18n.t("wallet.payment.psp.pspTitle")}
          endElement={{
            type: "buttonLink",
            componentProps: { label: I18n.t("wallet.payment.psp.pspSortButton"), onPress: present }
          }}
        />
        {isLoading ? (
          <WalletPspListSkeleton />
        ) : (
          <RadioGroup
            type="radioListItemWithAmount"
            items={getRadioItemsFromPspList(sorted, sortType === "default")}
            selectedItem={chosen?.idBundle}
            onPress={id => {
              const offer = sorted.find(({ idBundle }) => idBundle === id);
              if (offer) {
                dispatch(selectPaymentPspAction(offer));
              }
            }}
          />
        )}
      </GradientScrollView>
      {bottomSheet}
    </>
  );
};
