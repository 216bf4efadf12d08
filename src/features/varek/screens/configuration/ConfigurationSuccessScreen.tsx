/*
 * Closes the configuration with a confirmation whose text and buttons depend on whether the
 * citizen linked payment instruments or skipped them. That is read from the configuration machine
 * through a selector, and going on is reported back to it as a `next` event, so what comes after
 * isn't decided here. The exception is adding a payment method, which leaves by navigation and
 * sends the machine nothing.
 */
import { ScrollView, StyleSheet, View } from "react-native";
import { SafeAreaView } from "react-native-safe-area-context";
import { ROUTES } from "@/app/store/routes";
import { ButtonOutline, ButtonSolid } from "@/design/Button";
import { ZelvoStyles, ZelvoVisualCostants } from "@/design/constants";
import { useBottomMargins } from "@/design/footerMeasurements";
import { Pictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import {
  selectAreInstrumentsSkipped,
  useConfigurationSelector,
  useConfigurationSend
} from "@/features/varek/configuration";
import { I18n } from "@/i18n/engine";
import { useReplaceNavigator } from "@/navigation/service/hooks";
import { Body, H3 } from "@/ui/classic/Text";

/**
 * Root of the translation keys. They are put together at run time, so a search for a whole key,
 * such as the one that ends in `associationSuccess.body`, won't lead here.
 */
const texts = "varek.configuration.associationSuccess";

export const ConfigurationSuccessScreen = () => {
  const send = useConfigurationSend();
  const replaceConfiguration = useReplaceNavigator();
  const areSkipped = useConfigurationSelector(selectAreInstrumentsSkipped);
  // Goes in as `paddingBottom`, which is more specific than the `padding` of `styles.buttons`: it
  // replaces the bottom side only, and the other three keep the default margin.
  const { bottomMargin } = useBottomMargins(false);
  // Shared by the skip and the continue button, which are one and the same step to the machine.
  const goOn = () => send({ type: "next" });
  return (
    <SafeAreaView edges={["top"]} style={ZelvoStyles.flex}>
      <ScrollView centerContent contentContainerStyle={styles.content}>
        <Pictogram name="completed" size={80} />
        <VSpacer size={16} />
        <H3 role="heading">{I18n.t(`${texts}.title`)}</H3>
        <VSpacer size={16} />
        <Body style={styles.text}>
          {I18n.t(areSkipped ? `${texts}.noInstrumentsBody` : `${texts}.body`)}
        </Body>
      </ScrollView>
      <View style={[styles.buttons, { paddingBottom: bottomMargin }]}>
        {areSkipped ? (
          <>
            <ButtonSolid
              fullWidth
              label={I18n.t(`${texts}.buttons.addPaymentMethod`)}
              onPress={() =>
                replaceConfiguration(ROUTES.WALLET_NAVIGATOR, {
                  screen: ROUTES.WALLET_ADD_PAYMENT_METHOD,
                  params: {}
                })
              }
            />
            <VSpacer size={16} />
            <ButtonOutline fullWidth label={I18n.t(`${texts}.buttons.skip`)} onPress={goOn} />
          </>
        ) : (
          <ButtonSolid fullWidth label={I18n.t(`${texts}.buttons.continue`)} onPress={goOn} />
        )}
      </View>
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: "center", justifyContent: "center", padding: 32 },
  text: { textAlign: "center" },
  buttons: { padding: ZelvoVisualCostants.appMarginDefault }
});
