/** The logo of a payment service provider, or of a card's brand. */
import { Image, type ImageStyle, type StyleProp, StyleSheet, View } from "react-native";
import { LogoPaymentWithFallback } from "@/design/PaymentLogo";
import type { CardInfo } from "@/features/paymentManager/api/methods";
import {
  cardIcons,
  getCardIconFromBrandLogo
} from "@/features/paymentManager/store/paymentMethods";

interface LogoProps {
  /** address of the provider's own */
  pspLogo?: string;
  item?: CardInfo;
  /** instead of filling its box */
  imageStyle?: StyleProp<ImageStyle>;
}

export const Logo = ({ pspLogo = "", item, imageStyle = styles.whole }: LogoProps) =>
  pspLogo.trim() === "" ? (
    <View style={imageStyle}>
      <LogoPaymentWithFallback
        isExtended
        size="100%"
        brand={item ? getCardIconFromBrandLogo(item) : cardIcons.UNKNOWN}
      />
    </View>
  ) : (
    <Image
      accessibilityIgnoresInvertColors
      source={{ uri: pspLogo }}
      resizeMode="contain"
      style={imageStyle}
    />
  );

const styles = StyleSheet.create({
  whole: { width: "100%", height: "100%" }
});
