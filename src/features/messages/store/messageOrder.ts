/** A greater identifier is a newer message. */
import type { UIMessage } from "./message";

const collator = new Intl.Collator("en");

export const isNewer = (id: string, than: string): boolean => collator.compare(id, than) > 0;

/** The place of a message in a list whose newest comes first. */
const placeOf = (message: UIMessage, page: ReadonlyArray<UIMessage>): number => {
  let low = 0;
  let high = page.length;
  while (low < high) {
    const middle = (low + high) >>> 1;
    const other = page[middle];
    if (other && isNewer(other.id, message.id)) {
      low = middle + 1;
    } else {
      high = middle;
    }
  }
  return low;
};

export const isListed = (message: UIMessage, page: ReadonlyArray<UIMessage>): boolean =>
  page[placeOf(message, page)]?.id === message.id;

export const insertInOrder = (
  page: ReadonlyArray<UIMessage>,
  message: UIMessage
): ReadonlyArray<UIMessage> => {
  const place = placeOf(message, page);
  return [...page.slice(0, place), message, ...page.slice(place)];
};

/** Merges two lists whose newest come first. What stands in both is there once. */
export const mergeInOrder = (
  some: ReadonlyArray<UIMessage>,
  others: ReadonlyArray<UIMessage>
): ReadonlyArray<UIMessage> => {
  const merged: Array<UIMessage> = [];
  let next = 0;
  for (const message of some) {
    for (let other = others[next]; other && isNewer(other.id, message.id); other = others[next]) {
      merged.push(other);
      next++;
    }
    merged.push(message);
    if (others[next]?.id === message.id) {
      next++;
    }
  }
  return next === 0 && merged.length === 0 ? others : merged.concat(others.slice(next));
};
