/** A browser draws all of a page by itself. */
export const useWholePages = (): void => undefined;
