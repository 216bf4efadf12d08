/** One section runs at a time, in the order in which they came. */
export const createLock = () => {
  let last: Promise<unknown> = Promise.resolve();
  return <T>(section: () => Promise<T>): Promise<T> => {
    const result = last.then(section);
    last = result.catch(() => undefined);
    return result;
  };
};
