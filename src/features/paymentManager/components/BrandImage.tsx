import { StyleSheet, View } from "react-native";
import { LogoPaymentWithFallback } from "@/design/PaymentLogo";
import type { MethodIcon } from "@/features/paymentManager/store/paymentMethods";

export const BrandImage = ({ icon }: { icon: MethodIcon }) => (
  <View style={styles.box}>
    <LogoPaymentWithFallback isExtended brand={icon} />
  </View>
);

const styles = StyleSheet.create({
  box: { width: 48, height: 30, alignItems: "center", justifyContent: "center" }
});
