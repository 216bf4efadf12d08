import { StyleSheet, View } from "react-native";
import { LogoPaymentExt, type ZelvoPaymentExtLogo } from "@/design/PaymentLogo";

const circuits: ReadonlyArray<ZelvoPaymentExtLogo> = [
  "maestro",
  "mastercard",
  "visa",
  "visaElectron",
  "vPay"
];

export const InternationalCircuitIconsBar = () => (
  <View style={styles.row}>
    {circuits.map(name => (
      <View key={name} style={styles.logo}>
        <LogoPaymentExt name={name} size="100%" />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", gap: 16 },
  logo: { width: 40, height: 25 }
});
