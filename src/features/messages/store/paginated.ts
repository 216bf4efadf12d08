/** The inbox and the archive, as they are loaded page by page. */
import type { Action } from "@reduxjs/toolkit";
import type { GlobalState } from "@/app/root/state";
import { isSpreading } from "@/core/dates";
import * as pot from "@/core/pot";
import { clearCache } from "@/features/profile/store/profileActions";
import {
  appendOlder,
  insert,
  insertMissing,
  type MessagePageContainer,
  prependNewer,
  reload,
  remove,
  replace
} from "./collection";
import type { MessageListCategory, UIMessage } from "./message";
import {
  loadNextPageMessages,
  loadPreviousPageMessages,
  type MessageListFilter,
  type MessagesPageFailure,
  messageWithdrawn,
  type ReloadMessages,
  reloadAllMessages,
  requestAutomaticMessagesRefresh,
  setShownMessageCategoryAction,
  type UpsertMessageStatus,
  upsertMessageStatusAttributes
} from "./messagesActions";
import { withStatus } from "./paginatedById";

interface MessagesError {
  readonly reason: string;
  readonly time: Date;
}

interface MessageCollection {
  readonly data: pot.Pot<MessagePageContainer, MessagesError>;
  /** the load in flight, or the last one that failed */
  readonly lastRequest?: "all" | "next" | "previous";
  /** the citizen didn't ask for it, and needn't hear of it */
  readonly isSilent?: boolean;
  /** when the newest messages were last loaded */
  readonly lastUpdateTime: Date;
}

interface Move {
  /** as it is since */
  readonly message: UIMessage;
  readonly confirmedAt: number;
}
type Moves = ReadonlyMap<string, Move>;

interface AllPaginatedState {
  readonly inbox: MessageCollection;
  readonly archive: MessageCollection;
  /** under way */
  readonly changes: ReadonlyArray<UpsertMessageStatus>;
  /** by message: those that were confirmed, until they have spread */
  readonly moves: Moves;
  /** by message: when it was marked as read, until that has spread */
  readonly readAt: ReadonlyMap<string, number>;
  readonly shownCategory: MessageListCategory;
}

const EPOCH = new Date(0);
const emptyCollection: MessageCollection = {
  data: pot.none,
  lastUpdateTime: EPOCH
};
const initialState: AllPaginatedState = {
  inbox: emptyCollection,
  archive: emptyCollection,
  changes: [],
  moves: new Map(),
  readAt: new Map(),
  shownCategory: "INBOX"
};

export const listOfFilter = ({ getArchived }: MessageListFilter): MessageListCategory =>
  getArchived ? "ARCHIVE" : "INBOX";

const keyOf = (category: MessageListCategory) => (category === "ARCHIVE" ? "archive" : "inbox");

type Change = (collection: MessageCollection) => MessageCollection;

const change = (
  state: AllPaginatedState,
  category: MessageListCategory,
  by: Change
): AllPaginatedState => {
  const key = keyOf(category);
  const collection = by(state[key]);
  return collection === state[key] ? state : { ...state, [key]: collection };
};

/** Everything loaded has left the list, which goes on below: what is next is as unknown as at the start. */
const isUsedUp = ({ page, next }: MessagePageContainer) => page.length === 0 && next !== undefined;

const forgettingUsedUp: Change = collection => {
  const { data } = collection;
  return pot.isSome(data) && isUsedUp(data.value) && !pot.isLoadingOrUpdating(data)
    ? emptyCollection
    : collection;
};

const loading =
  (lastRequest: "all" | "next" | "previous", { fromUserAction }: ReloadMessages): Change =>
  collection => ({
    ...collection,
    data: pot.toLoading(collection.data),
    lastRequest,
    isSilent: !fromUserAction
  });

const failed =
  ({ error }: MessagesPageFailure): Change =>
  collection => {
    const data = pot.toError(collection.data, { reason: error.message, time: new Date() });
    const ended = { ...collection, data };
    // messages are moved during a refresh, but during no other load
    return collection.lastRequest === "previous" ? forgettingUsedUp(ended) : ended;
  };

