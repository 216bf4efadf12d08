/** The messages of a category, page by page. */
import { useIsFocused } from "@react-navigation/native";
import { type Ref, useCallback, useMemo, useState } from "react";
import { type FlatList, useWindowDimensions } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { isStartupLoaded } from "@/app/store/startup";
import { StartupStatusEnum } from "@/app/store/startupActions";
import * as pot from "@/core/pot";
import { Divider } from "@/design/Divider";
import { DorvanDiscoveryBanner } from "@/features/dorvan/components/DorvanBanners";
import { isDorvanOfferedSelector } from "@/features/dorvan/store/dorvan";
import { trackPullToRefresh } from "@/features/messages/analytics";
import {
  generateMessageListLayoutInfo,
  getLoadNextPageMessagesActionForRetry,
  getLoadNextPageMessagesActionIfAllowed,
  getReloadAllMessagesActionForRefreshIfAllowed,
  initialReloadAllMessagesFromCategory,
  isDoingAnAsyncOperationOnMessages,
  SkeletonHeight,
  trackMessageListEndReachedIfAllowed
} from "@/features/messages/listRules";
import { isArchivingInProcessingModeSelector } from "@/features/messages/store/archiving";
import type { MessageListCategory, UIMessage } from "@/features/messages/store/message";
import {
  emptyListReasonSelector,
  emptyMessageArray,
  messageCollectionSelector,
  messageListForCategorySelector,
  shouldShowFooterListComponentSelector,
  shouldShowRefreshControllOnListSelector
} from "@/features/messages/store/paginated";
import { paymentsByRptIdSelector } from "@/features/messages/store/paymentByRptId";
import { I18n } from "@/i18n/engine";
import { RefreshControl } from "@/platform/RefreshControl";
import { isCoveredSelector } from "@/session/store/identification";
import { useZelvoSelector, useZelvoStore } from "@/ui/hooks/store";
import { useFailure } from "@/ui/hooks/useFailure";
import { OperationResultScreenContent } from "@/ui/OperationResultScreenContent";
import { PagedList } from "@/ui/PagedList";
import { MessageListItemSkeleton } from "./MessageListItem";
import { SettingsDiscoveryBanner } from "./SettingsDiscoveryBanner";
import { WrappedMessageListItem } from "./WrappedMessageListItem";

type Row = UIMessage | number;

/** the header of the tab and the tabs of the list */
const ABOVE = 108;
const TAB_BAR = 54;

