import { StyleSheet, View } from "react-native";
import { useZelvoTheme } from "@/design/contexts";
import { Divider } from "@/design/Divider";
import { H3, H6 } from "@/design/Text";
import { I18n } from "@/i18n/engine";
import { formatNumberCurrencyCents } from "@/ui/formatters";

/** `totalAmount`: in euro cents */
export const WalletPaymentTotalAmount = ({ totalAmount }: { totalAmount: number }) => {
  const theme = useZelvoTheme();
  return (
    <>
      <View style={styles.row}>
        <H6 color={theme["textBody-tertiary"]}>{I18n.t("payment.confirm.totalAmount")}</H6>
        <H3>{formatNumberCurrencyCents(totalAmount)}</H3>
      </View>
      <Divider />
    </>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: 16,
    paddingVertical: 16
  }
});