const loaded =
  (update: (old: MessagePageContainer | undefined) => MessagePageContainer, time?: Date): Change =>
  collection => ({
    data: pot.some(update(pot.toUndefined(collection.data))),
    lastUpdateTime: time ?? collection.lastUpdateTime
  });

/** The other list has loaded, so this one may load, too: without its failure it is asked for once it is shown. */
const forgettingFailure: Change = collection =>
  collection.data.kind === "PotNoneError" ? emptyCollection : collection;

const changeLoaded =
  <T>(by: (container: MessagePageContainer, what: T) => MessagePageContainer) =>
  (what: T): Change =>
  collection => {
    const { data } = collection;
    if (!pot.isSome(data)) {
      return collection;
    }
    const value = by(data.value, what);
    if (value === data.value) {
      return collection;
    }
    return forgettingUsedUp({ ...collection, data: { ...data, value } });
  };
const inserting = changeLoaded(insert);
const insertingMissing = changeLoaded(insertMissing);
const removing = changeLoaded(remove);
const replacing = changeLoaded(replace);

/** Shows a change before the backend has confirmed it; `isUndone` takes back what it has changed, and no more. */
const changeStatus = (
  state: AllPaginatedState,
  { message, update }: UpsertMessageStatus,
  isUndone: boolean
): AllPaginatedState => {
  // another change may have been made to it since
  const listed =
    [state.inbox, state.archive]
      .flatMap(({ data }) => pot.toUndefined(data)?.page ?? [])
      .find(({ id }) => id === message.id) ?? message;
  const isRead = update.tag === "archiving" ? listed.isRead : !isUndone || message.isRead;
  if (update.tag === "reading") {
    const by = replacing({ ...listed, isRead });
    return change(change(state, "INBOX", by), "ARCHIVE", by);
  }

  const isArchived = update.isArchived !== isUndone;
  const [to, from] = isArchived ? (["ARCHIVE", "INBOX"] as const) : (["INBOX", "ARCHIVE"] as const);
  const moved = { ...listed, isArchived, isRead };
  return change(change(state, to, inserting(moved)), from, removing(message));
};

const isAnyLoading = ({ inbox, archive }: AllPaginatedState) =>
  pot.isLoadingOrUpdating(inbox.data) || pot.isLoadingOrUpdating(archive.data);

const withChanges = (state: AllPaginatedState): AllPaginatedState =>
  state.changes.reduce((changed, made) => changeStatus(changed, made, false), state);

type Messages = ReadonlyArray<UIMessage>;

const withReadMarks = (messages: Messages, readAt: ReadonlyMap<string, number>): Messages =>
  readAt.size === 0
    ? messages
    : messages.map(message =>
        !message.isRead && readAt.has(message.id) ? { ...message, isRead: true } : message
      );

/** While a change spreads, the message is as it was changed, whatever the pages say. Later, they are right. */
const takeIn = (
  before: AllPaginatedState,
  page: { readonly messages: Messages; readonly filter: MessageListFilter },
  by: (messages: Messages) => Change
): AllPaginatedState => {
  const category = listOfFilter(page.filter);
  const readAt = new Map([...before.readAt].filter(([, time]) => isSpreading(time)));
  const state = { ...before, readAt };
  const messages = withReadMarks(page.messages, readAt);
  if (state.moves.size === 0) {
    return change(state, category, by(messages));
  }
  const moves = new Map([...state.moves].filter(([, move]) => isSpreading(move.confirmedAt)));
  const isHere = ({ message }: Move) => message.isArchived === (category === "ARCHIVE");
  const hasLeft = ({ id }: UIMessage) => {
    const move = moves.get(id);
    return move && !isHere(move);
  };
  const listed = messages.filter(message => !hasLeft(message));
  const missing = [...moves.values()].filter(isHere).map(({ message }) => message);
  const grown = change({ ...state, moves }, category, by(listed));
  return change(grown, category, insertingMissing(missing));
};

const withConfirmed = (moves: Moves, made: UpsertMessageStatus): Moves => {
  const { message, update } = made;
  const known = moves.get(message.id);
  const confirmedAt = update.tag === "reading" ? known?.confirmedAt : Date.now();
  return confirmedAt === undefined
    ? moves
    : new Map(moves).set(message.id, {
        message: withStatus(known?.message ?? message, made),
        confirmedAt
      });
};

