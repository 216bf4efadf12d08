/** What one public body offers. */
import { useFocusEffect } from "@react-navigation/native";
import { memo, useCallback } from "react";
import { StyleSheet } from "react-native";
import { useSharedValue } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { ZelvoVisualCostants } from "@/design/constants";
import { Divider } from "@/design/Divider";
import { ListItemNav } from "@/design/listItems/ListItemNav";
import { VSpacer } from "@/design/Spacers";
import { trackInstitutionDetails, trackServiceSelected } from "@/features/services/analytics";
import { getLogoForInstitution } from "@/features/services/api/logos";
import type { ServiceMinified } from "@/features/services/api/types";
import { InstitutionServicesFailure } from "@/features/services/components/InstitutionServicesFailure";
import { NextPage } from "@/features/services/components/NextPage";
import { ServiceListSkeleton } from "@/features/services/components/ServiceListSkeleton";
import { ServicesHeaderSection } from "@/features/services/components/ServicesHeaderSection";
import { useFailureToast } from "@/features/services/hooks/useFailureToast";
import { useServicesFetcher } from "@/features/services/hooks/useServicesFetcher";
import { SERVICES_ROUTES } from "@/features/services/store/routes";
import { I18n } from "@/i18n/engine";
import { useScreenParams } from "@/navigation/service/hooks";
import { NavigationService } from "@/navigation/service/NavigationService";
import { RefreshControl } from "@/platform/RefreshControl";
import { useFailure } from "@/ui/hooks/useFailure";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { PagedList } from "@/ui/PagedList";
import { useScreenEndMargin } from "@/ui/ZelvoScrollView";

/** how far the list has gone when its own title is out of sight */
const TITLE_TRIGGER = 88;

/** Drawn once, whatever the list does around it. */
const ServiceRow = memo(
  ({ id, name, institutionName }: ServiceMinified & { institutionName: string }) => (
    <ListItemNav
      value={name}
      accessibilityLabel={name}
      onPress={() => {
        // Analytics get both names, while the details screen gets the id alone and finds the rest
        // by it.
        trackServiceSelected({
          organization_name: institutionName,
          service_id: id,
          service_name: name,
          source: "organization_detail"
        });
        NavigationService.navigate(SERVICES_ROUTES.SERVICES_NAVIGATOR, {
          screen: SERVICES_ROUTES.SERVICE_DETAIL,
          params: { serviceId: id }
        });
      }}
    />
  )
);

/**
 * It takes no props, so memo spares it every redraw that comes from the list.
 */
const Separator = memo(() => <Divider />);

/**
 * Zero takes the singular text as well: 2 gives the plural, 1 and 0 the singular. The screen
 * passes 0 as long as there is no data.
 */
const subtitleOf = (count: number) =>
  count > 1
    ? I18n.t("services.institution.header.subtitlePlural", { count })
    : I18n.t("services.institution.header.subtitleSingular", { count });

/**
 * Shows the services of the institution named by the route params, page by page. A failure takes
 * one of two ways: with rows already held they stay, with a toast and a retry in the list; with
 * none, a failure screen replaces everything.
 */
export const InstitutionServicesScreen = () => {
  // The params can change while this screen stays mounted, so whatever depends on the institution
  // must be derived from them on each draw and not kept from the first one.
  const { institutionId, institutionName } = useScreenParams(SERVICES_ROUTES.INSTITUTION_SERVICES);
  const list = useServicesFetcher(institutionId);
  const { data, isError, isUpdating, isRefreshing } = list;
  const { top } = useSafeAreaInsets();
  const contentOffsetY = useSharedValue(0);
  // True only when rows are already on show, so a first page that fails gives no toast here. That
  // case is isFailure, and the two are never true together.
  const hasPageFailed = isError && data !== undefined;
  useFailureToast(hasPageFailed);
  const isBusy = list.isLoading || isUpdating;
  // Counts on from the last page held: with currentPage at 0 it asks for page 1. Both reaching the
  // end and the retry after a failure go through it, so they ask for the same page.
  const fetchNextPage = () => list.fetchNextPage(list.currentPage + 1);
  const [isBrokenOff, retry] = useFailure(hasPageFailed, isBusy, fetchNextPage);
  // Runs on each focus and again whenever the callback changes while focused, so new data also
  // sends the event. Nothing is sent before there is a count to report.
  useFocusEffect(
    useCallback(() => {
      if (data) {
        trackInstitutionDetails({
          organization_fiscal_code: institutionId,
          organization_name: institutionName,
          services_count: data.count
        });
      }
    }, [data, institutionId, institutionName])
  );
  // Hands the row plain strings instead of the item. Memo compares props one by one, so a row
  // stays undrawn even if a new page brings new objects with the same id and name. The callback
  // itself changes only with the institution's name.
  const renderItem = useCallback(
    ({ item }: { item: ServiceMinified }) => (
      <ServiceRow id={item.id} name={item.name} institutionName={institutionName} />
    ),
    [institutionName]
  );
  const isFailure = isError && !data;
  const { screenEndMargin } = useScreenEndMargin();
  // The offset written by onScroll is a shared value, so scrolling moves the header without
  // drawing this screen again. On failure the header is hidden.
  useHeaderSecondLevel({
    title: institutionName,
    supportRequest: true,
    transparent: true,
    scrollValues: { contentOffsetY, triggerOffset: TITLE_TRIGGER },
    headerShown: !isFailure
  });
  // This return must stay below all the hooks, because React needs them to run in the same order
  // on every draw.
  if (isFailure) {
    // Nothing is held at this point, so the retry starts from the first page.
    return <InstitutionServicesFailure onRetry={() => list.fetchPage(0)} />;
  }
  // The index in each key keeps keys distinct even if two pages bring the same id. Without data
  // the header and the empty list show skeletons; with data but no services only the header is
  // left. The footer's skeleton is held back during a pull to refresh, which has its own spinner.
  return (
    <PagedList
      testID="institution_services"
      data={data?.services ?? []}
      keyExtractor={({ id }, index) => `${index} ${id}`}
      renderItem={renderItem}
      ItemSeparatorComponent={Separator}
      windowSize={5}
      ListHeaderComponent={
        <>
          <ServicesHeaderSection
            isLoading={!data}
            logoUri={getLogoForInstitution(institutionId)}
            title={institutionName}
            subTitle={subtitleOf(data?.count ?? 0)}
          />
          <VSpacer size={16} />
        </>
      }
      ListHeaderComponentStyle={styles.header}
      ListEmptyComponent={data ? undefined : <ServiceListSkeleton size={5} />}
      ListFooterComponent={
        <NextPage isLoading={isUpdating && !isRefreshing}>
          <ServiceListSkeleton />
        </NextPage>
      }
      contentContainerStyle={[styles.content, { paddingBottom: screenEndMargin }]}
      refreshControl={
        <RefreshControl
          refreshing={isRefreshing}
          onRefresh={list.refresh}
          progressViewOffset={top + ZelvoVisualCostants.headerHeight}
        />
      }
      held={data}
      isBusy={isBusy}
      onEnd={fetchNextPage}
      onRetry={isBrokenOff && retry}
      onScroll={({ nativeEvent }) => contentOffsetY.set(nativeEvent.contentOffset.y)}
      scrollEventThrottle={8}
    />
  );
};

/**
 * The header's negative margin undoes the padding of the content around it, so it reaches both
 * edges of the screen while the rows stay inset.
 */
const styles = StyleSheet.create({
  content: { paddingHorizontal: ZelvoVisualCostants.appMarginDefault },
  header: { marginHorizontal: -ZelvoVisualCostants.appMarginDefault }
});
