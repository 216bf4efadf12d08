/**
 * What the lists of messages may load now, and how their rows stand. Every rule looks at both lists: the
 * backend pages them by the same cursors, and a message moves from one to the other.
 */
import { differenceInCalendarDays } from "date-fns/differenceInCalendarDays";
import * as O from "fp-ts/Option";
import { StyleSheet } from "react-native";
import { maximumItemsFromAPI, pageSize } from "@/app/config";
import type { GlobalState } from "@/app/root/state";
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
  messageCollectionSelector,
  messageCountForCategorySelector,
  shownMessageCategorySelector
} from "@/features/messages/store/paginated";
import { isPaymentMessageWithPaidNoticeSelector } from "@/features/messages/store/paymentByRptId";
import { MESSAGES_ROUTES } from "@/features/messages/store/routes";
import { format } from "@/i18n/dates";
import { I18n } from "@/i18n/engine";
import { localeDateFormat } from "@/i18n/locale";
import { NavigationService } from "@/navigation/service/NavigationService";
import { dateToAccessibilityReadableFormat } from "@/ui/accessibility";

export const minDelayBetweenNavigationMilliseconds = 750;
export const nextPageLoadingWaitMillisecondsGenerator = () => 2000;
export const refreshIntervalMillisecondsGenerator = () => 60_000;

const divider = StyleSheet.hairlineWidth;
export const StandardHeight = 95;
/** with a badge */
export const EnhancedHeight = 133;
export const SkeletonHeight = StandardHeight + divider;

const dataOf = (state: GlobalState, category: MessageListCategory) =>
  messageCollectionSelector(state, category).data;

const isDoingAnAsyncOperationOnMessages = (state: GlobalState): boolean =>
  isArchivingInProcessingModeSelector(state) ||
  pot.isLoadingOrUpdating(dataOf(state, "INBOX")) ||
  pot.isLoadingOrUpdating(dataOf(state, "ARCHIVE"));

const filterOf = (category: MessageListCategory) => ({ getArchived: category === "ARCHIVE" });

export const initialReloadAllMessagesFromCategory = (
  category: MessageListCategory,
  fromUserAction: boolean
) => reloadAllMessages.request({ pageSize, filter: filterOf(category), fromUserAction });

export const getInitialReloadAllMessagesActionIfNeeded = (state: GlobalState) => {
  const category = shownMessageCategorySelector(state);
  return !isDoingAnAsyncOperationOnMessages(state) && dataOf(state, category).kind === "PotNone"
    ? initialReloadAllMessagesFromCategory(category, false)
    : undefined;
};

export const getReloadAllMessagesActionForRefreshIfAllowed = (
  state: GlobalState,
  category: MessageListCategory
) =>
  isDoingAnAsyncOperationOnMessages(state)
    ? undefined
    : initialReloadAllMessagesFromCategory(category, true);

export const getLoadNextPageMessagesActionIfAllowed = (
  state: GlobalState,
  category: MessageListCategory,
  now: Date
) => {
  const { data, lastRequest } = messageCollectionSelector(state, category);
  if (isDoingAnAsyncOperationOnMessages(state) || !pot.isSome(data) || !data.value.next) {
    return undefined;
  }
  const hasJustFailed =
    pot.isError(data) &&
    O.toUndefined(lastRequest) === "next" &&
    now.getTime() - data.error.time.getTime() < nextPageLoadingWaitMillisecondsGenerator();
  return hasJustFailed
    ? undefined
    : loadNextPageMessages.request({
        pageSize,
        cursor: data.value.next,
        filter: filterOf(category),
        fromUserAction: true
      });
};

export const getLoadPreviousPageMessagesActionIfAllowed = (state: GlobalState) => {
  const category = shownMessageCategorySelector(state);
  const { data, lastUpdateTime } = messageCollectionSelector(state, category);
  const isFresh = lastUpdateTime.getTime() + refreshIntervalMillisecondsGenerator() >= Date.now();
  const cursor = pot.toUndefined(data)?.previous;
  return isFresh || cursor === undefined || isDoingAnAsyncOperationOnMessages(state)
    ? undefined
    : loadPreviousPageMessages.request({
        pageSize: maximumItemsFromAPI,
        cursor,
        filter: filterOf(category),
        fromUserAction: false
      });
};

export const messageListCategoryToViewPageIndex = (category: MessageListCategory): number =>
  category === "ARCHIVE" ? 1 : 0;
export const messageViewPageIndexToListCategory = (index: number): MessageListCategory =>
  index === 1 ? "ARCHIVE" : "INBOX";
export const getMessagesViewPagerInitialPageIndex = (state: GlobalState): number =>
  messageListCategoryToViewPageIndex(shownMessageCategorySelector(state));

export interface LayoutInfo {
  readonly index: number;
  readonly length: number;
  readonly offset: number;
}

/** Where each row stands, so that the list needn't measure any. */
export const generateMessageListLayoutInfo = (
  loadingList: ReadonlyArray<number>,
  messages: ReadonlyArray<UIMessage> | undefined,
  state: GlobalState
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
    const hasBadge =
      category.tag === "KORVEL" || isPaymentMessageWithPaidNoticeSelector(state, category);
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

const TIME = "H:mm";

export const convertDateToWordDistance = (
  date: Date,
  yesterday: string,
  invalidDateLabel?: string,
  todayPrefix?: string
): string => {
  const today = new Date();
  const days = differenceInCalendarDays(today, date);
  if (Number.isNaN(days)) {
    return invalidDateLabel?.trim() ? invalidDateLabel : I18n.t("datetimes.notValid");
  }
  if (days < 1) {
    const time = format(date, TIME);
    return todayPrefix?.trim() ? `${todayPrefix} ${time}` : time;
  }
  if (days === 1) {
    return yesterday;
  }
  return date.getFullYear() === today.getFullYear()
    ? localeDateFormat(date, I18n.t("global.dateFormats.dayMonthWithoutTime"))
    : `${format(date, I18n.t("global.dateFormats.dayMonth"))}/${format(date, "YY")}`;
};

export const convertReceivedDateToAccessible = (date: Date): string =>
  differenceInCalendarDays(new Date(), date) < 1
    ? `${I18n.t("messages.accessibility.message.received_at")} ${format(date, TIME)}`
    : `${I18n.t("messages.accessibility.message.received_on")} ${dateToAccessibilityReadableFormat(date)}`;

export const accessibilityLabelForMessageItem = (
  { isRead, organizationName = "", serviceName = "", title = "", createdAt }: UIMessage,
  isSelected = false
): string =>
  I18n.t("messages.accessibility.message.description", {
    newMessage: isRead
      ? I18n.t("messages.accessibility.message.read")
      : I18n.t("messages.accessibility.message.unread"),
    selected: isSelected ? I18n.t("messages.accessibility.message.selected") : "",
    organizationName,
    serviceName,
    subject: title,
    receivedAt: convertReceivedDateToAccessible(createdAt),
    state: ""
  });
