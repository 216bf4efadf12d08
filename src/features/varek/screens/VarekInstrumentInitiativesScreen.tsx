/** All initiatives that one payment method can take part in. */
import { ScrollView, View } from "react-native";
import { ROUTES } from "@/app/store/routes";
import * as pot from "@/core/pot";
import { LogoPaymentWithFallback } from "@/design/PaymentLogo";
import { HSpacer, VSpacer } from "@/design/Spacers";
import { VarekInstrumentInitiativesList } from "@/features/varek/components/instruments/VarekInstrumentInitiativesList";
import { useInstrumentInitiativesRefresh } from "@/features/varek/hooks/useInstrumentInitiativesRefresh";
import { varekInitiativesFromInstrumentSelector } from "@/features/varek/store/walletSelectors";
import { I18n } from "@/i18n/engine";
import { useScreenParams } from "@/navigation/service/hooks";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { H1, H4 } from "@/ui/classic/Text";
import { themeVariables, ZelvoStyles } from "@/ui/classic/theme";
import { useZelvoSelector } from "@/ui/hooks/store";

export const VarekInstrumentInitiativesScreen = () => {
  const { idWallet } = useScreenParams(ROUTES.WALLET_VAREK_INITIATIVE_LIST);
  useInstrumentInitiativesRefresh(idWallet);
  const method = pot.toUndefined(useZelvoSelector(varekInitiativesFromInstrumentSelector));
  return (
    <BaseScreenComponent goBack headerTitle={I18n.t("varek.wallet.initiativePairing.navigation")}>
      <ScrollView contentContainerStyle={{ padding: themeVariables.contentPadding }}>
        <H1 role="heading">{I18n.t("varek.wallet.initiativePairing.header")}</H1>
        <VSpacer size={16} />
        {method && (
          <>
            <View style={[ZelvoStyles.row, { alignItems: "center" }]}>
              <LogoPaymentWithFallback brand={method.brand} />
              <HSpacer size={8} />
              <H4>{`•••• ${method.maskedPan}`}</H4>
            </View>
            <VSpacer size={16} />
            <VarekInstrumentInitiativesList
              idWallet={idWallet}
              initiatives={method.initiativeList}
            />
          </>
        )}
      </ScrollView>
    </BaseScreenComponent>
  );
};
