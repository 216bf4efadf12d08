import { StyleSheet, View } from "react-native";
import { Icon } from "@/design/Icon";
import type { PspData } from "@/features/paymentManager/api/records";
import { convertPspData } from "@/features/paymentManager/psps";
import { formatNumberCentsToAmount } from "@/i18n/amounts";
import { TouchableDefaultOpacity } from "@/ui/classic/controls";
import { Body } from "@/ui/classic/Text";
import { ZelvoStyles } from "@/ui/classic/theme";
import { PspLogo, type PspLogoProps } from "./paypal/PspLogo";

interface PspComponentProps extends Pick<PspLogoProps, "maxWidth" | "maxHeight"> {
  psp: PspData;
  onPress: () => void;
}

/** Who offers to take a payment, and for how much. */
export const PspComponent = ({ psp, onPress, ...logo }: PspComponentProps) => {
  const fee = formatNumberCentsToAmount(psp.fee);
  return (
    <TouchableDefaultOpacity
      accessibilityRole="button"
      accessibilityLabel={`${psp.ragioneSociale}, ${fee}`}
      onPress={onPress}
      testID={`psp-${psp.idPsp}`}
      style={styles.row}
    >
      <View style={ZelvoStyles.flex}>
        <PspLogo psp={convertPspData(psp)} {...logo} />
      </View>
      <Body>{fee}</Body>
      <Icon name="chevronRightListItem" size={24} color="blue" />
    </TouchableDefaultOpacity>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 16, minHeight: 56, paddingVertical: 12 }
});
