/** The home of the former wallet: saved methods, bonuses and past payments on one page. */
import { useIsFocused } from "@react-navigation/native";
import { useEffect, useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import * as pot from "@/core/pot";
import { isLoading, isReady } from "@/core/remoteValue";
import { Alert } from "@/design/Alert";
import { FooterWithButtons } from "@/design/BlockButtons";
import { ButtonOutline } from "@/design/Button";
import { ZelvoColors } from "@/design/colors";
import { useZelvoTheme } from "@/design/contexts";
import { Pictogram } from "@/design/Pictogram";
import { VSpacer } from "@/design/Spacers";
import { useZelvoToast } from "@/design/toasts";
import { availableBonuses, isDODEnabledSelector } from "@/features/bonus/store/bonus";
import { loadAvailableBonuses } from "@/features/bonus/store/bonusActions";
import { dodDetailSelector } from "@/features/bonus/store/dod";
import { dodDetails } from "@/features/bonus/store/dodActions";
import { EdgeBorderComponent } from "@/features/paymentManager/components/contentFrames";
import { DodCardInWalletContainer } from "@/features/paymentManager/components/home/DodCardInWalletContainer";
import { FeaturedCardCarousel } from "@/features/paymentManager/components/home/FeaturedCardCarousel";
import { NewPaymentMethodAddedNotifier } from "@/features/paymentManager/components/home/NewPaymentMethodAddedNotifier";
import { SectionCardComponent } from "@/features/paymentManager/components/home/SectionCardComponent";
import {
  TransactionsHeading,
  TransactionsList
} from "@/features/paymentManager/components/home/TransactionsList";
import { VarekCardsInWalletContainer } from "@/features/paymentManager/components/home/VarekCardsInWalletContainer";
import { WalletV2PreviewCards } from "@/features/paymentManager/components/WalletV2PreviewCards";
import { withValidatedTallixVersion } from "@/features/paymentManager/components/withValidatedTallixVersion";
import { useOnFailure } from "@/features/paymentManager/hooks/useOnFailure";
import { abiSelector, loadAbi } from "@/features/paymentManager/store/banks";
import {
  areMoreTransactionsAvailable,
  latestTransactionsSelector,
  nextTransactionsStartSelector
} from "@/features/paymentManager/store/transactions";
import {
  fetchTransactionsLoadComplete,
  fetchTransactionsRequestWithExpBackoff
} from "@/features/paymentManager/store/transactionsActions";
import {
  bancomatListVisibleInWalletSelector,
  cobadgeListVisibleInWalletSelector,
  getWalletsById,
  savedWallets
} from "@/features/paymentManager/store/wallets";
import {
  fetchWalletsRequestWithExpBackoff,
  runSendAddCobadgeTrackSaga
} from "@/features/paymentManager/store/walletsActions";
import {
  leadToEmailConfirmation,
  onceEmailIsConfirmed
} from "@/features/payments/emailConfirmation";
import { openNoticeScanner } from "@/features/payments/navigation";
import { isProfileEmailValidatedSelector } from "@/features/profile/store/profile";
import { isVarekEnabledSelector } from "@/features/varek/store/varek";
import { varekWalletGet } from "@/features/varek/store/walletActions";
import { varekWalletInitiativeListSelector } from "@/features/varek/store/walletSelectors";
import { I18n } from "@/i18n/engine";
import { navigateToTransactionDetailsScreen } from "@/navigation/service/actions";
import { FocusAwareStatusBar } from "@/ui/classic/controls";
import { Body } from "@/ui/classic/Text";
import { themeVariables, ZelvoStyles } from "@/ui/classic/theme";
import { useZelvoDispatch, useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useActionOnFocus } from "@/ui/hooks/useActionOnFocus";
import { useSource } from "@/ui/hooks/useSource";
import { useTabItemPressWhenScreenActive } from "@/ui/hooks/useTabItemPressWhenScreenActive";
import { NotLoaded } from "@/ui/NotLoaded";
import { SectionStatusComponent } from "@/ui/SectionStatus";

const statusOf = (...values: ReadonlyArray<pot.Pot<unknown, unknown>>) => {
  if (values.some(pot.isLoadingOrUpdating)) {
    return "loading";
  }
  return values.some(pot.isSome) ? "refresh" : "show";
};

const PaymentMethods = () => {
  const store = useZelvoStore();
  const { dispatch, getState } = store;
  const toast = useZelvoToast();
  const theme = useZelvoTheme();
  const isFocused = useIsFocused();
  const isEmailConfirmed = useZelvoSelector(isProfileEmailValidatedSelector);
  const wallets = useZelvoSelector(getWalletsById);
  const [isMissing, setMissing] = useState(pot.isError(wallets));
  /** by the citizen, who waits for it */
  const isAsked = useRef(false);
  useSource(savedWallets);
  useOnFailure(wallets, () => {
    setMissing(true);
    if (isAsked.current && isFocused) {
      toast.error(I18n.t("wallet.errors.loadingData"));
    }
  });
  const areLoading = pot.isLoading(wallets);
  useEffect(() => {
    if (!areLoading) {
      isAsked.current = false;
    }
  }, [areLoading]);
  const load = () =>
    onceEmailIsConfirmed(store, () => {
      isAsked.current = true;
      dispatch(fetchWalletsRequestWithExpBackoff());
    });
  // some methods show their bank
  useActionOnFocus(() => {
    const banks = abiSelector(getState());
    if (!isReady(banks) && !isLoading(banks)) {
      dispatch(loadAbi.request());
    }
  });
  return (
    <>
      {!isEmailConfirmed && (
        <>
          <Alert
            variant="warning"
            title={I18n.t("features.messages.payments.confirmEmail.title")}
            content={I18n.t("features.messages.payments.confirmEmail.message")}
            action={I18n.t("features.messages.payments.confirmEmail.button")}
            onPress={leadToEmailConfirmation}
          />
          <VSpacer size={16} />
        </>
      )}
      <SectionCardComponent
        label={I18n.t("wallet.paymentMethods")}
        status={statusOf(wallets)}
        accessibilityLabel={I18n.t("wallet.accessibility.sectionCardLabel")}
        accessibilityHint={I18n.t("wallet.accessibility.sectionCardHint")}
        onPress={load}
      />
      <WalletV2PreviewCards />
      {isEmailConfirmed && pot.isNone(wallets) && isMissing && (
        <View
          style={[styles.missing, { backgroundColor: ZelvoColors[theme["appBackground-primary"]] }]}
        >
          <NotLoaded onRetry={load} />
        </View>
      )}
    </>
  );
};

const Bonuses = () => {
  const dispatch = useZelvoDispatch();
  const isDodEnabled = useZelvoSelector(isDODEnabledSelector);
  const isVarekEnabled = useZelvoSelector(isVarekEnabledSelector);
  const status = statusOf(
    useZelvoSelector(dodDetailSelector),
    useZelvoSelector(varekWalletInitiativeListSelector)
  );
  const load = () => {
    dispatch(loadAvailableBonuses.request());
    if (isVarekEnabled) {
      dispatch(varekWalletGet.request());
    }
  };
  useSource(availableBonuses);
  return (
    <>
      <SectionCardComponent
        label={I18n.t("bonus.requestLabel")}
        status={status}
        accessibilityLabel={I18n.t("bonus.accessibility.sectionCardLabel")}
        accessibilityHint={I18n.t("bonus.accessibility.sectionCardHint")}
        onPress={() => {
          load();
          if (isDodEnabled) {
            dispatch(dodDetails.request());
          }
        }}
      />
      {isDodEnabled && <DodCardInWalletContainer />}
      {isVarekEnabled && <VarekCardsInWalletContainer />}
    </>
  );
};

const NoTransactions = () => (
  <View style={styles.noTransactions}>
    <Body style={styles.centred}>{I18n.t("wallet.noTransactionsInWalletHome")}</Body>
    <VSpacer size={16} />
    <Pictogram name="emptyArchive" />
    <EdgeBorderComponent />
  </View>
);

/** They are loaded when the citizen asks for them. */
const Transactions = () => {
  const store = useZelvoStore();
  const { dispatch } = store;
  const transactions = useZelvoSelector(latestTransactionsSelector);
  const start = useZelvoSelector(nextTransactionsStartSelector);
  const hasMore = useZelvoSelector(areMoreTransactionsAvailable);
  const load = () =>
    onceEmailIsConfirmed(store, () => {
      dispatch(fetchTransactionsRequestWithExpBackoff({ start }));
    });

  const hadMore = useRef(hasMore);
  useEffect(() => {
    if (hadMore.current && !hasMore && pot.isSome(transactions)) {
      dispatch(fetchTransactionsLoadComplete(transactions.value));
    }
    hadMore.current = hasMore;
  }, [dispatch, hasMore, transactions]);

  return pot.isStrictNone(transactions) || pot.isError(transactions) ? (
    <View style={styles.section}>
      <TransactionsHeading />
      <VSpacer size={16} />
      <ButtonOutline fullWidth label={I18n.t("wallet.transactionsShow")} onPress={load} />
      <EdgeBorderComponent />
    </View>
  ) : (
    <TransactionsList
      transactions={transactions}
      areMoreTransactionsAvailable={hasMore}
      onLoadMoreTransactions={load}
      navigateToTransactionDetails={transaction =>
        navigateToTransactionDetailsScreen({ transaction })
      }
      ListEmptyComponent={<NoTransactions />}
    />
  );
};

/** Whether another circuit of a card could be added depends on the cards that there are. */
const useCobadgeCheck = () => {
  const dispatch = useZelvoDispatch();
  const bancomats = pot.toUndefined(useZelvoSelector(bancomatListVisibleInWalletSelector))?.length;
  const cobadges = pot.toUndefined(useZelvoSelector(cobadgeListVisibleInWalletSelector))?.length;
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked anew for each number of cards
  useEffect(() => {
    dispatch(runSendAddCobadgeTrackSaga());
  }, [dispatch, bancomats, cobadges]);
};

export const WalletHomeScreen = withValidatedTallixVersion(() => {
  const theme = useZelvoTheme();
  const isDodEnabled = useZelvoSelector(isDODEnabledSelector);
  const wallets = useZelvoSelector(getWalletsById);
  const page = useRef<ScrollView>(null);
  useCobadgeCheck();
  useTabItemPressWhenScreenActive(() => page.current?.scrollTo({ y: 0, animated: true }), false);
  return (
    <View style={ZelvoStyles.flex}>
      <FocusAwareStatusBar backgroundColor={ZelvoColors.bluegrey} barStyle="light-content" />
      <ScrollView ref={page}>
        <View style={styles.above} />
        <View
          style={[styles.cards, { backgroundColor: ZelvoColors[theme["appBackground-secondary"]] }]}
        >
          <PaymentMethods />
          <Bonuses />
        </View>
        <View style={{ backgroundColor: ZelvoColors[theme["appBackground-primary"]] }}>
          {isDodEnabled && <FeaturedCardCarousel />}
          <Transactions />
          <NewPaymentMethodAddedNotifier />
        </View>
      </ScrollView>
      <SectionStatusComponent sectionKey="wallets" />
      {pot.isSome(wallets) && (
        <FooterWithButtons
          type="SingleButton"
          primary={{
            type: "Solid",
            buttonProps: {
              icon: "qrCode",
              label: I18n.t("wallet.payNotice"),
              onPress: openNoticeScanner
            }
          }}
        />
      )}
    </View>
  );
});

const ABOVE = 1000;

const styles = StyleSheet.create({
  // seen when the page is pulled down
  above: { height: ABOVE, marginTop: -ABOVE, backgroundColor: ZelvoColors.bluegrey },
  cards: { paddingHorizontal: 16, paddingTop: 16 },
  missing: {
    marginBottom: 16,
    paddingHorizontal: 16,
    borderRadius: 8
  },
  section: { padding: themeVariables.contentPadding, paddingBottom: 16 },
  noTransactions: {
    alignItems: "center",
    paddingTop: themeVariables.contentPadding,
    paddingHorizontal: themeVariables.contentPadding
  },
  centred: { textAlign: "center" }
});
