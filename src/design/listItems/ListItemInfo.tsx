import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { ZelvoListItemVisualParams } from "@/design/constants";
import type { ZelvoIcon } from "@/design/Icon";
import { LogoPaymentWithFallback } from "@/design/PaymentLogo";
import { os } from "@/platform/os";
import { type EndElement, RowEnd } from "./endElement";
import { RowCaption, RowIcon, RowValue, StaticRow, spokenRow } from "./parts";

interface ListItemInfoProps {
  label: string;
  value: ReactNode;
  numberOfLines?: number;
  icon?: ZelvoIcon;
  /** a brand, in any letter case */
  paymentLogoIcon?: string;
  endElement?: EndElement;
  accessibilityLabel?: string;
  testID?: string;
}

/** A fact to read. */
export const ListItemInfo = ({
  label,
  value,
  numberOfLines = 2,
  icon,
  paymentLogoIcon,
  endElement,
  accessibilityLabel,
  testID
}: ListItemInfoProps) => (
  <StaticRow
    testID={testID}
    accessible={!endElement}
    accessibilityLabel={endElement ? undefined : spokenRow(accessibilityLabel, label, value)}
  >
    {icon && <RowIcon name={icon} />}
    {paymentLogoIcon && (
      <View style={styles.logo}>
        <LogoPaymentWithFallback brand={paymentLogoIcon} size={24} />
      </View>
    )}
    <View style={styles.texts} accessible={endElement && os.isIos}>
      <RowCaption>{label}</RowCaption>
      <RowValue numberOfLines={numberOfLines}>{value}</RowValue>
    </View>
    {endElement && <RowEnd end={endElement} of={label} />}
  </StaticRow>
);

const styles = StyleSheet.create({
  logo: { marginRight: ZelvoListItemVisualParams.iconMargin },
  texts: { flex: 1 }
});
