import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { isStringNullyOrEmpty } from "@/core/text";
import { Divider } from "@/design/Divider";
import { VSpacer } from "@/design/Spacers";
import { I18n } from "@/i18n/engine";
import { Body, H3 } from "@/ui/classic/Text";
import { useGroundColors, ZelvoStyles } from "@/ui/classic/theme";
import { StatusLine } from "./StatusLine";

interface SummaryItemProps {
  label: string;
  value?: string;
  dark?: boolean;
}

/** Nothing without a value. */
export const SummaryItem = ({ label, value, dark = false }: SummaryItemProps) => {
  const onGround = useGroundColors();
  return (
    !isStringNullyOrEmpty(value) && (
      <View>
        <Body color={dark ? "bluegreyLight" : onGround("bluegreyDark")}>{label}</Body>
        <Body selectable weight="Semibold" color={dark ? "white" : onGround("bluegreyDark")}>
          {value}
        </Body>
      </View>
    )
  );
};

interface PaymentSummaryProps {
  title: string;
  recipient?: string;
  description?: string;
  codiceAvviso?: string;
  paymentStatus?: { readonly color: string; readonly description: string };
  /** beside the texts */
  image?: ReactNode;
  /** on a dark card */
  dark?: boolean;
}

/** What a payment was for, above its details. */
export const PaymentSummaryComponent = ({
  title,
  recipient,
  description,
  codiceAvviso,
  paymentStatus,
  image,
  dark = false
}: PaymentSummaryProps) => {
  const onGround = useGroundColors();
  return (
    <>
      <H3 role="heading" weight="Bold" color={dark ? "bluegreyLight" : onGround("bluegrey")}>
        {title}
      </H3>
      <VSpacer size={16} />
      <Divider />
      <VSpacer size={16} />
      {paymentStatus && (
        <>
          <StatusLine color={paymentStatus.color} text={paymentStatus.description} />
          <VSpacer size={16} />
        </>
      )}
      <View style={styles.row}>
        <View style={[ZelvoStyles.flex, styles.items]}>
          <SummaryItem label={I18n.t("wallet.recipient")} value={recipient} dark={dark} />
          <SummaryItem
            label={I18n.t("wallet.firstTransactionSummary.object")}
            value={description}
            dark={dark}
          />
          <SummaryItem label={I18n.t("payment.noticeCode")} value={codiceAvviso} dark={dark} />
        </View>
        {image}
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 16 },
  items: { gap: 12 }
});
