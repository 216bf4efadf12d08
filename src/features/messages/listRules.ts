/**
 * What the lists of messages may load now, and how their rows stand. Every rule looks at both lists: the
 * backend pages them by the same cursors, and a message moves from one to the other.
 */
import { StyleSheet } from "react-native";
import { maximumItemsFromAPI, pageSize } from "@/app/config";
import type { GlobalState } from "@/app/root/state";
import { msSince } from "@/core/dates";
import * as pot from "@/core/pot";
import { trackMessageListEndReached, trackMessagesPage } from "@/features/messages/analytics";
import { isArchivingInProcessingModeSelector } from "@/features/messages/store/archiving";
import type { MessageListCategory, UIMessage } from "@/features/messages/store/message";
import {
  loadNextPageMessages,
  loadPreviousPageMessages,
  reloadAllMessages
} from "@/features/messages/store/messagesActions";
import {
  emptyListReasonSelector,
  isAnyListAwaitedSelector,
  isLoadingOrUpdatingAnyList,
  messageCollectionSelector,
  messageCountForCategorySelector,
  shownMessageCategorySelector
} from "@/features/messages/store/paginated";
import { isPaidNotice, type PaymentByRptIdState } from "@/features/messages/store/paymentByRptId";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { NavigationService } from "@/navigation/service/NavigationService";

/** A second press of a double tap opens nothing. */
export const minDelayBetweenNavigationMilliseconds = 750;
export const nextPageLoadingWaitMillisecondsGenerator = () => 2000;
export const refreshIntervalMillisecondsGenerator = () => 60_000;
const PAUSE_AFTER_FAILURE_MS = 10_000;

const divider = StyleSheet.hairlineWidth;
export const StandardHeight = 95;
/** with a badge */
export const EnhancedHeight = 133;
export const SkeletonHeight = StandardHeight + divider;

const dataOf = (state: GlobalState, category: MessageListCategory) =>
  messageCollectionSelector(state, category).data;

/** A refresh at a return to the app doesn't count: other loads may replace it, and the next return repeats it. */
export const isDoingAnAsyncOperationOnMessages = (state: GlobalState): boolean =>
  isArchivingInProcessingModeSelector(state) || isAnyListAwaitedSelector(state);

const filterOf = (category: MessageListCategory) => ({ getArchived: category === "ARCHIVE" });

export const initialReloadAllMessagesFromCategory = (
  category: MessageListCategory,
  fromUserAction: boolean
) => reloadAllMessages.request({ pageSize, filter: filterOf(category), fromUserAction });

export const getInitialReloadAllMessagesActionIfNeeded = (state: GlobalState) => {
  const category = shownMessageCategorySelector(state);
  return !isDoingAnAsyncOperationOnMessages(state) && pot.isStrictNone(dataOf(state, category))
    ? initialReloadAllMessagesFromCategory(category, false)
    : undefined;
};

/** The first load has failed, or a later one that nobody asked for: whoever comes back gets another one. */
export const getRepeatedLoadActionIfNeeded = (state: GlobalState) => {
  const category = shownMessageCategorySelector(state);
  if (emptyListReasonSelector(state, category) === "error") {
    return isDoingAnAsyncOperationOnMessages(state)
      ? undefined
      : initialReloadAllMessagesFromCategory(category, false);
  }
  const { data, isSilent } = messageCollectionSelector(state, category);
  return isSilent && pot.isStrictSomeError(data) ? loadNewerMessages(state) : undefined;
};

export const getReloadAllMessagesActionForRefreshIfAllowed = (
  state: GlobalState,
  category: MessageListCategory
) =>
  isDoingAnAsyncOperationOnMessages(state)
    ? undefined
    : initialReloadAllMessagesFromCategory(category, true);

/** After a page that failed, by a press: neither a pause nor the other list stands in its way. */
export const getLoadNextPageMessagesActionForRetry = (
  state: GlobalState,
  category: MessageListCategory
) => {
  const cursor = pot.toUndefined(dataOf(state, category))?.next;
  return isArchivingInProcessingModeSelector(state) || !cursor
    ? undefined
    : loadNextPageMessages.request({
        pageSize,
        cursor,
        filter: filterOf(category),
        fromUserAction: true
      });
};

