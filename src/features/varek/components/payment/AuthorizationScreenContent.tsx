/*
 * Lays out a payment to be authorized: the amount granted, the purchase itself, then the
 * initiative and its remaining budget. The same tree serves for loading, where a missing
 * transaction turns into undefined row values and those into grey bars. The component only shows;
 * confirming is left to whoever renders it.
 */
import { Fragment } from "react";
import { StyleSheet, View } from "react-native";
import { Divider } from "@/design/Divider";
import { Icon } from "@/design/Icon";
import { ListItemInfo } from "@/design/listItems/ListItemInfo";
import { Skeleton } from "@/design/Skeleton";
import { VSpacer } from "@/design/Spacers";
import type { AuthPaymentResponseDTO } from "@/features/varek/api/payments";
import { I18n } from "@/i18n/engine";
import { H1, H3, H4 } from "@/ui/classic/Text";
import { useGroundColors } from "@/ui/classic/theme";
import { formatDateOrDefault, formatNumberCurrencyCentsOrDefault } from "@/ui/formatters";

/**
 * These names are both the row keys and the last part of the translation keys, so a row needs no
 * separate caption.
 */
type Label = "amount" | "availableAmount" | "businessName" | "dateTime" | "initiativeName";

/**
 * Completes the key: "amount" reads varek.payment.authorization.amount.
 */
const text = (name: Label | "infoDivider" | "toAuth") =>
  I18n.t(`varek.payment.authorization.${name}`);

/** `value`: none while it loads */
const Rows = ({ rows }: { rows: ReadonlyArray<readonly [label: Label, value?: string]> }) =>
  rows.map(([label, value], index) => (
    <Fragment key={label}>
      {index > 0 && <Divider />}
      <ListItemInfo
        label={text(label)}
        value={value ?? <Skeleton width={178} height={24} radius={8} />}
        numberOfLines={0}
      />
    </Fragment>
  ));

/** What the citizen is asked to confirm; its frame, as long as there is no purchase. */
export const AuthorizationScreenContent = ({
  transaction
}: {
  /**
   * Undefined stands for loading, and the rows pass it on. A transaction that has come without a
   * business or initiative name must therefore give "-" and not undefined, or its row would look
   * as if it were still loading. An empty name gives "-" too.
   */
  transaction?: AuthPaymentResponseDTO;
}) => {
  // Once there is a transaction, the headline below is one accessible element, so a screen reader
  // reads the caption and the amount together; its placeholders are not grouped this way.
  const onGround = useGroundColors();
  return (
    <>
      <Divider />
      <View accessible={transaction !== undefined} style={styles.headline}>
        {transaction ? (
          <>
            <H3>{text("toAuth")}</H3>
            <H1>{formatNumberCurrencyCentsOrDefault(transaction.rewardCents)}</H1>
          </>
        ) : (
          <>
            <Skeleton width={82} height={29} radius={4} />
            <Skeleton width={130} height={29} radius={4} />
          </>
        )}
      </View>
      <Divider />
      <Rows
        rows={[
          ["amount", transaction && formatNumberCurrencyCentsOrDefault(transaction.amountCents)],
          ["businessName", transaction && (transaction.businessName || "-")],
          ["dateTime", transaction && formatDateOrDefault(transaction.trxDate)]
        ]}
      />
      <VSpacer size={24} />
      <View style={styles.section}>
        <Icon name="initiatives" size={24} color={onGround("bluegrey")} />
        <H4 role="heading" color={onGround("bluegrey")} style={styles.title}>
          {text("infoDivider")}
        </H4>
      </View>
      <VSpacer size={8} />
      <Rows
        rows={[
          ["initiativeName", transaction && (transaction.initiativeName || "-")],
          [
            "availableAmount",
            transaction && formatNumberCurrencyCentsOrDefault(transaction.residualBudgetCents)
          ]
        ]}
      />
    </>
  );
};

/**
 * The headline may wrap, so a large amount moves to a second line when it does not fit beside its
 * caption.
 */
const styles = StyleSheet.create({
  headline: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: 16,
    paddingVertical: 16
  },
  section: { flexDirection: "row", alignItems: "center", columnGap: 8 },
  title: { flexShrink: 1 }
});