/** Written by hand: `createReducer` would look through thousands of messages at each change. */
export const allPaginatedReducer = (
  state: AllPaginatedState = initialState,
  action: Action
): AllPaginatedState => {
  const list = (filter: MessageListFilter, by: Change) => change(state, listOfFilter(filter), by);
  const begin = (lastRequest: "all" | "next" | "previous", payload: ReloadMessages) =>
    list(payload.filter, loading(lastRequest, payload));

  if (reloadAllMessages.request.match(action)) {
    return begin("all", action.payload);
  }
  if (loadNextPageMessages.request.match(action)) {
    return begin("next", action.payload);
  }
  if (loadPreviousPageMessages.request.match(action)) {
    return begin("previous", action.payload);
  }
  if (
    reloadAllMessages.failure.match(action) ||
    loadNextPageMessages.failure.match(action) ||
    loadPreviousPageMessages.failure.match(action)
  ) {
    return list(action.payload.filter, failed(action.payload));
  }
  if (reloadAllMessages.success.match(action)) {
    const { pagination, filter } = action.payload;
    const { previous, next } = pagination;
    const other = listOfFilter(filter) === "INBOX" ? "ARCHIVE" : "INBOX";
    return withChanges(
      change(
        takeIn(state, action.payload, messages =>
          loaded(
            old => ({ page: old ? reload(old.page, messages) : messages, previous, next }),
            new Date()
          )
        ),
        other,
        forgettingFailure
      )
    );
  }
  if (loadNextPageMessages.success.match(action)) {
    const { next } = action.payload.pagination;
    return withChanges(
      takeIn(state, action.payload, messages =>
        loaded(old =>
          old ? { ...old, page: appendOlder(old.page, messages), next } : { page: messages, next }
        )
      )
    );
  }
  if (loadPreviousPageMessages.success.match(action)) {
    const { pagination, filter } = action.payload;
    const { previous } = pagination;
    const grown = takeIn(state, action.payload, messages =>
      loaded(
        old =>
          old
            ? {
                ...old,
                page: prependNewer(old.page, messages),
                previous: previous ?? old.previous
              }
            : { page: messages, previous },
        new Date()
      )
    );
    return change(withChanges(grown), listOfFilter(filter), forgettingUsedUp);
  }
  const changesBut = (but: UpsertMessageStatus) => state.changes.filter(made => made !== but);
  if (upsertMessageStatusAttributes.request.match(action)) {
    const { payload: made } = action;
    const changes = [...changesBut(made), made];
    return changeStatus({ ...state, changes }, made, false);
  }
  if (upsertMessageStatusAttributes.success.match(action)) {
    const { message, update } = action.payload;
    return {
      ...state,
      changes: changesBut(action.payload),
      moves: withConfirmed(state.moves, action.payload),
      readAt:
        update.tag === "archiving"
          ? state.readAt
          : new Map(state.readAt).set(message.id, Date.now())
    };
  }
  if (upsertMessageStatusAttributes.failure.match(action)) {
    const { payload: refused } = action.payload;
    return withChanges(changeStatus({ ...state, changes: changesBut(refused) }, refused, true));
  }
  if (messageWithdrawn.match(action) && state.moves.has(action.payload.id)) {
    const moves = new Map(state.moves);
    moves.delete(action.payload.id);
    return { ...state, moves };
  }
  if (requestAutomaticMessagesRefresh.match(action)) {
    return change(state, action.payload, collection => ({ ...collection, lastUpdateTime: EPOCH }));
  }
  if (setShownMessageCategoryAction.match(action)) {
    return { ...state, shownCategory: action.payload };
  }
  return clearCache.match(action) ? { ...initialState, shownCategory: state.shownCategory } : state;
};

const allPaginated = ({ entities }: GlobalState) => entities.messages.allPaginated;

export const messageCollectionSelector = (state: GlobalState, category: MessageListCategory) =>
  allPaginated(state)[keyOf(category)];
const containerSelector = (state: GlobalState, category: MessageListCategory) =>
  pot.toUndefined(messageCollectionSelector(state, category).data);

/** one list for all who have none, so that a screen sees no change */
export const emptyMessageArray: ReadonlyArray<UIMessage> = [];