export const getLoadNextPageMessagesActionIfAllowed = (
  state: GlobalState,
  category: MessageListCategory,
  now: Date
) => {
  const { data, lastRequest } = messageCollectionSelector(state, category);
  if (isDoingAnAsyncOperationOnMessages(state)) {
    return undefined;
  }
  const hasJustFailed =
    pot.isError(data) &&
    lastRequest === "next" &&
    msSince(data.error.time.getTime(), now.getTime()) < nextPageLoadingWaitMillisecondsGenerator();
  return hasJustFailed ? undefined : getLoadNextPageMessagesActionForRetry(state, category);
};

const loadNewerMessages = (state: GlobalState) => {
  const category = shownMessageCategorySelector(state);
  const data = dataOf(state, category);
  const isBusy = isArchivingInProcessingModeSelector(state) || isLoadingOrUpdatingAnyList(state);
  if (!pot.isSome(data) || isBusy) {
    return undefined;
  }
  const { page, previous: cursor } = data.value;
  if (cursor === undefined) {
    // an empty list has no message to be newer than
    return page.length === 0 ? initialReloadAllMessagesFromCategory(category, false) : undefined;
  }
  return loadPreviousPageMessages.request({
    pageSize: maximumItemsFromAPI,
    cursor,
    filter: filterOf(category),
    fromUserAction: false
  });
};

export const getLoadPreviousPageMessagesActionIfAllowed = (state: GlobalState) => {
  const category = shownMessageCategorySelector(state);
  const { data, lastUpdateTime } = messageCollectionSelector(state, category);
  const isFresh = msSince(lastUpdateTime.getTime()) <= refreshIntervalMillisecondsGenerator();
  const hasJustFailed =
    pot.isError(data) && msSince(data.error.time.getTime()) < PAUSE_AFTER_FAILURE_MS;
  return isFresh || hasJustFailed ? undefined : loadNewerMessages(state);
};

export const messageListCategoryToViewPageIndex = (category: MessageListCategory): number =>
  category === "ARCHIVE" ? 1 : 0;
export const messageViewPageIndexToListCategory = (index: number): MessageListCategory =>
  index === 1 ? "ARCHIVE" : "INBOX";
export const getMessagesViewPagerInitialPageIndex = (state: GlobalState): number =>
  messageListCategoryToViewPageIndex(shownMessageCategorySelector(state));

interface LayoutInfo {
  readonly index: number;
  readonly length: number;
  readonly offset: number;
}

/** Where each row stands, so that the list needn't measure any. */
export const generateMessageListLayoutInfo = (
  loadingList: ReadonlyArray<number>,
  messages: ReadonlyArray<UIMessage> | undefined,
  payments: PaymentByRptIdState
): ReadonlyArray<LayoutInfo> => {
  if (!messages) {
    return loadingList.map(index => ({
      index,
      length: SkeletonHeight,
      offset: index * SkeletonHeight
    }));
  }
  let offset = 0;
  return messages.map(({ category }, index) => {
    const hasBadge = category.tag === "KORVEL" || isPaidNotice(payments, category);
    const length = hasBadge ? EnhancedHeight : StandardHeight;
    const row = { index, length, offset };
    offset += length + divider;
    return row;
  });
};

const hasPage = (state: GlobalState, category: MessageListCategory) => {
  const data = dataOf(state, category);
  return pot.isSome(data) && !pot.isLoadingOrUpdating(data);
};

export const trackMessagePageOnFocusEventIfAllowed = (state: GlobalState): void => {
  const category = shownMessageCategorySelector(state);
  if (
    NavigationService.getCurrentRouteName() === MESSAGES_ROUTES.MESSAGES_HOME &&
    hasPage(state, category)
  ) {
    trackMessagesPage(category, messageCountForCategorySelector(state, category), pageSize, true);
  }
};

export const trackMessageListEndReachedIfAllowed = (
  category: MessageListCategory,
  willLoadNextPage: boolean,
  state: GlobalState
): void => {
  if (hasPage(state, category)) {
    trackMessageListEndReached(category, willLoadNextPage);
  }
};
