/**
 * One list of messages as far as it is loaded. A mailbox holds thousands: an operation looks at what it
 * changes, and gives the same object when nothing does.
 */
import { isDeepEqual } from "@/core/equality";
import type { UIMessage } from "./message";
import { insertInOrder, isListed, isNewer, mergeInOrder } from "./messageOrder";

export interface MessagePageContainer {
  /** the newest first, each once */
  readonly page: ReadonlyArray<UIMessage>;
  /** leads to newer messages */
  readonly previous?: string;
  /** leads to older messages; absent when the list is loaded to its end */
  readonly next?: string;
}

type Messages = ReadonlyArray<UIMessage>;

/** What is already known stays the same object, so that its row isn't drawn again. */
const known = (old: UIMessage | undefined, message: UIMessage): UIMessage =>
  old && isDeepEqual(old, message) ? old : message;

/** Puts each message in the place of the one with its id; `rest` has no place yet. */
const replaceKnown = (page: Messages, messages: Messages) => {
  const incoming = new Map(messages.map(message => [message.id, message]));
  const replaced = page.map(old => {
    const message = incoming.get(old.id);
    incoming.delete(old.id);
    return message ? known(old, message) : old;
  });
  return { replaced, rest: [...incoming.values()] };
};

const isInOrder = (messages: Messages): boolean =>
  messages.every((message, at) => {
    const newer = messages[at - 1];
    return !newer || isNewer(newer.id, message.id);
  });

/**
 * Whether a page lies wholly outside of what is loaded, as it does unless it is loaded twice, which a
 * renewed session can bring about. Then there is no need to look for its messages among thousands.
 */
const isBefore = (newer: Messages, older: Messages, loaded: Messages): boolean => {
  const last = newer[newer.length - 1];
  const first = older[0];
  return (!last || !first || isNewer(last.id, first.id)) && isInOrder(loaded);
};

export const appendOlder = (page: Messages, messages: Messages): Messages => {
  if (isBefore(page, messages, messages)) {
    return page.concat(messages);
  }
  const { replaced, rest } = replaceKnown(page, messages);
  return replaced.concat(rest);
};

export const prependNewer = (page: Messages, messages: Messages): Messages => {
  if (isBefore(messages, page, messages)) {
    return messages.concat(page);
  }
  const { replaced, rest } = replaceKnown(page, messages);
  // one that was moved here meanwhile may be newer than some of them
  return mergeInOrder(rest, replaced);
};

/** The messages of a fresh load, with those that are known unchanged taken from the old list. */
export const reload = (page: Messages, messages: Messages): Messages => {
  const ids = new Set(messages.map(({ id }) => id));
  const old = new Map(page.filter(({ id }) => ids.has(id)).map(message => [message.id, message]));
  const fresh = messages.map(message => known(old.get(message.id), message));
  const isSame = fresh.length === page.length && fresh.every((message, at) => message === page[at]);
  return isSame ? page : fresh;
};

const withCursors = (container: MessagePageContainer, page: Messages): MessagePageContainer =>
  page === container.page ? container : { ...container, page, previous: page[0]?.id };

export const replace = (
  container: MessagePageContainer,
  message: UIMessage
): MessagePageContainer => {
  const at = container.page.findIndex(({ id }) => id === message.id);
  if (at < 0) {
    return container;
  }
  const page = container.page.slice();
  page[at] = message;
  return { ...container, page };
};

export const remove = (
  container: MessagePageContainer,
  message: UIMessage
): MessagePageContainer => {
  const isThere = container.page.some(({ id }) => id === message.id);
  return withCursors(
    container,
    isThere ? container.page.filter(({ id }) => id !== message.id) : container.page
  );
};

/** A message older than what is loaded will come with its page. */
export const insert = (
  container: MessagePageContainer,
  message: UIMessage
): MessagePageContainer => {
  const { page, next } = container;
  if (page.some(({ id }) => id === message.id)) {
    return withCursors(container, replace(container, message).page);
  }
  return withCursors(
    container,
    next === undefined || !isNewer(next, message.id) ? insertInOrder(page, message) : page
  );
};

export const insertMissing = (
  container: MessagePageContainer,
  messages: Messages
): MessagePageContainer =>
  messages.filter(message => !isListed(message, container.page)).reduce(insert, container);
