/** Finds any public body, national or local, by its name. */
import { useFocusEffect } from "@react-navigation/native";
import { memo, useCallback, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { ZelvoVisualCostants } from "@/design/constants";
import { Divider } from "@/design/Divider";
import { SearchInput, type SearchInputHandle } from "@/design/SearchInput";
import {
  trackInstitutionSelected,
  trackSearchInput,
  trackSearchPage,
  trackSearchResultScroll
} from "@/features/services/analytics";
import { getLogoForInstitution } from "@/features/services/api/logos";
import type { Institution } from "@/features/services/api/types";
import { EmptyState } from "@/features/services/components/EmptyState";
import { InstitutionListSkeleton } from "@/features/services/components/InstitutionListSkeleton";
import { ListItemSearchInstitution } from "@/features/services/components/ListItemSearchInstitution";
import { NextPage } from "@/features/services/components/NextPage";
import { useInstitutionsFetcher } from "@/features/services/hooks/search";
import { useFailureToast } from "@/features/services/hooks/useFailureToast";
import { SERVICES_ROUTES } from "@/features/services/store/routes";
import { I18n } from "@/i18n/engine";
import { useZelvoNavigation } from "@/navigation/service/hooks";
import { NavigationService } from "@/navigation/service/NavigationService";
import { os } from "@/platform/os";
import { useFailure } from "@/ui/hooks/useFailure";
import { useSpokenResults } from "@/ui/hooks/useSpokenResults";
import { AboveKeyboard } from "@/ui/keyboard";
import { NotLoaded } from "@/ui/NotLoaded";
import { PagedList } from "@/ui/PagedList";

/**
 * Counted without the blanks at either end: "  ab " has two characters and is too short, "a b" has
 * three and passes.
 */
const MINIMUM_LENGTH = 3;
/** Blanks alone would find every institution. */
const isLongEnough = (text: string) => text.trim().length >= MINIMUM_LENGTH;

/** Drawn once, whatever the list does around it. */
const FoundInstitution = memo(({ institution }: { institution: Institution }) => {
  // The fiscal code picks the logo and goes to analytics, while the id and the name are what the
  // next screen is opened with.
  const { id, name, fiscal_code } = institution;
  return (
    <ListItemSearchInstitution
      value={name}
      accessibilityLabel={name}
      numberOfLines={2}
      // a browser shows no list of sources
      avatarProps={{ source: getLogoForInstitution(fiscal_code)[0] }}
      onPress={() => {
        trackInstitutionSelected({
          organization_fiscal_code: fiscal_code,
          organization_name: name,
          source: "search_list"
        });
        NavigationService.navigate(SERVICES_ROUTES.SERVICES_NAVIGATOR, {
          screen: SERVICES_ROUTES.INSTITUTION_SERVICES,
          params: { institutionId: id, institutionName: name }
        });
      }}
    />
  );
});

/**
 * Defined outside the screen, so it is the same function on every draw and typing gives the list
 * no new one. Memo then compares the institution by identity.
 */
const renderItem = ({ item }: { item: Institution }) => <FoundInstitution institution={item} />;

const Separator = memo(() => <Divider />);

/**
 * Searches as the text changes. The typed text lives here and the results in the fetcher, so every
 * draw first decides whether the text is long enough for those results to count. If it isn't, the
 * list is empty and emptyContent explains why.
 */
export const SearchScreen = () => {
  const navigation = useZelvoNavigation();
  const { top } = useSafeAreaInsets();
  const field = useRef<SearchInputHandle>(null);
  const [query, setQuery] = useState("");
  const list = useInstitutionsFetcher();
  const { isError, isLoading } = list;
  const isQuery = isLongEnough(query);
  // what a search had found when the session ended is still there after the next login
  const data = isQuery ? list.data : undefined;
  // Held back like the data, so a page still on its way shows no skeleton under a query that has
  // become too short.
  const isUpdating = isQuery && list.isUpdating;
  useFailureToast(isError);
  const isBusy = isLoading || isUpdating;
  // Sends the query along with the page number, so that the next page continues the search on
  // show: after page 0 of "comune" it asks for page 1 of "comune".
  const fetchNextPage = () => list.fetchNextPage(list.currentPage + 1, query);
  // Only a failure after some results counts here. One without results is handled by emptyContent,
  // which offers its own retry from page 0.
  const [isBrokenOff, retry] = useFailure(isError && data !== undefined, isBusy, fetchNextPage);
  // Gets undefined as the count while the query is too short or unanswered, which keeps that apart
  // from a search that found 0.
  useSpokenResults(query, data?.count);
  // The empty dependency list keeps the callback the same, so it runs once per focus and not at
  // each letter typed. Coming back from an institution counts as another visit and puts the cursor
  // in the field again.
  useFocusEffect(
    useCallback(() => {
      trackSearchPage();
      field.current?.focus();
    }, [])
  );
  // Every change that is long enough starts again from page 0. It must pass on the new text and
  // not the state, which still holds the old query until the next draw. Going from "com" to "co"
  // cancels instead, and the shorter query hides the results on that next draw.
  const onChangeText = (text: string) => {
    setQuery(text);
    if (isLongEnough(text)) {
      trackSearchInput();
      list.fetchPage(0, text);
    } else {
      list.cancel();
    }
  };
  // The order of the cases matters. A query that is too short comes first, whatever the fetcher
  // still holds. Data comes before the error, so an answer with no institutions reads as "no
  // results" and isn't taken for a failure. The list shows this content only when it has no rows.
  const emptyContent = () => {
    if (!isQuery) {
      return (
        <EmptyState
          pictogram="searchLens"
          title={I18n.t("services.search.emptyState.invalidQuery.title")}
        />
      );
    }
    if (data) {
      return (
        <EmptyState
          pictogram="umbrellaNew"
          title={I18n.t("services.search.emptyState.noResults.title")}
          subtitle={I18n.t("services.search.emptyState.noResults.subtitle")}
        />
      );
    }
    if (isError) {
      // Repeats the search with the query as it stands now, from the first page.
      return <NotLoaded onRetry={() => list.fetchPage(0, query)} />;
    }
    // With a long enough query but no data, error or loading, nothing is shown rather than a wrong
    // message.
    return isLoading ? <InstitutionListSkeleton /> : null;
  };
  // The list gets the filtered data both as rows and as what it holds, so a query that is too
  // short empties both at once. Taps are handled while the keyboard is up, so a result opens at
  // the first press instead of only closing the keyboard.
  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <View style={styles.field}>
        <SearchInput
          ref={field}
          autoFocus
          keepCancelVisible
          value={query}
          onChangeText={onChangeText}
          placeholder={I18n.t("services.search.input.placeholderShort")}
          accessibilityLabel={I18n.t("services.search.input.placeholderShort")}
          cancelButtonLabel={I18n.t("services.search.input.cancel")}
          clearAccessibilityLabel={I18n.t("services.search.input.clear")}
          onCancel={navigation.goBack}
        />
      </View>
      <AboveKeyboard>
        <PagedList
          testID="found_institutions"
          data={data?.institutions ?? []}
          keyExtractor={({ id }, index) => `${index} ${id}`}
          renderItem={renderItem}
          ItemSeparatorComponent={Separator}
          windowSize={5}
          ListEmptyComponent={emptyContent()}
          ListFooterComponent={
            <NextPage isLoading={isUpdating}>
              <InstitutionListSkeleton />
            </NextPage>
          }
          contentContainerStyle={styles.list}
          keyboardDismissMode={os.isIos ? "interactive" : "on-drag"}
          keyboardShouldPersistTaps="handled"
          held={data}
          isBusy={isBusy}
          onEnd={() => {
            // Reaching the end is what counts as scrolling through the results. A retry calls
            // fetchNextPage without this event.
            fetchNextPage();
            trackSearchResultScroll();
          }}
          onRetry={isBrokenOff && retry}
        />
      </AboveKeyboard>
    </View>
  );
};

/**
 * flexGrow lets the content fill the height when there are few rows or none, and still grow past
 * it and scroll when there are many.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  field: { paddingHorizontal: ZelvoVisualCostants.appMarginDefault, paddingVertical: 16 },
  list: { flexGrow: 1, paddingHorizontal: ZelvoVisualCostants.appMarginDefault }
});
