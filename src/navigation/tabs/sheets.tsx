/** What the plus and the gear of the first-level headers offer. */
import { FlatList, StyleSheet } from "react-native";
import { isTallixSupportedSelector } from "@/app/status/store/versionInfo";
import { ROUTES } from "@/app/store/routes";
import { ZelvoVisualCostants } from "@/design/constants";
import { Divider } from "@/design/Divider";
import { ListItemNav } from "@/design/listItems/ListItemNav";
import { VSpacer } from "@/design/Spacers";
import { BONUS_ROUTES } from "@/features/bonus/store/routes";
import { I18n } from "@/i18n/engine";
import { navigateToWalletAddPaymentMethod } from "@/navigation/service/actions";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { NavigationService } from "@/navigation/service/NavigationService";
import { navigateAction, type PlainScreen } from "@/navigation/service/screens";
import { useZelvoSelector } from "@/ui/hooks/store";
import { type BottomSheet, useZelvoBottomSheetAutoresizableModal } from "@/ui/sheets/bottomSheet";

interface Row {
  readonly value: string;
  readonly description: string;
  readonly testID: string;
  readonly onPress: () => void;
}

const useRowsSheet = (
  names: { title: string; accessibilityLabel?: string },
  rows: ReadonlyArray<Row>
): BottomSheet => {
  const sheet = useZelvoBottomSheetAutoresizableModal({
    ...names,
    component: (
      <FlatList
        scrollEnabled={false}
        style={styles.list}
        contentContainerStyle={styles.rows}
        data={rows}
        keyExtractor={({ value }) => value}
        renderItem={({ item: { onPress, ...row } }) => (
          <ListItemNav
            {...row}
            accessibilityLabel={row.value}
            onPress={() => sheet.dismiss(onPress)}
          />
        )}
        ItemSeparatorComponent={Divider}
        ListFooterComponent={VSpacer}
      />
    )
  });
  return sheet;
};

export const useServicesHomeBottomSheet = () => {
  const navigation = useZelvoNavigation();
  const toProfile = (screen: PlainScreen) => () =>
    navigation.navigate(ROUTES.PROFILE_NAVIGATOR, { screen });
  return useRowsSheet({ title: "", accessibilityLabel: I18n.t("global.buttons.settings") }, [
    {
      value: I18n.t("services.home.bottomSheet.content.servicesPreferences.value"),
      description: I18n.t("services.home.bottomSheet.content.servicesPreferences.description"),
      testID: "navigate-to-services-preferences",
      onPress: toProfile(ROUTES.PROFILE_PREFERENCES_SERVICES)
    },
    {
      value: I18n.t("services.home.bottomSheet.content.settings.value"),
      description: I18n.t("services.home.bottomSheet.content.settings.description"),
      testID: "navigate-to-settings-main",
      onPress: toProfile(ROUTES.SETTINGS_MAIN)
    }
  ]);
};

export const navigateToAvailableBonusListScreen = () =>
  NavigationService.dispatchNavigationAction(
    navigateAction(ROUTES.WALLET_NAVIGATOR, {
      screen: BONUS_ROUTES.MAIN,
      params: { screen: BONUS_ROUTES.BONUS_AVAILABLE_LIST }
    })
  );

export const useWalletHomeHeaderBottomSheet = () => {
  const method = {
    value: I18n.t("wallet.paymentMethod"),
    description: I18n.t("wallet.paymentMethodDesc"),
    testID: "wallet.paymentMethod",
    onPress: () =>
      navigateToWalletAddPaymentMethod({
        keyFrom: NavigationService.getCurrentRouteKey()
      })
  };
  const bonus = {
    value: I18n.t("wallet.methods.bonus.name"),
    description: I18n.t("wallet.methods.bonus.description"),
    testID: "bonusNameTestId",
    onPress: navigateToAvailableBonusListScreen
  };
  // the page behind the sheet says that the app is too old for methods
  const canPay = useZelvoSelector(isTallixSupportedSelector);
  return useRowsSheet({ title: I18n.t("global.buttons.add") }, canPay ? [method, bonus] : [bonus]);
};

const margin = ZelvoVisualCostants.appMarginDefault;

// the dividers run from edge to edge
const styles = StyleSheet.create({
  list: { marginHorizontal: -margin },
  rows: { paddingHorizontal: margin }
});
