/** Where the citizen finds public bodies: what is featured, the national ones, and the search for all others. */
import { useFocusEffect } from "@react-navigation/native";
import { memo, useCallback, useRef } from "react";
import { type FlatList, StyleSheet, View } from "react-native";
import { ButtonLink } from "@/design/Button";
import { ZelvoStyles, ZelvoVisualCostants } from "@/design/constants";
import { Divider } from "@/design/Divider";
import { ListItemHeader } from "@/design/listItems/ListItemHeader";
import { ListItemNav } from "@/design/listItems/ListItemNav";
import { SearchInput } from "@/design/SearchInput";
import { VSpacer } from "@/design/Spacers";
import {
  trackInstitutionSelected,
  trackInstitutionsScroll,
  trackSearchStart,
  trackServicesHome
} from "@/features/services/analytics";
import { getLogoForInstitution } from "@/features/services/api/logos";
import type { Institution } from "@/features/services/api/types";
import { FeaturedInstitutionList } from "@/features/services/components/home/FeaturedInstitutions";
import { FeaturedServiceList } from "@/features/services/components/home/FeaturedServices";
import { InstitutionListSkeleton } from "@/features/services/components/InstitutionListSkeleton";
import { NextPage } from "@/features/services/components/NextPage";
import { useInstitutionsFetcher } from "@/features/services/hooks/home";
import { useFailureToast } from "@/features/services/hooks/useFailureToast";
import {
  featuredInstitutionsGet,
  featuredServicesGet
} from "@/features/services/store/listsActions";
import { SERVICES_ROUTES } from "@/features/services/store/routes";
import { I18n } from "@/i18n/engine";
import { NavigationService } from "@/navigation/service/NavigationService";
import { RefreshControl } from "@/platform/RefreshControl";
import { useZelvoDispatch } from "@/ui/hooks/store";
import { useFailure } from "@/ui/hooks/useFailure";
import { useFirstRender } from "@/ui/hooks/useOnFirstRender";
import { useTabItemPressWhenScreenActive } from "@/ui/hooks/useTabItemPressWhenScreenActive";
import { NotLoaded } from "@/ui/NotLoaded";
import { PagedList } from "@/ui/PagedList";
import { SectionStatusComponent } from "@/ui/SectionStatus";

const toSearch = (source: "search_bar" | "bottom_link") => {
  trackSearchStart({ source });
  NavigationService.navigate(SERVICES_ROUTES.SEARCH);
};

/** Drawn once, whatever the list does around it. */
const InstitutionRow = memo(({ institution }: { institution: Institution }) => {
  const { id, name, fiscal_code } = institution;
  return (
    <ListItemNav
      value={name}
      accessibilityLabel={name}
      avatarProps={{ logoUri: getLogoForInstitution(fiscal_code) }}
      onPress={() => {
        trackInstitutionSelected({
          organization_fiscal_code: fiscal_code,
          organization_name: name,
          source: "main_list"
        });
        NavigationService.navigate(SERVICES_ROUTES.SERVICES_NAVIGATOR, {
          screen: SERVICES_ROUTES.INSTITUTION_SERVICES,
          params: { institutionId: id, institutionName: name }
        });
      }}
    />
  );
});

const renderItem = ({ item }: { item: Institution }) => <InstitutionRow institution={item} />;

const Separator = memo(() => <Divider />);

const Header = memo(() => (
  <>
    <SearchInput
      pressable={{ onPress: () => toSearch("search_bar") }}
      placeholder={I18n.t("services.search.input.placeholder")}
      accessibilityLabel={I18n.t("services.search.input.placeholder")}
      cancelButtonLabel={I18n.t("services.search.input.cancel")}
      clearAccessibilityLabel={I18n.t("services.search.input.clear")}
    />
    <VSpacer size={16} />
    <FeaturedServiceList />
    <FeaturedInstitutionList />
    <ListItemHeader label={I18n.t("services.home.institutions.title")} />
  </>
));

const SearchLink = () => (
  <>
    <VSpacer size={16} />
    <View style={ZelvoStyles.selfCenter}>
      <ButtonLink
        label={I18n.t("services.home.searchLink")}
        onPress={() => toSearch("bottom_link")}
      />
    </View>
    <VSpacer size={24} />
  </>
);

export const ServicesHomeScreen = () => {
  const dispatch = useZelvoDispatch();
  const list = useRef<FlatList<Institution>>(null);
  const isFirstRender = useFirstRender();
  const {
    data,
    currentPage,
    isError,
    hasAwaitedLoadFailed,
    isLoading,
    isLastPage,
    isNextLoading,
    isRefreshing,
    isUpdating,
    fetchNextPage,
    refresh
  } = useInstitutionsFetcher();
  const isBusy = isLoading || isUpdating;
  const fetchNext = () => fetchNextPage(currentPage + 1);
  const [hasPageFailed, retry] = useFailure(isError && !isLastPage, isBusy, fetchNext);
  useFocusEffect(useCallback(trackServicesHome, []));
  useFailureToast(hasAwaitedLoadFailed && !isFirstRender);
  useTabItemPressWhenScreenActive(
    () => list.current?.scrollToOffset({ offset: 0, animated: true }),
    false
  );
  const loadAll = () => {
    dispatch(featuredServicesGet.request());
    dispatch(featuredInstitutionsGet.request());
    refresh();
  };
  return (
    <View style={ZelvoStyles.flex}>
      <PagedList
        ref={list}
        testID="national_institutions"
        data={data?.institutions ?? []}
        keyExtractor={({ id }, index) => `${index} ${id}`}
        renderItem={renderItem}
        ItemSeparatorComponent={Separator}
        windowSize={5}
        ListHeaderComponent={Header}
        ListEmptyComponent={
          data ? undefined : isError ? (
            <NotLoaded onRetry={loadAll} />
          ) : (
            <InstitutionListSkeleton size={5} />
          )
        }
        ListFooterComponent={
          isLastPage && !isNextLoading ? (
            <SearchLink />
          ) : (
            <NextPage isLoading={isNextLoading}>
              <InstitutionListSkeleton />
            </NextPage>
          )
        }
        contentContainerStyle={styles.content}
        refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={loadAll} />}
        held={data}
        isBusy={isBusy}
        onEnd={() => {
          trackInstitutionsScroll();
          fetchNext();
        }}
        onRetry={hasPageFailed && retry}
      />
      <SectionStatusComponent sectionKey="services" />
    </View>
  );
};

const styles = StyleSheet.create({
  content: { paddingHorizontal: ZelvoVisualCostants.appMarginDefault }
});
