/** For the first text that is shown. */
export const loadMarkup = () => {
  // phones make this function, when it is first used, of a package that the markdown's own need too; unless it
  // is there before, the two wait for each other and neither loads
  structuredClone(null);
  return import("./markup");
};