export const shownMessageCategorySelector = (state: GlobalState) =>
  allPaginated(state).shownCategory;

export const messagePagePotFromCategorySelector =
  (category: MessageListCategory) => (state: GlobalState) =>
    messageCollectionSelector(state, category).data;

/** Nothing while the first messages load. */
export const messageListForCategorySelector = (
  state: GlobalState,
  category: MessageListCategory
): ReadonlyArray<UIMessage> | undefined => {
  const { data } = messageCollectionSelector(state, category);
  if (pot.isSome(data) && !isUsedUp(data.value)) {
    return data.value.page;
  }
  return pot.isLoadingOrUpdating(data) ? undefined : emptyMessageArray;
};

/** Where a list goes on of whose page everything had been moved. */
export const cursorBelowMovedSelector = (state: GlobalState, category: MessageListCategory) => {
  const { data } = messageCollectionSelector(state, category);
  const hasMoved = allPaginated(state).moves.size > 0;
  return hasMoved && pot.isStrictSome(data) && isUsedUp(data.value) ? data.value.next : undefined;
};

export const messageCountForCategorySelector = (
  state: GlobalState,
  category: MessageListCategory
) => containerSelector(state, category)?.page.length ?? 0;

/** Of a list that was never shown, nothing is known. */
export const areAllMessagesLoadedSelector = (state: GlobalState): boolean =>
  (["INBOX", "ARCHIVE"] as const).every(category => {
    const container = containerSelector(state, category);
    return container !== undefined && container.next === undefined;
  });

export const emptyListReasonSelector = (
  state: GlobalState,
  category: MessageListCategory
): "noData" | "notEmpty" | "error" => {
  const { data } = messageCollectionSelector(state, category);
  if (pot.isSome(data) && !isUsedUp(data.value)) {
    return data.value.page.length > 0 ? "notEmpty" : "noData";
  }
  if (pot.isError(data)) {
    return "error";
  }
  return pot.isLoadingOrUpdating(data) ? "notEmpty" : "noData";
};

const isAgainLoading = (
  { data, lastRequest }: MessageCollection,
  ...requests: ReadonlyArray<"all" | "next" | "previous">
) =>
  lastRequest !== undefined &&
  requests.includes(lastRequest) &&
  pot.isSomeLoadingOrSomeUpdating(data);

export const shouldShowFooterListComponentSelector = (
  state: GlobalState,
  category: MessageListCategory
) => isAgainLoading(messageCollectionSelector(state, category), "next");

export const shouldShowRefreshControllOnListSelector = (
  state: GlobalState,
  category: MessageListCategory
) => {
  const collection = messageCollectionSelector(state, category);
  return !collection.isSilent && isAgainLoading(collection, "all", "previous");
};

export const isLoadingOrUpdatingInbox = (state: GlobalState) =>
  pot.isLoadingOrUpdating(allPaginated(state).inbox.data);
export const isLoadingOrUpdatingAnyList = (state: GlobalState) => isAnyLoading(allPaginated(state));

/** Not while a list is refreshed at a return: that adds newer messages, and leaves alone what is known. */
const isAwaited = ({ data, lastRequest }: MessageCollection) =>
  pot.isLoadingOrUpdating(data) && lastRequest !== "previous";
export const isInboxAwaitedSelector = (state: GlobalState) => isAwaited(allPaginated(state).inbox);
export const isAnyListAwaitedSelector = (state: GlobalState) =>
  isInboxAwaitedSelector(state) || isAwaited(allPaginated(state).archive);

const errorReason = ({ data, isSilent }: MessageCollection) =>
  !isSilent && pot.isStrictSomeError(data) ? data.error.reason : undefined;
export const inboxMessagesErrorReasonSelector = (state: GlobalState) =>
  errorReason(allPaginated(state).inbox);
export const archiveMessagesErrorReasonSelector = (state: GlobalState) =>
  errorReason(allPaginated(state).archive);

export const paginatedMessageFromIdForCategorySelector = (
  state: GlobalState,
  messageId: string,
  category: MessageListCategory
): UIMessage | undefined =>
  containerSelector(state, category)?.page.find(({ id }) => id === messageId);
