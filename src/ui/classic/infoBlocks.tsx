/** What the older screens tell without asking. */
import { memo, type PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";
import { WithinRangeInteger } from "@/core/codecs/numbers";
import { type ZelvoColor, ZelvoColors } from "@/design/colors";
import { Icon, type ZelvoIcon } from "@/design/Icon";
import { HSpacer } from "@/design/Spacers";
import { formatNumberCentsToAmount } from "@/i18n/amounts";
import { I18n } from "@/i18n/engine";
import { BaseTypography, Body, H5, h3FontSize, h4FontSize, Label } from "./Text";
import { ZelvoStyles } from "./theme";

/** A payment summed up, above its next step; amounts in cents. */
export const PaymentBannerComponent = ({
  paymentReason,
  currentAmount,
  fee
}: {
  paymentReason?: string;
  currentAmount: number;
  /** none: there is no total yet either */
  fee?: number;
}) => {
  const euro = (cents: number) => formatNumberCentsToAmount(cents, true);
  return (
    <View style={[styles.banner, ZelvoStyles.horizontalContentPadding]}>
      <View style={ZelvoStyles.rowSpaceBetween}>
        <Label color="white" numberOfLines={1} style={ZelvoStyles.flex}>
          {paymentReason}
        </Label>
        <HSpacer size={8} />
        <Label color="white">{euro(currentAmount)}</Label>
      </View>
      {fee !== undefined && (
        <>
          <View style={ZelvoStyles.rowSpaceBetween}>
            <Body color="white">{I18n.t("wallet.ConfirmPayment.fee")}</Body>
            <Body color="white" testID="PaymentBannerComponentFee">
              {euro(fee)}
            </Body>
          </View>
          <View style={ZelvoStyles.rowSpaceBetween}>
            <Label color="white">{I18n.t("wallet.total")}</Label>
            <Label color="white" testID="PaymentBannerComponentTotal">
              {euro(currentAmount + fee)}
            </Label>
          </View>
        </>
      )}
    </View>
  );
};

interface LeadingIcon {
  iconName?: ZelvoIcon;
  iconSize?: number;
  iconColor?: ZelvoColor;
}

export const InfoBox = ({
  iconName = "notice",
  iconSize = 32,
  iconColor = "blue",
  alignedCentral = false,
  testID,
  children
}: PropsWithChildren<LeadingIcon & { alignedCentral?: boolean; testID?: string }>) => (
  <View testID={testID} style={[ZelvoStyles.row, alignedCentral && ZelvoStyles.alignCenter]}>
    <View style={styles.icon}>
      <Icon name={iconName} size={iconSize} color={iconColor} />
    </View>
    <HSpacer size={16} />
    <View style={styles.shrinking}>{children}</View>
  </View>
);

export const AdviceComponent = memo(
  ({ text, iconName, iconSize = 20, iconColor }: LeadingIcon & { text: string }) => (
    <View style={ZelvoStyles.row}>
      <View style={styles.icon}>
        <Icon name={iconName || "notice"} size={iconSize} color={iconColor || "blue"} />
      </View>
      <HSpacer size={8} />
      <Body style={styles.shrinking}>{text}</Body>
    </View>
  )
);

const Percentage = WithinRangeInteger(0, 100);

/** The discount of an offer, in percent. */
export const DodDiscountValueBox = ({
  value,
  small = false
}: {
  value?: number;
  small?: boolean;
}) => {
  const fontSize = small ? h4FontSize : h3FontSize;
  const discount = `-${Percentage.is(value) ? value : "-"}`;
  const sign = "%";
  return (
    <View style={[styles.discount, small && styles.smallDiscount]}>
      <BaseTypography
        weight="Bold"
        color="white"
        fontStyle={{ fontSize, lineHeight: 30 }}
        style={styles.discountText}
      >
        {discount}
        <H5 weight="Semibold" color="white">
          {sign}
        </H5>
      </BaseTypography>
    </View>
  );
};

const styles = StyleSheet.create({
  banner: { backgroundColor: ZelvoColors.bluegrey, paddingTop: 12, paddingBottom: 16 },
  icon: { alignSelf: "flex-start", marginTop: 4 },
  shrinking: { flexShrink: 1 },
  discount: {
    alignSelf: "center",
    width: 48,
    paddingVertical: 8,
    borderRadius: 12,
    backgroundColor: ZelvoColors.antiqueFuchsia
  },
  smallDiscount: { width: 40, paddingVertical: 4, borderRadius: 10 },
  discountText: { textAlign: "center" }
});
