/** Changed copies of sets; they keep the order of what was added. */
export const duplicateSetAndAdd = <T>(set: ReadonlySet<T>, element: T): ReadonlySet<T> =>
  new Set(set).add(element);

export const duplicateSetAndRemove = <T>(set: ReadonlySet<T>, element: T): ReadonlySet<T> => {
  const copy = new Set(set);
  copy.delete(element);
  return copy;
};

export const duplicateSetAndToggle = <T>(set: ReadonlySet<T>, element: T): ReadonlySet<T> =>
  (set.has(element) ? duplicateSetAndRemove : duplicateSetAndAdd)(set, element);
