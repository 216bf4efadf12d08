import { ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import Svg, { Circle } from "react-native-svg";
import { FooterWithButtons } from "@/design/BlockButtons";
import { ZelvoColors } from "@/design/colors";
import { LogoPayment } from "@/design/PaymentLogo";
import { PAYPAL_ROUTES } from "@/features/paymentManager/store/onboardingRoutes";
import {
  walletAddPaypalBack,
  walletAddPaypalCancel
} from "@/features/paymentManager/store/paypalActions";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { BaseScreenComponent } from "@/ui/classic/BaseScreenComponent";
import { InfoScreenComponent } from "@/ui/classic/InfoScreenComponent";
import { useZelvoDispatch } from "@/ui/hooks/store";
import { emptyContextualHelp } from "@/ui/hooks/useStartSupportRequest";
import { SectionStatusComponent } from "@/ui/SectionStatus";

const PayPalLogoBackdropSvg = ({ size }: { size: number }) => (
  <Svg width={size} height={size} viewBox="0 0 207 206">
    <Circle cx={103.5} cy={103} r={103} fill={ZelvoColors["blueZelvo-50"]} />
  </Svg>
);

const LARGEST = 206;

const Picture = () => {
  const size = Math.min(LARGEST, useWindowDimensions().width * 0.6);
  return (
    <View aria-hidden>
      <PayPalLogoBackdropSvg size={size} />
      <View style={styles.logo}>
        <LogoPayment name="payPal" size={size * 0.4} />
      </View>
    </View>
  );
};

export const PayPalStartOnboardingScreen = () => {
  const dispatch = useZelvoDispatch();
  const { navigate } = useZelvoNavigation();
  const cancel = I18n.t("global.buttons.cancel");
  const proceed = I18n.t("global.buttons.continue");
  return (
    <BaseScreenComponent
      goBack={() => dispatch(walletAddPaypalBack())}
      headerTitle={I18n.t("wallet.onboarding.paypal.headerTitle")}
      contextualHelp={emptyContextualHelp}
    >
      <ScrollView contentContainerStyle={styles.content}>
        <InfoScreenComponent
          image={<Picture />}
          title={I18n.t("wallet.onboarding.paypal.start.title")}
          body={I18n.t("wallet.onboarding.paypal.start.body")}
        />
      </ScrollView>
      <SectionStatusComponent sectionKey="paypal" />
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
            onPress: () => navigate(PAYPAL_ROUTES.ONBOARDING.SEARCH_PSP)
          }
        }}
      />
    </BaseScreenComponent>
  );
};

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  logo: { ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center" }
});
