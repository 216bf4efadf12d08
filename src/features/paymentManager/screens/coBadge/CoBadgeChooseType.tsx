/** Whether a card works online tells how it can be added. */
import { Fragment } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { FooterWithButtons } from "@/design/BlockButtons";
import { Divider } from "@/design/Divider";
import { Icon } from "@/design/Icon";
import { VSpacer } from "@/design/Spacers";
import { walletAddCoBadgeStart } from "@/features/paymentManager/store/coBadgeActions";
import { WALLET_ONBOARDING_COBADGE_ROUTES } from "@/features/paymentManager/store/onboardingRoutes";
import { I18n } from "@/i18n/engine";
import { navigateBack, navigateToWalletAddCreditCard } from "@/navigation/service/actions";
import { useScreenParams, useZelvoNavigation } from "@/navigation/service/hooks";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { TouchableDefaultOpacity } from "@/ui/classic/controls";
import { Body, H1, H3, H5 } from "@/ui/classic/Text";
import { themeVariables, useGroundColors } from "@/ui/classic/theme";
import { useZelvoDispatch } from "@/ui/hooks/store";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";

const TEXTS = "wallet.onboarding.coBadge.chooseType";

export const CoBadgeChooseType = () => {
  const dispatch = useZelvoDispatch();
  const { goBack } = useZelvoNavigation();
  const onGround = useGroundColors();
  const { abi, legacyAddCreditCardBack = 0 } =
    useScreenParams(WALLET_ONBOARDING_COBADGE_ROUTES.CHOOSE_TYPE) ?? {};
  const search = () => dispatch(walletAddCoBadgeStart(abi));
  const addCreditCard = () => {
    for (let left = 0; left < legacyAddCreditCardBack; left++) {
      navigateBack();
    }
    navigateToWalletAddCreditCard({ inPayment: undefined });
  };
  const cancel = I18n.t("global.buttons.cancel");
  const paths = [
    ["enabled", addCreditCard],
    ["disabled", search],
    ["unknown", search]
  ] as const;
  return (
    <BaseScreenComponent
      goBack
      headerTitle={I18n.t("wallet.onboarding.coBadge.headerTitle")}
      contextualHelp={emptyContextualHelp}
    >
      <ScrollView contentContainerStyle={{ padding: themeVariables.contentPadding }}>
        <H1 role="heading">{I18n.t(`${TEXTS}.title`)}</H1>
        <VSpacer size={8} />
        <Body>{I18n.t(`${TEXTS}.description`)}</Body>
        <VSpacer size={16} />
        {paths.map(([path, onPress], index) => (
          <Fragment key={path}>
            {index > 0 && <Divider />}
            <TouchableDefaultOpacity
              accessibilityRole="button"
              onPress={onPress}
              style={styles.row}
            >
              <View style={styles.texts}>
                <H3>{I18n.t(`${TEXTS}.path.${path}.title`)}</H3>
                <H5 weight="Regular" color={onGround("bluegrey")}>
                  {I18n.t(`${TEXTS}.path.${path}.description`)}
                </H5>
              </View>
              <Icon name="chevronRightListItem" size={24} color="blue" />
            </TouchableDefaultOpacity>
          </Fragment>
        ))}
      </ScrollView>
      <FooterWithButtons
        type="SingleButton"
        primary={{
          type: "Solid",
          buttonProps: { label: cancel, accessibilityLabel: cancel, onPress: goBack }
        }}
      />
    </BaseScreenComponent>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", columnGap: 16, paddingVertical: 16 },
  texts: { flex: 1 }
});