const useLoadingList = (): ReadonlyArray<number> => {
  const { height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const room = height - top - bottom - ABOVE - TAB_BAR;
  const count = Math.max(0, Math.floor(room / SkeletonHeight));
  return useMemo(() => Array.from({ length: count }, (_, index) => index), [count]);
};

const keyOf = (row: Row) => (typeof row === "number" ? `loading-${row}` : row.id);

/** How far a list is loaded, and whether it broke off there. */
const usePaging = (category: MessageListCategory) => {
  const { dispatch, getState } = useZelvoStore();
  const { data, lastUpdateTime } = useZelvoSelector(state =>
    messageCollectionSelector(state, category)
  );
  const { page, next } = pot.toUndefined(data) ?? { page: emptyMessageArray };
  const count = page.length;
  // a new object after each load and each move, but not when a message was read
  const held = useMemo(
    () => (count > 0 ? { count, next, lastUpdateTime } : undefined),
    [count, next, lastUpdateTime]
  );
  const [hasFailed, retry] = useFailure(
    pot.isError(data) && next !== undefined,
    pot.isLoadingOrUpdating(data),
    () => {
      const action = getLoadNextPageMessagesActionForRetry(getState(), category);
      if (action) {
        dispatch(action);
      }
    }
  );
  return {
    held,
    isBusy: useZelvoSelector(isDoingAnAsyncOperationOnMessages),
    onRetry: hasFailed && retry
  };
};

const RowSeparator = ({ leadingItem }: { leadingItem: Row }) =>
  typeof leadingItem === "number" ? null : <Divider />;

/**
 * Whether the citizen is offered the wallet, as it was known when they came to the list: an answer that comes
 * later moves no rows below their eyes.
 */
const useOfferOnArrival = () => {
  const isOffered = useZelvoSelector(isDorvanOfferedSelector);
  const isStarted = useZelvoSelector(isStartupLoaded) === StartupStatusEnum.AUTHENTICATED;
  const isCovered = useZelvoSelector(isCoveredSelector);
  const isSeen = useIsFocused() && isStarted && !isCovered;
  const [known, setKnown] = useState({ isOffered, isSeen });
  const isLate = isOffered && isSeen && known.isSeen;
  if (!isLate && (known.isOffered !== isOffered || known.isSeen !== isSeen)) {
    setKnown({ isOffered, isSeen });
  }
  return known.isOffered;
};

const InboxBanner = () => {
  const settings = <SettingsDiscoveryBanner />;
  return useOfferOnArrival() ? <DorvanDiscoveryBanner fallbackComponent={settings} /> : settings;
};

export const MessageList = ({
  category,
  ref
}: {
  category: MessageListCategory;
  ref?: Ref<FlatList<Row>>;
}) => {
  const { dispatch, getState } = useZelvoStore();
  const loadingList = useLoadingList();
  const loaded = useZelvoSelector(state => messageListForCategorySelector(state, category));
  // a list that was never asked for isn't empty
  const isUnknown = useZelvoSelector(state =>
    pot.isStrictNone(messageCollectionSelector(state, category).data)
  );
  const [hasFailed, retry] = useFailure(
    useZelvoSelector(state => emptyListReasonSelector(state, category) === "error"),
    isUnknown || !loaded,
    () => {
      if (!isArchivingInProcessingModeSelector(getState())) {
        dispatch(initialReloadAllMessagesFromCategory(category, true));
      }
    }
  );
  const messages = hasFailed ? emptyMessageArray : isUnknown ? undefined : loaded;
  const payments = useZelvoSelector(paymentsByRptIdSelector);
  const isRefreshing = useZelvoSelector(state =>
    shouldShowRefreshControllOnListSelector(state, category)
  );
  const layout = useMemo(
    () => generateMessageListLayoutInfo(loadingList, messages, payments),
    [loadingList, messages, payments]
  );
  const renderItem = useCallback(
    ({ item, index }: { item: Row; index: number }) =>
      typeof item === "number" ? (
        <MessageListItemSkeleton accessibilityLabel={I18n.t("messages.loading")} />
      ) : (
        <WrappedMessageListItem index={index} message={item} source={category} />
      ),
    [category]
  );

  const paging = usePaging(category);
  const onRefresh = () => {
    trackPullToRefresh(category);
    if (hasFailed) {
      retry();
      return;
    }
    const action = getReloadAllMessagesActionForRefreshIfAllowed(getState(), category);
    if (action) {
      dispatch(action);
    }
  };
  const onEndReached = () => {
    const state = getState();
    const action = getLoadNextPageMessagesActionIfAllowed(state, category, new Date());
    trackMessageListEndReachedIfAllowed(category, action !== undefined, state);
    if (action) {
      dispatch(action);
    }
  };
  return (
    <PagedList<Row>
      ref={ref}
      data={messages ?? loadingList}
      keyExtractor={keyOf}
      renderItem={renderItem}
      getItemLayout={(_, index) => layout[index] ?? { index, length: 0, offset: 0 }}
      initialNumToRender={10}
      windowSize={5}
      contentContainerStyle={{ flexGrow: 1 }}
      ItemSeparatorComponent={RowSeparator}
      // on a small phone a banner would push the words about a failure out of sight
      ListHeaderComponent={category === "INBOX" && !hasFailed ? InboxBanner : undefined}
      ListFooterComponent={<Footer category={category} />}
      ListEmptyComponent={
        hasFailed ? <Failure onRetry={retry} /> : <EmptyList category={category} />
      }
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={onRefresh} />}
      {...paging}
      onEnd={onEndReached}
      testID={`message_list_${category.toLowerCase()}`}
    />
  );
};

const Footer = ({ category }: { category: MessageListCategory }) =>
  useZelvoSelector(state => shouldShowFooterListComponentSelector(state, category)) && (
    <MessageListItemSkeleton accessibilityLabel={I18n.t("messages.loading")} />
  );

const LOW_WINDOW = 650;

const EmptyList = ({ category }: { category: MessageListCategory }) => {
  const reason = useZelvoSelector(state => emptyListReasonSelector(state, category));
  const { height } = useWindowDimensions();
  if (reason !== "noData") {
    return null;
  }
  const texts =
    category === "ARCHIVE"
      ? ("messages.archive.emptyMessage" as const)
      : ("messages.inbox.emptyMessage" as const);
  return (
    <OperationResultScreenContent
      isHeaderVisible
      isReadFrom={false}
      // below the banner of a small phone, it would push the words out of sight
      pictogram={category === "INBOX" && height < LOW_WINDOW ? undefined : "empty"}
      title={I18n.t(`${texts}.title`)}
      subtitle={I18n.t(`${texts}.subtitle`)}
    />
  );
};

const Failure = ({ onRetry }: { onRetry: () => void }) => (
  <OperationResultScreenContent
    isHeaderVisible
    isReadFrom={false}
    pictogram="fatalError"
    title={I18n.t("messages.loadingErrorTitle")}
    action={{ label: I18n.t("global.buttons.retry"), onPress: onRetry }}
  />
);
