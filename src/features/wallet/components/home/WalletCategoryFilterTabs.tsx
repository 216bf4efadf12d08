/*
 * Draws the row of tabs that narrows the wallet to one category, or to no category at all. The
 * chosen filter lives in the store: the selected tab is worked out from it on render, and a press
 * dispatches the new value instead of keeping local state. A selector decides whether the row
 * appears, while the spacer below it stays in both cases.
 */
import { StyleSheet, View } from "react-native";
import { ZelvoVisualCostants } from "@/design/constants";
import { VSpacer } from "@/design/Spacers";
import { TabItem, TabNavigation } from "@/design/TabNavigation";
import { trackWalletCategoryFilter } from "@/features/dorvan/analytics";
import {
  areWalletCategoryFiltersShownSelector,
  selectWalletCategoryFilter
} from "@/features/wallet/store/wallet";
import {
  walletCardCategoryFilters,
  walletSetCategoryFilter
} from "@/features/wallet/store/walletActions";
import { I18n } from "@/i18n/engine";
import { useZelvoDispatch, useZelvoSelector } from "@/ui/hooks/store";

/**
 * The leading undefined stands for "no filter", so position 0 is the "all" tab and indexOf finds
 * it when the store holds undefined.
 */
const tabs = [undefined, ...walletCardCategoryFilters];

/** Documents, all other cards, or both. */
export const WalletCategoryFilterTabs = () => {
  const dispatch = useZelvoDispatch();
  const isShown = useZelvoSelector(areWalletCategoryFiltersShownSelector);
  const filter = useZelvoSelector(selectWalletCategoryFilter);
  const choose = (index: number) => {
    const chosen = tabs[index];
    // The "all" tab is not tracked, but its undefined must still be dispatched below, since that
    // is what clears the filter.
    if (chosen) {
      trackWalletCategoryFilter(chosen);
    }
    dispatch(walletSetCategoryFilter(chosen));
  };
  return (
    <>
      {isShown && (
        <View style={styles.bar}>
          <TabNavigation
            tabAlignment="start"
            selectedIndex={tabs.indexOf(filter)}
            onItemPress={choose}
          >
            {tabs.map(tab => {
              const label = I18n.t(`features.wallet.cards.categories.${tab ?? "all"}`);
              return <TabItem key={label} label={label} accessibilityLabel={label} />;
            })}
          </TabNavigation>
        </View>
      )}
      <VSpacer size={16} />
    </>
  );
};

const styles = StyleSheet.create({
  // it scrolls from edge to edge
  bar: { marginHorizontal: -ZelvoVisualCostants.appMarginDefault }
});
