/** Nothing for what is no whole address. */
export const parsedUrl = (address: string): URL | undefined =>
  URL.canParse(address) ? new URL(address) : undefined;
