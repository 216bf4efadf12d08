/** All that happened in an initiative. */
import { memo, useCallback, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSharedValue } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { ZelvoVisualCostants } from "@/design/constants";
import { useZelvoTheme } from "@/design/contexts";
import { Divider } from "@/design/Divider";
import { VSpacer } from "@/design/Spacers";
import { ZelvoToast } from "@/design/toasts";
import type { OperationListDTO } from "@/features/varek/api/timeline";
import { Skeleton } from "@/features/varek/components/Skeleton";
import { TimelineOperationListItem } from "@/features/varek/components/timeline/TimelineOperationListItem";
import { useTimelineDetailsBottomSheet } from "@/features/varek/components/timeline/useTimelineDetailsBottomSheet";
import { useInitiativeTimelineFetcher } from "@/features/varek/hooks/useInitiativeTimelineFetcher";
import { VarekDetailsRoutes } from "@/features/varek/store/routes";
import { I18n } from "@/i18n/engine";
import { localeDateFormat } from "@/i18n/locale";
import { useScreenParams } from "@/navigation/service/hooks";
import { RefreshControl } from "@/platform/RefreshControl";
import { ActivityIndicator } from "@/ui/classic/ActivityIndicator";
import { Body } from "@/ui/classic/Text";
import { useHeaderSecondLevel } from "@/ui/hooks/useHeaderSecondLevel";
import { PagedList } from "@/ui/PagedList";
import { PageTitle } from "@/ui/PageTitle";

const PAGE_SIZE = 10;
const texts = "varek.initiative.details.initiativeDetailsScreen.configured.operationsList";

/** Drawn once, whatever the list does around it. */
const Row = memo(
  ({
    operation,
    onOpen
  }: {
    operation: OperationListDTO;
    onOpen: (operation: OperationListDTO) => void;
  }) => <TimelineOperationListItem operation={operation} onPress={() => onOpen(operation)} />
);

const Separator = memo(() => <Divider />);

const LoadingRows = () => (
  <View aria-hidden>
    {Array.from({ length: PAGE_SIZE }, (_, row) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a row is its place
      <TimelineOperationListItem key={row} isLoading />
    ))}
  </View>
);

const TimelineLoader = () => (
  <View
    accessible
    accessibilityLabel={I18n.t("global.accessibility.activityIndicator.label")}
    accessibilityHint={I18n.t("global.accessibility.activityIndicator.hint")}
    style={styles.end}
  >
    <ActivityIndicator testID="activityIndicator" />
  </View>
);

const LastUpdate = ({ date }: { date: Date | undefined }) => (
  <View style={styles.lastUpdate}>
    <Body>{I18n.t(`${texts}.lastUpdated`)}</Body>
    {date ? (
      <Body weight="Semibold">
        {localeDateFormat(date, I18n.t("global.dateFormats.fullFormatFullMonthLiteral"))}
      </Body>
    ) : (
      <Skeleton width={70} height={18} />
    )}
  </View>
);

const tellOfFailure = () => ZelvoToast.error("Errore nel caricamento, riprova.");

export const VarekOperationsListScreen = () => {
  const { initiativeId } = useScreenParams(VarekDetailsRoutes.VAREK_DETAILS_TIMELINE);
  // going to another initiative may change the screen that is open
  return <OperationsList key={initiativeId} initiativeId={initiativeId} />;
};

const OperationsList = ({ initiativeId }: { initiativeId: string }) => {
  const list = useInitiativeTimelineFetcher(initiativeId, PAGE_SIZE, tellOfFailure);
  const { present, bottomSheet } = useTimelineDetailsBottomSheet(initiativeId);
  const renderRow = useCallback(
    ({ item }: { item: OperationListDTO }) => <Row operation={item} onOpen={present} />,
    [present]
  );
  const theme = useZelvoTheme();
  const { bottom } = useSafeAreaInsets();
  const [titleHeight, setTitleHeight] = useState(0);
  const contentOffsetY = useSharedValue(0);
  const title = I18n.t(`${texts}.title`);
  useHeaderSecondLevel({
    title,
    scrollValues: { contentOffsetY, triggerOffset: titleHeight }
  });
  return (
    <>
      <PagedList
        testID="operations"
        onEndReachedThreshold={0.5}
        data={list.timeline}
        keyExtractor={({ operationId }) => operationId}
        renderItem={renderRow}
        ItemSeparatorComponent={Separator}
        ListHeaderComponent={
          <>
            <View onLayout={({ nativeEvent }) => setTitleHeight(nativeEvent.layout.height)}>
              <PageTitle color={theme["textHeading-default"]}>{title}</PageTitle>
            </View>
            <VSpacer size={16} />
            <LastUpdate date={list.lastUpdate} />
            <VSpacer size={16} />
          </>
        }
        ListEmptyComponent={list.isLoading && !list.hasFailed ? LoadingRows : undefined}
        ListFooterComponent={list.isUpdating ? <TimelineLoader /> : undefined}
        contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}
        refreshControl={<RefreshControl refreshing={list.isRefreshing} onRefresh={list.refresh} />}
        held={list.held}
        isBusy={list.isLoading || list.isUpdating}
        onEnd={list.fetchNextPage}
        onRetry={list.hasFailed && list.retry}
        onScroll={({ nativeEvent }) => contentOffsetY.set(nativeEvent.contentOffset.y)}
        scrollEventThrottle={8}
      />
      {bottomSheet}
    </>
  );
};

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: ZelvoVisualCostants.appMarginDefault },
  lastUpdate: { flexDirection: "row", flexWrap: "wrap", alignItems: "center" },
  end: { alignSelf: "center", paddingVertical: 16 }
});
