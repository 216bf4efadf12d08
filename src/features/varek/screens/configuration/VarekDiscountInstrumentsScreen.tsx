/*
 * Shows two ways to authorise a discount payment, a code for the identity card and the app, and
 * lets the citizen switch the first. The store is refreshed while the screen has the focus, and
 * what the switch shows is derived from the store. Turning it on leads to the screens where a code
 * is made; turning it off asks for the linked code to be deleted. The app's row gets no value and
 * no handler, as there is nothing to change about it here.
 */
import { useFocusEffect } from "@react-navigation/native";
import { useCallback } from "react";
import { ScrollView, StyleSheet } from "react-native";
import * as pot from "@/core/pot";
import { ZelvoStyles, ZelvoVisualCostants } from "@/design/constants";
import { Divider } from "@/design/Divider";
import { VSpacer } from "@/design/Spacers";
import { VarekDiscountInstrumentEnrollmentSwitch } from "@/features/varek/components/configuration/VarekDiscountInstrumentEnrollmentSwitch";
import { useVarekInfoCieBottomSheet } from "@/features/varek/hooks/useVarekInfoCieBottomSheet";
import {
  isLoadingDiscountInitiativeInstrumentsSelector,
  varekDiscountInitiativeInstrumentsSelector,
  varekInitiativePaymentMethodsSelector,
  varekIsLoadingInitiativeInstrumentSelector
} from "@/features/varek/store/configuration";
import {
  varekInitiativeInstrumentDelete,
  varekInitiativeInstrumentsRefreshStart,
  varekInitiativeInstrumentsRefreshStop
} from "@/features/varek/store/configurationActions";
import { VarekCodeRoutes, VarekConfigurationRoutes } from "@/features/varek/store/routes";
import { I18n } from "@/i18n/engine";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { TopScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { Body, H1 } from "@/ui/classic/Text";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";
import { useContentWithFF } from "@/ui/hooks/useContentWithFF";
import { useFirstRender } from "@/ui/hooks/useOnFirstRender";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { LoadingSpinnerOverlay } from "@/ui/LoadingSpinnerOverlay";

/** Keeps the list up to date while the screen is in front. */
const useInstrumentsRefresh = (initiativeId: string) => {
  const dispatch = useZelvoDispatch();
  // Runs its effect again whenever it is given a new function while the screen is focused, so
  // `useCallback` is needed: without it, each render would stop the refresh and start it anew.
  // When `initiativeId` does change, the cleanup stops the old refresh before the new one starts.
  useFocusEffect(
    useCallback(() => {
      dispatch(varekInitiativeInstrumentsRefreshStart({ initiativeId }));
      // Called when the screen loses the focus as well as when it unmounts, so the refresh doesn't
      // go on behind another screen.
      return () => {
        dispatch(varekInitiativeInstrumentsRefreshStop());
      };
    }, [dispatch, initiativeId])
  );
};

/** How the citizen authorises what a discount pays at a merchant's. */
export const VarekDiscountInstrumentsScreen = () => {
  const { initiativeId, initiativeName = "" } = useScreenParams(
    VarekConfigurationRoutes.VAREK_CONFIGURATION_DISCOUNT_INSTRUMENTS
  );
  const dispatch = useZelvoDispatch();
  const { navigate } = useZelvoNavigation();
  const { present, bottomSheet } = useVarekInfoCieBottomSheet();
  useInstrumentsRefresh(initiativeId);
  // what is held before the request goes out may be another initiative's
  const isFirstRender = useFirstRender();
  // Not enough by itself to cover the first render: focus effects run after it, so the refresh
  // hasn't been asked for yet and this may still be false. The overlay therefore shows for either
  // flag.
  const isLoading = useZelvoSelector(isLoadingDiscountInitiativeInstrumentsSelector);
  // Three cases matter for the switch. With neither a list nor an error, it is busy. After an
  // error such as a timeout with no list held, it is off but can be used. With a list, it is on if
  // the code is in it.
  const instruments = useZelvoSelector(varekInitiativePaymentMethodsSelector);
  // one that can't be read counts as empty
  const isUnknown = pot.isNone(instruments) && !pot.isError(instruments);
  const code = useZelvoSelector(varekDiscountInitiativeInstrumentsSelector).find(
    ({ instrumentType }) => instrumentType === "VAREKCODE"
  );
  // The removal selector takes an id on every render, whether a code is linked or not. The
  // fallback doesn't reach a delete request, since `change` sends one only when `code` exists.
  const instrumentId = code?.instrumentId ?? "";
  const newCode = useContentWithFF("varek.initiative.cie.bottomSheet.featureThree");
  // Follows the deletion of this one instrument, and keeps the switch busy while it is under way.
  const removal = useZelvoSelector(state =>
    varekIsLoadingInitiativeInstrumentSelector(state, instrumentId)
  );

  // Doesn't turn the switch itself, whose value is `code !== undefined`: it moves once the store's
  // list gains or loses the code. If the citizen turns it on and leaves the next screens without
  // making a code, it is still off on return. Turning it off without a code does nothing.
  const change = (isOn: boolean) => {
    if (isOn) {
      // The outer name is the navigator's; `screen` and `params` are for the screen inside it.
      navigate(VarekCodeRoutes.VAREK_CODE_MAIN, {
        screen: VarekCodeRoutes.VAREK_CODE_ONBOARDING,
        params: { initiativeId }
      });
    } else if (code) {
      dispatch(varekInitiativeInstrumentDelete.request({ initiativeId, instrumentId }));
    }
  };
  return (
    <TopScreenComponent goBack contextualHelp={emptyContextualHelp}>
      <LoadingSpinnerOverlay isLoading={isLoading || isFirstRender} loadingOpacity={1}>
        <ScrollView style={ZelvoStyles.flex} contentContainerStyle={styles.content}>
          <H1 role="heading">{I18n.t("varek.configuration.instruments.paymentMethods.header")}</H1>
          <VSpacer size={8} />
          <Body>
            {I18n.t("varek.configuration.instruments.paymentMethods.body", { initiativeName })}
          </Body>
          <VSpacer size={16} />
          <VarekDiscountInstrumentEnrollmentSwitch
            instrumentType="VAREKCODE"
            value={code !== undefined}
            status={code?.status}
            // the code may have been made on another phone, and never have shown there
            hint={code && newCode}
            isLoading={isUnknown || pot.isLoading(removal)}
            onPressAction={present}
            onValueChange={change}
          />
          <Divider />
          <VarekDiscountInstrumentEnrollmentSwitch instrumentType="APP_ZELVO_PAYMENT" />
        </ScrollView>
      </LoadingSpinnerOverlay>
      {bottomSheet}
    </TopScreenComponent>
  );
};

const styles = StyleSheet.create({
  content: { padding: ZelvoVisualCostants.appMarginDefault }
});
