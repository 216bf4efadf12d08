import { Fragment, type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import * as pot from "@/core/pot";
import { ButtonOutline } from "@/design/Button";
import { ZelvoStyles } from "@/design/constants";
import { Divider } from "@/design/Divider";
import { VSpacer } from "@/design/Spacers";
import type { Transaction } from "@/features/paymentManager/api/records";
import { EdgeBorderComponent } from "@/features/paymentManager/components/contentFrames";
import { PaymentsLegacyListItemTransaction } from "@/features/payments/components/transactions/PaymentsLegacyListItemTransaction";
import { I18n } from "@/i18n/engine";
import { Body, H3 } from "@/ui/classic/Text";
import { themeVariables } from "@/ui/classic/theme";
import { BoxedRefreshIndicator } from "@/ui/LoadingSpinnerOverlay";

interface TransactionsListProps {
  transactions: pot.Pot<ReadonlyArray<Transaction>, Error>;
  areMoreTransactionsAvailable: boolean;
  onLoadMoreTransactions: () => void;
  navigateToTransactionDetails: (transaction: Transaction) => void;
  ListEmptyComponent: ReactNode;
}

export const TransactionsHeading = () => (
  <H3 role="heading">{I18n.t("wallet.latestTransactions")}</H3>
);

/** The last payments, with a page more at each press. */
export const TransactionsList = ({
  transactions,
  areMoreTransactionsAvailable,
  onLoadMoreTransactions,
  navigateToTransactionDetails,
  ListEmptyComponent
}: TransactionsListProps) => {
  const isLoading = pot.isLoading(transactions);
  const [isLoadingMore, setIsLoadingMore] = useState(false);
  if (isLoadingMore && !isLoading) {
    setIsLoadingMore(false);
  }
  if (isLoading && !isLoadingMore) {
    return (
      <View style={styles.loading}>
        <BoxedRefreshIndicator
          caption={<Body style={styles.caption}>{I18n.t("wallet.transactionsLoadMessage")}</Body>}
        />
      </View>
    );
  }
  const rows = pot.getOrElse(transactions, []);
  if (rows.length === 0 && !areMoreTransactionsAvailable) {
    return ListEmptyComponent;
  }
  return (
    <View style={[ZelvoStyles.horizontalContentPadding, styles.list]}>
      <TransactionsHeading />
      {rows.map((transaction, index) => (
        <Fragment key={transaction.id}>
          {index > 0 && <Divider />}
          <PaymentsLegacyListItemTransaction
            transaction={transaction}
            onPressTransaction={navigateToTransactionDetails}
          />
        </Fragment>
      ))}
      {areMoreTransactionsAvailable ? (
        <>
          <VSpacer size={16} />
          <ButtonOutline
            fullWidth
            disabled={isLoadingMore}
            label={I18n.t(
              isLoadingMore ? "wallet.transacionsLoadingMore" : "wallet.transactionsLoadMore"
            )}
            onPress={() => {
              setIsLoadingMore(true);
              onLoadMoreTransactions();
            }}
          />
          <VSpacer size={16} />
        </>
      ) : (
        <EdgeBorderComponent />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  loading: { height: 200 },
  caption: { padding: 24 },
  list: { paddingTop: themeVariables.contentPadding }
});
