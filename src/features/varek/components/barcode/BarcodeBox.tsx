import { type Ref, useState } from "react";
import { StyleSheet, View } from "react-native";
import { ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";
import { H3, LabelSmall } from "@/design/Text";
import { DodDiscountExpireProgressBar } from "@/features/bonus/components/merchants/DodDiscountExpireProgressBar";
import { calculateVarekBarcodeSecondsToExpire } from "@/features/varek/store/barcode";
import type { ReceivedBarcode } from "@/features/varek/store/spendingActions";
import { I18n } from "@/i18n/engine";
import { Barcode } from "@/ui/Barcode";
import { formatNumberCurrencyCents } from "@/ui/formatters";

/** What a merchant scans, and how long it counts. */
export const BarcodeBox = ({
  barcode,
  onExpired,
  ref
}: {
  barcode: ReceivedBarcode;
  onExpired: (isExpired: boolean) => void;
  ref: Ref<View>;
}) => {
  const theme = useZelvoTheme();
  const [secondsLeft] = useState(() => calculateVarekBarcodeSecondsToExpire(barcode));
  const code = barcode.trxCode.toUpperCase();
  const color = theme["textBody-default"];
  const colors = {
    borderColor: ZelvoColors[theme["cardBorder-default"]],
    backgroundColor: ZelvoColors[theme["appBackground-primary"]]
  };
  return (
    <View ref={ref} style={[styles.box, colors]}>
      <LabelSmall weight="Regular" color={color} style={styles.text}>
        {I18n.t("varek.barCode.resultScreen.success.validUpTo")}
        <LabelSmall weight="Semibold" color={color}>
          {formatNumberCurrencyCents(barcode.residualBudgetCents)}
        </LabelSmall>
      </LabelSmall>
      <Barcode text={code} barWidth={2} height={100} />
      <H3 style={styles.text}>{code}</H3>
      <View style={styles.countdown}>
        <DodDiscountExpireProgressBar
          secondsToExpiration={secondsLeft}
          secondsExpirationTotal={barcode.trxExpirationSeconds}
          setIsExpired={onExpired}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  box: { paddingVertical: 16, gap: 12, borderWidth: 1, borderRadius: 8, borderCurve: "continuous" },
  text: { textAlign: "center", paddingHorizontal: 16 },
  countdown: { paddingHorizontal: 16 }
});
