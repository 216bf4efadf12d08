/** Whether a page lies over the app, which goes on beneath it. */
import { observable } from "@/core/observable";

/** Only the newest counts: an iPhone never tells the end of one that another has replaced. */
const newest = observable<Promise<unknown> | undefined>(undefined);

/** `page`: settles as it ends */
export const overApp = <T>(page: Promise<T>): Promise<T> => {
  newest.set(page);
  const end = () => {
    if (newest.get() === page) {
      newest.set(undefined);
    }
  };
  page.then(end, end);
  return page;
};

export const onPageOver = (listener: (isOpen: boolean) => void) =>
  newest.subscribe(() => listener(newest.get() !== undefined));
