/** All shops, to be found by a part of their name. */
import { useFocusEffect } from "@react-navigation/native";
import { startTransition, useEffect, useMemo, useState } from "react";
import { FlatList, Keyboard } from "react-native";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { VSpacer } from "@/design/Spacers";
import { ContentWrapper } from "@/design/Stack";
import { Body } from "@/design/Text";
import { TextInput } from "@/design/TextInput";
import { DodMerchantListViewRenderItem } from "@/features/bonus/components/merchants/DodMerchantListViewRenderItem";
import { MerchantSeparator } from "@/features/bonus/components/merchants/MerchantSeparator";
import { searchMerchants } from "@/features/bonus/components/merchants/mixAndSortMerchants";
import { useMerchants } from "@/features/bonus/components/merchants/useMerchants";
import { DOD_ROUTES } from "@/features/bonus/store/routes";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { RefreshControl } from "@/platform/RefreshControl";
import { LoadingErrorComponent } from "@/ui/classic/LoadingErrorComponent";
import { useSpokenResults } from "@/ui/hooks/useSpokenResults";
import { AboveKeyboard } from "@/ui/keyboard";
import { NotLoaded } from "@/ui/NotLoaded";
import { useScreenEndMargin } from "@/ui/ZelvoScrollView";

const TYPING_PAUSE_MS = 300;

/** The list is searched when the citizen pauses, so that no letter waits for it. */
const useSettled = (text: string) => {
  const [settled, setSettled] = useState(text);
  useEffect(() => {
    // the next letter interrupts the drawing of what the last ones found
    const settle = () => startTransition(() => setSettled(text));
    const timer = setTimeout(settle, TYPING_PAUSE_MS);
    return () => clearTimeout(timer);
  }, [text]);
  return settled;
};

export const DodMerchantsListScreen = () => {
  const { navigate } = useZelvoNavigation();
  const { merchants, load, loadMissing, retry, isLoading, hasFailed, isIncomplete } =
    useMerchants();
  const hasShops = merchants.length > 0;
  const { screenEndMargin } = useScreenEndMargin();
  const [query, setQuery] = useState("");
  const sought = useSettled(query);
  // while the search field is hidden, nothing would tell that a search leaves out shops
  const filter = isIncomplete ? "" : sought;
  const found = useMemo(() => searchMerchants(merchants, filter), [merchants, filter]);
  useSpokenResults(query, hasShops && filter.trim() !== "" ? found.length : undefined);
  useFocusEffect(load);
  const renderItem = useMemo(
    () =>
      DodMerchantListViewRenderItem({
        onItemPress: merchantID => {
          Keyboard.dismiss();
          navigate(DOD_ROUTES.DETAILS.MERCHANTS.DETAIL, { merchantID });
        }
      }),
    [navigate]
  );
  const list = useMemo(
    () => (
      <FlatList
        testID="shops"
        data={found}
        keyExtractor={({ id }) => id}
        renderItem={renderItem}
        ItemSeparatorComponent={MerchantSeparator}
        ListEmptyComponent={
          hasShops ? (
            <ContentWrapper>
              <Body>{I18n.t("global.search.noResultsFound")}</Body>
            </ContentWrapper>
          ) : null
        }
        windowSize={5}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingBottom: screenEndMargin }}
        refreshControl={<RefreshControl refreshing={isLoading} onRefresh={load} />}
      />
    ),
    [found, renderItem, screenEndMargin, isLoading, load, hasShops]
  );
  return (
    <>
      {isIncomplete ? (
        hasShops && (
          <ContentWrapper>
            <NotLoaded onRetry={loadMissing} />
          </ContentWrapper>
        )
      ) : (
        <ContentWrapper>
          <ListItemHeader label={I18n.t("bonus.dod.merchantsList.merchantsAll")} />
          <TextInput
            icon="search"
            placeholder={I18n.t("global.buttons.search")}
            value={query}
            onChangeText={setQuery}
          />
          <VSpacer size={8} />
        </ContentWrapper>
      )}
      {hasFailed || (isLoading && !hasShops) ? (
        <LoadingErrorComponent
          isLoading={!hasFailed}
          loadingCaption={I18n.t("global.remoteStates.loading")}
          onRetry={retry}
        />
      ) : (
        <AboveKeyboard hasFooter>{list}</AboveKeyboard>
      )}
    </>
  );
};
