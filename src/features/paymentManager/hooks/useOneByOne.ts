import { useState } from "react";
import { isError, isLoading, isReady, type RemoteValue } from "@/core/remoteValue";
import { useSinglePress } from "@/design/singlePress";
import { useWhenInFront } from "@/ui/hooks/useWhenInFront";

interface OneByOne<Item> {
  /** at least one */
  items: ReadonlyArray<Item>;
  /** of the newest addition: `add` leaves it loading at once */
  addingResult: RemoteValue<unknown, unknown>;
  add: (item: Item) => void;
  /** the last one is skipped, or added */
  onDone: () => void;
}

/** Leads through what was found, to be added or skipped. */
export const useOneByOne = <Item>({ items, addingResult, add, onDone }: OneByOne<Item>) => {
  const [{ index, isSkipped }, setStep] = useState({ index: 0, isSkipped: false });
  // the next one's buttons stand where those of this one did
  const press = useSinglePress();
  const isDone = index >= items.length && (isSkipped || isReady(addingResult));
  useWhenInFront(isDone, () => onDone());

  // what shows last stays until the next screen is there
  const shown = Math.min(index, items.length - 1);
  const item = items[shown];
  return {
    item,
    index: shown,
    /** also after a failure: the page that says so stands in place of the item */
    isAdding: isLoading(addingResult) || isError(addingResult) || (isDone && !isSkipped),
    addItem: () =>
      press(() => {
        if (item !== undefined) {
          add(item);
          setStep({ index: index + 1, isSkipped: false });
        }
      }),
    skipItem: () => press(() => setStep({ index: index + 1, isSkipped: true }))
  };
};
