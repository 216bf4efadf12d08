import { Fragment, memo, type ReactElement } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { Icon } from "@/design/Icon";
import { VSpacer } from "@/design/Spacers";
import { getPaymentHistoryInfo } from "@/features/paymentManager/paymentsHistory";
import type { PaymentHistory } from "@/features/paymentManager/store/history";
import { getDateAndTime } from "@/features/paymentManager/texts";
import { I18n } from "@/i18n/engine";
import { TouchableDefaultOpacity } from "@/ui/classic/controls";
import { ItemSeparatorComponent } from "@/ui/classic/rows";
import { Body, H2 } from "@/ui/classic/Text";
import { themeVariables, useGroundColors, ZelvoStyles } from "@/ui/classic/theme";
import { EdgeBorderComponent } from "./contentFrames";
import { StatusLine } from "./StatusLine";

interface PaymentHistoryItemProps {
  text11: string;
  text2: string;
  text3: string;
  color: string;
  onPressItem: () => void;
}

const PaymentHistoryItem = ({
  text11,
  text2,
  text3,
  color,
  onPressItem
}: PaymentHistoryItemProps) => (
  <TouchableDefaultOpacity accessibilityRole="button" onPress={onPressItem} style={styles.item}>
    <StatusLine color={color} text={text11} />
    <VSpacer size={4} />
    <Body>{text2}</Body>
    <View style={ZelvoStyles.rowSpaceBetween}>
      <Body
        weight="Semibold"
        numberOfLines={2}
        color={useGroundColors()("bluegreyDark")}
        style={ZelvoStyles.flex}
      >
        {`${I18n.t("payment.IUV")} ${text3}`}
      </Body>
      <Icon name="chevronRightListItem" size={24} color="blue" />
    </View>
  </TouchableDefaultOpacity>
);

interface RowProps {
  payment: PaymentHistory;
  onPress: (payment: PaymentHistory) => void;
}

/** A payment under way changes its own row only. */
const Row = memo(({ payment, onPress }: RowProps) => (
  <PaymentHistoryItem
    {...getPaymentHistoryInfo(payment)}
    text2={getDateAndTime(new Date(payment.started_at), true)}
    onPressItem={() => onPress(payment)}
  />
));

interface PaymentHistoryListProps {
  /** in the order in which they show */
  payments: ReadonlyArray<PaymentHistory>;
  ListEmptyComponent: ReactElement;
  navigateToPaymentHistoryDetail: (payment: PaymentHistory) => void;
}

export const PaymentHistoryList = ({
  payments,
  ListEmptyComponent,
  navigateToPaymentHistoryDetail
}: PaymentHistoryListProps) => (
  <ScrollView contentContainerStyle={styles.page}>
    {payments.length === 0 ? (
      ListEmptyComponent
    ) : (
      <>
        <H2 role="heading">{I18n.t("payment.details.list.title")}</H2>
        <VSpacer size={8} />
        {payments.map((payment, index) => (
          <Fragment key={payment.started_at}>
            {index > 0 && <ItemSeparatorComponent noPadded />}
            <Row payment={payment} onPress={navigateToPaymentHistoryDetail} />
          </Fragment>
        ))}
        <EdgeBorderComponent />
      </>
    )}
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { padding: themeVariables.contentPadding },
  item: { paddingVertical: themeVariables.spacerHeight }
});
